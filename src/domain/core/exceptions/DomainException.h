#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::Domain::Core::Exceptions {

/// The server, or a rule of the client, refused what was asked. Callers catch the subtype that they can handle.
class DomainException : public Base::Exception {
public:
    DomainException() = default;
    explicit DomainException(const QString& errorCode) : ErrorCode(errorCode) {}
    DomainException(const QString& errorCode, const QString& message) : Base::Exception(message), ErrorCode(errorCode)
    {
    }

    QString ErrorCode;
};

}  // namespace Norvane::Domain::Core::Exceptions

/// Declares a refusal that is told apart by its type alone.
#define NORVANE_DOMAIN_EXCEPTION(Name)                                         \
    class Name : public ::Norvane::Domain::Core::Exceptions::DomainException { \
    public:                                                                    \
        using DomainException::DomainException;                                \
    };
