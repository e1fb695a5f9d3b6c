// Players who play online matches without end, over connections that fail them. Prints one line of figures and fails
// when a player is locked out, or when anything is left behind.

#include "base/log/Log.h"
#include "rooms/GamesPlayFixture.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QElapsedTimer>

#include <malloc.h>

#include <cstdio>

using namespace Norvane;
using Domain::GameSetup::GamesPlayClient::EGameClientState;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Table::ETableState;
using namespace std::chrono_literals;

namespace {

struct Figures {
    int matches = 0;
    int rematches = 0;
    int searches = 0;
    int lostConnections = 0;
    int misbehaviours = 0;
    int lockedOut = 0;
    int roomsLeft = 0;
    int tasksLeft = 0;
};

/// Searches, plays to the end, plays again or goes home, and searches anew.
class Regular final : public Base::Owner {
public:
    Regular(std::shared_ptr<Base::ManualClock> clock, Tests::FakeGameServer& server, const QString& id, int seed,
            Figures& figures)
        : player(clock, server, id),
          clock_(std::move(clock)),
          server_(server),
          random_(static_cast<quint32>(seed)),
          figures_(figures)
    {
    }
    ~Regular() { EndLife(); }

    Base::Task<> Live()
    {
        while (!retires) {
            const bool seated = co_await ComeToTable();
            if (seated)
                co_await PlayOn();
            co_await GoHome();
            co_await clock_->Delay(Base::Milliseconds(random_.Next(3000)));
        }
        atHome = true;
    }

    /// The connection's part.
    Base::Task<> Suffer()
    {
        while (server_.troublePercent > 0) {
            const int quietSeconds = 600 / server_.troublePercent;
            co_await clock_->Delay(Base::Milliseconds(random_.Next(quietSeconds * 10000)));
            player.connection->latency = Base::Milliseconds(random_.Next(10, 10 + server_.troublePercent * 10));
            player.connection->Drop();
            ++figures_.lostConnections;
            co_await clock_->Delay(Base::Milliseconds(random_.Next(random_.Next(4) == 0 ? 60000 : 5000)));
            player.connection->Restore();
        }
    }

    Base::Task<bool> ComeToTable()
    {
        ++figures_.searches;
        player.navigator->screen = QStringLiteral("Matchmaking");
        try {
            co_await player.Search();
        } catch (const std::exception&) {
            co_return false;  // the screen says so, and the player tries again
        }
        const std::function<bool()> isOver = [this] {
            return IsAtTable() || player.State() == EGameClientState::Idle || player.navigator->screen == u"Home";
        };
        co_await Wait(isOver, 120s);
        co_return IsAtTable();
    }

    Tests::Player player;
    bool retires = false;
    bool atHome = false;

private:
    bool IsAtTable() const { return player.navigator->screen == u"Domino"; }
    bool HasEnded() const
    {
        const auto room = player.Room();
        return room && room->CurrentTable() && room->CurrentTable()->IsInState(ETableState::Ended);
    }

    Base::Task<> PlayOn()
    {
        while (IsAtTable()) {
            const std::function<bool()> isOver = [this] { return HasEnded() || !player.Room() || !IsAtTable(); };
            co_await Wait(isOver, 30min);
            if (!HasEnded())
                co_return;
            ++figures_.matches;
            player.navigator->screen = QStringLiteral("MatchSummary");
            if (random_.Next(2) == 0)
                co_return;
            co_await Rematch();
        }
    }

    Base::Task<> Rematch()
    {
        const std::function<bool()> isOffered = [this] {
            return !player.Room() || player.Room()->CurrentState() == ERoomState::Rematch;
        };
        co_await Wait(isOffered, 10s);
        try {
            const Domain::GameSetup::ActiveRoomProtocol::RematchArgs args;
            co_await player.service->CurrentPlayClient()->RematchRoom(args, std::nullopt);
            const std::function<bool()> isReady = [this] {
                return !player.Room() || player.Room()->CurrentState() == ERoomState::Ready;
            };
            co_await Wait(isReady, 20s);
            if (const auto room = player.Room())
                co_await room->StartGame();  // against bots the summary does
            ++figures_.rematches;
        } catch (const std::exception&) {
            // then not
        }
    }

    Base::Task<> GoHome()
    {
        try {
            if (player.State() == EGameClientState::Searching)
                co_await player.service->CancelSearch({});
            else if (player.State() != EGameClientState::Idle)
                co_await player.service->LeaveRoom({});
        } catch (const std::exception&) {
            // the way home is open all the same
        }
        player.navigator->screen = QStringLiteral("Home");
    }

    Base::Task<> Wait(std::function<bool()> condition, Base::Milliseconds limit)
    {
        const Base::Milliseconds end = clock_->Now() + limit;
        while (!condition() && clock_->Now() < end)
            co_await clock_->Delay(100ms);
    }

    std::shared_ptr<Base::ManualClock> clock_;
    Tests::FakeGameServer& server_;
    Base::Random random_;
    Figures& figures_;
};

Figures Soak(int matches, int seed, int trouble)
{
    constexpr int regularCount = 4;
    Figures figures;
    const auto clock = std::make_shared<Base::ManualClock>();
    Tests::FakeGameServer server(clock, seed);
    server.troublePercent = trouble;
    std::vector<std::unique_ptr<Regular>> regulars;
    for (int i = 0; i < regularCount; ++i) {
        regulars.push_back(
            std::make_unique<Regular>(clock, server, QStringLiteral("player-%1").arg(i), seed * 100 + i, figures));
        regulars.back()->Live().Forget();
        regulars.back()->Suffer().Forget();
    }
    const auto advanceUntil = [&clock](const std::function<bool()>& condition, Base::Milliseconds limit) {
        const Base::Milliseconds end = clock->Now() + limit;
        while (!condition() && clock->Now() < end) {
            clock->Advance(1s);
            QCoreApplication::processEvents();
        }
        return condition();
    };
    advanceUntil([&] { return figures.matches >= matches; }, matches * 1h);

    // The trouble is over: whoever has come home must be able to play again.
    server.troublePercent = 0;
    for (const auto& regular : regulars) {
        regular->retires = true;
        advanceUntil([&] { return regular->atHome; }, 2h);
        regular->player.connection->Restore();
        advanceUntil([] { return false; }, 5min);
        const auto seated = regular->ComeToTable();
        advanceUntil([&] { return seated.IsCompleted(); }, 5min);
        figures.lockedOut += !seated.IsCompleted() || !seated.Result();
    }

    std::vector<std::weak_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClient>> clients;
    for (const auto& regular : regulars) {
        clients.push_back(regular->player.service->CurrentPlayClient());
        regular->player.service->Dispose();
    }
    advanceUntil([] { return false; }, 10min);
    for (const auto& client : clients)
        figures.tasksLeft += !client.expired();
    figures.roomsLeft = static_cast<int>(server.Rooms().size());
    figures.misbehaviours = server.misbehaviours;
    return figures;
}

qint64 MemoryInUse() { return static_cast<qint64>(mallinfo2().uordblks); }

}  // namespace

int main(int argc, char** argv)
{
    const QCoreApplication application(argc, argv);
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("Plays online matches over bad connections."));
    options.addHelpOption();
    const QCommandLineOption matches(QStringLiteral("matches"), QStringLiteral("to play"), QStringLiteral("count"),
                                     QStringLiteral("500"));
    const QCommandLineOption seed(QStringLiteral("seed"), QStringLiteral("of everything that happens"),
                                  QStringLiteral("number"), QStringLiteral("1"));
    const QCommandLineOption trouble(QStringLiteral("trouble"), QStringLiteral("from 0 to 100"),
                                     QStringLiteral("percent"), QStringLiteral("100"));
    options.addOptions({matches, seed, trouble});
    options.process(application);
    Base::Log::SetTerminalLevel(static_cast<Base::LogLevel>(99));

    QElapsedTimer time;
    time.start();
    Soak(20, 0, options.value(trouble).toInt());  // what is made once for the whole run is made here
    const qint64 memoryBefore = MemoryInUse();
    const Figures figures =
        Soak(options.value(matches).toInt(), options.value(seed).toInt(), options.value(trouble).toInt());
    const qint64 growth = (MemoryInUse() - memoryBefore) / 1024;
    std::printf(
        "%d matches, %d rematches, %d searches, %d lost connections, %d refusals; %d locked out, %d rooms left, "
        "%d tasks waiting, %lld kB more memory; %.1f s\n",
        figures.matches, figures.rematches, figures.searches, figures.lostConnections, figures.misbehaviours,
        figures.lockedOut, figures.roomsLeft, figures.tasksLeft, static_cast<long long>(growth),
        static_cast<double>(time.elapsed()) / 1000);
    const bool sound = figures.matches >= options.value(matches).toInt() && figures.lockedOut == 0 &&
                       figures.roomsLeft == 0 && figures.tasksLeft == 0 &&
                       growth < 256;  // the allocator keeps freed pieces to itself
    return sound ? 0 : 1;
}
