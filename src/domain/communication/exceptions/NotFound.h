#pragma once

#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Domain::Communication::Exceptions {

/// The server does not know it (any more). Some of its answers say so with a code, others by their status alone.
inline bool IsNotFound(const Core::Exceptions::DomainException& refusal)
{
    return dynamic_cast<const NotFoundException*>(&refusal) ||
           dynamic_cast<const Authentication::Exceptions::NotFoundException*>(&refusal);
}

}  // namespace Norvane::Domain::Communication::Exceptions
