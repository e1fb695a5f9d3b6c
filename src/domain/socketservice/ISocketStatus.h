#pragma once

namespace Norvane::Domain::SocketService {

/// Tells of the connection without opening it.
class ISocketStatus {
public:
    virtual ~ISocketStatus() = default;
    /// Whether "/" is connected.
    virtual bool IsConnected() const = 0;
};

}  // namespace Norvane::Domain::SocketService
