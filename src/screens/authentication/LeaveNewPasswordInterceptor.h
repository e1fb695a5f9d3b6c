#pragma once

#include "domain/authentication/IAuthenticationNavigator.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Authentication {

/// Whoever came by a link may be signed in already: where the game begins, that is decided anew.
class LeaveNewPasswordInterceptor : public Navigation::GoBackInterceptor {
public:
    explicit LeaveNewPasswordInterceptor(std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator)
        : navigator_(std::move(navigator))
    {
    }

    Base::Task<Navigation::InterceptorResult> Execute() override
    {
        navigator_->GoToAppStart().Forget();
        return Base::CompletedTask(Navigation::InterceptorResult());
    }
    void Cancel() override {}

private:
    std::shared_ptr<Domain::Authentication::IAuthenticationNavigator> navigator_;
};

}  // namespace Norvane::UI::Authentication
