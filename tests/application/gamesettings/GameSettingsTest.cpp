/*
 * Reads one configuration and checks what follows from it: the pool and arguments of a search, the
 * numbers of a duel and the boards that a level unlocks. The fixture builds the home repository on
 * a fake user and a fixed config, and the settings repository on top of it. Both share the home
 * data and the current match, so a search shows in its result and in what it leaves there. Levels
 * come either straight from the home data or through the user's XP.
 */
#include "application/FixedConfig.h"
#include "application/TestSession.h"
#include "application/gamesettings/GameSettingsRepository.h"
#include "base/json/Serialization.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/users/FakeCurrentUserDataRepository.h"

#include <gtest/gtest.h>

namespace Norvane::Application::GameSettings {
namespace {

using Domain::GameSettings::GameModeEnum;
using Domain::PersistentData::GameTileType;
using Tests::FixedConfig;

// The closed pool needs level 11, more than the open rookies pool, so a choice by level alone
// would take the wrong one. Points are linked to a mode: "100" for block is a text, 150 for draw a
// number. The custom games know points for all_fives only and a reward for a bet of 500 only.
constexpr auto configuration = R"({"content": {"matchmaking": {"pellworth": {
    "dynamicPools": [
        {"id": "x:beginners:a", "active": true, "roomSettings": {"requirements": {"minLevel": 0}}},
        {"id": "x:rookies:a", "active": true,
         "roomSettings": {"requirements": {"minLevel": 10}, "transactions": {"bet": 500,
                          "placementRewards": {"1": {"place": 1, "amount": 900}}}, "game": {"matchPoints": 1}},
         "customSettings": [{"id": "game.gamePoints", "options": [
            {"value": "100", "linkedTo": {"id": "game.mode", "value": "block"}},
            {"value": 150, "linkedTo": {"id": "game.mode", "value": "draw"}}]}]},
        {"id": "x:rookies:closed", "active": false, "roomSettings": {"requirements": {"minLevel": 11}}},
        {"id": "x:advanced:a", "active": true, "roomSettings": {"requirements": {"minLevel": 20}}}],
    "presets": [{"presetId": "default", "players": {"count": 2}, "game": {"matchPoints": 3, "players": {"count": 2}}}],
    "customGames": {"customSettings": [
        {"id": "game.gamePoints", "options": [{"value": 100, "linkedTo": {"id": "game.mode", "value": "all_fives"}}]},
        {"id": "transactions.reward", "options": [{"value": 900, "linkedTo": {"id": "transactions.bet", "value": 500}}]}]}
}}}})";

struct GameSettingsTest : testing::Test {
    GameSettingsTest()
    {
        // The response has to be in place before the repositories are built with this config. Home
        // comes first, since the settings repository takes it.
        config->response = Base::FromJsonText<FixedConfig::ConfigResponse>(configuration);
        home = std::make_shared<Domain::PersistentData::HomePersistentRepository>(std::make_shared<Tests::NoFiles>(),
                                                                                  user, config);
        repository = std::make_unique<GameSettingsRepository>(home, match, config);
    }
    // Publishes the level as the server would, to whoever listens to the user's XP.
    void ReachLevel(int level) const
    {
        Domain::Profile::XP xp;
        xp.level = level;
        user->xp.OnNext(xp);
    }

    std::shared_ptr<FixedConfig> config = std::make_shared<FixedConfig>();
    std::shared_ptr<Domain::Users::FakeCurrentUserDataRepository> user =
        std::make_shared<Domain::Users::FakeCurrentUserDataRepository>();
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match = std::make_shared<Domain::GameSettings::CurrentMatch>();
    std::unique_ptr<GameSettingsRepository> repository;
};

TEST_F(GameSettingsTest, SearchesTheChosenPoolOrElseTheBestThatTheLevelOpens)
{
    home->Data().UserLevel = 12;
    EXPECT_FALSE(repository->GenerateRoomSearchArgs({}));  // no tile of that board is chosen
    // The pool is chosen even though the search gives nothing. At level 12 advanced needs 20 and
    // the pool for 11 is closed, which leaves rookies with 10.
    EXPECT_EQ(home->PoolId, u"x:rookies:a");
    // Left over on purpose: the new search must clear it, or the next match would pass for a
    // tournament.
    match->tournamentId = QStringLiteral("the match before");
    // The board goes by the middle part of the pool id, "rookies" in "x:rookies:a".
    home->Data().SelectedGameTileInBoards =
        std::map<QString, GameTileType>{{QStringLiteral("rookies"), GameTileType::RIGHT}};
    // No mode is given, so the chosen tile decides: RIGHT stands for draw with four players. Draw
    // in turn picks the 150 points linked to it.
    const auto args = repository->GenerateRoomSearchArgs({});
    ASSERT_TRUE(args);
    EXPECT_EQ(Base::ToJsonText(*args),
              R"({"poolId":"x:rookies:a","presetId":"rookies:domino:bo1-2","customPool":{"settings":[)"
              R"({"id":"game.mode","value":"draw"},{"id":"game.tilesToDeal","value":5},)"
              R"({"id":"players.count","value":4},{"id":"game.gamePoints","value":150}]}})");
    EXPECT_EQ(home->Data().BackboardIndex.Value(), 2);
    // The amount for the first place in the chosen pool.
    EXPECT_EQ(match->Reward(), 900);
    EXPECT_EQ(match->room.game.players.count, 4);
    EXPECT_FALSE(match->IsTournament());
    EXPECT_FALSE(repository->GenerateRoomSearchArgs({QStringLiteral("block")}));  // its points are no number
    EXPECT_EQ(repository->GetEntranceFee(home->PoolId), 500);
    // An unknown pool costs nothing and is no error.
    EXPECT_EQ(repository->GetEntranceFee(QStringLiteral("none")), 0);
}

TEST_F(GameSettingsTest, ADuelTakesItsNumbersFromTheBet)
{
    // A bet of 0 means the bet of the chosen pool, and none is chosen yet.
    EXPECT_THROW(repository->GenerateDuelSearchArgs(GameModeEnum::AllFives, 0), Base::ApplicationException);
    // No reward is linked to a bet of 7.
    EXPECT_THROW(repository->GenerateDuelSearchArgs(GameModeEnum::AllFives, 7), Base::ApplicationException);
    // The bet is known, but the custom games have no points for draw.
    EXPECT_THROW(repository->GenerateDuelSearchArgs(GameModeEnum::Draw, 500), Base::ApplicationException);
    // Now 0 can be resolved: the pool has a bet of 500, and 500 is linked to the reward of 900.
    home->PoolId = QStringLiteral("x:rookies:a");
    EXPECT_EQ(Base::ToJsonText(repository->GenerateDuelSearchArgs(GameModeEnum::AllFives, 0)),
              R"({"poolId":null,"presetId":"default","customPool":{"settings":[)"
              R"({"id":"game.mode","value":"all_fives"},{"id":"game.gamePoints","value":100},)"
              R"({"id":"transactions.bet","value":500},{"id":"transactions.reward","value":900}]}})");
}

TEST_F(GameSettingsTest, ALevelUnlocksItsBoardOnce)
{
    auto& unlocked = home->Data().ShowNewUnlockedGameBoardAnimation;
    ReachLevel(10);  // he comes with it
    // Level 11 would open only the closed pool, so no board is announced.
    ReachLevel(11);
    EXPECT_FALSE(unlocked.Value());
    ReachLevel(20);
    EXPECT_TRUE(unlocked.Value());
    // Taken back as if the animation had been shown. The same level coming again must not start it
    // once more.
    unlocked = false;
    ReachLevel(20);
    EXPECT_FALSE(unlocked.Value());
    // After Dispose the repository no longer follows the user, so even the step from 0 to 10
    // changes nothing.
    home->Dispose();
    ReachLevel(0);
    ReachLevel(10);
    EXPECT_FALSE(unlocked.Value());
}

TEST_F(GameSettingsTest, TheNextPlayerUnlocksNothingByComing)
{
    ReachLevel(10);
    user->SignOut();
    // This level comes while nobody is signed in and must not serve as the start for the next
    // player.
    ReachLevel(0);
    user->SignIn(QStringLiteral("other"));
    // The first level of the other player is where he begins. Measured against the 0 or 10 before
    // it, 20 would look like a board just unlocked.
    ReachLevel(20);
    EXPECT_FALSE(home->Data().ShowNewUnlockedGameBoardAnimation.Value());
}

}  // namespace
}  // namespace Norvane::Application::GameSettings
