#pragma once

#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/users/ExpiredOrWrongTokenException.h"

namespace Norvane::Domain::Authentication::Exceptions {

/// Whether the server has refused the player's sign-in itself, and not what he has asked for.
inline bool IsSessionRefused(const Core::Exceptions::DomainException& refusal)
{
    return dynamic_cast<const Users::ExpiredOrWrongTokenException*>(&refusal) ||
           dynamic_cast<const Communication::Exceptions::UnauthorizeException*>(&refusal) ||
           dynamic_cast<const NotFoundException*>(&refusal) || dynamic_cast<const BannedException*>(&refusal) ||
           dynamic_cast<const DeactivatedAccountException*>(&refusal);
}

}  // namespace Norvane::Domain::Authentication::Exceptions
