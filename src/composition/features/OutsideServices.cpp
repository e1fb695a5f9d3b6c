// Services of others. Those that this build does without are quiet.

#include "composition/Feature.h"
#include "infrastructure/ads/NoAds.h"
#include "infrastructure/analytics/NoAnalytics.h"
#include "infrastructure/device/UrlService.h"

namespace Norvane::Composition {

const RegisteredFeature outsideServices({
    .application =
        [](Base::Scope& scope) {
            scope.BindTo<Domain::Services::IUrlService, Infrastructure::Device::UrlService>();
            scope.Bind<Infrastructure::Ads::NoAds>()
                .As<Domain::Ads::IAdsClient, Domain::Ads::IAdsService, Domain::Ads::IAdsRepository>();
            scope.BindTo<Domain::Analytics::IAnalyticsService, Infrastructure::Analytics::NoAnalytics>();
            scope.Bind<Infrastructure::Analytics::NoAttribution>()
                .As<Domain::Analytics::IAttributionService, Domain::Analytics::IFirebaseAnalyticsRepository>();
        },
});

}  // namespace Norvane::Composition
