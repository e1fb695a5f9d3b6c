#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Authentication {
class IAuthenticationNavigator;
}
namespace Norvane::Domain::Authentication::Login {
class EmailLoginUseCase;
}

namespace Norvane::UI::Authentication {

/// For players who have an address and a password here.
class EmailLoginView : public EmailFormView {
    Q_OBJECT

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void GoToPasswordReset();
    Q_INVOKABLE void GoToEmailRegistration();

private:
    Base::Task<> Send() override;

    std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator_;
    std::shared_ptr<Domain::Authentication::Login::EmailLoginUseCase> login_;
};

}  // namespace Norvane::UI::Authentication
