#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Authentication::Logout {
class DeleteAccountUseCase;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Widgets {
class GlobalLoaderService;
}

namespace Norvane::UI::Settings {

class MainSettingsNavigator;

/// All that the player can decide, section by section. What concerns his account stands on the page itself.
class MainSettingsView : public Navigation::View {
    Q_OBJECT
    NORVANE_SHOWN(QString, userId, UserId())
    /// He signs in with an address, so he has a password to change.
    NORVANE_SHOWN(bool, shouldShowChangePassword, HasPassword())

public:
    using View::View;

    void Construct(Base::Scope& scope) override;

    /// As with the back key: the terms must be accepted first.
    Q_INVOKABLE void GoBack();
    Q_INVOKABLE void NavigateToChangePasswordView();
    Q_INVOKABLE void NavigateToBlockListView();
    Q_INVOKABLE void CopyUserId();
    Q_INVOKABLE void DeleteAccount();

private:
    Base::Observable<QString> UserId() const;
    Base::Observable<bool> HasPassword() const;
    Base::Task<> ConfirmDeleteAccount();

    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Authentication::Logout::DeleteAccountUseCase> deleteAccount_;
    std::shared_ptr<MainSettingsNavigator> navigator_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Widgets::GlobalLoaderService> loader_;
};

}  // namespace Norvane::UI::Settings
