/*
 * Turns Facebook sign-in and registration into form posts to the backend. Both methods log the
 * user id, gather the request into ordered fields and hand back the task of BestHttpRepository, so
 * failures reach whoever awaits it.
 */
#include "application/authentication/FacebookAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"

namespace Norvane::Application::Authentication {

using Fields = BestHttp::BestHttpRepository::Fields;

Base::Task<FacebookAuthenticationRepository::LoginResponse> FacebookAuthenticationRepository::Login(
    LoginRequest request)
{
    // Just the user id is logged; the access token must stay out of the log.
    Base::Log::Info(QStringLiteral("Trying to log in (facebook): ") + request.fbUserId);
    const Fields fields{{QStringLiteral("fbUserId"), request.fbUserId},
                        {QStringLiteral("accessToken"), request.accessToken}};
    return repository_->Post<LoginResponse>(QStringLiteral("/auth/login/facebook"), {}, fields);
}

Base::Task<> FacebookAuthenticationRepository::Register(RegistrationRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to register (facebook): ") + request.fbUserId);
    const Fields fields{{QStringLiteral("fbUserId"), request.fbUserId},
                        {QStringLiteral("accessToken"), request.accessToken},
                        {QStringLiteral("lang"), request.lang},
                        {QStringLiteral("affiliateId"), request.affiliateId},
                        {QStringLiteral("referralId"), request.referralId}};
    // Without a record type, Post waits for success and drops the body, so registering yields no
    // session here.
    return repository_->Post(QStringLiteral("/auth/register/facebook"), {}, fields);
}

}  // namespace Norvane::Application::Authentication
