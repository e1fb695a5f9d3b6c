#pragma once

#include "base/reactive/Observable.h"
#include "domain/authentication/sessions/Session.h"
#include "domain/core/exceptions/DomainException.h"

#include <optional>

namespace Norvane::Domain::Authentication::Sessions {

/// Nobody is signed in.
class NoSessionFoundException : public Core::Exceptions::DomainException {
public:
    NoSessionFoundException() : DomainException(QStringLiteral("No session!")) {}
};

/// The player's sign-in on this device, kept between runs.
class ISessionService {
public:
    virtual ~ISessionService() = default;

    /// The current session at once, then every change; nothing when signed out.
    virtual Base::Observable<std::optional<Sessions::Session>> Session() const = 0;
    virtual void StartSession(const Sessions::Session& session) = 0;
    /// Fails with a NoSessionFoundException.
    virtual Sessions::Session GetSession() const = 0;
    virtual void EndSession() = 0;
};

}  // namespace Norvane::Domain::Authentication::Sessions
