/*
 * Keeps the server's time as an offset to the device's clock, taken from the date header of an
 * answer. The getters add that offset to the device's present, and the differences build on the
 * getters. DateHeaderSet tells whether the offset still fits the device's clock; the getters go on
 * using it either way.
 */
#include "domain/utils/TimeService.h"

#include "base/log/Log.h"

#include <QLocale>
#include <QTimeZone>

namespace Norvane::Domain::Utils {

namespace {

QDateTime AsKind(qint64 seconds, DateKind kind)
{
    const QDateTime utc = QDateTime::fromSecsSinceEpoch(seconds, Qt::UTC);
    return kind == DateKind::Local ? utc.toLocalTime() : utc;
}

/// What a clock on the wall shows, as a number.
qint64 WallSeconds(const QDateTime& time) { return time.toSecsSinceEpoch() + time.offsetFromUtc(); }

}  // namespace

TimeService::TimeService(std::shared_ptr<Base::Clock> clock) : clock_(std::move(clock)) {}

void TimeService::SetDateHeaderValue(const QString& value)
{
    // The C locale reads the English day and month names whatever the device's language is.
    QDateTime time = QLocale::c().toDateTime(value, QStringLiteral("ddd, dd MMM yyyy HH:mm:ss 'GMT'"));
    // The text was read as local time; this keeps the digits and only declares them to be UTC,
    // without converting.
    time.setTimeSpec(Qt::UTC);
    if (!time.isValid()) {
        Base::Log::Warning(QStringLiteral("the server's date cannot be read: ") + value);
        return;
    }
    // Header 12:00:00 with the device at 11:59:30 gives +30000.
    offset_ = time.toMSecsSinceEpoch() - clock_->DeviceTimeMs();
    deviceStart_ = DeviceStart();
}

bool TimeService::DateHeaderSet() const
{
    constexpr qint64 aMoment = 2000;
    // False before the first header. Setting the device's clock five seconds ahead moves
    // DeviceStart by 5000, which is over the limit; small jitter stays below it.
    return deviceStart_ && std::abs(DeviceStart() - *deviceStart_) < aMoment;
}

qint64 TimeService::GetServerTimeMs() const { return clock_->DeviceTimeMs() + offset_; }
qint64 TimeService::GetServerTimeS() const { return GetServerTimeMs() / 1000; }
QDateTime TimeService::GetServerDateTime(DateKind kind) const { return AsKind(GetServerTimeS(), kind); }

int TimeService::GetDifferenceWithServerTime(qint64 timestamp, DateKind kind) const
{
    const QDateTime time = AsKind(timestamp, kind);
    if (!time.isValid() || time.date().year() < 1 || time.date().year() > 9999)
        throw Base::OutOfRangeException(QStringLiteral("the time stamp lies outside the calendar"));
    // For UTC the offsets are zero. Locally, a stamp 86400 seconds ahead, across a change from +1
    // to +2 hours, gives 86400 + 7200 - 3600 = 90000.
    const qint64 seconds = WallSeconds(time) - WallSeconds(GetServerDateTime(kind));
    // Dates far ahead do not fit an int and stop at its limit instead of wrapping round.
    return static_cast<int>(
        std::clamp<qint64>(seconds, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

QDateTime TimeService::UnixTimeStampToDateTime(double unixTimeStamp)
{
    // 1700000000 has 10 characters and counts as seconds, 1700000000000 has 13 and counts as
    // milliseconds.
    const bool isMilliseconds = QString::number(unixTimeStamp, 'g', 15).size() > 10;
    const double milliseconds = isMilliseconds ? unixTimeStamp : unixTimeStamp * 1000;
    constexpr double yearTenThousand = 253402300800000.0;
    constexpr double yearOne = -62135596800000.0;
    // Written as a negation so that NaN, for which every comparison is false, is refused too.
    if (!(milliseconds >= yearOne && milliseconds < yearTenThousand))
        throw Base::OutOfRangeException(QStringLiteral("the time stamp lies outside the calendar"));
    // The result is in the device's local time.
    return QDateTime::fromMSecsSinceEpoch(qRound64(milliseconds));
}

}  // namespace Norvane::Domain::Utils
