/*
 * Looks up how a language writes numbers, money and dates in a fixed table.
 */
#include "application/localization/Cultures.h"

#include <array>

namespace Norvane::Application::Localization {

const Culture& CultureOf(const QString& language)
{
    // Built once at the first call, so the returned references stay valid until the program ends.
    // English must stay first, as it is the fallback.
    static const std::array<Culture, 5> cultures = {
        Culture{"en", QStringLiteral(","), QStringLiteral("."), QStringLiteral("$%1"), QStringLiteral("M/d/yyyy")},
        Culture{"es", QStringLiteral("."), QStringLiteral(","), QStringLiteral("%1 €"), QStringLiteral("d/M/yyyy")},
        Culture{"fr", QStringLiteral("\u202f"), QStringLiteral(","), QStringLiteral("%1 €"),
                QStringLiteral("dd/MM/yyyy")},
        Culture{"pt", QStringLiteral("."), QStringLiteral(","), QStringLiteral("R$ %1"), QStringLiteral("dd/MM/yyyy")},
        Culture{"ar", QStringLiteral(","), QStringLiteral("."), QStringLiteral("$%1"), QStringLiteral("d/M/yyyy")}};
    for (const Culture& culture : cultures) {
        // Only the exact code matches: "fr" finds French, while "fr-FR" or "FR" ends with English.
        if (language == QLatin1StringView(culture.language))
            return culture;
    }
    return cultures[0];
}

}  // namespace Norvane::Application::Localization
