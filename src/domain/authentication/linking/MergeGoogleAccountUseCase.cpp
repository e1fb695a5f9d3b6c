/*
 * Asks the player for his Google account and links it to the one he is signed in to.
 */
#include "domain/authentication/linking/MergeGoogleAccountUseCase.h"

#include "domain/authentication/LoginProviders.h"

namespace Norvane::Domain::Authentication::Linking {

Base::Task<> MergeGoogleAccountUseCase::Execute(MergeGoogleAccountCommand)
{
    const auto user = co_await google_->GetPlayGamesUser();
    // The token goes alone, as PlayGamesUser has no user id to send with it.
    const Base::OrderedMap<QString, QString> credentials{{QStringLiteral("accessToken"), user.accessToken}};
    co_await link_->Add(Provider::google, credentials);
}

}  // namespace Norvane::Domain::Authentication::Linking
