#include "screens/authentication/ValidationText.h"

#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"

namespace Norvane::UI::Authentication {

QString ValidationText(Domain::Validators::ValidationMessageType verdict,
                       const Domain::Localization::ILocalizationService& localization,
                       const Domain::Config::IConfigRepository& config)
{
    using enum Domain::Validators::ValidationMessageType;
    const auto& texts = localization.Localizations().VALIDATION_MESSAGES;
    const auto& fields = config.Core().validations.formFields;
    switch (verdict) {
    case PasswordLength:
        return localization.GetLocalizedText(texts.PASSWORD_LENGTH,
                                             {fields.password.minLength, fields.password.maxLength});
    case EmailLength:
        return localization.GetLocalizedText(texts.EMAIL_LENGTH, {fields.email.minLength, fields.email.maxLength});
    case PasswordMatch: return texts.PASSWORD_MATCH;
    case WrongPassword: return texts.WRONG_PASSWORD;
    case OldPassword: return localization.Localizations().TOAST.INCORRECT_OLD_PASSWORD;
    case EmailNotValid: return texts.EMAIL_INVALID;
    case EmailTaken: return texts.EMAIL_TAKEN;
    case LoginInvalid: return texts.LOGIN_INVALID;
    case LoginNotFound: return texts.LOGIN_NOT_FOUND;
    case LoginBanned: return texts.LOGIN_BANNED;
    case LoginDeactivated: return texts.LOGIN_DEACTIVATED;
    case LoginExpiredOrWrongToken: return texts.LOGIN_EXPIRED_OR_WRONG_TOKEN;
    default: return {};
    }
}

}  // namespace Norvane::UI::Authentication
