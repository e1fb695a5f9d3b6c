#include "base/json/Json.h"

#include "base/json/JsonException.h"

#include <nlohmann/json.hpp>

namespace Norvane::Base {

JsonValue::JsonValue(Json value) : value_(std::make_shared<const Json>(std::move(value))) {}

const Json& JsonValue::Get() const
{
    static const Json null;
    return value_ ? *value_ : null;
}

bool JsonValue::IsNull() const { return Get().is_null(); }

bool JsonValue::operator==(const JsonValue& other) const { return value_ == other.value_ || Get() == other.Get(); }

JsonValue ParseJson(const QByteArray& text)
{
    try {
        return Json::parse(text.constData(), text.constData() + text.size());
    } catch (const Json::exception& error) {
        throw JsonException(QString::fromUtf8(error.what()));
    }
}

QByteArray JsonText(const JsonValue& value)
{
    return QByteArray::fromStdString(value.Get().dump(-1, ' ', false, Json::error_handler_t::replace));
}

}  // namespace Norvane::Base
