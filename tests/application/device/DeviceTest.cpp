#include "infrastructure/device/HapticsPlayer.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "support/Await.h"
#include "support/PrivateBus.h"

#include <gtest/gtest.h>

#include <QDBusMessage>
#include <QDBusVirtualObject>

namespace Norvane::Infrastructure::Device {
namespace {

/// Stands for all services of a phone, and writes down what it is told.
class Phone : public QDBusVirtualObject {
public:
    QString introspect(const QString&) const override { return {}; }
    bool handleMessage(const QDBusMessage& message, const QDBusConnection&) override
    {
        calls << message.member() + QLatin1Char(' ') + message.signature() + QLatin1Char(' ') +
                     message.arguments().value(1).toString();
        return true;
    }
    QStringList calls;
};

TEST(DeviceTest, SpeaksToThePhonesServices)
{
    Tests::PrivateBus bus;
    if (!bus.IsThere())
        GTEST_SKIP() << "there is no dbus-daemon";
    Phone services;
    ASSERT_TRUE(bus.device.registerVirtualObject(QStringLiteral("/"), &services, QDBusConnection::SubPath));
    ASSERT_TRUE(bus.device.registerService(QStringLiteral("org.sigxcpu.Feedback")));
    ASSERT_TRUE(bus.device.registerService(QStringLiteral("org.freedesktop.ScreenSaver")));

    HapticsPlayer haptics(bus.game);
    haptics.Play(Domain::Haptics::HapticPreset::Light);
    haptics.SetEnabled(false);
    haptics.Play(Domain::Haptics::HapticPreset::Failure);
    haptics.SetEnabled(true);
    haptics.Play(Domain::Haptics::HapticPreset::Medium);
    KeepScreenOn(bus.game);
    EXPECT_TRUE(Tests::Await([&] { return services.calls.size() == 3; }));
    EXPECT_EQ(services.calls, QStringList({QStringLiteral("TriggerFeedback ssa{sv}i button-released"),
                                           QStringLiteral("TriggerFeedback ssa{sv}i button-pressed"),
                                           QStringLiteral("Inhibit ss A match is on")}));
}

}  // namespace
}  // namespace Norvane::Infrastructure::Device
