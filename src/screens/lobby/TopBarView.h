/*
 * Shows the player's avatar, experience and balance at the top of the lobby, with buttons around
 * them. The child widgets come in through settings, while the services and the view model are held
 * in the shared pointers below. The inherited constructors take none of these, so the pointers are
 * null until Construct has been given its scope, and nothing may use them earlier.
 */
#pragma once

#include "screens/lobby/CashbackButton.h"
#include "screens/lobby/RegAdventBonusButton.h"
#include "ui/widgets/avatar/Avatar.h"
#include "ui/widgets/indicators/XpIcon.h"
#include "ui/widgets/text/LocalizedTMP.h"

namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::Notifications {
class ITooltipNotificationService;
}

namespace Norvane::UI::Lobby {

// Held only through a shared pointer, so the name is enough here, and those who include the view
// need not include the streams as well.
class TopBarViewModel;

/// Who the player is, what he owns, and the ways to his money and letters. Coins fly to its balance.
class TopBarView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(int, unclaimedAchievements, SetUnclaimedAchievements)
    NORVANE_VALUE(int, unreadNotifications, SetUnreadNotifications)
    /// A film to watch for chips.
    NORVANE_VALUE(bool, hasVideoBonus, SetHasVideoBonus)
    NORVANE_SETTING(Norvane::UI::Widgets::Avatar*, avatar, SetAvatar)
    NORVANE_SETTING(Norvane::UI::Widgets::XpIcon*, xpIcon, SetXpIcon)
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, coinsText, SetCoinsText)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, balanceButton, SetBalanceButton)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, buyCoinsButton, SetBuyCoinsButton)
    NORVANE_SETTING(Norvane::UI::Widgets::ButtonExt*, inboxButton, SetInboxButton)
    NORVANE_SETTING(Norvane::UI::Lobby::CashbackButton*, cashbackButton, SetCashbackButton)
    NORVANE_SETTING(Norvane::UI::Lobby::RegAdventBonusButton*, regAdventBonusButton, SetRegAdventBonusButton)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    void ConnectButtons(Base::Scope& scope);
    void ShowCoins(int coins);
    void ShowXpBooster(bool isActive);

    std::shared_ptr<TopBarViewModel> vm_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Notifications::ITooltipNotificationService> tooltips_;
    std::shared_ptr<Base::Clock> clock_;
    // Empty until a first balance is set, so that an unknown balance is not taken for a balance of
    // 0.
    std::optional<int> coins_;
    Base::Disposable xpShine_;
};

}  // namespace Norvane::UI::Lobby
