/*
 * Sends a report on an account and confirms it with a toast. An empty reason ends the call
 * silently, a cooldown counts as success, and other exceptions go to the caller without a toast.
 */
#include "domain/profile/ReportAcountUseCase.h"

#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Domain::Profile {

using namespace Services::NotificationService;

Base::Task<> ReportAcountUseCase::Execute(ReportAcountCommand command)
{
    if (command.reason.isEmpty())
        co_return;
    try {
        const Users::ReportRequest report{command.userId, command.reason, command.userId};
        co_await user_->ReportAccount(report);
    } catch (const Communication::Exceptions::CooldownException&) {
        // the server has heard it from him already
    }
    notifications_->ShowToast(ToastType::ReportedAccount, ToastClass::Info);
}

}  // namespace Norvane::Domain::Profile
