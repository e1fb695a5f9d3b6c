/*
 * Declares a single socket namespace that can be connected, closed and connected again while its
 * listeners stay registered. Callers subscribe through On and Once, send through Emit or Rpc, and
 * follow the connection through the observables. Internally the state rests on two lists, of
 * listeners and of pending calls, together with flags for the attached handler and an expected
 * reconnect. Two timers bound the wait for readiness and the time spent unused.
 */
#pragma once

#include "base/reactive/Subject.h"
#include "base/socketio/SocketManager.h"
#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Application::SocketService {

/// A namespace counts as ready once the server has sent "connect.ok" in it. It destroys itself a while after its last
/// listener has gone.
class SocketNamespace final : public Domain::SocketService::ISocketNamespace,
                              public Base::Owner,
                              public std::enable_shared_from_this<SocketNamespace> {
public:
    using EventListener = Domain::SocketService::EventListener;

    SocketNamespace(std::shared_ptr<Base::Clock> clock, std::shared_ptr<Base::SocketIo::SocketManager> socketManager,
                    QString name, int destroyDelayInMs, bool autoReconnect);
    ~SocketNamespace() override;

    QString Name() const override { return name_; }
    bool IsConnected() const override { return socket_->IsOpen(); }
    // Take the task anew for each attempt: a failed attempt replaces the source, and a task
    // obtained earlier keeps its failure.
    Base::Task<> Initialized() const override { return initialized_.GetTask(); }

    Base::Observable<QString> OnDestroyed() const override { return onDestroyed_; }
    Base::Observable<Base::Unit> OnConnect() const override { return onConnect_; }
    Base::Observable<Base::Unit> OnConnectionLost() const override { return onConnectionLost_; }
    // Fires after OnConnect, and only when the connection had been there before.
    Base::Observable<Base::Unit> OnReconnect() const override { return onReconnect_; }
    // Silent, like OnReconnectFailed, when the namespace was created without autoReconnect.
    Base::Observable<Base::Unit> OnReconnectAttempt() const override { return onReconnectAttempt_; }
    Base::Observable<Base::Unit> OnReconnectFailed() const override { return onReconnectFailed_; }

    // Disposing of the returned handle detaches the listener.
    EventListener On(const QString& eventName, std::function<void(const Arguments&)> callback) override;
    EventListener Once(const QString& eventName, std::function<void(const Arguments&)> callback) override;
    void Emit(const QString& eventName, const Arguments& arguments) override;
    // Throws at once if a call with the same event name is pending; later failures arrive through
    // the task.
    Base::Task<Base::JsonValue> Rpc(QString eventName, Arguments arguments, std::optional<int> timeoutMs) override;
    Base::Task<Base::JsonValue> Rpc(QString eventName, QString ackEventName, Arguments arguments,
                                    std::optional<int> timeoutMs) override;

    void Connect() override;
    // Keeps the listeners, whereas Destroy drops them and announces the end through OnDestroyed.
    void Disconnect() override;
    void Destroy() override;

private:
    struct Listener {
        QString eventName;
        std::function<void(const Arguments&)> callback;
        bool once = false;
        // Goes from true to false once and never back; it tells holders of a ListenerPtr that the
        // listener has left listeners_.
        bool isAttached = true;
    };
    /// A remote call: ends once, by its answer, its time-out or the loss of the connection.
    struct Call {
        // Also the key for duplicates: calls_ holds at most one call of each event name.
        QString eventName;
        QString ackEventName;  ///< carries the answer; none when it is the acknowledgement
        Base::TaskCompletionSource<Base::JsonValue> answer;
        Base::Disposable timer;
        // Stays empty for a call that is answered by the acknowledgement.
        EventListener answerListener;
        // Set from what Emit returns and passed to Forget when the call ends.
        qint64 packetId = 0;
    };
    using ListenerPtr = std::shared_ptr<Listener>;
    using CallPtr = std::shared_ptr<Call>;

    void AttachInternalListeners();
    void OnEvent(const Base::SocketIo::SocketEvent& event);
    void HandleInternally(const Base::SocketIo::SocketEvent& event);
    void OnConnectOk();
    void OnConnectError(const Arguments& arguments);
    void HandleDisconnect(const Arguments& arguments);
    /// Does nothing once the namespace has been ready.
    void FailInitialized(const std::exception_ptr& error);

    EventListener AttachListener(ListenerPtr listener);
    void DetachListener(const ListenerPtr& listener);
    void StartDestroyTimerIfUnused();
    void StopDestroyTimer();

    CallPtr BeginCall(const QString& eventName, const QString& ackEventName, std::optional<int> timeoutMs);
    void Answer(const CallPtr& call, const Arguments& arguments);
    /// Clears what the call has left behind; false when it had ended before.
    bool EndCall(const CallPtr& call);

    void Log(const QString& text) const;
    void PrintListeners(const QString& info) const;

    std::shared_ptr<Base::Clock> clock_;
    // Declared before socket_, whose initializer reads it.
    QString name_;
    int destroyDelayInMs_;
    bool autoReconnect_;
    std::shared_ptr<Base::SocketIo::Socket> socket_;
    std::shared_ptr<Base::SocketIo::SocketManager> socketManager_;

    std::vector<ListenerPtr> listeners_;
    std::vector<CallPtr> calls_;
    // True while the handler is set for the current attempt; guards against attaching it twice.
    bool hasInternalListeners_ = false;
    // Set by a reconnect, or on "/" by a disconnect that is no loss; cleared by the next
    // "connect.ok".
    bool isReconnecting_ = false;
    // Replaced when an attempt fails before readiness, and kept once it has succeeded.
    Base::TaskCompletionSource<> initialized_;
    Base::Disposable initializationTimer_;
    // Set only while the countdown to Destroy runs.
    Base::Disposable destroyTimer_;

    Base::Subject<QString> onDestroyed_;
    Base::Subject<> onConnect_;
    Base::Subject<> onConnectionLost_;
    Base::Subject<> onReconnect_;
    Base::Subject<> onReconnectAttempt_;
    Base::Subject<> onReconnectFailed_;
};

}  // namespace Norvane::Application::SocketService
