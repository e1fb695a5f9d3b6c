// Services of others. Those that this build does without are quiet.

#include "application/ads/AdsRepository.h"
#include "composition/Feature.h"
#include "infrastructure/ads/NoAdsDebugMenu.h"
#include "infrastructure/analytics/NoAnalytics.h"
#include "infrastructure/device/UrlService.h"
#include "infrastructure/support/NoSupportDesk.h"
#include "screens/advertisements/HouseAds.h"
#include "screens/advertisements/HouseFilmView.h"

#include <QQmlEngine>

namespace Norvane::Composition {

const RegisteredFeature outsideServices({
    .types = [] { qmlRegisterType<UI::Advertisements::HouseFilmView>("Norvane", 1, 0, "HouseFilmView"); },
    .application =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Services::IUrlService, Infrastructure::Device::UrlService>();
            scope.Bind<UI::Advertisements::HouseAds>().As<Domain::Ads::IAdsClient, Domain::Ads::IAdsService>();
            scope.BindTo<Domain::Ads::IAdsRepository, Application::Ads::AdsRepository>();
            scope.BindTo<Domain::Ads::IAdsDebugMenu, Infrastructure::Ads::NoAdsDebugMenu>();
            scope.BindTo<Domain::Analytics::IAnalyticsService, Infrastructure::Analytics::NoAnalytics>();
            scope.Bind<Infrastructure::Analytics::NoAttribution>()
                .As<Domain::Analytics::IAttributionService, Domain::Analytics::IFirebaseAnalyticsRepository>();
            scope.Bind<Infrastructure::Analytics::NoEngagement>()
                .As<Domain::Analytics::IBrazeService, Domain::Analytics::IPromoOffers,
                    Domain::Analytics::IConsentManagerService>();
            scope.Bind<Infrastructure::Support::NoSupportDesk>()
                .As<Domain::Support::IHelpshiftService, Domain::Support::ShowFAQUseCase,
                    Domain::Support::ShowWhatsNewFAQUseCase>();
        },
});

}  // namespace Norvane::Composition
