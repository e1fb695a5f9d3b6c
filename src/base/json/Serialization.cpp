/*
 * Does the part of reading and writing records that needs no template, working on a list of member
 * descriptions and untyped pointers. Reading walks the JSON object, finds the member for each name
 * and calls its read function, which may come back here for a nested record or a plain value.
 * Writing goes through the member list instead and collects the pairs into one object. The
 * plain-value readers accept several JSON kinds, and report the rest by exception.
 */
#include "base/json/Serialization.h"

#include <cmath>

namespace Norvane::Base::Detail {

namespace {

bool EqualWithoutCase(const std::string& left, const std::string& right)
{
    // The sizes are compared first because std::equal reads as many characters from the right as
    // the left has. The casts matter too: std::tolower is undefined for negative char values.
    return left.size() == right.size() && std::equal(left.begin(), left.end(), right.begin(), [](char a, char b) {
               return std::tolower(static_cast<unsigned char>(a)) == std::tolower(static_cast<unsigned char>(b));
           });
}

/// The member of that name; its place is usually right behind the last one found.
const MemberInfo* FindMember(const std::vector<MemberInfo>& members, const std::string& name, std::size_t& expected)
{
    // The search starts at the expected place and wraps round, so JSON in member order needs one
    // comparison per name. An expected place equal to the size wraps to 0.
    for (std::size_t i = 0; i < members.size(); ++i) {
        const std::size_t place = (expected + i) % members.size();
        if (members[place].name == name) {
            expected = place + 1;
            return &members[place];
        }
    }
    // Runs only after every exact comparison has failed, so a member that differs only in case
    // never wins over an exact one.
    for (const MemberInfo& member : members) {
        if (EqualWithoutCase(member.name, name))
            return &member;
    }
    return nullptr;
}

}  // namespace

void FailKind(const Json& json, const char* wanted)
{
    throw JsonException(QStringLiteral("found %1 where %2 belongs")
                            .arg(QString::fromUtf8(json.type_name()), QString::fromUtf8(wanted)));
}

Json MakeObject(std::vector<std::pair<std::string, Json>> members)
{
    Json::object_t object;
    object.reserve(members.size());
    // Appending through the underlying vector avoids the ordered map's search for an equal key, so
    // duplicates would go unnoticed here.
    Json::object_t::Container& unsearched = object;
    for (auto& [name, value] : members)
        unsearched.emplace_back(std::move(name), std::move(value));
    return object;
}

void Skip(const std::exception& error, int& skipped)
{
    constexpr int mostLogged = 10;
    constexpr int mostSkipped = 1000;
    // The caller keeps the count for each list or map: entries 1 to 10 are logged, 11 to 1000
    // dropped silently, and the 1001st fails the whole read.
    if (++skipped > mostSkipped)
        throw JsonException(QStringLiteral("too many entries cannot be read"));
    if (skipped <= mostLogged)
        Log::Warning(QStringLiteral("skipped an entry that cannot be read: ") + QString::fromUtf8(error.what()));
}

void ReadMembers(const std::vector<MemberInfo>& members, const Json& json, void* record, Nulls nulls)
{
    if (json.is_null())
        return;
    if (!json.is_object())
        FailKind(json, "an object");
    std::size_t expected = 0;
    for (const auto& [name, value] : json.get_ref<const Json::object_t&>()) {
        // Applies to this level only; nested records are read with the default, where a null
        // reaches the member.
        if (nulls == Nulls::Skip && value.is_null())
            continue;
        const MemberInfo* member = FindMember(members, name, expected);
        if (!member)
            continue;
        try {
            member->read(value, static_cast<char*>(record) + member->offset);
        } catch (const std::exception& error) {
            // Each level puts its name in front, so a nested failure reads like a path: "reward:
            // chips: found string where a whole number belongs".
            throw JsonException(QString::fromStdString(name) + QStringLiteral(": ") + QString::fromUtf8(error.what()));
        }
    }
}

Json WriteMembers(const std::vector<MemberInfo>& members, const void* record)
{
    std::vector<std::pair<std::string, Json>> list;
    list.reserve(members.size());
    for (const MemberInfo& member : members)
        list.emplace_back(member.name, member.write(static_cast<const char*>(record) + member.offset));
    return MakeObject(std::move(list));
}

bool ReadBool(const Json& json)
{
    if (json.is_boolean())
        return json.get<bool>();
    if (json.is_null())
        return false;
    if (json.is_number())
        return json.get<double>() != 0;
    if (json.is_string() && (json == "true" || json == "false"))
        return json == "true";
    FailKind(json, "true or false");
}

qint64 ReadInteger(const Json& json, qint64 lowest, qint64 highest)
{
    qint64 value = 0;
    if (json.is_null())
        return 0;
    // Must come before the signed test, which is also true for unsigned numbers. Values above the
    // qint64 maximum would turn negative in the cast.
    if (json.is_number_unsigned()) {
        const auto number = json.get<quint64>();
        if (number > static_cast<quint64>(std::numeric_limits<qint64>::max()))
            throw JsonException(QStringLiteral("the number is out of range"));
        value = static_cast<qint64>(number);
    } else if (json.is_number_integer()) {
        value = json.get<qint64>();
    } else if (json.is_number_float()) {
        const double number = std::nearbyint(json.get<double>());
        // Written as a negation so that NaN fails too. The limit lies just below 2^63, beyond
        // which the cast is undefined.
        if (!(std::abs(number) < 9.2e18))
            throw JsonException(QStringLiteral("the number is out of range"));
        value = static_cast<qint64>(number);
    } else if (json.is_string()) {
        bool isNumber = false;
        value = QString::fromStdString(json.get_ref<const std::string&>()).toLongLong(&isNumber);
        if (!isNumber)
            FailKind(json, "a whole number");
    } else {
        FailKind(json, "a whole number");
    }
    if (value < lowest || value > highest)
        throw JsonException(QStringLiteral("the number is out of range"));
    return value;
}

double ReadNumber(const Json& json)
{
    if (json.is_number())
        return json.get<double>();
    if (json.is_null())
        return 0;
    if (json.is_string()) {
        bool isNumber = false;
        const double value = QString::fromStdString(json.get_ref<const std::string&>()).toDouble(&isNumber);
        // Text such as "nan" or "inf" converts successfully, so it has to be turned away here.
        if (isNumber && std::isfinite(value))
            return value;
    }
    FailKind(json, "a number");
}

QString ReadText(const Json& json)
{
    if (json.is_string()) {
        const auto& text = json.get_ref<const std::string&>();
        // An empty text stays distinct from a null QString, which WriteJson writes as null.
        return text.empty() ? QStringLiteral("") : QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
    }
    if (json.is_null())
        return {};
    // Numbers and booleans become their JSON text; a named enumeration sent as 3 is thus looked up
    // as "3".
    if (json.is_primitive())
        return QString::fromStdString(json.dump());
    FailKind(json, "a text");
}

QDateTime ReadDateTime(const Json& json)
{
    const QString text = ReadText(json);
    if (text.isEmpty())
        return {};
    const QDateTime time = QDateTime::fromString(text, Qt::ISODateWithMs);
    if (!time.isValid())
        FailKind(json, "a date and time");
    return time;
}

}  // namespace Norvane::Base::Detail
