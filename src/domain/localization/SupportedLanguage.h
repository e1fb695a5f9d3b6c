#pragma once

#include "domain/config/Config.h"

#include <algorithm>

namespace Norvane::Domain::Localization {

/// The wished language if the server has its texts, else the server's own choice.
inline QString SupportedLanguage(const Config::Languages& languages, const QString& wished)
{
    const bool isThere = std::find(languages.list.begin(), languages.list.end(), wished) != languages.list.end();
    return isThere ? wished : languages.defaultLanguage;
}

}  // namespace Norvane::Domain::Localization
