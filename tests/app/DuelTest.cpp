// Two players, each with the whole game, and what becomes of an invitation.

#include "app/Evening.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/duel/DuelMatchmakingPayload.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/matchmaking/InviteReceivedArgs.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/match/DuelMatchmakingAnimation.h"
#include "screens/match/DuelMatchmakingView.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryView.h"
#include "screens/notifications/DuelTopBarNotification.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::GameSetup::Duel::DuelMatchmakingPayload;
using Domain::GameSetup::GamesPlayClient::IGamesPlayClientService;
using Domain::Matchmaking::InviteReceivedArgs;
using Games::Match::DuelMatchmakingView;

namespace {

// Host and guest share one evening and therefore one clock. A PlayUntil() of one game moves time
// for both and handles the events of both, but makes moves only for the game it is called on.
struct Duel : testing::Test {
    void SetUp() override
    {
        ASSERT_TRUE(host.ComesTo(QStringLiteral("Home"), 1min));
        ASSERT_TRUE(guest.ComesTo(QStringLiteral("Home"), 1min));
        const auto root =
            guest.Get<Domain::SocketService::ISocketService>()->CreateNamespace(QStringLiteral("/"), 30000, true);
        // The guest's socket is listened to directly, so the tests know of an invitation without
        // looking at his screen. The callback writes into this fixture; the listener is declared
        // after the invitation and so is destroyed before it.
        listening = Domain::SocketService::On<InviteReceivedArgs>(
            *root, QStringLiteral("rinvrec"), [this](const InviteReceivedArgs& args) { invitation = args; });
    }

    static QString IdOf(Game& game) { return game.Get<Domain::Users::ICurrentUserDataRepository>()->UserId(); }

    static void Open(Game& game, bool isHost, const QString& other)
    {
        // Host and guest get different payloads. The host's bets 100 in the default mode, the
        // guest's says All Fives and 1000, so a test can tell from the guest's screen which of the
        // two it shows.
        DuelMatchmakingPayload payload;
        payload.playerData.id = other;
        payload.playerData.name = other;
        payload.iAmHost = isHost;
        payload.betAmount = 100;
        if (!isHost) {  // as if the room's record told its preset's settings, and not what the host has chosen
            payload.gameMode = Domain::GameSettings::GameModeEnum::AllFives;
            payload.betAmount = 1000;
        }
        game.Get<UI::Navigation::NavigationService>()
            ->NavigateTo(QStringLiteral("MainScene:Main/Game"), payload)
            .Forget();
    }

    /// As the invitation's banner does it.
    Base::Task<> Accept()
    {
        // Needs an invitation, which is dereferenced unchecked. The guest's game screen opens only
        // after the acceptance has been awaited. Room and seat are locals of the coroutine and so
        // stay alive across that wait.
        Domain::GameSetup::GamesPlayClient::PlayClientActionRoomModel room;
        room.id = invitation->roomId;
        room.type = invitation->roomType;
        room.game = invitation->gameName;
        Domain::GameSetup::ActiveRoomProtocol::JoinRoomArgs seat;
        seat.tableId = invitation->tableId;
        seat.seatId = invitation->seatId;
        co_await guest.Get<IGamesPlayClientService>()->AcceptInvite(room, seat, {});
        Open(guest, false, IdOf(host));
    }

    /// Playing on where they play.
    bool BothComeTo(const QString& screen)
    {
        // The host's PlayUntil() moves only the host's tiles, so the guest's moves are made inside
        // the condition, which runs at each step of 50 ms. This time keeps him to one move a
        // second, and starting from 0 lets the first come at once.
        Base::Milliseconds nextMove{0};
        return host.PlayUntil([&] {
            if (guest.Screen() == u"Domino" && evening.clock->Now() >= nextMove) {
                Games::Tessellar::Finger(guest.Table(), guest.random).Act();
                nextMove = evening.clock->Now() + 1s;
            }
            return host.Screen() == screen && guest.Screen() == screen;
        });
    }

    Evening evening;
    Game host{evening, {}};
    // The name also chooses the folder in which the device saves. With the default one this game
    // would share the host's files.
    Game guest{evening, {}, {.name = QStringLiteral("second")}};
    std::optional<InviteReceivedArgs> invitation;
    Domain::SocketService::EventListener listening;
};

}  // namespace

TEST_F(Duel, IsPlayedWhenTheInvitationIsAccepted)
{
    const auto match = host.Get<Domain::GameSettings::CurrentMatch>();
    // A leftover of an earlier match, which the duel has to replace: further down the same field
    // must read "duel".
    match->room.trackingId = QStringLiteral("rookies-bo1");
    // While the guest is busy, the banner that asks him does not give up.
    Base::Disposable busy = guest.scope.Resolve<UI::Widgets::GlobalLoaderService>()->Show();
    Open(host, true, IdOf(guest));
    ASSERT_TRUE(host.PlayUntil([this] { return invitation.has_value(); }, 1min));
    ASSERT_EQ(host.Screen(), u"DuelMatchmaking");
    const auto* waiting = host.ViewOf<DuelMatchmakingView>().findChild<Games::Match::DuelMatchmakingAnimation*>();
    ASSERT_TRUE(host.PlayUntil([&] { return waiting->timeSpent() == u"00:03"; }, 5s));
    EXPECT_TRUE(waiting->canCancel());
    // The reward is nineteen tenths of the bet: 190 for the host's 100, and 1,900 further down for
    // the 1000 in the guest's payload.
    EXPECT_EQ(waiting->reward(), u"190");
    // The table has both seats already, though only the host is there.
    EXPECT_EQ(host.Table().seats.PlayerSeats().size(), 2u);

    // Whoever comes back still waits in the same room: after another screen, and after a lost connection.
    host.Get<UI::Navigation::NavigationService>()->NavigateTo(QStringLiteral("MainScene:Main/Metagame/Home")).Forget();
    ASSERT_TRUE(host.ComesTo(QStringLiteral("Home"), 5s));
    // Takes the invitation out and keeps it. If coming back opened another room, a second one
    // would arrive and fill the empty place within the five seconds below. The first is put back
    // afterwards, as Accept() reads it.
    const auto first = std::exchange(invitation, {});
    Open(host, true, IdOf(guest));
    ASSERT_TRUE(host.ComesTo(QStringLiteral("DuelMatchmaking"), 5s));
    host.PlayUntil([] { return false; }, 5s);
    EXPECT_FALSE(invitation);
    invitation = first;
    evening.backend.sockets.Cut({});
    host.PlayUntil([] { return false; }, 10s);
    ASSERT_EQ(host.Screen(), u"DuelMatchmaking");
    // From here on the guest is no longer busy. He accepts without his banner, through the same
    // service.
    busy.Dispose();
    Accept().Forget();
    ASSERT_TRUE(host.ComesTo(QStringLiteral("Domino"), 1min));
    EXPECT_TRUE(guest.ComesTo(QStringLiteral("Domino"), 1min));
    const auto* told = guest.scope.Resolve<UI::QmlHost>()->Root().findChild<Games::Match::DuelMatchmakingAnimation*>();
    EXPECT_EQ(told->gameMode(), u"All Fives");
    EXPECT_EQ(told->reward(), u"1,900");
    // The guest must also still be at the table ten seconds later, not just pass through it.
    host.PlayUntil([] { return false; }, 10s);
    EXPECT_EQ(guest.Screen(), u"Domino");
    EXPECT_EQ(match->room.trackingId, u"duel");

    // Both play to the end, and want another one.
    ASSERT_TRUE(BothComeTo(QStringLiteral("MatchSummary")));
    // The host asks first and waits while the guest's button is looked for. The host's PlayUntil()
    // serves both, as the clock is shared.
    for (Game* game : {&host, &guest}) {
        auto& summary = game->ViewOf<Games::Match::MatchSummaryView>();
        ASSERT_TRUE(host.PlayUntil([&] { return summary.hasRematch(); }, 10s));
        summary.OnRematchButtonClick();
    }
    EXPECT_TRUE(BothComeTo(QStringLiteral("Domino")));
    EXPECT_TRUE(host.PlayUntil([this] { return guest.TilesOnBoard() > 0; }, 1min));
}

TEST_F(Duel, ForWhichBothHaveAskedLeavesNobodyWaiting)
{
    using UI::Notifications::DuelTopBarNotification;
    // Notifications that have been closed may still be found for a while, so only one with a
    // parent item counts as open.
    const auto banner = [](Game& game) {
        const auto all = game.scope.Resolve<UI::QmlHost>()->Root().findChildren<DuelTopBarNotification*>();
        const auto open = std::find_if(all.begin(), all.end(), [](auto* one) { return one->parentItem(); });
        return open == all.end() ? nullptr : *open;
    };
    // In the first round both accept at the same moment, and both end up at home with a toast. In
    // the second the host accepts only when a single room is left, and the duel is played. This
    // order matters, because the rest of the test goes on from that match.
    for (const bool isAtOnce : {true, false}) {
        SCOPED_TRACE(isAtOnce);
        Open(host, true, IdOf(guest));
        Open(guest, true, IdOf(host));
        ASSERT_TRUE(host.PlayUntil([&] { return banner(host) && banner(guest); }, 10s));
        banner(guest)->Accept();
        // When both are to accept at once the condition holds on its first check, and PlayUntil()
        // returns before it has moved the clock.
        ASSERT_TRUE(host.PlayUntil([&] { return isAtOnce || evening.backend.rooms.Count() == 1; }, 10s));
        banner(host)->Accept();
        ASSERT_TRUE(BothComeTo(isAtOnce ? QStringLiteral("Home") : QStringLiteral("Domino")));
        EXPECT_EQ(host.Toasts(), isAtOnce ? u"The duel was cancelled" : u"");
        // The next round expects no toast at all, so this round's gets five seconds to go away.
        host.PlayUntil([] { return false; }, 5s);
    }

    // Nor does he wait for a rematch with somebody whose phone has gone out.
    ASSERT_TRUE(BothComeTo(QStringLiteral("MatchSummary")));
    // Drops whatever the guest's phone exchanges with the backend, so the host is not told by him
    // that he is gone.
    Standin::TroubleRule silence;
    silence.what = QStringLiteral("*");
    silence.player = IdOf(guest);
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.times = 0;
    evening.backend.trouble.Add(silence);
    auto& summary = host.ViewOf<Games::Match::MatchSummaryView>();
    // Looked up anew each time, because the animation comes only some time after the summary. It
    // has to be closed before the rematch can be asked for.
    const auto newLevel = [&summary] { return summary.findChild<Games::Match::LevelUpAnimation*>(); };
    ASSERT_TRUE(host.PlayUntil([&] { return newLevel() && newLevel()->canContinue(); }, 20s));
    newLevel()->Close();
    // The offer still stands although the guest is silent. The host then asks in vain and must be
    // back at home within a minute.
    ASSERT_TRUE(summary.canRematch());
    summary.OnRematchButtonClick();
    EXPECT_TRUE(host.PlayUntil([this] { return host.Screen() == u"Home"; }, 1min));
}

TEST_F(Duel, LeavesNoRoomBehindWhenItComesToNothing)
{
    struct Case {
        const char* what;
        QString opponent;
        std::function<void()> end;
        std::string toast;
    };
    // An end that does nothing is not the same as none. "nobody came" waits for the invitation and
    // then lets it run out, while "nobody to invite" has no function at all, because no invitation
    // will arrive. An empty toast means the host hears nothing when he himself has called it off.
    const std::vector<Case> cases = {
        {"declined", IdOf(guest),
         [this] { guest.Get<IGamesPlayClientService>()->DeclineInvite(invitation->roomId).Forget(); },
         "Your duel was declined"},
        {"cancelled", IdOf(guest), [this] { host.ViewOf<DuelMatchmakingView>().Cancel(); }, {}},
        {"left by the back key", IdOf(guest), [this] { host.PressEscape(); }, {}},
        {"nobody came", IdOf(guest), [] {}, "The duel was cancelled"},
        {"nobody to invite", QStringLiteral("nobody"), {}, "Something went wrong. Please try again."},
    };
    for (const Case& duel : cases) {
        SCOPED_TRACE(duel.what);
        // Otherwise the invitation of the case before would satisfy the wait below at once.
        invitation.reset();
        Open(host, true, duel.opponent);
        if (duel.end) {
            ASSERT_TRUE(host.PlayUntil([this] { return invitation.has_value(); }, 1min));
            duel.end();
        }
        // Three minutes have to cover the case in which the invitation runs out by itself.
        ASSERT_TRUE(host.PlayUntil([this] { return host.Screen() == u"Home"; }, 3min));
        EXPECT_TRUE(host.PlayUntil([this] { return evening.backend.rooms.Count() == 0; }, 1s));
        // Read before the five seconds below, in which the toast goes and the next case gets a
        // clean screen.
        EXPECT_EQ(host.Toasts().toStdString(), duel.toast);
        host.PlayUntil([] { return false; }, 5s);
    }
}

TEST_F(Duel, IsAcceptedByANeighbour)
{
    QString neighbour;
    // Takes the last neighbour in the list who is online. The guest's game plays no part here.
    for (const auto& [id, account] : evening.backend.accounts.All()) {
        if (account.isNeighbour && evening.backend.IsOnline(account))
            neighbour = id;
    }
    Open(host, true, neighbour);
    EXPECT_TRUE(host.ComesTo(QStringLiteral("Domino"), 20s));
    EXPECT_TRUE(host.PlayUntil([this] { return host.TilesOnBoard() > 2; }, 1min));
}

}  // namespace Norvane::App
