#include "domain/authentication/linking/AccountLink.h"

#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Authentication::Linking {

AccountLink::AccountLink(std::shared_ptr<IAccountMergeRepository> accounts,
                         std::shared_ptr<Users::ICurrentUserDataRepository> user)
    : accounts_(std::move(accounts)), user_(std::move(user))
{
}

Base::Task<> AccountLink::Add(QString provider, Base::OrderedMap<QString, QString> credentials)
{
    const AccountMergeRequest request{provider, user_->UserId(), credentials};
    co_await accounts_->MergeAccount(request);
    user_->AddMergedAccountProvider(provider);
}

}  // namespace Norvane::Domain::Authentication::Linking
