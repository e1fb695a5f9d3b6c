#pragma once

#include "base/json/Json.h"

#include <vector>

namespace Norvane::Base::SocketIo {

using Arguments = std::vector<JsonValue>;

/// Writes and reads the payload of a packet: a JSON list. Derive from it to look at what passes.
class JsonEncoder {
public:
    virtual ~JsonEncoder() = default;

    virtual QByteArray Encode(const Arguments& list) const;
    /// Fails with a JsonException when the text is no JSON list.
    virtual Arguments Decode(const QByteArray& text) const;
};

}  // namespace Norvane::Base::SocketIo
