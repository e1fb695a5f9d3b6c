/*
 * Checks the domino rules and the bot on small positions whose answers can be counted by hand.
 * Short strings become tiles and hands, and moves become text again, so 63w4 names the tile on the
 * table, the side and the score at once. A Layout is built up tile by tile, since its offers
 * depend on what already lies there. Game gets its hands written straight into the seats, and the
 * bot gets either invented offers or those of a real layout.
 */
#include "Matches.h"
#include "game/rules/MoveSuggester.h"
#include "game/rules/RulesExceptions.h"

#include <gtest/gtest.h>

#include <QStringList>

namespace Norvane::Games::Tessellar::Vantrel {
namespace {

Tile T(const char* id) { return Tile::FromId(QString::fromUtf8(id)); }

// Empty parts are dropped, so an empty string gives an empty hand: a player who has gone out.
std::vector<Tile> Hand(const char* ids)
{
    std::vector<Tile> tiles;
    for (const QString& id : QString::fromUtf8(ids).split(u' ', Qt::SkipEmptyParts))
        tiles.push_back(Tile::FromId(id));
    return tiles;
}

QString Text(const std::vector<Move>& moves)
{
    QStringList parts;
    for (const Move& move : moves)
        parts << move.tileId + Base::EnumUtils::EnumToString(move.direction.value) + QString::number(move.score);
    return parts.join(u' ');
}

TEST(LayoutTest, OffersMovesInTheirOrderWithTheirCount)
{
    Layout draw(false);
    EXPECT_EQ(Text(draw.GetMovesForTile(T("63"))), u"63e9");
    draw.PlaceTile(T("63"), Direction::East);
    // The score is the sum of the open ends once the tile lies: 61 covers the 6 and leaves 1 + 3 =
    // 4. A double counts both halves, so 33 in the east gives 6 + 3 + 3 = 12.
    EXPECT_EQ(Text(draw.GetMovesForTile(T("61"))), u"63w4");
    EXPECT_EQ(Text(draw.GetMovesForTile(T("33"))), u"63e12");
    // 33 does fit the 3, but only to the east; a side that isn't on offer throws.
    EXPECT_THROW(draw.PlaceTile(T("33"), Direction::North), MissingOrInvalidDirectionException);

    Layout fives(true);
    fives.PlaceTile(T("55"), Direction::East);
    EXPECT_EQ(fives.GetAllFivesScore(), 10);
    EXPECT_EQ(Text(fives.GetMovesForTile(T("53"))), u"55e13 55w13");
    fives.PlaceTile(T("53"), Direction::East);
    // North and south of 55 stay closed until east and west are both covered. After 52 the ends
    // are 3 + 2, and a 4 on either new side makes 9.
    EXPECT_EQ(Text(fives.GetMovesForTile(T("54"))), u"55w7");
    fives.PlaceTile(T("52"), Direction::West);
    EXPECT_EQ(fives.GetAllFivesScore(), 5);
    EXPECT_EQ(Text(fives.GetMovesForTile(T("54"))), u"55n9 55s9");
}

TEST(LayoutTest, TheFirstDoubleBecomesTheSpinner)
{
    Layout layout(true);
    layout.PlaceTile(T("41"), Direction::East);
    EXPECT_EQ(layout.GetAllFivesScore(), 5);
    // A double placed second still takes the lead. It counts 2 beside the open 4, and the sum 6 is
    // returned as it is, not rounded to a multiple of five.
    layout.PlaceTile(T("11"), Direction::East);
    EXPECT_EQ(layout.Lead()->Id(), u"11");
    EXPECT_EQ(layout.GetAllFivesScore(), 6);
    EXPECT_EQ(Text(layout.GetMovesForTile(T("43"))), u"41w5");
    EXPECT_EQ(Text(layout.GetMovesForTile(T("21"))), u"11e6");
}

/// Rounds worked out by hand: what each team still holds, and what the round pays.
TEST(GameTest, RoundsPayWhatTheOthersHold)
{
    struct Case {
        const char* mode;
        std::vector<const char*> hands;  // by seat; teams alternate
        const char* winner;
        int first, second;  // points of team1 and team2
    };
    // Draw pays 11 + 7 + 5 = 23; all fives rounds to the nearest five, 23 to 25 and 22 to 20. When
    // nobody is out, the lower team total wins. In the last case seat 1 has the lightest hand, 2,
    // yet its team loses with 14 against 8.
    for (const Case& each : {Case{"draw", {"", "65 43 32"}, "team1", 23, 0},
                             {"all_fives", {"", "65 43 32"}, "team1", 25, 0},
                             {"all_fives", {"", "65 43 22"}, "team1", 20, 0},
                             {"block", {"53", "65 30"}, "team1", 14, 0},
                             {"block", {"55", "64"}, "", 0, 0},
                             {"block", {"65", "10 00"}, "team2", 0, 11},
                             {"draw", {"62", "51", "30", ""}, "team2", 0, 11},
                             {"block", {"30", "20", "50", "66"}, "team1", 14, 0}}) {
        const auto random = std::make_shared<Base::Random>(1);
        const GameInfo info = MatchOf(QString::fromUtf8(each.mode), BotTeams(static_cast<int>(each.hands.size())));
        Game game(
            {info.teams, QStringLiteral("ccw"), 100, Base::EnumUtils::StringToEnum<Mode>(info.configuration.mode), 7},
            random);
        for (std::size_t seat = 0; seat < each.hands.size(); ++seat)
            game.Players()[seat].tiles = Hand(each.hands[seat]);
        const RoundScore score = game.GetRoundEndScore();
        EXPECT_EQ(score.winnerTeamId, QString::fromUtf8(each.winner));
        EXPECT_EQ(score.totalScore.Get(QStringLiteral("team1")), each.first) << each.mode << each.hands[0];
        EXPECT_EQ(score.totalScore.Get(QStringLiteral("team2")), each.second) << each.mode << each.hands[0];
    }
}

TEST(GameTest, PartnersSitOppositeAndTurnsGoRound)
{
    const GameInfo info = MatchOf(QStringLiteral("draw"), BotTeams(4));
    const auto random = std::make_shared<Base::Random>(1);
    const Game left({info.teams, QStringLiteral("ccw"), 100, Mode::Draw, 5}, random);
    const Game right({info.teams, QStringLiteral("cw"), 100, Mode::Draw, 5}, random);
    EXPECT_EQ(left.Players()[1].id, u"bot2");
    // Seat numbers wrap: ccw counts up from 3 to 0, cw counts down from 0 to 3.
    EXPECT_EQ(left.NextIdx(3), 0);
    EXPECT_EQ(right.NextIdx(0), 3);
}

PlayableTile Offer(const char* id, std::vector<int> scores)
{
    PlayableTile tile{QString::fromUtf8(id), {}};
    for (const int score : scores)
        tile.moves.push_back({QStringLiteral("66"), Direction::East, score});
    return tile;
}

TEST(BotTest, PicksWhatItsLevelSees)
{
    const Layout layout(true);
    using namespace MoveSuggester;
    const QString normal = QStringLiteral("normal");
    EXPECT_EQ(SuggestFirstTile({Offer("33", {6}), Offer("55", {10})}, true).tileId, u"55");
    EXPECT_EQ(SuggestFirstTile({Offer("33", {6}), Offer("11", {2})}, true).tileId, u"33");
    EXPECT_EQ(SuggestTile({Offer("62", {1}), Offer("53", {1})}, {}, false, layout, normal).tileId, u"62");
    // Both tiles reach 15. The winning move must come back in front, though 55 was offered with
    // its 10 first.
    const PlayableTile best = SuggestTile({Offer("55", {10, 15}), Offer("41", {15})}, {}, true, layout, normal);
    EXPECT_EQ(best.tileId + QString::number(best.moves.front().score), u"5515");
    EXPECT_EQ(SuggestTile({Offer("55", {0, 10}), Offer("41", {3})}, {}, true, layout, normal).moves.front().score, 0);

    Layout line(false);
    line.PlaceTile(T("63"), Direction::East);
    const std::vector<PlayableTile> offers = {{QStringLiteral("66"), line.GetMovesForTile(T("66"))},
                                              {QStringLiteral("31"), line.GetMovesForTile(T("31"))}};
    // 66 would make 12 + 3 = 15 and 31 would make 6 + 1 = 7. Only the level differs between the
    // two calls, so it alone turns the choice.
    EXPECT_EQ(SuggestTile(offers, Hand("33 32"), false, line, normal).tileId, u"66");
    EXPECT_EQ(SuggestTile(offers, Hand("33 32"), false, line, QStringLiteral("hard")).tileId, u"31");
}

}  // namespace
}  // namespace Norvane::Games::Tessellar::Vantrel
