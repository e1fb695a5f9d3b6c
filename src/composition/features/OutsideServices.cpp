// Services of others. Those that this platform is not connected to are quiet.

#include "application/ads/AdsRepository.h"
#include "application/analytics/AnalyticsService.h"
#include "application/config/ApplicationConfigService.h"
#include "application/sentry/SentryClient.h"
#include "application/sentry/SentryRuntimeConfigService.h"
#include "application/support/HelpshiftRepository.h"
#include "composition/Feature.h"
#include "domain/support/HelpshiftService.h"
#include "domain/support/SendFeedbackUseCase.h"
#include "domain/support/ShowFAQ.h"
#include "infrastructure/BuildKeys.h"
#include "infrastructure/ads/AdsClient.h"
#include "infrastructure/ads/NoAdsDebugMenu.h"
#include "infrastructure/analytics/AppsflyerAttributionService.h"
#include "infrastructure/analytics/ConsentManagerService.h"
#include "infrastructure/analytics/FirebaseAnalyticsRepository.h"
#include "infrastructure/analytics/QuietSdks.h"
#include "infrastructure/device/UrlService.h"
#include "infrastructure/support/NoSupportDesk.h"
#include "screens/advertisements/HouseAdNetwork.h"
#include "screens/advertisements/HouseFilmView.h"
#include "screens/engagement/ConsentQuestion.h"
#include "screens/engagement/EngagementBanners.h"
#include "ui/core/RegisterType.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::Composition {

using namespace Domain;
using namespace Infrastructure;

namespace {

// Gathers the values that the outside services need from the build's configuration. They are given
// by position, so their order must match BuildKeys. The first is true just for the exact text
// "production"; "development", for example, gives false.
std::shared_ptr<BuildKeys> KeysOf(Base::Scope& scope)
{
    const auto build = scope.Resolve<Application::Config::ApplicationConfigService>();
    return std::make_shared<BuildKeys>(BuildKeys{build->Environment() == u"production", build->Config().appflyerId,
                                                 build->Config().googleServerClientId});
}

// Joins the client to whichever ISentrySdk is bound, through a callback, so the client itself need
// not know the SDK. The lambda holds the shared pointer by value and so keeps the SDK alive for as
// long as the callback exists.
std::shared_ptr<Application::Sentry::SentryClient> MakeSentryClient(Base::Scope& scope)
{
    Application::Sentry::SentryOptions options;
    // Has to come before the client is made, since the client is constructed from these options
    // and would otherwise be given the defaults.
    scope.Resolve<Application::Sentry::SentryRuntimeConfiguration>()->Configure(options);
    const auto sdk = scope.Resolve<Domain::Sentry::ISentrySdk>();
    return std::make_shared<Application::Sentry::SentryClient>(
        options, [sdk](const Domain::Sentry::SentryEvent& event) { sdk->Send(event); });
}

// The first Resolve is there for its effect alone and its result is dropped. Without it the client
// would wait until something else asked for it, as nothing below passes it on.
std::shared_ptr<Application::Sentry::SentryRuntimeConfigService> MakeSentryConfigService(Base::Scope& scope)
{
    scope.Resolve<Application::Sentry::SentryClient>();  // reports from now on
    const auto navigation = scope.Resolve<UI::Navigation::NavigationService>();
    // C++ does not fix the order in which these arguments are evaluated, so the resolves among
    // them must not count on one another. What has to come first, such as the client, stands in a
    // statement of its own above.
    return std::make_shared<Application::Sentry::SentryRuntimeConfigService>(
        scope.Resolve<Application::Sentry::SentryRuntimeConfiguration>(),
        scope.Resolve<Services::AppLifecycleService>(), scope.Resolve<Application::BestHttp::BestHttpRepository>(),
        scope.Resolve<Application::Config::ApplicationConfigService>(),
        scope.Resolve<Users::ICurrentUserDataRepository>(), [navigation] {
            // Looked up anew at each call, so the name follows the player from screen to screen.
            // Before a first view is shown there may be no controller, and the name is then an
            // empty string.
            const auto current = navigation->CurrentViewController();
            return current ? current->ControllerName() : QString();
        });
}

}  // namespace

// The SDKs and the classes built on them are bound separately, so a service can keep its full
// logic while the SDK beneath it is a quiet one. Connecting a real SDK means changing the binding
// of its interface, not the code that calls it.
const RegisteredFeature outsideServices({
    .types = [] { UI::RegisterType<UI::Advertisements::HouseFilmView>("HouseFilmView"); },
    .application =
        [](Base::Scope& scope) {
            scope.BindTo<Services::IUrlService, Device::UrlService>();
            // The function is handed over, not called. It runs when the keys are made, so the
            // configuration need not be ready while the bindings are still being listed.
            scope.Bind<BuildKeys>(KeysOf);

            scope.BindTo<Domain::Ads::IAdNetwork, UI::Advertisements::HouseAdNetwork>();
            scope.Bind<Infrastructure::Ads::AdFlags>();
            scope.Bind<Infrastructure::Ads::AppLovinAdsService>().As<Domain::Ads::IAdsService>();
            scope.BindTo<Domain::Ads::IAdsRepository, Application::Ads::AdsRepository>();
            scope.BindTo<Domain::Ads::IAdsDebugMenu, Infrastructure::Ads::NoAdsDebugMenu>();

            scope.BindTo<Infrastructure::Analytics::IFirebaseSdk, Infrastructure::Analytics::QuietFirebase>();
            // Analytics events and crash reports share this one class, so a change to it touches
            // callers of both interfaces.
            scope.Bind<Infrastructure::Analytics::FirebaseAnalyticsRepository>()
                .As<Domain::Analytics::IFirebaseAnalyticsRepository, Domain::Analytics::ICrashReports>();
            scope.BindTo<Infrastructure::Analytics::IAttributionSdk, Infrastructure::Analytics::QuietAttribution>();
            scope.Bind<Infrastructure::Analytics::AppsflyerAttributionService>()
                .As<Domain::Analytics::IAttributionService>();
            scope.BindTo<Domain::Analytics::IBrazeSdk, Infrastructure::Analytics::QuietEngagement>();
            scope.BindTo<Domain::Analytics::IGameServices, Infrastructure::Analytics::QuietGameServices>();
            scope.BindTo<Infrastructure::Analytics::IConsentPlatform, Infrastructure::Analytics::QuietConsent>();
            scope.BindTo<Domain::Analytics::IConsentManagerService, Infrastructure::Analytics::ConsentManagerService>();

            scope.BindTo<Domain::Sentry::ISentrySdk, Infrastructure::Analytics::QuietErrorReports>();
            scope.Bind<Application::Sentry::SentryRuntimeConfiguration>();
            // MakeSentryClient needs the two bindings above: the SDK it sends to and the
            // configuration that fills its options.
            scope.Bind<Application::Sentry::SentryClient>(MakeSentryClient);

            scope.BindTo<Domain::Support::IHelpshiftSdk, Infrastructure::Support::NoSupportDesk>();
            scope.Bind<Domain::Support::HelpshiftService>().As<Domain::Support::IHelpshiftService>();
        },
    .player =
        [](Base::Scope& scope) {
            // The client is bound for the player, while the ad network, the flags and the ads
            // service above belong to the application and do not depend on who is signed in.
            scope.BindTo<Domain::Ads::IAdsClient, Infrastructure::Ads::AdsClient>();
            scope.BindTo<Domain::Analytics::IAnalyticsService, Application::Analytics::AnalyticsService>();
            // The promo offers are served by the same class that speaks to IBrazeSdk, which is
            // bound to QuietEngagement at the application stage.
            scope.Bind<Domain::Analytics::BrazeService>()
                .As<Domain::Analytics::IBrazeService, Domain::Analytics::IPromoOffers>();
            // AtStart matters twice here: making this service also runs the Resolve in its factory
            // that brings the SentryClient to life. If it were made on demand, both would wait for
            // the first caller.
            scope.Bind<Application::Sentry::SentryRuntimeConfigService>(MakeSentryConfigService)
                .As<Domain::Sentry::ISentryRuntimeConfigService>()
                .AtStart();
            scope.BindTo<Domain::Support::IHelpshiftRepository, Application::Support::HelpshiftRepository>();
            scope.Bind<Domain::Support::SendFeedbackUseCase>();
            scope.BindTo<Domain::Support::ShowFAQUseCase, Domain::Support::ShowFAQ>();
            scope.BindTo<Domain::Support::ShowWhatsNewFAQUseCase, Domain::Support::ShowWhatsNewFAQ>();
        },
    .scene =
        [](Base::Scope& scope) {
            // This and the next are bound per scene and marked AtStart, so neither waits for a
            // view to ask for it.
            scope.Bind<UI::Engagement::EngagementBanners>().AtStart();
            scope.Bind<UI::Engagement::ConsentQuestion>().AtStart();
        },
});

}  // namespace Norvane::Composition
