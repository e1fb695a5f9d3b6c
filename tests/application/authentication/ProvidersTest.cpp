/*
 * Checks how the Google, Facebook and Apple services turn the answers of their SDKs into a user, a
 * cancellation or an error. Scripted SDKs stand in for the real ones: a test sets the functions
 * that produce their answers, and each script notes the calls it gets in a list. The tests compare
 * both the outcome, put into words by EndOf, and that list, since an unwanted extra call can mean
 * an extra dialog for the player.
 */
#include "application/TestSession.h"
#include "base/log/Log.h"
#include "base/time/ManualClock.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "infrastructure/BuildKeys.h"
#include "infrastructure/authentication/AppleService.h"
#include "infrastructure/authentication/FacebookService.h"
#include "infrastructure/authentication/NoSignInSdks.h"
#include "infrastructure/authentication/PlayGamesService.h"
#include "support/SignInSdks.h"

#include <gtest/gtest.h>

namespace Norvane::Infrastructure::Authentication {
namespace {

using Domain::Communication::Exceptions::AuthorizationCancelledException;

/// What the player would call it: a name, "cancelled" or the complaint.
template <class User, class Name>
QString EndOf(const Base::Task<User>& task, Name name)
{
    // Result() rethrows what the task failed with. The cancellation is caught ahead of the general
    // exception, so that it is not reported with its message like a real failure.
    try {
        return name(task.Result());
    } catch (const AuthorizationCancelledException&) {
        return QStringLiteral("cancelled");
    } catch (const Base::Exception& error) {
        return error.Message();
    }
}

TEST(ProvidersTest, GoogleTellsWhoHasChosenNoAccount)
{
    const auto google = std::make_shared<Tests::GoogleScript>();
    const auto keys = std::make_shared<BuildKeys>();
    PlayGamesService service(google, keys);
    EXPECT_FALSE(service.IsAvailable()) << "Google does not know the backend";
    // The service shares the keys object with the test, so the change counts without a new
    // service.
    keys->googleServerClientId = QStringLiteral("ours");
    EXPECT_TRUE(service.IsAvailable());
    EXPECT_FALSE(PlayGamesService(std::make_shared<NoGoogleSignIn>(), keys).IsAvailable());
    // Nobody has signed in through this service yet, so the log-out must not reach the SDK.
    service.LogOut();
    EXPECT_TRUE(google->calls.isEmpty());

    const auto end = [&service] {
        return EndOf(service.GetPlayGamesUser(), [](const auto& user) { return user.accessToken; });
    };
    EXPECT_EQ(end(), u"g00gle");
    const QString type = QStringLiteral("android.credentials.GetCredentialException.");
    // Two failures of the credential dialog count as the player's own choice and become a
    // cancellation: closing it and having no account to choose. Any other message, such as "no
    // network", passes through as it is.
    for (const auto& [failure, expected] : {std::pair(type + QStringLiteral("TYPE_USER_CANCELED"), "cancelled"),
                                            std::pair(type + QStringLiteral("TYPE_NO_CREDENTIAL"), "cancelled"),
                                            std::pair(QStringLiteral("no network"), "no network")}) {
        // The copy in the capture list gives the structured binding a name of its own, as C++17
        // does not let a lambda capture the binding itself.
        google->token = [failure = failure]() -> QString { throw Base::ApplicationException(failure); };
        EXPECT_EQ(end(), QLatin1String(expected));
    }
    service.LogOut();
    // One successful sign-in and three failed ones pass the client id "ours" four times; the early
    // log-out has left no trace, the last one has.
    EXPECT_EQ(google->calls.join(u' '), u"ours ours ours ours out");
}

TEST(ProvidersTest, FacebookRefreshesAnExpiredTokenOnce)
{
    const auto clock = std::make_shared<Base::ManualClock>();
    const auto facebook = std::make_shared<Tests::FacebookScript>();
    FacebookService service(facebook, clock);
    service.Init();
    // The second Init() finds the SDK initialized and merely activates it again.
    service.Init();
    EXPECT_EQ(std::exchange(facebook->calls, {}).join(u' '), u"init activate activate");

    // The expiry is worked out when the SDK is asked: 60 lies a minute ahead, 0 is already expired
    // and -5 lies five seconds back.
    const auto token = [&clock](const char* text, int secondsLeft) {
        return [=]() -> Tests::FacebookScript::Token {
            return FacebookToken{QStringLiteral("anna"), QLatin1String(text),
                                 clock->DeviceTimeMs() + secondsLeft * 1000};
        };
    };
    const auto nothing = []() -> Tests::FacebookScript::Token { return {}; };
    const auto fails = []() -> Tests::FacebookScript::Token { throw Base::ApplicationException(); };
    struct Case {
        std::function<Tests::FacebookScript::Token()> login, refreshed;
        bool isLoggedIn;
        const char* end;
        const char* calls;
    };
    // A token with 60 s left is used without a refresh. An expired one is refreshed once, and the
    // outcome is taken even if it has expired as well, as "newer" with -5 shows. No token after
    // the refresh, a player who is not logged in and a login that fails all end as cancelled, the
    // last two without asking for a refresh.
    for (const Case& one :
         {Case{token("new", 60), fails, true, "anna new", "public_profile+email"},
          Case{token("old", 0), token("newer", -5), true, "anna newer", "public_profile+email refresh"},
          Case{nothing, nothing, true, "cancelled", "public_profile+email refresh"},
          Case{token("new", 60), fails, false, "cancelled", "public_profile+email"},
          Case{fails, fails, true, "cancelled", "public_profile+email"}}) {
        facebook->login = one.login;
        facebook->refreshed = one.refreshed;
        facebook->isLoggedIn = one.isLoggedIn;
        EXPECT_EQ(EndOf(service.GetFacebookUser(),
                        [](const auto& user) { return user.userId + QLatin1Char(' ') + user.accessToken; }),
                  QLatin1String(one.end));
        EXPECT_EQ(std::exchange(facebook->calls, {}).join(u' '), QLatin1String(one.calls));
    }
    service.LogOut();
    // Once the SDK reports nobody logged in, a second log-out is not passed on, so "out" appears
    // once.
    facebook->isLoggedIn = false;
    service.LogOut();
    EXPECT_EQ(std::exchange(facebook->calls, {}).join(u' '), u"out");

    // A sign-in has to make up for a missing start: it initializes and activates the SDK before it
    // asks for the login.
    facebook->isInitialized = false;
    service.GetFacebookUser().Forget();
    EXPECT_EQ(facebook->calls.join(u' '), u"init activate public_profile+email") << "the start has left it out";
}

TEST(ProvidersTest, AppleAsksOnlyWhomItDoesNotKnow)
{
    using State = IAppleSignInSdk::CredentialState;
    const auto cancels = []() -> AppleCredential {
        throw AppleSignInException(AppleSignInException::cancelled, QStringLiteral("not now"));
    };
    const auto breaks = []() -> AppleCredential { throw AppleSignInException(1000, QStringLiteral("broken")); };
    const auto answers = [] { return AppleCredential{QStringLiteral("asked")}; };
    const QString player = QStringLiteral("0f8fad5b-d9cb-469f-a165-70867728950e");
    struct Case {
        QString player;  ///< null when nobody is signed in
        State state;
        std::function<AppleCredential()> sheet;
        const char* end;
        QString calls;
    };
    const QString quick = player + QStringLiteral(" quick");
    const QString first = player + QStringLiteral(" sheet");
    const QString sheet = QStringLiteral("sheet");
    // With nobody signed in, the sheet opens at once. For a known player the state is asked first:
    // Authorized and Transferred lead to the quick way, whose answer is "known", while Revoked and
    // NotFound lead to the sheet. In the last case the sheet is cancelled and opens a second time,
    // whereas without a player one cancellation is final.
    for (const Case& one :
         {Case{{}, State::NotFound, answers, "asked", sheet}, Case{{}, State::NotFound, cancels, "cancelled", sheet},
          Case{{}, State::NotFound, breaks, "broken", sheet}, Case{player, State::Authorized, breaks, "known", quick},
          Case{player, State::Transferred, breaks, "known", quick},
          Case{player, State::Revoked, answers, "asked", first},
          Case{player, State::NotFound, cancels, "cancelled", first + QStringLiteral(" sheet")}}) {
        SCOPED_TRACE(one.calls.toStdString());
        const auto apple = std::make_shared<Tests::AppleScript>();
        const auto session = std::make_shared<Tests::TestSession>();
        // The session keeps the id in capitals but the expected calls have it in small letters, so
        // the service has to convert it before it asks Apple.
        if (!one.player.isNull())
            session->StartSession({{QStringLiteral("t0ken")}, one.player.toUpper()});
        apple->state = [&one] { return one.state; };
        apple->sheet = one.sheet;
        AppleService service(apple, session);
        EXPECT_EQ(EndOf(service.GetAppleCredentials(), [](const auto& credential) { return credential.appleId; }),
                  QLatin1String(one.end));
        EXPECT_EQ(apple->calls.join(u' '), one.calls);
    }
}

TEST(ProvidersTest, AppleTellsANameOnlyOnce)
{
    const auto apple = std::make_shared<Tests::AppleScript>();
    AppleService service(apple, std::make_shared<Tests::TestSession>());
    apple->sheet = [] {
        AppleCredential credential{QStringLiteral("a1")};
        // The code arrives as UTF-8 bytes; the non-ASCII letter would come out garbled if they
        // were read as Latin-1.
        credential.authorizationCode = "cöde";
        return credential;
    };
    const auto answer = service.GetAppleCredentials().Result();
    EXPECT_EQ(answer.authorizationCode, u"cöde");
    // The credential above sets neither names nor email, yet the answer must hold non-null strings
    // for them.
    EXPECT_FALSE(answer.firstName.isNull() || answer.lastName.isNull() || answer.email.isNull());
}

}  // namespace
}  // namespace Norvane::Infrastructure::Authentication
