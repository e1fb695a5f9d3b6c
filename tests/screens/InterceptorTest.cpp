#include "domain/gamesettings/CurrentMatch.h"
#include "domain/main/HomeViewPayload.h"
#include "domain/tournaments/TournamentViewPayload.h"
#include "screens/OneRoom.h"
#include "screens/interceptors/CancelDuelMatchmakingInterceptor.h"
#include "screens/interceptors/CancelMatchmakingInterceptor.h"
#include "screens/interceptors/LeaveGameConfirmationInterceptor.h"
#include "screens/interceptors/LeaveSinglePlayerGameConfirmationInterceptor.h"
#include "screens/interceptors/LeaveTournamentConfirmationInterceptor.h"
#include "screens/interceptors/MainSettingsConfirmationInterceptor.h"
#include "screens/interceptors/QuitAppConfirmationInterceptor.h"
#include "screens/interceptors/SkipTutorialConfirmationInterceptor.h"
#include "screens/match/TableStage.h"
#include "support/PopupServices.h"
#include "ui/popups/SheetPopup.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Navigation {
namespace {

using namespace Domain::Services::NotificationService;
using Domain::Main::HomeViewPayload;
using Domain::Main::PreviousNavigation;

// By default no duel is being accepted. A test sets the flag on the resolved object, which is the
// one the interceptors ask.
struct Banner : ITopBarNotificationService {
    bool DuelAcceptInProgress() const override { return isAccepting; }
    Base::Task<bool> IsDuelStillOn() override { return Base::CompletedTask(isStillOn); }
    bool isStillOn = true;
    bool isAccepting = false;
};

// Keeps the commands for the test and fails every one, so a flow that goes on has not relied on
// the server's answer.
template <class Command>
struct Recorder : Domain::Core::IUseCase<Command> {
    Base::Task<> Execute(Command command) override
    {
        commands.push_back(command);
        // The unreachable co_return below makes this a coroutine. Without it the exception would
        // leave the call directly instead of ending up in the task.
        throw Base::ApplicationException(QStringLiteral("no line"));
        co_return;
    }
    std::vector<Command> commands;
};

// Settings come from a subject that holds the latest value, so a test can change them between two
// calls.
struct Consenting : Domain::Users::FakeCurrentUserDataRepository {
    Base::Observable<Domain::Profile::Settings> Settings() const override { return settings; }
    Base::BehaviorSubject<Domain::Profile::Settings> settings;
};

struct BackTest : testing::Test {
    using TutorialRecorder = Recorder<Domain::Tutorials::CompleteTutorialCommand>;
    using SettingsRecorder = Recorder<Domain::Profile::UpdateSettingsCommand>;

    BackTest()
    {
        const auto screen = [](const char* path) {
            Route route;
            route.path = QString::fromUtf8(path);
            return route;
        };
        Route table = screen("Main/Game");
        // The factory runs with the scope it is given and builds the interceptor from the bindings
        // below. Only the table's route has one; the other screens are left without a question.
        table.interceptor = [](Base::Scope& scope) { return scope.Instantiate<LeaveGameConfirmationInterceptor>(); };
        BindPopupServices(stage.scope, {{QStringLiteral("MainScene"),
                                         {screen("Main"), screen("Main/Metagame"), screen("Main/Metagame/Home"),
                                          screen("Main/Metagame/Social"), table},
                                         {}}});
        stage.scope.Bind<Domain::GameSettings::CurrentMatch>();
        stage.scope.Bind<OneRoom>().As<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>();
        stage.scope.Bind<Games::Match::TableStage>();
        stage.scope.Bind<Banner>().As<ITopBarNotificationService>();
        stage.scope.Bind<TutorialRecorder>().As<SkipTutorialConfirmationInterceptor::CompleteTutorialUseCase>();
        stage.scope.Bind<SettingsRecorder>().As<MainSettingsConfirmationInterceptor::UpdateSettingsUseCase>();
        notices = stage.scope.Resolve<INotificationService>();
        rooms = stage.scope.Resolve<OneRoom>();
        const auto match = stage.scope.Resolve<Domain::GameSettings::CurrentMatch>();
        // These two values come back in the payloads for the next screen, as the match name and
        // the tournament id.
        match->room.trackingId = QStringLiteral("rookies");
        match->tournamentId = QStringLiteral("cup");
    }

    /// The open question; "yes" stands first in those about quitting.
    Popups::SheetPopup& Question()
    {
        // The popup needs time to appear. A closed one may still hang under the root until its
        // deferred deletion runs, so the last one found is taken, and tests that ask twice flush
        // the deletions in between.
        stage.Pass(1000);
        const auto all = stage.host->Root().findChildren<Popups::SheetPopup*>();
        EXPECT_FALSE(all.isEmpty());
        return *all.back();
    }
    // Checks for completion first, so a task that is still waiting counts as no refusal and its
    // result isn't touched.
    static bool Refuses(const Base::Task<InterceptorResult>& task)
    {
        return task.IsCompleted() && !task.Result().success;
    }

    Widgets::Stage stage;
    std::shared_ptr<INotificationService> notices;
    std::shared_ptr<OneRoom> rooms;
};

}  // namespace

TEST_F(BackTest, LeavesATableOnlyWhenTheRoomIsLeft)
{
    const auto game = stage.scope.Instantiate<LeaveGameConfirmationInterceptor>();
    const Base::Task<InterceptorResult> back = game->Execute();
    Question().ClickButton(0);
    notices->HideConfirmation();  // the popup may go earlier
    stage.Pass(1000);
    game->Cancel();  // and the player may press "back" again
    // After "yes" neither a closed popup nor another "back" may answer the call; it waits for the
    // room.
    EXPECT_FALSE(back.IsCompleted());
    // Even a failed leave lets the player go home, since he has already decided.
    rooms->left.TrySetException(Base::ApplicationException(QStringLiteral("no line")));
    ASSERT_TRUE(back.IsCompleted());
    const InterceptorResult result = back.Result();
    EXPECT_TRUE(result.success);
    EXPECT_EQ(result.path->OriginalPath(), u"MainScene:Main/Metagame/Home");
    const auto payload = std::any_cast<HomeViewPayload>(result.payload);
    EXPECT_EQ(payload.previousNavigation, PreviousNavigation::GAME_LEAVE);
    EXPECT_EQ(payload.matchName, u"rookies");

    // The room may end while the question is open.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    // The same interceptor is asked again, so its first answer must not linger. The room
    // disappears after the question has opened, and "yes" still leads home.
    const Base::Task<InterceptorResult> late = game->Execute();
    Popups::SheetPopup& question = Question();
    rooms->client->room = nullptr;
    question.ClickButton(0);
    stage.Pass(1000);
    ASSERT_TRUE(late.IsCompleted());
    EXPECT_EQ(late.Result().path->OriginalPath(), u"MainScene:Main/Metagame/Home");
}

/// Impatient players and the room's own end both meet a leave that is under way.
TEST_F(BackTest, WhoeverHasLeftHisRoomEndsUpHome)
{
    const auto navigation = stage.scope.Resolve<NavigationService>();
    const auto go = [&](const char* path) {
        navigation->NavigateTo(QString::fromUtf8(path)).Forget();
        stage.Pass(1000);
    };
    // What happens between the "yes" and the end of the leave. None of it may finish the first
    // "back" early or lead anywhere but home.
    const std::vector<std::pair<const char*, std::function<void()>>> meanwhile = {
        {"nothing", [] {}},
        {"back again", [&] { navigation->GoBack().Forget(); }},
        {"sent home by the room's end", [&] { go("MainScene:Main/Metagame/Home"); }},
    };
    for (const auto& [name, act] : meanwhile) {
        // A fresh source for each round; the one completed in the round before would let the next
        // leave finish at once.
        rooms->left = {};
        go("MainScene:Main/Game");
        const Base::Task<> back = navigation->GoBack();
        Question().ClickButton(0);
        act();
        EXPECT_FALSE(back.IsCompleted()) << name;
        rooms->left.TrySetResult();
        stage.Pass(1000);
        // No event loop runs here, so deleteLater would stay pending. Deleting the old popup now
        // keeps it from being found in the next round.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        EXPECT_TRUE(back.IsCompleted()) << name;
        EXPECT_EQ(navigation->CurrentViewController()->ControllerName(), u"Home") << name;
        EXPECT_FALSE(notices->CurrentConfirmationPopup()) << name;
    }
    go("MainScene:Main/Game");
    const Base::Task<> asked = navigation->GoBack();
    // Here nobody has answered yet. Navigation elsewhere closes the question, completes the
    // waiting "back" and must not be overruled by it.
    go("MainScene:Main/Metagame/Social");  // takes the question back
    EXPECT_TRUE(asked.IsCompleted());
    EXPECT_EQ(navigation->CurrentViewController()->ControllerName(), u"Social");
    EXPECT_FALSE(notices->CurrentConfirmationPopup());
}

TEST_F(BackTest, EveryOtherWayOutOfTheQuestionIsARefusal)
{
    const auto game = stage.scope.Instantiate<LeaveGameConfirmationInterceptor>();
    // All four come before any "yes". Cancel and HideConfirmation refuse here, while after a "yes"
    // they change nothing.
    const std::vector<std::pair<const char*, std::function<void(Popups::SheetPopup&)>>> ways = {
        {"no", [](auto& question) { question.ClickButton(1); }},
        {"a tap beside it", [](auto& question) { question.OnDisablerClicked(); }},
        {"back again", [&game](auto&) { game->Cancel(); }},
        {"closed by others", [this](auto&) { notices->HideConfirmation(); }},
    };
    for (const auto& [name, act] : ways) {
        // One interceptor serves the four rounds, so it has to be ready for a new question after
        // each refusal.
        const Base::Task<InterceptorResult> back = game->Execute();
        stage.Pass(1000);
        act(Question());
        stage.Pass(1000);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        EXPECT_TRUE(Refuses(back)) << name;
        EXPECT_FALSE(notices->CurrentConfirmationPopup()) << name;
    }
}

TEST_F(BackTest, ClosesWhatIsOpenAndLeavesUrgentPopupsAlone)
{
    const auto quit = stage.scope.Instantiate<QuitAppConfirmationInterceptor>();
    // With another confirmation open, "back" closes that one and asks nothing itself; the refusal
    // is there at once, without a click.
    notices->ShowConfirmation({ConfirmationType::Logout, {}, {}});
    EXPECT_TRUE(Refuses(quit->Execute()));
    stage.Pass(1000);
    EXPECT_FALSE(notices->CurrentConfirmationPopup());

    const auto game = stage.scope.Instantiate<LeaveTournamentConfirmationInterceptor>();
    // While the inactivity popup is up, both interceptors refuse right away and neither puts a
    // question of its own over it.
    notices->ShowInactivityPopup();
    EXPECT_TRUE(Refuses(game->Execute()));
    EXPECT_TRUE(Refuses(quit->Execute()));
    EXPECT_FALSE(notices->CurrentConfirmationPopup());
}

TEST_F(BackTest, TellsTheNextScreenWhereThePlayerComesFrom)
{
    stage.scope.Resolve<Banner>()->isAccepting = true;
    // The leave is completed beforehand, so a "yes" gets its result without further help from the
    // test.
    rooms->left.TrySetResult();
    // Returns the result by value, since the interceptors passed in below are temporaries that end
    // with their statement. The flush matters because the helper runs twice.
    const auto accepted = [this](GoBackInterceptor& interceptor) {
        const Base::Task<InterceptorResult> back = interceptor.Execute();
        Question().ClickButton(0);
        stage.Pass(1000);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        return back.Result();
    };
    const auto training = accepted(*stage.scope.Instantiate<LeaveSinglePlayerGameConfirmationInterceptor>());
    // The cast throws if the payload has another type, so it checks the type as well. The match
    // name is a fixed "training" here, not the "rookies" of the current match.
    EXPECT_EQ(std::any_cast<HomeViewPayload>(training.payload).previousNavigation,
              PreviousNavigation::FROM_DUEL_INVITE);
    EXPECT_EQ(std::any_cast<HomeViewPayload>(training.payload).matchName, u"training");

    using Tournament = Domain::Tournaments::TournamentViewPayload;
    const auto cup = accepted(*stage.scope.Instantiate<LeaveTournamentConfirmationInterceptor>());
    const auto payload = std::any_cast<Tournament>(cup.payload);
    // A tournament table leads back to its tournament, not home. That payload has its own
    // PreviousNavigation enum, apart from the one for the home screen.
    EXPECT_EQ(cup.path->OriginalPath(), u"MainScene:Main/Metagame/Events/Tournament");
    EXPECT_EQ(payload.previousNavigation, Tournament::PreviousNavigation::FROM_DUEL_INVITE);
    EXPECT_EQ(payload.tournamentId, u"cup");
    EXPECT_TRUE(payload.forceUpdateData);
}

TEST_F(BackTest, ASkippedTutorialDoesNotWaitForTheServer)
{
    const auto tutorial = stage.scope.Instantiate<SkipTutorialConfirmationInterceptor>();
    const Base::Task<InterceptorResult> back = tutorial->Execute();
    // In this question the second button is the one that skips.
    Question().ClickButton(1);
    // No stage time has passed since the click, and the recorder has failed the command, so the
    // result depends on neither. It names no path of its own.
    ASSERT_TRUE(back.IsCompleted());
    EXPECT_TRUE(back.Result().success && !back.Result().path);
    const auto sent = stage.scope.Resolve<TutorialRecorder>()->commands;
    ASSERT_EQ(sent.size(), 1u);
    EXPECT_EQ(sent[0].tutorial, u"firstTrainingTutorial");
    EXPECT_TRUE(sent[0].isSkipped);
}

TEST_F(BackTest, OnlyWhoOpenedTheDuelCloses)
{
    using Domain::GameSetup::Room::RoomType;
    struct Case {
        RoomType type;
        const char* firstSeat;
        bool leaves;
    };
    rooms->left.TrySetResult();
    const auto duel = stage.scope.Instantiate<CancelDuelMatchmakingInterceptor>();
    // Without a table there is no first seat to look at, and the answer is a refusal rather than a
    // crash.
    EXPECT_TRUE(Refuses(duel->Execute()));  // a room without tables
    // Both conditions must hold: a custom room and the player himself in the first seat. The
    // second case changes only the seat, the third only the room type.
    for (const Case& one : {Case{RoomType::Custom, "player", true}, Case{RoomType::Custom, "somebody", false},
                            Case{RoomType::Matchmaking, "player", false}}) {
        auto& model = rooms->client->room->model;
        model.settings.type = one.type;
        model.tables.resize(1);
        model.tables[0].seats.resize(2);
        model.tables[0].seats[0].player.emplace().id = QString::fromUtf8(one.firstSeat);
        // Read without a click or a pass, so this interceptor decides without asking; the leave
        // was completed above.
        const InterceptorResult result = duel->Execute().Result();
        EXPECT_EQ(result.success, one.leaves);
        EXPECT_EQ(result.navigateToLastSavedState, one.leaves);
        EXPECT_EQ(result.path.has_value(), one.leaves);  // for when no state was saved
    }
    // The old source is already completed, so a new one has to carry the failure. Unlike leaving a
    // table, cancelling the matchmaking is refused when the leave fails.
    rooms->left = {};
    rooms->left.TrySetException(Base::ApplicationException());
    EXPECT_TRUE(Refuses(stage.scope.Instantiate<CancelMatchmakingInterceptor>()->Execute()));
}

TEST_F(BackTest, TheSettingsAreLeftWithTheTermsAccepted)
{
    const auto user = std::make_shared<Consenting>();
    const auto update = stage.scope.Resolve<SettingsRecorder>();
    MainSettingsConfirmationInterceptor settings(notices, user, update);
    // Settings without any privacy entry hold nobody back: the screen closes without a question.
    EXPECT_TRUE(settings.Execute().Result().success);
    Domain::Profile::Settings refused;
    refused.privacy.emplace().termsPrivacy = false;
    user->settings.OnNext(refused);
    const Base::Task<InterceptorResult> back = settings.Execute();
    // The first call is still waiting for its answer. The second is refused at once and leaves the
    // open popup to the first.
    EXPECT_TRUE(Refuses(settings.Execute()));  // the popup is open already
    Question().ClickButton(2);
    stage.Pass(1000);
    // The command went out with the terms accepted, but the recorder fails it, and this "back"
    // ends as a refusal.
    EXPECT_TRUE(Refuses(back));
    ASSERT_EQ(update->commands.size(), 1u);
    EXPECT_EQ(update->commands[0].settings.privacy->termsPrivacy, true);
}

}  // namespace Norvane::UI::Navigation
