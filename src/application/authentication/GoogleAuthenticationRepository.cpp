/*
 * Sends Google sign-in and registration to the backend as form posts. No user id is sent, just the
 * access token, and both methods return the HTTP repository's task without awaiting it, so its
 * errors surface at the caller's co_await.
 */
#include "application/authentication/GoogleAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"

namespace Norvane::Application::Authentication {

using Fields = BestHttp::BestHttpRepository::Fields;

Base::Task<GoogleAuthenticationRepository::LoginResponse> GoogleAuthenticationRepository::Login(LoginRequest request)
{
    // No request value goes into this line, as the access token is a credential.
    Base::Log::Info(QStringLiteral("Trying to log in (Play Games)"));
    const Fields fields{{QStringLiteral("accessToken"), request.accessToken}};
    return repository_->Post<LoginResponse>(QStringLiteral("/auth/login/google"), {}, fields);
}

Base::Task<> GoogleAuthenticationRepository::Register(RegistrationRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to register (Play Games)"));
    const Fields fields{{QStringLiteral("accessToken"), request.accessToken},
                        {QStringLiteral("lang"), request.lang},
                        {QStringLiteral("affiliateId"), request.affiliateId},
                        {QStringLiteral("referralId"), request.referralId}};
    return repository_->Post(QStringLiteral("/auth/register/google"), {}, fields);
}

}  // namespace Norvane::Application::Authentication
