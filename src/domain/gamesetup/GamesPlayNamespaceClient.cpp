/*
 * Sends commands on a socket namespace and unwraps their answers. Request and RequestWithCmdAck
 * differ in how an answer finds its command; both then pass it through DataOf, which throws unless
 * the status is Ok. UseNamespace has to come before requests, Subscribe and UnsubscribeAll,
 * because they use namespace_ unchecked. Connection events are passed on through the client's own
 * subjects, so those who listen needn't know which namespace is in use.
 */
#include "domain/gamesetup/GamesPlayNamespaceClient.h"

#include "domain/matchmaking/CmdStatusExceptions.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::GameSetup {

namespace {

enum class ECmdStatus { Ok, NotFound, Duplicated, UnsupportedOp, GenericError, OperationLimit, StateMissmatch };
NORVANE_ENUM(ECmdStatus, {ECmdStatus::Ok, "Ok", "ok"}, {ECmdStatus::NotFound, "NotFound", "eNotFound"},
             {ECmdStatus::Duplicated, "Duplicated", "eDuplicated"},
             {ECmdStatus::UnsupportedOp, "UnsupportedOp", "eOperation"},
             {ECmdStatus::GenericError, "GenericError", "eGeneric"},
             {ECmdStatus::OperationLimit, "OperationLimit", "eOperationLimit"},
             {ECmdStatus::StateMissmatch, "StateMissmatch", "eStateMissmatch"})

struct CmdResponse {
    ECmdStatus status = ECmdStatus::Ok;
    Base::JsonValue data;
    NORVANE_RECORD(CmdResponse, status, data)
};

// Gives each failure its own exception type, so that a caller can catch just the one it can deal
// with.
void ThrowUnlessOk(ECmdStatus status)
{
    // There is no default label, so a compiler can warn when a new status has no case.
    switch (status) {
    case ECmdStatus::Ok: return;
    case ECmdStatus::NotFound: throw Matchmaking::CmdStatusNotFoundException();
    case ECmdStatus::Duplicated: throw Matchmaking::CmdStatusDuplicatedException();
    case ECmdStatus::UnsupportedOp: throw Matchmaking::CmdStatusUnsupportedOperationException();
    case ECmdStatus::GenericError: throw Matchmaking::CmdStatusGenericErrorException();
    case ECmdStatus::OperationLimit: throw Matchmaking::CmdStatusOperationLimitException();
    case ECmdStatus::StateMissmatch: throw Matchmaking::CmdStatusStateMissmatchException();
    }
    // Reached only by a value that none of the cases names.
    throw Base::OutOfRangeException(QStringLiteral("unknown command status %1").arg(static_cast<int>(status)));
}

// The status is checked before the data is handed out, so the data of a failed command never
// reaches a caller.
Base::JsonValue DataOf(const Base::JsonValue& answer)
{
    const auto response = Base::FromJson<CmdResponse>(answer);
    ThrowUnlessOk(response.status);
    return response.data;
}

}  // namespace

void GamesPlayNamespaceClient::UseNamespace(SocketService::SocketNamespacePtr nsp)
{
    // Stored first, since both subscriptions below are taken from it.
    namespace_ = std::move(nsp);
    connectionLost_ = namespace_->OnConnectionLost().SafeSubscribe([this] { onConnectionLost_.OnNext(); });
    reconnect_ = namespace_->OnReconnect().SafeSubscribe([this] { onReconnect_.OnNext(); });
}

void GamesPlayNamespaceClient::UnsubscribeAll()
{
    Base::Log::Info(QStringLiteral("UnsubscribeAll in ") + namespace_->Name());
    // Both subscriptions end before Destroy, so that nothing the namespace reports while it goes
    // down is passed on as a lost connection. The pointer itself stays set.
    connectionLost_.Dispose();
    reconnect_.Dispose();
    namespace_->Destroy();
}

SocketService::EventListener GamesPlayNamespaceClient::Subscribe(
    const QString& eventName, std::function<void(const Base::JsonValue&)> listener) const
{
    return namespace_->On(
        eventName, [listener = std::move(listener)](const SocketService::ISocketNamespace::Arguments& arguments) {
            // front() of an empty list is undefined, hence the null value. Arguments after the
            // first are dropped.
            listener(arguments.empty() ? Base::JsonValue() : arguments.front());
        });
}

// The parameters are values, not references, because they have to outlive the suspension below.
Base::Task<Base::JsonValue> GamesPlayNamespaceClient::Request(QString command,
                                                              SocketService::ISocketNamespace::Arguments arguments,
                                                              std::optional<int> timeoutMs) const
{
    const Base::JsonValue answer = co_await namespace_->Rpc(command, arguments, timeoutMs);
    co_return DataOf(answer);
}

Base::Task<Base::JsonValue> GamesPlayNamespaceClient::RequestWithCmdAck(QString command, Base::JsonValue arguments,
                                                                        std::optional<int> timeoutMs)
{
    // Taken before the co_await, so commands that overlap get different ids: the first 0, the next
    // 1.
    const int id = currentAckId_++;
    Base::Json numbered = arguments.Get();
    // Replaces a "cid" that is already there, such as the 0 that BaseCmdArgs starts with.
    numbered["cid"] = id;
    const SocketService::ISocketNamespace::Arguments sent{Base::JsonValue(numbered)};
    // The id travels twice: command 7 has the number 7 in its body, and its answer is awaited
    // under the name "7". The two must agree, or the answer is never matched.
    const Base::JsonValue answer = co_await namespace_->Rpc(command, QString::number(id), sent, timeoutMs);
    co_return DataOf(answer);
}

}  // namespace Norvane::Domain::GameSetup
