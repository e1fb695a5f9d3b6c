#pragma once

#include "domain/validators/IValidator.h"

#include <memory>

namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Domain::Validators {

// The rules are the server's, and read anew each time.

class EmailValidator : public IValidator {
public:
    explicit EmailValidator(std::shared_ptr<Config::IConfigRepository> config) : config_(std::move(config)) {}
    Base::Task<ValidatorResult> Validate(QString textToValidate) override;

private:
    std::shared_ptr<Config::IConfigRepository> config_;
};

class PasswordValidator : public IValidator {
public:
    explicit PasswordValidator(std::shared_ptr<Config::IConfigRepository> config) : config_(std::move(config)) {}
    Base::Task<ValidatorResult> Validate(QString textToValidate) override;

private:
    std::shared_ptr<Config::IConfigRepository> config_;
};

/// Players are searched with the same rules, but for the names that nobody may take.
class UsernameValidator : public IValidator {
public:
    UsernameValidator(std::shared_ptr<Config::IConfigRepository> config, bool checkForbiddenNames)
        : config_(std::move(config)), checkForbiddenNames_(checkForbiddenNames)
    {
    }
    Base::Task<ValidatorResult> Validate(QString textToValidate) override;

private:
    std::shared_ptr<Config::IConfigRepository> config_;
    bool checkForbiddenNames_;
};

}  // namespace Norvane::Domain::Validators
