#pragma once

#include <nlohmann/json_fwd.hpp>

#include <QByteArray>
#include <QString>

#include <memory>

namespace Norvane::Base {

/// A JSON document whose objects keep their order. Include "base/json/Serialization.h" to look inside one.
using Json = nlohmann::ordered_json;

/// Any JSON value as a member of a record: kept as it came, shared by copies, light to include.
class JsonValue {
public:
    JsonValue() = default;  ///< null
    JsonValue(Json value);

    const Json& Get() const;
    bool IsNull() const;
    bool operator==(const JsonValue& other) const;

private:
    friend QByteArray JsonText(const JsonValue& value);
    struct Document;

    std::shared_ptr<const Document> document_;
};

/// Fails with a JsonException when the text is no JSON.
JsonValue ParseJson(const QByteArray& text);
/// Compact UTF-8 text; made once for all copies of the value.
QByteArray JsonText(const JsonValue& value);

}  // namespace Norvane::Base
