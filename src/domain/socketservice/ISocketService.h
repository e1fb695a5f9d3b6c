#pragma once

#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Domain::SocketService {

/// The one connection to the backend and its namespaces.
class ISocketService {
public:
    /// How often a lost connection is tried again before it is given up.
    static constexpr int ReconnectAttemptsMax = 7;

    virtual ~ISocketService() = default;

    /// The namespace of that name, made on the first request; "/" must be the first of all, else this fails with a
    /// NoRootNamespaceFoundException.
    virtual SocketNamespacePtr CreateNamespace(const QString& name, int timeoutMs, bool autoReconnect) = 0;

    /// Ends the connection with all its namespaces. The next request for "/" opens a new one, for who is signed in
    /// then.
    virtual void Dispose() = 0;
};

}  // namespace Norvane::Domain::SocketService
