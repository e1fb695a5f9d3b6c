#pragma once

#include "base/json/Serialization.h"
#include "domain/localization/ILocalizationRepository.h"

#include <QFile>

namespace Norvane::UI {

/// The game's own texts, from the program itself.
struct GameTexts : Domain::Localization::ILocalizationRepository {
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override
    {
        QFile file(QStringLiteral(":/texts/%1.json").arg(request.lang));
        if (!file.open(QIODevice::ReadOnly))
            throw Base::ApplicationException(QStringLiteral("there are no texts in ") + request.lang);
        LocalizationsResponse response;
        response.value = Base::FromJsonText<Domain::Localization::LocalizationSchema>(file.readAll());
        return Base::CompletedTask(std::move(response));
    }
};

}  // namespace Norvane::UI
