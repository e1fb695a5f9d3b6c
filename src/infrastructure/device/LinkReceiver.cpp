/*
 * Passes a link from a second start of the game to the one already running, through a local socket
 * in the player's runtime folder. The running game listens from the constructor on and reads each
 * visitor in OnConnection. The second start calls HandOver, which writes the link and closes the
 * connection, and that closing marks the link's end.
 */
#include "infrastructure/device/LinkReceiver.h"

#include "base/log/Log.h"

#include <QLocalSocket>
#include <QStandardPaths>

namespace Norvane::Infrastructure::Device {

namespace {

constexpr qint64 longestLink = 8192;
// In milliseconds, for each single wait on the socket.
constexpr int patience = 500;

/// In the folder that is the player's alone: links may carry the secret of a password mail. Null when he has none.
QString Door()
{
    const QString folder = QStandardPaths::writableLocation(QStandardPaths::RuntimeLocation);
    return folder.isEmpty() ? QString() : folder + QStringLiteral("/dominoes-links");
}

}  // namespace

LinkReceiver::LinkReceiver(std::function<void(const QString& url)> receive) : receive_(std::move(receive))
{
    const QString door = Door();
    if (door.isEmpty()) {
        Base::Log::Warning(QStringLiteral("links cannot reach the running game: there is no private place for them"));
        return;
    }
    server_.setSocketOptions(QLocalServer::UserAccessOption);
    QObject::connect(&server_, &QLocalServer::newConnection, &server_, [this] { OnConnection(); });
    if (server_.listen(door))
        return;
    // A game that crashed leaves its door behind; one that runs keeps it.
    QLocalSocket other;
    other.connectToServer(door);
    // Somebody answers, so another game owns the door and this one stays without links. Removing
    // the door here would cut that game off.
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
    // A link may arrive in pieces, so it is read only once the visitor has hung up.
    QObject::connect(visitor, &QLocalSocket::disconnected, visitor, [this, visitor] {
        const QByteArray link = visitor->readAll();
        // Deleted later because this runs inside the visitor's own signal.
        visitor->deleteLater();
        // The probe in the constructor connects and leaves without a word, which must not count as
        // a link.
        if (!link.isEmpty())
            receive_(QString::fromUtf8(link));
    });
}

bool LinkReceiver::HandOver(const QString& url)
{
    const QString door = Door();
    if (door.isEmpty())
        return false;
    QLocalSocket running;
    running.connectToServer(door);
    if (!running.waitForConnected(patience))
        return false;
    // Cut in bytes, after the conversion to UTF-8, to fit the reader's buffer.
    running.write(url.toUtf8().left(longestLink));
    running.disconnectFromServer();
    // The socket may be closed by now, and waiting for a disconnection that is already over would
    // report failure.
    return running.state() == QLocalSocket::UnconnectedState || running.waitForDisconnected(patience);
}

}  // namespace Norvane::Infrastructure::Device
