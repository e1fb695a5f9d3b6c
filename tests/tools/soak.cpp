// Players who play online matches without end against the stand-in backend, over connections that fail them. Prints one
// line of figures and fails when a player is locked out, or when anything is left behind.

#include "base/log/Log.h"
#include "rooms/OnlineGame.h"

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

// The first five figures tell how much has happened; the last three must be 0 for a run to pass.
struct Figures {
    int matches = 0;
    int rematches = 0;
    int searches = 0;
    int lostConnections = 0;
    int troubles = 0;
    int lockedOut = 0;
    int roomsLeft = 0;
    // Counts players' lives that did not finish as well as traced objects that are still alive.
    int tasksLeft = 0;

    // Goes through the fields by pointers to members. A new field must be added to this list too,
    // or its sum over the runs stays 0.
    Figures& operator+=(const Figures& other)
    {
        for (const auto figure : {&Figures::matches, &Figures::rematches, &Figures::searches, &Figures::lostConnections,
                                  &Figures::troubles, &Figures::lockedOut, &Figures::roomsLeft, &Figures::tasksLeft})
            this->*figure += other.*figure;
        return *this;
    }
};

/// What all players share.
struct World : Tests::OnlineGame {
    // The players' choices start from the seed plus one, so that they do not repeat the draws of a
    // generator started from the seed itself.
    World(int seed, int percent)
        : OnlineGame(static_cast<quint32>(seed)), chance(static_cast<quint32>(seed) + 1), trouble(percent)
    {
    }

    // Steers the backend itself, past the players' connections: it cuts them, sets up trouble and
    // calms everything again.
    void Control(const char* route, const Base::Json& request)
    {
        Ask("POST", QStringLiteral("/standin/") + QLatin1StringView(route), {}, Base::JsonText(request));
    }

    // The list must not be empty, as there would be no index to draw.
    template <class T>
    T Any(const std::vector<T>& list)
    {
        return list[static_cast<std::size_t>(chance.Next(static_cast<int>(list.size())))];
    }

    // Shared by all players, so one draw more or less anywhere changes what everybody does
    // afterwards under the same seed.
    Base::Random chance;
    // Set to 0 while the players are still running, which ends their troubles, so it must be read
    // anew after each wait.
    int trouble;  ///< percent
    Figures figures;
    // Weak, so that watching an object does not keep it alive.
    std::vector<std::weak_ptr<const void>> traces;  ///< of what must be gone in the end
};

/// Searches, plays to the end, plays again or goes home, and searches anew.
class Regular final : public Base::Owner {
public:
    explicit Regular(World& world) : world_(world), clock_(world.clock), me_(world), player_(me_.player) {}
    ~Regular() { EndLife(); }

    // The wish to retire is looked at only between rounds. A player therefore finishes his match
    // and goes home first, which is why the wait for this task has to be long.
    Base::Task<> Live()
    {
        while (!retires) {
            const bool isSeated = co_await ComeToTable();
            if (isSeated)
                co_await PlayOn();
            co_await GoHome();
            co_await clock_->Delay(Base::Milliseconds(world_.chance.Next(3000)));
        }
    }

    /// The connection's part, and the server's.
    Base::Task<> Suffer()
    {
        // Divided by the percentage: at 1 the calm lasts up to 2000 s, about 33 minutes, at 100 up
        // to 20 s.
        constexpr int longestCalm = 2000000;  // milliseconds, with one percent of trouble
        while (world_.trouble > 0) {
            co_await clock_->Delay(Base::Milliseconds(world_.chance.Next(longestCalm / world_.trouble)));
            // Trouble may have been switched off during the wait.
            if (world_.trouble == 0)
                co_return;
            // A lost connection is waited for, so this player gets no further trouble from here
            // until it is over.
            if (world_.chance.Next(2) == 0)
                co_await LoseConnection();
            else
                GetIntoTrouble();
        }
    }

    // Tells whether the player sits at a table in the end. After a failure or a timeout the screen
    // may still be "Matchmaking", and it is GoHome that clears this up.
    Base::Task<bool> ComeToTable()
    {
        if (IsAtTable())  // the room has led him back
            co_return true;
        ++world_.figures.searches;
        // Filled up before each search, so that losses from earlier matches do not add up.
        me_.account.wallet.chips = 10000;
        player_.navigator->screen = QStringLiteral("Matchmaking");
        try {
            co_await me_.Search();
        } catch (const std::exception&) {
            co_return false;  // the screen says so, and the player tries again
        }
        // While there is trouble, one search in ten is given up after 3 seconds, which tries out
        // cancelling. Without trouble everybody is patient, as the last check for locked out
        // players needs.
        const bool isPatient = world_.trouble == 0 || world_.chance.Next(10) > 0;
        const std::function<bool()> isOver = [this] {
            return IsAtTable() || player_.State() == EGameClientState::Idle || player_.navigator->screen == u"Home";
        };
        co_await Wait(isOver, isPatient ? 120s : 3s);
        co_return IsAtTable();
    }

    /// By what the screen offers, and no other way: from home nobody can leave a room.
    Base::Task<> GoHome()
    {
        // Cancelling can end at a table when a match was found in the meantime, so the screen is
        // read again afterwards and the room is left if need be.
        if (player_.navigator->screen == u"Matchmaking")
            co_await CancelSearch();
        if (player_.navigator->screen == u"Home")
            co_return;
        try {
            co_await player_.service->LeaveRoom({});
        } catch (const std::exception&) {
            // the way home is open all the same
        }
        player_.navigator->screen = QStringLiteral("Home");
    }

    // The client is noted before the service is disposed of, while it can still be asked for.
    void Leave()
    {
        world_.traces.push_back(player_.service->CurrentPlayClient());
        player_.service->Dispose();
    }

    bool retires = false;

private:
    // The screen's name decides. This class never sets it to "Domino" itself, so being at the
    // table means that the client has led the player there.
    bool IsAtTable() const { return player_.navigator->screen == u"Domino"; }
    // Without a room or a table this is false, so whoever waits for the end must also watch for
    // the room going away.
    bool HasEnded() const
    {
        const auto room = player_.Room();
        return room && room->CurrentTable() && room->CurrentTable()->IsInState(ETableState::Ended);
    }

    Base::Task<> LoseConnection()
    {
        ++world_.figures.lostConnections;
        // One loss in four may last up to a minute, the others up to 3 seconds.
        const Base::Milliseconds length(world_.chance.Next(world_.chance.Next(4) == 0 ? 60000 : 3000));
        const Base::Milliseconds end = clock_->Now() + length;
        // Cuts at least once, even for a length of 0, and then again at intervals of up to 3
        // seconds, so that a client that has reconnected is thrown out anew until the time is up.
        do {
            world_.Control("cut", {{"player", me_.account.id.toStdString()}});
            co_await clock_->Delay(Base::Milliseconds(world_.chance.Next(3000)));
        } while (world_.trouble > 0 && clock_->Now() < end);
    }

    void GetIntoTrouble()
    {
        static const std::vector<const char*> commands{"rsrch", "getst", "rjoin", "rrdy", "rematch", "rleav"};
        static const std::vector<const char*> refusals{"eGeneric", "eNotFound", "eDuplicated", "eStateMissmatch"};
        static const std::vector<const char*> events{"connect.ok", "rconn.ok", "rfound", "rupd",
                                                     "mygupd",     "gmsg.out", "rdst",   "answer to *"};
        ++world_.figures.troubles;
        Base::Json rule{{"player", me_.account.id.toStdString()}, {"times", world_.chance.Next(1, 4)}};
        // The four kinds are equally likely. Commands may be refused, dropped or held back for up
        // to 40 seconds; events are only held back, for up to 5.
        switch (world_.chance.Next(4)) {
        case 0:
            rule.update({{"what", world_.Any(commands)}, {"kind", "refuse"}, {"code", world_.Any(refusals)}});
            break;
        case 1: rule.update({{"what", world_.Any(commands)}, {"kind", "drop"}}); break;
        case 2:
            rule.update({{"what", world_.Any(commands)}, {"kind", "delay"}, {"ms", world_.chance.Next(40000)}});
            break;
        default:
            rule.update({{"what", world_.Any(events)}, {"kind", "delay"}, {"ms", world_.chance.Next(5000)}});
            break;
        }
        world_.Control("trouble", rule);
    }

    // One pass for each match. After a rematch the loop goes on only if the player is back at the
    // table.
    Base::Task<> PlayOn()
    {
        while (IsAtTable()) {
            const std::function<bool()> isOver = [this] { return HasEnded() || !player_.Room() || !IsAtTable(); };
            co_await Wait(isOver, 30min);
            // The room is gone, the screen has changed or half an hour is over: such a match is
            // not counted.
            if (!HasEnded())
                co_return;
            ++world_.figures.matches;
            world_.traces.push_back(player_.Room());
            // Takes the player away from the table, so that only a rematch that really starts
            // brings him back.
            player_.navigator->screen = QStringLiteral("MatchSummary");
            if (world_.chance.Next(2) == 0)
                co_return;
            co_await Rematch();
        }
    }

    // A rematch that fails at any step is no error here: the player stays off the table and goes
    // home.
    Base::Task<> Rematch()
    {
        const std::function<bool()> isOffered = [this] {
            return !player_.Room() || player_.Room()->CurrentState() == ERoomState::Rematch;
        };
        // The request goes out even if the offer has not come within 10 seconds; a refusal then
        // ends in the catch below.
        co_await Wait(isOffered, 10s);
        try {
            const Domain::GameSetup::ActiveRoomProtocol::RematchArgs args;
            co_await player_.service->CurrentPlayClient()->RematchRoom(args, std::nullopt);
            const std::function<bool()> isReady = [this] {
                return !player_.Room() || player_.Room()->CurrentState() == ERoomState::Ready;
            };
            co_await Wait(isReady, 40s);
            if (const auto room = player_.Room())
                co_await room->StartGame();  // against bots the summary does
            // Adds 1 only when the player has reached the table again.
            world_.figures.rematches += IsAtTable();
        } catch (const std::exception&) {
            // then not
        }
    }

    /// When it cannot be cancelled, a match has been found, and the player stays for it.
    Base::Task<> CancelSearch()
    {
        bool isCancelled = true;
        try {
            co_await player_.service->CancelSearch({});
        } catch (const std::exception&) {
            isCancelled = false;
        }
        const std::function<bool()> isOver = [this] { return player_.navigator->screen != u"Matchmaking"; };
        // Only a failed cancellation is worth waiting for. If no match has shown up after 3
        // minutes, the player is sent home all the same.
        if (!isCancelled)
            co_await Wait(isOver, 3min);
        if (!isOver())
            player_.navigator->screen = QStringLiteral("Home");
    }

    // Looks at the condition every tenth of a second of the manual clock, and at once before the
    // first delay. It does not tell whether the condition came true or the time ran out, so
    // callers check again. The condition is taken by value because it must last through the
    // suspensions.
    Base::Task<> Wait(std::function<bool()> condition, Base::Milliseconds limit)
    {
        const Base::Milliseconds end = clock_->Now() + limit;
        while (!condition() && clock_->Now() < end)
            co_await clock_->Delay(100ms);
    }

    World& world_;
    std::shared_ptr<Base::ManualClock> clock_;
    Tests::OnlinePlayer me_;
    // Refers into me_, which must stay declared before it.
    Tests::Player& player_;
};

// Runs in stages: play under trouble until enough matches are counted, calm down and let everyone
// finish, check that each can still reach a table, then leave and count what remains. The hours
// are those of the manual clock.
Figures Soak(int matches, int seed, int trouble)
{
    constexpr int regularCount = 6;
    World world(seed, trouble);
    Figures& figures = world.figures;
    std::vector<std::unique_ptr<Regular>> regulars;
    std::vector<Base::Task<>> lives;
    for (int i = 0; i < regularCount; ++i) {
        regulars.push_back(std::make_unique<Regular>(world));
        lives.push_back(regulars.back()->Live());
        // Nobody keeps this task; it ends by itself once trouble is 0.
        regulars.back()->Suffer().Forget();
    }
    // If the limit of one hour for each match runs out first, the run goes on with fewer matches,
    // and the count shows it.
    world.PassUntil([&] { return figures.matches >= matches; }, matches * 1h);

    // The trouble is over: whoever has come home must be able to play again.
    world.trouble = 0;
    world.Control("calm", {});
    for (const auto& regular : regulars)
        regular->retires = true;
    // PassUntil tells whether the condition came true in time, so each life that did not end adds
    // 1.
    for (const auto& life : lives)
        figures.tasksLeft += !world.PassUntil([&] { return life.IsCompleted(); }, 2h);
    world.Pass(1min);
    for (const auto& regular : regulars) {
        const auto left = regular->GoHome();
        world.PassUntil([&] { return left.IsCompleted(); }, 5min);
        const auto seated = regular->ComeToTable();
        world.PassUntil([&] { return seated.IsCompleted(); }, 5min);
        // The result is read only from a finished task; an unfinished one already counts as locked
        // out.
        figures.lockedOut += !seated.IsCompleted() || !seated.Result();
    }

    for (const auto& regular : regulars)
        regular->Leave();
    // Gives the backend time to close the rooms and the clients time to let go before anything is
    // counted.
    world.Pass(5min);
    figures.roomsLeft = world.backend.rooms.Count();
    // Counted while the players still exist, so that an object which one of them holds on to after
    // leaving is found too.
    for (const auto& trace : world.traces)
        figures.tasksLeft += !trace.expired();
    // The players go while the world can still run for a second, so that what their end sets off
    // can finish.
    regulars.clear();
    world.Pass(1s);
    // Copied out before the world, which owns the figures, is destroyed.
    return figures;
}

// Counts the bytes that malloc has handed out and not got back, not the size of the process.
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
    const QCommandLineOption runs(QStringLiteral("runs"), QStringLiteral("of that many matches, each on a new evening"),
                                  QStringLiteral("count"), QStringLiteral("1"));
    options.addOptions({matches, seed, trouble, runs});
    options.process(application);
    Base::Log::SetTerminalLevel(static_cast<Base::LogLevel>(99));

    QElapsedTimer time;
    time.start();
    // The result is dropped, so these 20 matches appear in no figure.
    Soak(20, 0, options.value(trouble).toInt());  // what is made once for the whole run is made here
    const qint64 memoryBefore = MemoryInUse();
    Figures figures;
    // Each run gets the next seed: with seed 1 and 3 runs they are 1, 2 and 3.
    for (int run = 0; run < options.value(runs).toInt(); ++run)
        figures +=
            Soak(options.value(matches).toInt(), options.value(seed).toInt() + run, options.value(trouble).toInt());
    // Each run's world is gone by now, so this is what outlives it, in whole kB. It may be
    // negative.
    const qint64 growth = (MemoryInUse() - memoryBefore) / 1024;
    std::printf(
        "%d matches, %d rematches, %d searches, %d lost connections, %d other troubles; %d locked out, %d rooms left, "
        "%d tasks waiting, %lld kB more memory; %.1f s\n",
        figures.matches, figures.rematches, figures.searches, figures.lostConnections, figures.troubles,
        figures.lockedOut, figures.roomsLeft, figures.tasksLeft, static_cast<long long>(growth),
        static_cast<double>(time.elapsed()) / 1000);
    const bool sound = figures.matches >= options.value(matches).toInt() && figures.lockedOut == 0 &&
                       figures.roomsLeft == 0 && figures.tasksLeft == 0 &&
                       growth < 256;  // the allocator keeps freed pieces to itself
    return sound ? 0 : 1;
}
