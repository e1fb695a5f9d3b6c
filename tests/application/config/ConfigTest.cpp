/*
 * Checks which backend and developer tools a build gets, and how settings, texts and remote flags
 * come through failed requests. The HTTP test sends real requests to a CannedServer, which uses up
 * its answers in order, so the answers queued have to match the calls that follow. The remote
 * config test replaces the client and the network with fakes that it can switch between success
 * and failure.
 */
#include "application/TestSession.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/besthttp/CannedServer.h"
#include "application/config/DevelopmentToolsEnabler.h"
#include "application/config/HttpConfigRepository.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/firebaselib/FirebaseRemoteConfigRepository.h"
#include "application/firebaselib/IRemoteConfigClient.h"
#include "application/localization/LocalizationRepository.h"
#include "base/time/ManualClock.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/deviceinfoservice/IDeviceInfoService.h"
#include "domain/services/IReachability.h"
#include "domain/utils/TimeService.h"
#include "support/Await.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Config {
namespace {

using Domain::PersistentData::DeveloperSettingsPersistentRepository;
using Tests::Await;

TEST(ApplicationConfigTest, EveryBuildHasItsBackend)
{
    // Settings and assets are shared with the services built below, so the test changes them in
    // place and builds a new service after each change.
    const auto settings = std::make_shared<DeveloperSettingsPersistentRepository>(std::make_shared<Tests::NoFiles>());
    const auto assets = std::make_shared<ConfigAssets>(ConfigAssets::Packaged());
    EXPECT_FALSE(assets->productionConfig.baseUrl.isEmpty());
    // Staging has no config of its own and gets the production one.
    for (const auto& [environment, expected] :
         {std::pair("development", assets->developmentConfig), std::pair("qa", assets->qaConfig),
          std::pair("staging", assets->productionConfig)}) {
        assets->environmentConfig.environment = QString::fromUtf8(environment);
        EXPECT_EQ(ApplicationConfigService(settings, assets).Config().baseUrl, expected.baseUrl);
    }
    // An address set by the developer goes before that of the environment.
    settings->Data().BaseUrl = QStringLiteral("http://mine");
    // Neither of these replaces the socket address. It comes from the production config, because
    // the loop above ended with staging.
    for (const char* none : {"", "57"}) {
        settings->Data().SocketUrl = QString::fromUtf8(none);
        const ApplicationConfigService own(settings, assets);
        EXPECT_EQ(own.Config().baseUrl, u"http://mine");
        EXPECT_EQ(own.Config().socketUrl, assets->productionConfig.socketUrl);
    }
}

// A fixed identifier, so that the digest expected below stays the same.
struct Device : Domain::DeviceInfoService::IDeviceInfoService {
    QString GetDeviceIdentifier() override { return QStringLiteral("d3vice"); }
};

TEST(ApplicationConfigTest, PlayersFindNoSignInAmongTheDevelopersDevices)
{
    const auto assets = std::make_shared<ConfigAssets>();
    // The entry under test stands second in the list, so a check that looked at the first device
    // alone would miss it.
    const auto hasTools = [&](const char* environment, const QString& listed) {
        assets->environmentConfig.environment = QString::fromUtf8(environment);
        assets->developerTools.productionDevices = {QStringLiteral("another"), listed};
        const auto settings =
            std::make_shared<DeveloperSettingsPersistentRepository>(std::make_shared<Tests::NoFiles>());
        return DevelopmentToolsEnabler(std::make_shared<ApplicationConfigService>(settings, assets),
                                       std::make_shared<Device>())
            .AreEnabled();
    };
    // Only this digest opens the tools in production. The plain identifier in the list does not,
    // so the list that is shipped needn't name the devices.
    const QString sha256 = QStringLiteral("9d80a025bd37787fc2484ca94d224fa34e5bfb519615a5bc5dd2c912e8a21b49");
    // On qa the list plays no part: the tools are there though no entry fits.
    EXPECT_TRUE(hasTools("qa", {}));
    EXPECT_FALSE(hasTools("production", {}));
    EXPECT_FALSE(hasTools("production", QStringLiteral("d3vice")));
    EXPECT_TRUE(hasTools("production", sha256));
}

TEST(HttpConfigRepositoryTest, KeepsTheLastGoodAnswer)
{
    Tests::CannedServer server;
    const auto http = std::make_shared<BestHttp::BestHttpRepository>(
        Tests::ConfigFor(server.Address()), std::make_shared<Tests::TestSession>(),
        std::make_shared<Exceptions::ApplicationExceptionFactory>(),
        std::make_shared<Exceptions::DomainExceptionFactory>(),
        std::make_shared<Domain::Utils::TimeService>(std::make_shared<Base::ManualClock>()));
    const auto config = std::make_shared<HttpConfigRepository>(http);
    // One good answer and three bad ones: an empty body, which is no JSON, an array where an
    // object is expected, and an error status.
    server.Answer("200 OK", R"({"platform": {"languages": {"default": "en", "list": ["en", "fr"]}}})");
    server.Answer("200 OK");
    server.Answer("200 OK", "[]");
    server.Answer("500 No");
    Await(config->GetConfig({}));
    EXPECT_THROW(Await(config->GetConfig({})), Base::JsonException);
    EXPECT_THROW(Await(config->GetConfig({})), Base::JsonException);
    EXPECT_ANY_THROW(Await(config->GetConfig({})));
    // None of the three failures may touch what the first answer brought, so the default language
    // is still "en".
    EXPECT_EQ(config->Platform().languages.defaultLanguage, u"en");

    // The texts are given the config repository that has already learned the languages "en" and
    // "fr".
    Localization::LocalizationRepository texts(http, config);
    server.Answer("200 OK", R"({"DOMINO": {"MATCH_END": {"WIN": "Gagné"}}})");
    server.Answer("200 OK", "{}");
    const Base::JsonValue french = Await(texts.GetLocalizations({QStringLiteral("FR"), {}})).value;
    EXPECT_EQ(french.Get()["DOMINO"]["MATCH_END"]["WIN"], "Gagné");
    // The language goes into the path as the caller wrote it, in capitals, although the config
    // lists "fr".
    EXPECT_TRUE(server.requests.last().startsWith("GET /v1/localizations/FR HTTP"));
    // German is not among the listed languages and the queued answer is an empty object; the
    // caller gets NotFoundException and no empty set of texts.
    EXPECT_THROW(Await(texts.GetLocalizations({QStringLiteral("de"), {}})),
                 Domain::Authentication::Exceptions::NotFoundException);
}

// A client in memory. SetDefaults replaces all values, and a fetch that succeeds then lays one
// more over them, so the defaults have to be set first for both to be seen.
struct Flags : FirebaseLib::IRemoteConfigClient {
    Base::Task<> SetDefaults(Values defaults) override
    {
        values = std::move(defaults);
        return Base::CompletedTask();
    }
    Base::Task<> FetchAndActivate() override
    {
        if (fails)
            throw Base::ConnectionException();
        // Spaces and capitals are there on purpose: the repository has to split at the comma, trim
        // and lower the case to arrive at "old phone" and "brick".
        values[QStringLiteral("exclude_devices_list_for_ads")] = Base::ToJson(QStringLiteral(" Old Phone ,BRICK"));
        co_return;
    }
    Base::JsonValue GetValue(const QString& key) const override { return values.Get(key); }
    Values values;
    bool fails = false;
};

struct Network : Domain::Services::IReachability {
    bool IsReachable() const override { return isReachable; }
    bool isReachable = false;
};

TEST(RemoteConfigTest, TheFirstSuccessHoldsForTheRun)
{
    const auto flags = std::make_shared<Flags>();
    const auto network = std::make_shared<Network>();
    const auto config = Tests::ConfigFor(QStringLiteral("http://host"));
    FirebaseLib::FirebaseRemoteConfigRepository repository(config, flags, network);
    // Without a network the caller gets an exception of its own kind, distinct from that of a
    // failed fetch.
    EXPECT_THROW(repository.GetRemoteConfig().Result(),
                 Domain::Communication::Exceptions::InternetNotAvailableException);
    network->isReachable = true;
    const auto response = repository.GetRemoteConfig().Result();
    // The fake fetch never sets this key, so its presence shows that the repository handed its
    // defaults to the client.
    EXPECT_TRUE(flags->values.Contains(QStringLiteral("app_version_dev")));
    EXPECT_TRUE(response.bannerEnabled);
    EXPECT_EQ(response.excludeDevicesList, (std::vector{QStringLiteral("old phone"), QStringLiteral("brick")}));
    // The client would now throw, yet the call succeeds, because one success is enough for this
    // repository.
    flags->fails = true;
    EXPECT_NO_THROW(repository.GetRemoteConfig().Result());

    // A new repository has no success to fall back on. The ConnectionException of the client
    // reaches the caller as FetchRemoteConfigException.
    FirebaseLib::FirebaseRemoteConfigRepository unlucky(config, flags, network);
    EXPECT_THROW(unlucky.GetRemoteConfig().Result(), Domain::Communication::Exceptions::FetchRemoteConfigException);
    flags->fails = false;
    // A failure isn't kept: the same repository tries again and succeeds.
    EXPECT_NO_THROW(unlucky.GetRemoteConfig().Result());
}

}  // namespace
}  // namespace Norvane::Application::Config
