#pragma once

#include "domain/validators/IValidator.h"

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}

namespace Norvane::Domain::Validators {

/// What a player is told of the name that he has entered; empty for what is no matter of names. `changesLeft` stands in
/// the text about that.
QString UsernameMessage(ValidationMessageType type, const Localization::ILocalizationService& localization,
                        const Config::IConfigRepository& config, int changesLeft = 0);

}  // namespace Norvane::Domain::Validators
