#pragma once

#include "domain/communication/exceptions/CommunicationExceptions.h"

namespace Norvane::Domain::Communication::Exceptions {

/// It stands as it was wanted: an earlier answer was lost, or it was done on another device. Some of the server's
/// answers say so with a code, others by their status alone.
inline bool IsAlreadyDone(const Core::Exceptions::DomainException& refusal)
{
    return dynamic_cast<const AlreadyProcessedException*>(&refusal) ||
           dynamic_cast<const BadRequestException*>(&refusal);
}

}  // namespace Norvane::Domain::Communication::Exceptions
