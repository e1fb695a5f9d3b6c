#pragma once

#include "base/socketio/JsonEncoder.h"
#include "base/socketio/Packet.h"

#include <exception>
#include <functional>
#include <map>
#include <memory>

namespace Norvane::Base::SocketIo {

class SocketManager;

/// What a socket tells: an event of the server, or one of its own, whose names follow.
struct SocketEvent {
    QString name;
    Arguments arguments;
    std::function<void(const Arguments&)> acknowledge;  ///< only when the server waits for it
    bool isFromServer = false;                          ///< the server may use the socket's own names too
};

namespace Events {
inline constexpr QLatin1StringView Connect("connect");
inline constexpr QLatin1StringView ConnectError("connect_error");  ///< the server refuses; with {"message"}
inline constexpr QLatin1StringView Disconnect("disconnect");       ///< with the reason
inline constexpr QLatin1StringView Reconnect("reconnect");         ///< the connection is back; the namespace follows
inline constexpr QLatin1StringView ReconnectAttempt("reconnect_attempt");
inline constexpr QLatin1StringView ReconnectFailed("reconnect_failed");
}  // namespace Events

/// One namespace on the connection of a SocketManager. What is sent before it is joined, or while the connection is
/// away, leaves once it is joined (again).
class Socket : public std::enable_shared_from_this<Socket> {
public:
    /// Takes the answer or, when it cannot be read, the error.
    using Acknowledgement = std::function<void(const Arguments& answer, const std::exception_ptr& error)>;

    Socket(std::shared_ptr<SocketManager> manager, QString name);

    const QString& Name() const { return name_; }
    bool IsOpen() const { return isOpen_; }

    /// Who hears everything that happens here. An empty handler hears nothing.
    void SetHandler(std::function<void(const SocketEvent&)> handler) { handler_ = std::move(handler); }

    /// The returned number forgets the event. An acknowledgement never comes once the connection is lost.
    qint64 Emit(const QString& eventName, const Arguments& arguments = {}, Acknowledgement acknowledgement = {});
    /// The answer is no longer wanted; an event that has not left yet never will.
    void Forget(qint64 id);

    /// Joins the namespace and stays in it through losses of the connection, until either side leaves.
    void Connect();
    void Disconnect();

private:
    friend class SocketManager;

    void OnConnectionOpened();
    void OnConnectionClosed(const QString& reason);
    void OnPacket(const Packet& packet);
    void OnEvent(const Packet& packet);
    void OnAcknowledgement(const Packet& packet);
    void Leave(const QString& reason);
    void Raise(const SocketEvent& event) const;

    std::shared_ptr<SocketManager> manager_;
    QString name_;
    std::function<void(const SocketEvent&)> handler_;
    std::map<qint64, Acknowledgement> acknowledgements_;
    std::map<qint64, Packet> waiting_;
    qint64 nextId_ = 0;
    bool isActive_ = false;  ///< wants to be joined
    bool isOpen_ = false;
};

}  // namespace Norvane::Base::SocketIo
