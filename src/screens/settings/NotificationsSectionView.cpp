/*
 * Ties the notification switches to two stores. Construct resolves the services, decides whether
 * duels are offered, and then binds the switches: BindServer for push kinds, which go out as
 * commands through ServerSwitches, and BindDevice for those kept in the local settings. The
 * switches must be set before Construct runs, because it dereferences them.
 */
#include "screens/settings/NotificationsSectionView.h"

#include "base/injection/Scope.h"
#include "domain/config/IConfigRepository.h"

#include <algorithm>

namespace Norvane::UI::Settings {

using Domain::PersistentData::MainSettingsData;
using Domain::Profile::PushNotificationSettings;

void NotificationsSectionView::Construct(Base::Scope& scope)
{
    switches_ = scope.Resolve<ServerSwitches>();
    settings_ = scope.Resolve<Domain::PersistentData::MainSettingsPersistentRepository>();
    const auto& presets = scope.Resolve<Domain::Config::IConfigRepository>()->Content().matchmaking.pellworth.presets;
    // Duels count as enabled when at least one preset has the id "default"; an empty list of
    // presets gives false.
    SetIsDuelEnabled(
        std::any_of(presets.begin(), presets.end(), [](const auto& preset) { return preset.presetId == u"default"; }));

    BindServer(*likesToggle(), {&PushNotificationSettings::likesReceived});
    BindServer(*friendRequestsToggle(), {&PushNotificationSettings::friendRequestSent});
    // One switch for four kinds: it shows privateChatMessage, the first, and a tap sends the same
    // value for all four in one command.
    BindServer(
        *privateChatToggle(),
        {&PushNotificationSettings::privateChatMessage, &PushNotificationSettings::privateChatImageMessage,
         &PushNotificationSettings::privateChatVoiceMessage, &PushNotificationSettings::privateChatGameRoomMessage});
    BindServer(*duelPushNotificationToggle(), {&PushNotificationSettings::gameInviteSent});
    BindDevice(*duelTopBarNotificationToggle(), &MainSettingsData::DuelTopBarNotifications);
    BindDevice(*bonusesToggle(), &MainSettingsData::Bonuses);
    BindDevice(*dailyChallengesToggle(), &MainSettingsData::Challenges);
}

void NotificationsSectionView::BindServer(Widgets::ToggleExt& toggle, std::vector<Kind> kinds)
{
    // Takes the first kind, so kinds must not be empty. If the profile holds no push settings, a
    // default-constructed PushNotificationSettings supplies the value, so the switch gets a
    // definite state either way.
    const auto read = [shown = kinds.front()](const Domain::Profile::Settings& settings) {
        return std::optional(settings.pushNotificationsSettings.value_or(PushNotificationSettings()).*shown);
    };
    const auto change = [kinds](bool isOn) {
        Domain::Profile::UpdateSettingsCommand command;
        for (const Kind kind : kinds)
            command.pushSwitches.push_back({kind, isOn});
        return command;
    };
    // The view owns the subscription, so server updates stop reaching the switch when the view
    // lets go of what it owns.
    Own(switches_->Bind(toggle, read, change));
}

void NotificationsSectionView::BindDevice(Widgets::ToggleExt& toggle, Stored wanted)
{
    // The stored value is read once, here; afterwards data flows the other way, from a click into
    // the store.
    toggle.SetIsChecked((settings_->Data().*wanted).Value());
    connect(&toggle, &Widgets::ToggleExt::clicked, this,
            [this, &toggle, wanted] { settings_->Data().*wanted = toggle.isChecked(); });
}

}  // namespace Norvane::UI::Settings

#include "moc_NotificationsSectionView.cpp"
