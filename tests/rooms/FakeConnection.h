/*
 * Declares a socket service for tests that runs on a clock instead of a network. A FakeConnection
 * owns one player's namespaces by name and can be dropped and restored, while the test's server
 * implements IFakeServer and answers through Send or the reply it is given. The namespaces refer
 * back to the connection for its clock, latency and server, so clock time has to pass before
 * anything arrives.
 */
#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "domain/socketservice/ISocketService.h"

#include <map>

namespace Norvane::Tests {

class FakeConnection;

/// One namespace of a connection that needs no network. What either side sends arrives after the connection's latency,
/// in order; what is under way when the connection drops is lost.
class FakeNamespace final : public Domain::SocketService::ISocketNamespace,
                            public Base::Owner,
                            public std::enable_shared_from_this<FakeNamespace> {
public:
    FakeNamespace(FakeConnection& connection, QString name, bool autoReconnect);

    QString Name() const override { return name_; }
    // True from the opening on, before the server has sent "connect.ok"; Initialized tells when
    // that has come.
    bool IsConnected() const override { return connected_; }
    // The task of the present attempt. After a failure a new attempt has a new task, so ask again
    // and do not keep the old one.
    Base::Task<> Initialized() const override { return initialized_.GetTask(); }
    Base::Observable<QString> OnDestroyed() const override { return onDestroyed_; }
    Base::Observable<Base::Unit> OnConnect() const override { return onConnect_; }
    // Stays silent when the server closes the namespace by Kick; listeners to "disconnect" hear of
    // both.
    Base::Observable<Base::Unit> OnConnectionLost() const override { return onConnectionLost_; }
    Base::Observable<Base::Unit> OnReconnect() const override { return onReconnect_; }
    // Nothing feeds this or the next one: coming back is a single step by Restore, without
    // attempts that could fail.
    Base::Observable<Base::Unit> OnReconnectAttempt() const override { return {}; }
    Base::Observable<Base::Unit> OnReconnectFailed() const override { return {}; }
    Domain::SocketService::EventListener On(const QString& eventName,
                                            std::function<void(const Arguments&)> callback) override;
    Domain::SocketService::EventListener Once(const QString& eventName,
                                              std::function<void(const Arguments&)> callback) override;
    void Emit(const QString& eventName, const Arguments& arguments) override;
    // One call at a time for each event name; a second one throws while the first is waiting.
    Base::Task<Base::JsonValue> Rpc(QString eventName, Arguments arguments, std::optional<int> timeoutMs) override;
    Base::Task<Base::JsonValue> Rpc(QString eventName, QString ackEventName, Arguments arguments,
                                    std::optional<int> timeoutMs) override;
    void Connect() override;
    void Disconnect() override;
    void Destroy() override;

    // ---- the server's side

    void Send(const QString& eventName, const Base::JsonValue& data = {});
    /// Closes this namespace alone.
    void Kick();
    /// How many listen to the event.
    int ListenerCount(const QString& eventName) const;

private:
    // Drop has to reach Lose, and Restore reads wanted_.
    friend class FakeConnection;

    struct Listener {
        QString eventName;
        std::function<void(const Arguments&)> callback;
        bool once;
    };
    // Owned by the map of calls. Callbacks hold it weakly, so removing it there is what ends it.
    // answerEvent is filled only when the answer comes as an event of its own.
    struct Call {
        Base::TaskCompletionSource<Base::JsonValue> answer;
        Base::Disposable timeout;
        Domain::SocketService::EventListener answerEvent;
    };
    using Acknowledge = std::function<void(const Base::JsonValue&)>;

    Domain::SocketService::EventListener Listen(Listener listener);
    std::shared_ptr<Call> BeginCall(const QString& eventName, std::optional<int> timeoutMs);
    // Only forgets the call. Whoever uses it also settles the answer and the timer.
    void EndCall(const QString& eventName);
    Base::Task<> Carry(QString eventName, Arguments arguments, Acknowledge acknowledge);
    Base::Task<> Deliver(std::function<void()> arrive);
    void Raise(const QString& eventName, const Arguments& arguments);
    void Lose(const QString& reason);
    Base::Task<> ExpireHandshake(Base::TaskCompletionSource<> handshake);

    // Not owned, so the connection must still be there whenever the namespace connects, sends or
    // closes.
    FakeConnection& connection_;
    QString name_;
    bool autoReconnect_;
    bool connected_ = false;
    bool wanted_ = false;  ///< connects when the connection is up
    // Set by the first "connect.ok" and not cleared on a loss, which is how a return is told from
    // a first connection.
    bool wasReady_ = false;
    int session_ = 0;  ///< messages of an earlier one are lost
    // Replaced by a fresh one whenever a handshake fails; once completed it stays so through later
    // losses.
    Base::TaskCompletionSource<> initialized_;
    int nextListener_ = 0;
    std::map<int, Listener> listeners_;
    std::map<QString, std::shared_ptr<Call>> calls_;
    Base::Subject<QString> onDestroyed_;
    Base::Subject<> onConnect_;
    Base::Subject<> onConnectionLost_;
    Base::Subject<> onReconnect_;
};

/// Who answers at the other end.
class IFakeServer {
public:
    using Reply = std::function<void(const Base::JsonValue&)>;

    virtual ~IFakeServer() = default;
    /// The player has opened the namespace: it is ready once "connect.ok" has been sent.
    virtual void OnOpened(FakeConnection& connection, FakeNamespace& nsp) = 0;
    // The session is already over when this is called, so anything sent to the namespace from here
    // is lost.
    virtual void OnClosed(FakeConnection& connection, FakeNamespace& nsp) = 0;
    // Comes after the latency. The reply may be given later or not at all, and is ignored if the
    // session has changed by the time it arrives.
    virtual void OnEvent(FakeConnection& connection, FakeNamespace& nsp, const QString& eventName,
                         const Domain::SocketService::ISocketNamespace::Arguments& arguments, const Reply& reply) = 0;
};

/// One player's connection.
class FakeConnection final : public Domain::SocketService::ISocketService {
public:
    FakeConnection(std::shared_ptr<Base::Clock> clock, IFakeServer& server, QString playerId)
        : clock_(std::move(clock)), server_(server), playerId_(std::move(playerId))
    {
    }
    // Tells the server of each namespace still open and fails the waiting calls, so the server
    // must outlive the connection. After Dispose there is nothing left to close and no second
    // report.
    ~FakeConnection() override { Drop(); }

    Domain::SocketService::SocketNamespacePtr CreateNamespace(const QString& name, int timeoutMs,
                                                              bool autoReconnect) override;
    void Dispose() override { Drop(); }

    const QString& PlayerId() const { return playerId_; }
    /// Null when the player has not opened it.
    std::shared_ptr<FakeNamespace> Find(const QString& name) const;
    // Counts closed namespaces as well; one leaves the count when it is destroyed.
    std::size_t NamespaceCount() const { return namespaces_.size(); }

    bool IsUp() const { return up_; }
    void Drop();
    void Restore();

    // For one way, and read at the moment of sending. Lowering it from 50 to 10 lets a new message
    // overtake one already under way.
    Base::Milliseconds latency{20};

private:
    friend class FakeNamespace;

    std::shared_ptr<Base::Clock> clock_;
    IFakeServer& server_;
    QString playerId_;
    bool up_ = true;
    // Keyed by the full name with its leading slash. Entries outlast a loss or a disconnect, so
    // their listeners are still there after a reconnect.
    std::map<QString, std::shared_ptr<FakeNamespace>> namespaces_;
};

}  // namespace Norvane::Tests
