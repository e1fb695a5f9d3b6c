#pragma once

#include <QByteArray>
#include <QString>

#include <optional>

namespace Norvane::Base::SocketIo {

/// One packet of the socket.io protocol, version 5, as it stands in an Engine.IO message.
struct Packet {
    enum class Type { Connect, Disconnect, Event, Ack, ConnectError, BinaryEvent, BinaryAck };

    Type type = Type::Event;
    QString nsp = QStringLiteral("/");
    std::optional<qint64> ackId;
    QByteArray payload;  ///< JSON text; may be empty

    QString ToText() const;
    /// Nothing when the text is no packet.
    static std::optional<Packet> FromText(QStringView text);
};

}  // namespace Norvane::Base::SocketIo
