/*
 * Joins separate JSON values into one list text and splits such a text back into its values.
 */
#include "base/socketio/JsonEncoder.h"

#include "base/json/JsonException.h"

#include <nlohmann/json.hpp>

namespace Norvane::Base::SocketIo {

QByteArray JsonEncoder::Encode(const Arguments& list) const
{
    QByteArray text("[");
    for (const JsonValue& value : list) {
        // Longer than the bracket means a value stands before this one; an empty list gives [].
        if (text.size() > 1)
            text += ',';
        text += JsonText(value);
    }
    return text += ']';
}

Arguments JsonEncoder::Decode(const QByteArray& text) const
{
    const JsonValue list = ParseJson(text);
    if (!list.Get().is_array())
        throw JsonException(QStringLiteral("a socket.io packet carries no list"));
    return Arguments(list.Get().begin(), list.Get().end());
}

}  // namespace Norvane::Base::SocketIo
