#pragma once

#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

#include <optional>

namespace Norvane::Base {
class Clock;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Main {

/// Finds the room that the player was in when the game ended, or when his line broke.
class RunningRoom : public Base::Owner {
public:
    /// In a room whose table opens by itself, or in a duel that still waits for its players.
    struct Found {
        bool isInRoom = false;
        std::optional<GameSetup::Duel::DuelMatchmakingPayload> duel;
    };

    RunningRoom(std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play,
                std::shared_ptr<Users::ICurrentUserDataRepository> user,
                std::shared_ptr<Config::IConfigRepository> config, std::shared_ptr<Base::Clock> clock);

    /// Puts online play in place for the signed-in player. When the room cannot be asked for now, it is asked for again
    /// until it can or until he plays something else.
    Base::Task<Found> Find();

private:
    Base::Task<Found> Ask();
    Base::Task<Found> LookAtDuel(GameSetup::Room::RoomModel model);
    Base::Task<> AskAgain();
    void Reset();

    std::shared_ptr<GameSetup::GamesPlayClient::IGamesPlayClientService> play_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Config::IConfigRepository> config_;
    std::shared_ptr<Base::Clock> clock_;
    QString game_;
};

}  // namespace Norvane::Domain::Main
