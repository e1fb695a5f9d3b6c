/*
 * Fills the three SDK interfaces for a platform that has none of them. Each class says that it is
 * not there, does nothing on a sign-out where it has one, and answers requests for a token or
 * credential with a failed task from NoAnswer. Services built on these interfaces can thus hold an
 * SDK object without checking for null.
 */
#pragma once

#include "infrastructure/authentication/IAppleSignInSdk.h"
#include "infrastructure/authentication/IFacebookSdk.h"
#include "infrastructure/authentication/IGoogleSignInSdk.h"

namespace Norvane::Infrastructure::Authentication {

// Nobody else knows the players of this platform.

template <class Answer>
Base::Task<Answer> NoAnswer()
{
    // The task has failed before it is returned, so whoever awaits it gets the exception and
    // cannot hang.
    const Base::TaskCompletionSource<Answer> source;
    source.TrySetException(Base::ApplicationException(QStringLiteral("this platform has no such sign-in")));
    return source.GetTask();
}

class NoGoogleSignIn : public IGoogleSignInSdk {
public:
    bool IsThere() const override { return false; }
    Base::Task<QString> GetIdToken(QString) override { return NoAnswer<QString>(); }
    void SignOut() override {}
};

class NoFacebook : public IFacebookSdk {
public:
    bool IsThere() const override { return false; }
    bool IsInitialized() const override { return false; }
    // Completes without an error, yet IsInitialized stays false afterwards.
    Base::Task<> Initialize() override { return Base::CompletedTask(); }
    void ActivateApp() override {}
    bool IsLoggedIn() const override { return false; }
    Base::Task<std::optional<FacebookToken>> LogIn(QStringList) override
    {
        // Fails instead of giving an empty optional, which would mean that the player declined.
        return NoAnswer<std::optional<FacebookToken>>();
    }
    Base::Task<std::optional<FacebookToken>> RefreshAccessToken() override
    {
        return NoAnswer<std::optional<FacebookToken>>();
    }
    void LogOut() override {}
};

class NoAppleSignIn : public IAppleSignInSdk {
public:
    bool IsThere() const override { return false; }
    Base::Task<CredentialState> GetCredentialState(QString) override { return NoAnswer<CredentialState>(); }
    Base::Task<std::optional<AppleCredential>> QuickLogin() override
    {
        // An empty optional would mean that the device has no Apple ID for him, so this fails
        // instead.
        return NoAnswer<std::optional<AppleCredential>>();
    }
    Base::Task<AppleCredential> LoginWithAppleId() override { return NoAnswer<AppleCredential>(); }
};

}  // namespace Norvane::Infrastructure::Authentication
