#pragma once

#include "domain/localization/ILocalizationRepository.h"

namespace Norvane::App {

/// The texts that come with the game.
class PackagedTexts : public Domain::Localization::ILocalizationRepository {
public:
    /// English for a language that there is not.
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override;
};

}  // namespace Norvane::App
