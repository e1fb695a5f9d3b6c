#pragma once

#include "domain/profile/Wallet.h"
#include "domain/store/StoreTabs.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/rewards/RewardAnimationSettings.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Widgets {

class RewardAnimationService;

/// One currency of the signed-in player's wallet. It tells what was spent, and leads to the store.
class BaseBalance : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, balanceAmountText, SetBalanceAmountText)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, balanceButton, SetBalanceButton)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void EnableBalanceButton(bool isEnabled) { balanceButton()->SetEnable(isEnabled); }
    /// Where rewards and pads land.
    QQuickItem* GetBalanceAmountTextPos() const { return balanceAmountText(); }

protected:
    virtual int AmountIn(const Domain::Profile::Wallet& wallet) const = 0;
    virtual ParticlesType Currency() const = 0;
    virtual void OnBalanceButtonClicked() = 0;

    /// The name of the modal that is open, if any.
    QString OpenModal() const;
    /// With the click that is heard only when something happens.
    void GoToStore(Domain::Store::StoreTabs tab);

private:
    void OnWalletChanged(const Domain::Profile::Wallet& wallet);
    void SetAmount(int previous, int current);

    std::shared_ptr<Domain::Main::IMetagameNavigator> metagameNavigator_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository_;
    std::shared_ptr<RewardAnimationService> rewardAnimationService_;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Audio::AudioService> audio_;
    int balance_ = 0;
};

/// The chips. `ChipsPurse` draws it.
class MyBalance : public BaseBalance {
    Q_OBJECT

public:
    using BaseBalance::BaseBalance;

protected:
    int AmountIn(const Domain::Profile::Wallet& wallet) const override { return wallet.chips; }
    ParticlesType Currency() const override { return ParticlesType::Coin; }
    void OnBalanceButtonClicked() override;
};

/// The skippies, for players who have them. `SkippiesPurse` draws it.
class SkippiesBalance : public BaseBalance {
    Q_OBJECT

public:
    using BaseBalance::BaseBalance;

    void Construct(Base::Scope& scope) override;

    /// In the store itself, which then turns to the skippies.
    Q_SIGNAL void onSkippiesBalanceClicked();

protected:
    int AmountIn(const Domain::Profile::Wallet& wallet) const override { return wallet.skippies; }
    ParticlesType Currency() const override { return ParticlesType::Skippies; }
    void OnBalanceButtonClicked() override;
};

}  // namespace Norvane::UI::Widgets
