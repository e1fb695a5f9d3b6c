#pragma once

#include "base/time/Clock.h"

#include <QDateTime>

#include <optional>

namespace Norvane::Domain::Utils {

/// Which clock face a time is shown on: UTC, or the device's time zone.
enum class DateKind { Unspecified, Utc, Local };

/// The server's time: the device's clock plus the difference that the first answer of the server told. Before that
/// answer it is the device's clock. Once the device has slept or its clock was set, the next answer tells it anew.
class TimeService {
public:
    explicit TimeService(std::shared_ptr<Base::Clock> clock);

    /// Takes the "date" header of an answer. One that does not parse is logged and changes nothing.
    void SetDateHeaderValue(const QString& value);
    bool DateHeaderSet() const;

    qint64 GetServerTimeMs() const;
    qint64 GetServerTimeS() const;
    QDateTime GetServerDateTime(DateKind kind) const;

    /// Seconds from the server's present to the Unix time; negative when it has passed. For the local kind both are
    /// read off a wall clock, which daylight saving may have moved in between.
    int GetDifferenceWithServerTime(qint64 timestamp, DateKind kind) const;

    /// A number of up to ten characters counts as seconds, a longer one as milliseconds.
    static QDateTime UnixTimeStampToDateTime(double unixTimeStamp);

    const std::shared_ptr<Base::Clock>& GetClock() const { return clock_; }

private:
    /// The device's time when the clock started, as its present tells it.
    qint64 DeviceStart() const { return clock_->DeviceTimeMs() - clock_->Now().count(); }

    std::shared_ptr<Base::Clock> clock_;
    qint64 offset_ = 0;                  ///< server time minus device time, in milliseconds
    std::optional<qint64> deviceStart_;  ///< when the server last told its time
};

}  // namespace Norvane::Domain::Utils
