#pragma once

#include "application/localization/LocalizationService.h"
#include "base/injection/Scope.h"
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

inline void BindGameTexts(Base::Scope& scope, const QString& language)
{
    const auto texts = std::make_shared<Application::Localization::LocalizationService>(std::make_shared<GameTexts>(),
                                                                                        [](const QString&) {});
    texts->SetLanguage(language).Forget();
    scope.BindInstance<Domain::Localization::ILocalizationService>(texts);
}

}  // namespace Norvane::UI
