/*
 * Passes the signed-in player's identity to analytics, advertising, support, attribution and push
 * services once his data have been fetched. Introduce reads the latest profile and analytics
 * identity and makes the plain calls itself. The calls that must be awaited in order sit in
 * TellAnalytics, which is started and left to run, as is the device's registration. So Introduce
 * returns without waiting for either.
 */
#include "domain/main/Introduction.h"

#include "domain/ads/IAdsClient.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/notifications/DeviceRegistration.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/support/IHelpshiftService.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Main {

Introduction::Introduction(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                           std::shared_ptr<Localization::ILocalizationService> localization,
                           std::shared_ptr<Analytics::IAnalyticsService> analytics,
                           std::shared_ptr<Analytics::IBrazeService> braze,
                           std::shared_ptr<Analytics::IAttributionService> attribution,
                           std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase,
                           std::shared_ptr<Ads::IAdsClient> ads, std::shared_ptr<Support::IHelpshiftService> support,
                           std::shared_ptr<Notifications::IPushNotificationService> push,
                           std::shared_ptr<Notifications::DeviceRegistration> registration)
    : user_(std::move(user)),
      localization_(std::move(localization)),
      analytics_(std::move(analytics)),
      braze_(std::move(braze)),
      attribution_(std::move(attribution)),
      firebase_(std::move(firebase)),
      ads_(std::move(ads)),
      support_(std::move(support)),
      push_(std::move(push)),
      registration_(std::move(registration))
{
}

void Introduction::Introduce()
{
    // Latest gives what is already known and fetches nothing. If either half is missing, no
    // service is told anything.
    const auto profile = user_->Profile().Latest();
    const auto identity = user_->Analytics().Latest();
    if (!profile || !identity)
        return;
    // Two ids are in play: the analytics identity goes to advertising, attribution and Firebase,
    // while support gets the profile's own id and name. They are not to be swapped.
    const QString analyticsId = identity->userId;
    TellAnalytics(analyticsId).Forget();
    ads_->Init(analyticsId);
    support_->Init(profile->id, profile->username.currentUsername, localization_->GetCurrentLanguageIso2());
    attribution_->SetUserId(analyticsId);
    attribution_->SendEvent(QStringLiteral("af_login"));
    firebase_->SetUserId(analyticsId);
    firebase_->SendEvent(QStringLiteral("login"));
    // Permission is looked up here, not asked for. Without it the device is not registered on this
    // run.
    if (push_->IsPermissionGranted())
        registration_->Register().Forget();
}

// The id comes by value because the task is not awaited: it may still run when Introduce and its
// local string are gone. An exception at one step ends the task, and the events after it are not
// sent.
Base::Task<> Introduction::TellAnalytics(QString analyticsId)
{
    co_await braze_->SetUserId(analyticsId);  // the lobby's first events are his already
    // Awaited before the first event goes to the same service.
    co_await analytics_->Init();
    // The channel goes out in capitals, so "organic" would be reported as "ORGANIC".
    QVariantMap parameters{{QStringLiteral("acquisitionChannel"), attribution_->AcquisitionChannel().toUpper()}};
    co_await analytics_->SendEvent(QStringLiteral("clientDevice"), parameters);
    co_await braze_->SendEvent(QStringLiteral("AppStarted"));
    co_await braze_->SendEvent(QStringLiteral("AppStarted2"));
}

}  // namespace Norvane::Domain::Main
