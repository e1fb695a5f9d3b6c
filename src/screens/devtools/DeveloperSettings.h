/*
 * Declares the panel for backend addresses, banner toggle and analytics id. Construct has to come
 * first, as the invokable methods work on the services that it resolves. Those services are only
 * forward-declared here, which is enough for shared_ptr members; the .cpp includes the full types.
 */
#pragma once

#include "ui/widgets/switches/ToggleExt.h"
#include "ui/widgets/textinput/TextInput.h"

namespace Norvane::Domain::Ads {
class IAdsDebugMenu;
}
namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}
namespace Norvane::Domain::PersistentData {
class DeveloperSettingsPersistentRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::DevTools {

/// Points the game to another backend, from the next start on. The player's sign-in belongs to the old one, and ends
/// with it.
class DeveloperSettings : public Widget {
    Q_OBJECT
    NORVANE_SHOWN(QString, analyticsId, AnalyticsId())
    NORVANE_VALUE(bool, hasAdsDebugMenu, SetHasAdsDebugMenu)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, ipAddress, SetIpAddress)
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, wsAddress, SetWsAddress)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, brazeBannersEnabled, SetBrazeBannersEnabled)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    // Stores both addresses or neither. An empty field is valid and brings back the build's own
    // address.
    Q_INVOKABLE void ApplySettings();
    // Clears the settings repository as a whole, not just the two addresses, and quits even if
    // neither was set.
    Q_INVOKABLE void ResetSettings();
    Q_INVOKABLE void ShowDebugMenu();
    Q_INVOKABLE void CopyAnalyticsId();

private:
    Base::Observable<QString> AnalyticsId() const;
    void QuitIn1sec();

    std::shared_ptr<Domain::PersistentData::DeveloperSettingsPersistentRepository> settings_;
    std::shared_ptr<Domain::Ads::IAdsDebugMenu> adsDebugMenu_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> session_;
    std::shared_ptr<Base::Clock> clock_;
    // The pending quit, held in a member so that it outlasts the call of QuitIn1sec.
    Base::Disposable quitting_;
};

}  // namespace Norvane::UI::DevTools
