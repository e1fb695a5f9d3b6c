#include "domain/authentication/logout/Farewell.h"

#include "domain/abtest/IABTestRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/analytics/IConsentManagerService.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/overlay/IOverlayManagerService.h"
#include "domain/support/IHelpshiftService.h"

namespace Norvane::Domain::Authentication::Logout {

Farewell::Farewell(std::shared_ptr<IFacebookService> facebook, std::shared_ptr<IPlayGamesService> google,
                   std::shared_ptr<Support::IHelpshiftService> support, std::shared_ptr<Ads::IAdsService> ads,
                   std::shared_ptr<ABTest::IABTestRepository> tests,
                   std::shared_ptr<Notifications::ITooltipNotificationService> tooltips,
                   std::shared_ptr<Services::Overlay::IOverlayManagerService> overlays,
                   std::shared_ptr<Analytics::IConsentManagerService> consent)
    : facebook_(std::move(facebook)),
      google_(std::move(google)),
      support_(std::move(support)),
      ads_(std::move(ads)),
      tests_(std::move(tests)),
      tooltips_(std::move(tooltips)),
      overlays_(std::move(overlays)),
      consent_(std::move(consent))
{
}

void Farewell::Say()
{
    google_->LogOut();
    facebook_->LogOut();
    support_->LogOut();
    tests_->SetGameParamsEnabled(false);
    ads_->Clear();
    tooltips_->ClearNotifications();
    overlays_->ClearQueue();
    consent_->ClearLocalData();
}

}  // namespace Norvane::Domain::Authentication::Logout
