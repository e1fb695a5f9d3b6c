#pragma once

#include <memory>

namespace Norvane::Domain::Bonuses {
class IRegAdventBonusRepository;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Services::Overlay {
class IOverlayManagerService;
}

namespace Norvane::UI::Home {

/// Puts the gifts of a new player's first days before him: once, and not again each time that he comes home.
class RegistrationCalendar {
public:
    RegistrationCalendar(std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> bonus,
                         std::shared_ptr<Domain::Main::IMetagameNavigator> navigator,
                         std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays);

    void OfferIfClaimable();

private:
    std::shared_ptr<Domain::Bonuses::IRegAdventBonusRepository> bonus_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::Overlay::IOverlayManagerService> overlays_;
    bool isOffered_ = false;
};

}  // namespace Norvane::UI::Home
