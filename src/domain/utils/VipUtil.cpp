/*
 * Compares a membership's end with the server's time and offers the answer once or as a stream
 * that ticks every second. Splitting a span into years down to seconds is a separate step: it lays
 * the span on the device's calendar, starting now.
 */
#include "domain/utils/VipUtil.h"

#include "base/reactive/Timers.h"

namespace Norvane::Domain::Utils {

bool VipUtil::IsVip(const Membership::Membership& vip) const
{
    // In the second of the end itself this is still true, although GetVipTimeLeft is already 0.
    return vip.GetExpireAt() >= timeService_->GetServerTimeS();
}

std::chrono::seconds VipUtil::GetVipTimeLeft(const Membership::Membership& vip) const
{
    // Negative after the end. UTC keeps changes to daylight saving out of the count.
    return std::chrono::seconds(timeService_->GetDifferenceWithServerTime(vip.GetExpireAt(), DateKind::Utc));
}

Base::Observable<bool> VipUtil::IsVipObservable(const Membership::Membership& vip) const
{
    // The lambda holds copies, so the stream outlives this object, but a renewed membership needs
    // a new stream. It goes on ticking after the end.
    return Base::Timer(timeService_->GetClock(), Base::Milliseconds(0), std::chrono::seconds(1))
        .Select([util = *this, vip](qint64) { return util.IsVip(vip); });
}

Base::Observable<std::chrono::seconds> VipUtil::GetVipTimeLeftObservable(const Membership::Membership& vip) const
{
    // A membership that has already ended gives a stream that finishes without a value.
    return Base::Timer(timeService_->GetClock(), Base::Milliseconds(0), std::chrono::seconds(1))
        .Select([util = *this, vip](qint64) { return util.GetVipTimeLeft(vip); })
        .TakeWhile([](std::chrono::seconds left) { return left.count() > 0; });
}

VipTimeSpanDeconstruct VipUtil::GetVipTimeSpanDeconstructed(std::chrono::seconds timeSpan) const
{
    const QDateTime start = QDateTime::fromMSecsSinceEpoch(timeService_->GetClock()->DeviceTimeMs());
    const QDateTime end = start.addSecs(timeSpan.count());
    const auto split = [](const QDateTime& time) {
        return VipTimeSpanDeconstruct{time.date().year(), time.date().month(),  time.date().day(),
                                      time.time().hour(), time.time().minute(), time.time().second()};
    };
    const VipTimeSpanDeconstruct from = split(start);
    VipTimeSpanDeconstruct left = split(end);
    // Differences field by field may be negative. From 31 January to 1 March 2023 there are 2
    // months and -30 days; February lends 28, January 31, and 0 months and 29 days are left.
    left = {left.years - from.years, left.months - from.months,   left.days - from.days,
            left.hours - from.hours, left.minutes - from.minutes, left.seconds - from.seconds};
    const auto borrow = [](int& unit, int& next, int size) {
        if (unit < 0) {
            unit += size;
            --next;
        }
    };
    // Smallest unit first, as a loan can push the next one below zero. For 20 seconds from
    // 23:59:50, the fields are 1 day, -23, -59, -40; the loans turn them into 0, 0, 0, 20.
    borrow(left.seconds, left.minutes, 60);
    borrow(left.minutes, left.hours, 60);
    borrow(left.hours, left.days, 24);
    // A short month may not make up for the days that are missing; then the one before it lends too.
    for (QDate month = end.date().addMonths(-1); left.days < 0; month = month.addMonths(-1))
        borrow(left.days, left.months, month.daysInMonth());
    // Only now, since the days may have borrowed from the months.
    borrow(left.months, left.years, 12);
    return left;
}

}  // namespace Norvane::Domain::Utils
