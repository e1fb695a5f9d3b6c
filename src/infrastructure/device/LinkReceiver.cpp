#include "infrastructure/device/LinkReceiver.h"

#include "base/log/Log.h"

#include <QLocalSocket>

namespace Norvane::Infrastructure::Device {

namespace {

const QString door = QStringLiteral("dominoes-links");
constexpr qint64 longestLink = 8192;
constexpr int patience = 500;

}  // namespace

LinkReceiver::LinkReceiver(std::function<void(const QString& url)> receive) : receive_(std::move(receive))
{
    server_.setSocketOptions(QLocalServer::UserAccessOption);
    QObject::connect(&server_, &QLocalServer::newConnection, &server_, [this] { OnConnection(); });
    if (server_.listen(door))
        return;
    // A game that crashed leaves its door behind; one that runs keeps it.
    QLocalSocket other;
    other.connectToServer(door);
    if (other.waitForConnected(patience))
        return;
    QLocalServer::removeServer(door);
    if (!server_.listen(door))
        Base::Log::Warning(QStringLiteral("links cannot reach the running game: ") + server_.errorString());
}

void LinkReceiver::OnConnection()
{
    QLocalSocket* visitor = server_.nextPendingConnection();
    visitor->setReadBufferSize(longestLink);
    QObject::connect(visitor, &QLocalSocket::disconnected, visitor, [this, visitor] {
        const QByteArray link = visitor->readAll();
        visitor->deleteLater();
        if (!link.isEmpty())
            receive_(QString::fromUtf8(link));
    });
}

bool LinkReceiver::HandOver(const QString& url)
{
    QLocalSocket running;
    running.connectToServer(door);
    if (!running.waitForConnected(patience))
        return false;
    running.write(url.toUtf8().left(longestLink));
    running.disconnectFromServer();
    return running.state() == QLocalSocket::UnconnectedState || running.waitForDisconnected(patience);
}

}  // namespace Norvane::Infrastructure::Device
