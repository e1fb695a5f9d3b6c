/*
 * Schedules reminders on the device and words them again when the language changes.
 * ScheduleNotification drops what the player has switched off and fixes the moment of firing;
 * HandOver has the factory make the words, picks a channel by the time of day and passes it all to
 * the device. What was handed over is kept in reminders_, from which SayAnew repeats those still
 * scheduled, at their old time but in the new language.
 */
#include "application/notifications/PushNotificationService.h"

#include "base/log/Log.h"
#include "base/time/Clock.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Application::Notifications {

using namespace Domain::Notifications;

namespace {

/// The first takes the reminders; servers name the others in what they push.
const std::vector<NotificationChannel>& Channels()
{
    // The order matters: ChannelAt takes the first for the day and the last for the night, so a
    // further channel belongs between them.
    static const std::vector<NotificationChannel> channels = {
        {QStringLiteral("notification_all_id"), QStringLiteral("Notifications")},
        {QStringLiteral("LikeRecieved"), QStringLiteral("Likes")},
        {QStringLiteral("GiftSent"), QStringLiteral("Gifts")},
        {QStringLiteral("FriendRequestSent"), QStringLiteral("Friend requests")},
        {QStringLiteral("FriendRequestAccepted"), QStringLiteral("Friend request accepted")},
        {QStringLiteral("FbInvitationAccepted"), QStringLiteral("Facebook invitation accepted")},
        {QStringLiteral("FbInvitationLevelUp"), QStringLiteral("Facebook invitation level up")},
        {QStringLiteral("GameInviteSent"), QStringLiteral("Game Invites")},
        {QStringLiteral("AdminBonusReceived"), QStringLiteral("Admin Bonus")},
        {QStringLiteral("CloseFriendOnline"), QStringLiteral("Close Friend Online")},
        {QStringLiteral("TournamentInviteSent"), QStringLiteral("Tournament Invite")},
        {QStringLiteral("PromoTournamentInviteSent"), QStringLiteral("Promo Tournament Invite")},
        {QStringLiteral("PrivateChatMessage"), QStringLiteral("Private Messages")},
        {QStringLiteral("DailyBonus"), QStringLiteral("Daily Bonus")},
        {QStringLiteral("notification_mute_id"), QStringLiteral("Notification Channel"), true},
    };
    return channels;
}

/// By night reminders make no noise.
const QString& ChannelAt(const QTime& time)
{
    // Both bounds are exclusive: a reminder at 20:59 goes to the first channel, one at exactly
    // 8:00 or 21:00 to the last.
    const bool isDay = time > QTime(8, 0) && time < QTime(21, 0);
    return isDay ? Channels().front().id : Channels().back().id;
}

}  // namespace

PushNotificationService::PushNotificationService(
    std::shared_ptr<IDeviceNotifications> device,
    std::shared_ptr<Domain::Permissions::INotificationPermission> permission,
    std::shared_ptr<PushNotificationFactory> factory,
    std::shared_ptr<Domain::PersistentData::MainSettingsPersistentRepository> settings,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
    const std::shared_ptr<Domain::Localization::ILocalizationService>& localization, std::shared_ptr<Base::Clock> clock)
    : device_(std::move(device)),
      permission_(std::move(permission)),
      factory_(std::move(factory)),
      settings_(std::move(settings)),
      user_(std::move(user)),
      clock_(std::move(clock))
{
    // Skip(1) passes over the first value, so only later ones lead to SayAnew.
    Own(localization->OnLanguageChanged().Skip(1).SafeSubscribe([this] { SayAnew(); }));
}

void PushNotificationService::InitNotificationChannels()
{
    for (const NotificationChannel& channel : Channels())
        device_->CreateChannel(channel);
}

bool PushNotificationService::IsPermissionGranted() const
{
    return permission_->Status() == Domain::Permissions::PermissionStatus::Allowed;
}

bool PushNotificationService::IsWanted(PushNotificationType type) const
{
    // Both kinds of bonus hang on one setting, and kinds without a setting are always wanted. This
    // is asked only when a reminder is first scheduled, not when SayAnew repeats it.
    switch (type) {
    case PushNotificationType::SocialBonus:
    case PushNotificationType::VideoBonus: return settings_->Data().Bonuses.Value();
    case PushNotificationType::Challenges: return settings_->Data().Challenges.Value();
    default: return true;
    }
}

QString PushNotificationService::WithUsername(QString text) const
{
    const auto profile = user_->Profile().Latest();
    // Without a profile the placeholder is replaced by nothing, so the player does not see the
    // braces.
    return text.replace(QStringLiteral("{{username}}"), profile ? profile->username.currentUsername : QString());
}

void PushNotificationService::ScheduleNotification(const PushNotification& notification)
{
    if (!IsWanted(notification.type))
        return;
    // The delay becomes a fixed moment, so a later repeat does not start it again: 90 s from now
    // is stored as now + 90000 ms. Widening comes before the multiplication, as 30 days, 2592000
    // s, times 1000 no longer fits 32 bits.
    HandOver({notification, clock_->DeviceTimeMs() + qint64(notification.seconds) * 1000});
}

void PushNotificationService::SayAnew()
{
    // The map is emptied first because HandOver writes to it during the loop. Reminders that are
    // no longer scheduled are not put back and so are forgotten.
    for (const auto& [id, reminder] : std::exchange(reminders_, {})) {
        if (IsNotificationScheduled(id))
            HandOver(reminder);
    }
}

void PushNotificationService::HandOver(const Reminder& reminder)
{
    // The words are made at each handover and not stored, which is what lets a repeat come out in
    // the new language.
    const PushNotificationData words = factory_->CreateNotification(reminder.notification);
    const qint64 firesAt = reminder.firesAt;
    Base::Log::Info(QStringLiteral("notification %1 will come in %2 s")
                        .arg(words.id)
                        .arg((firesAt - clock_->DeviceTimeMs()) / 1000));
    // The factory's id is the key, so a reminder with the same id takes the place of the earlier
    // one.
    reminders_.insert_or_assign(words.id, reminder);
    // The channel named in the call below has to exist by then, whether or not anybody has set the
    // channels up before.
    InitNotificationChannels();
    // The channel is chosen by the local time at which the reminder fires, not by the time now:
    // one scheduled at noon for 23:00 goes to the quiet channel.
    device_->Schedule({words.id,
                       WithUsername(words.title),
                       WithUsername(words.body),
                       firesAt,
                       ChannelAt(QDateTime::fromMSecsSinceEpoch(firesAt).time()),
                       words.deeplink,
                       {}});
}

}  // namespace Norvane::Application::Notifications
