/*
 * Plays the Google, Facebook and Apple sign-ins for tests without any real SDK behind them. A
 * request first goes into the double's `calls` list, and then a replaceable function makes its
 * answer, which Answered wraps in a task that is already settled. A test therefore steers a
 * sign-in by assigning another function, and reads `calls` afterwards to see what was asked and in
 * what order. InstallSignInSdks puts one of each double into a scope under its interface, with the
 * build keys beside them.
 */
#pragma once

#include "base/injection/Scope.h"
#include "infrastructure/BuildKeys.h"
#include "infrastructure/authentication/IAppleSignInSdk.h"
#include "infrastructure/authentication/IFacebookSdk.h"
#include "infrastructure/authentication/IGoogleSignInSdk.h"

#include <functional>

namespace Norvane::Tests {

using namespace Infrastructure::Authentication;

// The sign-ins of others, which do what a test has written down, and keep a list of what they are asked.

template <class Answer>
Base::Task<Answer> Answered(const std::function<Answer()>& script)
{
    // The source is settled before its task is handed out, so whoever awaits it never waits for a
    // later event.
    const Base::TaskCompletionSource<Answer> source;
    try {
        source.TrySetResult(script());
    } catch (...) {
        // A script fails by throwing: the exception ends up in the task, and the caller meets it
        // on awaiting, not at the call itself.
        source.TrySetException(std::current_exception());
    }
    return source.GetTask();
}

struct GoogleScript : IGoogleSignInSdk {
    bool IsThere() const override { return true; }
    Base::Task<QString> GetIdToken(QString serverClientId) override
    {
        // Written down before the script runs, so the request stays in the list even when the
        // script throws.
        calls << serverClientId;
        return Answered(token);
    }
    void SignOut() override { calls << QStringLiteral("out"); }

    std::function<QString()> token = [] { return QStringLiteral("g00gle"); };
    QStringList calls;
};

struct FacebookScript : IFacebookSdk {
    using Token = std::optional<FacebookToken>;

    bool IsThere() const override { return true; }
    bool IsInitialized() const override { return isInitialized; }
    Base::Task<> Initialize() override
    {
        calls << QStringLiteral("init");
        isInitialized = true;
        return Base::CompletedTask();
    }
    void ActivateApp() override { calls << QStringLiteral("activate"); }
    bool IsLoggedIn() const override { return isLoggedIn; }
    Base::Task<Token> LogIn(QStringList readPermissions) override
    {
        // The permissions become one entry: "email" and "friends" are kept as "email+friends", and
        // an empty list as an empty string.
        calls << readPermissions.join(QLatin1Char('+'));
        return Answered(login);
    }
    Base::Task<Token> RefreshAccessToken() override
    {
        calls << QStringLiteral("refresh");
        return Answered(refreshed);
    }
    void LogOut() override { calls << QStringLiteral("out"); }

    // An empty optional is an answer without a token, not a failure; for a failure the script has
    // to throw.
    std::function<Token()> login = [] { return Token(); };
    std::function<Token()> refreshed = [] { return Token(); };
    bool isInitialized = false;
    // LogIn and LogOut leave this as it is, so a test that needs another answer sets it by hand.
    bool isLoggedIn = true;
    QStringList calls;
};

struct AppleScript : IAppleSignInSdk {
    bool IsThere() const override { return true; }
    Base::Task<CredentialState> GetCredentialState(QString userId) override
    {
        calls << userId;
        return Answered(state);
    }
    Base::Task<std::optional<AppleCredential>> QuickLogin() override
    {
        calls << QStringLiteral("quick");
        return Answered(quick);
    }
    Base::Task<AppleCredential> LoginWithAppleId() override
    {
        calls << QStringLiteral("sheet");
        return Answered(sheet);
    }

    std::function<CredentialState()> state = [] { return CredentialState::NotFound; };
    // The quick login and the sheet answer with different credentials, "known" and "asked", so a
    // test can tell from the result which of them was used.
    std::function<std::optional<AppleCredential>()> quick = [] { return AppleCredential{QStringLiteral("known")}; };
    std::function<AppleCredential()> sheet = [] { return AppleCredential{QStringLiteral("asked")}; };
    QStringList calls;
};

/// A device and a build that have all of them.
inline void InstallSignInSdks(Base::Scope& scope)
{
    scope.BindInstance<IGoogleSignInSdk>(std::make_shared<GoogleScript>());
    scope.BindInstance<IFacebookSdk>(std::make_shared<FacebookScript>());
    scope.BindInstance<IAppleSignInSdk>(std::make_shared<AppleScript>());
    // Only the Google client id is given; the other keys keep their defaults.
    scope.BindInstance(std::make_shared<Infrastructure::BuildKeys>(
        Infrastructure::BuildKeys{.googleServerClientId = QStringLiteral("ours")}));
}

}  // namespace Norvane::Tests
