/*
 * Queues the bonus screen as an overlay when there is a bonus to claim. The claim is checked
 * twice: when it is offered and when its turn in the queue comes.
 */
#include "screens/home/RegistrationCalendar.h"

#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/overlay/OverlayAction.h"

namespace Norvane::UI::Home {

using Domain::Services::Overlay::OverlayAction;

RegistrationCalendar::RegistrationCalendar(std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> bonus,
                                           std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
                                           std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays)
    : bonus_(std::move(bonus)), navigator_(std::move(navigator)), overlays_(std::move(overlays))
{
}

void RegistrationCalendar::OfferIfClaimable()
{
    // An offer refused here leaves the flag unset, so a later call can still make it.
    if (isOffered_ || !bonus_->IsBonusClaimable())
        return;
    isOffered_ = true;
    // The action shares the bonus and the navigator, so it does not need this calendar to be
    // alive.
    overlays_->AddAction(std::make_shared<OverlayAction>(
        [bonus = bonus_, navigator = navigator_] {  // he may have taken the gift meanwhile
            return bonus->IsBonusClaimable() ? navigator->GoToRegAdventBonusView() : Base::CompletedTask();
        },
        QStringLiteral("RegAdventBonus")));
}

}  // namespace Norvane::UI::Home
