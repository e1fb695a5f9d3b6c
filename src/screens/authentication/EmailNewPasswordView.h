#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Authentication {
class IAuthenticationNavigator;
}
namespace Norvane::Domain::Authentication::Login {
class EmailNewPasswordUseCase;
}

namespace Norvane::UI::Authentication {

/// Where the link in the mail leads. Whoever leaves, and however it has ended, goes on to the sign-in.
class EmailNewPasswordView : public EmailFormView {
    Q_OBJECT

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

private:
    Base::Task<> Send() override;

    std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator_;
    std::shared_ptr<Domain::Authentication::Login::EmailNewPasswordUseCase> change_;
    QString resetToken_;
};

}  // namespace Norvane::UI::Authentication
