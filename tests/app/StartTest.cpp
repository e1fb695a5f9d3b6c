// The way from the cold device into the lobby, and back out of the door.

#include "app/Evening.h"
#include "base/log/Log.h"
#include "base/task/MainThread.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "domain/authentication/logout/LogoutUseCase.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/sentry/ISentrySdk.h"
#include "domain/services/IAppStore.h"
#include "domain/services/LinkInbox.h"
#include "domain/socketservice/ISocketStatus.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/popups/Toast.h"
#include "ui/widgets/indicators/SplashScreen.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::Authentication::Login::DeviceLoginUseCase;
using Domain::Authentication::Logout::LogoutUseCase;
using Domain::Authentication::Sessions::ISessionService;
using Domain::DeepLink::IDeepLinkService;
using Domain::Services::InstallStatus;
using Domain::Services::LinkInbox;
using Domain::Users::ICurrentUserDataRepository;
using Standin::TroubleRule;

namespace {

bool IsLoading(Game& game) { return game.scope.Resolve<UI::Widgets::GlobalLoaderService>()->IsShown(); }

// A splash can still be in the tree when it is no longer alive, so finding one is not enough.
bool IsCovered(Game& game)
{
    const auto splashes = game.scope.Resolve<UI::QmlHost>()->Root().findChildren<UI::Widgets::SplashScreen*>();
    return std::any_of(splashes.begin(), splashes.end(), [](const auto* splash) { return splash->IsAlive(); });
}

// Hands the announcement straight to the backend and ignores the reply. The time is in seconds.
// The tests use 0 for a maintenance that has begun and -1 for one that is called off or over.
void Announce(Evening& evening, qint64 maintenance)
{
    Standin::HttpRequest request;
    request.method = "POST";
    request.path = QStringLiteral("/standin/maintenance");
    request.body = "{\"timestamp\":" + QByteArray::number(maintenance) + "}";
    evening.backend.Handle(request, [](const Standin::HttpResponse&) {});
}

// True once the player can do something: no loader is shown, and either a sheet asks him or a
// landing screen is free of the splash. A sheet counts on any screen, even on a covered one.
bool HasLanded(Game& game)
{
    static const QStringList landings{QStringLiteral("Home"), QStringLiteral("Login"),
                                      QStringLiteral("TutorialPicker")};
    return !IsLoading(game) && (game.Sheet() || (landings.contains(game.Screen()) && !IsCovered(game)));
}

/// A guest who has just come is first asked what he wants to learn.
bool ComesHomeAsGuest(Game& game)
{
    // Skips the tutorials by going to Home directly. If the picker never comes the result is
    // false, and the caller's check fails.
    if (!game.ComesTo(QStringLiteral("TutorialPicker"), 1min))
        return false;
    game.Navigation().GoTo(UI::Lobby::Places::home).Forget();
    return game.ComesTo(QStringLiteral("Home"), 10s);
}

// Takes the use case from the services of the authentication scene and not from the game's scope.
// The callers wait for Login before they use it.
template <class UseCase>
Base::Task<> RunAtLogin(Game& game)
{
    const auto useCase = game.scope.Resolve<UI::Navigation::SceneLoader>()
                             ->ServicesOf(QStringLiteral("AuthenticationScene"))
                             .template Resolve<UseCase>();
    return useCase->Execute({});
}

}  // namespace

// Five requests with four troubles each make 20 starts. Each must come to rest within five
// minutes, stay there, and reach Home once the trouble is cleared and the player tries again.
TEST(Start, EndsSomewhereWhateverTheServerDoes)
{
    TroubleRule broken;
    broken.kind = TroubleRule::Kind::Refuse;
    // Zero keeps the rule in force until Clear, so that retries meet the same trouble.
    broken.times = 0;
    broken.status = 500;
    // A refusal under a success status: the game must cope with a reply that looks fine and does
    // not hold what was asked for.
    TroubleRule nonsense = broken;
    nonsense.status = 200;
    nonsense.code = QStringLiteral("banana");
    TroubleRule lost = broken;
    lost.kind = TroubleRule::Kind::Drop;
    // Keeps the default kind and holds the answer back for 15 seconds, so this one does arrive in
    // the end.
    TroubleRule late;
    late.ms = 15000;

    Evening evening;
    int phone = 0;
    for (const char* step : {"GET /maintenance", "GET /config", "GET /localizations/en", "GET /users/me", "getst"}) {
        for (TroubleRule rule : {broken, nonsense, lost, late}) {
            SCOPED_TRACE(testing::Message()
                         << step << ", trouble " << static_cast<int>(rule.kind) << " " << rule.status);
            rule.what = QString::fromLatin1(step);
            evening.backend.trouble.Add(rule);
            // Every start gets a phone of its own, numbered 1 to 20, so none of them is helped by
            // what an earlier one has kept.
            Game game(evening, {}, {QString::number(++phone)});
            ASSERT_TRUE(game.Reaches([&] { return HasLanded(game); }, 5min));
            // Landing has to last: a screen that is covered again, or left for the loader, within
            // three seconds does not count.
            game.PlayUntil([] { return false; }, 3s);
            EXPECT_TRUE(HasLanded(game));
            if (game.Sheet() && rule.what != u"getst") {
                EXPECT_EQ(game.Sheet()->title(), u"Something went wrong") << "the device has a network";
            }
            evening.backend.trouble.Clear();
            // Tries again as a player would, with the first button if he is asked and with a new
            // start if he is not.
            if (game.Screen() != u"Home") {
                if (game.Sheet())
                    game.Sheet()->ClickButton(0);
                else
                    game.Start();
                EXPECT_TRUE(game.Reaches([&] { return HasLanded(game) && !game.Sheet(); }, 1min));
            }
            EXPECT_EQ(game.Screen(), u"Home");
        }
    }
}

// Sends links to a player who is signed out, at home and in a match. Those that lead nowhere must
// do no harm, and the good ones must wait for a sign-in or an answer when one is needed.
TEST(Start, LinksWaitForTheirPlayer)
{
    Evening evening;
    Phone phone;
    phone.isSignedIn = false;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    const auto inbox = game.scope.Resolve<LinkInbox>();
    inbox->Receive(QStringLiteral("dominoes://open?path=MainScene:Main/Domino"));
    inbox->Receive(QStringLiteral("dominoes://open?path=../../evil&token=1"));
    game.PlayUntil([] { return false; }, 2s);
    EXPECT_EQ(game.Screen(), u"Login");

    // Neither leads anywhere, and neither locks him out.
    RunAtLogin<DeviceLoginUseCase>(game).Forget();
    ASSERT_TRUE(ComesHomeAsGuest(game));
    inbox->Receive(QStringLiteral("dominoes://open?path=*"));
    game.PlayUntil([] { return false; }, 1s);
    EXPECT_EQ(game.Screen(), u"Home");

    game.Begin({QStringLiteral("draw"), 2, 50});
    ASSERT_TRUE(game.ComesTo(QStringLiteral("SinglePlayerDomino"), 1min));
    inbox->Receive(QStringLiteral("dominoes://open?path=MainScene:Main/Metagame/Home"));
    game.PlayUntil([] { return false; }, 2s);
    EXPECT_EQ(game.Screen(), u"SinglePlayerDomino") << "nobody is torn out of a match";
    ASSERT_TRUE(game.Sheet()) << "he is asked";
    // The second link must take the place of the first. After the one click the game goes to
    // Challenges and not to Home.
    inbox->Receive(QStringLiteral("dominoes://open?path=MainScene:Main/Metagame/Challenges"));
    game.PlayUntil([] { return false; }, 2s);
    ASSERT_TRUE(game.Sheet()) << "he has tapped another one instead of answering";
    game.Sheet()->ClickButton(0);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Challenges"), 10s));

    inbox->Receive(QStringLiteral("dominoes://open?path=AuthenticationScene:Authentication/EmailNewPassword&token=t1"));
    EXPECT_TRUE(game.ComesTo(QStringLiteral("EmailNewPassword"), 1min));
}

// Sends the link after 0 to 13 frames of the start, signed in and signed out, which makes 28
// games. No moment of the start may lose the link or leave the loader or the splash in front of
// the form.
TEST(Start, ThePasswordMailIsFollowedWhenever)
{
    Evening evening;
    for (const bool isSignedIn : {true, false}) {
        for (int frame = 0; frame < 14; ++frame) {
            Phone phone{QStringLiteral("%1-%2").arg(isSignedIn).arg(frame)};
            phone.isSignedIn = isSignedIn;
            Game game(evening, {}, phone);
            // Resolved only so that the service exists before the link arrives, hence the unused
            // result.
            game.scope.Resolve<IDeepLinkService>();
            // One round is one frame: deliver what has arrived, then let 17 ms pass. The last case
            // sends its link after 13 of them, that is 221 ms.
            for (int passed = 0; passed < frame; ++passed) {
                game.Arrive();
                evening.clock->Advance(17ms);
            }
            // Used only for the trace. In the early frames there may be no screen yet, so null is
            // allowed for.
            const auto screen = game.Navigation().CurrentViewController();
            SCOPED_TRACE(testing::Message() << "signed in: " << isSignedIn << ", frame " << frame << ", at "
                                            << (screen ? screen->CurrentPath().toStdString() : "no screen"));
            game.scope.Resolve<LinkInbox>()->Receive(
                QStringLiteral("dominoes://open?path=AuthenticationScene:Authentication/EmailNewPassword&token=t1"));
            ASSERT_TRUE(game.ComesTo(QStringLiteral("EmailNewPassword"), 1min));
            EXPECT_TRUE(game.Reaches([&] { return !IsLoading(game) && !IsCovered(game); }, 3s));
        }
    }
}

TEST(Start, TellsOfTheMaintenanceThatIsComing)
{
    Evening evening;
    const qint64 now = evening.clock->DeviceTimeMs() / 1000;
    // Read as seconds this lies far in the future, so the game must reach Home as usual.
    Announce(evening, now * 1000);  // as somebody says who counts in milliseconds
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    Announce(evening, now + 3600);
    EXPECT_TRUE(game.Reaches([&] { return game.Sheet(); }, 10s));
    // Moves the time while the first sheet may still be up. If the new announcement put a second
    // sheet on top, calling it off below would have to remove both.
    Announce(evening, now + 7200);
    game.PlayUntil([] { return false; }, 3s);
    Announce(evening, -1);
    EXPECT_TRUE(game.Reaches([&] { return !game.Sheet(); }, 10s)) << "it was called off";

    Announce(evening, now + 3600);
    Phone visitor{QStringLiteral("visitor")};
    visitor.isSignedIn = false;
    Game signedOut(evening, {}, visitor);
    ASSERT_TRUE(signedOut.ComesTo(QStringLiteral("Login"), 1min));
    ASSERT_TRUE(signedOut.Reaches([&] { return signedOut.Sheet(); }, 10s));
    signedOut.PlayUntil([] { return false; }, 1s);
    // Closes the sheet without any of its buttons. That must count as having read it, for after
    // the sign-in the same announcement may not come up again.
    signedOut.Sheet()->OnDisablerClicked();
    EXPECT_TRUE(signedOut.Reaches([&] { return !signedOut.Sheet(); }, 10s));
    RunAtLogin<DeviceLoginUseCase>(signedOut).Forget();
    ASSERT_TRUE(ComesHomeAsGuest(signedOut));
    signedOut.PlayUntil([] { return false; }, 2s);
    EXPECT_FALSE(signedOut.Sheet()) << "he knows";
}

// Once the game stands at the maintenance screen, a later time must not open the door. Only -1
// does, and the game has to notice it by itself, without a new start.
TEST(Start, TheDoorStaysShutUntilTheMaintenanceIsOver)
{
    Evening evening;
    Announce(evening, 0);
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Maintenance"), 1min));
    Announce(evening, evening.clock->DeviceTimeMs() / 1000 + 3600);
    EXPECT_FALSE(game.PlayUntil([&] { return game.Screen() != u"Maintenance"; }, 5min));
    Announce(evening, -1);
    EXPECT_TRUE(game.ComesTo(QStringLiteral("Home"), 3min));
}

namespace {

/// Where the player can say "not now" to an update.
struct Store : Domain::Services::IAppStore {
    Base::Task<Domain::Services::AppUpdateInfo> GetUpdateInfo() override
    {
        return Base::CompletedTask(Domain::Services::AppUpdateInfo{true});
    }
    // Leaves the question open until the test sets a result on answer. Each call puts a new source
    // there, so take answer only after the call it belongs to. Only immediate updates are counted.
    Base::Task<InstallStatus> StartUpdate(bool isImmediate) override
    {
        questions += isImmediate ? 1 : 0;
        answer = {};
        return answer.GetTask();
    }
    Base::Observable<InstallStatus> Status() const override { return {}; }
    Base::Task<> CompleteUpdate() override { return Base::CompletedTask(); }

    Base::TaskCompletionSource<InstallStatus> answer;
    int questions = 0;
};

}  // namespace

// The player cancels twice in the store, and each time the game must ask again, so it asks three
// times in all.
TEST(Start, AnOldGameAsksForItsUpdateUntilItIsThere)
{
    Evening evening;
    QFile flags(evening.folder.filePath(QStringLiteral("flags.json")));
    ASSERT_TRUE(flags.open(QIODevice::WriteOnly));
    flags.write(R"({"app_version_dev": "99.0.0"})");
    flags.close();
    // The game is pointed to the flags through the environment, so this comes before it is built.
    // The variable belongs to the whole process and is removed at the end, or later tests would be
    // asked to update too.
    qputenv("DOMINOES_FLAGS", flags.fileName().toUtf8());
    const auto store = std::make_shared<Store>();
    Phone phone;
    phone.install = [store](Base::Scope& scope) { scope.BindInstance<Domain::Services::IAppStore>(store); };
    Game game(evening, {}, phone);
    // A sheet whose buttons are off does not count as asking, which is its state while the store
    // has its own question open.
    const auto asks = [&game] { return game.Sheet() && game.Sheet()->areButtonsOn(); };
    for (int question = 1; question <= 2; ++question) {
        ASSERT_TRUE(game.Reaches(asks, 10s));
        game.PlayUntil([] { return false; }, 1s);
        game.Sheet()->ClickButton(0);
        game.PlayUntil([] { return false; }, 3s);
        EXPECT_EQ(store->questions, question);
        EXPECT_FALSE(asks()) << "the store still asks him";
        store->answer.TrySetResult(InstallStatus::Canceled);
    }
    EXPECT_TRUE(game.Reaches(asks, 10s));
    qunsetenv("DOMINOES_FLAGS");
}

// In a match a link raises a question first, but the tutorial picker holds nothing that could be
// lost, so here the link is followed at once.
TEST(Start, ThePasswordMailDoesNotAskWhoIsOfferedTutorials)
{
    Evening evening;
    Phone phone;
    phone.isNew = true;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("TutorialPicker"), 1min));
    game.PlayUntil([] { return false; }, 1s);
    game.scope.Resolve<LinkInbox>()->Receive(
        QStringLiteral("dominoes://open?path=AuthenticationScene:Authentication/EmailNewPassword&token=t1"));
    game.PlayUntil([] { return false; }, 1s);
    EXPECT_FALSE(game.Sheet());
    EXPECT_TRUE(game.ComesTo(QStringLiteral("EmailNewPassword"), 10s));
}

// The first run sits in an online match waiting for an answer that never comes, and then the game
// is started again. Nothing left over from the first run may take the player out of the second.
TEST(Start, WhatWaitsInTheLastRunLeadsNobodyAway)
{
    Evening evening;
    Game game(evening, {QStringLiteral("draw"), 2, 100, true});
    TroubleRule unanswered;
    unanswered.what = QStringLiteral("answer to rrdy");
    unanswered.kind = TroubleRule::Kind::Drop;
    unanswered.times = 0;
    evening.backend.trouble.Add(unanswered);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 1min));
    game.PlayUntil([] { return false; }, 1s);
    evening.backend.trouble.Clear();
    game.Start();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Domino"), 10s));
    // The match may come to its end within the 40 seconds, so its summary does not count as being
    // led away.
    const auto isGone = [&game] { return game.Screen() != u"Domino" && game.Screen() != u"MatchSummary"; };
    EXPECT_FALSE(game.PlayUntil(isGone, 40s)) << game.Screen().toStdString();
}

// Tried in the lobby and in an online match for four. After a long silence the game must stop
// trying, offer a button, and come back when it is clicked.
TEST(Start, ALineThatIsGivenUpComesBackWithOneTap)
{
    for (const Errand& errand : {Errand{}, Errand{QStringLiteral("draw"), 4, 100, true}}) {
        const QString screen = errand.isOnline ? QStringLiteral("Domino") : QStringLiteral("Home");
        SCOPED_TRACE(screen.toStdString());
        Evening evening;
        evening.backend.timers.timeBank = 600000;  // his seat is kept
        Game game(evening, errand);
        ASSERT_TRUE(game.ComesTo(screen, 1min));
        game.PlayUntil([] { return false; }, 5s);
        const QString player = game.Get<ICurrentUserDataRepository>()->UserId();
        evening.backend.sockets.Cut({});
        const auto line = game.Get<Domain::SocketService::ISocketStatus>();
        ASSERT_TRUE(game.Reaches([&line] { return !line->IsConnected(); }, 1s));
        // Only the clock moves and the game is not played, so the timers run while nothing is
        // delivered. Steps of one second let them fire one after another instead of in a single
        // leap.
        for (int second = 0; second < 110; ++second)  // in which nothing arrives
            evening.clock->Advance(1s);
        // A sheet without buttons only tells of the trouble. The one waited for can be answered.
        const auto waits = [&game] { return game.Sheet() && !game.Sheet()->buttons().isEmpty(); };
        ASSERT_TRUE(waits());
        EXPECT_FALSE(game.PlayUntil([&waits] { return !waits(); }, 20s)) << "nobody has asked for it";
        game.Sheet()->ClickButton(0);
        // All three are needed: the sheet is gone, the screen is the same as before, and the
        // server itself has the player's connection again.
        const auto isBack = [&] {
            return !game.Sheet() && game.Screen() == screen && evening.backend.root->Find(player);
        };
        EXPECT_TRUE(game.Reaches(isBack, 1min));
    }
}

// Unlike a line that has been given up, a connection closed by the server must be restored within
// ten seconds and without asking the player.
TEST(Start, ALobbyThatTheServerHasShutOutComesBack)
{
    Evening evening;
    Game game(evening);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const QString player = game.Get<ICurrentUserDataRepository>()->UserId();
    evening.backend.root->Send(player, QStringLiteral("force_dc"),
                               Base::JsonValue(Base::Json{{"reason", "maintenance"}}));
    game.PlayUntil([] { return false; }, 1s);
    evening.backend.sockets.CloseNamespace(QStringLiteral("/"), player);
    // Asks the server's side, since the game could still believe it is connected.
    const auto isThere = [&] { return evening.backend.root->Find(player) != nullptr; };
    ASSERT_TRUE(game.Reaches([&] { return !isThere(); }, 1s));
    EXPECT_TRUE(game.Reaches(isThere, 10s));
    EXPECT_FALSE(game.Sheet());
}

namespace {

struct ErrorReports : Domain::Sentry::ISentrySdk {
    void Send(const Domain::Sentry::SentryEvent& event) override { last = event; }
    /// Whom an error is reported for.
    QString PlayerOf(const QString& error)
    {
        // Reports may be posted to the main thread, so the posted work is run before the last
        // event is read. If that event belongs to another error the result is empty, and an old
        // report cannot be mistaken for this one.
        Base::Log::Error(error);
        Base::MainThread::RunPosted();
        return last.message == error ? last.userId : QString();
    }
    Domain::Sentry::SentryEvent last;
};

}  // namespace

// The server fails the logout, and the player must be signed out on the device all the same. The
// next guest must have a new id, and error reports must carry that one and not the first.
TEST(Start, WhoeverLeavesIsForgottenEvenWithoutTheServer)
{
    const auto reports = std::make_shared<ErrorReports>();
    Phone phone;
    phone.install = [reports](Base::Scope& scope) { scope.BindInstance<Domain::Sentry::ISentrySdk>(reports); };
    Evening evening;
    Game game(evening, {}, phone);
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Home"), 1min));
    const QString first = game.Get<ICurrentUserDataRepository>()->UserId();
    EXPECT_EQ(reports->PlayerOf(QStringLiteral("a fault")), first);
    TroubleRule refusal;
    refusal.what = QStringLiteral("POST /auth/logout");
    refusal.kind = TroubleRule::Kind::Refuse;
    refusal.status = 500;
    evening.backend.trouble.Add(refusal);
    game.Get<LogoutUseCase>()->Execute({}).Forget();
    ASSERT_TRUE(game.ComesTo(QStringLiteral("Login"), 1min));
    // The outer value says that the state of the session is known, and the inner one must be
    // empty, for there is no session.
    EXPECT_FALSE(game.scope.Resolve<ISessionService>()->Session().Latest().value());
    const auto isTold = [&game] { return game.scope.Resolve<UI::QmlHost>()->Root().findChild<UI::Popups::Toast*>(); };
    EXPECT_TRUE(game.PlayUntil(isTold, 5s)) << "the server has not heard of it";

    RunAtLogin<DeviceLoginUseCase>(game).Forget();
    ASSERT_TRUE(ComesHomeAsGuest(game));
    const QString second = game.Get<ICurrentUserDataRepository>()->UserId();
    EXPECT_NE(second, first);
    EXPECT_EQ(reports->PlayerOf(QStringLiteral("another fault")), second);
}

}  // namespace Norvane::App
