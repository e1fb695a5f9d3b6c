/*
 * Obtains an Apple credential, with as little asking as possible. LogIn takes the quick way for a
 * player whom Apple still knows and the full login otherwise; if that fails, GetAppleCredentials
 * tries the full login once more.
 */
#include "infrastructure/authentication/AppleService.h"

#include "base/log/Log.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

#include <QUuid>

namespace Norvane::Infrastructure::Authentication {

AppleService::AppleService(std::shared_ptr<IAppleSignInSdk> sdk,
                           std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessions)
    : sdk_(std::move(sdk)), sessions_(std::move(sessions))
{
}

Base::Task<AppleService::AppleIdCredential> AppleService::GetAppleCredentials()
{
    std::optional<AppleCredential> credential;
    // Carries the failure out of the handler, since co_await is not allowed inside a catch block.
    bool hasFailed = false;
    try {
        credential = co_await LogIn();
    } catch (const Base::Exception& error) {
        Base::Log::Info(QStringLiteral("Apple asks the player once more: ") + error.Message());
        hasFailed = true;
    }
    try {
        if (hasFailed)
            credential = co_await sdk_->LoginWithAppleId();
    } catch (const AppleSignInException& error) {
        // Turned into the domain's own exception, so that callers can tell a player's refusal from
        // a real failure.
        if (error.Code == AppleSignInException::cancelled)
            throw Domain::Communication::Exceptions::AuthorizationCancelledException();
        throw;
    }
    if (!credential)
        throw Base::ApplicationException(QStringLiteral("what the device remembers is no Apple ID"));
    co_return AppleIdCredential{credential->user, credential->givenName, credential->familyName, credential->email,
                                QString::fromUtf8(credential->authorizationCode)};
}

Base::Task<std::optional<AppleCredential>> AppleService::LogIn()
{
    // A session id that is no UUID gives a null QUuid. Apple is then not asked about it, and the
    // full login follows.
    const QUuid userId(sessions_->GetSession().userId);
    const bool isKnown = !userId.isNull() && co_await IsKnown(userId.toString(QUuid::WithoutBraces));
    if (isKnown)
        co_return co_await sdk_->QuickLogin();
    co_return co_await sdk_->LoginWithAppleId();
}

Base::Task<bool> AppleService::IsKnown(QString userId)
{
    using State = IAppleSignInSdk::CredentialState;
    const State state = co_await sdk_->GetCredentialState(userId);
    // A transferred account counts as known too; any other state leads to the full login.
    co_return state == State::Authorized || state == State::Transferred;
}

}  // namespace Norvane::Infrastructure::Authentication
