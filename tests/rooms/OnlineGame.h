#pragma once

#include "application/socketservice/SocketService.h"
#include "backend/TestPlayer.h"
#include "rooms/GamesPlayFixture.h"

namespace Norvane::Tests {

/// The stand-in backend with a port of its own, for players with the client's own line.
struct OnlineGame : TestBackend {
    explicit OnlineGame(quint32 seed = 1);

    /// Lets the time pass as fast as the messages get through; false when the condition does not come to hold.
    bool PassUntil(const std::function<bool()>& condition, Base::Milliseconds limit);
    void Pass(Base::Milliseconds span);
};

/// One player, from his sockets to his screens.
struct OnlinePlayer {
    explicit OnlinePlayer(OnlineGame& game);
    ~OnlinePlayer() { line->Dispose(); }

    Base::Task<> Search() const;

    Standin::Account& account;
    std::shared_ptr<Application::SocketService::SocketService> line;
    Player player;
};

}  // namespace Norvane::Tests
