/*
 * Turns a packet into socket.io text and back. Both directions keep one order, type digit,
 * namespace, ack id, JSON, and the reader moves a single position through the text, so
 * 2/chat,12["hi"] gives Event, /chat, 12 and the array.
 */
#include "standin/socketio/Packet.h"

#include "base/json/JsonException.h"

namespace Norvane::Standin {

QString Packet::ToText() const
{
    QString text = QString::number(static_cast<int>(type));
    if (nsp != u"/")
        text += nsp + u',';
    if (ackId)
        text += QString::number(*ackId);
    if (!data.IsNull())
        text += QString::fromUtf8(Base::JsonText(data));
    return text;
}

std::optional<Packet> Packet::FromText(const QString& text)
{
    if (text.isEmpty() || text[0] < u'0' || text[0] > u'4')
        return std::nullopt;
    Packet packet;
    packet.type = static_cast<Type>(text[0].digitValue());
    qsizetype at = 1;
    if (text.mid(at).startsWith(u'/')) {
        const qsizetype comma = text.indexOf(u',', at);
        // A query behind the namespace is cut off, so /chat?a=1 becomes /chat; without a comma the
        // whole rest is namespace.
        packet.nsp = text.mid(at, comma < 0 ? -1 : comma - at).section(u'?', 0, 0);
        at = comma < 0 ? text.size() : comma + 1;
    }
    const qsizetype idStart = at;
    while (at < text.size() && text[at] >= u'0' && text[at] <= u'9')
        ++at;
    if (at > idStart)
        packet.ackId = text.mid(idStart, at - idStart).toLongLong();
    if (at < text.size()) {
        try {
            packet.data = Base::ParseJson(text.mid(at).toUtf8());
        } catch (const Base::JsonException&) {
            return std::nullopt;
        }
    }
    return packet;
}

}  // namespace Norvane::Standin
