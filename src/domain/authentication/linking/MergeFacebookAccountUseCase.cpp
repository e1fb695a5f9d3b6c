/*
 * Asks the player for his Facebook account and links it to the one he is signed in to.
 */
#include "domain/authentication/linking/MergeFacebookAccountUseCase.h"

#include "domain/authentication/LoginProviders.h"

namespace Norvane::Domain::Authentication::Linking {

Base::Task<> MergeFacebookAccountUseCase::Execute(MergeFacebookAccountCommand)
{
    const auto user = co_await facebook_->GetFacebookUser();
    // Id and token come from the same answer, so they belong to the same Facebook user.
    const Base::OrderedMap<QString, QString> credentials{{QStringLiteral("fbUserId"), user.userId},
                                                         {QStringLiteral("accessToken"), user.accessToken}};
    co_await link_->Add(Provider::facebook, credentials);
}

}  // namespace Norvane::Domain::Authentication::Linking
