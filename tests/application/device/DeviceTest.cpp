/*
 * Lets the device classes speak to receivers inside the test and checks what arrives. Haptics,
 * screen and photo picker talk over a private D-Bus, where one Phone object stands behind the
 * service names and records the calls; links travel through a local socket. Everything arrives by
 * the event loop, so the tests wait with Await before they compare.
 */
#include "infrastructure/device/HapticsPlayer.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "infrastructure/device/LinkReceiver.h"
#include "infrastructure/device/PhotoPicker.h"
#include "support/Await.h"
#include "support/PrivateBus.h"

#include <gtest/gtest.h>

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusVirtualObject>
#include <QLocalServer>
#include <QTemporaryDir>

namespace Norvane::Infrastructure::Device {
namespace {

/// Stands for all services of a phone, and writes down what it is told.
class Phone : public QDBusVirtualObject {
public:
    QString introspect(const QString&) const override { return {}; }
    bool handleMessage(const QDBusMessage& message, const QDBusConnection&) override
    {
        // The second argument tells the calls apart: for TriggerFeedback it is the event, for
        // Inhibit the reason. If there is none, value(1) is an invalid variant and adds an empty
        // text.
        calls << message.member() + QLatin1Char(' ') + message.signature() + QLatin1Char(' ') +
                     message.arguments().value(1).toString();
        // A call without a map as its third argument leaves this empty, so read it before another
        // call comes.
        options = qdbus_cast<QVariantMap>(message.arguments().value(2));
        // True tells Qt that the message is dealt with, so it sends no error. No reply is sent
        // either.
        return true;
    }
    QStringList calls;
    QVariantMap options;  ///< of the last call
};

TEST(DeviceTest, SpeaksToThePhonesServices)
{
    Tests::PrivateBus bus;
    if (!bus.IsThere())
        GTEST_SKIP() << "there is no dbus-daemon";
    Phone services;
    // With SubPath the object at the root also gets the calls to every path below it, whichever
    // path a service uses.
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
    // Four actions make three calls, because the Failure preset is played while haptics are off
    // and must send nothing.
    EXPECT_TRUE(Tests::Await([&] { return services.calls.size() == 3; }));
    EXPECT_EQ(services.calls, QStringList({QStringLiteral("TriggerFeedback ssa{sv}i button-released"),
                                           QStringLiteral("TriggerFeedback ssa{sv}i button-pressed"),
                                           QStringLiteral("Inhibit ss A match is on")}));
}

TEST(DeviceTest, ListsPicturesAsTheDesktopUnderstandsIt)
{
    Tests::PrivateBus bus;
    if (!bus.IsThere())
        GTEST_SKIP() << "there is no dbus-daemon";
    Phone desktop;
    ASSERT_TRUE(bus.device.registerVirtualObject(QStringLiteral("/"), &desktop, QDBusConnection::SubPath));
    ASSERT_TRUE(bus.device.registerService(QStringLiteral("org.freedesktop.portal.Desktop")));
    PhotoPicker picker(bus.game);
    const auto picking = picker.Pick(PhotoPicker::PhotoSource::Library);
    EXPECT_TRUE(Tests::Await([&] { return !desktop.calls.isEmpty(); }));
    // Qt leaves a nested type like this packed in a QDBusArgument, so the signature can be read as
    // it was sent: a list of filters, each a name with pairs of a number and a text.
    const auto filters = desktop.options[QStringLiteral("filters")].value<QDBusArgument>();
    EXPECT_EQ(filters.currentSignature(), u"a(sa(us))");
}

TEST(DeviceTest, LinksReachTheRunningGameAndNobodyElse)
{
    const QTemporaryDir ownPlace;
    const QByteArray before = qgetenv("XDG_RUNTIME_DIR");
    // A fresh folder keeps the test away from a game that really runs on this computer. It has to
    // be set before the first HandOver.
    qputenv("XDG_RUNTIME_DIR", ownPlace.path().toUtf8());
    QLocalServer stranger;  // any user of the computer may take any name in the folder that all share
    QLocalServer::removeServer(QStringLiteral("dominoes-links"));
    // A plain name puts this socket into the shared temporary folder, outside the folder of the
    // user.
    ASSERT_TRUE(stranger.listen(QStringLiteral("dominoes-links")));
    const QString link = QStringLiteral("dominoes://open?path=EmailNewPassword&token=s3cret");
    // Somebody listens under the known name, but it isn't the game, so the link with its token
    // must not be handed over.
    EXPECT_FALSE(LinkReceiver::HandOver(link)) << "no game runs";

    QString received;
    const LinkReceiver receiver([&received](const QString& url) { received = url; });
    EXPECT_TRUE(LinkReceiver::HandOver(link));
    EXPECT_TRUE(Tests::Await([&] { return !received.isEmpty(); }));
    EXPECT_EQ(received, link);
    // Even with the game running, nothing may have knocked at the socket of the stranger.
    EXPECT_FALSE(stranger.hasPendingConnections());
    qputenv("XDG_RUNTIME_DIR", before);
}

}  // namespace
}  // namespace Norvane::Infrastructure::Device
