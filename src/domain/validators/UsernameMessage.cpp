/*
 * Turns the result of a username check into the localized sentence for it. Each handled type maps
 * to one key under a common prefix, looked up in the localization service, and two of the texts
 * also carry numbers.
 */
#include "domain/validators/UsernameMessage.h"

#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"

namespace Norvane::Domain::Validators {

QString UsernameMessage(ValidationMessageType type, const Localization::ILocalizationService& localization,
                        const Config::IConfigRepository& config, int changesLeft)
{
    // The service is captured by reference, which is enough because the lambda is called only
    // before this function returns.
    const auto text = [&localization](const char* name, const QVariantList& values = {}) {
        return localization.GetLocalizedTextByKey(QStringLiteral("VALIDATION_MESSAGES/") + QLatin1String(name), values);
    };
    const auto& rules = config.Core().validations.formFields.username;
    switch (type) {
    case ValidationMessageType::UsernameChangesRemaining: return text("USERNAME_CHANGES_REMAINING", {changesLeft});
    case ValidationMessageType::UsernameSame: return text("USERNAME_SAME");
    case ValidationMessageType::UsernameLimit: return text("USERNAME_LIMIT");
    // The limits are read from the configuration, minimum first, so the text follows the
    // configured rules instead of repeating them.
    case ValidationMessageType::UsernameLength: return text("USERNAME_LENGTH", {rules.minLength, rules.maxLength});
    case ValidationMessageType::UsernameForbidden: return text("USERNAME_FORBIDDEN");
    case ValidationMessageType::UsernameInvalid: return text("USERNAME_INVALID");
    case ValidationMessageType::UsernameError: return text("USERNAME_ERROR");
    case ValidationMessageType::UsernameTaken: return text("USERNAME_TAKEN");
    case ValidationMessageType::Success: return text("SUCCESS");
    // Types that do not concern usernames give an empty string, without a lookup.
    default: return {};
    }
}

}  // namespace Norvane::Domain::Validators
