#pragma once

#include "base/json/Json.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::DeepLink {

/// A link that opens the game on a certain screen.
struct DeepLink {
    QString path;             ///< of a place
    Base::JsonValue payload;  ///< an object of texts; null when the link brings nothing
};

/// The place is named in the address's query, as "path"; all other keys are what is told there. Nothing, with a line in
/// the log, when it names no place.
std::optional<DeepLink> ParseDeepLink(const QString& url);

}  // namespace Norvane::Domain::DeepLink
