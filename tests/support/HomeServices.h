#pragma once

#include "application/FixedConfig.h"
#include "application/abtest/ABTestRepository.h"
#include "application/gamesettings/GameSettingsRepository.h"
#include "base/json/Serialization.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/bonuses/ISocialProgressiveBonusRepository.h"
#include "domain/bonuses/IVideoBonusRepository.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/main/HandleHomePayloadUseCase.h"
#include "domain/persistentdata/HomePersistentRepository.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/support/HelpshiftService.h"
#include "infrastructure/support/NoSupportDesk.h"
#include "screens/home/GameBoardGenerator.h"
#include "screens/home/HomeNavigator.h"
#include "screens/home/HomeViewModel.h"
#include "screens/home/RegistrationCalendar.h"
#include "screens/lobby/MetagameRepository.h"
#include "support/PopupServices.h"
#include "ui/widgets/tooltip/TooltipService.h"

namespace Norvane::UI::Home {

/// A pool as the server's configuration has it.
struct TestPool {
    QString id;
    // The defaults describe a pool that can be played from the start, so a test writes out only
    // what it wants to be different.
    int minLevel = 0;
    int bet = 100;
    bool isActive = true;
    bool hasPoints = true;
};

inline DynamicPoolSettingsConfig MakePool(const TestPool& test)
{
    DynamicPoolSettingsConfig pool;
    pool.id = test.id;
    pool.active = test.isActive;
    auto& room = pool.roomSettings;
    room.presetId = test.id;
    room.requirements.minLevel = test.minLevel;
    // The win is twice the bet less a tenth of the bet, in whole numbers: a bet of 100 gives 200 -
    // 10 = 190.
    room.transactions = {test.bet, {{QStringLiteral("1"), {1, test.bet * 2 - test.bet / 10}}}};
    // The length of the match is read from the id alone: with "bo3" in it 3, otherwise 1.
    room.game.matchPoints = test.id.contains(u"bo3") ? 3 : 1;
    Domain::Config::SettingsField points;
    points.id = QStringLiteral("game.gamePoints");
    // Makes the points depend on bet and mode, so that a search with the wrong mode is noticed. A
    // bet of 100 starts at 135 and gives 140 for draw, 145 for block and 150 for all_fives. Bets
    // in whole thousands start at 35 and so share the same points.
    int amount = test.bet % 1000 + 35;
    // Each option holds only for the mode named beside it. The amount is raised before it is
    // stored, so the start value itself is never used.
    for (const char* mode : {"draw", "block", "all_fives"})
        points.options.push_back(
            {Base::ToJson(amount += 5), {QStringLiteral("game.mode"), Base::ToJson(QString::fromLatin1(mode))}});
    // Without points the pool keeps its default custom settings; the tests use that for a pool
    // that must not get its tier a board.
    if (test.hasPoints)
        pool.customSettings = {points};
    return pool;
}

/// The tiers as the game has them.
inline std::vector<TestPool> AllPools()
{
    // Each tier has a short and a long match. Beginners opens both at level 1; in the other tiers
    // the long one opens two levels later, so at levels 4, 5, 10 and 11 a board is open with only
    // one of its matches.
    return {{QStringLiteral("domino:beginners:bo1"), 1, 100},   {QStringLiteral("domino:beginners:bo3"), 1, 300},
            {QStringLiteral("domino:rookies:bo1"), 4, 1000},    {QStringLiteral("domino:rookies:bo3"), 6, 2500},
            {QStringLiteral("domino:advanced:bo1"), 10, 10000}, {QStringLiteral("domino:advanced:bo3"), 12, 25000}};
}

/// A player whose level is known from the start, as the signed-in player's is.
struct HomePlayer : Domain::Users::FakeCurrentUserDataRepository {
    // The subject keeps its last value, so a screen that subscribes late still gets the level at
    // once.
    Base::Observable<Domain::Profile::XP> Xp() const override { return experience; }
    void ReachLevel(int level)
    {
        // Starts from a copy of the present value, so nothing but the level changes. Subscribers
        // are told within this call, also when the level is the same as before.
        Domain::Profile::XP next = experience.Value();
        next.level = level;
        experience.OnNext(next);
    }
    Base::BehaviorSubject<Domain::Profile::XP> experience;
};

/// Goes nowhere, and remembers what was searched for.
struct HomeWays : StandingNavigator {
    // The search is noted before the answer is given, so it counts even if the answer fails or
    // never comes. A test may put an open task into answer to hold the search under way; the same
    // task is then given to each later search until it is replaced.
    Base::Task<> GoToMatchmakingGame(Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs args) override
    {
        searches.push_back(std::move(args));
        return answer;
    }
    Base::Task<> GoToNotEnoughCoinsView(int coinsNeeded) override
    {
        // Notes the missing amount and not the price: a bet of 100 with 90 coins gives 10.
        missingCoins.push_back(coinsNeeded);
        return Base::CompletedTask();
    }
    std::vector<Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs> searches;
    std::vector<int> missingCoins;
    Base::Task<> answer = Base::CompletedTask();
};

// Keeps each payload in the order it came and answers at once with a default result, so opening
// the screen does not wait here.
struct AfterGame : Domain::Core::IUseCase<Domain::Main::HomeViewPayload, Domain::Main::HandleHomePayloadResult> {
    Base::Task<Domain::Main::HandleHomePayloadResult> Execute(Domain::Main::HomeViewPayload payload) override
    {
        handled.push_back(payload);
        return Base::CompletedTask(Domain::Main::HandleHomePayloadResult{});
    }
    std::vector<Domain::Main::HomeViewPayload> handled;
};

// Never has a bonus to claim. A claim made all the same still ends at once, with an empty reward.
struct NoCalendar : Domain::Bonuses::IRegAdventBonusRepository {
    Base::Observable<Domain::Bonuses::RegAdventBonus> GetRegAdventBonus(bool) override { return {}; }
    Base::Task<Domain::Bonuses::RegAdventBonusReward> ClaimRegAdventBonus() override
    {
        return Base::CompletedTask(Domain::Bonuses::RegAdventBonusReward());
    }
    bool IsBonusClaimable() const override { return false; }
};

/// Nobody knows yet what there is.
struct NoFreeCoins : Domain::Bonuses::IVideoBonusRepository, Domain::Bonuses::ISocialProgressiveBonusRepository {
    using VideoBonus = Domain::Bonuses::VideoBonus;
    using SocialBonus = Domain::Bonuses::SocialProgressiveBonus;

    Base::Observable<VideoBonus> GetVideoBonus() override { return {}; }
    Base::Task<VideoBonus> ClaimVideoBonus(bool) override { return Base::CompletedTask(VideoBonus()); }
    void MakeVideoBonusClaimable() override {}
    Base::Task<> RequestVideoBonus() override { return Base::CompletedTask(); }
    Base::Observable<SocialBonus> GetSocialProgressiveBonus() override { return {}; }
    Base::Task<SocialBonus> ClaimSocialProgressiveBonus() override { return Base::CompletedTask(SocialBonus()); }
    Base::Task<> RequestSocialProgressiveBonus() override { return Base::CompletedTask(); }
};

// There is never a link to follow, so the home screen stays where it is after opening.
struct NoLinks : Domain::DeepLink::IDeepLinkService {
    bool HasPendingLink() const override { return false; }
    bool IsLoginRequired() const override { return false; }
    bool LeadsToScreen() const override { return false; }
    Base::Task<bool> Follow() override { return Base::CompletedTask(false); }
};

// Keeps the names of events in the order they were sent and drops their properties. Names may
// repeat, which lets a test check that an event was sent exactly once.
struct NotedEvents : Domain::Analytics::IBrazeService {
    Base::Task<> SetUserId(QString) override { return Base::CompletedTask(); }
    Base::Task<> SendEvent(QString eventName, QVariantMap) override
    {
        sent << eventName;
        return Base::CompletedTask();
    }
    QStringList sent;
};

/// What the home screen asks for beside the services of popups.
inline void BindHomeServices(Base::Scope& scope)
{
    // Made here and not by the scope, so that the pools are in place before anything can resolve
    // the configuration. The tests later change this kind of object through its response field.
    const auto config = std::make_shared<Tests::FixedConfig>();
    for (const TestPool& pool : AllPools())
        config->response.content.matchmaking.pellworth.dynamicPools.push_back(MakePool(pool));
    scope.BindInstance(config).As<Domain::Config::IConfigRepository>();
    scope.Bind<HomePlayer>().As<Domain::Users::ICurrentUserDataRepository>();
    scope.Bind<HomeWays>().As<Domain::Main::IMetagameNavigator>();
    scope.Bind<AfterGame>().As<HomeViewModel::HandleHomePayloadUseCase>();
    // Tests also resolve NotedEvents by its own type to read what was sent, so the binding must go
    // on offering both.
    scope.Bind<NotedEvents>().As<Domain::Analytics::IBrazeService>();
    scope.BindTo<Domain::DeepLink::IDeepLinkService, NoLinks>();
    scope.BindTo<Domain::Support::IHelpshiftSdk, Infrastructure::Support::NoSupportDesk>();
    scope.BindTo<Domain::Support::IHelpshiftService, Domain::Support::HelpshiftService>();
    scope.BindTo<Domain::ABTest::IABTestRepository, Application::ABTest::ABTestRepository>();
    scope.Bind<NoCalendar>().As<Domain::Bonuses::IRegAdventBonusRepository>();
    // One class stands for both kinds of free coins, so both interfaces are named in a single
    // binding.
    scope.Bind<NoFreeCoins>()
        .As<Domain::Bonuses::IVideoBonusRepository, Domain::Bonuses::ISocialProgressiveBonusRepository>();
    scope.Bind<Domain::PersistentData::HomePersistentRepository>();
    scope.Bind<Domain::GameSettings::CurrentMatch>();
    scope.Bind<Domain::PersistentData::OnboardingPersistentRepository>();
    scope.Bind<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository>();
    scope.BindTo<Domain::GameSettings::IGameSettingsRepository, Application::GameSettings::GameSettingsRepository>();
    scope.Bind<Widgets::TooltipService>();
    scope.Bind<Lobby::MetagameRepository>();
    scope.Bind<GameBoardGenerator>();
    scope.Bind<HomeNavigator>();
    scope.Bind<RegistrationCalendar>();
}

}  // namespace Norvane::UI::Home
