/*
 * Keeps the device's scheduled reminders in step with the player's membership, stamp card, daily
 * challenges and absence. The constructor subscribes to each source, and a change there leads to a
 * handler that cancels the old reminder by id and schedules a new one if its moment still lies
 * ahead. Cancelling comes first because an end that has moved too close or vanished schedules
 * nothing, and the old reminder would otherwise still ring.
 */
#include "domain/notifications/Reminders.h"

#include "base/random/Random.h"
#include "domain/bonuses/IStampCardRepository.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/permissions/PermissionService.h"
#include "domain/persistentdata/MainSettingsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Notifications {

namespace {

constexpr int hour = 3600;
constexpr int day = 24 * hour;

}  // namespace

// The members are set before the first subscription, because a callback may run while subscribing
// and uses them. Sources needed only for subscribing are not kept as members.
Reminders::Reminders(std::shared_ptr<IPushNotificationService> push,
                     std::shared_ptr<Membership::IMembershipRepository> vip,
                     std::shared_ptr<Bonuses::IStampCardRepository> stampCard,
                     std::shared_ptr<Challenges::IChallengesRepository> challenges,
                     std::shared_ptr<Permissions::PermissionService> permissions,
                     std::shared_ptr<PersistentData::MainSettingsPersistentRepository> settings,
                     std::shared_ptr<Localization::ILocalizationService> localization,
                     std::shared_ptr<Services::AppLifecycleService> lifecycle, std::shared_ptr<Utils::TimeService> time,
                     std::shared_ptr<Base::Random> random)
    : push_(std::move(push)),
      challenges_(std::move(challenges)),
      settings_(std::move(settings)),
      localization_(std::move(localization)),
      time_(std::move(time)),
      random_(std::move(random))
{
    // Reduced to the expiry time, so that other changes of the membership do not reschedule
    // anything; a time of 0 or less is passed over.
    Own(vip->GetMembership()
            .Select([](const Membership::Membership& membership) { return membership.GetExpireAt(); })
            .DistinctUntilChanged()
            .Where([](qint64 expiresAt) { return expiresAt > 0; })
            .SafeSubscribe([this](qint64 expiresAt) { OnVipExpireAtChanged(expiresAt); }));
    Own(stampCard->GetStampCard().SafeSubscribe([this](const Bonuses::StampCard& card) {
        // A card that is inactive or has no model becomes 0, a time long past, which makes the
        // handler cancel without scheduling.
        OnStampCardChanged(card.isActive && card.stampCardModel ? card.stampCardModel->expiresAt : 0);
    }));
    Own(challenges_->GetDailyChallenges(false).SafeSubscribe([this] { OnDailyChallengesChanged(); }));
    // The present value is skipped; only a later switch of the setting runs the handler again.
    Own(settings_->Data().Challenges.SkipLatestValueOnSubscribe().SafeSubscribe(
        [this] { OnDailyChallengesChanged(); }));
    // He may allow them at any time.
    Own(permissions->PermissionResult.SkipLatestValueOnSubscribe().SafeSubscribe(
        [this] { OnDailyChallengesChanged(); }));
    // Counted from when he was last there.
    ScheduleInactivityNotification();
    // Each pause starts the count of days anew, so the reminders come only if he stays away that
    // long.
    Own(lifecycle->OnPause().SafeSubscribe([this](bool isPaused) {
        if (isPaused)
            ScheduleInactivityNotification();
    }));
}

void Reminders::Cancel(int id)
{
    if (push_->IsNotificationScheduled(id))
        push_->CancelNotification(id);
}

int Reminders::SecondsUntil(qint64 unixSeconds) const
{
    return time_->GetDifferenceWithServerTime(unixSeconds, Utils::DateKind::Utc);
}

// Plans one reminder a day before the end and one five days before. With 6 days left (518400 s)
// they come after 432000 s and 86400 s; with 3 days left the second would be at -172800 s, so it
// is only cancelled.
void Reminders::OnVipExpireAtChanged(qint64 expiresAt)
{
    for (const auto& [id, days] : {std::pair(PushNotificationId::vipExpiresInOneDay, 1),
                                   std::pair(PushNotificationId::vipExpiresInFiveDays, 5)}) {
        Cancel(id);
        const int seconds = SecondsUntil(expiresAt) - days * day;
        if (seconds >= 1) {
            push_->ScheduleNotification({.type = PushNotificationType::VipExpire,
                                         .seconds = seconds,
                                         .id = id,
                                         .argument = QString::number(days)});
        }
    }
}

void Reminders::OnStampCardChanged(qint64 expiresAt)
{
    Cancel(PushNotificationId::stampCard);
    // Three hours before the end: a card that runs out in 5 hours (18000 s) gives 7200 s.
    const int seconds = SecondsUntil(expiresAt) - 3 * hour;
    if (seconds >= 1) {
        push_->ScheduleNotification(
            {.type = PushNotificationType::StampCard, .seconds = seconds, .id = PushNotificationId::stampCard});
    }
}

void Reminders::OnDailyChallengesChanged()
{
    // Done before the checks below, so that switching the setting off or withdrawing the
    // permission also removes a reminder already planned.
    Cancel(PushNotificationId::challenges);
    if (!push_->IsPermissionGranted() || !settings_->Data().Challenges.Value())
        return;
    const auto ends = challenges_->ChallengesExpiresAt();
    const auto daily = ends.find(QStringLiteral("daily"));
    // Without a "daily" entry the wait is 0, and nothing is scheduled.
    const int seconds = daily == ends.end() ? 0 : SecondsUntil(daily->second);
    // No id is passed, as the factory gives this type the fixed one that was cancelled above.
    if (seconds >= 1)
        push_->ScheduleNotification({.type = PushNotificationType::Challenges, .seconds = seconds});
}

void Reminders::ScheduleInactivityNotification()
{
    if (!push_->IsPermissionGranted())
        return;
    for (const auto& [key, texts] : localization_->Localizations().PUSH_NOTIFICATIONS.INACTIVITY_NOTIFICATIONS) {
        // The size of the literal counts its closing null, hence the -1: "DAY_7" loses 4
        // characters and gives 7. A rest that is no number gives 0 and is skipped below.
        const int days = key.mid(static_cast<int>(std::size("DAY_")) - 1).toInt();
        // The shorter list sets the limit, so that one index fits both and a title is shown with
        // the body at the same place.
        const std::size_t count = std::min(texts.TITLES.size(), texts.BODIES.size());
        if (days < 1 || count == 0)
            continue;
        const auto chosen = static_cast<std::size_t>(random_->Next(static_cast<int>(count)));
        // Each number of days has its own id, so these reminders stand side by side: 7 days give
        // 10006, due after 604800 s.
        const int id = PushNotificationId::inactivity + days;
        Cancel(id);
        push_->ScheduleNotification({.type = PushNotificationType::InactivityDay,
                                     .seconds = days * day,
                                     .id = id,
                                     .title = texts.TITLES.at(chosen).second,
                                     .body = texts.BODIES.at(chosen).second});
    }
}

}  // namespace Norvane::Domain::Notifications
