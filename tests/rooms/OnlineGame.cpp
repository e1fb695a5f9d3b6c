/*
 * Runs players against a backend with a port of its own, with the clock moved in steps and the Qt
 * event loop emptied after each, so waits in a test follow the clock and not real time. Each
 * player signs in with a new account of that backend and shares its clock.
 */
#include "rooms/OnlineGame.h"

#include "application/TestSession.h"

#include <QCoreApplication>
#include <QEventLoop>

namespace Norvane::Tests {

OnlineGame::OnlineGame(quint32 seed) : TestBackend(seed) { backend.Listen(0); }

bool OnlineGame::PassUntil(const std::function<bool()>& condition, Base::Milliseconds limit)
{
    constexpr Base::Milliseconds moment{20};
    const Base::Milliseconds end = clock->Now() + limit;
    QEventLoop loop;
    // The condition is tried before the first step, so one that already holds costs no time. Time
    // goes in whole steps: a limit of 50 ms ends at 60.
    while (!condition() && clock->Now() < end) {
        clock->Advance(moment);
        // Both ends of every line are in this process: what has been sent arrives now.
        while (loop.processEvents())
            QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
    // Asked once more, as the last step may have met it.
    return condition();
}

void OnlineGame::Pass(Base::Milliseconds span)
{
    PassUntil([] { return false; }, span);
}

OnlinePlayer::OnlinePlayer(OnlineGame& game)
    : account(game.backend.accounts.Create()),
      line(std::make_shared<Application::SocketService::SocketService>(
          ConfigFor(game.backend.Address()), std::make_shared<TestSession>(game.backend.accounts.SignIn(account)),
          game.clock)),
      player(game.clock, line, account.id,
             Base::FromJson<Domain::Config::Content>(game.backend.configuration.ForClients({}).Get()["content"]))
{
}

Base::Task<> OnlinePlayer::Search() const
{
    Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args;
    args.poolId = QStringLiteral("domino:beginners:bo1");
    args.customPool.emplace();
    return player.service->FindRoom(args, {});
}

}  // namespace Norvane::Tests
