#pragma once

#include "domain/core/exceptions/IExceptionFactories.h"

namespace Norvane::Application::Exceptions {

class DomainExceptionFactory : public Domain::Core::Exceptions::IDomainExceptionFactory {
public:
    void HandleException(int statusCode, const QString& apiErrorCode) const override;

    /// The error that a code stands for or, without a code, a status.
    std::exception_ptr CreateException(int statusCode, const QString& errorCode) const;
};

class ApplicationExceptionFactory : public Domain::Core::Exceptions::IApplicationExceptionFactory {
public:
    std::exception_ptr CreateException(int statusCode) const override;
};

}  // namespace Norvane::Application::Exceptions
