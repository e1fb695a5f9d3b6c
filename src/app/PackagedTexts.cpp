/*
 * Serves localizations from JSON files in the Qt resources, named by language and parsed afresh on
 * each request.
 */
#include "app/PackagedTexts.h"

#include "base/json/Serialization.h"

#include <QFile>

namespace Norvane::App {

Base::Task<PackagedTexts::LocalizationsResponse> PackagedTexts::GetLocalizations(LocalizationRequest request)
{
    QFile file(QStringLiteral(":/texts/%1.json").arg(request.lang));
    if (!file.exists())
        file.setFileName(QStringLiteral(":/texts/en.json"));
    // Reached with en.json too when that is missing, so the exception also covers a failed
    // fallback.
    if (!file.open(QIODevice::ReadOnly))
        throw Base::ApplicationException(QStringLiteral("the game has come without its texts"));
    LocalizationsResponse response;
    response.value = Base::FromJsonText<Domain::Localization::LocalizationSchema>(file.readAll());
    co_return response;
}

}  // namespace Norvane::App
