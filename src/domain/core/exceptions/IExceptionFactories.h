#pragma once

#include <QString>

#include <exception>

namespace Norvane::Domain::Core::Exceptions {

class IDomainExceptionFactory {
public:
    virtual ~IDomainExceptionFactory() = default;

    /// Throws the refusal that an answer of status 400 to 499 stands for; does nothing for any other status. A code or
    /// status that is not known throws an OutOfRangeException.
    virtual void HandleException(int statusCode, const QString& apiErrorCode) const = 0;
};

class IApplicationExceptionFactory {
public:
    virtual ~IApplicationExceptionFactory() = default;

    /// The error for a status from 500 to 504; any other status throws an OutOfRangeException.
    virtual std::exception_ptr CreateException(int statusCode) const = 0;
};

}  // namespace Norvane::Domain::Core::Exceptions
