#pragma once

#include "base/socketio/IWebSocket.h"
#include "base/socketio/Socket.h"
#include "base/time/Clock.h"

#include <QUrlQuery>

namespace Norvane::Base::SocketIo {

struct SocketOptions {
    QUrl address;  ///< http, https, ws or wss; with the path
    QUrlQuery query;
    int reconnectionAttempts = 7;
    Milliseconds reconnectionDelay{2000};  ///< before the first attempt; doubles up to the greatest
    Milliseconds reconnectionDelayMax{5000};
    Milliseconds timeout{10000};  ///< of one attempt
    std::shared_ptr<const JsonEncoder> encoder = std::make_shared<JsonEncoder>();
};

/// One connection to a socket.io 4 server, over WebSocket from the start, shared by all namespaces. It opens when a
/// socket wants to join, and comes back by itself after a loss while any socket is joined. After so many attempts it
/// waits until a socket asks again.
class SocketManager : public std::enable_shared_from_this<SocketManager> {
public:
    SocketManager(std::shared_ptr<Clock> clock, SocketOptions options,
                  WebSocketFactory createWebSocket = CreateWebSocket);

    /// A new socket for the namespace, which has yet to connect.
    std::shared_ptr<Socket> CreateSocket(const QString& name);
    /// For good: no socket joins any more.
    void Close();
    /// To be told when the device has woken up: while it slept the timers stood still, and the server may be gone.
    void OnAwake();

    const QUrl& Address() const { return options_.address; }
    const JsonEncoder& Encoder() const { return *options_.encoder; }
    Milliseconds PingInterval() const { return pingInterval_; }
    Milliseconds PingTimeout() const { return pingTimeout_; }

private:
    friend class Socket;
    using Sockets = std::map<QString, std::shared_ptr<Socket>>;

    void Join(const std::shared_ptr<Socket>& socket);
    /// Looks for the server again when it has been given up.
    void Resume();
    void Leave(const Socket& socket);
    void Send(const Packet& packet);

    void Open();
    void OnText(const QString& text);
    void OnHandshake(QStringView text);
    void OnPacket(QStringView text);
    void ExpectPing();
    void Lose(const QString& reason);
    void Reconnect();
    void RaiseOnAll(QLatin1StringView event);

    std::shared_ptr<Clock> clock_;
    SocketOptions options_;
    WebSocketFactory createWebSocket_;
    std::unique_ptr<IWebSocket> webSocket_;
    Sockets joined_;    ///< those that are joined or want to be
    Disposable timer_;  ///< of the attempt, the next attempt or the next ping
    Milliseconds pingInterval_{0};
    Milliseconds pingTimeout_{0};
    qint64 heardAt_ = 0;  ///< when the server last spoke, by the device's time
    int attempts_ = 0;    ///< to reconnect, since the connection was lost
    bool isOpen_ = false;
    bool isClosed_ = false;
};

}  // namespace Norvane::Base::SocketIo
