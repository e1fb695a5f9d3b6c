#pragma once

#include "base/json/Json.h"

namespace Norvane::Standin {

/// The game's texts in one language, gathered from all files of `data/localizations`; empty when nobody speaks it.
Base::JsonValue TextsIn(const QString& language);

}  // namespace Norvane::Standin
