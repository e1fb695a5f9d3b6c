#pragma once

#include "domain/membership/IMembershipRepository.h"
#include "domain/store/GetStoreProductsUseCase.h"
#include "ui/navigation/View.h"
#include "ui/widgets/avatar/Avatar.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Membership {

/// What the VIP club offers: an invitation for those who are not in it, and a welcome for who has just come. `VipPopup`
/// draws it.
class VipPopupView : public Navigation::View {
    Q_OBJECT
    /// He can only extend his membership.
    NORVANE_VALUE(bool, isVip, SetIsVip)
    /// He has joined just now.
    NORVANE_VALUE(bool, isWelcome, SetIsWelcome)
    /// How long the store's membership lasts; 0 until that is known.
    NORVANE_VALUE(int, offerDays, SetOfferDays)
    /// On a welcome they are ticked off one after the other.
    NORVANE_VALUE(int, tickedBenefits, SetTickedBenefits)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)

public:
    static constexpr int benefits = 5;

    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Leave() override;
    /// Whoever is invited finds the membership in the store.
    Q_INVOKABLE void Continue();

private:
    Base::Task<> LoadOffer(std::shared_ptr<Domain::Store::GetStoreProductsUseCase> products);
    Base::Task<> Welcome();

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
};

}  // namespace Norvane::UI::Membership
