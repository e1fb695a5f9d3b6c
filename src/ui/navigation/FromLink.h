#pragma once

#include "base/json/Serialization.h"

#include <any>

namespace Norvane::UI::Navigation {

/// A route's `readPayload` for a record. For source files only.
template <class Payload>
std::any FromLink(const Base::JsonValue& payload)
{
    return Base::FromJson<Payload>(payload);
}

}  // namespace Norvane::UI::Navigation
