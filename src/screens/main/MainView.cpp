/*
 * Leads the signed-in player from the splash to his first screen. Construct puts up the loader and
 * gathers the services, then Init asks MainUseCase where to land and goes there, with the home
 * screen for want of anything better. Only after a landing come the privacy question, the update
 * check and the level-up bonus, in that order. If landing fails, the connection watch is silenced
 * and one popup tells why. Leave can come at any point of this, and clears away what may still be
 * on the screen.
 */
#include "screens/main/MainView.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/core/IUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClient.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"
#include "domain/main/MainUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "domain/sentry/ISentryRuntimeConfigService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/socketservice/SocketExceptions.h"
#include "screens/authentication/AuthenticationPlaces.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/main/ConnectionWatch.h"
#include "screens/match/MatchPlaces.h"
#include "screens/start/InAppUpdateServices.h"
#include "screens/start/MaintenanceWarning.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/indicators/SplashService.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"

namespace Norvane::UI::Main {

using Domain::Main::Landing;
using Domain::Main::MainResult;
using Domain::Services::NotificationService::INotificationService;

void MainView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    // Kept as a plain pointer, because later steps resolve their services only when they need
    // them; the scope must outlive this view.
    scope_ = &scope;
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    notifications_ = scope.Resolve<INotificationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>()->Show();
    scope.Resolve<Domain::Sentry::ISentryRuntimeConfigService>()->InitializeUser();
    // The result is dropped: asking for it is enough to have the scope bring it about.
    scope.Resolve<Start::MaintenanceWarning>();
}

void MainView::Leave()
{
    loader_.Dispose();
    scope_->Resolve<Widgets::SplashService>()->Hide();  // he may be led away before he has landed
    if (privacy_)
        privacy_->Hide();
}

Base::Task<> MainView::Init()
{
    const bool hasLanded = co_await Land();
    // Taken away whether or not the landing worked, since the failure popup must not stand behind
    // a loader.
    loader_.Dispose();
    if (!hasLanded)
        co_return;  // the question stands before the house
    scope_->Resolve<Widgets::SplashService>()->Hide();
    ShowPrivacyIfRefused();
    scope_->Resolve<Start::InAppUpdateServices>()->CheckForFlexibleUpdate();
    try {
        // Comes last because it may take its time, and a failure here must not undo a landing that
        // has worked.
        co_await scope_->Resolve<Domain::Core::UseCaseRunner>()->Run(
            scope_->Resolve<Domain::Bonuses::ClaimLevelUpBonusUseCase>());
    } catch (const Base::Exception&) {
        // Mostly there is nothing to claim.
    }
}

Base::Task<bool> MainView::Land()
{
    // Kept beyond the catch block, so that the log and the silence below are written once for
    // every kind of failure before it is thrown again to be sorted.
    std::exception_ptr failure;
    try {
        const MainResult result = co_await scope_->Resolve<Domain::Main::MainUseCase>()->Execute({});
        co_await LandAt(result);
        co_return true;
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    Base::Log::Warning(QStringLiteral("the lobby does not open: ") + Base::Describe(failure));
    // Comes before the popups below, or the player could see the reconnecting popup beside the one
    // that tells him what is wrong.
    scope_->Resolve<ConnectionWatch>()->BeSilent();
    try {
        std::rethrow_exception(failure);
    } catch (const Base::ConnectionException&) {
        notifications_->ShowNoInternet();
    } catch (const Base::TimeoutException&) {
        notifications_->ShowNoInternet();
    } catch (const Domain::SocketService::DisconnectException&) {
        notifications_->ShowNoInternet();
    } catch (const Base::Exception& error) {
        // Connection failures and timeouts are only warnings; what is left over is logged as an
        // error too.
        Base::Log::Exception(error);
        notifications_->ShowFatal();
    }
    co_return false;
}

// Not a coroutine itself: it picks a way and hands on that way's task, which Land awaits, so a
// failure on the way is caught there.
Base::Task<> MainView::LandAt(MainResult result)
{
    switch (result.landing) {
    case Landing::SignIn: return navigation_->GoTo(Authentication::Places::login);
    // The duel is read without a check, so whoever sets this landing must fill it in.
    case Landing::Duel: return navigation_->GoTo(Games::Match::Places::duelGame, *result.duel);
    case Landing::Room: return WaitForTable();
    case Landing::TutorialPicker:
        // Only where there is something to learn.
        if (navigation_->Has(Lobby::Places::tutorial))
            return navigation_->GoTo(Lobby::Places::tutorialPicker);
        return LandAtHome();
    case Landing::Home: break;
    }
    return LandAtHome();
}

Base::Task<> MainView::LandAtHome()
{
    // What lies over the lobby needs a lobby under it: the home screen follows those links itself.
    const auto links = scope_->Resolve<Domain::DeepLink::IDeepLinkService>();
    // Follow is asked only if a link leads to a screen, and its answer counts: a link that leads
    // nowhere after all still ends at home.
    const bool hasArrived = links->LeadsToScreen() && co_await links->Follow();
    if (!hasArrived)
        co_await navigation_->GoTo(Lobby::Places::home);
}

// Looks once a frame for one of two ends: a screen has opened inside another, or the room is gone.
// In the second case the player goes home.
Base::Task<> MainView::WaitForTable()
{
    const auto clock = scope_->Resolve<Base::Clock>();
    const auto play = scope_->Resolve<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService>();
    for (;;) {
        // Asked anew in each round, as the table is opened by somebody else while this waits.
        const auto current = navigation_->CurrentViewController();
        if (current && current->Parent())
            co_return;
        const auto client = play->CurrentPlayClient();
        if (!client || !client->CurrentRoom())
            break;
        // Gives the frame back; without it the loop would hold the thread, and neither end could
        // ever come.
        co_await clock->NextFrame();
    }
    co_await LandAtHome();
}

void MainView::ShowPrivacyIfRefused()
{
    const auto settings = scope_->Resolve<Domain::Users::ICurrentUserDataRepository>()->Settings().Latest();
    // Asks only after a clear no. Settings that have not come, a missing privacy part and an unset
    // answer all count as nothing to ask.
    if (!settings || !settings->privacy || settings->privacy->termsPrivacy.value_or(true))
        return;
    using UpdateSettingsUseCase = Domain::Core::IUseCase<Domain::Profile::UpdateSettingsCommand>;
    privacy_ = notifications_->ShowPrivacy(
        [update = scope_->Resolve<UpdateSettingsUseCase>()] {
            Domain::Profile::UpdateSettingsCommand accepted;
            // Only this one answer is filled in; the rest of the command keeps its defaults.
            accepted.settings.privacy.emplace().termsPrivacy = true;
            update->Execute(accepted).Forget();
        },
        false);
}

}  // namespace Norvane::UI::Main

#include "moc_MainView.cpp"
