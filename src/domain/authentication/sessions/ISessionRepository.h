#pragma once

#include "base/reactive/Observable.h"
#include "domain/authentication/sessions/Session.h"

#include <optional>

namespace Norvane::Domain::Authentication::Sessions {

/// Where the sign-in is kept between runs.
class ISessionRepository {
public:
    virtual ~ISessionRepository() = default;

    /// The current one at once, then every change.
    virtual Base::Observable<std::optional<Sessions::Session>> Session() const = 0;
    virtual void Add(const Sessions::Session& session) = 0;
    virtual void Remove() = 0;
    virtual std::optional<Sessions::Session> Get() const = 0;
};

}  // namespace Norvane::Domain::Authentication::Sessions
