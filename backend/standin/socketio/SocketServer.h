#pragma once

#include "standin/Timers.h"
#include "standin/socketio/Channel.h"

#include <QUrlQuery>

class QWebSocket;

namespace Norvane::Standin {

struct Packet;

/// Speaks socket.io 4 over WebSockets: connections, their namespaces, events and acknowledgements, pings.
class SocketServer {
public:
    SocketServer(std::shared_ptr<Base::Clock> clock, const Timers& timers, Trouble& trouble);
    ~SocketServer();

    /// Who connects with that handshake query; a null id is turned away.
    std::function<QString(const QUrlQuery&)> FindPlayer;
    /// The server's side of that namespace; null when there is none.
    std::function<std::shared_ptr<IChannel>(const QString& nsp)> FindChannel;

    void Accept(std::unique_ptr<QWebSocket> socket);

    /// Breaks the player's connections without a word; everybody's for a null id.
    void Cut(const QString& playerId);
    /// Ends one namespace for the player, or for everybody.
    void CloseNamespace(const QString& nsp, const QString& playerId);

private:
    struct Connection;

    void OnText(const std::shared_ptr<Connection>& connection, const QString& text);
    void Open(const std::shared_ptr<Connection>& connection, const QString& nsp);
    void CloseElsewhere(const QString& playerId, const QString& nsp);
    void Close(const std::shared_ptr<Connection>& connection, const QString& nsp);
    void Receive(const std::shared_ptr<Connection>& connection, const Packet& packet);
    void OnDisconnected(const std::shared_ptr<Connection>& connection);
    void Ping(const std::shared_ptr<Connection>& connection);

    std::shared_ptr<Base::Clock> clock_;
    const Timers& timers_;
    Trouble& trouble_;
    std::vector<std::shared_ptr<Connection>> connections_;
};

}  // namespace Norvane::Standin
