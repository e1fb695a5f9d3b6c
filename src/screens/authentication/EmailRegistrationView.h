#pragma once

#include "screens/authentication/EmailFormView.h"

namespace Norvane::Domain::Authentication::Login {
class EmailRegistrationUseCase;
}

namespace Norvane::UI::Authentication {

/// Makes an account for an address.
class EmailRegistrationView : public EmailFormView {
    Q_OBJECT

public:
    using EmailFormView::EmailFormView;

    void Construct(Base::Scope& scope) override;
    void Start() override;

private:
    Base::Task<> Send() override;

    std::shared_ptr<Domain::Authentication::Login::EmailRegistrationUseCase> register_;
    /// That of the last request, if no answer came: its account may be there.
    QString unansweredEmail_;
};

}  // namespace Norvane::UI::Authentication
