#include "base/socketio/IWebSocket.h"

#include <QNetworkProxy>
#include <QWebSocket>

namespace Norvane::Base::SocketIo {

namespace {

/// No message of the game comes near it; more would only fill the memory.
constexpr quint64 largestMessage = 16 * 1024 * 1024;

class WebSocket : public IWebSocket {
public:
    WebSocket() : socket_(new QWebSocket)
    {
        socket_->setProxy(QNetworkProxy::NoProxy);
        socket_->setMaxAllowedIncomingMessageSize(largestMessage);
        socket_->setMaxAllowedIncomingFrameSize(largestMessage);
        // The handlers are copied: they may drop this object.
        QObject::connect(socket_, &QWebSocket::textMessageReceived, &context_, [this](const QString& text) {
            const auto handler = onText;
            handler(text);
        });
        // A move does not wait until the server has acknowledged what was sent before it.
        QObject::connect(socket_, &QWebSocket::connected, &context_, [this] {
            if (auto* line = socket_->findChild<QAbstractSocket*>())
                line->setSocketOption(QAbstractSocket::LowDelayOption, 1);
        });
        // Queued, since sending may find the connection broken.
        QObject::connect(
            socket_, &QWebSocket::disconnected, &context_, [this] { Close(); }, Qt::QueuedConnection);
        QObject::connect(
            socket_, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error), &context_, [this] { Close(); },
            Qt::QueuedConnection);
    }
    ~WebSocket() override
    {
        if (socket_->state() == QAbstractSocket::ConnectedState)
            socket_->close();
        else
            socket_->abort();
        socket_->deleteLater();  // it may be calling this very moment
    }

    void Open(const QUrl& url) override { socket_->open(url); }
    void Send(const QString& text) override
    {
        socket_->sendTextMessage(text);
        socket_->flush();
    }

private:
    void Close()
    {
        const auto handler = std::exchange(onClosed, {});
        if (handler)
            handler(socket_->errorString());
    }

    QWebSocket* socket_;
    QObject context_;  ///< ends the connections with this object, also what is queued
};

}  // namespace

std::unique_ptr<IWebSocket> CreateWebSocket() { return std::make_unique<WebSocket>(); }

}  // namespace Norvane::Base::SocketIo
