/*
 * Adds a field for the current password to the e-mail form and overrides what the form sends and
 * where refusals appear.
 */
#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Settings {

/// Takes a new password from whoever knows the old one.
class ChangePasswordView : public Authentication::EmailFormView {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::TextInput*, currentPasswordInput, SetCurrentPasswordInput)

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;
    void Start() override;

private:
    Base::Task<> Send() override;
    // The pointer is dereferenced here and in Start, so the input has to be set before the view
    // starts.
    TextInput& FieldOfRefusals() override { return *currentPasswordInput(); }

    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::UI::Settings
