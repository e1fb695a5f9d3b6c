/*
 * Runs the start of the game behind the splash and takes the player to where it leads. Construct
 * resolves the services and shows the splash; StartApp then runs the use case under the global
 * loader and hands its result to GoOn. From there the way leads to another screen, a popup, a
 * pending link or the update loop.
 */
#include "screens/start/AppStartView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/performanceanalyzer/PerformanceAnalyzerService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/start/AppStartUseCase.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/start/InAppUpdateServices.h"
#include "screens/start/StartPlaces.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/indicators/SplashService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Start {

using Domain::Start::AppStartEnd;

void AppStartView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    start_ = scope.Resolve<Domain::Start::AppStartUseCase>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    splash_ = scope.Resolve<Widgets::SplashService>();
    splash_->Show();
}

Base::Task<> AppStartView::StartApp()
{
    AppStartEnd end = AppStartEnd::Fatal;
    {
        // Held for this block only, so that the loader is released before GoOn shows a popup or
        // navigates.
        const Base::Hold wait(*this, loader_->Show());
        // Stands before the awaited start, so that the layouts can use the time it takes.
        PrepareLobby();
        scope_->Resolve<Domain::PerformanceAnalyzer::PerformanceAnalyzerService>()->StartAndroidOSAnalyzer();
        end = co_await start_->Execute({});
    }
    co_await GoOn(end);
}

/// Its layouts are read while the servers answer.
void AppStartView::PrepareLobby()
{
    const auto host = scope_->Resolve<QmlHost>();
    for (const char* layout : {"Main", "Metagame", "Home", "TrainingBoard", "OnlineBoard"})
        host->Prepare(QString::fromLatin1(layout));
}

Base::Task<> AppStartView::GoOn(AppStartEnd end)
{
    if (end == AppStartEnd::Main || end == AppStartEnd::SignIn)
        scope_->Resolve<Domain::Authentication::IFacebookService>()->Init();
    // Every case returns except SignIn, which breaks out to the login below. NoInternet, Fatal,
    // ForceUpdate and Main do not hide the splash here.
    switch (end) {
    case AppStartEnd::NoInternet: notifications_->ShowNoInternet(); co_return;
    case AppStartEnd::Fatal: notifications_->ShowFatal(); co_return;
    case AppStartEnd::ForceUpdate: co_await AskToUpdate(); co_return;
    case AppStartEnd::Maintenance:
        splash_->Hide();
        co_await navigation_->GoTo(Places::maintenance);
        co_return;
    case AppStartEnd::Main: co_await navigation_->GoTo(Lobby::Places::main); co_return;
    case AppStartEnd::Link:
        splash_->Hide();
        // False means that the link could not be opened or the player stayed in his match; then
        // the start runs again.
        if (const bool hasArrived = co_await scope_->Resolve<Domain::DeepLink::IDeepLinkService>()->Follow();
            !hasArrived)
            navigation_->BeginAnewAt(Places::appStart).Forget();  // the link is used up: this time without it
        co_return;
    case AppStartEnd::SignIn: break;
    }
    splash_->Hide();
    co_await navigation_->GoTo(Authentication::Places::login);
}

/// Each popup begins one update. Who has changed his mind in the store gets the next one.
Base::Task<> AppStartView::AskToUpdate()
{
    const auto updates = scope_->Resolve<InAppUpdateServices>();
    // Has no exit of its own: without the update the player gets no further than this popup.
    for (;;) {
        // Each round needs a new source, as the last one is already fulfilled and would not wait
        // for a tap.
        const Base::TaskCompletionSource<> wish;
        const auto popup = notifications_->ShowForceUpdate([wish] { wish.TrySetResult(); });
        co_await wish.GetTask();
        co_await updates->CheckForImmediateUpdate();
        // Taken before Hide, so that a popup destroyed at once is not missed. Awaiting it keeps
        // the old popup from overlapping the next.
        const auto hasClosed = popup->OnDestroyed().AsTask();
        popup->Hide();
        co_await hasClosed;
    }
}

}  // namespace Norvane::UI::Start

#include "moc_AppStartView.cpp"
