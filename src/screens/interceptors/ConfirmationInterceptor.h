#pragma once

#include "domain/services/notification/INotificationService.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Asks the player before he leaves. Only a "yes" lets him go.
class ConfirmationInterceptor : public GoBackInterceptor, public Base::Owner {
public:
    Base::Task<InterceptorResult> Execute() override;
    /// Takes the question back. Once the player has said yes, he goes.
    void Cancel() override;

protected:
    using INotificationService = Domain::Services::NotificationService::INotificationService;
    using ConfirmationType = Domain::Services::NotificationService::ConfirmationType;
    using PopupButtonTypes = Domain::Services::NotificationService::PopupButtonTypes;

    ConfirmationInterceptor(std::shared_ptr<INotificationService> notifications, ConfirmationType question)
        : notifications_(std::move(notifications)), question_(question)
    {
    }

    const INotificationService& Notifications() const { return *notifications_; }

    /// While something more urgent is on the screen, "back" does nothing.
    virtual bool IsBlocked() const { return false; }
    /// An open question of that type is closed by "back" instead of a new one being asked.
    virtual bool Closes(ConfirmationType open) const { return open == question_; }
    virtual PopupButtonTypes YesButton() const { return PopupButtonTypes::Red; }
    virtual PopupButtonTypes NoButton() const { return PopupButtonTypes::Yellow; }
    /// What follows from a "yes", and where it leads.
    virtual Base::Task<InterceptorResult> Accept() = 0;

private:
    using Answer = Base::TaskCompletionSource<InterceptorResult>;

    Base::Task<> OnAccepted(Answer answer);

    std::shared_ptr<INotificationService> notifications_;
    const ConfirmationType question_;
    std::optional<Answer> answer_;
    std::weak_ptr<Domain::Services::NotificationService::IPopup> popup_;
    bool isLeaving_ = false;
};

}  // namespace Norvane::UI::Navigation
