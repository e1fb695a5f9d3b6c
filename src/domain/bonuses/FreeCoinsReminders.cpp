/*
 * Keeps the device's notifications for the video bonus and the social bonus in step with what
 * their repositories report. The constructor joins each bonus's time with a stream of permission
 * and setting changes, and each new pair goes to Schedule, which replaces the old notification.
 */
#include "domain/bonuses/FreeCoinsReminders.h"

#include "base/log/Log.h"

namespace Norvane::Domain::Bonuses {

using Notifications::PushNotificationType;

FreeCoinsReminders::FreeCoinsReminders(std::shared_ptr<IVideoBonusRepository> videoBonus,
                                       std::shared_ptr<ISocialProgressiveBonusRepository> socialBonus,
                                       std::shared_ptr<Notifications::IPushNotificationService> push,
                                       std::shared_ptr<Permissions::PermissionService> permissions,
                                       std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
                                       std::shared_ptr<Utils::TimeService> time)
    : push_(std::move(push)), settings_(std::move(settings)), time_(std::move(time))
{
    // Both are told anew when the player has given his permission, or changed his mind.
    const auto permitted =
        Base::Merge<bool>({permissions->GetPushNotificationState(), permissions->PermissionResult.AsObservable(),
                           settings_->Data().Bonuses.AsObservable()});
    const auto films = videoBonus->GetVideoBonus().Select([](const auto& bonus) { return bonus.resetAt; });
    const auto coins =
        socialBonus->GetSocialProgressiveBonus().Select([](const auto& bonus) { return bonus.NextCoinAt(); });
    // The pair's first value is only a trigger, as Schedule reads permission and setting afresh.
    // Only the times are filtered for repeats, so a repeated permission still schedules anew.
    Own(Base::CombineLatest(permitted, films.DistinctUntilChanged()).SafeSubscribe([this](const auto& now) {
        Schedule(PushNotificationType::VideoBonus, Notifications::PushNotificationId::videoBonus, std::get<1>(now));
    }));
    Own(Base::CombineLatest(permitted, coins.DistinctUntilChanged()).SafeSubscribe([this](const auto& now) {
        Schedule(PushNotificationType::SocialBonus, Notifications::PushNotificationId::socialBonus, std::get<1>(now));
    }));
}

void FreeCoinsReminders::Schedule(PushNotificationType type, int id, qint64 when) const
{
    if (!push_->IsPermissionGranted())
        return;
    // Cancelling comes before the setting is read, so that switching the reminders off also
    // removes the one that is waiting.
    if (push_->IsNotificationScheduled(id))
        push_->CancelNotification(id);
    if (!settings_->Data().Bonuses.Value())
        return;
    // The notification takes a delay, not a moment: 1000 on a server clock of 940 gives 60
    // seconds. A moment that is now or past gives less than 1 and schedules nothing.
    const qint64 seconds = when - time_->GetServerTimeS();
    if (seconds < 1)
        return;
    Base::Log::Info(QStringLiteral("Reminding of free coins in %1 s").arg(seconds));
    push_->ScheduleNotification({type, static_cast<int>(seconds)});
}

}  // namespace Norvane::Domain::Bonuses
