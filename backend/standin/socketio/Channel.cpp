/*
 * Turns events and answers into Socket.IO text and leads incoming events to their handlers. What a
 * line sends goes through the shared Trouble object, which is handed the actual writing as a
 * callback; only the closing packet is written directly. An event channel keeps one line per
 * player, the latest, and finds handlers by event name.
 */
#include "standin/socketio/Channel.h"

#include "base/json/Serialization.h"
#include "standin/socketio/Packet.h"

namespace Norvane::Standin {

namespace {

/// Puts the data's text in as it is: it is made once for all who are sent the same.
QString EventText(const QString& nsp, const QString& eventName, const QByteArray& data)
{
    // The root namespace is left out of the packet: "2["hi"]" there, but "2/room-1,["hi",5]"
    // elsewhere. Data brings its own leading comma, and the name goes in unescaped, so it must
    // hold no quote or backslash.
    const QString prefix = nsp == u"/" ? QString() : nsp + u',';
    return QStringLiteral("2%1[\"").arg(prefix) + eventName + u'"' + QString::fromUtf8(data) + u']';
}

}  // namespace

void Line::Send(const QString& eventName) { Write(eventName, EventText(nsp_, eventName, {})); }

void Line::Send(const QString& eventName, const Base::JsonValue& data)
{
    Write(eventName, EventText(nsp_, eventName, ',' + Base::JsonText(data)));
}

void Line::Answer(const QString& command, std::variant<qint64, QString> to, const Base::JsonValue& data)
{
    const QString packet =
        to.index() == 0 ? Packet{Packet::Type::Ack, nsp_, std::get<0>(to), Base::Json::array({data.Get()})}.ToText()
                        : EventText(nsp_, std::get<1>(to), ',' + Base::JsonText(data));
    Write(answerPrefix + command, packet);
}

void Line::Write(const QString& what, const QString& packet)
{
    // The callback may outlive the line, so it holds it weakly and checks again when it runs:
    // after Fall, or once the line is gone, the packet is dropped. The line must be owned by a
    // shared_ptr, or nothing would ever be written.
    trouble_.Pass(what, playerId_, [weak = weak_from_this(), packet] {
        if (const auto line = weak.lock(); line && line->write_)
            line->write_(packet);
    });
}

void Line::Close()
{
    if (write_)
        write_(Packet{Packet::Type::Disconnect, nsp_, {}, {}}.ToText());
}

void Event::Answer(const QString& status, const Base::JsonValue& data) const
{
    const Base::JsonValue answer = Base::Json{{"status", status.toStdString()}, {"data", data.Get()}};
    const Base::JsonValue request = Data();
    const bool hasNumber = request.Get().is_object() && request.Get().contains("cid");
    // An acknowledgement number wins over "cid". Without one, a "cid" of 12 brings the answer as
    // the event "12"; if that is missing or no integer, nothing is sent.
    if (ackId)
        line->Answer(name, *ackId, answer);
    else if (hasNumber && request.Get()["cid"].is_number_integer())
        line->Answer(name, QString::number(request.Get()["cid"].get<qint64>()), answer);
}

std::shared_ptr<Line> EventChannel::Find(const QString& playerId) const
{
    const auto found = lines_.find(playerId);
    return found == lines_.end() ? nullptr : found->second;
}

void EventChannel::Send(const QString& playerId, const QString& eventName, const Base::JsonValue& data) const
{
    if (const auto line = Find(playerId))
        line->Send(eventName, data);
}

void EventChannel::SendToAll(const QString& eventName, const Base::JsonValue& data) const
{
    for (const auto& [playerId, line] : lines_)
        line->Send(eventName, data);
}

void EventChannel::OnOpened(const std::shared_ptr<Line>& line)
{
    lines_[line->PlayerId()] = line;
    if (PresenceChanged)
        PresenceChanged(line->PlayerId(), true);
}

void EventChannel::OnClosed(const std::shared_ptr<Line>& line)
{
    // After a reconnect the map holds the new line, and the old one may close later. Erasing by
    // player alone would then cut off the new connection and report him gone.
    if (Find(line->PlayerId()) != line)
        return;  // the player is here on another connection by now
    lines_.erase(line->PlayerId());
    if (PresenceChanged)
        PresenceChanged(line->PlayerId(), false);
}

void EventChannel::OnEvent(const Event& event)
{
    const auto handler = handlers_.find(event.name);
    if (handler == handlers_.end()) {
        Base::Log::Warning(QStringLiteral("nobody handles the event ") + event.name);
        event.Refuse(QStringLiteral("eOperation"));
        return;
    }
    handler->second(event);
}

}  // namespace Norvane::Standin
