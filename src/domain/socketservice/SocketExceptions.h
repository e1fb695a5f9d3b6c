#pragma once

#include "base/exceptions/ConnectionExceptions.h"

namespace Norvane::Domain::SocketService {

/// A call of the same event is still waiting for its answer.
NORVANE_APPLICATION_EXCEPTION(DuplicatedRpcSocketServiceException)
/// The connection was lost before the answer, or before the namespace was ready.
NORVANE_APPLICATION_EXCEPTION(DisconnectException)
/// The server refuses the namespace.
NORVANE_APPLICATION_EXCEPTION(SocketServiceException)
/// Another namespace was asked for before the root one.
NORVANE_APPLICATION_EXCEPTION(NoRootNamespaceFoundException)

}  // namespace Norvane::Domain::SocketService
