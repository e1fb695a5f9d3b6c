/*
 * Keeps a push reminder and a countdown in step with the latest cashback. New states and
 * permission results both go through OnCashback, which picks the moments for the two. When the
 * countdown is over, it asks the repository for the cashback again.
 */
#include "domain/bonuses/CashbackTimers.h"

#include "domain/bonuses/ICashbackRepository.h"
#include "domain/notifications/IPushNotificationService.h"
#include "domain/permissions/PermissionService.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Domain::Bonuses {

CashbackTimers::CashbackTimers(std::shared_ptr<ICashbackRepository> repository,
                               std::shared_ptr<Notifications::IPushNotificationService> push,
                               std::shared_ptr<Permissions::PermissionService> permissions,
                               std::shared_ptr<Utils::TimeService> time)
    : repository_(std::move(repository)), push_(std::move(push)), time_(std::move(time))
{
    Own(repository_->GetCashback().SafeSubscribe([this](const Cashback& cashback) { OnCashback(cashback); }));
    // He may allow reminders at any time.
    Own(permissions->PermissionResult.SkipLatestValueOnSubscribe().SafeSubscribe([this] {
        // Until a first cashback has come there is nothing to plan, and the subscription above
        // will handle it.
        if (const auto cashback = repository_->GetCashback().Latest())
            OnCashback(*cashback);
    }));
}

void CashbackTimers::OnCashback(const Cashback& cashback)
{
    const qint64 now = time_->GetServerTimeS();
    // The tolerance of 5 seconds applies: with timeToNextBonus at 1000, the cooldown holds at 994,
    // as 999 < 1000, but no longer at 995. A cycle that has expired outside a cooldown changes
    // neither reminder nor countdown.
    if (cashback.IsOnCooldown(now)) {
        // Time 0 is long past, so this cancels a scheduled reminder and sets no new one.
        RemindAt(0);
        RequestAt(cashback.timeToNextBonus);
    } else if (!cashback.IsExpired(now)) {
        RemindAt(cashback.decayNotificationAt);
        if (cashback.isReady)
            countdown_.Dispose();
        else
            RequestAt(cashback.nextBonusAt);
    }
}

void CashbackTimers::RequestAt(qint64 unixSeconds)
{
    countdown_ = time_->GetClock()->Every(Base::Milliseconds(1000), [this, unixSeconds] {
        if (time_->GetDifferenceWithServerTime(unixSeconds, Utils::DateKind::Utc) > 0)
            return;
        // Stopped before the request, so that the next tick does not ask again.
        countdown_.Dispose();
        repository_->RequestCashback().Forget();
    });
}

void CashbackTimers::RemindAt(qint64 unixSeconds)
{
    if (!push_->IsPermissionGranted())
        return;
    if (push_->IsNotificationScheduled(Notifications::PushNotificationId::cashback))
        push_->CancelNotification(Notifications::PushNotificationId::cashback);
    const int seconds = time_->GetDifferenceWithServerTime(unixSeconds, Utils::DateKind::Utc);
    // A moment that is now or already past gets no reminder.
    if (seconds >= 1)
        push_->ScheduleNotification({.type = Notifications::PushNotificationType::Cashback, .seconds = seconds});
}

}  // namespace Norvane::Domain::Bonuses
