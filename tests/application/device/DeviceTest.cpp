#include "infrastructure/device/HapticsPlayer.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "support/Await.h"

#include <gtest/gtest.h>

#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <QProcess>
#include <QStandardPaths>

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
    if (QStandardPaths::findExecutable(QStringLiteral("dbus-daemon")).isEmpty())
        GTEST_SKIP() << "there is no dbus-daemon";
    QProcess daemon;
    daemon.start(QStringLiteral("dbus-daemon"),
                 {QStringLiteral("--session"), QStringLiteral("--nofork"), QStringLiteral("--print-address")});
    ASSERT_TRUE(daemon.waitForReadyRead(5000));
    const QString address = QString::fromUtf8(daemon.readLine()).trimmed();
    QDBusConnection phone = QDBusConnection::connectToBus(address, QStringLiteral("phone"));
    const QDBusConnection game = QDBusConnection::connectToBus(address, QStringLiteral("game"));
    Phone services;
    ASSERT_TRUE(phone.registerVirtualObject(QStringLiteral("/"), &services, QDBusConnection::SubPath));
    ASSERT_TRUE(phone.registerService(QStringLiteral("org.sigxcpu.Feedback")));
    ASSERT_TRUE(phone.registerService(QStringLiteral("org.freedesktop.ScreenSaver")));

    HapticsPlayer haptics(game);
    haptics.Play(Domain::Haptics::HapticPreset::Light);
    haptics.SetEnabled(false);
    haptics.Play(Domain::Haptics::HapticPreset::Failure);
    haptics.SetEnabled(true);
    haptics.Play(Domain::Haptics::HapticPreset::Medium);
    KeepScreenOn(game);
    EXPECT_TRUE(Tests::Await([&] { return services.calls.size() == 3; }));
    EXPECT_EQ(services.calls, QStringList({QStringLiteral("TriggerFeedback ssa{sv}i button-released"),
                                           QStringLiteral("TriggerFeedback ssa{sv}i button-pressed"),
                                           QStringLiteral("Inhibit ss A match is on")}));

    QDBusConnection::disconnectFromBus(QStringLiteral("phone"));
    QDBusConnection::disconnectFromBus(QStringLiteral("game"));
    daemon.terminate();
    daemon.waitForFinished();
}

}  // namespace
}  // namespace Norvane::Infrastructure::Device
