/*
 * Reads the permission at construction and on each resume and publishes it through state_, while a
 * request runs as a task that looks once a frame until the answer is in. The two paths are
 * separate: an answer goes to PermissionResult, and state_ follows only at the next resume.
 */
#include "domain/permissions/PermissionService.h"

namespace Norvane::Domain::Permissions {

PermissionService::PermissionService(std::shared_ptr<INotificationPermission> permission,
                                     std::shared_ptr<Services::AppLifecycleService> lifecycle,
                                     std::shared_ptr<Base::Clock> clock)
    : permission_(std::move(permission)), clock_(std::move(clock))
{
    state_.OnNext(permission_->Status() == PermissionStatus::Allowed);
    Own(lifecycle->OnPause().SafeSubscribe([this](bool isPaused) {
        if (!isPaused)
            state_.OnNext(permission_->Status() == PermissionStatus::Allowed);
    }));
}

void PermissionService::RequestNotificationPermission() { WaitForAnswer().Forget(); }

Base::Task<> PermissionService::WaitForAnswer()
{
    permission_->Request();
    while (permission_->RequestStatus() == PermissionStatus::RequestPending)
        co_await clock_->NextFrame();
    // Forced, because a second refusal equals the value already held and would otherwise reach no
    // subscriber.
    PermissionResult.SetValueAndForceNotify(permission_->RequestStatus() == PermissionStatus::Allowed);
}

bool PermissionService::IsPermissionDenied() const
{
    const PermissionStatus status = permission_->Status();
    return status == PermissionStatus::Denied || status == PermissionStatus::DeniedDontAskAgain;
}

}  // namespace Norvane::Domain::Permissions
