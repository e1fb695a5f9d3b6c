#include "domain/donations/DonateProductUseCase.h"

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Donations {

Base::Task<> DonateProductUseCase::Execute(DonationsRequest request)
{
    std::exception_ptr refusal;
    try {
        co_await repository_->DonateProduct(request);
    } catch (const Core::Exceptions::DomainException&) {
        refusal = std::current_exception();
    }
    if (refusal) {  // he may have less to give than he sees
        co_await currentUser_->FetchAllUserData();
        std::rethrow_exception(refusal);
    }
    currentUser_->FetchAllUserData().Forget();  // it is not his to give any more
    users_->GetNonCachedUserDataByIdObservable(request.receiverId);
}

}  // namespace Norvane::Domain::Donations
