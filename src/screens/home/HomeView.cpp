/*
 * Runs the home screen from its start to its leaving. Start fills the game picker and then lets
 * Welcome work through what may be waiting, one after the other: the payload, a pending deep link,
 * and last the invitation to play online. The reward calendar is offered apart from this, by a
 * timer or at the end of the tutorials.
 */
#include "screens/home/HomeView.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "domain/deeplink/IDeepLinkService.h"
#include "domain/persistentdata/OnboardingPersistentRepository.h"
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/home/RegistrationCalendar.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Home {

namespace {
/// The player sees where he is before anything lies over it.
constexpr Base::Milliseconds untilFirstOffer{300};
}  // namespace

void HomeView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    clock_ = scope.Resolve<Base::Clock>();
    vm_ = scope.Instantiate<HomeViewModel>();
    calendar_ = scope.Resolve<RegistrationCalendar>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    deepLinks_ = scope.Resolve<Domain::DeepLink::IDeepLinkService>();
    onboarding_ = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    training_ = scope.Resolve<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository>();
    notifications_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
}

void HomeView::OnPayload(const std::any& payload)
{
    // Throws std::bad_any_cast when the payload is of another type.
    payload_ = std::any_cast<HomeViewModel::HomeViewPayload>(payload);
    // Kept on its own, since Welcome empties payload_ while Show still needs this at each call.
    previousNavigation_ = payload_->previousNavigation;
}

void HomeView::Start()
{
    // Subscribed before the picker starts, so that an end of the tutorials reported during its
    // start is not missed.
    Own(gamePicker()->carousel()->OnTutorialsDone().SafeSubscribe([this] { calendar_->OfferIfClaimable(); }));
    gamePicker()->Start();
    vm_->HandleHomeFocus(previousNavigation_);
    if (onboarding_->AreOnBoardingsTutorialsDone())
        Own(clock_->After(untilFirstOffer, [this] { calendar_->OfferIfClaimable(); }));
    Welcome().Forget();
}

void HomeView::Show()
{
    View::Show();
    vm_->HandleHomeFocus(previousNavigation_);
}

void HomeView::Leave()
{
    gamePicker()->Disable();
    if (invitation_)
        invitation_->Hide();
}

Base::Task<> HomeView::Welcome()
{
    // The exchange empties payload_ before the first wait. The controller's copy is cleared only
    // if it still shows this view; otherwise another view's payload would be lost.
    if (const auto payload = std::exchange(payload_, std::nullopt)) {
        // What has been handled must not come again, whatever happens meanwhile.
        if (const auto controller = navigation_->CurrentViewController(); controller && controller->GetView() == this)
            controller->ClearPayload();
        co_await vm_->HandleHomePayload(*payload);
    }
    if (deepLinks_->HasPendingLink())
        co_await deepLinks_->Follow();
    InviteToPlayOnline();
}

/// After some training matches in a row.
void HomeView::InviteToPlayOnline()
{
    // A target of 0 counts as not set yet, so one is set before it is compared.
    if (training_->Data().promptTargetGames.Value() == 0)
        training_->ResetPromptTargetGames();
    if (!training_->IsPromptTargetReached())
        return;
    // The popup may outlive this view, so its answer checks the view's life before it touches a
    // member.
    invitation_ = notifications_->ShowPlayMultiplayerPopup([this, life = GetLife()] {
        if (!life.expired())
            gamePicker()->NavigateToMultiplayerTable();
    });
    // The streak and its target start anew once the invitation is shown, or the next visit would
    // bring it again at once.
    training_->ResetStreakSinglePlayerGames();
    training_->ResetPromptTargetGames();
}

}  // namespace Norvane::UI::Home

#include "moc_HomeView.cpp"
