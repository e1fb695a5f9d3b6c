// Lets bots play matches against each other and prints every message as a line of JSON.

#include "../rules/Matches.h"
#include "../rules/Referee.h"

#include <QCommandLineParser>
#include <QCoreApplication>

#include <cstdio>

using namespace Norvane;
using namespace Norvane::Games::Tessellar;

namespace {

// The text is a temporary that lives until the end of the statement, long enough for printf to
// read it.
void PrintLine(const Base::JsonValue& line) { std::printf("%s\n", Base::JsonText(line).constData()); }

}  // namespace

int main(int argc, char** argv)
{
    const QCoreApplication application(argc, argv);
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("Lets bots play domino matches against each other."));
    options.addHelpOption();
    const QCommandLineOption mode(QStringLiteral("mode"), QStringLiteral("draw, block or all_fives"),
                                  QStringLiteral("mode"), QStringLiteral("draw"));
    const QCommandLineOption players(QStringLiteral("players"), QStringLiteral("2 or 4"), QStringLiteral("count"),
                                     QStringLiteral("4"));
    const QCommandLineOption points(QStringLiteral("points"), QStringLiteral("that win a game"),
                                    QStringLiteral("count"), QStringLiteral("100"));
    const QCommandLineOption matches(QStringLiteral("matches"), QStringLiteral("to play"), QStringLiteral("count"),
                                     QStringLiteral("1"));
    const QCommandLineOption seed(QStringLiteral("seed"), QStringLiteral("of the first match"),
                                  QStringLiteral("number"), QStringLiteral("1"));
    const QCommandLineOption hard(QStringLiteral("hard"), QStringLiteral("the first team plays on the hard level"));
    const QCommandLineOption quiet(QStringLiteral("quiet"), QStringLiteral("only the matches' results"));
    options.addOptions({mode, players, points, matches, seed, hard, quiet});
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);

    // Text that is no number turns into 0 and is refused by the check below.
    const int count = options.value(players).toInt();
    // Wrong options end with 2, which keeps them apart from the 1 that stands for unsound matches.
    if ((count != 2 && count != 4) || !Base::EnumUtils::TryStringToEnum<Vantrel::Mode>(options.value(mode))) {
        std::fprintf(stderr, "playout: the mode is draw, block or all_fives, for 2 or 4 players\n");
        return 2;
    }
    // Counts matches, not complaints: a match that breaks several rules adds 1.
    int unsound = 0;
    for (int number = 0; number < options.value(matches).toInt(); ++number) {
        const std::vector<QString> seats = {QStringLiteral("south"), QStringLiteral("north"), QStringLiteral("east"),
                                            QStringLiteral("west")};
        // With two players south meets north; with four, south and north play against east and
        // west. South is in the first team either way.
        const Vantrel::GameInfo info =
            Vantrel::MatchOf(options.value(mode),
                             count == 2 ? std::vector<std::vector<QString>>{{seats[0]}, {seats[1]}}
                                        : std::vector<std::vector<QString>>{{seats[0], seats[1]}, {seats[2], seats[3]}},
                             options.value(points).toInt());
        const auto clock = std::make_shared<Base::ManualClock>();
        // Every match has its own seed, so one can be played again alone: with seed 1, the match
        // printed as number 3 uses 4, as does the first match of a run with seed 4.
        Vantrel::Domino match(
            info, clock, std::make_shared<Base::Random>(options.value(seed).toUInt() + static_cast<quint32>(number)));
        Referee referee(info);
        // The referee hears each message even when nothing is printed, so quiet runs are judged as
        // strictly. Both callbacks are set before the start, since the match may speak as soon as
        // it begins.
        match.SendMessage = [&](const QString& seat, const Vantrel::ServerMessage& message) {
            referee.Hear(seat, message);
            if (!options.isSet(quiet))
                PrintLine(Base::Json{{"match", number}, {"to", seat.toStdString()}, {"msg", Base::WriteJson(message)}});
        };
        std::string winner;
        // South's own result tells which team has won. The winner stays empty if the match never
        // reports an end.
        match.GameEnded = [&winner, &seats](const Vantrel::GameResult& result) {
            for (const auto& player : result.placements) {
                if (player.playerId == seats[0])
                    winner = player.isWinner ? "team1" : "team2";
            }
        };
        match.StartGame();
        while (!match.HasEnded()) {
            // The match runs on this manual clock, so its time passes only here, in steps of a
            // tenth of a second, and a long match need not take long.
            clock->Advance(std::chrono::milliseconds(100));
            for (const Vantrel::Player& player : match.GetGame().Players()) {
                if (!match.IsWaitingFor(player.id))
                    continue;
                // Without the option both teams play on the normal level.
                const bool isHard = options.isSet(hard) && player.teamId == u"team1";
                // The callback only prints the answer, marked with "from" where the server's
                // messages have "to".
                Vantrel::AnswerFor(
                    match, player.id, isHard ? QStringLiteral("hard") : QStringLiteral("normal"),
                    [&](const Vantrel::ClientMessage& answer) {
                        if (!options.isSet(quiet))
                            PrintLine(Base::Json{
                                {"match", number},
                                {"from", player.id.toStdString()},
                                {"msg", {{"type", static_cast<int>(answer.type)}, {"data", answer.data.Get()}}}});
                    });
                // One answer per step: it may change the game and whom it waits for, so the
                // players are looked at afresh after the next step.
                break;
            }
        }
        // Begins as an empty object, so that a match without complaints prints {} and not null.
        Base::Json faults = Base::Json::object();
        for (const auto& [complaint, times] : referee.complaints)
            faults[complaint] = times;
        PrintLine(Base::Json{{"match", number}, {"ended", referee.hasEnded}, {"winner", winner}, {"faults", faults}});
        unsound += !referee.hasEnded || !referee.complaints.empty();
    }
    return unsound == 0 ? 0 : 1;
}
