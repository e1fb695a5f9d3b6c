#pragma once

#include "base/exceptions/Exception.h"
#include "base/json/Record.h"

#include <QString>

#include <optional>

namespace Norvane::Base::EnumUtils {

/// Null when the value has none.
template <class Enum>
const char* WireText(Enum value)
{
    for (const EnumName<Enum>& name : EnumNames(value)) {
        if (name.value == value)
            return name.wire;
    }
    return nullptr;
}

/// The value's wire text; its decimal number when it has none.
template <class Enum>
QString EnumToString(Enum value)
{
    const char* text = WireText(value);
    return text ? QString::fromUtf8(text) : QString::number(static_cast<int>(value));
}

/// Reads a wire text, a member name or a number. A number that no value has is as unknown as any other word.
template <class Enum>
std::optional<Enum> TryStringToEnum(QStringView text)
{
    const auto names = EnumNames(Enum());
    for (const EnumName<Enum>& name : names) {
        if (name.wire && text == QLatin1StringView(name.wire))
            return name.value;
    }
    for (const EnumName<Enum>& name : names) {
        if (text == QLatin1StringView(name.member))
            return name.value;
    }
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    for (const EnumName<Enum>& name : names) {
        if (isNumber && static_cast<int>(name.value) == number)
            return name.value;
    }
    return std::nullopt;
}

template <class Enum>
Enum StringToEnum(QStringView text)
{
    if (const std::optional<Enum> value = TryStringToEnum<Enum>(text))
        return *value;
    throw OutOfRangeException(QStringLiteral("\"%1\" names no value of the enumeration").arg(text));
}

}  // namespace Norvane::Base::EnumUtils
