#include "base/json/Json.h"

#include "base/json/JsonException.h"

#include <nlohmann/json.hpp>

namespace Norvane::Base {

struct JsonValue::Document {
    Json value;
    mutable QByteArray text;
};

JsonValue::JsonValue(Json value) : document_(std::make_shared<const Document>(Document{std::move(value), {}})) {}

const Json& JsonValue::Get() const
{
    static const Json null;
    return document_ ? document_->value : null;
}

bool JsonValue::IsNull() const { return Get().is_null(); }

bool JsonValue::operator==(const JsonValue& other) const
{
    return document_ == other.document_ || Get() == other.Get();
}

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
    if (!value.document_)
        return "null";
    QByteArray& text = value.document_->text;
    if (text.isEmpty())
        text = QByteArray::fromStdString(value.Get().dump(-1, ' ', false, Json::error_handler_t::replace));
    return text;
}

}  // namespace Norvane::Base
