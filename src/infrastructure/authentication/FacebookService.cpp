/*
 * Signs the player in through the Facebook SDK and passes on the user id and text of its token.
 * Init starts the SDK without waiting for it, and LogIn starts it itself if it is not ready by
 * then. GetFacebookUser turns both a missing token and a failure of the SDK into the same
 * cancelled authorization.
 */
#include "infrastructure/authentication/FacebookService.h"

#include "base/log/Log.h"
#include "base/time/Clock.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Infrastructure::Authentication {

FacebookService::FacebookService(std::shared_ptr<IFacebookSdk> sdk, std::shared_ptr<Base::Clock> clock)
    : sdk_(std::move(sdk)), clock_(std::move(clock))
{
}

void FacebookService::Init()
{
    if (IsAvailable())
        Initialize().Forget();
}

Base::Task<> FacebookService::Initialize()
{
    if (sdk_->IsInitialized()) {
        Base::Log::Info(QStringLiteral("Facebook Already initialized"));
    } else {
        co_await sdk_->Initialize();
        Base::Log::Info(QStringLiteral("Facebook finished initialization"));
    }
    // Stands outside the branches so that the start is counted even when the SDK was initialized
    // already.
    sdk_->ActivateApp();
}

Base::Task<FacebookService::FacebookUser> FacebookService::GetFacebookUser()
{
    std::optional<FacebookToken> token;
    try {
        token = co_await LogIn();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("Facebook does not let the player in: ") + error.Message());
    }
    if (!token)
        throw Domain::Communication::Exceptions::AuthorizationCancelledException();
    co_return FacebookUser{token->userId, token->text};
}

Base::Task<std::optional<FacebookToken>> FacebookService::LogIn()
{
    if (!sdk_->IsInitialized())  // a start that a link has led to the sign-in does without it
        co_await Initialize();
    const QStringList permissions{QStringLiteral("public_profile"), QStringLiteral("email")};
    const auto token = co_await sdk_->LogIn(permissions);
    if (!sdk_->IsLoggedIn())
        co_return std::nullopt;
    // The expiry itself counts as expired: at device time 5000 a token that ends at 5000 is
    // refreshed, one that ends at 5001 is used.
    if (token && token->expiresAt > clock_->DeviceTimeMs()) {
        Base::Log::Info(QStringLiteral("Facebook Logged successful"));
        co_return token;
    }
    Base::Log::Info(QStringLiteral("Facebook Login expired"));
    // Also reached when the SDK is logged in but gave no token. An exception from here is caught
    // and logged in GetFacebookUser.
    const auto refreshed = co_await sdk_->RefreshAccessToken();
    Base::Log::Info(QStringLiteral("Facebook access token refreshed"));
    co_return refreshed;
}

void FacebookService::LogOut()
{
    if (sdk_->IsLoggedIn())
        sdk_->LogOut();
}

}  // namespace Norvane::Infrastructure::Authentication
