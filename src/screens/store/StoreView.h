#pragma once

#include "screens/store/Cashier.h"
#include "ui/navigation/View.h"
#include "ui/widgets/balance/BaseBalance.h"
#include "ui/widgets/tabs/TabSelector.h"

namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Store {

/// The store with its tabs, under the player's balances. `Store` draws it.
class StoreView : public Navigation::View {
    Q_OBJECT
    /// The tab that is shown. A payload may show one that the strip does not have.
    NORVANE_VALUE(int, tab, SetTab)
    /// The category that the first tab has yet to scroll to, if any.
    NORVANE_VALUE(QString, category, SetCategory)
    /// What was bought is being celebrated.
    NORVANE_VALUE(bool, isCelebrating, SetIsCelebrating)
    NORVANE_SETTING(Norvane::UI::Widgets::TabSelector*, tabSelector, SetTabSelector)
    NORVANE_SETTING(Norvane::UI::Widgets::MyBalance*, myBalance, SetMyBalance)
    NORVANE_SETTING(QQuickItem*, purchaseAnimationContainer, SetPurchaseAnimationContainer)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;

    Q_INVOKABLE void SelectSkippiesTab()
    {
        tabSelector()->SelectTab(static_cast<int>(Domain::Store::StoreTabs::Skippies));
    }
    Q_INVOKABLE void OnCategoryShown() { SetCategory({}); }
    /// The donations have come into view.
    Q_INVOKABLE void SendDonateStoreOpenEvent();

private:
    void ShowPurchaseAnimation(const Domain::Store::StoreProduct& product);
    /// Offers do not come over the explanation of the stamp card.
    void SendStoreOpenEvent(bool isCardExplained);

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<QmlHost> host_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Analytics::IBrazeService> engagement_;
    std::shared_ptr<Domain::Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Domain::Analytics::IFirebaseAnalyticsRepository> firebase_;
    int celebrations_ = 0;
};

}  // namespace Norvane::UI::Store
