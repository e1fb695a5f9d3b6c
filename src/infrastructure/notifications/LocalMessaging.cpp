/*
 * Turns what another program writes to a local socket into a device notification. GetDeviceToken
 * opens the socket server and gives its name as the token, so nothing can arrive before it has
 * been called. Each connection carries one JSON message, which is read when the visitor hangs up
 * and scheduled for the present moment.
 */
#include "infrastructure/notifications/LocalMessaging.h"

#include "base/json/Serialization.h"
#include "base/time/Clock.h"

#include <QLocalSocket>
#include <QUuid>

namespace Norvane::Infrastructure::Notifications {

namespace {

constexpr qint64 longestMessage = 65536;

struct PushMessage {
    QString title;
    QString body;
    QString channel;
    Base::OrderedMap<QString, QString> data;
    NORVANE_RECORD(PushMessage, title, body, channel, data)
};

}  // namespace

LocalMessaging::LocalMessaging(std::shared_ptr<Domain::Notifications::IDeviceNotifications> device,
                               std::shared_ptr<Base::Clock> clock)
    : device_(std::move(device)), clock_(std::move(clock))
{
    door_.setSocketOptions(QLocalServer::UserAccessOption);
    QObject::connect(&door_, &QLocalServer::newConnection, &door_, [this] { OnConnection(); });
}

Base::Task<QString> LocalMessaging::GetDeviceToken()
{
    // While the server listens the token stays the same; once it has been closed, the next call
    // listens under a new name.
    if (!door_.isListening() &&
        !door_.listen(QStringLiteral("dominoes-push-") + QUuid::createUuid().toString(QUuid::Id128)))
        throw Base::ApplicationException(QStringLiteral("no door for push messages: ") + door_.errorString());
    co_return door_.serverName();
}

void LocalMessaging::OnConnection()
{
    QLocalSocket* visitor = door_.nextPendingConnection();
    // Nothing is read before the visitor disconnects, so this bounds what one connection can make
    // Qt hold in memory.
    visitor->setReadBufferSize(longestMessage);
    QObject::connect(visitor, &QLocalSocket::disconnected, visitor, [this, visitor] {
        const QByteArray message = visitor->readAll();
        visitor->deleteLater();
        try {
            Receive(message);
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("a push message cannot be read: ") + error.Message());
        }
    });
}

void LocalMessaging::Receive(const QByteArray& text)
{
    // Ids count down from 0, so the first push gets -1 and the second -2.
    const auto message = Base::FromJsonText<PushMessage>(text);
    // Reminders have positive ids.
    device_->Schedule(
        {--lastId_, message.title, message.body, clock_->DeviceTimeMs(), message.channel, {}, message.data});
}

}  // namespace Norvane::Infrastructure::Notifications
