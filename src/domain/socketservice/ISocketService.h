#pragma once

#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Domain::SocketService {

/// The one connection to the backend and its namespaces.
class ISocketService {
public:
    virtual ~ISocketService() = default;

    /// The namespace of that name, made on the first request; "/" must be the first of all, else this fails with a
    /// NoRootNamespaceFoundException.
    virtual SocketNamespacePtr CreateNamespace(const QString& name, int timeoutMs, bool autoReconnect) = 0;
};

}  // namespace Norvane::Domain::SocketService
