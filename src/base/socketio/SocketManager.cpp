/*
 * Keeps one WebSocket going for the joined sockets. Open starts an attempt, OnHandshake marks it
 * as open and has each socket ask for entry, and from then on OnText answers pings and hands
 * messages to the socket of their namespace. Timeouts, a closed connection and Close all go
 * through Lose, which tells the sockets and, unless closed for good, lets Reconnect plan the next
 * attempt. One timer_ serves the attempt, the pause and the ping deadline in turn.
 */
#include "base/socketio/SocketManager.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"

#include <algorithm>

namespace Norvane::Base::SocketIo {

namespace {

/// What stands before each message of the connection below the namespaces.
namespace Engine {
constexpr QChar open(u'0');
constexpr QChar close(u'1');
constexpr QChar ping(u'2');
constexpr QChar pong(u'3');
constexpr QChar message(u'4');
}  // namespace Engine

// In milliseconds; with these values, 45000 ms without a ping end the connection.
struct Handshake {
    int pingInterval = 25000;
    int pingTimeout = 20000;
    NORVANE_RECORD(Handshake, pingInterval, pingTimeout)
};

}  // namespace

SocketManager::SocketManager(std::shared_ptr<Clock> clock, SocketOptions options, WebSocketFactory createWebSocket)
    : clock_(std::move(clock)), options_(std::move(options)), createWebSocket_(std::move(createWebSocket))
{
}

std::shared_ptr<Socket> SocketManager::CreateSocket(const QString& name)
{
    // The socket shares ownership of the manager, which in turn holds the socket only while it is
    // joined.
    return std::make_shared<Socket>(shared_from_this(), name);
}

void SocketManager::Join(const std::shared_ptr<Socket>& socket)
{
    if (isClosed_)
        return;
    joined_[socket->Name()] = socket;
    if (isOpen_)
        socket->OnConnectionOpened();
    else
        Resume();
}

void SocketManager::Resume()
{
    // A timer without a connection is the pause before the next attempt, which will serve this
    // caller too.
    if (!isClosed_ && !webSocket_ && !timer_)
        Open();
}

void SocketManager::Leave(const Socket& socket)
{
    const auto entry = joined_.find(socket.Name());
    // The name may by now belong to a newer socket, which must stay.
    if (entry != joined_.end() && entry->second.get() == &socket)
        joined_.erase(entry);
}

void SocketManager::Send(const Packet& packet)
{
    // Before the handshake packets are dropped; afterwards 2["move"] leaves as 42["move"].
    if (isOpen_)
        webSocket_->Send(Engine::message + packet.ToText());
}

void SocketManager::Open()
{
    QUrl url = options_.address;
    // Only the first four letters change, so https becomes wss.
    if (url.scheme().startsWith(u"http"))
        url.setScheme(url.scheme().replace(0, 4, QStringLiteral("ws")));
    QUrlQuery query = options_.query;
    query.addQueryItem(QStringLiteral("EIO"), QStringLiteral("4"));
    query.addQueryItem(QStringLiteral("transport"), QStringLiteral("websocket"));
    url.setQuery(query);

    webSocket_ = createWebSocket_();
    webSocket_->onText = [this](const QString& text) { OnText(text); };
    webSocket_->onClosed = [this](const QString& reason) {
        Log::Info(QStringLiteral("socket.io: the connection is closed: ") + reason);
        Lose(QStringLiteral("transport close"));
    };
    timer_ = clock_->After(options_.timeout, [this] { Lose(QStringLiteral("timeout")); });
    webSocket_->Open(url);
}

void SocketManager::Close()
{
    // Set first: Lose then empties joined_ instead of reconnecting, and a handler can no longer
    // join.
    isClosed_ = true;
    Lose(QStringLiteral("io client disconnect"));
}

void SocketManager::OnAwake()
{
    const Milliseconds silence(std::abs(clock_->DeviceTimeMs() - heardAt_));  // the clock may have been set back
    if (isOpen_ && silence > pingInterval_ + pingTimeout_)
        Lose(QStringLiteral("ping timeout"));
}

void SocketManager::OnText(const QString& text)
{
    const auto self = shared_from_this();  // whoever hears this may drop the connection
    heardAt_ = clock_->DeviceTimeMs();
    const QChar type = text.isEmpty() ? QChar() : text.front();
    if (type == Engine::message) {
        OnPacket(QStringView(text).mid(1));
    } else if (type == Engine::ping) {
        webSocket_->Send(Engine::pong + text.mid(1));
        ExpectPing();
    } else if (type == Engine::open && !isOpen_) {
        OnHandshake(QStringView(text).mid(1));
    } else if (type == Engine::close) {
        Lose(QStringLiteral("transport close"));
    }
}

void SocketManager::OnHandshake(QStringView text)
{
    try {
        const auto handshake = FromJsonText<Handshake>(text.toUtf8());
        pingInterval_ = Milliseconds(handshake.pingInterval);
        pingTimeout_ = Milliseconds(handshake.pingTimeout);
    } catch (const JsonException& error) {
        Log::Exception(error);
        Lose(QStringLiteral("parse error"));
        return;
    }
    // Has to precede the loop, because Send drops packets while this is false.
    isOpen_ = true;
    ExpectPing();
    for (const auto& [name, socket] : Sockets(joined_))
        socket->OnConnectionOpened();
    if (std::exchange(attempts_, 0) > 0)
        RaiseOnAll(Events::Reconnect);
}

void SocketManager::OnPacket(QStringView text)
{
    const std::optional<Packet> packet = Packet::FromText(text);
    const auto entry = packet ? joined_.find(packet->nsp) : joined_.end();
    if (entry == joined_.end())
        return;
    // A copy, as the packet may make the socket leave and so erase its entry.
    const auto socket = entry->second;
    try {
        socket->OnPacket(*packet);
    } catch (const JsonException& error) {
        Log::Exception(error);
    }
}

void SocketManager::ExpectPing()
{
    timer_ = clock_->After(pingInterval_ + pingTimeout_, [this] { Lose(QStringLiteral("ping timeout")); });
}

void SocketManager::Lose(const QString& reason)
{
    const auto self = shared_from_this();
    // Timer, flag and connection are cleared before the sockets hear of the loss, so that a
    // handler calling Connect can open a new connection from here.
    timer_.Dispose();
    isOpen_ = false;
    webSocket_.reset();
    for (const auto& [name, socket] : Sockets(joined_))
        socket->OnConnectionClosed(reason);
    if (isClosed_)
        joined_.clear();
    else if (webSocket_)
        attempts_ = std::max(attempts_, 1);  // a handler has asked for a connection: that is the first attempt
    else
        Reconnect();
}

void SocketManager::Reconnect()
{
    if (joined_.empty())
        return;
    if (attempts_ >= options_.reconnectionAttempts) {
        RaiseOnAll(Events::ReconnectFailed);
        return;
    }
    // With the default options the pauses are 2000, 4000 and then 5000 ms, since 8000 is cut to
    // the greatest.
    const Milliseconds delay = std::min(options_.reconnectionDelay * (1 << attempts_), options_.reconnectionDelayMax);
    ++attempts_;
    timer_ = clock_->After(delay, [this] {
        const auto self = shared_from_this();
        // Resume refuses while a timer is set, so a handler's Connect can open only after this;
        // hence the check below.
        timer_.Dispose();
        RaiseOnAll(Events::ReconnectAttempt);
        if (!isClosed_ && !webSocket_ && !joined_.empty())
            Open();
    });
}

void SocketManager::RaiseOnAll(QLatin1StringView event)
{
    for (const auto& [name, socket] : Sockets(joined_))
        socket->Raise({event, {}, {}});
}

}  // namespace Norvane::Base::SocketIo
