/*
 * Binds the usual LocalizationService to texts held in the program, so that screens under test
 * show real words.
 */
#pragma once

#include "application/localization/LocalizationService.h"
#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationRepository.h"
#include "standin/Texts.h"

namespace Norvane::UI {

/// The game's own texts, without asking the backend for them.
struct GameTexts : Domain::Localization::ILocalizationRepository {
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override
    {
        return Base::CompletedTask(LocalizationsResponse{Standin::TextsIn(request.lang)});
    }
};

inline void BindGameTexts(Base::Scope& scope, const QString& language)
{
    const auto texts = std::make_shared<Application::Localization::LocalizationService>(std::make_shared<GameTexts>(),
                                                                                        [](const QString&) {});
    // The language is set before the service is bound, so whoever resolves it finds the language
    // chosen. The repository answers with a completed task, so there is no reply to wait for.
    texts->SetLanguage(language).Forget();
    scope.BindInstance<Domain::Localization::ILocalizationService>(texts);
}

}  // namespace Norvane::UI
