#pragma once

#include "base/time/Clock.h"
#include "domain/bonuses/RevealedPrize.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/widgets/balance/BaseBalance.h"

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Bonuses {

/// Three chests and what is in them.
struct Chests {
    int make = 0;
    int prize = 0;
    std::vector<int> all;  ///< what they can show, the prize among it
};

/// Lets the player find his prize in one of three chests, and claims it when its coins have landed.
class PrizeReveal : public Base::Owner {
public:
    PrizeReveal(Base::Scope& scope, std::shared_ptr<QmlHost> host, std::shared_ptr<Base::Clock> clock,
                std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications);

    /// The chests stand in the item, and their coins fly to the balance. False when the claim has failed; the player
    /// knows it then.
    Base::Task<bool> Show(Chests chests, std::shared_ptr<Domain::Bonuses::RevealedPrize> prize,
                          QPointer<QQuickItem> place, QPointer<Widgets::MyBalance> balance);

private:
    Base::Task<bool> Claim(Base::Task<> claim);

    Base::Scope& scope_;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
};

}  // namespace Norvane::UI::Bonuses
