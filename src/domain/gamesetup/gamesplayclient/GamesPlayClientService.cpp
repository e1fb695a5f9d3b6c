/*
 * Keeps one play client at a time and routes the player's requests to it. Requests that need a
 * connection go through Connect, which creates the client if there is none, waits for the former
 * one's teardown and then initialises it; cancelling and leaving use the present client as it is
 * and do nothing without one. Relays pass the client's events on to the service's own subjects.
 * Since the client can be replaced during any wait, the methods work on local copies of the
 * pointer.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlayClientService.h"

#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

namespace {

struct DeclineInvitationArgs {
    QString roomId;
    NORVANE_RECORD(DeclineInvitationArgs, roomId)
};

}  // namespace

GamesPlayClientService::GamesPlayClientService(std::shared_ptr<Base::Clock> clock,
                                               std::shared_ptr<SocketService::ISocketService> socketService,
                                               std::shared_ptr<Room::RoomFactory> roomFactory,
                                               std::shared_ptr<Config::IConfigRepository> configRepository)
    : services_{std::move(clock), std::move(socketService), std::move(roomFactory), std::move(configRepository)}
{
}

GamesPlayClientService::~GamesPlayClientService()
{
    EndLife();
    Dispose();
}

// Only creates the client. The connection is made by the first request that goes through Connect,
// which hands over the playerId_ stored here.
void GamesPlayClientService::Initialize(const QString& playerId, const QString& gameName)
{
    Base::Log::Info(
        QStringLiteral("GamesPlayClientService Initialize, playerId: %1, gameName: %2").arg(playerId, gameName));
    Dispose();
    playerId_ = playerId;
    playClient_ = CreateNewPlayClient(gameName);
}

void GamesPlayClientService::Dispose()
{
    // The relays go first, so nothing the former client reports during its teardown reaches the
    // service's subscribers.
    relays_.Clear();
    // The teardown is started but not awaited here; Connect waits for it. Without a client the
    // stored task stays as it is, so a second Dispose does not lose a teardown that still runs.
    if (const PlayClientPtr former = std::exchange(playClient_, nullptr))
        formerClientsEnd_ = former->Dispose();
}

GamesPlayClientService::PlayClientPtr GamesPlayClientService::CreateNewPlayClient(const QString& gameName)
{
    const auto client = std::make_shared<GamesPlayClient>(gameName, services_);
    relays_.Add(client->OnTransition().SafeSubscribe(
        [this](const Base::Pair<EGameClientState>& states) { onClientTransition_.OnNext(states); }));
    relays_.Add(
        client->OnStateTimeout().SafeSubscribe([this](EGameClientState state) { onClientTimeout_.OnNext(state); }));
    relays_.Add(client->OnRoomTransition().SafeSubscribe(
        [this](const Base::Pair<Room::ERoomState>& states) { onRoomTransition_.OnNext(states); }));
    return client;
}

QString GamesPlayClientService::FirstGame() const
{
    const auto& games = services_.configRepository->Content().games.list;
    if (games.empty())
        throw Base::Exception(QStringLiteral("The server has configured no game"));
    return games.front().id;
}

/// Both clients would use one namespace, so the former one must have let go of it.
Base::Task<GamesPlayClientService::PlayClientPtr> GamesPlayClientService::Connect(QString gameName)
{
    // The name counts only when there is no client yet; a present one is reused.
    if (!playClient_)
        playClient_ = CreateNewPlayClient(gameName);
    // This copy keeps the client alive and the result the same if playClient_ changes during the
    // two waits.
    const PlayClientPtr client = playClient_;
    co_await formerClientsEnd_;
    co_await client->Initialize(playerId_);
    co_return client;
}

Base::Task<Game::CurrentPlayState> GamesPlayClientService::ConnectAndHandlePlayerState(QString gameName)
{
    const PlayClientPtr client = co_await Connect(gameName);
    const Game::CurrentPlayState playState = co_await client->GetPlayerState();
    // The server may know the player in a room of another game; that state is returned to the
    // caller, but not entered here.
    if (!playState.currentRoomId.isEmpty() && playState.gameName == gameName)
        co_await client->ReconnectToRoom(playState);
    co_return playState;
}

Base::Task<> GamesPlayClientService::FindRoom(ActiveRoomProtocol::RoomSearchArgs args, std::optional<int> timeoutMs)
{
    // Noted before the connection is awaited, so that a cancellation during the wait counts. With
    // 2 at the start and one CancelSearch meanwhile the counter is 3, and the search is not begun.
    const int cancellations = cancellations_;
    const PlayClientPtr client = co_await Connect(FirstGame());
    if (cancellations == cancellations_)
        co_await client->FindRoom(args, timeoutMs);
}

Base::Task<> GamesPlayClientService::CancelSearch(std::optional<int>)
{
    // Counts even without a client, since a FindRoom may still be waiting in Connect with nothing
    // to cancel at the client yet.
    ++cancellations_;
    const PlayClientPtr client = playClient_;
    if (client)
        co_await client->CancelSearch();
}

Base::Task<> GamesPlayClientService::LeaveRoom(std::optional<int> timeoutMs)
{
    const PlayClientPtr client = playClient_;
    if (client)
        co_await client->LeaveCurrentRoom(timeoutMs);
}

Base::Task<> GamesPlayClientService::CreateDuelRoom(ActiveRoomProtocol::RoomSearchArgs args)
{
    PlayClientPtr client = co_await Connect(FirstGame());
    const auto room = client->CurrentRoom();
    // Empty without a room. An empty state equals neither Ready nor Rematch, so the way to the
    // duel service is then open unless an action is in progress.
    const auto state = room ? room->GetModel().state : std::nullopt;
    if (duelService_.ActionInProgress() || state == Room::ERoomState::Ready) {
        Base::Log::Warning(QStringLiteral("Waiting for a custom room"));
        co_return;
    }
    if (state == Room::ERoomState::Rematch)
        co_return;
    // A room in any other state is left first. The client is fetched again afterwards, because it
    // may have been replaced while the player was leaving.
    if (room) {
        co_await LeaveRoom({});
        client = co_await Connect(FirstGame());
    }
    co_await duelService_.CreateRoom(client, args);
}

Base::Task<> GamesPlayClientService::AcceptInvite(PlayClientActionRoomModel model,
                                                  ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeoutMs)
{
    PlayClientPtr client = co_await Connect(FirstGame());
    if (const auto room = client->CurrentRoom()) {
        co_await room->Leave({});
        client = co_await Connect(model.game);
    }
    // The client takes a plain ActionRoomModel, so the name of the game is dropped here.
    const Room::ActionRoomModel invited = model;
    co_await client->AcceptInvite(invited, args, timeoutMs);
}

Base::Task<> GamesPlayClientService::DeclineInvite(QString roomId)
{
    // Declining goes through the root namespace instead of the game's, so it needs no play client.
    // Nothing waits for an answer after the message is sent.
    const auto root = services_.socketService->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    SocketService::Emit(*root, QStringLiteral("rinvdec"), DeclineInvitationArgs{roomId});
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
