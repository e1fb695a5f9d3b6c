/*
 * Runs the guided match from start to summary. Construct gathers the services and wires the guide
 * and the table, OnPayload picks the game mode, and Start opens the tutorial in the view model and
 * sets Run going. Run plays the script, reports the result while the table is still in view, and
 * then goes to the summary, or home if the report failed.
 */
#include "screens/tutorial/TutorialView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/match/DominoNavigator.h"
#include "screens/match/LocalPlayer.h"
#include "screens/match/TableStage.h"
#include "screens/tutorial/GuideView.h"
#include "screens/tutorial/TutorialGameplay.h"
#include "screens/tutorial/TutorialPlaces.h"
#include "screens/tutorial/TutorialViewModel.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Tutorial {

using namespace Domain::Services::NotificationService;
using Games::Tessellar::TableView;

namespace {

constexpr Base::Milliseconds beforeSummary{2000};

}  // namespace

TutorialView::TutorialView(QQuickItem* parent) : View(parent) {}

TutorialView::~TutorialView() = default;

void TutorialView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    // Kept as a bare pointer and used again in Start and Run, so the scope must outlive both.
    scope_ = &scope;
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    navigator_ = scope.Resolve<Games::Match::DominoNavigator>();
    stage_ = scope.Resolve<Games::Match::TableStage>();
    clock_ = scope.Resolve<Base::Clock>();
    vm_ = scope.Instantiate<TutorialViewModel>();
    // The gameplay takes the guide by reference, so a GuideView must already be among this view's
    // children here.
    guide_ = findChild<GuideView*>();
    gameplay_ = std::make_unique<TutorialGameplay>(stage_, *guide_, clock_);
    QObject::connect(guide_, &GuideView::skipped, this, [this] { navigation_->GoBack().Forget(); });
    const TableView& table = stage_->View();
    QObject::connect(&table, &TableView::settingsWanted, this, [this] { navigator_->GoToGameSettings().Forget(); });
    QObject::connect(&table, &TableView::profileWanted, this,
                     [this](const QString& id, bool isMe) { navigator_->GoToProfile(id, isMe).Forget(); });
}

void TutorialView::OnPayload(const std::any& payload)
{
    // The pointer form of any_cast gives null for an empty or different payload instead of
    // throwing; then, or with an empty mode, the default "block" stays.
    if (const auto* told = std::any_cast<Lobby::TutorialViewPayload>(&payload); told && !told->gameMode.isEmpty())
        gameMode_ = told->gameMode;
}

void TutorialView::Start()
{
    scope_->Resolve<Audio::AudioService>()->PlayAmbient(QStringLiteral("ingame_rookies"));
    scope_->Resolve<Domain::PerformanceAnalyzer::PerformanceAnalyzerService>()->StartPerformanceAnalyzer();
    // Must precede Run: it notes whether this tutorial is a repeat, which the completion and the
    // summary rely on.
    vm_->StartTutorial(gameMode_);
    Run().Forget();
}

void TutorialView::Leave()
{
    vm_->Leave();
    navigator_->CloseGameSettings();
}

Base::Task<> TutorialView::Run()
{
    const auto me = Games::Match::LocalPlayer(*scope_->Resolve<Domain::Users::ICurrentUserDataRepository>(),
                                              *scope_->Resolve<Domain::Utils::VipUtil>());
    co_await gameplay_->StartTutorial(gameMode_, me);
    navigator_->CloseGameSettings();
    // Held and not awaited at once, so that the report can go on during the pause before the
    // summary.
    const Base::Task<bool> completed = CompleteTutorial();
    co_await clock_->Delay(beforeSummary);
    // The loader appears only if the report outlasts the pause: one of 500 ms shows none, one of
    // 3000 ms shows it for about the last second. The hold lives to the end of the coroutine and
    // so covers the navigation too.
    const Base::Hold wait(
        *this, completed.IsCompleted() ? Base::Disposable() : scope_->Resolve<Widgets::GlobalLoaderService>()->Show());
    const bool isCompleted = co_await completed;
    if (!isCompleted) {
        co_await navigation_->GoTo(Lobby::Places::home);
        co_return;
    }
    const auto summary = vm_->GenerateMatchSummaryViewPayload();
    co_await navigation_->GoTo(Places::tutorialMatchSummary, summary);
}

// Turns a Base::Exception into a toast and false, so that Run can still leave the table; other
// exceptions pass through to the co_await in Run.
Base::Task<bool> TutorialView::CompleteTutorial()
{
    try {
        co_await vm_->CompleteTutorial(gameMode_);
        co_return true;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the tutorial does not count yet: ") + error.Message());
        scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
    }
    co_return false;
}

}  // namespace Norvane::UI::Tutorial

#include "moc_TutorialView.cpp"
