/*
 * Links an address and a password to the signed-in account, both taken straight from the command.
 */
#include "domain/authentication/linking/MergeEmailAccountUseCase.h"

#include "domain/authentication/LoginProviders.h"

namespace Norvane::Domain::Authentication::Linking {

Base::Task<> MergeEmailAccountUseCase::Execute(MergeEmailAccountCommand command)
{
    // The link's own task is returned, so its failures reach the caller unchanged.
    return link_->Add(Provider::email,
                      {{QStringLiteral("email"), command.email}, {QStringLiteral("password"), command.password}});
}

}  // namespace Norvane::Domain::Authentication::Linking
