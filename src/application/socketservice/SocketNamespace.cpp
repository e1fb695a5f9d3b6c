/*
 * Turns the events of one Socket.IO namespace into listener callbacks, subject notifications and
 * answers to remote calls. An event enters at OnEvent, which lets HandleInternally update the
 * connection state before the matching listeners run. Remote calls wait in calls_ from BeginCall
 * until EndCall removes them, and that removal decides which outcome settles the call. When a
 * listener or call ends and nothing else uses the namespace, a countdown leads to Destroy. A
 * shared_ptr must own the object, because OnEvent and Destroy hold a share of it while they run.
 */
#include "application/socketservice/SocketNamespace.h"

#include "application/socketservice/CustomJsonEncoder.h"
#include "base/json/Serialization.h"
#include "domain/socketservice/SocketExceptions.h"

#include <algorithm>

namespace Norvane::Application::SocketService {

using Domain::SocketService::DisconnectException;
namespace Events = Base::SocketIo::Events;

namespace {

/// What only the connection itself may tell of: a server that says so would end the player's match.
bool IsOwnName(const QString& eventName)
{
    return eventName == Events::Connect || eventName == Events::ConnectError || eventName == Events::Disconnect ||
           eventName == Events::Reconnect || eventName == Events::ReconnectAttempt ||
           eventName == Events::ReconnectFailed;
}

// Counts from the attaching of the internal listeners to "connect.ok", so an open socket alone
// does not satisfy it.
constexpr int INITIALIZATION_TIMEOUT_MS = 10000;
// Applies when the caller of Rpc passes no time-out of its own.
constexpr int DEFAULT_REQUEST_TIMEOUT_MS = 30000;
constexpr QLatin1StringView connectOk("connect.ok");

/// Why a namespace was disconnected, as the text of the event says it.
enum class EDisconnectReason { ServerDisconnect, ClientDisconnect, ForceDisconnect, PingTimeout };
// The order carries meaning: IsLoss compares enumerators, so a reason placed after
// ClientDisconnect counts as a loss.
NORVANE_ENUM(EDisconnectReason, {EDisconnectReason::ServerDisconnect, "ServerDisconnect", "io server disconnect"},
             {EDisconnectReason::ClientDisconnect, "ClientDisconnect", "io client disconnect"},
             {EDisconnectReason::ForceDisconnect, "ForceDisconnect", "force disconnect"},
             {EDisconnectReason::PingTimeout, "PingTimeout", "ping timeout"})

struct Refusal {
    QString message;
    NORVANE_RECORD(Refusal, message)
};

// Falls back to the raw JSON text when the reason cannot be read as a record with a message, so
// the log and the exception still say something.
QString RefusalText(const Base::JsonValue& reason)
{
    try {
        return Base::FromJson<Refusal>(reason).message;
    } catch (const Base::JsonException&) {
        return QString::fromUtf8(Base::JsonText(reason));
    }
}

/// Only a side that leaves on purpose loses nothing; a reason of another transport is a loss too.
bool IsLoss(const QString& reason)
{
    const auto known = Base::EnumUtils::TryStringToEnum<EDisconnectReason>(reason);
    // "ping timeout" lies after ClientDisconnect and is a loss, "io server disconnect" lies before
    // it and is not, and an unlisted text such as "transport close" is a loss because it is
    // unknown.
    return !known || *known > EDisconnectReason::ClientDisconnect;
}

QString BoolText(bool value) { return value ? QStringLiteral("True") : QStringLiteral("False"); }

// Goes through a time of day: 25000 ms becomes "00:00:25". A duration of 24 hours or more is no
// valid QTime and gives an empty text.
QString DurationText(Base::Milliseconds duration)
{
    return QTime::fromMSecsSinceStartOfDay(static_cast<int>(duration.count())).toString(QStringLiteral("HH:mm:ss"));
}

}  // namespace

// The socket is made from the socketManager parameter before that is moved into its member; this
// holds because socket_ is declared ahead of socketManager_.
SocketNamespace::SocketNamespace(std::shared_ptr<Base::Clock> clock,
                                 std::shared_ptr<Base::SocketIo::SocketManager> socketManager, QString name,
                                 int destroyDelayInMs, bool autoReconnect)
    : clock_(std::move(clock)),
      name_(std::move(name)),
      destroyDelayInMs_(destroyDelayInMs),
      autoReconnect_(autoReconnect),
      socket_(socketManager->CreateSocket(name_)),
      socketManager_(std::move(socketManager))
{
    Log(QStringLiteral("    --new namespace: %1; autoReconnect: %2").arg(name_, BoolText(autoReconnect)));
    // The handler has to be in place before Connect, or early events would go unheard. Events may
    // be delivered only after construction, since shared_from_this in OnEvent needs an owner.
    AttachInternalListeners();
    socket_->Connect();
}

SocketNamespace::~SocketNamespace()
{
    // Clearing the handler first keeps the disconnect below from reaching OnEvent, where
    // shared_from_this would throw for an object already being destroyed.
    socket_->SetHandler({});
    socket_->Disconnect();
    EndLife();
}

// ---- connection

void SocketNamespace::AttachInternalListeners()
{
    // Makes repeated calls harmless: the constructor, Connect and AttachListener all come here,
    // and only the first since the last Disconnect or connect error sets the handler and starts
    // the timer.
    if (std::exchange(hasInternalListeners_, true))
        return;
    socket_->SetHandler([this](const Base::SocketIo::SocketEvent& event) { OnEvent(event); });
    // Running out fails only those waiting on Initialized; the socket stays as it is, and a later
    // "connect.ok" is still handled.
    initializationTimer_ = clock_->After(Base::Milliseconds(INITIALIZATION_TIMEOUT_MS), [this] {
        Base::Log::Debug(QStringLiteral("initializationTimer in socketnamespace"));
        FailInitialized(std::make_exception_ptr(Base::TimeoutException(
            QStringLiteral("Connect.ok for %1 timed out after %2 ms!").arg(name_).arg(INITIALIZATION_TIMEOUT_MS))));
    });
    Log(QStringLiteral(" <color=green>AttachInternalListeners</color> for ") + name_);
    PrintListeners(QStringLiteral("Attach internal listeners"));
}

void SocketNamespace::OnEvent(const Base::SocketIo::SocketEvent& event)
{
    const auto self = shared_from_this();  // whoever hears this may destroy the namespace
    // The matching listeners are copied before HandleInternally runs, so one that is added in
    // response to this event does not hear the event itself.
    std::vector<ListenerPtr> listeners;
    if (!event.isFromServer || !IsOwnName(event.name))
        std::copy_if(listeners_.begin(), listeners_.end(), std::back_inserter(listeners),
                     [&event](const ListenerPtr& listener) { return listener->eventName == event.name; });
    HandleInternally(event);
    for (const ListenerPtr& listener : listeners) {
        // An earlier callback, or a subscriber told by HandleInternally, may have detached this
        // listener or destroyed the namespace since the copy was made.
        if (!listener->isAttached)
            continue;
        const auto callback = listener->callback;
        // A one-time listener leaves before its callback runs, so the same event arriving again
        // from inside the callback cannot run it twice.
        if (listener->once)
            DetachListener(listener);
        else
            Log(QStringLiteral(" got %1: %2 response").arg(name_, event.name));
        // An exception stays with the callback that threw it: if the second of three listeners
        // throws, the third is still called.
        try {
            callback(event.arguments);
        } catch (...) {
            Base::Log::Exception(std::current_exception());
        }
    }
}

void SocketNamespace::HandleInternally(const Base::SocketIo::SocketEvent& event)
{
    // From the server only "connect.ok" changes the state. A server packet named like a disconnect
    // ends here without effect, as the branches below are for events the client raises itself.
    if (event.isFromServer) {
        if (event.name == connectOk)
            OnConnectOk();
    } else if (event.name == Events::Disconnect) {
        HandleDisconnect(event.arguments);
    } else if (event.name == Events::ConnectError) {
        OnConnectError(event.arguments);
    } else if (event.name == Events::Connect) {
        Log(QStringLiteral(" <color=green>Got CONNECT on %1</color>").arg(name_));
    } else if (event.name == Events::Reconnect) {
        Log(QStringLiteral(" <color=green>Got reconnect on %1</color>").arg(name_));
        // Only noted here; onReconnect_ waits until "connect.ok" shows that the namespace is ready
        // again.
        isReconnecting_ = true;
    } else if (event.name == Events::ReconnectAttempt && autoReconnect_) {
        onReconnectAttempt_.OnNext();
        Log(QStringLiteral(" <color=yellow>Got reconnect_attempt %1</color>").arg(name_));
    } else if (event.name == Events::ReconnectFailed && autoReconnect_) {
        onReconnectFailed_.OnNext();
        Log(QStringLiteral(" <color=yellow>Got reconnect_failed %1</color>").arg(name_));
    }
}

void SocketNamespace::OnConnectOk()
{
    Log(QStringLiteral(" <color=green>Got connect.OK on %1</color>").arg(name_));
    if (name_ == u"/") {
        Log(QStringLiteral(" socket options' pingInterval 1: ") + DurationText(socketManager_->PingInterval()));
        Log(QStringLiteral(" socket options' PingTimeout 1: ") + DurationText(socketManager_->PingTimeout()));
    }
    initializationTimer_.Dispose();
    // After a reconnect the source is usually completed already, and the Try form then leaves it
    // alone. It is set before the subjects fire, so their subscribers find Initialized done.
    initialized_.TrySetResult();
    onConnect_.OnNext();
    // The flag is used up here. A reconnect therefore raises onConnect_ and then onReconnect_,
    // while a first connection raises onConnect_ alone.
    if (std::exchange(isReconnecting_, false))
        onReconnect_.OnNext();
}

void SocketNamespace::OnConnectError(const Arguments& arguments)
{
    const QString message = RefusalText(arguments.front());
    Base::Log::Warning(Tag + QStringLiteral(" <color=red>Got error on %1</color>: %2").arg(name_, message));
    hasInternalListeners_ = false;  // the next Connect begins anew
    initializationTimer_.Dispose();
    FailInitialized(std::make_exception_ptr(
        Domain::SocketService::SocketServiceException(QStringLiteral("Server error! Message: ") + message)));
}

void SocketNamespace::HandleDisconnect(const Arguments& arguments)
{
    const QString reason = arguments.empty() ? QString() : Base::FromJson<QString>(arguments.front());
    Log(QStringLiteral(" <color=red>Got disconnect on %1 with reason: %2</color>").arg(name_, reason));
    // Taken before anyone is notified. A call that a subscriber begins while hearing of the loss
    // is not in this copy and is not failed by the loop below.
    const std::vector<CallPtr> calls = calls_;
    FailInitialized(std::make_exception_ptr(DisconnectException(name_ + QStringLiteral(" got disconnected"))));
    // Comes before the notification, so that a subscriber who calls Connect in response attaches
    // the internal listeners anew and does not have its connection closed afterwards.
    if (!autoReconnect_)
        Disconnect();
    if (IsLoss(reason))
        onConnectionLost_.OnNext();
    else if (name_ == u"/")
        isReconnecting_ = true;  // whoever connects it again has missed something, as after a loss
    for (const CallPtr& call : calls) {
        // False for a call that ended while the subscribers were being told. Ending it before
        // setting the exception also lets the waiting code repeat the same request without meeting
        // the duplicate check.
        if (!EndCall(call))
            continue;
        Log(QStringLiteral(" Rpc's disconnectCallback for ") + call->eventName);
        call->answer.TrySetException(DisconnectException(QStringLiteral("Disconnected on ") + call->eventName));
    }
}

/// Those who ask from now on wait for the next attempt.
void SocketNamespace::FailInitialized(const std::exception_ptr& error)
{
    // A namespace that has been ready stays so for Initialized: a later disconnect leaves the
    // completed task alone.
    if (initialized_.IsCompleted())
        return;
    // The fresh source is in place before the old one fails, so code resumed by the failure that
    // calls Initialized again does not get the failed task.
    const auto failed = std::exchange(initialized_, Base::TaskCompletionSource<>());
    failed.TrySetException(error);
}

void SocketNamespace::Connect()
{
    if (socket_->IsOpen())
        return;
    StopDestroyTimer();
    // Restores the handler and starts a new initialization time-out after a Disconnect or a
    // connect error; it must precede the connecting for the same reason as in the constructor.
    AttachInternalListeners();
    socket_->Connect();
}

void SocketNamespace::Disconnect()
{
    // Holds the object until the method ends. Unlike shared_from_this, this gives null and does
    // not throw when no shared_ptr owns the object.
    const auto self = weak_from_this().lock();
    hasInternalListeners_ = false;
    initializationTimer_.Dispose();
    // With the handler gone, a disconnect made here does not come back as an event, so
    // onConnectionLost_ stays silent. The entries in listeners_ remain and serve the next Connect.
    socket_->SetHandler({});
    socket_->Disconnect();
    PrintListeners(QStringLiteral("After Disconnect"));
}

void SocketNamespace::Destroy()
{
    // Subscribers to onDestroyed_ may drop the last outside pointer, yet the method still uses its
    // members afterwards.
    const auto self = shared_from_this();
    Log(QStringLiteral(" <color=red>Destroyed namespace</color> ") + name_);
    StopDestroyTimer();
    Disconnect();
    // Marking each listener matters beyond emptying the list: an OnEvent loop in progress skips
    // it, and its handle finds nothing left to detach.
    for (const ListenerPtr& listener : std::exchange(listeners_, {}))
        listener->isAttached = false;
    onDestroyed_.OnNext(name_);
    PrintListeners(QStringLiteral("After Destroy"));
}

// ---- listeners

SocketNamespace::EventListener SocketNamespace::On(const QString& eventName,
                                                   std::function<void(const Arguments&)> callback)
{
    Log(QStringLiteral("[On] subscribing to %1: %2").arg(name_, eventName));
    return AttachListener(std::make_shared<Listener>(Listener{eventName, std::move(callback)}));
}

SocketNamespace::EventListener SocketNamespace::Once(const QString& eventName,
                                                     std::function<void(const Arguments&)> callback)
{
    Log(QStringLiteral("[Once] subscribing to %1: %2").arg(name_, eventName));
    // The final true is the once field, which makes OnEvent detach the listener before calling it.
    return AttachListener(std::make_shared<Listener>(Listener{eventName, std::move(callback), true}));
}

SocketNamespace::EventListener SocketNamespace::AttachListener(ListenerPtr listener)
{
    // A countdown starts only while there are no listeners, so only the first one has to stop it.
    // That listener also brings back the handler if a Disconnect had removed it, but does not
    // connect.
    if (listeners_.empty()) {
        StopDestroyTimer();
        AttachInternalListeners();
    }
    listeners_.push_back(listener);
    PrintListeners({});
    // The handle may outlive the namespace. It checks the life token before it touches this, and
    // then does nothing if the namespace is gone.
    return EventListener([this, life = GetLife(), listener = std::move(listener)] {
        if (!life.expired())
            DetachListener(listener);
    });
}

void SocketNamespace::DetachListener(const ListenerPtr& listener)
{
    // A listener can be detached both by OnEvent and by its handle; the second time ends here.
    if (!std::exchange(listener->isAttached, false))
        return;
    std::erase(listeners_, listener);
    PrintListeners(QStringLiteral("Detaching ") + listener->eventName);
    StartDestroyTimerIfUnused();
}

void SocketNamespace::StartDestroyTimerIfUnused()
{
    // Subscribers to onDestroyed_, onReconnectAttempt_ and onReconnectFailed_ do not count as use.
    // The check runs when a listener is detached or a call ends, not when a subscriber leaves.
    const bool isUsed = !listeners_.empty() || !calls_.empty() || onConnect_.HasObservers() ||
                        onConnectionLost_.HasObservers() || onReconnect_.HasObservers();
    // A running countdown is not restarted: with a delay of 5000 ms, a second check after 2000 ms
    // still leaves 3000 ms.
    if (isUsed || !socket_->IsOpen() || destroyTimer_)
        return;
    Log(QStringLiteral(" Starting destroy countdown (%1ms) for %2").arg(destroyDelayInMs_).arg(name_));
    destroyTimer_ = clock_->After(Base::Milliseconds(destroyDelayInMs_), [this] { Destroy(); });
}

void SocketNamespace::StopDestroyTimer()
{
    if (!destroyTimer_)
        return;
    Log(QStringLiteral(" Stop destroy countdown for ") + name_);
    destroyTimer_.Dispose();
}

// ---- sending

void SocketNamespace::Emit(const QString& eventName, const Arguments& arguments)
{
    Log(QStringLiteral(" Emitting %1: %2").arg(name_, eventName));
    socket_->Emit(eventName, arguments);
}

Base::Task<Base::JsonValue> SocketNamespace::Rpc(QString eventName, Arguments arguments, std::optional<int> timeoutMs)
{
    // Throws straight out of Rpc for a duplicate, not through the task, since this function is no
    // coroutine. Nothing has been sent by then.
    const CallPtr call = BeginCall(eventName, {}, timeoutMs);
    // The callback holds the call weakly, so that calls_ decides how long it lives; an
    // acknowledgement that comes after the end finds nothing to lock.
    call->packetId = socket_->Emit(eventName, arguments,
                                   [this, weak = std::weak_ptr(call)](const Arguments& answer, const auto& error) {
                                       const CallPtr asked = weak.lock();
                                       if (!asked)
                                           return;
                                       if (!error)
                                           Answer(asked, answer);
                                       else if (EndCall(asked))
                                           asked->answer.TrySetException(error);
                                   });
    return call->answer.GetTask();
}

Base::Task<Base::JsonValue> SocketNamespace::Rpc(QString eventName, QString ackEventName, Arguments arguments,
                                                 std::optional<int> timeoutMs)
{
    const CallPtr call = BeginCall(eventName, ackEventName, timeoutMs);
    // Listens before emitting, so that a quick answer is not missed. The next event named
    // ackEventName is taken as the answer; its content is not compared with the request.
    call->answerListener = Once(ackEventName, [this, weak = std::weak_ptr(call)](const Arguments& answer) {
        if (const CallPtr asked = weak.lock())
            Answer(asked, answer);
    });
    call->packetId = socket_->Emit(eventName, arguments);
    return call->answer.GetTask();
}

SocketNamespace::CallPtr SocketNamespace::BeginCall(const QString& eventName, const QString& ackEventName,
                                                    std::optional<int> timeoutMs)
{
    // Only the event name is compared: a second request of the same name is refused while the
    // first is pending, even if its arguments differ.
    const bool isInProgress = std::any_of(calls_.begin(), calls_.end(),
                                          [&eventName](const CallPtr& call) { return call->eventName == eventName; });
    if (isInProgress) {
        const QString text = Tag + QStringLiteral("[RPC] Event already in progress: ") + eventName;
        Base::Log::Warning(text);
        throw Domain::SocketService::DuplicatedRpcSocketServiceException(text);
    }
    Log(QStringLiteral("[RPC] %1: %2").arg(name_, eventName) +
        (ackEventName.isEmpty() ? QString() : QStringLiteral("; ack: ") + ackEventName));
    const auto call = std::make_shared<Call>();
    call->eventName = eventName;
    call->ackEventName = ackEventName;
    const int timeout = timeoutMs.value_or(DEFAULT_REQUEST_TIMEOUT_MS);
    // The timer belongs to the call, so a strong pointer in its callback would make the two keep
    // each other alive.
    call->timer = clock_->After(Base::Milliseconds(timeout), [this, weak = std::weak_ptr(call), timeout] {
        const CallPtr late = weak.lock();
        if (late && EndCall(late)) {
            Log(QStringLiteral(" Rpc's timeout timer for %1 %2").arg(late->eventName).arg(timeout));
            late->answer.TrySetException(Base::TimeoutException(
                QStringLiteral("Request %1 timed out after %2 ms!").arg(late->eventName).arg(timeout)));
        }
    });
    // From here until EndCall the entry in calls_ counts as use and keeps a new countdown from
    // starting.
    StopDestroyTimer();
    calls_.push_back(call);
    return call;
}

void SocketNamespace::Answer(const CallPtr& call, const Arguments& arguments)
{
    // A call that has already timed out or been disconnected ignores its late answer.
    if (!EndCall(call))
        return;
    Log(call->ackEventName.isEmpty()
            ? QStringLiteral(" Rpc's response ") + call->eventName
            : QStringLiteral(" Rpc's response for %1, ack: %2").arg(call->eventName, call->ackEventName));
    // Only the first argument becomes the result: an answer of "a" and "b" yields "a", and one
    // without arguments yields a default JsonValue.
    call->answer.TrySetResult(arguments.empty() ? Base::JsonValue() : arguments.front());
}

bool SocketNamespace::EndCall(const CallPtr& call)
{
    // Whoever removes the call first may settle it; the others get false. The caller must hold its
    // own pointer and not pass an element of calls_, which this line erases.
    if (std::erase(calls_, call) == 0)
        return false;
    call->timer.Dispose();
    // Detaching may already start the countdown, as the call no longer counts. The check at the
    // end is for calls without an answer listener and does nothing if the countdown is running.
    call->answerListener.Dispose();
    socket_->Forget(call->packetId);
    StartDestroyTimerIfUnused();
    return true;
}

// ---- log

void SocketNamespace::Log(const QString& text) const { Base::Log::Debug(Tag + text); }

void SocketNamespace::PrintListeners(const QString& info) const
{
    // Skips the assembly of the whole text when debug lines are not wanted.
    if (!Base::Log::IsWanted(Base::LogLevel::Debug))
        return;
    QStringList internal;
    // The names are derived from the two flags, giving five with autoReconnect_, three without it
    // and none while detached. They are for the log and do not drive the handling.
    if (hasInternalListeners_) {
        if (autoReconnect_)
            internal << Events::ReconnectAttempt << Events::ReconnectFailed;
        internal << Events::Disconnect << Events::Connect << connectOk;
    }
    QStringList actions;
    for (const auto& [name, isUsed] :
         {std::pair("OnDestroyed", onDestroyed_.HasObservers()),
          std::pair("OnConnectionLost", onConnectionLost_.HasObservers()),
          std::pair("OnReconnect", onReconnect_.HasObservers()), std::pair("OnConnect", onConnect_.HasObservers())}) {
        if (isUsed)
            actions << QLatin1StringView(name);
    }
    QString text = info.isEmpty() ? QString() : u'[' + info + u']';
    text += QStringLiteral(" %1[isOpen:%2] has %3 listeners, %4 internal listeners and %5 actions:")
                .arg(name_, BoolText(socket_->IsOpen()))
                .arg(listeners_.size())
                .arg(internal.size())
                .arg(actions.size());
    for (const ListenerPtr& listener : listeners_)
        text += u'\n' + listener->eventName;
    text += QStringLiteral("\n --- Internal listeners: \n") + internal.join(u'\n');
    text += QStringLiteral("\n---Action listeners: ") + actions.join(QStringLiteral(", "));
    Log(text);
}

}  // namespace Norvane::Application::SocketService
