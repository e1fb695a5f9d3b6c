/*
 * Links a provider to the signed-in account and then notes it in the user data. A merge request
 * that fails is not the last word: the user data is fetched again and searched for the provider.
 * Only when it is missing there does the caller get the failure.
 */
#include "domain/authentication/linking/AccountLink.h"

#include "base/log/Log.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Domain::Authentication::Linking {

AccountLink::AccountLink(std::shared_ptr<IAccountMergeRepository> accounts,
                         std::shared_ptr<Users::ICurrentUserDataRepository> user)
    : accounts_(std::move(accounts)), user_(std::move(user))
{
}

Base::Task<> AccountLink::Add(QString provider, Base::OrderedMap<QString, QString> credentials)
{
    const AccountMergeRequest request{provider, user_->UserId(), credentials};
    // Kept for later because C++ allows no co_await inside a catch block.
    std::exception_ptr unanswered;
    try {
        co_await accounts_->MergeAccount(request);
    } catch (const Base::ApplicationException&) {
        unanswered = std::current_exception();
    }
    if (unanswered) {
        const bool isLinked = co_await IsLinked(provider);
        if (!isLinked)
            std::rethrow_exception(unanswered);
    }
    user_->AddMergedAccountProvider(provider);
}

Base::Task<bool> AccountLink::IsLinked(QString provider)
{
    try {
        co_await user_->FetchAllUserData();
    } catch (const Base::Exception& error) {
        // A failed fetch is only logged, so the answer then rests on the latest list already held.
        Base::Log::Warning(QStringLiteral("whether the account is linked is unknown: ") + error.Message());
    }
    const auto linked = user_->Authentications().Latest().value_or(std::vector<QString>());
    co_return std::find(linked.begin(), linked.end(), provider) != linked.end();
}

}  // namespace Norvane::Domain::Authentication::Linking
