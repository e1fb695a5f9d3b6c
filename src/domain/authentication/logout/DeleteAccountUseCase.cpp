/*
 * Asks the server to delete the account and, when that call fails, checks whether the deletion
 * went through all the same. If neither shows the account to be gone, the player stays signed in
 * and the caller gets the error.
 */
#include "domain/authentication/logout/DeleteAccountUseCase.h"

#include "base/log/Log.h"
#include "domain/authentication/exceptions/SessionRefusal.h"

namespace Norvane::Domain::Authentication::Logout {

Base::Task<> DeleteAccountUseCase::Execute(DeleteAccountCommand)
{
    std::exception_ptr unanswered;
    try {
        co_await user_->DeleteAccount();
    } catch (const Base::ApplicationException&) {
        // A catch block cannot hold a co_await, so the check comes after it.
        unanswered = std::current_exception();
    }
    if (unanswered) {
        const bool isDeleted = co_await IsForgotten();
        if (!isDeleted)
            std::rethrow_exception(unanswered);
    }
    session_->EndSession();
    co_await navigator_->GoToLogin();
}

Base::Task<bool> DeleteAccountUseCase::IsForgotten()
{
    try {
        co_await user_->FetchAllUserData();
    } catch (const Core::Exceptions::DomainException& refusal) {
        // A refused session counts as deleted, any other refusal does not.
        co_return Exceptions::IsSessionRefused(refusal);
    } catch (const Base::ApplicationException& error) {
        Base::Log::Warning(QStringLiteral("whether the account still exists is unknown: ") + error.Message());
    }
    co_return false;
}

}  // namespace Norvane::Domain::Authentication::Logout
