#pragma once

namespace Norvane::Domain::Services {

class IReachability {
public:
    virtual ~IReachability() = default;

    /// False when the device knows that it has no way to the backend.
    virtual bool IsReachable() const = 0;
};

}  // namespace Norvane::Domain::Services
