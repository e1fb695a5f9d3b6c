// What the house gives: each thing once, whatever happens on the way.

#include "app/LobbyEvening.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/bonuses/ClaimAdminBonusUseCase.h"
#include "domain/bonuses/ClaimCashbackUseCase.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/bonuses/ClaimRegAdventBonusUseCase.h"
#include "domain/bonuses/ClaimSocialProgressiveBonusUseCase.h"
#include "domain/bonuses/ClaimStampCardRewardUseCase.h"
#include "domain/bonuses/ClaimVideoDeltaBannerUseCase.h"
#include "domain/bonuses/IBonusesRepository.h"
#include "domain/bonuses/IVideoBonusRepository.h"
#include "domain/bonuses/IsVideoDeltaBannerReadyUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "screens/bonuses/AdminBonusView.h"
#include "screens/bonuses/CashbackView.h"
#include "screens/bonuses/RegAdventBonusView.h"
#include "screens/bonuses/SocialProgressiveBonusView.h"
#include "screens/bonuses/VideoBonusView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "standin/players/Kept.h"
#include "ui/widgets/chests/MiniGameView.h"
#include "ui/widgets/rewards/ParticlesWithMagnet.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using namespace Domain::Bonuses;
using Domain::Core::UseCaseRunner;
using Domain::Users::ICurrentUserDataRepository;
using UI::Navigation::NavigationService;
namespace Places = UI::Lobby::Places;

// Three claims meet a cut socket, a lost answer and a refusal. The account at the server is
// compared with the chips the game shows, so a coin paid twice or not shown is noticed.
TEST(Bonuses, AreGivenOnceWhateverTheLineDoes)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    Game& game = evening.game;
    const auto runner = game.Get<UseCaseRunner>();
    const auto claimCoin = [&] {
        return runner->Run(game.Get<ClaimSocialProgressiveBonusUseCase>(), SocialProgressiveBonusCommand{1});
    };
    const int chips = evening.account->wallet.chips;

    // Without the socket the claim waits for it, and is posted once.
    evening.backend.sockets.Cut({});
    // The game gets a moment to notice the cut before the claim is made.
    evening.Wait(100ms);
    const auto waiting = claimCoin();
    ASSERT_TRUE(evening.Ends(waiting));
    EXPECT_FALSE(waiting.IsFaulted());
    evening.Wait(2s);
    // The first coin is worth 100, and both sides must have it.
    EXPECT_EQ(evening.account->wallet.chips, chips + 100);
    EXPECT_EQ(evening.Chips(), chips + 100);

    // An answer that is lost: the client looks how things stand, and does not offer the coin again.
    evening.clock->Advance(Base::Milliseconds(evening.backend.timers.coinPause));
    // The clock has passed the whole pause between two coins; the seconds played here let the game
    // catch up before the next claim.
    evening.Wait(30s);
    Standin::TroubleRule lost;
    // The rule names the answer, not the request. The server therefore handles the claim and pays,
    // while the caller sees a failure.
    lost.what = QStringLiteral("answer to POST /bonus/social-progressive/claim");
    lost.kind = Standin::TroubleRule::Kind::Drop;
    evening.backend.trouble.Add(lost);
    const auto unanswered = claimCoin();
    ASSERT_TRUE(evening.Ends(unanswered, 5min));
    EXPECT_TRUE(unanswered.IsFaulted());
    const auto trail = *game.Get<ISocialProgressiveBonusRepository>()->GetSocialProgressiveBonus().Latest();
    // Progress is 2 although the claim has faulted. Had the game trusted the failure alone, it
    // would still stand at 1 and offer a coin that is already paid.
    EXPECT_EQ(trail.currentProgress, 2);
    EXPECT_EQ(evening.Chips(), evening.account->wallet.chips);

    // A refusal: the same, and the reason reaches the caller.
    const auto tooEarly = claimCoin();
    // The clock has not been moved on since the second coin, so this claim falls into the pause.
    ASSERT_TRUE(evening.Ends(tooEarly));
    EXPECT_TRUE(tooEarly.IsFaulted());
    // The sum is 100 for the first coin and 200 for the one whose answer was lost; the refused
    // claim adds nothing.
    EXPECT_EQ(evening.account->wallet.chips, chips + 300);
}

TEST(Bonuses, FlyFromWhereTheyWereTaken)
{
    LobbyEvening evening({.welcomesPlayers = true});
    ASSERT_TRUE(evening.isAtHome);
    // How far from the tapped item the first coin appears.
    const auto distance = [&](QQuickItem& tapped, const auto& claim) {
        // The place is taken before the claim, since the item may move or vanish as soon as it is
        // claimed.
        const QPointF from = tapped.mapToScene(tapped.boundingRect().center());
        claim();
        UI::Widgets::ParticlesWithMagnet* flight = nullptr;
        // Playing stops at the first moment a particle exists, because a coin that has flown on
        // for a while would say little about where it started.
        evening.game.PlayUntil(
            [&] {
                flight = evening.Find<UI::Widgets::ParticlesWithMagnet>();
                return flight && !flight->particles().isEmpty();
            },
            5s);
        // Without a flight the distance is made huge, so the check against 100 fails instead of a
        // null pointer being read.
        if (!flight)
            return 1e9;
        const QVariantMap coin = flight->particles().first().toMap();
        const QPointF at(coin[QStringLiteral("x")].toDouble(), coin[QStringLiteral("y")].toDouble());
        // Particles lie in the coordinates of their own item. Both points have to be in scene
        // coordinates before they can be compared.
        return QLineF(flight->mapToScene(at), from).length();
    };
    // The search is limited to the given panel, as other views may have buttons of the same type.
    const auto itemOf = [&](const QQuickItem* panel) { return evening.Find<UI::Widgets::ButtonExt>(panel); };

    auto* calendar = evening.Open<UI::Bonuses::RegAdventBonusView>(Places::regAdventBonus);
    ASSERT_TRUE(calendar);
    auto* day = itemOf(calendar);
    EXPECT_LT(distance(*day, [&] { calendar->Claim(day); }), 100);
    // Closing the view and playing ten seconds gives the first flight time to end before the next
    // one is looked for.
    evening.game.Get<NavigationService>()->CloseAllModals(true);
    evening.Wait(10s);

    evening.Open<UI::Navigation::View>(Places::bonuses);
    auto* trail = evening.Find<UI::Bonuses::SocialProgressiveBonusView>();
    ASSERT_TRUE(trail);
    auto* coin = itemOf(trail);
    EXPECT_LT(distance(*coin, [&] { trail->Claim(coin); }), 100);
    evening.game.Get<NavigationService>()->CloseAllModals(true);
    evening.Wait(10s);

    // What ends with its last gift shows that one too, though the game hears of the end before the answer.
    Standin::TroubleRule slow;
    // The pattern covers the answers of all the bonus claims that follow, so events can reach the
    // game before them.
    slow.what = QStringLiteral("answer to POST /bonus/*");
    slow.times = 0;
    evening.backend.trouble.Add(slow);
    // The calendar is changed directly in the server's store: six of seven days are collected and
    // the next is due at once, which makes the coming claim the last one.
    Standin::Kept<RegAdventBonusModel> calendars(evening.backend.accounts, QStringLiteral("calendar"));
    RegAdventBonusModel lastDay = calendars.Of(*evening.account);
    lastDay.daysCollected = 6;
    lastDay.nextRewardAt = 0;
    calendars.Keep(*evening.account, lastDay);
    // Writing to the store tells the game nothing, so it has to fetch the user data before the
    // view is opened.
    evening.Await(evening.game.Get<ICurrentUserDataRepository>()->FetchAllUserData());
    calendar = evening.Open<UI::Bonuses::RegAdventBonusView>(Places::regAdventBonus);
    ASSERT_TRUE(calendar);
    day = itemOf(calendar);
    EXPECT_LT(distance(*day, [&] { calendar->Claim(day); }), 100);
    evening.Wait(10s);
    // With the seventh day taken the calendar is complete, and its view must have closed by
    // itself.
    EXPECT_FALSE(evening.Find<UI::Bonuses::RegAdventBonusView>());

    // The tenth win earns the present. Nobody opens its modal here; the test waits for it to come
    // up.
    for (int win = 0; win < 10; ++win)
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinGame, 1, {}, {}});
    evening.WaitForModal(QStringLiteral("AdminBonus"));
    auto* present = evening.Modal<UI::Bonuses::AdminBonusView>();
    ASSERT_TRUE(present);
    auto* gift = itemOf(present);
    EXPECT_LT(distance(*gift, [&] { present->Collect(gift, nullptr); }), 100);
}

// Five skippies pay for two chests at two each: 5, then 3, then 1. The first chest is chosen, the
// second is abandoned, and both must pay.
TEST(Bonuses, OpenAChestForSkippiesAndPayEvenWhoTurnsAway)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    evening.backend.ledger.AddSkippies(*evening.account, 5);
    evening.Wait(1s);
    evening.Open<UI::Navigation::View>(Places::bonuses);
    auto* panel = evening.Find<UI::Bonuses::VideoBonusView>();
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->action(), u"skippies");
    evening.Show(QStringLiteral("free-coins"));
    const int chips = evening.account->wallet.chips;

    panel->Act();
    // If this tap counted, a second price would be taken and the balance below would be 1 instead
    // of 3.
    panel->Act();  // a second tap
    evening.Wait(2s);
    auto* chests = evening.Find<UI::Widgets::MiniGameView>();
    ASSERT_TRUE(chests);
    evening.Show(QStringLiteral("chests"));
    chests->Choose(1);
    // The second choice comes before the first has been paid and must change nothing: the account
    // gains 200 for one chest.
    chests->Choose(2);
    evening.Wait(1200ms);
    evening.Show(QStringLiteral("chests-chosen"));
    // The chest is already chosen here, yet the server has not been asked. A claim sent too early
    // would raise the balance at this point.
    EXPECT_EQ(evening.account->wallet.chips, chips) << "the claim waits for the coins to land";
    evening.Wait(1s);
    evening.Show(QStringLiteral("chests-open"));
    evening.Wait(10s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 200);
    EXPECT_EQ(evening.account->wallet.skippies, 3);
    EXPECT_FALSE(panel->isBusy());
    EXPECT_EQ(panel->action(), u"skippies");

    // This chest is paid for, but no lid is chosen before the modals close.
    panel->Act();
    evening.Wait(1s);
    evening.game.Get<NavigationService>()->CloseAllModals(true);
    evening.Wait(2s);
    // The abandoned chest adds 300 to the 200 of the first.
    EXPECT_EQ(evening.account->wallet.chips, chips + 500);
    EXPECT_EQ(evening.account->wallet.skippies, 1);
    evening.Open<UI::Navigation::View>(Places::levelUpMap);
    evening.Show(QStringLiteral("level-map"));
}

// Leaving the chests starts a claim whose answer is held back. A view opened meanwhile must know
// of that claim and refuse to start another.
TEST(Bonuses, OpenNoSecondChestWhileTheFirstIsOnItsWay)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    const int chips = evening.account->wallet.chips;
    evening.Open<UI::Navigation::View>(Places::bonuses);
    evening.Wait(6s);
    auto* panel = evening.Find<UI::Bonuses::VideoBonusView>();
    ASSERT_TRUE(panel);
    // The panel has to offer a film here; with skippies on offer the rest of the test would take
    // another path.
    ASSERT_EQ(panel->action(), u"film");
    panel->Act();
    evening.Wait(11s);
    ASSERT_TRUE(evening.Find<UI::Widgets::MiniGameView>()) << "the film has ended";

    // He leaves, and is back before the answer.
    Standin::TroubleRule slow;
    slow.what = QStringLiteral("answer to POST /rewarded/video/claim/progressiveRewardedVideos");
    // The answer takes eight seconds. The checks after about one and three seconds fall before it,
    // the last ones after ten more seconds behind it.
    slow.ms = 8000;
    evening.backend.trouble.Add(slow);
    // No chest has been chosen, so closing the modal is what sends the claim.
    evening.game.Get<NavigationService>()->CloseAllModals(true);
    evening.Wait(1s);
    evening.Open<UI::Navigation::View>(Places::bonuses);
    // Closing took the old view away, so the pointer from before must not be used any more.
    panel = evening.Find<UI::Bonuses::VideoBonusView>();
    ASSERT_TRUE(panel);
    // This view has just been opened and has claimed nothing itself. It can only be busy if the
    // running claim is known outside the view.
    EXPECT_TRUE(panel->isBusy());
    panel->Act();
    evening.Wait(2s);
    EXPECT_FALSE(evening.Find<UI::Widgets::MiniGameView>());
    evening.Wait(10s);
    EXPECT_FALSE(panel->isBusy());
    EXPECT_EQ(panel->action(), u"film") << "for the next chest";
    // One film, one payment: the Act during the running claim has neither opened a chest nor paid.
    EXPECT_EQ(evening.account->wallet.chips, chips + 200);
}

// A claim made without a socket has to outlive the game that made it. The evening with its server
// stays, while several games come and go on it.
TEST(Bonuses, PayForAFilmAlsoWhenTheGameEndsWithoutALine)
{
    Evening evening;
    Standin::Account* account = nullptr;
    int chips = 0;
    {
        // The block ends the game while the claim is still open. The account belongs to the
        // evening's backend, so the pointer stays valid after the block.
        Game game(evening);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        // The condition never holds, so this simply plays three seconds.
        game.PlayUntil([] { return false; }, 3s);
        account = evening.backend.accounts.Find(game.Get<ICurrentUserDataRepository>()->UserId());
        chips = account->wallet.chips;
        evening.backend.sockets.Cut({});
        game.PlayUntil([] { return false; }, 100ms);
        const auto claim = game.Get<IVideoBonusRepository>()->ClaimVideoBonus(false);
        // The claim must still be waiting, or there would be nothing for the next start to make
        // good.
        EXPECT_FALSE(claim.IsCompleted());
    }
    // Nothing has reached the server yet; otherwise the payment below would prove nothing about
    // the next start.
    EXPECT_EQ(account->wallet.chips, chips);
    // The first start pays what was left over. The second must find nothing more to claim, so
    // chips and progress stay the same.
    for (int start = 0; start < 2; ++start) {
        Game game(evening);
        ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
        game.PlayUntil([] { return false; }, 3s);
        EXPECT_EQ(account->wallet.chips, chips + 200);
        EXPECT_EQ(game.Get<IVideoBonusRepository>()->GetVideoBonus().Latest()->currentProgress, 1);
    }
}

// The same film is claimed under two troubles, each on an evening of its own. Either way it must
// end up paid exactly once.
TEST(Bonuses, PayForAFilmOnceWhateverItsClaimsMeet)
{
    using Kind = Standin::TroubleRule::Kind;
    const QString claim = QStringLiteral("POST /rewarded/video/claim/progressiveRewardedVideos");
    // A refused request has paid nothing and must be repeated. After a dropped answer the server
    // has already paid, and repeating must not pay again.
    for (const auto& [what, kind] :
         {std::pair(claim, Kind::Refuse), {QStringLiteral("answer to ") + claim, Kind::Drop}}) {
        SCOPED_TRACE(what.toStdString());
        Evening evening;
        // The trouble strikes three times, so one repetition alone does not get past it. The
        // status matters to the refusal only.
        Standin::TroubleRule trouble{.what = what, .kind = kind, .times = 3, .status = 503};
        Standin::Account* account = nullptr;
        int chips = 0;
        // The first start makes the claim; the three after it only play for a while, which gives a
        // claim still pending the chance to go through.
        for (int start = 0; start < 4; ++start) {
            Game game(evening);
            ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
            game.PlayUntil([] { return false; }, 3s);
            if (start > 0)
                continue;
            account = evening.backend.accounts.Find(game.Get<ICurrentUserDataRepository>()->UserId());
            chips = account->wallet.chips;
            evening.backend.trouble.Add(trouble);
            const auto films = game.Get<IVideoBonusRepository>()->ClaimVideoBonus(false);
            // It is enough that the task ends. Whether it ends well depends on how long the
            // trouble lasts.
            ASSERT_TRUE(game.PlayUntil([&] { return films.IsCompleted(); }, 2min));
        }
        EXPECT_EQ(account->wallet.chips, chips + 200);
    }
}

// The chest is opened before the bonus day ends and chosen after it. The amount shown must be
// paid, and the new day must still begin at zero.
TEST(Bonuses, PayWhatAChestHasShownAlsoWhenTheDayTurns)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    const auto bonus = evening.game.Get<IVideoBonusRepository>();
    // The day is shortened before the claim, so its end comes within reach of the test.
    evening.backend.timers.bonusDay = 600000;
    evening.Await(bonus->ClaimVideoBonus(false));
    const auto timeLeft = [&] {
        // The reset time is in seconds and is measured against the server's clock.
        return std::chrono::seconds(bonus->GetVideoBonus().Latest()->resetAt - evening.backend.NowSeconds());
    };
    // Of the 70 seconds left, 15, 6 and 11 are played before the chests are there. About 38
    // remain, and the two minutes further down run past the end of the day.
    evening.clock->Advance(timeLeft() - 70s);
    evening.Wait(15s);
    evening.Open<UI::Navigation::View>(Places::bonuses);
    evening.Wait(6s);
    auto* panel = evening.Find<UI::Bonuses::VideoBonusView>();
    ASSERT_TRUE(panel);
    const int chips = evening.account->wallet.chips;
    panel->Act();
    evening.Wait(11s);
    auto* chests = evening.Find<UI::Widgets::MiniGameView>();
    ASSERT_TRUE(chests);
    evening.game.PressEscape();  // he has to open one first
    evening.Wait(2min);
    // The pointer is compared, not just the presence of a view: neither Escape nor the new day may
    // have closed these chests or put others in their place.
    ASSERT_EQ(evening.Find<UI::Widgets::MiniGameView>(), chests);
    chests->Choose(1);
    evening.Wait(3s);
    // The text is read while the view still exists, before the modal has had time to close.
    const QString shown = chests->rewardText();
    evening.Wait(10s);
    // The payment is compared with the text on the chest, so an amount taken from the new day's
    // first step would be noticed if it differs.
    EXPECT_EQ(QString::number(evening.account->wallet.chips - chips), shown);
    EXPECT_EQ(bonus->GetVideoBonus().Latest()->currentProgress, 0) << "a new day";
}

// The banner is missing from the user data, and asking for it fails. Whoever waits for it must get
// an answer nevertheless, and the banner must come once the server recovers.
TEST(Bonuses, KeepNobodyWaitingWhenABannerHasNothingToOffer)
{
    Evening evening;
    // The entry is cut out of the user data, so the game has to turn to the banner's own path,
    // where the rule below refuses it.
    evening.backend.userData.push_back(
        [](const Standin::Account&, Base::Json& data) { data["bonuses"].erase("videoDeltaBanner"); });
    Standin::TroubleRule broken;
    broken.what = QStringLiteral("GET /bonus/videoDeltaBanner");
    broken.kind = Standin::TroubleRule::Kind::Refuse;
    broken.status = 500;
    broken.times = 0;
    evening.backend.trouble.Add(broken);
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    // Both questions are put while the server is failing, and both must end: one with a plain no,
    // the other with an exception.
    const auto isReady = game.Get<IsVideoDeltaBannerReadyUseCase>()->Execute().AsTask();
    const auto claim = game.Get<ClaimVideoDeltaBannerUseCase>()->Execute();
    ASSERT_TRUE(game.PlayUntil([&] { return isReady.IsCompleted() && claim.IsCompleted(); }, 1min));
    EXPECT_FALSE(isReady.Result());
    EXPECT_THROW(claim.Result(), Domain::Ads::RewardedVideoNotReadyException);

    evening.backend.trouble.Clear();
    // The condition asks the repository again on each pass. Asking is what brings the banner back;
    // waiting on an old result would not do.
    EXPECT_TRUE(game.PlayUntil(
        [&] { return game.Get<IVideoDeltaBannerRepository>()->GetVideoDeltaBanner().Latest()->CanBeClaimed(); }, 1min))
        << "whoever asks again hears of it";
}

// The user data lacks the films at first and later holds a reward of unknown type; the level-up
// bonus has never been claimed. None of this may stop what is still understood.
TEST(Bonuses, GoOnWithoutWhatTheServerLacks)
{
    Evening evening;
    bool hasFilms = false;
    // The flag is captured by reference, so setting it later changes the next answer without
    // another hook. It is declared before the game and outlives it.
    evening.backend.userData.push_back([&hasFilms](const Standin::Account&, Base::Json& data) {
        Base::Json& films = data["bonuses"]["progressiveRewardedVideos"];
        if (hasFilms)
            films["rewards"][1]["item"]["type"] = "a thing of next year";
        else
            films = nullptr;
        // A null here stands for a player who has never claimed a level.
        data["bonuses"]["levelUpReward"] = {{"lastClaimedReward", nullptr}};
    });
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    Standin::Account& account = *evening.backend.accounts.Find(game.Get<ICurrentUserDataRepository>()->UserId());
    // Exactly the missing XP is added, which is just enough for the next level.
    evening.backend.ledger.AddXp(account, account.xp.nextLevelAt - account.xp.currentXp);
    game.PlayUntil([] { return false; }, 1s);
    const auto firstLevel = game.Get<ClaimLevelUpBonusUseCase>()->Execute();
    ASSERT_TRUE(game.PlayUntil([&] { return firstLevel.IsCompleted(); }, 1min));
    EXPECT_EQ(account.claimedLevel, account.xp.level) << "his first one";

    const auto films = game.Get<IVideoBonusRepository>();
    ASSERT_TRUE(game.PlayUntil([&] { return films->GetVideoBonus().Latest().has_value(); }, 1min));
    // Without films there is still a state to read, but no step to claim.
    EXPECT_FALSE(films->GetVideoBonus().Latest()->HasOpenStep());

    hasFilms = true;
    // The changed films reach the game only when it asks for them again.
    const auto told = films->RequestVideoBonus();
    ASSERT_TRUE(game.PlayUntil([&] { return told.IsCompleted(); }, 1min));
    const auto claim = films->ClaimVideoBonus(false);
    ASSERT_TRUE(game.PlayUntil([&] { return claim.IsCompleted(); }, 1min));
    films->MakeVideoBonusClaimable();
    // The first chest has been claimed and the second, at index 1, has the unknown type. The game
    // has to pass over it to the third.
    EXPECT_TRUE(films->GetVideoBonus().Latest()->IsClaimable()) << "the chest behind the one that is not understood";
}

// Three taps in a row break the bank, and the third sends the claim. The test follows one claim
// that fails, one that is answered late, and the rest after it.
TEST(Bonuses, BreakThePiggyBankWithThreeTaps)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    auto* view = evening.Open<UI::Bonuses::CashbackView>(Places::cashback);
    ASSERT_TRUE(view);
    evening.Show(QStringLiteral("piggy-tutorial"));
    // The tutorial is finished first, so the tap below is judged by the bank's state alone.
    view->FinishTutorial();
    view->Tap();
    EXPECT_EQ(view->hits(), 0) << "it is not full yet";
    evening.Show(QStringLiteral("piggy"));
    evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinChips, 10000, {}, {}});
    evening.Wait(1s);
    ASSERT_TRUE(view->isClaimable());
    evening.Show(QStringLiteral("piggy-full"));
    const int chips = evening.account->wallet.chips;

    // The argument is the time since the last call of hit, because the wait comes before the tap.
    const auto hit = [&](Base::Milliseconds after) {
        evening.Wait(after);
        view->Tap();
        return view->hits();
    };
    EXPECT_EQ(hit(0ms), 1);
    EXPECT_EQ(hit(300ms), 1) << "too soon";
    // This tap comes 400 ms after the ignored one and 700 ms after the last that counted.
    EXPECT_EQ(hit(400ms), 2);
    evening.Show(QStringLiteral("piggy-cracked"));

    // The server fails: it is whole again.
    Standin::TroubleRule broken;
    broken.what = QStringLiteral("POST /bonus/cashback/claim");
    broken.kind = Standin::TroubleRule::Kind::Refuse;
    broken.status = 500;
    evening.backend.trouble.Add(broken);
    // The third hit sends the claim, which the rule refuses. The count shows 3 until the answer is
    // there, and then falls back to 0.
    EXPECT_EQ(hit(600ms), 3);
    evening.Wait(3s);
    EXPECT_EQ(view->hits(), 0);
    EXPECT_TRUE(view->isClaimable());
    EXPECT_EQ(evening.account->wallet.chips, chips);

    // The answer is late: he is told so, and cannot break it again meanwhile.
    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to POST /bonus/cashback/claim");
    late.ms = 15000;
    evening.backend.trouble.Add(late);
    for (int i = 1; i <= 3; ++i)
        EXPECT_EQ(hit(600ms), i);
    // Twelve seconds after the third hit the answer is still out, so the tap must not start
    // another round.
    EXPECT_EQ(hit(12s), 3);
    // With these four seconds the answer, 15 seconds late, has arrived. The bank is broken now,
    // and further taps change nothing.
    evening.Wait(4s);
    evening.Show(QStringLiteral("piggy-broken"));
    EXPECT_EQ(hit(600ms), 3);
    evening.Wait(3s);
    // Of the two claims only the second has paid, and it has paid once.
    EXPECT_EQ(evening.account->wallet.chips, chips + 1000);
    EXPECT_EQ(evening.Chips(), chips + 1000);

    // It is full again before its rest is over: nobody tells when it can be broken.
    evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinChips, 10000, {}, {}});
    evening.Wait(1s);
    // Being full is not enough while the rest lasts.
    EXPECT_FALSE(view->isClaimable());
    // Only the device clock moves, and no event is sent. The view has to find out by itself that
    // the rest is over.
    evening.clock->SetDeviceTimeMs(evening.clock->DeviceTimeMs() + Base::Milliseconds(4h).count());
    evening.Wait(10s);
    EXPECT_TRUE(view->isClaimable());
}

// Old answers, early events and uncollected coins all meet newer knowledge here. In each case the
// game must end with what the server holds.
TEST(Bonuses, AreAsTheServerHasToldLast)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    const auto piggyBank = evening.game.Get<ICashbackRepository>();
    // It fills while an older answer is on its way, and again while the next one is.
    const auto fill = [&](const char* answer, const auto& ask, int chips) {
        Standin::TroubleRule late;
        late.what = QString::fromLatin1(answer);
        late.ms = 7000;
        // Two answers are late: the first is outdated by the win at 6 seconds, the one after it by
        // the win at 13. A question asked at once is answered at 7 and 14 seconds, one asked after
        // five at 12 and 19, so both wins fall in between either way.
        late.times = 2;
        evening.backend.trouble.Add(late);
        const auto asking = ask();  // some ask only after five seconds
        for (const auto pause : {6s, 7s}) {
            evening.Wait(pause);
            evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinChips, 1000, {}, {}});
        }
        ASSERT_TRUE(evening.Ends(asking));
        // Each round has two wins of 1000 chips that add 100 apiece, hence 500, 700 and 900.
        EXPECT_EQ(piggyBank->GetCashback().Latest()->accumulatedAmount, chips) << answer;
    };
    // The same balance reaches the game on three paths: the bank's own, the list of bonuses and
    // the whole user data. Each must cope with an outdated answer.
    fill(
        "answer to GET /bonus/cashback", [&] { return piggyBank->RequestCashback(); }, 500);
    fill(
        "answer to GET /bonus/bonuses", [&] { return evening.game.Get<IBonusesRepository>()->GetBonuses(); }, 700);
    fill(
        "answer to GET /users/me", [&] { return evening.game.Get<ICurrentUserDataRepository>()->FetchAllUserData(); },
        900);

    // He takes a coin meanwhile.
    const auto trail = evening.game.Get<ISocialProgressiveBonusRepository>();
    const auto progress = [&] { return trail->GetSocialProgressiveBonus().Latest()->currentProgress; };
    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to GET /bonus/social-progressive");
    late.ms = 3000;
    evening.backend.trouble.Add(late);
    const auto asking = trail->RequestSocialProgressiveBonus();
    // The question is on its way before the coin is claimed, so its answer describes a trail
    // without that coin.
    evening.Wait(500ms);
    evening.Await(trail->ClaimSocialProgressiveBonus());
    ASSERT_TRUE(evening.Ends(asking));
    // The outdated answer arrives last and must not set progress back to 0.
    EXPECT_EQ(progress(), 1);

    // A coin of which the game hears beforehand counts once, and one that has not been collected is none.
    const auto answerClaims = [&](const char* answer, int coins) {
        // The claim route is replaced. It tells the game of the given step first and returns its
        // answer afterwards, but leaves the account itself untouched.
        evening.backend.routes.Signed("POST", QStringLiteral("/bonus/social-progressive/claim"),
                                      [&evening, answer, coins](const Standin::Call&) {
                                          Base::Json data;
                                          // The hooks that fill the user data are run on an empty
                                          // object, which yields the complete state of the bonus.
                                          // Only the step is then overwritten.
                                          for (const auto& write : evening.backend.userData)
                                              write(*evening.account, data);
                                          Base::Json& state = data["bonuses"]["socialProgressive"];
                                          state["custom"]["currentStep"] = coins;
                                          evening.backend.TellOfBonus(*evening.account, "socialProgressive", state);
                                          return Standin::HttpResponse(Base::ParseJson(answer));
                                      });
    };
    // The rule keeps its three seconds and now holds back the claim's answer, so the event is sure
    // to come first.
    late.what = QStringLiteral("answer to POST /bonus/social-progressive/claim");
    evening.backend.trouble.Add(late);
    answerClaims(R"({"collected": true})", 2);
    evening.Await(trail->ClaimSocialProgressiveBonus());
    // The event has already brought progress to 2. Counting the answer on top would make it 3.
    EXPECT_EQ(progress(), 2);
    answerClaims(R"({"collected": false})", 2);
    const auto nothing = trail->ClaimSocialProgressiveBonus();
    ASSERT_TRUE(evening.Ends(nothing));
    EXPECT_TRUE(nothing.IsFaulted());
    // The event claimed 2, but only one real coin was ever taken. After the failed claim the game
    // asks, and gets the account's true step.
    EXPECT_EQ(progress(), 1) << "as the server says when it is asked";
}

// Here the events are held back as well, so the claim's own answer is the only news of the coin
// before the old user data arrives.
TEST(Bonuses, AreNotOfferedAgainByAnAnswerFromBeforeTheClaim)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    // Ten seconds is longer than the three of the answer below. An early event would otherwise put
    // the progress right and hide a mistake.
    for (const char* event : {"bonusesUpdated", "walletChipsUpdate"})
        evening.backend.trouble.Add({.what = QString::fromLatin1(event), .ms = 10000});
    evening.backend.trouble.Add({.what = QStringLiteral("answer to GET /users/me"), .ms = 3000});
    const auto asking = evening.game.Get<ICurrentUserDataRepository>()->FetchAllUserData();
    evening.Wait(500ms);
    const auto trail = evening.game.Get<ISocialProgressiveBonusRepository>();
    evening.Await(trail->ClaimSocialProgressiveBonus());
    // This makes sure of the order: the claim has ended while the older answer is still on its
    // way.
    EXPECT_FALSE(asking.IsCompleted());
    evening.Await(asking);
    EXPECT_EQ(trail->GetSocialProgressiveBonus().Latest()->currentProgress, 1);
}

// A double claim pays one day only, and the next day becomes ready without the view being opened
// again.
TEST(Bonuses, OpenADayOfTheCalendarAfterTheOther)
{
    LobbyEvening evening({.welcomesPlayers = true});
    ASSERT_TRUE(evening.isAtHome);
    const int chips = evening.account->wallet.chips;
    auto* calendar = evening.Open<UI::Bonuses::RegAdventBonusView>(Places::regAdventBonus);
    ASSERT_TRUE(calendar);
    ASSERT_EQ(calendar->days().size(), 7);
    evening.Show(QStringLiteral("calendar"));
    const auto stateOf = [&](int day) { return calendar->days()[day].toMap()[QStringLiteral("state")].toString(); };
    calendar->Claim(calendar);
    // The second claim follows before the first is answered. Only 500 may be added, and the second
    // day must still say "later".
    calendar->Claim(calendar);
    evening.Wait(3s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 500);
    EXPECT_EQ(stateOf(0), u"collected");
    EXPECT_EQ(stateOf(1), u"later");
    evening.Show(QStringLiteral("calendar-collected"));
    // The clock passes one calendar day; the minute played afterwards lets the open view notice
    // it.
    evening.clock->Advance(Base::Milliseconds(evening.backend.timers.calendarDay));
    evening.Wait(1min);
    EXPECT_EQ(stateOf(1), u"ready") << "the next day opens by itself";
}

// Ten wins earn a present of three gifts. Its modal has to close although the answer to the claim
// is late, and also when there is nothing to collect.
TEST(Bonuses, GiveAPresentForSoManyWins)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    const int chips = evening.account->wallet.chips;
    for (int win = 0; win < 10; ++win)
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinGame, 1, {}, {}});
    evening.Wait(1s);
    auto* present = evening.Open<UI::Bonuses::AdminBonusView>(Places::adminBonus);
    ASSERT_TRUE(present);
    EXPECT_EQ(present->gifts().size(), 3);
    evening.Show(QStringLiteral("present"));
    Standin::TroubleRule late;  // there is no way back from it, and still he is not kept there
    late.what = QStringLiteral("answer to POST /bonus/admin-bonus/claim");
    late.ms = 15000;
    evening.backend.trouble.Add(late);
    // No item is given to fly from; collecting must work without one.
    present->Collect(nullptr, nullptr);
    // Twelve seconds are fewer than the 15 of the delay, so the modal must have closed before the
    // answer. The account is paid already, because only the answer is held back.
    evening.Wait(12s);
    EXPECT_EQ(evening.account->wallet.chips, chips + 2500);
    EXPECT_FALSE(evening.game.Get<NavigationService>()->IsModalActive(QStringLiteral("AdminBonus")));

    // Opened once more, there is nothing in it, and it does not stay.
    evening.Open<UI::Navigation::View>(Places::adminBonus);
    evening.Wait(1s);
    EXPECT_FALSE(evening.game.Get<NavigationService>()->IsModalActive(QStringLiteral("AdminBonus")));
}

// Five purchases fill a card, broken cards from the server are ignored, and the claim leads on to
// the next card. A counter watches how often the game announces a stamp.
TEST(Bonuses, StampTheCardAndBeginTheNext)
{
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    evening.backend.timers.stampCard = 600000;
    const auto cards = evening.game.Get<IStampCardRepository>();
    int told = 0;
    // The subscription has to be kept in a variable for as long as updates are to be counted.
    const auto listening = cards->OnStampCardUpdated().SafeSubscribe([&told] { ++told; });
    const int chips = evening.account->wallet.chips;
    for (int purchase = 0; purchase < 5; ++purchase)
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::BuyItem, 1, {}, {}});
    evening.Wait(1s);
    EXPECT_EQ(told, 5);
    // This one is a proper card apart from the absurd number of stamps, so that number alone must
    // get it turned away. The other below has hardly any fields at all.
    Base::Json endless = Base::WriteJson(*cards->GetStampCard().Latest()->stampCardModel);
    endless["stampsToCollect"] = std::numeric_limits<int>::max();
    for (const Base::Json& none : {Base::Json{{"collectedStamps", 9}}, endless})
        evening.backend.root->Send(evening.account->id, QStringLiteral("bonusesUpdated"),
                                   Base::Json{{"stampCard", none}});
    evening.Wait(1s);
    // Neither broken card may be announced or replace the good one, which still has its five
    // stamps.
    EXPECT_EQ(told, 5);
    EXPECT_EQ(cards->GetStampCard().Latest()->stampCardModel->status, StampCardStatusType::Ready);
    EXPECT_EQ(cards->GetStampCard().Latest()->stampCardModel->collectedStamps, 5);

    const auto claim = evening.game.Get<UseCaseRunner>()->Run(evening.game.Get<ClaimStampCardRewardUseCase>());
    ASSERT_TRUE(evening.Ends(claim));
    evening.Wait(1s);
    // A copy is taken, so the checks below look at one and the same state.
    const StampCard next = *cards->GetStampCard().Latest();
    EXPECT_EQ(next.stampCardModel->collectedStamps, 0);
    EXPECT_EQ(next.stampCardModel->status, StampCardStatusType::Pending) << "the answer came after the next card";
    EXPECT_EQ(evening.account->wallet.chips, chips + 2500);
    // Beginning an empty card is not a new stamp and must not be announced.
    EXPECT_EQ(told, 5);

    // The next card is pending until its time has come; the clock is moved past the whole period.
    evening.clock->Advance(Base::Milliseconds(evening.backend.timers.stampCard));
    evening.Wait(1min);
    EXPECT_TRUE(cards->GetStampCard().Latest()->IsOpen()) << "one follows the other";
}

}  // namespace Norvane::App
