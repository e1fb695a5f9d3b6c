#pragma once

#include "base/reactive/Subject.h"
#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Domain::GameSetup {

/// Speaks the command protocol on one namespace: every answer carries a status, and only "ok" yields its data. Any
/// other fails with the CmdStatusException that stands for it.
///
/// A time-out is in milliseconds; without one it is 30000.
class GamesPlayNamespaceClient : public Base::Owner {
public:
    virtual ~GamesPlayNamespaceClient() = default;

    void UseNamespace(SocketService::SocketNamespacePtr nsp);
    const SocketService::SocketNamespacePtr& GetNamespace() const { return namespace_; }
    /// Destroys the namespace with all its listeners.
    void UnsubscribeAll();

    /// Hands over the event's first argument; null when it has none.
    SocketService::EventListener Subscribe(const QString& eventName,
                                           std::function<void(const Base::JsonValue&)> listener) const;

    Base::Observable<Base::Unit> OnConnectionLost() const { return onConnectionLost_; }
    Base::Observable<Base::Unit> OnReconnect() const { return onReconnect_; }

protected:
    /// A command whose answer is the socket's acknowledgement.
    Base::Task<Base::JsonValue> Request(QString command, SocketService::ISocketNamespace::Arguments arguments,
                                        std::optional<int> timeoutMs) const;
    /// A command whose answer is an event named by the id that it is given here.
    Base::Task<Base::JsonValue> RequestWithCmdAck(QString command, Base::JsonValue arguments,
                                                  std::optional<int> timeoutMs);

private:
    SocketService::SocketNamespacePtr namespace_;
    int currentAckId_ = 0;
    Base::Disposable connectionLost_;
    Base::Disposable reconnect_;
    Base::Subject<> onConnectionLost_;
    Base::Subject<> onReconnect_;
};

}  // namespace Norvane::Domain::GameSetup
