/*
 * Plays both ends of a socket on a clock, without a network. What the player emits goes through
 * Carry to the server, and answers and sent events come back through Deliver to the waiting call
 * or the listeners. Both wait out the latency and then compare the session number, which goes up
 * at each opening and closing, so nothing crosses from one session to the next. A call waits under
 * its event's name until an answer, a timeout or a lost connection ends it.
 */
#include "rooms/FakeConnection.h"

#include "base/json/Serialization.h"
#include "domain/socketservice/SocketExceptions.h"

#include <algorithm>

namespace Norvane::Tests {

using Domain::SocketService::DisconnectException;
using Domain::SocketService::EventListener;

namespace {

constexpr Base::Milliseconds handshakeTimeout{10000};
// Used when the caller names no timeout. A given 0 stays 0.
constexpr int defaultTimeoutMs = 30000;

}  // namespace

FakeNamespace::FakeNamespace(FakeConnection& connection, QString name, bool autoReconnect)
    : connection_(connection), name_(std::move(name)), autoReconnect_(autoReconnect)
{
}

EventListener FakeNamespace::Listen(Listener listener)
{
    // Numbers go up, so the map also keeps the order of registration, and that is the order in
    // which Raise calls.
    const int id = nextListener_++;
    listeners_.emplace(id, std::move(listener));
    // The handle may outlive the namespace, hence the check. Erasing a listener that has already
    // fired once does nothing.
    return EventListener([this, life = GetLife(), id] {
        if (!life.expired())
            listeners_.erase(id);
    });
}

EventListener FakeNamespace::On(const QString& eventName, std::function<void(const Arguments&)> callback)
{
    return Listen({eventName, std::move(callback), false});
}

EventListener FakeNamespace::Once(const QString& eventName, std::function<void(const Arguments&)> callback)
{
    return Listen({eventName, std::move(callback), true});
}

int FakeNamespace::ListenerCount(const QString& eventName) const
{
    return static_cast<int>(std::count_if(listeners_.begin(), listeners_.end(),
                                          [&](const auto& entry) { return entry.second.eventName == eventName; }));
}

// Any reply from the server is dropped, and without a connection the event itself is lost without
// an error.
void FakeNamespace::Emit(const QString& eventName, const Arguments& arguments)
{
    Carry(eventName, arguments, [](const Base::JsonValue&) {}).Forget();
}

std::shared_ptr<FakeNamespace::Call> FakeNamespace::BeginCall(const QString& eventName, std::optional<int> timeoutMs)
{
    // Answers are matched by event name, so two calls of one name could not be told apart.
    if (calls_.contains(eventName))
        throw Domain::SocketService::DuplicatedRpcSocketServiceException(QStringLiteral("Event already in progress: ") +
                                                                         eventName);
    const int timeout = timeoutMs.value_or(defaultTimeoutMs);
    const auto call = std::make_shared<Call>();
    calls_.emplace(eventName, call);
    call->timeout = connection_.clock_->After(Base::Milliseconds(timeout), [this, eventName, timeout] {
        // Holds the call while EndCall removes it from the map. The lookup throws if the call has
        // gone, so whoever ends a call earlier must also dispose of its timer.
        const auto late = calls_.at(eventName);
        // Removed before the exception is set, so that whoever it wakes can make the same call
        // again.
        EndCall(eventName);
        late->answer.TrySetException(Base::TimeoutException(
            QStringLiteral("Request %1 timed out after %2 ms!").arg(eventName, QString::number(timeout))));
    });
    return call;
}

void FakeNamespace::EndCall(const QString& eventName) { calls_.erase(eventName); }

Base::Task<Base::JsonValue> FakeNamespace::Rpc(QString eventName, Arguments arguments, std::optional<int> timeoutMs)
{
    const auto call = BeginCall(eventName, timeoutMs);
    // An answer that comes after the timeout finds the call gone or completed and is ignored.
    // Otherwise it could end a newer call of the same name. When nothing is connected no answer
    // comes, and the call fails at its timeout, after 30000 ms by default.
    Carry(eventName, arguments, [this, eventName, weak = std::weak_ptr(call)](const Base::JsonValue& answer) {
        if (const auto waiting = weak.lock(); waiting && !waiting->answer.IsCompleted()) {
            EndCall(eventName);
            waiting->timeout.Dispose();
            waiting->answer.TrySetResult(answer);
        }
    }).Forget();
    return call->answer.GetTask();
}

Base::Task<Base::JsonValue> FakeNamespace::Rpc(QString eventName, QString ackEventName, Arguments arguments,
                                               std::optional<int> timeoutMs)
{
    const auto call = BeginCall(eventName, timeoutMs);
    // Listens before emitting, so the answer cannot slip by. The call owns this listener, and the
    // callback holds the call weakly so that the two do not keep each other alive.
    call->answerEvent = Once(ackEventName, [this, eventName, weak = std::weak_ptr(call)](const Arguments& answer) {
        if (const auto waiting = weak.lock()) {
            EndCall(eventName);
            waiting->timeout.Dispose();
            waiting->answer.TrySetResult(answer.front());
        }
    });
    Emit(eventName, arguments);
    return call->answer.GetTask();
}

/// To the server.
Base::Task<> FakeNamespace::Carry(QString eventName, Arguments arguments, Acknowledge acknowledge)
{
    // Remembered before the wait. A message sent in session 1 may find the namespace connected
    // again at its arrival, but after a drop and a return the session is 3, and the message is
    // lost.
    const int session = session_;
    if (!connected_)
        co_return;
    co_await connection_.clock_->Delay(connection_.latency);
    if (session != session_ || !connected_)
        co_return;
    // The reply takes its own way back, so at a latency of 20 an answer given at once arrives
    // after 40. The server may keep the reply longer than the namespace lives, hence the check.
    connection_.server_.OnEvent(connection_, *this, eventName, arguments,
                                [this, life = GetLife(), acknowledge](const Base::JsonValue& answer) {
                                    if (!life.expired())
                                        Deliver([acknowledge, answer] { acknowledge(answer); }).Forget();
                                });
}

/// To the player.
Base::Task<> FakeNamespace::Deliver(std::function<void()> arrive)
{
    const int session = session_;
    co_await connection_.clock_->Delay(connection_.latency);
    const auto self = shared_from_this();  // who hears this may destroy the namespace
    // Unlike Carry this does not look at the connection before the wait. Something sent while
    // closed is lost all the same: either it is still closed, or opening has raised the session.
    if (session == session_ && connected_)
        arrive();
}

void FakeNamespace::Send(const QString& eventName, const Base::JsonValue& data)
{
    Deliver([this, eventName, data] {
        // The handshake is kept from the listeners. It completes the waiting task first and then
        // reports the connection.
        if (eventName == QLatin1StringView("connect.ok")) {
            initialized_.TrySetResult();
            onConnect_.OnNext();
            // False the first time and true from then on, so a reconnect is reported from the
            // second handshake onwards.
            if (std::exchange(wasReady_, true))
                onReconnect_.OnNext();
        } else {
            Raise(eventName, {data});
        }
    }).Forget();
}

void FakeNamespace::Raise(const QString& eventName, const Arguments& arguments)
{
    // A copy, because callbacks may add or remove listeners. One removed during the round is
    // skipped by the check below, and one added hears the next event.
    const auto listeners = listeners_;
    for (const auto& [id, listener] : listeners) {
        if (listener.eventName != eventName || !listeners_.contains(id))
            continue;
        // Taken out before the call, so an event raised from within the callback does not reach it
        // twice.
        if (listener.once)
            listeners_.erase(id);
        try {
            listener.callback(arguments);
        } catch (...) {
            // One failing listener does not keep the others from hearing the event.
            Base::Log::Exception(std::current_exception());
        }
    }
}

void FakeNamespace::Connect()
{
    if (connected_)
        return;
    // Set even while the line is down, so that Restore opens the namespace later. The handshake's
    // time runs from here in either case.
    wanted_ = true;
    if (!initialized_.IsCompleted())
        ExpireHandshake(initialized_).Forget();
    if (!connection_.up_)
        return;
    // Both are set before the server is told, as it may send "connect.ok" at once, and that would
    // be lost if it still belonged to the old session.
    connected_ = true;
    ++session_;
    connection_.server_.OnOpened(connection_, *this);
}

Base::Task<> FakeNamespace::ExpireHandshake(Base::TaskCompletionSource<> handshake)
{
    co_await connection_.clock_->Delay(handshakeTimeout);
    // Also true when Lose has already failed this handshake, so the newer one in its place is left
    // alone.
    if (handshake.IsCompleted())
        co_return;
    // A fresh one is put in place first, so that whoever the failure wakes can wait for the next
    // attempt.
    initialized_ = {};
    handshake.TrySetException(Base::TimeoutException(
        QStringLiteral("Connect.ok for %1 timed out after %2 ms!").arg(name_).arg(handshakeTimeout.count())));
}

// The player's own wish, so Restore will not open it again. Listeners hear nothing, unlike in
// Lose, while the new session number still discards whatever is under way.
void FakeNamespace::Disconnect()
{
    wanted_ = false;
    if (!connected_)
        return;
    connected_ = false;
    ++session_;
    connection_.server_.OnClosed(connection_, *this);
}

void FakeNamespace::Destroy()
{
    // The map may hold the last reference, and the name is still needed after the erase.
    // Disconnect comes before it, so the server can still find the namespace in OnClosed.
    const auto self = connection_.Find(name_);
    Disconnect();
    listeners_.clear();
    connection_.namespaces_.erase(name_);
    onDestroyed_.OnNext(name_);
}

/// "ping timeout" when the whole connection is lost.
void FakeNamespace::Lose(const QString& reason)
{
    // A second loss reports nothing twice, and a namespace waiting for the line keeps its wish to
    // connect.
    if (!connected_)
        return;
    connected_ = false;
    wanted_ = autoReconnect_;
    ++session_;
    connection_.server_.OnClosed(connection_, *this);
    if (!initialized_.IsCompleted()) {
        // Replaced before it fails, for the same reason as in ExpireHandshake.
        const auto failed = std::exchange(initialized_, Base::TaskCompletionSource<>());
        failed.TrySetException(DisconnectException(name_ + QStringLiteral(" got disconnected")));
    }
    if (reason != QLatin1StringView("io server disconnect"))
        onConnectionLost_.OnNext();
    // Emptied first, so a caller woken by the failure may call again without touching the map
    // being walked. The timers must go too, as they would look for calls that are no longer there.
    for (const auto& [eventName, call] : std::exchange(calls_, {})) {
        call->timeout.Dispose();
        call->answer.TrySetException(DisconnectException(QStringLiteral("Disconnected on ") + eventName));
    }
    Raise(QStringLiteral("disconnect"), {Base::ToJson(reason)});
}

void FakeNamespace::Kick() { Lose(QStringLiteral("io server disconnect")); }

Domain::SocketService::SocketNamespacePtr FakeConnection::CreateNamespace(const QString& name, int, bool autoReconnect)
{
    // "room" and "/room" are the same namespace. The timeout is not used here, and the reconnect
    // flag counts only when the namespace is first made.
    const QString fullName = name.startsWith(QLatin1Char('/')) ? name : QLatin1Char('/') + name;
    auto& nsp = namespaces_[fullName];
    if (!nsp)
        nsp = std::make_shared<FakeNamespace>(*this, fullName, autoReconnect);
    // Keeps its own reference, since connecting calls the server, which may change the map.
    const auto created = nsp;
    created->Connect();
    return created;
}

std::shared_ptr<FakeNamespace> FakeConnection::Find(const QString& name) const
{
    const auto found = namespaces_.find(name.startsWith(QLatin1Char('/')) ? name : QLatin1Char('/') + name);
    return found == namespaces_.end() ? nullptr : found->second;
}

void FakeConnection::Drop()
{
    // Set before the losses, so a listener that connects again at once is merely noted for
    // Restore. The loop walks a copy because those listeners may create or destroy namespaces.
    up_ = false;
    for (const auto& [name, nsp] : std::map(namespaces_))
        nsp->Lose(QStringLiteral("ping timeout"));
}

void FakeConnection::Restore()
{
    up_ = true;
    for (const auto& [name, nsp] : std::map(namespaces_)) {
        // Leaves closed what the player disconnected or asked not to reconnect.
        if (nsp->wanted_)
            nsp->Connect();
    }
}

}  // namespace Norvane::Tests
