#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Authentication::Login {
class EmailPasswordResetUseCase;
}

namespace Norvane::UI::Authentication {

/// Has a link mailed that leads to a new password.
class EmailPasswordResetView : public EmailFormView {
    Q_OBJECT

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;

private:
    Base::Task<> Send() override;

    std::shared_ptr<Domain::Authentication::Login::EmailPasswordResetUseCase> reset_;
};

}  // namespace Norvane::UI::Authentication
