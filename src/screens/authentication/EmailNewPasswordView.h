#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Authentication {
class IAuthenticationNavigator;
}
namespace Norvane::Domain::Authentication::Login {
class EmailNewPasswordUseCase;
}

namespace Norvane::UI::Authentication {

/// Where the link in the mail leads. Whoever leaves goes to where the game begins.
class EmailNewPasswordView : public EmailFormView {
    Q_OBJECT
    /// The player reads how it has ended.
    NORVANE_VALUE(bool, isDone, SetIsDone)

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

private:
    Base::Task<> Send() override;

    std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator_;
    std::shared_ptr<Domain::Authentication::Login::EmailNewPasswordUseCase> change_;
    std::shared_ptr<Base::Clock> clock_;
    QString resetToken_;
};

}  // namespace Norvane::UI::Authentication
