#pragma once

#include "base/socketio/SocketManager.h"

namespace Norvane::Tests {

/// The far end of the connection, in the test's hands.
struct Wire {
    struct WebSocket : Base::SocketIo::IWebSocket {
        explicit WebSocket(Wire& owner) : wire(owner) { wire.current = this; }
        ~WebSocket() override { wire.current = nullptr; }
        void Open(const QUrl& url) override { wire.opened << url; }
        void Send(const QString& text) override { wire.sent << text; }
        Wire& wire;
    };

    void Say(const QByteArray& text) const { current->onText(QString::fromUtf8(text)); }
    void Break() const { current->onClosed(QStringLiteral("broken")); }
    /// Lets the client in and says that the namespace is ready.
    void Welcome() const
    {
        Say(R"(0{"sid":"x","pingInterval":25000,"pingTimeout":20000})");
        Say(R"(40/room,{"sid":"y"})");
        Say(R"(42/room,["connect.ok"])");
    }

    /// Whose connections end here.
    std::shared_ptr<Base::SocketIo::SocketManager> Manager(std::shared_ptr<Base::Clock> clock)
    {
        Base::SocketIo::SocketOptions options;
        options.address = QUrl(QStringLiteral("https://host/socket.io/"));
        return std::make_shared<Base::SocketIo::SocketManager>(std::move(clock), options,
                                                               [this] { return std::make_unique<WebSocket>(*this); });
    }

    WebSocket* current = nullptr;
    QList<QUrl> opened;
    QStringList sent;
};

}  // namespace Norvane::Tests
