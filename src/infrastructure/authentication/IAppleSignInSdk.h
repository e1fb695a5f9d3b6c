#pragma once

#include "base/task/Task.h"

#include <QString>

#include <optional>

namespace Norvane::Infrastructure::Authentication {

struct AppleCredential {
    QString user;
    // Told at the first sign-in only.
    QString givenName = QStringLiteral("");
    QString familyName = QStringLiteral("");
    QString email = QStringLiteral("");
    QByteArray authorizationCode = {};
};

class AppleSignInException : public Base::ApplicationException {
public:
    static constexpr int cancelled = 1001;

    AppleSignInException(int code, const QString& localizedReason) : ApplicationException(localizedReason), Code(code)
    {
    }
    const int Code;
};

/// Signing in with Apple itself. Its failures are AppleSignInExceptions.
class IAppleSignInSdk {
public:
    enum class CredentialState { Authorized, Revoked, NotFound, Transferred };

    virtual ~IAppleSignInSdk() = default;
    /// False where there is none.
    virtual bool IsThere() const = 0;
    virtual Base::Task<CredentialState> GetCredentialState(QString userId) = 0;
    /// With what the device has of him already. Nothing when that is no Apple ID.
    virtual Base::Task<std::optional<AppleCredential>> QuickLogin() = 0;
    /// Asks for his name and address too.
    virtual Base::Task<AppleCredential> LoginWithAppleId() = 0;
};

}  // namespace Norvane::Infrastructure::Authentication
