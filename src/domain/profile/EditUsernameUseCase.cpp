#include "domain/profile/EditUsernameUseCase.h"

#include "base/exceptions/ConnectionExceptions.h"

namespace Norvane::Domain::Profile {

Base::Task<> EditUsernameUseCase::Execute(EditUsernameCommand command)
{
    std::exception_ptr unanswered;
    try {
        co_await user_->UpdateUsername(command.username);
        co_return;
    } catch (const Base::ConnectionException&) {
        unanswered = std::current_exception();
    }
    // He may have the name all the same; asking for it again would cost another change.
    co_await user_->FetchAllUserData();
    if (user_->Profile().Latest()->username.currentUsername != command.username)
        std::rethrow_exception(unanswered);
}

}  // namespace Norvane::Domain::Profile
