/*
 * Watches the stream of sessions and, when an empty one arrives, tells the services in turn to log
 * out or to clear their data. The constructor only subscribes, and Say does the work. Code that
 * ends a session therefore needs no call to this class.
 */
#include "domain/authentication/logout/Farewell.h"

#include "base/log/Log.h"
#include "domain/abtest/IABTestRepository.h"
#include "domain/ads/IAdsService.h"
#include "domain/analytics/IConsentManagerService.h"
#include "domain/authentication/IFacebookService.h"
#include "domain/authentication/IPlayGamesService.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/overlay/IOverlayManagerService.h"
#include "domain/support/IHelpshiftService.h"

#include <functional>

namespace Norvane::Domain::Authentication::Logout {

Farewell::Farewell(std::shared_ptr<Sessions::ISessionService> sessions, std::shared_ptr<IFacebookService> facebook,
                   std::shared_ptr<IPlayGamesService> google, std::shared_ptr<Support::IHelpshiftService> support,
                   std::shared_ptr<Ads::IAdsService> ads, std::shared_ptr<ABTest::IABTestRepository> tests,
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
    // The stream first delivers the session as it stands at the time of subscribing, and Skip(1)
    // drops that one. Starting signed out thus clears nothing. If the values are a session and
    // then none, the first is skipped and the second runs Say.
    Own(sessions->Session().Skip(1).SafeSubscribe([this](const auto& session) {
        if (!session)
            Say();
    }));
}

void Farewell::Say()
{
    // The steps run one after another in the order of this array. Another service that must forget
    // the player gets its own entry here, so that its failure stays apart from the rest.
    const std::function<void()> steps[] = {
        [this] { google_->LogOut(); },       [this] { facebook_->LogOut(); },
        [this] { support_->LogOut(); },      [this] { tests_->SetGameParamsEnabled(false); },
        [this] { ads_->Clear(); },           [this] { tooltips_->ClearNotifications(); },
        [this] { overlays_->ClearQueue(); }, [this] { consent_->ClearLocalData(); }};
    for (const auto& step : steps) {
        try {
            step();
        } catch (...) {  // the others must forget him all the same
            Base::Log::Exception(std::current_exception());
        }
    }
}

}  // namespace Norvane::Domain::Authentication::Logout
