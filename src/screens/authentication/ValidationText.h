#pragma once

#include "domain/validators/IValidator.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::UI::Authentication {

/// What a verdict on an address or a password is in the player's language.
QString ValidationText(Domain::Validators::ValidationMessageType verdict,
                       const Domain::Localization::ILocalizationService& localization,
                       const Domain::Config::IConfigRepository& config);

}  // namespace Norvane::UI::Authentication
