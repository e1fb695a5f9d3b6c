/*
 * Plays whole domino matches on a manual clock with seeded random numbers, so a failing seed can
 * be played again. Random matches between bots are judged by a Referee that hears what every seat
 * is told. Other tests save and reload a match at many points, send moves that must be refused,
 * hand a seat to a bot and back, and read damaged saves. People's moves are made through the same
 * messages that a client sends.
 */
#include "Matches.h"
#include "Referee.h"
#include "game/rules/SavedMatch.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar::Vantrel {
namespace {

using namespace Domain::Domino;

// Gives one line for each kind of complaint, such as "2 x a tile dealt twice", so that a failed
// assertion shows what went wrong; the text is empty for a sound match.
std::string Complaints(const Referee& referee)
{
    std::string text;
    for (const auto& [complaint, times] : referee.complaints)
        text += std::to_string(times) + " x " + complaint + "\n";
    return text;
}

/// Plays for a person whose turn it is: draws when he must, else his last offered move.
void MoveFor(Domino& match, const QString& person)
{
    const GameState state = match.CreateGameState(person);
    if (!state.payload->tilesToDraw.empty()) {
        match.ReceiveMessage(person, {ClientMessageType::TILE_DRAW, {}});
        return;
    }
    // Needs at least one playable tile with at least one move, which is why it may be called only
    // for a person the match is waiting for.
    const PlayableTile& tile = state.payload->playableTiles.back();
    match.ReceiveMessage(person,
                         {ClientMessageType::TILE_PLAY, Base::ToJson(TilePlayData{tile.tileId, tile.moves.back()})});
}

TEST(MatchTest, RandomMatchesAreSoundInEveryMode)
{
    for (const char* mode : {"draw", "block", "all_fives"}) {
        for (const int players : {2, 4}) {
            for (quint32 seed = 1; seed <= 60; ++seed) {
                // Every third seed plays for 3 match points instead of 1, so 20 of the 60 matches
                // in each setting can go over several games.
                const GameInfo info = MatchOf(QString::fromUtf8(mode), BotTeams(players), 100, seed % 3 == 0 ? 3 : 1);
                const auto clock = std::make_shared<Base::ManualClock>();
                Domino match(info, clock, std::make_shared<Base::Random>(seed));
                Referee referee(info);
                // Set before the start, as the referee expects to hear each seat's messages from
                // number 1 on.
                match.SendMessage = [&](const QString& seat, const ServerMessage& message) {
                    referee.Hear(seat, message);
                };
                match.StartGame();
                // The limit is ten hours of the manual clock. A match that hangs comes back from
                // here unfinished, and the next line then names its seed.
                clock->AdvanceUntil([&] { return match.HasEnded(); }, std::chrono::hours(10));
                ASSERT_TRUE(referee.hasEnded) << mode << players << " seed " << seed;
                ASSERT_EQ(Complaints(referee), "") << mode << players << " seed " << seed;
            }
        }
    }
}

/// The player leaves at any moment, and the next day the match goes on to its end with all its tiles.
TEST(MatchTest, AMatchLeftAtAnyMomentGoesOn)
{
    const QString me = QStringLiteral("me");
    for (const char* mode : {"draw", "block", "all_fives"}) {
        for (quint32 seed = 1; seed <= 25; ++seed) {
            const auto clock = std::make_shared<Base::ManualClock>();
            const auto random = std::make_shared<Base::Random>(seed);
            const GameInfo info =
                MatchOf(QString::fromUtf8(mode),
                        {{me, QStringLiteral("bot0")}, {QStringLiteral("bot1"), QStringLiteral("bot2")}}, 50);
            auto match = std::make_unique<Domino>(info, clock, random);
            match->StartGame();
            for (int visit = 0; !match->HasEnded(); ++visit) {
                // Stops a match that never ends, which would otherwise keep the loop going
                // forever.
                ASSERT_LT(visit, 2000);
                const int steps = random->Next(1, 12);
                for (int i = 0; i < steps && !match->HasEnded(); ++i) {
                    if (match->IsWaitingFor(me))
                        MoveFor(*match, me);
                    clock->Advance(Base::Milliseconds(random->Next(1500)));
                }
                // Plays on without the player until it is his turn or the match is over. A match
                // is saved only in the first case.
                match->RunOnTo(me);
                if (match->HasEnded())
                    break;
                ASSERT_TRUE(match->IsWaitingFor(me));
                const QByteArray saved = SavedMatch::Write(*match, me);
                match = SavedMatch::Read(saved, clock, random);
                // Writing the reloaded match must give the same bytes, so whatever the save holds
                // has survived the reading.
                ASSERT_EQ(SavedMatch::Write(*match, me), saved);
                // Each of the 28 tiles must be in exactly one place: the stock, the tiles offered
                // for drawing, a hand, a branch or the lead. The offered ones are not in TilesLeft
                // and are added to it.
                std::size_t tiles = static_cast<std::size_t>(match->GetGame().dominoSet.TilesLeft()) +
                                    match->CreateGameState(me).payload->tilesToDraw.size();
                for (const Player& player : match->GetGame().Players())
                    tiles += player.tiles.size();
                for (const LayoutBranch& branch : match->GetGame().layout.Branches())
                    tiles += branch.Joints().size();
                const auto& lead = match->GetGame().layout.Lead();
                // In all_fives a lead that is no double is already among the joints of a branch.
                // Counting it again would give 29, so the extra one is added only for other leads.
                const bool leadLiesInABranch = lead && info.configuration.mode == u"all_fives" && !lead->IsDouble();
                ASSERT_EQ(tiles + (lead && !leadLiesInABranch ? 1 : 0), 28u);
            }
        }
    }
}

TEST(MatchTest, OnlyAnOfferedMoveInTurnCounts)
{
    const QString me = QStringLiteral("me");
    const auto clock = std::make_shared<Base::ManualClock>();
    Domino match(MatchOf(QStringLiteral("draw"), {{me}, {QStringLiteral("bot0")}}), clock,
                 std::make_shared<Base::Random>(4));
    int plays = 0;
    match.SendMessage = [&](const QString& seat, const ServerMessage& message) {
        // Only the copy sent to this seat is counted; a play is told to both seats and would
        // otherwise count twice.
        plays += seat == me && message.type == static_cast<int>(ServerMessageType::TILE_PLAY_NOTIFICATION);
    };
    match.StartGame();
    const auto waits = [&] {
        // Two playable tiles are needed: one for the accepted move and another to try when the
        // turn has passed.
        return match.IsWaitingFor(me) && match.CreateGameState(me).payload->playableTiles.size() > 1;
    };
    while (!clock->AdvanceUntil(waits, std::chrono::seconds(5))) {
        // The wait ran out with too little choice, so he makes his move and the match goes on to a
        // later turn.
        if (match.IsWaitingFor(me))
            MoveFor(match, me);
    }
    const auto offered = match.CreateGameState(me).payload->playableTiles;
    const auto play = [&](const QString& from, const QString& tile, Move move) {
        const int before = plays;
        match.ReceiveMessage(from, {ClientMessageType::TILE_PLAY, Base::ToJson(TilePlayData{tile, std::move(move)})});
        return plays - before;
    };
    // Differs from an offered move in its direction alone.
    Move wrongWay = offered[0].moves[0];
    wrongWay.direction = Direction::North;
    // The refused moves come first, because the accepted one ends the turn. After it even a move
    // that was offered a moment ago no longer counts.
    EXPECT_EQ(play(QStringLiteral("bot0"), offered[0].tileId, offered[0].moves[0]), 0);
    EXPECT_EQ(play(me, QStringLiteral("99"), offered[0].moves[0]), 0);
    EXPECT_EQ(play(me, offered[0].tileId, wrongWay), 0);
    EXPECT_EQ(play(me, offered[0].tileId, offered[0].moves[0]), 1);
    EXPECT_EQ(play(me, offered[1].tileId, offered[1].moves[0]), 0);
}

TEST(MatchTest, ABotTakesOverAndGivesTheSeatBack)
{
    const QString me = QStringLiteral("me"), other = QStringLiteral("other");
    const auto clock = std::make_shared<Base::ManualClock>();
    Domino match(MatchOf(QStringLiteral("draw"), {{me}, {other}}), clock, std::make_shared<Base::Random>(9));
    match.StartGame();
    for (int i = 0; i < 400 && !match.HasEnded(); ++i) {
        clock->Advance(std::chrono::seconds(1));
        if (match.IsWaitingFor(other))
            MoveFor(match, other);
        // A bot gets the seat whenever his turn has come. Every seventh second he takes it back
        // and, if the match waits for him, moves himself.
        if (match.IsWaitingFor(me))
            match.ReplaceByBot(me, 0);
        if (i % 7 == 0) {
            match.GiveSeatBack(me);
            if (match.IsWaitingFor(me))
                MoveFor(match, me);
        }
    }
    EXPECT_TRUE(match.HasEnded());
}

TEST(MatchTest, ADamagedMatchIsRefused)
{
    const auto clock = std::make_shared<Base::ManualClock>();
    const auto random = std::make_shared<Base::Random>(1);
    const QString me = QStringLiteral("me");
    Domino match(MatchOf(QStringLiteral("draw"), {{me}, {QStringLiteral("bot0")}}), clock, random);
    match.StartGame();
    match.RunOnTo(me);
    const QByteArray sound = SavedMatch::Write(match, me);
    // The four cases name another controller, put a 7 before the player index, so that 1 becomes
    // 71, put a 9 before ids, and take away the layout under its own name.
    for (const auto& [from, to] :
         std::vector<std::pair<const char*, const char*>>{{"TilePlayController", "DealController"},
                                                          {"\"currentPlayerIndex\":", "\"currentPlayerIndex\":7"},
                                                          {"{\"id\":\"", "{\"id\":\"9"},
                                                          {"\"layout\"", "\"x\""}}) {
        QByteArray damaged = sound;
        damaged.replace(from, to);
        // Makes sure that the text to replace was found; otherwise the case would read an
        // undamaged match.
        ASSERT_NE(damaged, sound) << from;
        EXPECT_THROW(SavedMatch::Read(damaged, clock, random), Base::Exception) << from;
    }
    EXPECT_THROW(SavedMatch::Read("{}", clock, random), Base::Exception);
    EXPECT_THROW(SavedMatch::Read("", clock, random), Base::Exception);
}

}  // namespace
}  // namespace Norvane::Games::Tessellar::Vantrel
