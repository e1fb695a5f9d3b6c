/*
 * Checks the server time, the membership times built on it, and the reading of ids. The fixture
 * puts a time service over a manual clock, so a test can let time pass or change the device's date
 * like a player would. Date headers set the distance between device and server, and the membership
 * helper counts from the resulting time.
 */
#include "base/log/Log.h"
#include "base/time/ManualClock.h"
#include "domain/core/Id.h"
#include "domain/utils/VipUtil.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Utils {
namespace {

using namespace std::chrono_literals;

struct TimeTest : testing::Test {
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>(1797748280250);  // 06:31:20.250
    std::shared_ptr<TimeService> time = std::make_shared<TimeService>(clock);
    VipUtil vip{time};
};

TEST_F(TimeTest, ServerTimeFollowsTheFirstDateHeader)
{
    const Base::LogCapture log;
    EXPECT_EQ(time->GetServerTimeMs(), clock->DeviceTimeMs());
    // Hour 25 does not exist. The header is refused with one warning and leaves the time unset, so
    // the next one still counts as the first.
    time->SetDateHeaderValue(QStringLiteral("Sun, 20 Dec 2026 25:31:50 GMT"));
    EXPECT_FALSE(time->DateHeaderSet());
    EXPECT_EQ(log.Count(Base::LogLevel::Warning), 1);
    time->SetDateHeaderValue(QStringLiteral("Sun, 20 Dec 2026 06:31:50 GMT"));
    EXPECT_TRUE(time->DateHeaderSet());
    // From 06:31:20.250 to 06:31:50.000 are 29750 ms.
    EXPECT_EQ(time->GetServerTimeMs() - clock->DeviceTimeMs(), 29750);
    const qint64 now = time->GetServerTimeS();
    EXPECT_EQ(time->GetDifferenceWithServerTime(now + 90, DateKind::Utc), 90);
    EXPECT_EQ(time->GetDifferenceWithServerTime(now - 90, DateKind::Utc), -90);
}

TEST_F(TimeTest, AClockThatThePlayerSetsIsCorrectedByTheNextAnswer)
{
    time->SetDateHeaderValue(QStringLiteral("Sun, 20 Dec 2026 06:31:50 GMT"));
    clock->Advance(1h);
    EXPECT_TRUE(time->DateHeaderSet());
    // Time that merely passes keeps the correction valid. A device clock that jumps by a day does
    // not, so the next header has to be accepted.
    clock->SetDeviceTimeMs(clock->DeviceTimeMs() + 86400000);
    EXPECT_FALSE(time->DateHeaderSet());
    time->SetDateHeaderValue(QStringLiteral("Sun, 20 Dec 2026 07:31:50 GMT"));
    EXPECT_EQ(time->GetServerTimeS(), 1797748310 + 3600);
}

TEST_F(TimeTest, TimeStampsAreSecondsOrMillisecondsByTheirLength)
{
    EXPECT_EQ(TimeService::UnixTimeStampToDateTime(1797748310), TimeService::UnixTimeStampToDateTime(1797748310000));
    // Eleven digits are already taken as milliseconds, while the ten digits above are seconds.
    EXPECT_EQ(TimeService::UnixTimeStampToDateTime(1e10).toMSecsSinceEpoch(), 10000000000);
    EXPECT_THROW(TimeService::UnixTimeStampToDateTime(1e300), Base::OutOfRangeException);
}

TEST_F(TimeTest, AMembershipLastsThroughItsLastSecond)
{
    const qint64 now = time->GetServerTimeS();
    // The last second itself still counts, one second later does not, and data without an end is
    // no membership.
    EXPECT_TRUE(vip.IsVip({{}, now}));
    EXPECT_FALSE(vip.IsVip({{}, now - 1}));
    EXPECT_FALSE(vip.IsVip({}));
    std::vector<qint64> left;
    bool ended = false;
    const Base::Disposable subscription =
        vip.GetVipTimeLeftObservable({{}, now + 3})
            .SafeSubscribe([&](std::chrono::seconds seconds) { left.push_back(seconds.count()); }, {},
                           [&] { ended = true; });
    // Two seconds more than needed: after 3, 2 and 1 the stream completes, without telling a zero.
    clock->Advance(5s);
    EXPECT_EQ(left, (std::vector<qint64>{3, 2, 1}));
    EXPECT_TRUE(ended);
}

TEST_F(TimeTest, ATimeSpanSplitsAsACalendarCounts)
{
    struct Case {
        const char* start;
        std::chrono::seconds span;
        VipTimeSpanDeconstruct expected;
    };
    // Units are counted as whole steps from the start. Twenty days from 15 January reach February
    // but make no month, 10:45 to 12:15 is one hour and 30 minutes, 30 days from 31 January stay
    // 30 days, and 365 days from June make a year.
    for (const Case& each : {Case{"2026-01-15T10:00:00", 20 * 24h + 1h, {0, 0, 20, 1, 0, 0}},
                             {"2026-01-15T10:45:00", 90min, {0, 0, 0, 1, 30, 0}},
                             {"2026-01-31T10:00:00", 30 * 24h, {0, 0, 30, 0, 0, 0}},
                             {"2026-06-01T00:00:00", 365 * 24h, {1, 0, 0, 0, 0, 0}}}) {
        // The text names no zone, so Qt reads it as local time.
        clock->SetDeviceTimeMs(QDateTime::fromString(QString::fromUtf8(each.start), Qt::ISODate).toMSecsSinceEpoch());
        const VipTimeSpanDeconstruct split = vip.GetVipTimeSpanDeconstructed(each.span);
        EXPECT_EQ(split, each.expected) << each.start << ": " << split.months << " months " << split.days << " days";
    }
}

TEST(IdTest, ReadsEveryFormOfAGuidAndNothingElse)
{
    const Core::UserId id(QStringLiteral("5F0C0B7E-0123-4000-8000-00000000000a"));
    EXPECT_EQ(id.ToString(), u"5f0c0b7e-0123-4000-8000-00000000000a");
    // The space is taken out before parsing, which leaves the form of 32 digits without dashes.
    EXPECT_EQ(id, Core::UserId(QStringLiteral("5f0c0b7e0123400080000000000000 0a").remove(u' ')));
    EXPECT_EQ(id, Core::UserId(QStringLiteral("{5f0c0b7e-0123-4000-8000-00000000000a}")));
    // The leading digits decide the order, even though the fourth group is smaller here.
    EXPECT_LT(id, Core::UserId(QStringLiteral("6f0c0b7e-0123-4000-0000-00000000000a")));
    for (const char* bad : {"", "5f0c", "../../etc/passwd", "5f0c0b7e-0123-4000-8000-00000000000g"})
        EXPECT_THROW(Core::UserId(QString::fromUtf8(bad)), Base::ArgumentException) << bad;
}

}  // namespace
}  // namespace Norvane::Domain::Utils
