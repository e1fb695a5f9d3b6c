#pragma once

#include <QTcpServer>
#include <QTcpSocket>

namespace Norvane::Tests {

/// An HTTP server on loopback that gives each request the next of its answers, as they stand. An empty one hangs up.
class CannedServer {
public:
    CannedServer()
    {
        server_.listen(QHostAddress::LocalHost);
        QObject::connect(&server_, &QTcpServer::newConnection, &server_, [this] {
            QTcpSocket* socket = server_.nextPendingConnection();
            sockets_ << socket;
            socket->setReadBufferSize(65536);
            QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] { Read(socket); });
        });
    }

    QString Address() const { return QStringLiteral("http://127.0.0.1:%1").arg(server_.serverPort()); }

    void Answer(const QByteArray& status, const QByteArray& body = {}, const QByteArray& headers = {})
    {
        answers << "HTTP/1.1 " + status + "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n" + headers +
                       "\r\n" + body;
    }

    /// From now on nothing comes through the open connections, and neither side is told.
    void GoSilent()
    {
        for (QTcpSocket* socket : std::exchange(sockets_, {}))
            QObject::disconnect(socket, &QTcpSocket::readyRead, nullptr, nullptr);
    }

    QList<QByteArray> answers;
    QList<QByteArray> requests;  ///< heads and bodies
    QByteArray slowPath;         ///< a request to it is never read to its end
    bool hasSlowRequest = false;

private:
    void Read(QTcpSocket* socket)
    {
        if (!slowPath.isEmpty() && socket->peek(100).contains(slowPath)) {
            hasSlowRequest = true;
            return;
        }
        QByteArray& text = received_[socket];
        text += socket->readAll();
        const qsizetype head = text.indexOf("\r\n\r\n");
        const qsizetype length = text.toLower().indexOf("content-length: ");
        const qsizetype size =
            length < 0 || length > head ? 0 : text.mid(length + 16, text.indexOf('\r', length) - length - 16).toInt();
        if (head < 0 || text.size() < head + 4 + size)
            return;
        requests << std::exchange(text, {});
        if (answers.isEmpty())
            return;
        const QByteArray answer = answers.takeFirst();
        if (answer.isEmpty())
            socket->disconnectFromHost();
        else
            socket->write(answer);
    }

    QTcpServer server_;
    QList<QTcpSocket*> sockets_;
    QHash<QTcpSocket*, QByteArray> received_;
};

}  // namespace Norvane::Tests
