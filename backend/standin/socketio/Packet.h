#pragma once

#include "base/json/Json.h"

#include <optional>

namespace Norvane::Standin {

/// One packet of the socket.io protocol, version 5, as it stands in an Engine.IO message. Attachments are not spoken.
struct Packet {
    enum class Type { Connect, Disconnect, Event, Ack, ConnectError };

    Type type = Type::Event;
    QString nsp = QStringLiteral("/");
    std::optional<qint64> ackId;
    Base::JsonValue data;

    QString ToText() const;
    /// Nothing when the text is no packet.
    static std::optional<Packet> FromText(const QString& text);
};

}  // namespace Norvane::Standin
