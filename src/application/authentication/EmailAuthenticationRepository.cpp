/*
 * Covers accounts with email and password: login, registration and the two steps for a forgotten
 * password, each as one post of form fields to the backend. The methods share no state; the token
 * for the second step comes with the request and is not remembered from the first. Only Login
 * reads a response, the others just finish or fail with the task of their post.
 */
#include "application/authentication/EmailAuthenticationRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/log/Log.h"

namespace Norvane::Application::Authentication {

using Fields = BestHttp::BestHttpRepository::Fields;

Base::Task<EmailAuthenticationRepository::EmailLoginResponse> EmailAuthenticationRepository::Login(
    EmailLoginRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to log in (email): ") + request.email);
    const Fields fields{{QStringLiteral("email"), request.email}, {QStringLiteral("password"), request.password}};
    return repository_->Post<EmailLoginResponse>(QStringLiteral("/auth/login/email"), {}, fields);
}

Base::Task<> EmailAuthenticationRepository::Register(EmailRegistrationRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to register (email): ") + request.email);
    const Fields fields{{QStringLiteral("email"), request.email},
                        {QStringLiteral("password"), request.password},
                        {QStringLiteral("avatar"), request.avatar},
                        {QStringLiteral("lang"), request.lang},
                        {QStringLiteral("affiliateId"), request.affiliateId},
                        {QStringLiteral("referralId"), request.referralId},
                        {QStringLiteral("ctoken"), QStringLiteral("")}};
    return repository_->Post(QStringLiteral("/auth/register/email"), {}, fields);
}

// What the form holds tells the server which of the two is meant.

Base::Task<> EmailAuthenticationRepository::PasswordReset(EmailPasswordResetRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to reset password for (email): ") + request.email);
    // The address alone, without a password, makes this the first step; adding a token or password
    // here would blur the difference from NewPassword.
    const Fields fields{{QStringLiteral("email"), request.email}};
    return repository_->Post(QStringLiteral("/auth/forgottenPassword"), {}, fields);
}

Base::Task<> EmailAuthenticationRepository::NewPassword(EmailNewPasswordRequest request)
{
    Base::Log::Info(QStringLiteral("Trying to set new password"));
    // The email is not sent in this step, so the token is all that the form offers to tell whose
    // password is to change.
    const Fields fields{{QStringLiteral("token"), request.token}, {QStringLiteral("password"), request.password}};
    return repository_->Post(QStringLiteral("/auth/forgottenPassword"), {}, fields);
}

}  // namespace Norvane::Application::Authentication
