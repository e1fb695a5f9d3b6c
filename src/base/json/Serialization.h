#pragma once

// Reading and writing of records. Heavy: include it in source files only.

#include "base/json/AsRead.h"
#include "base/json/EnumUtils.h"
#include "base/json/Json.h"
#include "base/json/JsonException.h"
#include "base/json/OrderedMap.h"
#include "base/json/Record.h"
#include "base/log/Log.h"
#include "base/reactive/ReactiveProperty.h"

#include <nlohmann/json.hpp>

#include <QDateTime>

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

namespace Norvane::Base {

namespace Detail {

struct NullVisitor {
    template <class Member>
    void operator()(const char*, Member) const
    {
    }
};

template <class T>
concept IsRecord = requires
{
    T::VisitMembers(NullVisitor());
};

template <class T>
concept IsNamedEnum = std::is_enum_v<T> && requires
{
    EnumNames(T());
};

/// How to read and write one member, without its type or its record's: that keeps the compiler's work small.
struct MemberInfo {
    std::string name;
    std::ptrdiff_t offset;
    void (*read)(const Json&, void* member);
    Json (*write)(const void* member);
};

enum class Nulls { Read, Skip };
void ReadMembers(const std::vector<MemberInfo>& members, const Json& json, void* record, Nulls nulls = Nulls::Read);
Json WriteMembers(const std::vector<MemberInfo>& members, const void* record);

bool ReadBool(const Json& json);
qint64 ReadInteger(const Json& json, qint64 lowest, qint64 highest);
double ReadNumber(const Json& json);
QString ReadText(const Json& json);
QDateTime ReadDateTime(const Json& json);
[[noreturn]] void FailKind(const Json& json, const char* wanted);
/// The members' names differ. Building the object one by one would look through it for each of them.
Json MakeObject(std::vector<std::pair<std::string, Json>> members);
/// Logs an entry that is left out, and counts it. A list of nothing but such entries fails in the end.
void Skip(const std::exception& error, int& skipped);

}  // namespace Detail

/// Reads into a value that may hold defaults: members that the JSON lacks keep them.
template <class T>
void ReadJson(const Json& json, T& value);
template <class T>
Json WriteJson(const T& value);

namespace Detail {

template <class Value>
void ReadMember(const Json& json, void* member)
{
    Value& value = *static_cast<Value*>(member);
    if constexpr (IsRecord<Value>)
        value = Value{};  // a record comes whole: nothing of the old one shines through
    ReadJson(json, value);
}

template <class Value>
Json WriteMember(const void* member)
{
    return WriteJson(*static_cast<const Value*>(member));
}

template <class Record>
const std::vector<MemberInfo>& MembersOf()
{
    static const std::vector<MemberInfo> members = [] {
        std::vector<MemberInfo> list;
        const Record sample{};
        Record::VisitMembers([&]<class Owner, class Value>(const char* name, Value Owner::*member) {
            const auto offset =
                reinterpret_cast<const char*>(&(sample.*member)) - reinterpret_cast<const char*>(&sample);
            list.push_back({name, offset, &ReadMember<Value>, &WriteMember<Value>});
        });
        return list;
    }();
    return members;
}

/// Lists and maps of records and of named values survive an entry that cannot be read, such as the word of a later
/// version: it is logged and left out.
template <class T>
inline constexpr bool IsSkippable = IsRecord<T> || IsNamedEnum<T>;

template <class Read>
void ReadEntry(bool isSkippable, int& skipped, Read read)
{
    if (!isSkippable)
        return read();
    try {
        read();
    } catch (const std::exception& error) {
        Skip(error, skipped);
    }
}

template <class T>
struct Codec;  // for types that are neither records nor plain values

template <class T>
struct Codec<std::optional<T>> {
    static void Read(const Json& json, std::optional<T>& value)
    {
        if (json.is_null()) {
            value.reset();
            return;
        }
        T item{};
        ReadJson(json, item);
        value = std::move(item);
    }
    static Json Write(const std::optional<T>& value) { return value ? WriteJson(*value) : Json(); }
};

template <class T>
struct Codec<std::shared_ptr<T>> {
    static void Read(const Json& json, std::shared_ptr<T>& value)
    {
        if (json.is_null()) {
            value.reset();
            return;
        }
        auto item = std::make_shared<std::remove_const_t<T>>();
        ReadJson(json, *item);
        value = std::move(item);
    }
    static Json Write(const std::shared_ptr<T>& value) { return value ? WriteJson(*value) : Json(); }
};

template <class T>
struct Codec<std::vector<T>> {
    static void Read(const Json& json, std::vector<T>& value)
    {
        value.clear();
        if (json.is_null())
            return;
        if (!json.is_array())
            FailKind(json, "a list");
        value.reserve(json.size());
        int skipped = 0;
        for (const Json& entry : json) {
            ReadEntry(IsSkippable<T>, skipped, [&] {
                T item{};
                ReadJson(entry, item);
                value.push_back(std::move(item));
            });
        }
    }
    static Json Write(const std::vector<T>& value)
    {
        Json json = Json::array();
        for (const auto& item : value)
            json.push_back(WriteJson<T>(item));
        return json;
    }
};

template <class Key>
QString KeyText(const Key& key)
{
    if constexpr (std::is_enum_v<Key>)
        return EnumUtils::EnumToString(key);
    else if constexpr (std::is_integral_v<Key>)
        return QString::number(key);
    else
        return key;
}

template <class Key>
Key KeyFromText(const QString& text)
{
    if constexpr (std::is_enum_v<Key>)
        return EnumUtils::StringToEnum<Key>(text);
    else if constexpr (std::is_integral_v<Key>)
        return static_cast<Key>(text.toLongLong());
    else
        return text;
}

template <class Map>
struct MapCodec {
    using Key = std::remove_const_t<typename Map::value_type::first_type>;
    using T = typename Map::value_type::second_type;

    static void Read(const Json& json, Map& value)
    {
        value.clear();
        if (json.is_null())
            return;
        if (!json.is_object())
            FailKind(json, "an object");
        int skipped = 0;
        for (const auto& member : json.get_ref<const Json::object_t&>()) {
            ReadEntry(IsSkippable<T> || IsSkippable<Key>, skipped, [&] {
                const Key key = KeyFromText<Key>(QString::fromStdString(member.first));
                T item{};
                ReadJson(member.second, item);
                value.insert(value.end(), {key, std::move(item)});
            });
        }
    }
    static Json Write(const Map& value)
    {
        std::vector<std::pair<std::string, Json>> members;
        members.reserve(value.size());
        for (const auto& [key, item] : value)
            members.emplace_back(KeyText(key).toStdString(), WriteJson(item));
        return MakeObject(std::move(members));
    }
};

/// A sorted map; where an object's own order matters, a record holds an OrderedMap.
template <class Key, class T>
struct Codec<std::map<Key, T>> : MapCodec<std::map<Key, T>> {
};

template <class Key, class T>
struct Codec<OrderedMap<Key, T>> : MapCodec<OrderedMap<Key, T>> {
};

template <class Enum>
struct Codec<AsRead<Enum>> {
    static void Read(const Json& json, AsRead<Enum>& value)
    {
        Enum read{};
        ReadJson(json, read);
        value = read;
        for (const EnumName<Enum>& name : EnumNames(read)) {
            if (name.value == read && json == name.member)
                value.memberName = name.member;
        }
    }
    static Json Write(const AsRead<Enum>& value)
    {
        return value.memberName ? Json(value.memberName) : WriteJson(value.value);
    }
};

/// The form of a value in a local store.
template <class T>
struct Codec<ReactiveProperty<T>> {
    static void Read(const Json& json, ReactiveProperty<T>& value)
    {
        if (!json.is_object())
            FailKind(json, "an object with a \"Value\"");
        if (const auto found = json.find("Value"); found != json.end()) {
            T item = value.Value();
            ReadJson(*found, item);
            value.Set(std::move(item));
        }
    }
    static Json Write(const ReactiveProperty<T>& value)
    {
        return Json{{"Value", WriteJson(value.Value())}, {"HasValue", true}};
    }
};

}  // namespace Detail

template <class T>
void ReadJson(const Json& json, T& value)
{
    if constexpr (std::is_same_v<T, bool>)
        value = Detail::ReadBool(json);
    else if constexpr (std::is_integral_v<T>)
        value = static_cast<T>(Detail::ReadInteger(
            json, std::numeric_limits<T>::lowest(),
            static_cast<qint64>(std::min<quint64>(std::numeric_limits<T>::max(), std::numeric_limits<qint64>::max()))));
    else if constexpr (std::is_floating_point_v<T>)
        value = static_cast<T>(Detail::ReadNumber(json));
    else if constexpr (std::is_same_v<T, QString>)
        value = Detail::ReadText(json);
    else if constexpr (std::is_same_v<T, QDateTime>)
        value = Detail::ReadDateTime(json);
    else if constexpr (std::is_same_v<T, JsonValue>)
        value = json;
    else if constexpr (Detail::IsNamedEnum<T>)
        value = json.is_null() ? T() : EnumUtils::StringToEnum<T>(Detail::ReadText(json));
    else if constexpr (Detail::IsRecord<T>)
        Detail::ReadMembers(Detail::MembersOf<T>(), json, &value);
    else
        Detail::Codec<T>::Read(json, value);
}

template <class T>
Json WriteJson(const T& value)
{
    if constexpr (std::is_arithmetic_v<T>)
        return value;
    else if constexpr (std::is_same_v<T, QString>)
        return value.isNull() ? Json() : Json(value.toStdString());
    else if constexpr (std::is_same_v<T, QDateTime>)
        return value.isValid() ? Json(value.toUTC().toString(Qt::ISODateWithMs).toStdString()) : Json();
    else if constexpr (std::is_same_v<T, JsonValue>)
        return value.Get();
    else if constexpr (Detail::IsNamedEnum<T>) {
        const char* text = EnumUtils::WireText(value);
        return text ? Json(text) : Json(static_cast<int>(value));
    } else if constexpr (Detail::IsRecord<T>)
        return Detail::WriteMembers(Detail::MembersOf<T>(), &value);
    else
        return Detail::Codec<T>::Write(value);
}

template <class T>
T FromJson(const JsonValue& json)
{
    T value{};
    ReadJson(json.Get(), value);
    return value;
}

template <class T>
T FromJsonText(const QByteArray& text)
{
    return FromJson<T>(ParseJson(text));
}

template <class T>
JsonValue ToJson(const T& value)
{
    return WriteJson(value);
}

template <class T>
QByteArray ToJsonText(const T& value)
{
    return JsonText(ToJson(value));
}

/// A deep copy, also of what the record holds by pointer.
template <class T>
T CloneJson(const T& source)
{
    return FromJson<T>(ToJson(source));
}

/// A copy of the full record in which the members that the partial object carries are replaced, each as a whole.
/// Members that are absent or null keep their value.
template <class T>
T UpdateModel(const T& full, const JsonValue& partial)
{
    if (!partial.Get().is_object())
        Detail::FailKind(partial.Get(), "an object");
    T merged = full;
    Detail::ReadMembers(Detail::MembersOf<T>(), partial.Get(), &merged, Detail::Nulls::Skip);
    return merged;
}

}  // namespace Norvane::Base
