#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "domain/bonuses/StampCard.h"
#include "ui/widgets/indicators/StampsContainer.h"

namespace Norvane::Domain::Bonuses {
class IStampCardRepository;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Popups {

/// Comes up from the screen's foot to show a purchase's stamp, and goes by itself. A full card can also be claimed in
/// the store or tapped away. `StampCardStrip` draws it.
class StampCardPopup : public Widget {
    Q_OBJECT
    NORVANE_VALUE(bool, isStampCardReady, SetIsStampCardReady)
    NORVANE_VALUE(bool, canClaim, SetCanClaim)
    NORVANE_VALUE(double, claimOpacity, SetClaimOpacity)
    /// How far it has come up, from 0 to 1.
    NORVANE_VALUE(double, rise, SetRise)
    NORVANE_SETTING(Norvane::UI::Widgets::StampsContainer*, stampsContainer, SetStampsContainer)

public:
    explicit StampCardPopup(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void Show();
    Q_INVOKABLE void Hide();
    Q_INVOKABLE void ClaimInStore();
    /// Once, when it has left the screen.
    Base::Observable<Base::Unit> OnDestroyed() const { return onDestroyed_; }

private:
    Base::Tween Move(double rise, double seconds);
    void ShowStamp();

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::Bonuses::IStampCardRepository> stampCardRepository_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    Base::Disposable stay_;
    bool isHiding_ = false;
    Base::Subject<> onDestroyed_;
};

}  // namespace Norvane::UI::Popups
