/*
 * Logs in and registers with an Apple identity by posting form fields to the backend. Login
 * returns the response read from the answer, while Register returns a task without a value, so a
 * caller that needs a login response has to call Login as well. Neither method waits; both hand
 * the task of the post to the caller.
 */
#include "application/authentication/AppleAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"

namespace Norvane::Application::Authentication {

using Fields = BestHttp::BestHttpRepository::Fields;

Base::Task<AppleAuthenticationRepository::LoginResponse> AppleAuthenticationRepository::Login(LoginRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to log in (apple): ") + request.appleId);
    const Fields fields{{QStringLiteral("appleId"), request.appleId},
                        {QStringLiteral("authorizationCode"), request.authorizationCode}};
    return repository_->Post<LoginResponse>(QStringLiteral("/auth/login/apple"), {}, fields);
}

Base::Task<> AppleAuthenticationRepository::Register(RegistrationRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to register (apple)"));
    const Fields fields{{QStringLiteral("appleId"), request.appleId},
                        {QStringLiteral("authorizationCode"), request.authorizationCode},
                        {QStringLiteral("firstName"), request.firstName},
                        {QStringLiteral("lastName"), request.lastName},
                        {QStringLiteral("email"), request.email},
                        {QStringLiteral("avatar"), avatars_->PickOne()},
                        {QStringLiteral("lang"), request.lang},
                        {QStringLiteral("affiliateId"), request.affiliateId},
                        {QStringLiteral("referralId"), request.referralId}};
    return repository_->Post(QStringLiteral("/auth/register/apple"), {}, fields);
}

}  // namespace Norvane::Application::Authentication
