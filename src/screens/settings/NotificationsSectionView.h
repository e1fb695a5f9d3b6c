#pragma once

#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "screens/settings/ServerSwitches.h"

namespace Norvane::UI::Settings {

/// What the player wants to be told of: by push messages, which the server sends, and by this device itself.
/// `NotificationsSection` draws it.
class NotificationsSectionView : public Widget {
    Q_OBJECT
    /// There are duels.
    NORVANE_VALUE(bool, isDuelEnabled, SetIsDuelEnabled)
    // The server's.
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, likesToggle, SetLikesToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, friendRequestsToggle, SetFriendRequestsToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, privateChatToggle, SetPrivateChatToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, duelPushNotificationToggle, SetDuelPushNotificationToggle)
    // This device's.
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, duelTopBarNotificationToggle, SetDuelTopBarNotificationToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, bonusesToggle, SetBonusesToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, dailyChallengesToggle, SetDailyChallengesToggle)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    using Kind = bool Domain::Profile::PushNotificationSettings::*;
    using Stored = Base::ReactiveProperty<bool> Domain::PersistentData::MainSettingsData::*;

    /// The switch shows the first of them, and changes all.
    void BindServer(Widgets::ToggleExt& toggle, std::vector<Kind> kinds);
    /// The reminders follow what is stored.
    void BindDevice(Widgets::ToggleExt& toggle, Stored wanted);

    std::shared_ptr<ServerSwitches> switches_;
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings_;
};

}  // namespace Norvane::UI::Settings
