#pragma once

#include "domain/core/IUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/navigation/GoBackInterceptor.h"

namespace Norvane::UI::Navigation {

/// Whoever has withdrawn his consent to the terms must give it before he leaves the settings. Once he has, he may go,
/// even if the server has not heard of it: the next start asks him again.
class MainSettingsConfirmationInterceptor : public GoBackInterceptor, public Base::Owner {
public:
    using INotificationService = Domain::Services::NotificationService::INotificationService;
    using UpdateSettingsUseCase = Domain::Core::IUseCase<Domain::Profile::UpdateSettingsCommand>;

    MainSettingsConfirmationInterceptor(
        std::shared_ptr<INotificationService> notificationService,
        std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserRepository,
        std::shared_ptr<UpdateSettingsUseCase> updateSettingsUseCase)
        : notifications_(std::move(notificationService)),
          user_(std::move(currentUserRepository)),
          updateSettings_(std::move(updateSettingsUseCase))
    {
    }

    Base::Task<InterceptorResult> Execute() override;
    void Cancel() override;

private:
    bool HasRefusedTerms() const;
    Base::Task<> Accept();

    std::shared_ptr<INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<UpdateSettingsUseCase> updateSettings_;
    std::optional<Base::TaskCompletionSource<InterceptorResult>> answer_;
    Domain::Services::NotificationService::PopupPtr popup_;
    bool hasAccepted_ = false;  ///< and the server does not know it yet
};

}  // namespace Norvane::UI::Navigation
