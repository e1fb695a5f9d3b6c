#pragma once

#include <QDBusConnection>
#include <QProcess>
#include <QStandardPaths>

namespace Norvane::Tests {

/// A bus of the test's own, with a device's services at one end and the game at the other. Nothing of it reaches the
/// desktop of whoever runs the test.
class PrivateBus {
public:
    PrivateBus()
    {
        if (QStandardPaths::findExecutable(QStringLiteral("dbus-daemon")).isEmpty())
            return;
        daemon_.start(QStringLiteral("dbus-daemon"),
                      {QStringLiteral("--session"), QStringLiteral("--nofork"), QStringLiteral("--print-address")});
        if (!daemon_.waitForReadyRead(5000))
            return;
        const QString address = QString::fromUtf8(daemon_.readLine()).trimmed();
        device = QDBusConnection::connectToBus(address, QStringLiteral("device"));
        game = QDBusConnection::connectToBus(address, QStringLiteral("game"));
    }
    ~PrivateBus()
    {
        QDBusConnection::disconnectFromBus(QStringLiteral("device"));
        QDBusConnection::disconnectFromBus(QStringLiteral("game"));
        daemon_.terminate();
        daemon_.waitForFinished();
    }

    /// False on a machine without dbus-daemon.
    bool IsThere() const { return device.isConnected() && game.isConnected(); }

    QDBusConnection device{QStringLiteral("device")};
    QDBusConnection game{QStringLiteral("game")};

private:
    QProcess daemon_;
};

}  // namespace Norvane::Tests
