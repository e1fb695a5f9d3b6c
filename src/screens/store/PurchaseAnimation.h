#pragma once

#include "base/tween/Tweens.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/store/StoreProduct.h"
#include "ui/core/Widget.h"
#include "ui/widgets/avatar/Avatar.h"

#include <QPointer>
#include <QVariant>

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::UI::Widgets {
class RewardAnimationService;
}

namespace Norvane::UI::Store {

/// Celebrates what was bought: the pack, its coins or skippies that stream out, and the gain at the balance. Given to
/// another player, it shows who gets it. `PurchaseShow` draws it. It goes by itself.
class PurchaseAnimation : public Widget {
    Q_OBJECT
    /// As on its card; see ProductLooks.h.
    NORVANE_VALUE(QVariantMap, product, SetProduct)
    NORVANE_VALUE(QString, amount, SetAmount)
    /// So many coins or skippies have set out; -1 before the first.
    NORVANE_VALUE(int, flying, SetFlying)
    NORVANE_VALUE(bool, canSkip, SetCanSkip)
    NORVANE_VALUE(double, alpha, SetAlpha)
    /// Who gets it; empty when the player has bought it for himself.
    NORVANE_VALUE(QString, receiver, SetReceiver)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)

public:
    explicit PurchaseAnimation(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// The gain shows at the balance of chips, or at that of skippies, which is found by itself.
    void Play(const Domain::Store::StoreProduct& product, QQuickItem* chipsBalance);
    void Play(const Domain::Store::StoreProduct& product, const Domain::GameSetup::Player::SimpleProfile& donatee);
    /// Ends it, at its end or before.
    Q_INVOKABLE void Hide();

    /// Once, when it has faded.
    Base::Observable<Base::Unit> OnDestroyed() const { return onDestroy_; }

private:
    void PlayFor(const Domain::Store::StoreProduct& product, double hold);
    void ShowGain(Domain::Items::ItemType type, int amount);
    Base::Tween Fade();

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Domain::Localization::ILocalizationService> texts_;
    std::shared_ptr<Widgets::RewardAnimationService> rewards_;
    Base::Sequence show_;
    QPointer<QQuickItem> chipsBalance_;
    bool isHiding_ = false;
    Base::Subject<> onDestroy_;
};

}  // namespace Norvane::UI::Store
