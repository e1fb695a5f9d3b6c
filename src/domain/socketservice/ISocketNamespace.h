#pragma once

#include "base/json/Json.h"
#include "base/reactive/Observable.h"

#include <optional>

namespace Norvane::Domain::SocketService {

/// One registered listener: dispose it, or let it go, to stop listening.
using EventListener = Base::Disposable;

/// One namespace of the socket connection. "domain/socketservice/SocketRecords.h" adds the forms that take and give
/// records instead of JSON.
class ISocketNamespace {
public:
    using Arguments = std::vector<Base::JsonValue>;

    virtual ~ISocketNamespace() = default;

    virtual QString Name() const = 0;
    virtual bool IsConnected() const = 0;

    /// Ends when the server has said that the namespace is ready; fails with a TimeoutException or a
    /// DisconnectException. Ask again for a new attempt.
    virtual Base::Task<> Initialized() const = 0;

    virtual Base::Observable<QString> OnDestroyed() const = 0;
    virtual Base::Observable<Base::Unit> OnConnect() const = 0;
    virtual Base::Observable<Base::Unit> OnConnectionLost() const = 0;
    virtual Base::Observable<Base::Unit> OnReconnect() const = 0;
    virtual Base::Observable<Base::Unit> OnReconnectAttempt() const = 0;
    virtual Base::Observable<Base::Unit> OnReconnectFailed() const = 0;

    virtual EventListener On(const QString& eventName, std::function<void(const Arguments&)> callback) = 0;
    virtual EventListener Once(const QString& eventName, std::function<void(const Arguments&)> callback) = 0;

    /// Sends without waiting.
    virtual void Emit(const QString& eventName, const Arguments& arguments = {}) = 0;

    /// Sends and waits for the acknowledgement's first value. Without a time-out in milliseconds it is 30000.
    virtual Base::Task<Base::JsonValue> Rpc(QString eventName, Arguments arguments, std::optional<int> timeoutMs) = 0;
    /// Sends and waits for the event of the given name, which carries the answer.
    virtual Base::Task<Base::JsonValue> Rpc(QString eventName, QString ackEventName, Arguments arguments,
                                            std::optional<int> timeoutMs) = 0;

    virtual void Connect() = 0;
    virtual void Disconnect() = 0;
    virtual void Destroy() = 0;
};

using SocketNamespacePtr = std::shared_ptr<ISocketNamespace>;

}  // namespace Norvane::Domain::SocketService
