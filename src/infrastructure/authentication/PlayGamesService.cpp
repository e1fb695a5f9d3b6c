/*
 * Fetches a Google ID token for the backend and hands it on as the user's access token. A player
 * who chooses no account becomes a cancelled authorization, and other failures pass through as
 * they are. Logging out reaches the SDK only after GetPlayGamesUser has been called on this
 * object.
 */
#include "infrastructure/authentication/PlayGamesService.h"

#include "base/log/Log.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "infrastructure/BuildKeys.h"

namespace Norvane::Infrastructure::Authentication {

namespace {

/// He has closed the list of accounts, or there was none to choose.
bool HasChosenNone(const QString& failure)
{
    // Compares the whole message, so a word with anything added to it counts as a real failure.
    return failure == u"android.credentials.GetCredentialException.TYPE_USER_CANCELED" ||
           failure == u"android.credentials.GetCredentialException.TYPE_NO_CREDENTIAL";
}

}  // namespace

PlayGamesService::PlayGamesService(std::shared_ptr<IGoogleSignInSdk> sdk, std::shared_ptr<BuildKeys> keys)
    : sdk_(std::move(sdk)), keys_(std::move(keys))
{
}

bool PlayGamesService::IsAvailable() const { return sdk_->IsThere() && !keys_->googleServerClientId.isEmpty(); }

Base::Task<PlayGamesService::PlayGamesUser> PlayGamesService::GetPlayGamesUser()
{
    // Set before the wait, so that LogOut signs out even if the request is still open or has
    // failed.
    hasAsked_ = true;
    PlayGamesUser user;
    try {
        user.accessToken = co_await sdk_->GetIdToken(keys_->googleServerClientId);
    } catch (const Base::Exception& error) {
        if (HasChosenNone(error.Message()))
            throw Domain::Communication::Exceptions::AuthorizationCancelledException();
        throw;
    }
    co_return user;
}

void PlayGamesService::LogOut()
{
    if (!hasAsked_)
        return;
    try {
        sdk_->SignOut();
    } catch (const Base::Exception& error) {
        // A failed sign-out is only logged, so it does not stop whatever else the caller does to
        // log out.
        Base::Log::Warning(QStringLiteral("Google still knows the player: ") + error.Message());
    }
}

}  // namespace Norvane::Infrastructure::Authentication
