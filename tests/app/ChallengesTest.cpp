// The challenges of a player whose line, server or device does not play along.

#include "app/Evening.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/notifications/PushNotification.h"
#include "domain/permissions/INotificationPermission.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "screens/bonuses/NotifyMeView.h"
#include "screens/challenges/ChallengeBox.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::Permissions::PermissionStatus;
using Standin::TroubleRule;

namespace {

/// A device that asks the player before it posts anything.
struct AskingDevice : Domain::Permissions::INotificationPermission {
    PermissionStatus Status() const override { return status; }
    // Consent comes at once: the next Status() or RequestStatus() already answers Allowed, since
    // both read the one field. No path here leads to a refusal.
    void Request() override { status = PermissionStatus::Allowed; }
    PermissionStatus RequestStatus() const override { return status; }

    PermissionStatus status = PermissionStatus::NotRequested;
};

// The fixture shares only the Evening. Each test makes its own Game, so that trouble or a special
// phone can be in place before the client starts.
struct ChallengesTest : testing::Test {
    /// The server fails that often; 0 for ever.
    void Refuse(const QString& what, int times)
    {
        TroubleRule trouble;
        trouble.what = what;
        trouble.kind = TroubleRule::Kind::Refuse;
        trouble.times = times;
        // 503 is HTTP's "Service Unavailable": the client hears of a busy server, not of a faulty
        // request.
        trouble.status = 503;
        evening.backend.trouble.Add(trouble);
    }
    void RefuseLists() { Refuse(QStringLiteral("GET /challenges"), 0); }

    /// Does all that they ask for, and gives the coins that are due for it.
    int Finish(const std::vector<Domain::Challenges::Challenge>& challenges, Standin::Account& account)
    {
        // Each challenge gets four kinds of deed, each with its full target as the amount, so the
        // kind it really asks for need not be known here.
        int rewards = 0;
        for (const auto& challenge : challenges) {
            using Kind = Standin::Deed::Kind;
            // A challenge tied to a mode must list at least one game, for front() needs an entry.
            // The others send an empty mode.
            const QString mode = challenge.IsModeRelated() ? challenge.games->front().mode : QString();
            for (const Kind kind : {Kind::PlayGame, Kind::WinGame, Kind::SendGift, Kind::WinChips})
                evening.backend.deeds.OnNext({account, kind, challenge.Target(), mode, {}});
            rewards += challenge.RewardAmount();
        }
        // This is only the sum to expect. Nothing is claimed here, so a test reads the wallet
        // after this call and compares later.
        return rewards;
    }

    // As a member it outlives the Game that a test keeps as a local and that holds on to it.
    Evening evening;
};

}  // namespace

TEST_F(ChallengesTest, AreCurrentAsSoonAsTheLineIsBack)
{
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const auto daily = game.Get<Domain::Challenges::IChallengesRepository>()->GetDailyChallenges(false);
    ASSERT_TRUE(game.PlayUntil([&] { return !daily.Latest()->empty(); }, 10s));
    const qint64 end = daily.Latest()->front().expiresAt;
    // The lists must fail before the clock reaches the end, or the client could fetch the new day
    // in time.
    RefuseLists();
    // expiresAt counts seconds and the device clock milliseconds, so an end of 1000 becomes
    // 1000000.
    evening.clock->SetDeviceTimeMs(end * 1000);
    // A condition that is never true makes PlayUntil run for its whole span. After a quarter of an
    // hour of refusals the old list must still be there, not an empty one.
    game.PlayUntil([] { return false; }, 15min);
    EXPECT_EQ(daily.Latest()->front().expiresAt, end);
    evening.backend.trouble.Clear();
    // The rules are cleared before the cut, so that whatever the client asks for on its return can
    // be answered.
    evening.backend.sockets.Cut({});
    EXPECT_TRUE(game.PlayUntil([&] { return daily.Latest()->front().expiresAt > end; }, 20s));
}

TEST_F(ChallengesTest, CountWhatWasDoneWithoutALineAlsoWhenTheyWereAskedForBefore)
{
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.PlayUntil([] { return false; }, 3s);
    auto& account = *evening.backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
    const auto challenges = game.Get<Domain::Challenges::IChallengesRepository>();
    // The answer is held back for 15 s. The request sent next is thus still open when, 1 s later,
    // the line is cut and the gift is sent.
    evening.backend.trouble.Add({.what = QStringLiteral("answer to GET /challenges"), .ms = 15000});
    challenges->GenerateChallenges().Forget();
    game.PlayUntil([] { return false; }, 1s);
    evening.backend.sockets.Cut({});
    // The deed goes straight to the backend after the cut, so the old connection cannot bring news
    // of it.
    evening.backend.deeds.OnNext({account, Standin::Deed::Kind::SendGift, 1, {}, {}});
    // 30 s outlast the 15 s delay, so a late answer would have had time to overwrite the newer
    // progress.
    game.PlayUntil([] { return false; }, 30s);
    const auto achievements = *challenges->GetMyAchievements(false).Latest();
    EXPECT_EQ(achievements.front().currentProgress, 1);
}

TEST_F(ChallengesTest, PayAllOfADayThatEndsAMomentEarlierForTheServer)
{
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.PlayUntil([] { return false; }, 3s);
    const auto user = game.Get<Domain::Users::ICurrentUserDataRepository>();
    auto& account = *evening.backend.accounts.Find(user->UserId());
    const auto challenges = game.Get<Domain::Challenges::IChallengesRepository>();
    const auto daily = challenges->GetDailyChallenges(false);
    // A copy, because the list behind daily is replaced when the new day arrives.
    const auto today = *daily.Latest();
    const qint64 end = today.front().expiresAt;
    // With an end of 1000 s this sets 990.9 s. Told as 990, it leaves the client's idea of the
    // server's time most of a second behind.
    evening.clock->SetDeviceTimeMs(end * 1000 - 9100);
    user->FetchAllUserData().Forget();  // tells the time in whole seconds
    game.PlayUntil([] { return false; }, 1s);

    const int rewards = Finish(today, account);
    game.PlayUntil([] { return false; }, 1s);
    const int chips = account.wallet.chips;
    // This lands 0.3 s past the end: 1000.3 s for the server, but still about 999.4 s for the
    // client.
    evening.clock->Advance(Base::Milliseconds(end * 1000 + 300 - evening.clock->DeviceTimeMs()));
    // Guards the setup: the claim below must be made while the client still believes in the old
    // day.
    ASSERT_LT(game.scope.Resolve<Domain::Utils::TimeService>()->GetServerTimeS(), end);
    challenges->ClaimChallenge(today.front().id, Domain::Challenges::ChallengesCategoryIds::Daily).Forget();
    game.PlayUntil([] { return false; }, 10s);
    EXPECT_GT(daily.Latest()->front().expiresAt, end);
    // One reward is claimed by hand and the rest fall due with the day's end. The exact sum shows
    // that none is lost or paid twice.
    EXPECT_EQ(account.wallet.chips, chips + rewards);
}

TEST_F(ChallengesTest, PayAllOfADayThoughTheServerIsBusyAsItEnds)
{
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.PlayUntil([] { return false; }, 3s);
    auto& account = *evening.backend.accounts.Find(game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId());
    const auto daily = game.Get<Domain::Challenges::IChallengesRepository>()->GetDailyChallenges(false);
    // The round that recovers has to come first, because the refusals of the other one do not end.
    for (const bool recovers : {true, false}) {
        SCOPED_TRACE(recovers);
        const auto today = *daily.Latest();
        const int rewards = Finish(today, account);
        game.PlayUntil([] { return false; }, 1s);
        const int chips = account.wallet.chips;
        // Three challenges make 6 refusals, two for each, so one repeat per claim would not do. 0
        // refuses without end.
        const int refusals = recovers ? 2 * static_cast<int>(today.size()) : 0;
        Refuse(QStringLiteral("POST /challenges/reward"), refusals);
        // The first request for the new lists fails too, so the client has to ask again.
        Refuse(QStringLiteral("GET /challenges"), 1);
        const qint64 end = today.front().expiresAt;
        evening.clock->SetDeviceTimeMs(end * 1000);
        EXPECT_TRUE(game.PlayUntil([&] { return daily.Latest()->front().expiresAt > end; }, 1min));
        // If the claims are refused for good, no coins come, yet the line above still demands the
        // new day.
        EXPECT_EQ(account.wallet.chips, chips + (recovers ? rewards : 0));
    }
}

TEST_F(ChallengesTest, WithoutAnyTheirScreenIsLeftOnceNothingLiesOverIt)
{
    // Set before the Game exists, so the client does not get hold of a list at its start.
    RefuseLists();
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.PlayUntil([] { return false; }, 5s);
    game.Navigation().GoTo(UI::Lobby::Places::challenges).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Challenges"), 1s));
    // The settings open as a modal over the challenges. While they are there, the screen below
    // must not change.
    game.Navigation().GoTo(UI::Lobby::Places::mainSettings).Forget();
    game.PlayUntil([] { return false; }, 5s);
    EXPECT_TRUE(game.Navigation().CurrentModalController());
    EXPECT_EQ(game.Screen(), u"Challenges");
    game.Navigation().CloseAllModals();
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 5s));
}

TEST_F(ChallengesTest, LeadToTheMatchThatTheyAskFor)
{
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.PlayUntil([] { return false; }, 3s);
    game.Navigation().GoTo(UI::Lobby::Places::challenges).Forget();
    game.PlayUntil([] { return false; }, 3s);
    const auto boxes = game.scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Challenges::ChallengeBox*>();
    // Any label that does not end in "DRAW" will do; the match must then be of a mode that differs
    // from the one set before.
    const auto found =
        std::find_if(boxes.begin(), boxes.end(), [](const auto* box) { return !box->modeLabel().endsWith(u"DRAW"); });
    ASSERT_NE(found, boxes.end()) << "of another mode than he has played last";
    auto* box = *found;
    // section() returns what follows the first slash, so a label ending in "/BLOCK" gives "block",
    // the form in which the mode is stored.
    const QString mode = box->modeLabel().section(QLatin1Char('/'), 1).toLower();
    box->OnGoButtonClick();
    // The second tap comes before any frame has run and must not disturb the way to the match.
    box->OnGoButtonClick();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    EXPECT_EQ(game.Get<Domain::PersistentData::HomePersistentRepository>()->Data().GameMode.Value(), mode);
}

TEST_F(ChallengesTest, WhoeverAllowsItIsToldOfTheNextOnes)
{
    Phone phone;
    // The binding is handed over with the phone when the Game is made, so the client finds this
    // device from the start.
    phone.install = [](Base::Scope& scope) {
        scope.BindInstance<Domain::Permissions::INotificationPermission>(std::make_shared<AskingDevice>());
    };
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    game.Navigation().GoTo(UI::Lobby::Places::challenges).Forget();
    game.PlayUntil([] { return false; }, 3s);
    auto* offer = game.scope.Resolve<UI::QmlHost>()->Root().findChild<UI::Bonuses::NotifyMeView*>();
    ASSERT_TRUE(offer && offer->isNeeded());
    // Nothing may be scheduled before the player agrees; otherwise the checks after Ask() would
    // prove nothing.
    EXPECT_FALSE(game.tray->IsScheduled(Domain::Notifications::PushNotificationId::challenges));
    offer->Ask();
    EXPECT_TRUE(game.PlayUntil([offer] { return !offer->isNeeded(); }, 5s));
    EXPECT_TRUE(game.tray->IsScheduled(Domain::Notifications::PushNotificationId::challenges));
    // Consent given on the challenges screen serves the cashback reminder as well, not only the
    // one offered there.
    EXPECT_TRUE(game.tray->IsScheduled(Domain::Notifications::PushNotificationId::cashback));
}

}  // namespace Norvane::App
