#pragma once

#include "domain/users/UserByIdDataResponse.h"
#include "screens/profile/AchievementsView.h"
#include "screens/profile/HangingSheet.h"
#include "screens/profile/NavigateToProfileData.h"
#include "screens/profile/ProfileStatsView.h"
#include "ui/navigation/View.h"
#include "ui/widgets/tabs/TabSelector.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Profile {

/// What the player's own profile and everybody else's have in common: the sheet that can be sent away, the likes, the
/// statistics and the achievements.
class BaseProfileView : public Navigation::View {
    Q_OBJECT
    NORVANE_VALUE(bool, areAchievementsEnabled, SetAreAchievementsEnabled)
    /// Localised; empty until they are known.
    NORVANE_VALUE(QString, likes, SetLikes)
    NORVANE_VALUE(QString, chips, SetChips)
    NORVANE_VALUE(bool, isVip, SetIsVip)
    NORVANE_VALUE(bool, isLoaded, SetIsLoaded)
    NORVANE_VALUE(bool, isIngame, SetIsIngame)
    NORVANE_SETTING(Norvane::UI::Profile::HangingSheet*, sheet, SetSheet)
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabSelector, SetTabSelector)
    NORVANE_SETTING(Norvane::UI::Profile::ProfileStatsView*, profileStats, SetProfileStats)
    NORVANE_SETTING(Norvane::UI::Profile::AchievementsView*, achievements, SetAchievements)

public:
    using View::View;
    ~BaseProfileView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override;

    /// The player sends the sheet away; not while it is fixed.
    Q_INVOKABLE void ClosePopup();

protected:
    using INotificationService = Domain::Services::NotificationService::INotificationService;

    const NavigateToProfileData& Payload() const { return navigateToProfileData_; }
    const std::shared_ptr<INotificationService>& GetNotifications() const { return notifications_; }
    const std::shared_ptr<Navigation::NavigationService>& GetNavigation() const { return navigation_; }
    const std::shared_ptr<Audio::AudioService>& GetAudio() const { return audio_; }
    const std::shared_ptr<Domain::Localization::ILocalizationService>& GetLocalization() const { return localization_; }

    void ShowLikes(int amount);
    /// Each time when the shown player's data have come.
    void ShowUser(const Domain::Users::UserByIdDataResponse& response);

private:
    void OnSwipe();

    std::shared_ptr<INotificationService> notifications_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    NavigateToProfileData navigateToProfileData_;
};

}  // namespace Norvane::UI::Profile
