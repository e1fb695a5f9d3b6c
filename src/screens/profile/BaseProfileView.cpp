/*
 * Gives the profile screens their shared behaviour: fetches the common services, closes the view
 * when its sheet goes or the player swipes up, and fills in likes, statistics and achievements
 * from a user response. Payload data are stored first and read later, by ShowUser through isIngame
 * and by derived views through Payload(). A derived Construct has to run this one before it uses
 * the service getters, which are null until then.
 */
#include "screens/profile/BaseProfileView.h"

#include "base/injection/Scope.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/audio/AudioService.h"
#include "ui/gestures/GesturesService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Profile {

BaseProfileView::~BaseProfileView() = default;

void BaseProfileView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    notifications_ = scope.Resolve<INotificationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    SetAreAchievementsEnabled(scope.Resolve<Domain::Challenges::IChallengesRepository>()->AreAchievementsEnabled());
    // Goes straight to Exit, as the sheet has fixed itself before it reports and ClosePopup would
    // refuse.
    Own(sheet()->OnPulledAway().SafeSubscribe([this] { Exit(); }));
    const auto gestures = scope.Resolve<Gestures::GesturesService>();
    Own(gestures->OnSwipe().SafeSubscribe([this](const Gestures::Swipe& swipe) {
        if (swipe.type == Gestures::SwipeType::Up)
            OnSwipe();
    }));
}

void BaseProfileView::OnPayload(const std::any& payload)
{
    navigateToProfileData_ = std::any_cast<NavigateToProfileData>(payload);
    SetIsIngame(navigateToProfileData_.isIngame);
}

void BaseProfileView::Start() { audio_->PlayEffect(QStringLiteral("popup_rope_openning")); }

void BaseProfileView::Leave()
{
    // From here on drags no longer move the sheet and ClosePopup does nothing.
    sheet()->SetIsFixed(true);
    audio_->PlayEffect(QStringLiteral("popup_rope_closing"));
}

void BaseProfileView::ClosePopup()
{
    if (!sheet()->isFixed())
        Exit();
}

/// A swipe is meant for what lies on top.
void BaseProfileView::OnSwipe()
{
    const auto top = navigation_->CurrentModalController();
    if (top && top->GetView() == this && !notifications_->CurrentConfirmationPopup())
        ClosePopup();
}

void BaseProfileView::ShowLikes(int amount) { SetLikes(localization_->GetLocalizedAmount(amount)); }

void BaseProfileView::ShowUser(const Domain::Users::UserByIdDataResponse& response)
{
    ShowLikes(response.stats.likes);
    profileStats()->Init(response.stats);
    achievements()->Init(response.profile.id, isIngame());
    // Comes last, so that whoever reacts to isLoaded finds the statistics and achievements filled.
    SetIsLoaded(true);
}

}  // namespace Norvane::UI::Profile

#include "moc_BaseProfileView.cpp"
