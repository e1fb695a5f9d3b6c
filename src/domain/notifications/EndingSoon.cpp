/*
 * Checks at intervals how long the XP booster, the stamp card and the VIP membership still have,
 * and emits a warning for one whose end is near. Look drives it: TimeLeft turns the end from EndOf
 * into seconds, IsStillSo tests them against the warning window, and a seen flag per type silences
 * what has been dealt with. VIP goes through WarnOfVip, which asks about renewal first. The
 * booster's flag lives in memory, the other two in the persistent data.
 */
#include "domain/notifications/EndingSoon.h"

#include "domain/bonuses/IStampCardRepository.h"
#include "domain/membership/IMembershipPayment.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/persistentdata/NotificationsPersistentRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Notifications {

using namespace std::chrono_literals;

namespace {

constexpr std::chrono::seconds shortest = 1min;  ///< too late for a warning

std::chrono::seconds WarningTime(ClientNotificationType type)
{
    return type == ClientNotificationType::XpBoosterExpire ? 30min : 24h;
}

}  // namespace

EndingSoon::EndingSoon(std::shared_ptr<Users::ICurrentUserDataRepository> user,
                       std::shared_ptr<Membership::IMembershipRepository> memberships,
                       std::shared_ptr<Membership::IMembershipPayment> payment,
                       std::shared_ptr<Bonuses::IStampCardRepository> stampCards,
                       std::shared_ptr<PersistentData::NotificationsPersistentRepository> seen,
                       std::shared_ptr<Utils::TimeService> time)
    : user_(std::move(user)),
      memberships_(std::move(memberships)),
      payment_(std::move(payment)),
      stampCards_(std::move(stampCards)),
      seen_(std::move(seen)),
      time_(std::move(time))
{
    Own(time_->GetClock()->Every(1min, [this] { Look(); }));
    Own(time_->GetClock()->After(1s, [this] { Look(); }));
}

void EndingSoon::Look()
{
    using enum ClientNotificationType;
    for (const auto type : {XpBoosterExpire, StampCardExpire, VipExpire}) {
        // No value means that the end is not known yet; the flag then stays as it is, so a stored
        // one is not lost at startup. With 2 hours left a booster's flag is cleared, and warnings
        // begin at 30 minutes. A booster of 15 minutes is never above 30, so the flag set at 0
        // keeps it quiet.
        const auto left = TimeLeft(type);
        // The warning was for an end that has passed or moved on. A booster may be shorter than its own warning.
        if (left && (*left > WarningTime(type) || *left <= 0s))
            SetSeen(type, type == XpBoosterExpire && *left <= 0s);
        if (!IsStillSo(type) || IsSeen(type))
            continue;
        if (type == VipExpire)
            WarnOfVip().Forget();
        else
            onWarning_.OnNext(type);
    }
}

Base::Task<> EndingSoon::WarnOfVip()
{
    const std::optional<qint64> end = EndOf(ClientNotificationType::VipExpire);
    // One answer serves for one end time, so the server is not asked again every minute. If asking
    // throws, the end is not stored and a later look asks anew.
    if (certainVipEnd_ != end) {
        const bool renewsByItself = co_await payment_->RenewsByItself();
        if (renewsByItself) {
            // Marking it as seen also stops further questions, until Look finds the end more than
            // 24 hours away or passed and clears the flag.
            SetSeen(ClientNotificationType::VipExpire);
            co_return;
        }
        certainVipEnd_ = end;
    }
    onWarning_.OnNext(ClientNotificationType::VipExpire);
}

bool EndingSoon::IsStillSo(ClientNotificationType type) const
{
    const auto left = TimeLeft(type);
    // Both bounds count: 60 to 1800 seconds for a booster, 60 to 86400 for the others. At 59
    // seconds there is no warning, though the seen flag is not reset before 0.
    return left && *left >= shortest && *left <= WarningTime(type);
}

std::optional<std::chrono::seconds> EndingSoon::TimeLeft(ClientNotificationType type) const
{
    const std::optional<qint64> end = EndOf(type);
    if (!end)
        return {};
    // An end of 0 must become 0 seconds left, not a distance from the server's time to the Unix
    // epoch.
    return std::chrono::seconds(*end == 0 ? 0 : time_->GetDifferenceWithServerTime(*end, Utils::DateKind::Utc));
}

std::optional<qint64> EndingSoon::EndOf(ClientNotificationType type) const
{
    switch (type) {
    case ClientNotificationType::XpBoosterExpire:
        if (const auto xp = user_->Xp().Latest())
            return xp->xpBooster.expiresAt;
        break;
    case ClientNotificationType::StampCardExpire:
        if (const auto current = stampCards_->GetStampCard().Latest()) {
            using enum Bonuses::StampCardStatusType;
            // An inactive card, or one in another status, yields a known 0 rather than no value,
            // so Look resets its flag.
            const auto card = current->isActive ? current->stampCardModel : std::nullopt;
            return card && (card->status == Ready || card->status == Pending) ? card->expiresAt : 0;
        }
        break;
    case ClientNotificationType::VipExpire:
        if (const auto membership = memberships_->GetMembership().Latest())
            return membership->GetExpireAt();
        break;
    }
    return {};
}

Utils::VipTimeSpanDeconstruct EndingSoon::VipTimeLeft() const
{
    return Utils::VipUtil(time_).GetVipTimeSpanDeconstructed(TimeLeft(ClientNotificationType::VipExpire).value_or(0s));
}

bool EndingSoon::IsSeen(ClientNotificationType type) const
{
    switch (type) {
    case ClientNotificationType::XpBoosterExpire: return isBoosterSeen_;
    case ClientNotificationType::StampCardExpire: return seen_->Data().IsStampCardExpireNotificationSeen.Value();
    case ClientNotificationType::VipExpire: return seen_->Data().IsVipExpireNotificationSeen.Value();
    }
    // Counting an unlisted type as seen keeps Look from warning of it.
    return true;
}

void EndingSoon::SetSeen(ClientNotificationType type) { SetSeen(type, true); }

void EndingSoon::SetSeen(ClientNotificationType type, bool isSeen)
{
    switch (type) {
    case ClientNotificationType::XpBoosterExpire: isBoosterSeen_ = isSeen; break;
    case ClientNotificationType::StampCardExpire: seen_->Data().IsStampCardExpireNotificationSeen = isSeen; break;
    case ClientNotificationType::VipExpire: seen_->Data().IsVipExpireNotificationSeen = isSeen; break;
    }
}

}  // namespace Norvane::Domain::Notifications
