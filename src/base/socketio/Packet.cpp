/*
 * Turns a packet into its text and back, in the order type digit, namespace, acknowledgement
 * number, payload. An event for /chat with number 12 and payload ["move"] reads 2/chat,12["move"].
 */
#include "base/socketio/Packet.h"

namespace Norvane::Base::SocketIo {

QString Packet::ToText() const
{
    QString text = QString::number(static_cast<int>(type));
    if (nsp != u"/")
        text += nsp + u',';
    if (ackId)
        text += QString::number(*ackId);
    return text += QString::fromUtf8(payload);
}

std::optional<Packet> Packet::FromText(QStringView text)
{
    // Empty text and a first character that is no digit both give -1.
    const int type = text.isEmpty() ? -1 : text.front().digitValue();
    if (type < 0 || type > static_cast<int>(Type::BinaryAck))
        return std::nullopt;
    Packet packet;
    packet.type = static_cast<Type>(type);
    text = text.mid(1);
    if (text.startsWith(u'/')) {
        const qsizetype comma = text.indexOf(u',');
        // Without a comma the whole rest is the namespace, as in 0/chat.
        packet.nsp = text.left(comma < 0 ? text.size() : comma).toString();
        text = text.mid(comma < 0 ? text.size() : comma + 1);
    }
    qsizetype digits = 0;
    while (digits < text.size() && text[digits] >= u'0' && text[digits] <= u'9')
        ++digits;
    if (digits > 0)
        packet.ackId = text.left(digits).toLongLong();
    packet.payload = text.mid(digits).toUtf8();
    return packet;
}

}  // namespace Norvane::Base::SocketIo
