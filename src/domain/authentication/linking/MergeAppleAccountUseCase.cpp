/*
 * Asks the player for his Apple account and links it to the one he is signed in to.
 */
#include "domain/authentication/linking/MergeAppleAccountUseCase.h"

#include "domain/authentication/LoginProviders.h"

namespace Norvane::Domain::Authentication::Linking {

Base::Task<> MergeAppleAccountUseCase::Execute(MergeAppleAccountCommand)
{
    // If he cancels, the exception leaves from here and no link is attempted.
    const auto user = co_await apple_->GetAppleCredentials();
    const Base::OrderedMap<QString, QString> credentials{{QStringLiteral("appleId"), user.appleId},
                                                         {QStringLiteral("authorizationCode"), user.authorizationCode}};
    co_await link_->Add(Provider::apple, credentials);
}

}  // namespace Norvane::Domain::Authentication::Linking
