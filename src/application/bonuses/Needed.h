#pragma once

#include "base/json/JsonException.h"

#include <optional>

namespace Norvane::Application::Bonuses {

/// A part without which a record says nothing.
template <class T>
const T& Needed(const std::optional<T>& part, const char* name)
{
    if (!part)
        throw Base::JsonException(QStringLiteral("the bonus has no ") + QLatin1String(name));
    return *part;
}

}  // namespace Norvane::Application::Bonuses
