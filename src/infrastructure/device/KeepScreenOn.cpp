/*
 * Asks the desktop's screen saver over D-Bus to hold off and does not wait for a reply, so a
 * session without such a service delays nothing.
 */
#include "infrastructure/device/KeepScreenOn.h"

#include <QDBusMessage>

namespace Norvane::Infrastructure::Device {

void KeepScreenOn(const QDBusConnection& bus)
{
    QDBusMessage call = QDBusMessage::createMethodCall(
        QStringLiteral("org.freedesktop.ScreenSaver"), QStringLiteral("/org/freedesktop/ScreenSaver"),
        QStringLiteral("org.freedesktop.ScreenSaver"), QStringLiteral("Inhibit"));
    call << QStringLiteral("Dominoes") << QStringLiteral("A match is on");
    bus.send(call);  // holds until the game leaves the bus
}

}  // namespace Norvane::Infrastructure::Device
