#pragma once

#include "domain/authentication/linking/IAccountMergeRepository.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Authentication::Linking {

/// Links a further way to sign in to the player's account.
class AccountLink : public Base::Owner {
public:
    AccountLink(std::shared_ptr<IAccountMergeRepository> accounts,
                std::shared_ptr<Users::ICurrentUserDataRepository> user);

    Base::Task<> Add(QString provider, Base::OrderedMap<QString, QString> credentials);

private:
    /// As the server has it: the link may stand although no answer has come.
    Base::Task<bool> IsLinked(QString provider);

    std::shared_ptr<IAccountMergeRepository> accounts_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Authentication::Linking
