/*
 * Runs the server end of Engine.IO and socket.io over WebSockets. Accept wraps a socket in a
 * Connection, answers with the handshake and starts the ping cycle; OnText then sorts what arrives
 * by its leading digit and hands message packets to Open, Close or Receive. Each open namespace is
 * an entry in the connection's lines, pairing the channel that gets the events with the line it
 * answers on. The socket and timer callbacks hold connections weakly, while connections_ keeps
 * them alive until OnDisconnected takes them out. FindPlayer and FindChannel must be set before
 * sockets are accepted.
 */
#include "standin/socketio/SocketServer.h"

#include "base/json/Serialization.h"
#include "standin/socketio/Packet.h"

#include <QUuid>
#include <QWebSocket>

#include <algorithm>

namespace Norvane::Standin {

namespace {

constexpr quint64 maxMessageSize = 1000000;

struct OpenLine {
    std::shared_ptr<IChannel> channel;
    std::shared_ptr<Line> line;
};

// Shields the server from a channel's std::exception: it is logged, and the caller's own
// bookkeeping goes on.
void CallLogged(const std::function<void()>& call)
{
    try {
        call();
    } catch (const std::exception& error) {
        Base::Log::Exception(error);
    }
}

}  // namespace

struct SocketServer::Connection {
    std::unique_ptr<QWebSocket> socket;
    QString playerId;
    std::map<QString, OpenLine> lines;
    Base::Disposable nextPing;
    Base::Disposable deadline;

    void Write(const QString& engineMessage) const
    {
        // OnDisconnected releases the socket before it closes the lines, so a channel that still
        // writes then meets a null socket and the text is dropped.
        if (socket)
            socket->sendTextMessage(engineMessage);
    }
};

SocketServer::SocketServer(std::shared_ptr<Base::Clock> clock, const Timers& timers, Trouble& trouble)
    : clock_(std::move(clock)), timers_(timers), trouble_(trouble)
{
}

SocketServer::~SocketServer()
{
    for (const auto& connection : connections_) {
        for (const auto& [nsp, open] : connection->lines)
            open.line->Fall();
        // This is QObject's disconnect, not a network close: it cuts the signal connections, so a
        // socket that goes down during destruction cannot call into the dying server.
        connection->socket->disconnect();
    }
}

void SocketServer::Accept(std::unique_ptr<QWebSocket> socket)
{
    const QUrlQuery query(socket->requestUrl());
    if (socket->requestUrl().path() != u"/socket.io/" || query.queryItemValue(QStringLiteral("EIO")) != u"4") {
        QWebSocket* unwanted = socket.release();
        unwanted->close(QWebSocketProtocol::CloseCodePolicyViolated);
        unwanted->deleteLater();
        return;
    }
    const auto connection = std::make_shared<Connection>();
    // A null id is kept here and refused in Open, where the client can be told the reason in a
    // ConnectError.
    connection->playerId = FindPlayer(query);
    connection->socket = std::move(socket);
    connections_.push_back(connection);
    QWebSocket* raw = connection->socket.get();
    raw->setMaxAllowedIncomingMessageSize(maxMessageSize);
    // A shared pointer in these lambdas would make a cycle, as the connection owns the socket and
    // the socket's connections own the lambdas.
    QObject::connect(raw, &QWebSocket::textMessageReceived, raw,
                     [this, weak = std::weak_ptr(connection)](const QString& text) {
                         if (const auto alive = weak.lock())
                             OnText(alive, text);
                     });
    QObject::connect(raw, &QWebSocket::disconnected, raw, [this, weak = std::weak_ptr(connection)] {
        if (const auto alive = weak.lock())
            OnDisconnected(alive);
    });
    const Base::JsonValue handshake = Base::Json{{"sid", QUuid::createUuid().toString(QUuid::Id128).toStdString()},
                                                 {"upgrades", Base::Json::array()},
                                                 {"pingInterval", timers_.pingInterval},
                                                 {"pingTimeout", timers_.pingTimeout},
                                                 {"maxPayload", maxMessageSize}};
    connection->Write(u'0' + QString::fromUtf8(Base::JsonText(handshake)));
    Ping(connection);
}

// One round of the heartbeat: after pingInterval a 2 goes out and the deadline starts. The
// client's 3, handled in OnText, lifts the deadline and begins the next round; without it the
// socket is aborted after pingTimeout.
void SocketServer::Ping(const std::shared_ptr<Connection>& connection)
{
    connection->nextPing =
        clock_->After(Base::Milliseconds(timers_.pingInterval), [this, weak = std::weak_ptr(connection)] {
            const auto alive = weak.lock();
            if (!alive)
                return;
            alive->Write(QStringLiteral("2"));
            alive->deadline = clock_->After(Base::Milliseconds(timers_.pingTimeout), [weak] {
                if (const auto silent = weak.lock())
                    silent->socket->abort();
            });
        });
}

void SocketServer::OnText(const std::shared_ptr<Connection>& connection, const QString& text)
{
    if (text == u"3") {
        connection->deadline.Dispose();
        Ping(connection);
        return;
    }
    if (text == u"1") {
        connection->socket->close();
        return;
    }
    const std::optional<Packet> packet = text.startsWith(u'4') ? Packet::FromText(text.mid(1)) : std::nullopt;
    if (!packet) {
        Base::Log::Warning(QStringLiteral("a client sent what is no packet"));
        connection->socket->close(QWebSocketProtocol::CloseCodeProtocolError);
        return;
    }
    switch (packet->type) {
    case Packet::Type::Connect: Open(connection, packet->nsp); break;
    case Packet::Type::Disconnect: Close(connection, packet->nsp); break;
    case Packet::Type::Event: Receive(connection, *packet); break;
    case Packet::Type::Ack:
    case Packet::Type::ConnectError: break;  // the backend never asks
    }
}

void SocketServer::Open(const std::shared_ptr<Connection>& connection, const QString& nsp)
{
    const auto channel = connection->playerId.isNull() ? nullptr : FindChannel(nsp);
    if (!channel) {
        const char* reason = connection->playerId.isNull() ? "expiredOrWrongToken" : "Invalid namespace";
        const Packet error{Packet::Type::ConnectError, nsp, {}, Base::Json{{"message", reason}}};
        connection->Write(u'4' + error.ToText());
        return;
    }
    // Closing the namespace on this connection first keeps CloseElsewhere from finding it and
    // sending force_dc to the very device that has just come in.
    Close(connection, nsp);
    CloseElsewhere(connection->playerId, nsp);
    const auto write = [weak = std::weak_ptr(connection)](const QString& text) {
        if (const auto alive = weak.lock())
            alive->Write(u'4' + text);
    };
    const auto line = std::make_shared<Line>(nsp, connection->playerId, write, trouble_);
    connection->lines[nsp] = {channel, line};
    const std::string sid = QUuid::createUuid().toString(QUuid::Id128).toStdString();
    // The client must see the namespace accepted before any event in it, so this goes out ahead of
    // connect.ok and of whatever OnOpened sends.
    write(Packet{Packet::Type::Connect, nsp, {}, Base::Json{{"sid", sid}}}.ToText());
    line->Send(QStringLiteral("connect.ok"));
    CallLogged([&] { channel->OnOpened(line); });
}

/// A player is in a namespace once: the last device wins.
void SocketServer::CloseElsewhere(const QString& playerId, const QString& nsp)
{
    const auto connections = connections_;
    for (const auto& connection : connections) {
        const auto open = connection->lines.find(nsp);
        if (connection->playerId != playerId || open == connection->lines.end())
            continue;
        if (nsp == u"/")
            open->second.line->Send(QStringLiteral("force_dc"), Base::Json{{"reason", "MultipleConnections"}});
        open->second.line->Close();
        Close(connection, nsp);
    }
}

// Drops the namespace from the connection if it is open there, otherwise does nothing. extract
// takes the entry out before OnClosed runs, so a channel that calls back finds it gone, while the
// node keeps line and channel alive to the end.
void SocketServer::Close(const std::shared_ptr<Connection>& connection, const QString& nsp)
{
    const auto node = connection->lines.extract(nsp);
    if (!node)
        return;
    node.mapped().line->Fall();
    CallLogged([&] { node.mapped().channel->OnClosed(node.mapped().line); });
}

void SocketServer::Receive(const std::shared_ptr<Connection>& connection, const Packet& packet)
{
    const auto open = connection->lines.find(packet.nsp);
    const Base::Json& data = packet.data.Get();
    // Events for a namespace that is not open, or whose data is not an array led by a string, are
    // dropped without an answer. From ["move",3] come the name move and one argument, 3.
    if (open == connection->lines.end() || !data.is_array() || data.empty() || !data[0].is_string())
        return;
    Event event{open->second.line, QString::fromStdString(data[0].get<std::string>()), {}, packet.ackId};
    for (std::size_t i = 1; i < data.size(); ++i)
        event.arguments.emplace_back(data[i]);
    // The copies let deliver run even after the namespace has closed; IsOpen then stops it before
    // it reaches the channel.
    const auto deliver = [channel = open->second.channel, event] {
        if (!event.line->IsOpen())
            return;
        try {
            channel->OnEvent(event);
        } catch (const std::exception& error) {
            Base::Log::Exception(error);
            event.Refuse(QStringLiteral("eGeneric"));
        }
    };
    trouble_.Pass(event.name, connection->playerId, deliver, [&event](const TroubleRule& rule) {
        event.Refuse(rule.code.isEmpty() ? QStringLiteral("eGeneric") : rule.code);
    });
}

void SocketServer::OnDisconnected(const std::shared_ptr<Connection>& connection)
{
    std::erase(connections_, connection);
    connection->nextPing.Dispose();
    connection->deadline.Dispose();
    // The socket is still emitting its signal, so it must not be deleted here and is left to the
    // event loop.
    connection->socket.release()->deleteLater();
    // The key is copied because Close removes the entry that holds it.
    while (!connection->lines.empty())
        Close(connection, QString(connection->lines.begin()->first));
}

void SocketServer::Cut(const QString& playerId)
{
    // abort can lead straight to OnDisconnected, which erases from connections_; looping over the
    // member itself would break.
    const auto connections = connections_;
    for (const auto& connection : connections) {
        if (playerId.isNull() || connection->playerId == playerId)
            connection->socket->abort();
    }
}

void SocketServer::CloseNamespace(const QString& nsp, const QString& playerId)
{
    const auto connections = connections_;
    for (const auto& connection : connections) {
        const auto open = connection->lines.find(nsp);
        if (open == connection->lines.end() || (!playerId.isNull() && connection->playerId != playerId))
            continue;
        open->second.line->Close();
        Close(connection, nsp);
    }
}

}  // namespace Norvane::Standin
