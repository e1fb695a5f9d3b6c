#pragma once

#include "domain/store/GetNotEnoughCoinsProductUseCase.h"
#include "ui/navigation/View.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}
namespace Norvane::UI::Store {
class Cashier;
}

namespace Norvane::UI::Offers {

/// For a player who lacks chips for what he wants: a pack that is enough, and the way to all others. `NotEnoughCoins`
/// draws it.
class NotEnoughCoinsView : public Navigation::View {
    Q_OBJECT
    /// As on the store's cards; empty until there is one.
    NORVANE_VALUE(QVariantMap, product, SetProduct)
    NORVANE_VALUE(bool, isLeaving, SetIsLeaving)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override;

    Q_INVOKABLE void Buy() { BuyPack().Forget(); }
    Q_INVOKABLE void MoreOffers();

private:
    Base::Task<> Load();
    Base::Task<> BuyPack();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Store::GetNotEnoughCoinsProductUseCase> findPack_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Audio::AudioService> audio_;
    std::shared_ptr<Store::Cashier> cashier_;
    std::optional<Domain::Store::StoreProduct> pack_;
    int missingCoins_ = 0;
};

}  // namespace Norvane::UI::Offers
