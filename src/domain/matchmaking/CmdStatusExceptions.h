#pragma once

#include "domain/core/exceptions/DomainException.h"

namespace Norvane::Domain::Matchmaking {

/// The backend has refused a room or matchmaking command.
NORVANE_DOMAIN_EXCEPTION(CmdStatusException)

#define NORVANE_CMD_STATUS_EXCEPTION(Name)            \
    class Name : public CmdStatusException {          \
    public:                                           \
        using CmdStatusException::CmdStatusException; \
    };

NORVANE_CMD_STATUS_EXCEPTION(CmdStatusNotFoundException)
NORVANE_CMD_STATUS_EXCEPTION(CmdStatusDuplicatedException)
NORVANE_CMD_STATUS_EXCEPTION(CmdStatusUnsupportedOperationException)
NORVANE_CMD_STATUS_EXCEPTION(CmdStatusGenericErrorException)
NORVANE_CMD_STATUS_EXCEPTION(CmdStatusOperationLimitException)
NORVANE_CMD_STATUS_EXCEPTION(CmdStatusStateMissmatchException)

}  // namespace Norvane::Domain::Matchmaking
