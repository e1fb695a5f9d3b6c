#pragma once

#include "base/exceptions/Exception.h"

namespace Norvane::Base {

/// Declares a fault of the infrastructure that is told apart by its type alone.
#define NORVANE_APPLICATION_EXCEPTION(Name)                     \
    class Name : public ::Norvane::Base::ApplicationException { \
    public:                                                     \
        using ApplicationException::ApplicationException;       \
    };

/// A request could not be completed.
NORVANE_APPLICATION_EXCEPTION(ConnectionException)
/// A socket request or a room connection got no answer in time.
NORVANE_APPLICATION_EXCEPTION(TimeoutException)
/// The server's storage refused the request.
NORVANE_APPLICATION_EXCEPTION(CouchbaseException)

// One for each HTTP server error.
NORVANE_APPLICATION_EXCEPTION(InternalServerErrorException)
NORVANE_APPLICATION_EXCEPTION(NotImplementedException)
NORVANE_APPLICATION_EXCEPTION(BadGatewayException)
NORVANE_APPLICATION_EXCEPTION(ServiceUnavailableException)
NORVANE_APPLICATION_EXCEPTION(GatewayTimeoutException)

}  // namespace Norvane::Base
