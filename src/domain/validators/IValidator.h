#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Validators {

/// What can be said about a text that a player has entered.
enum class ValidationMessageType {
    UsernameChangesRemaining,
    UsernameSame,
    UsernameLimit,
    UsernameLength,
    UsernameForbidden,
    UsernameInvalid,
    UsernameError,
    UsernameTaken,
    PasswordLength,
    PasswordMatch,
    WrongPassword,
    OldPassword,
    EmailLength,
    EmailNotValid,
    EmailTaken,
    LoginInvalid,
    LoginNotFound,
    LoginBanned,
    LoginDeactivated,
    LoginExpiredOrWrongToken,
    Success,
};

struct ValidatorResult {
    bool isValid = false;
    ValidationMessageType type = {};
};

/// Judges a text: by a rule, or by asking the server.
class IValidator {
public:
    virtual ~IValidator() = default;
    virtual Base::Task<ValidatorResult> Validate(QString textToValidate) = 0;
};

}  // namespace Norvane::Domain::Validators
