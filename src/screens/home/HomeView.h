/*
 * Declares the home tab's view, which keeps the services it works with as shared pointers, and
 * what it is told about the player's arrival as two optional values. It is driven through the
 * overridden View hooks, while the private steps are its own. Work that needs no widget lies in
 * HomeViewModel.
 */
#pragma once

#include "screens/home/GamePicker.h"
#include "screens/home/HomeViewModel.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::DeepLink {
class IDeepLinkService;
}
namespace Norvane::Domain::PersistentData {
class SinglePlayerStatisticsPersistantRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class IPopup;
}

namespace Norvane::UI::Home {

class RegistrationCalendar;

/// The lobby's home tab, where every match begins and to which it leads back.
class HomeView : public Navigation::View {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Home::GamePicker*, gamePicker, SetGamePicker)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    // std::any has no static type, so the sender and this view have to agree on what lies in it.
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Show() override;
    void Leave() override;

private:
    Base::Task<> Welcome();
    void InviteToPlayOnline();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<HomeViewModel> vm_;
    // Its once-only flag lives in the instance, so a new calendar would offer the gifts again.
    std::shared_ptr<RegistrationCalendar> calendar_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Domain::DeepLink::IDeepLinkService> deepLinks_;
    std::shared_ptr<Domain::PersistentData::OnboardingPersistentRepository> onboarding_;
    std::shared_ptr<Domain::PersistentData::SinglePlayerStatisticsPersistantRepository> training_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Services::NotificationService::IPopup> invitation_;
    std::optional<HomeViewModel::HomeViewPayload> payload_;
    std::optional<HomeViewModel::PreviousNavigation> previousNavigation_;
};

}  // namespace Norvane::UI::Home
