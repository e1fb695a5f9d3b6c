/*
 * Plays both ends of the desktop's notification service on a private bus and moves the time by
 * hand. Reminders are stored on disk by one device object and taken up by a second one on the same
 * folder, which stands for a restart. From there a due reminder goes over the bus to the fake
 * desktop, which records it, and a tap comes back as a signal. Bus traffic needs time, so its
 * effects are awaited, while the schedule can be read at once.
 */
#include "application/utils/SaveSystem.h"
#include "base/time/ManualClock.h"
#include "domain/persistentdata/ScheduledNotificationsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "infrastructure/notifications/DesktopNotifications.h"
#include "support/Await.h"
#include "support/PrivateBus.h"

#include <gtest/gtest.h>

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <QTemporaryDir>

namespace Norvane::Infrastructure::Notifications {
namespace {

using namespace std::chrono_literals;
using Domain::Notifications::DeviceNotification;

const QString service = QStringLiteral("org.freedesktop.Notifications");
const QString path = QStringLiteral("/org/freedesktop/Notifications");

/// A desktop's notification service.
class Desktop : public QDBusVirtualObject {
public:
    QString introspect(const QString&) const override { return {}; }
    // Answers by member name. In Notify, arguments 3 and 4 are the title and the body, and 6 holds
    // the hints.
    bool handleMessage(const QDBusMessage& message, const QDBusConnection& bus) override
    {
        QVariant answer;
        if (message.member() == u"GetCapabilities") {
            // Offering body-markup is what makes the escaping checked below necessary, since such
            // a desktop reads tags in the body.
            answer = QStringList{QStringLiteral("actions"), QStringLiteral("body-markup")};
            isAsked = true;
        } else if (message.member() == u"Notify") {
            // A nested map arrives still packed as a bus argument, so it needs qdbus_cast to
            // become a map.
            const auto hints = qdbus_cast<QVariantMap>(message.arguments().at(6));
            shown << QStringLiteral("%1: %2%3")
                         .arg(message.arguments().at(3).toString(), message.arguments().at(4).toString(),
                              hints.contains(QStringLiteral("suppress-sound")) ? QStringLiteral(" (quietly)")
                                                                               : QString());
            // The id is the length of the list after adding, so the first notification is 1 and
            // the second 2. The cast matters because the protocol expects an unsigned number.
            answer = static_cast<uint>(shown.size());
        } else if (message.member() == u"CloseNotification") {
            closed << message.arguments().at(0).toUInt();
        }
        // Calls without a result, such as CloseNotification, still get an empty reply, so that the
        // caller is not left waiting.
        return bus.send(answer.isValid() ? message.createReply(answer) : message.createReply());
    }

    bool isAsked = false;
    QStringList shown;
    QList<uint> closed;
};

struct Device {
    explicit Device(const QString& folder, const QDBusConnection& bus)
        : saves(std::make_shared<Application::Utils::SaveSystem>(folder)),
          notifications(std::make_shared<DesktopNotifications::Store>(saves), lifecycle, clock, bus)
    {
        // Starts in the background, as a reminder that falls due in front of the player is
        // dropped.
        lifecycle->SetInFront(false);
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<Domain::Services::AppLifecycleService> lifecycle =
        std::make_shared<Domain::Services::AppLifecycleService>();
    std::shared_ptr<Application::Utils::SaveSystem> saves;
    // Comes last, because it is built from the clock, the lifecycle and the saves above.
    DesktopNotifications notifications;
};

// The delay counts from the device's current time. The body carries a tag and an ampersand to show
// how markup is treated.
DeviceNotification Reminder(const Device& device, int id, Base::Milliseconds delay, const char* channel = "all")
{
    return {id,
            QStringLiteral("Reminder %1").arg(id),
            QStringLiteral("<b>Tom & Jerry</b>"),
            device.clock->DeviceTimeMs() + delay.count(),
            QString::fromLatin1(channel),
            QStringLiteral("link"),
            {}};
}

}  // namespace

TEST(DesktopNotificationsTest, ComeInTimeAlsoAfterARestart)
{
    Tests::PrivateBus bus;
    if (!bus.IsThere())
        GTEST_SKIP() << "there is no dbus-daemon";
    Desktop desktop;
    // The object goes on the bus before the name does, so whoever finds the name also finds
    // something that answers.
    ASSERT_TRUE(bus.device.registerVirtualObject(path, &desktop));
    ASSERT_TRUE(bus.device.registerService(service));
    const QTemporaryDir folder;
    {
        Device device(folder.path(), bus.game);
        device.notifications.Schedule(Reminder(device, 1, 1h));
        device.notifications.Schedule(Reminder(device, 2, 1h));
        // The same id replaces the earlier reminder and moves it from one hour to two. Otherwise
        // two would be shown after 90 minutes.
        device.notifications.Schedule(Reminder(device, 2, 2h));
        device.notifications.Schedule(Reminder(device, 3, 2h));
        device.notifications.Cancel(3);
    }
    // The first device is gone by now, so what this one knows of reminders 1 to 3 comes from the
    // folder.
    Device device(folder.path(), bus.game);
    ASSERT_TRUE(Tests::Await([&] { return desktop.isAsked; }));
    auto& notifications = device.notifications;
    // The last value makes the channel silent; reminder 4 shows it through the suppress-sound
    // hint.
    notifications.CreateChannel({QStringLiteral("night"), {}, true});
    notifications.Schedule(Reminder(device, 4, 3h, "night"));
    EXPECT_TRUE(notifications.IsScheduled(1));
    EXPECT_FALSE(notifications.IsScheduled(3));
    // 90 minutes pass reminder 1 at one hour, but not reminder 2 at two.
    device.clock->Advance(90min);
    ASSERT_TRUE(Tests::Await([&] { return desktop.shown.size() == 1; }));
    EXPECT_EQ(desktop.shown.front(), u"Reminder 1: &lt;b&gt;Tom &amp; Jerry&lt;/b&gt;");
    EXPECT_FALSE(notifications.IsScheduled(1));

    device.lifecycle->SetInFront(true);
    // Now at 2.5 hours, past reminder 2. It leaves the schedule without being shown, so the next
    // one shown is reminder 4, after another hour.
    device.clock->Advance(1h);
    EXPECT_FALSE(notifications.IsScheduled(2)) << "he is looking at the game";
    device.lifecycle->SetInFront(false);
    device.clock->Advance(1h);
    ASSERT_TRUE(Tests::Await([&] { return desktop.shown.size() == 2; }));
    EXPECT_TRUE(desktop.shown.back().endsWith(u"(quietly)"));

    // A tap brings what it leads to, once.
    QDBusMessage tap = QDBusMessage::createSignal(path, service, QStringLiteral("ActionInvoked"));
    // This is the desktop's id, which here happens to equal the reminder's own.
    tap << 1u << QStringLiteral("default");
    bus.device.send(tap);
    std::vector<DeviceNotification> tapped;
    ASSERT_TRUE(Tests::Await([&] {
        // Taking empties the list, so the lambda must stop asking once it has a result, or it
        // would lose it.
        if (tapped.empty())
            tapped = notifications.TakeTapped();
        return !tapped.empty();
    }));
    EXPECT_EQ(tapped.front().id, 1);
    EXPECT_EQ(tapped.front().deeplink, u"link");
    EXPECT_TRUE(notifications.TakeTapped().empty());
    notifications.CancelAll();
    // Again the desktop's ids: 2 is reminder 4. The one that was tapped is closed as well.
    EXPECT_TRUE(Tests::Await([&] { return desktop.closed == QList<uint>({1, 2}); }));
}

}  // namespace Norvane::Infrastructure::Notifications
