/*
 * Checks e-mail addresses, passwords and usernames against the rules in the configuration. Each
 * validator tests the length first and stops at the first rule that is broken, so a text gets
 * exactly one message. Verdict wraps that message in a finished task: nothing here waits, the task
 * is there for the interface's sake.
 */
#include "domain/validators/FormValidators.h"

#include "base/log/Log.h"
#include "domain/config/IConfigRepository.h"

#include <QRegularExpression>

#include <algorithm>

namespace Norvane::Domain::Validators {

namespace {

// Works for any rule set with minLength and maxLength. Both limits are allowed lengths, and size()
// counts UTF-16 units, so an emoji outside the basic plane takes two.
template <class Rules>
bool IsLongEnough(const QString& text, const Rules& rules)
{
    return text.size() >= rules.minLength && text.size() <= rules.maxLength;
}

/// A pattern that cannot be read lets everything pass: the server judges the text anyway.
bool Matches(const QString& text, const QString& pattern)
{
    // Names are written in every script, and a letter is a letter in each.
    const QRegularExpression expression(pattern, QRegularExpression::UseUnicodePropertiesOption);
    // A match anywhere in the text is enough; a pattern meant for the whole text has to carry its
    // own anchors.
    if (expression.isValid())
        return expression.match(text).hasMatch();
    Base::Log::Error(QStringLiteral("the server's pattern for texts cannot be read: ") + expression.errorString());
    // The length, and for usernames the forbidden names, were already checked by the callers.
    return true;
}

// Derives isValid from the type, so that the two cannot disagree: only Success is valid.
Base::Task<ValidatorResult> Verdict(ValidationMessageType type)
{
    return Base::CompletedTask(ValidatorResult{type == ValidationMessageType::Success, type});
}

}  // namespace

Base::Task<ValidatorResult> EmailValidator::Validate(QString textToValidate)
{
    const auto& rules = config_->Core().validations.formFields.email;
    // Ahead of the pattern, so a text that is too short is reported as such and not as a malformed
    // address.
    if (!IsLongEnough(textToValidate, rules))
        return Verdict(ValidationMessageType::EmailLength);
    return Verdict(Matches(textToValidate, rules.pattern) ? ValidationMessageType::Success
                                                          : ValidationMessageType::EmailNotValid);
}

Base::Task<ValidatorResult> PasswordValidator::Validate(QString textToValidate)
{
    const auto& rules = config_->Core().validations.formFields.password;
    // Length is the only rule applied to a password here; no pattern is looked at.
    return Verdict(IsLongEnough(textToValidate, rules) ? ValidationMessageType::Success
                                                       : ValidationMessageType::PasswordLength);
}

Base::Task<ValidatorResult> UsernameValidator::Validate(QString textToValidate)
{
    const auto& rules = config_->Core().validations.formFields.username;
    if (!IsLongEnough(textToValidate, rules))
        return Verdict(ValidationMessageType::UsernameLength);
    const auto& forbidden = rules.forbidden;
    // The whole name is compared, case included. This comes before the pattern, so a forbidden
    // name that also breaks the pattern is reported as forbidden. Without the flag the list is
    // skipped, and such a name can still be searched for.
    if (checkForbiddenNames_ && std::find(forbidden.begin(), forbidden.end(), textToValidate) != forbidden.end())
        return Verdict(ValidationMessageType::UsernameForbidden);
    return Verdict(Matches(textToValidate, rules.pattern) ? ValidationMessageType::Success
                                                          : ValidationMessageType::UsernameInvalid);
}

}  // namespace Norvane::Domain::Validators
