/*
 * Declares the listener that clears player-bound data from several services at the end of a
 * session. It offers no method to call: building one starts it, and it has to stay alive for as
 * long as sign-outs are to be noticed. The services are only forward-declared, which shared_ptr
 * members allow, and the .cpp file includes the full definitions.
 */
#pragma once

#include "base/task/Owner.h"

#include <memory>

namespace Norvane::Domain {
namespace ABTest {
class IABTestRepository;
}
namespace Ads {
class IAdsService;
}
namespace Analytics {
class IConsentManagerService;
}
namespace Notifications {
class ITooltipNotificationService;
}
namespace Services::Overlay {
class IOverlayManagerService;
}
namespace Support {
class IHelpshiftService;
}
}  // namespace Norvane::Domain

namespace Norvane::Domain::Authentication {
class IFacebookService;
class IPlayGamesService;
namespace Sessions {
class ISessionService;
}
}  // namespace Norvane::Domain::Authentication

namespace Norvane::Domain::Authentication::Logout {

/// When a session ends, whoever has ended it, everything on the device that outlives the player's stay forgets him.
class Farewell : public Base::Owner {
public:
    // The session service is used only to subscribe and is not kept in a field of its own; the
    // other services are.
    Farewell(std::shared_ptr<Sessions::ISessionService> sessions, std::shared_ptr<IFacebookService> facebook,
             std::shared_ptr<IPlayGamesService> google, std::shared_ptr<Support::IHelpshiftService> support,
             std::shared_ptr<Ads::IAdsService> ads, std::shared_ptr<ABTest::IABTestRepository> tests,
             std::shared_ptr<Notifications::ITooltipNotificationService> tooltips,
             std::shared_ptr<Services::Overlay::IOverlayManagerService> overlays,
             std::shared_ptr<Analytics::IConsentManagerService> consent);

private:
    // Called by the subscription made in the constructor. What a step throws is logged and does
    // not reach the session stream.
    void Say();

    std::shared_ptr<IFacebookService> facebook_;
    std::shared_ptr<IPlayGamesService> google_;
    std::shared_ptr<Support::IHelpshiftService> support_;
    std::shared_ptr<Ads::IAdsService> ads_;
    std::shared_ptr<ABTest::IABTestRepository> tests_;
    std::shared_ptr<Notifications::ITooltipNotificationService> tooltips_;
    std::shared_ptr<Services::Overlay::IOverlayManagerService> overlays_;
    std::shared_ptr<Analytics::IConsentManagerService> consent_;
};

}  // namespace Norvane::Domain::Authentication::Logout
