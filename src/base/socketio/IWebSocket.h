#pragma once

#include <QUrl>

#include <functional>
#include <memory>

namespace Norvane::Base::SocketIo {

/// One WebSocket connection, from its opening to its end. Calls back on the main thread, never inside a call.
class IWebSocket {
public:
    virtual ~IWebSocket() = default;

    virtual void Open(const QUrl& url) = 0;
    virtual void Send(const QString& text) = 0;

    std::function<void(const QString& text)> onText;
    /// The connection could not be made, or is over. With the reason that a log line gives.
    std::function<void(const QString& reason)> onClosed;
};

using WebSocketFactory = std::function<std::unique_ptr<IWebSocket>()>;

/// Over Qt's WebSocket.
std::unique_ptr<IWebSocket> CreateWebSocket();

}  // namespace Norvane::Base::SocketIo
