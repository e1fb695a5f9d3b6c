/*
 * Runs one namespace over the manager's shared connection. Connect joins the manager, which calls
 * OnConnectionOpened once its handshake is done; the socket then asks for entry and counts as open
 * only when the server's Connect packet arrives. Until then Emit keeps packets in waiting_, and
 * that entry sends them off. Events reach the handler through Raise, while answers go to the
 * acknowledgement given to Emit.
 */
#include "base/socketio/Socket.h"

#include "base/json/JsonException.h"
#include "base/log/Log.h"
#include "base/socketio/SocketManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>

namespace Norvane::Base::SocketIo {

namespace {

JsonValue TextValue(const QString& text) { return Json(text.toStdString()); }

/// Null when the server gives no reason that can be read.
JsonValue RefusalReason(const QByteArray& payload)
{
    try {
        return ParseJson(payload);
    } catch (const JsonException&) {
        return {};
    }
}

}  // namespace

Socket::Socket(std::shared_ptr<SocketManager> manager, QString name)
    : manager_(std::move(manager)), name_(std::move(name))
{
}

qint64 Socket::Emit(const QString& eventName, const Arguments& arguments, Acknowledgement acknowledgement)
{
    // The number is the key in both maps, so waiting packets later leave in the order they were
    // emitted.
    const qint64 id = nextId_++;
    Arguments list{TextValue(eventName)};
    list.insert(list.end(), arguments.begin(), arguments.end());
    // Encoded before anything is stored: if the encoder throws, no acknowledgement is left behind.
    Packet packet{Packet::Type::Event, name_, {}, manager_->Encoder().Encode(list)};
    if (acknowledgement) {
        packet.ackId = id;
        acknowledgements_.emplace(id, std::move(acknowledgement));
    }
    if (isOpen_)
        manager_->Send(packet);
    else
        waiting_.emplace(id, std::move(packet));
    return id;
}

void Socket::Forget(qint64 id)
{
    acknowledgements_.erase(id);
    waiting_.erase(id);
}

void Socket::Connect()
{
    // Only the first call since the last Leave joins; a repeated one can wake a manager that has
    // given up reconnecting.
    if (std::exchange(isActive_, true))
        manager_->Resume();
    else
        manager_->Join(shared_from_this());
}

void Socket::Disconnect()
{
    if (isOpen_)
        manager_->Send({Packet::Type::Disconnect, name_, {}, {}});
    Leave(QStringLiteral("io client disconnect"));
}

void Socket::OnConnectionOpened() { manager_->Send({Packet::Type::Connect, name_, {}, {}}); }

void Socket::OnConnectionClosed(const QString& reason)
{
    // A socket that was not open has nothing to report, and the acknowledgements of its waiting
    // events must survive until those are sent.
    if (!std::exchange(isOpen_, false))
        return;
    acknowledgements_.clear();  // the server will not answer any more
    // Raised last, so that what the handler emits waits for the next entry with its
    // acknowledgement intact.
    Raise({Events::Disconnect, {TextValue(reason)}, {}});
}

void Socket::Leave(const QString& reason)
{
    isActive_ = false;
    waiting_.clear();
    acknowledgements_.clear();
    manager_->Leave(*this);
    OnConnectionClosed(reason);
}

void Socket::OnPacket(const Packet& packet)
{
    const bool isEntry = packet.type == Packet::Type::Connect || packet.type == Packet::Type::ConnectError;
    if (!isOpen_ && !isEntry)
        return;  // meant for the stay before this one
    switch (packet.type) {
    case Packet::Type::Connect:
        isOpen_ = true;
        // They leave before the handler hears of the entry, so its own events come after them.
        for (const auto& [id, waiting] : std::exchange(waiting_, {}))
            manager_->Send(waiting);
        Raise({Events::Connect, {}, {}});
        break;
    case Packet::Type::Disconnect: Leave(QStringLiteral("io server disconnect")); break;
    case Packet::Type::Event: OnEvent(packet); break;
    case Packet::Type::Ack: OnAcknowledgement(packet); break;
    case Packet::Type::ConnectError:
        // Left first, since a handler that answers the refusal with Connect would otherwise be
        // undone at once.
        Leave({});
        Raise({Events::ConnectError, {RefusalReason(packet.payload)}, {}});
        break;
    case Packet::Type::BinaryEvent:
    case Packet::Type::BinaryAck: Log::Warning(QStringLiteral("binary packets are not understood: ") + name_); break;
    }
}

void Socket::OnEvent(const Packet& packet)
{
    SocketEvent event;
    event.isFromServer = true;
    event.arguments = manager_->Encoder().Decode(packet.payload);
    if (event.arguments.empty() || !event.arguments.front().Get().is_string()) {
        Log::Warning(QStringLiteral("an event without a name on ") + name_);
        return;
    }
    event.name = QString::fromStdString(event.arguments.front().Get().get_ref<const std::string&>());
    // The payload ["move",5] becomes the name move and the arguments [5].
    event.arguments.erase(event.arguments.begin());
    if (packet.ackId) {
        event.acknowledge = [weak = weak_from_this(), ackId = packet.ackId](const Arguments& answer) {
            if (const auto self = weak.lock(); self && self->isOpen_)
                self->manager_->Send({Packet::Type::Ack, self->name_, ackId, self->manager_->Encoder().Encode(answer)});
        };
    }
    Raise(event);
}

void Socket::OnAcknowledgement(const Packet& packet)
{
    // Taken out before the call, so it runs once at most; numbers start at 0, so -1 finds nothing.
    const auto entry = acknowledgements_.extract(packet.ackId.value_or(-1));
    if (!entry)
        return;
    Arguments answer;
    std::exception_ptr error;
    try {
        answer = manager_->Encoder().Decode(packet.payload);
    } catch (const JsonException&) {
        error = std::current_exception();
    }
    entry.mapped()(answer, error);
}

void Socket::Raise(const SocketEvent& event) const
{
    const auto handler = handler_;  // it may set another one
    if (!handler)
        return;
    // A throwing handler is logged here and cannot cut short a manager's loop over its sockets.
    try {
        handler(event);
    } catch (...) {
        Log::Exception(std::current_exception());
    }
}

}  // namespace Norvane::Base::SocketIo
