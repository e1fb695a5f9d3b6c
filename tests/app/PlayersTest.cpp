// One player after the other on one device.

#include "app/Evening.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::Authentication::Sessions::ISessionService;
using Domain::Users::ICurrentUserDataRepository;

TEST(Players, LeaveNothingToTheNextOne)
{
    Evening evening;
    Game game(evening, Errand{QStringLiteral("draw"), 2, 50, true});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    ASSERT_TRUE(game.PlayUntil([&] { return game.TilesOnBoard() > 2; }, 5min));

    // He leaves in the middle of a match, with an answer and a popup on their way.
    const auto first = game.Get<ICurrentUserDataRepository>();
    // The first player's repository is held beyond the change of players, so that the end of the
    // test can see whether news still gets into it.
    const QString firstId = first->UserId();
    const int firstChips = first->Wallet().Latest()->chips;
    Standin::TroubleRule late;
    late.what = QStringLiteral("GET /users/me");
    // Eight seconds reach past the three that are played after the change, so this answer for the
    // first player falls due when the second has already begun.
    late.ms = 8000;
    evening.backend.trouble.Add(late);
    first->FetchAllUserData().Forget();
    game.PressEscape();
    ASSERT_TRUE(game.PlayUntil([&] { return game.Sheet() != nullptr; }, 1s));
    Standin::Account& account = evening.backend.accounts.Create();
    account.completedTutorials = {QStringLiteral("firstTrainingTutorial")};
    // The two wallets differ clearly, so taking one for the other would be noticed.
    account.wallet.chips = firstChips + 12345;
    game.Get<Domain::Notifications::IPushNotificationService>()->ScheduleNotification(
        {Domain::Notifications::PushNotificationType::Tournament, 7200, 4100, {}});
    EXPECT_TRUE(game.tray->IsScheduled(4100));
    // The new session starts without a sign-out before it, while the match, the sheet and the
    // request of the first player are still there.
    game.Get<ISessionService>()->StartSession({{evening.backend.accounts.SignIn(account)}, {}});
    game.errand = {QStringLiteral("draw"), 2, 50, true};
    game.Start();
    game.PlayUntil([] { return false; }, 3s);

    EXPECT_FALSE(game.Sheet());
    EXPECT_FALSE(game.tray->IsScheduled(4100));
    const auto second = game.Get<ICurrentUserDataRepository>();
    EXPECT_EQ(second->UserId(), account.profile.id);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    // These seconds let the late answer arrive. The id and the chips are then checked once more,
    // as they must still be the second player's.
    game.PlayUntil([] { return false; }, 10s);
    EXPECT_EQ(second->UserId(), account.profile.id);
    const int chips = second->Wallet().Latest()->chips;
    EXPECT_EQ(chips, account.wallet.chips);
    evening.backend.ledger.AddChips(account, 100);
    evening.backend.ledger.AddChips(*evening.backend.accounts.Find(firstId), 7);
    game.PlayUntil([] { return false; }, 1s);
    // Only the 100 may arrive here. Had the first player's 7 come in too, the wallet would have
    // grown by 107.
    EXPECT_EQ(second->Wallet().Latest()->chips, chips + 100);
    EXPECT_EQ(first->Wallet().Latest()->chips, firstChips) << "nothing reaches him who has left";
}

TEST(Players, SeeTheTruthAfterALostConnection)
{
    Evening evening;
    Game game(evening, {});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const auto user = game.Get<ICurrentUserDataRepository>();
    int restored = 0;
    const Base::Disposable listening = user->OnRestored().SafeSubscribe([&restored] { ++restored; });
    const int chips = user->Wallet().Latest()->chips;
    // The line is cut before the chips are added, so they have to come with the data that the game
    // gets once it is connected again.
    evening.backend.sockets.Cut({});
    evening.backend.ledger.AddChips(*evening.backend.accounts.Find(user->UserId()), 500);
    // The balance has to be right as soon as the restoring is announced, and no further time is
    // played for it.
    ASSERT_TRUE(game.PlayUntil([&] { return restored > 0; }, 1min));
    EXPECT_EQ(user->Wallet().Latest()->chips, chips + 500);
}

}  // namespace Norvane::App
