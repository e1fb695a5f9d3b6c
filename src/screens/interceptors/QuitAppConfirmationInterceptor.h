/*
 * Supplies the quit question's rules to ConfirmationInterceptor: when it is blocked, which open
 * questions it closes, and what a yes yields.
 */
#pragma once

#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

/// Asks before the game ends.
class QuitAppConfirmationInterceptor : public ConfirmationInterceptor {
public:
    explicit QuitAppConfirmationInterceptor(std::shared_ptr<INotificationService> notificationService)
        : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::QuitApp)
    {
    }

protected:
    // An inactivity popup on screen blocks the question.
    bool IsBlocked() const override { return Notifications().CurrentInactivityPopup() != nullptr; }
    bool Closes(ConfirmationType open) const override
    {
        // True for an open quit or logout question, false for every other type.
        return open == ConfirmationType::QuitApp || open == ConfirmationType::Logout;
    }
    Base::Task<InterceptorResult> Accept() override
    {
        // The yes itself ends nothing here; it just reports success.
        InterceptorResult oneStepBack;
        oneStepBack.success = true;
        return Base::CompletedTask(oneStepBack);
    }
};

}  // namespace Norvane::UI::Navigation
