/*
 * Runs the guest sign-in from DeviceLoginUseCase down to the HTTP requests, against a canned
 * server. A login with the device id comes first; if the server does not know the device, a
 * registration and a second login follow. Then the session starts, the user's data is fetched, and
 * the navigator and the analytics are told. Answers have to be queued in the order of the
 * requests. Server, session, user and journal outlive a sign-in, so one test can sign in several
 * times.
 */
#include "application/FixedConfig.h"
#include "application/TestSession.h"
#include "application/authentication/DeviceAuthenticationRepository.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/besthttp/CannedServer.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/localization/LocalizationService.h"
#include "base/time/ManualClock.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/authentication/IAuthenticationNavigator.h"
#include "domain/authentication/login/DeviceLoginUseCase.h"
#include "domain/localization/ILocalizationRepository.h"
#include "domain/users/ExpiredOrWrongTokenException.h"
#include "domain/users/FakeCurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "support/Await.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Authentication {
namespace {

using Domain::Authentication::Login::DeviceLoginUseCase;
using Domain::Authentication::Login::GameEntry;

/// Everybody whom a sign-in tells of itself writes it down here.
struct Journal : Domain::Authentication::IAuthenticationNavigator,
                 Domain::Analytics::IAttributionService,
                 Domain::Analytics::IFirebaseAnalyticsRepository,
                 Domain::DeviceInfoService::IDeviceInfoService,
                 Domain::Localization::ILocalizationRepository {
    Base::Task<> GoToMain() override
    {
        told << QStringLiteral("main scene");
        return Base::CompletedTask();
    }
    Base::Task<> GoToLogin(bool) override { return Base::CompletedTask(); }
    Base::Task<> GoToEmailLogin() override { return Base::CompletedTask(); }
    Base::Task<> GoToEmailRegistration() override { return Base::CompletedTask(); }
    Base::Task<> GoToEmailPasswordReset() override { return Base::CompletedTask(); }
    Base::Task<> GoToEmailNewPassword(QString) override { return Base::CompletedTask(); }
    void SetUserId(const QString& id) override { told << id; }
    void SendEvent(const QString& name, const QVariantMap&) override { told << name; }
    QString AcquisitionChannel() const override { return {}; }
    QString AffiliateId() const override { return QStringLiteral("a1"); }
    // Empty and not null; the registration form then carries "referralId=" with nothing after it.
    QString ReferralId() const override { return QStringLiteral(""); }
    Base::Observable<QString> OnForwardTo() const override { return {}; }
    Base::Observable<QString> OnForgottenPassword() const override { return {}; }
    QString GetDeviceIdentifier() override { return QStringLiteral("d3vice"); }
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest) override
    {
        return Base::CompletedTask(LocalizationsResponse());
    }
    // One list serves all the roles, so that the order between scene changes and analytics calls
    // can be checked too.
    QStringList told;
};

struct Player : Domain::Users::FakeCurrentUserDataRepository {
    Base::Task<> FetchAllUserData() override
    {
        // The hook runs before the fake's own work, so a hook that throws stands for a failed
        // fetch.
        fetch();
        return FakeCurrentUserDataRepository::FetchAllUserData();
    }
    std::function<void()> fetch = [] {};
};

struct GuestTest : testing::Test {
    GuestTest()
    {
        // The journal gets this id through SetUserId, which is why it shows up among the things
        // told.
        user->analytics.OnNext({{}, QStringLiteral("counted as 7"), 0});
        // The language chosen here reaches the server as lang=fr in the registration.
        localization->SetLanguage(QStringLiteral("fr")).Forget();
    }

    /// The ways of the requests so far.
    QStringList Asked() const
    {
        QStringList ways;
        // A request line has method, path and protocol with spaces between them, so the second
        // piece is the path, such as /v1/auth/login/mobile.
        for (const QByteArray& request : server.requests)
            ways << QString::fromUtf8(request.split(' ').value(1));
        return ways;
    }

    // Each call builds a new repository, use case and game entry around the fixture's session,
    // user and journal, much as a restart of the program would. A failed task gives false and its
    // reason is dropped, so tests tell failures apart by the requests and the session.
    bool SignIn(const QString& secret = QStringLiteral("s3cret"))
    {
        const auto http = std::make_shared<BestHttp::BestHttpRepository>(
            Tests::ConfigFor(server.Address(), secret), session,
            std::make_shared<Exceptions::ApplicationExceptionFactory>(),
            std::make_shared<Exceptions::DomainExceptionFactory>(),
            std::make_shared<Domain::Utils::TimeService>(std::make_shared<Base::ManualClock>()));
        const auto config = std::make_shared<Tests::FixedConfig>();
        // With one avatar in the list the random choice can only be pirate.png, which the expected
        // form relies on.
        config->response.platform.defaultAvatarsList = {QStringLiteral("pirate.png")};
        const auto avatars =
            std::make_shared<Domain::Authentication::DefaultAvatars>(config, std::make_shared<Base::Random>(1));
        const auto accounts =
            std::make_shared<DeviceAuthenticationRepository>(http, Tests::ConfigFor(server.Address(), secret), avatars);
        const auto entry = std::make_shared<GameEntry>(session, user, journal, localization, journal, journal);
        DeviceLoginUseCase login(accounts, journal, entry);
        const Base::Task<> task = login.Execute({});
        // The HTTP answers come in through the event loop, so it has to run until the task ends.
        Tests::Await([&task] { return task.IsCompleted(); });
        return !task.IsFaulted();
    }

    Tests::CannedServer server;
    std::shared_ptr<Tests::TestSession> session = std::make_shared<Tests::TestSession>();
    std::shared_ptr<Player> user = std::make_shared<Player>();
    std::shared_ptr<Journal> journal = std::make_shared<Journal>();
    std::shared_ptr<Domain::Localization::ILocalizationService> localization =
        std::make_shared<Localization::LocalizationService>(journal, [](const QString&) {});
};

TEST_F(GuestTest, GetsAnAccountOnTheFirstDayOnly)
{
    // The code notFound in the body, not the status 404 alone, leads to a registration; the next
    // test sends a bare 404 and sees no second request.
    server.Answer("404 Not Found", R"({"code":"notFound"})");
    // The token of the registration is not taken over: the session ends up with t0ken from the
    // second login.
    server.Answer("200 OK", R"({"token":{"token":"unused","country":"","username":"Guest"}})");
    server.Answer("200 OK", R"({"token":"t0ken"})");
    EXPECT_TRUE(SignIn());
    EXPECT_EQ(Asked(), QStringList({QStringLiteral("/v1/auth/login/mobile"), QStringLiteral("/v1/auth/register/mobile"),
                                    QStringLiteral("/v1/auth/login/mobile")}));
    EXPECT_TRUE(server.requests[1].endsWith(
        "\r\n\r\nmobileId=d3vice&avatar=pirate.png&lang=fr&affiliateId=a1&referralId=&ctoken="));
    EXPECT_TRUE(server.requests[1].contains("vnk-sig: "));
    EXPECT_EQ(session->GetSession().token.value, u"t0ken");
    // The main scene comes first, and each of the two registration events follows a user id.
    EXPECT_EQ(journal->told, QStringList({QStringLiteral("main scene"), QStringLiteral("counted as 7"),
                                          QStringLiteral("af_complete_registration"), QStringLiteral("counted as 7"),
                                          QStringLiteral("register")}));

    journal->told.clear();
    server.Answer("200 OK", R"({"token":"t0ken"})");
    EXPECT_TRUE(SignIn());
    // Three requests of the first sign-in and one login now make 4, so a known device is not
    // registered again.
    EXPECT_EQ(server.requests.size(), 4);
    EXPECT_EQ(journal->told, QStringList(QStringLiteral("main scene")));
}

TEST_F(GuestTest, StaysSignedInUnlessTheServerRefusesHim)
{
    // A server that does not know the way does not say that it does not know the player.
    server.Answer("404 Not Found");
    EXPECT_FALSE(SignIn());
    EXPECT_EQ(server.requests.size(), 1);

    server.Answer("200 OK", R"({"token":"t0ken"})");
    // The login succeeds and the fetch fails for a general reason: the sign-in counts as failed,
    // but the session stays.
    user->fetch = [] { throw Base::ApplicationException(QStringLiteral("no data")); };
    EXPECT_FALSE(SignIn());
    EXPECT_EQ(session->GetSession().token.value, u"t0ken");
    server.Answer("200 OK", R"({"token":"t0ken"})");
    // This exception says that the token itself is refused, so here the session has to end.
    user->fetch = [] { throw Domain::Users::ExpiredOrWrongTokenException(QStringLiteral("expiredOrWrongToken")); };
    EXPECT_FALSE(SignIn());
    EXPECT_THROW(session->GetSession(), Domain::Authentication::Sessions::NoSessionFoundException);

    // Without a secret nothing can be signed, and nothing is sent.
    server.Answer("404 Not Found", R"({"code":"notFound"})");
    // The three sign-ins above sent one login each. The fourth request is the login of this one;
    // the registration that its notFound calls for does not go out.
    EXPECT_FALSE(SignIn({}));
    EXPECT_EQ(server.requests.size(), 4);
    EXPECT_EQ(journal->told, QStringList());
}

}  // namespace
}  // namespace Norvane::Application::Authentication
