#include "base/json/Json.h"

#include "base/json/JsonException.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <numeric>

namespace Norvane::Base {

namespace {

/// Whoever walks through a document calls itself for each level; the game's own have fewer than ten.
constexpr std::size_t deepest = 100;

/// Builds a document in linear time, whatever it holds. The library's own way looks through all earlier members of an
/// object for each new one, and copies them whenever the object grows.
class DocumentBuilder {
public:
    const QString& Failure() const { return failure_; }
    Json Take() { return std::move(values_.front()); }

    bool null() { return Add({}); }
    bool boolean(bool value) { return Add(value); }
    bool number_integer(Json::number_integer_t value) { return Add(value); }
    bool number_unsigned(Json::number_unsigned_t value) { return Add(value); }
    bool number_float(Json::number_float_t value, const std::string&) { return Add(value); }
    bool string(std::string& value) { return Add(value); }
    bool binary(Json::binary_t&) { return false; }

    bool start_array(std::size_t) { return Open(); }
    bool end_array()
    {
        const auto first = values_.begin() + static_cast<std::ptrdiff_t>(open_.back().value);
        return Close(Json::array_t(std::make_move_iterator(first), std::make_move_iterator(values_.end())));
    }

    bool start_object(std::size_t) { return Open(); }
    bool key(std::string& name)
    {
        names_.push_back(name);
        return true;
    }
    bool end_object()
    {
        const auto [firstValue, firstName] = open_.back();
        const std::size_t count = values_.size() - firstValue;
        MergeNamesakes(firstValue, firstName, count);
        Json::object_t object;
        object.reserve(count);
        Json::object_t::Container& members = object;
        for (std::size_t i = 0; i < count; ++i) {
            if (!values_[firstValue + i].is_discarded())
                members.emplace_back(std::move(names_[firstName + i]), std::move(values_[firstValue + i]));
        }
        return Close(std::move(object));
    }

    /// The library's message would quote the text, which may hold a credential or be endless.
    bool parse_error(std::size_t position, const std::string&, const Json::exception&)
    {
        failure_ = QStringLiteral("the text is no JSON: it breaks off or goes wrong at byte %1").arg(position);
        return false;
    }

private:
    /// Where the contents of an open list or object begin.
    struct Start {
        std::size_t value;
        std::size_t name;
    };

    bool Add(Json value)
    {
        values_.push_back(std::move(value));
        return true;
    }
    bool Open()
    {
        open_.push_back({values_.size(), names_.size()});
        if (open_.size() <= deepest)
            return true;
        failure_ = QStringLiteral("the JSON is nested too deeply");
        return false;
    }
    bool Close(Json value)
    {
        values_.resize(open_.back().value);
        names_.resize(open_.back().name);
        open_.pop_back();
        return Add(std::move(value));
    }

    /// Of several members with one name the last one counts, in the place of the first.
    void MergeNamesakes(std::size_t firstValue, std::size_t firstName, std::size_t count)
    {
        sorted_.resize(count);
        std::iota(sorted_.begin(), sorted_.end(), std::size_t(0));
        const auto name = [&](std::size_t place) -> const std::string& { return names_[firstName + place]; };
        std::sort(sorted_.begin(), sorted_.end(), [&](std::size_t left, std::size_t right) {
            const int order = name(left).compare(name(right));
            return order == 0 ? left < right : order < 0;
        });
        for (std::size_t i = 1, first = 0; i < count; ++i) {
            if (name(sorted_[i]) == name(sorted_[first]))
                values_[firstValue + sorted_[first]] =
                    std::exchange(values_[firstValue + sorted_[i]], Json(Json::value_t::discarded));
            else
                first = i;
        }
    }

    std::vector<Json> values_;  ///< the contents of all that is open, one behind the other
    std::vector<std::string> names_;
    std::vector<Start> open_;
    std::vector<std::size_t> sorted_;
    QString failure_;
};

}  // namespace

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
    DocumentBuilder builder;
    if (!Json::sax_parse(text.constData(), text.constData() + text.size(), &builder))
        throw JsonException(builder.Failure());
    return builder.Take();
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
