#include "base/socketio/JsonEncoder.h"

#include "base/json/JsonException.h"

#include <nlohmann/json.hpp>

namespace Norvane::Base::SocketIo {

QByteArray JsonEncoder::Encode(const Arguments& list) const
{
    QByteArray text("[");
    for (const JsonValue& value : list) {
        if (text.size() > 1)
            text += ',';
        text += JsonText(value);
    }
    return text += ']';
}

Arguments JsonEncoder::Decode(const QByteArray& text) const
{
    Json list = Json::parse(text.constData(), text.constData() + text.size(), nullptr, false);
    if (!list.is_array())
        throw JsonException(QStringLiteral("a socket.io packet carries no list"));
    Arguments values;
    values.reserve(list.size());
    for (Json& value : list)
        values.emplace_back(std::move(value));
    return values;
}

}  // namespace Norvane::Base::SocketIo
