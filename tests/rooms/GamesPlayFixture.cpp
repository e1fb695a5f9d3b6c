#include "rooms/GamesPlayFixture.h"

#include "base/json/Serialization.h"
#include "domain/users/FakeCurrentUserDataRepository.h"

namespace Norvane::Tests {

using namespace Domain::GameSetup;
namespace Notification = Domain::Services::NotificationService;

Base::Task<> FakeNavigator::GoToHome()
{
    screen = QStringLiteral("Home");
    visits.push_back(screen);
    return Base::CompletedTask();
}

Base::Task<> FakeNavigator::GoToDomino(std::shared_ptr<Game::IGameClient> client)
{
    screen = QStringLiteral("Domino");
    visits.push_back(screen);
    // Must be set before the callback below, because SitDown reads the client from here.
    gameClient = std::move(client);
    if (onTableOpened)
        onTableOpened();
    return Base::CompletedTask();
}

// Keeps the payload for tests to look at; the room type is ignored.
Base::Task<> FakeNavigator::GoToMatchSummary(Domain::GameSetup::Room::RoomType, Game::MatchSummaryViewPayload payload)
{
    summary = std::move(payload);
    screen = QStringLiteral("MatchSummary");
    visits.push_back(screen);
    return Base::CompletedTask();
}

// Shows nothing and returns empty results. Callbacks passed in are dropped uncalled, so no button
// is ever pressed; only toasts and inactivity popups are counted.
class FakeNotifications final : public Notification::INotificationService {
public:
    using Ptr = Notification::PopupPtr;
    // Nothing is reported as current, even right after a Show call.
    Notification::ConfirmationPtr CurrentConfirmationPopup() const override { return {}; }
    Ptr CurrentContinueSinglePlayerGamePopup() const override { return {}; }
    Ptr CurrentTimeoutPopup() const override { return {}; }
    Ptr CurrentInactivityPopup() const override { return {}; }
    Ptr CurrentPrivacyPopup() const override { return {}; }
    Ptr ShowToast(Notification::ToastType, Notification::ToastClass) override
    {
        ++toasts;
        return {};
    }
    Notification::ConfirmationPtr ShowConfirmation(Notification::Confirmation) override { return {}; }
    void HideConfirmation() override {}
    Ptr ShowFatal() override { return {}; }
    Ptr ShowReconnecting(Base::Observable<int>, int, Base::Observable<Base::Unit>, Base::Observable<Base::Unit>,
                         std::function<void()>) override
    {
        return {};
    }
    Ptr ShowPlayerTimeout(double, double, std::function<void()>, bool) override { return {}; }
    Ptr ShowMaintenance(qint64) override { return {}; }
    Ptr ShowPrivacy(std::function<void()>, bool) override { return {}; }
    Ptr ShowMultipleConnections() override { return {}; }
    Ptr ShowForceUpdate(std::function<void()>) override { return {}; }
    Ptr ShowNoInternet() override { return {}; }
    Ptr ShowInactivityPopup() override
    {
        ++inactivityPopups;
        return {};
    }
    Ptr ShowPlayMultiplayerPopup(std::function<void()>) override { return {}; }
    Ptr ShowStampCardPopup() override { return {}; }
    Ptr ShowXpBoosterActivatedPopup(const QString&) override { return {}; }
    Ptr ShowContinueSinglePlayerGamePopup(int, Domain::GameSettings::GameModeEnum, int, int, std::function<void()>,
                                          std::function<void()>) override
    {
        return {};
    }
    Ptr ShowPurchaseNameChangePopup(const Domain::GameSetup::Player::SimpleProfile&, const QString&,
                                    std::function<void()>) override
    {
        return {};
    }

    int toasts = 0;
    int inactivityPopups = 0;
};

// Only the content is given by the test; the other sections keep their defaults.
class FakeConfig final : public Domain::Config::IConfigRepository {
public:
    explicit FakeConfig(const Domain::Config::Content& content) { response_.content = content; }
    const Domain::Config::Content& Content() const override { return response_.content; }
    const Domain::Config::Core& Core() const override { return response_.core; }
    const Domain::Config::Social& Social() const override { return response_.social; }
    const Domain::Config::Platform& Platform() const override { return response_.platform; }
    const Domain::Config::Transactions& Transactions() const override { return response_.transactions; }
    Base::Task<ConfigResponse> GetConfig(ConfigRequest) override { return Base::CompletedTask(response_); }
    void SetDynamicPools(std::vector<Domain::Config::DynamicPoolSettingsConfig> pools) override
    {
        // Changes the stored response itself, so later calls of Content and GetConfig both show
        // the new pools.
        response_.content.matchmaking.pellworth.dynamicPools = std::move(pools);
    }

private:
    ConfigResponse response_;
};

namespace {

// One game and one pool, under the ids that FakeGameServer uses.
Domain::Config::Content OnePool()
{
    Domain::Config::Content content;
    content.games.list.resize(1);
    content.games.list[0].id = QLatin1StringView(FakeGameServer::gameName);
    auto& pools = content.matchmaking.pellworth.dynamicPools;
    pools.resize(1);
    pools[0].id = QLatin1StringView(FakeGameServer::poolId);
    pools[0].sessionTimeout = 20000;
    return content;
}

}  // namespace

Player::Player(std::shared_ptr<Base::Clock> clock, FakeGameServer& server, const QString& id)
    : Player(std::move(clock), server.Connect(id), OnePool())
{
}

Player::Player(std::shared_ptr<Base::Clock> clock, std::shared_ptr<FakeConnection> theConnection,
               const Domain::Config::Content& content)
    : Player(std::move(clock), theConnection, theConnection->PlayerId(), content)
{
    // Moved only now, since the delegated call needs the pointer for both the line and the id.
    // FakeGameServer keeps just a weak reference, so this one holds the connection.
    connection = std::move(theConnection);
}

Player::Player(std::shared_ptr<Base::Clock> clock, std::shared_ptr<Domain::SocketService::ISocketService> line,
               const QString& id, const Domain::Config::Content& content)
    : notifications(std::make_shared<FakeNotifications>()), id_(id)
{
    // The callback holds this object's address, so the player must not move and must outlive any
    // opening of a table.
    navigator->onTableOpened = [this] { SitDown(); };
    const auto userData = std::make_shared<Domain::Users::FakeCurrentUserDataRepository>(id_);
    // Built in order of need: the room factory takes the game service, and the client service
    // takes the factory. Game service and factory share the one navigator whose callback was set
    // above.
    gameService = std::make_shared<Client::ClientGameService>(userData, navigator);
    roomFactory = std::make_shared<Domain::GameSetup::Room::RoomFactory>(clock, line, gameService, navigator,
                                                                         notifications, userData);
    service = std::make_shared<GamesPlayClient::GamesPlayClientService>(clock, line, roomFactory,
                                                                        std::make_shared<FakeConfig>(content));
    // Uses the first game of the list, so the content must have at least one.
    service->Initialize(id_, content.games.list.front().id);
    // FakeGameServer sends its invitations to this root namespace.
    line->CreateNamespace(QStringLiteral("/"), 0, true);
}

// With 0 no custom pool is sent; 25 asks for game.gamePoints of 25. FakeGameServer plays by its
// own gamePoints field whatever is asked.
Base::Task<> Player::Search(int customSetting) const
{
    ActiveRoomProtocol::RoomSearchArgs args;
    args.poolId = QLatin1StringView(FakeGameServer::poolId);
    if (customSetting)
        args.customPool.emplace().settings = {{QStringLiteral("game.gamePoints"), Base::ToJson(customSetting)}};
    return service->FindRoom(args, {});
}

// Unlike Search, this names mode and player count too, and leaves the sending to the caller.
ActiveRoomProtocol::RoomSearchArgs Player::DuelArgs()
{
    ActiveRoomProtocol::RoomSearchArgs args;
    args.poolId = QLatin1StringView(FakeGameServer::poolId);
    args.customPool.emplace().settings = {{QStringLiteral("game.mode"), Base::ToJson(QStringLiteral("draw"))},
                                          {QStringLiteral("players.count"), Base::ToJson(2)},
                                          {QStringLiteral("game.gamePoints"), Base::ToJson(25)}};
    return args;
}

/// What the table's screen does with the game client that it is opened with.
void Player::SitDown()
{
    // Subscribed before StartGame, so that messages sent at the start are not missed.
    listening_ = navigator->gameClient->OnGameMessage().SafeSubscribe(
        [this](const Domain::Domino::ServerMessage& message) { Hear(message); });
    // Without a room, or with one in another state, nothing is started here.
    if (Room() && Room()->CurrentState() == Domain::GameSetup::Room::ERoomState::Ready)
        Room()->StartGame().Forget();
}

// Picks out of a message what there is to draw or play and leaves the reply to Move. Tiles are
// drawn one per message, and tilesToDraw_ holds how many are left between calls.
void Player::Hear(const Domain::Domino::ServerMessage& message)
{
    using namespace Domain::Domino;
    // Types that are ignored below are counted too.
    ++heard;
    switch (static_cast<ServerMessageType>(message.type)) {
    case ServerMessageType::TILE_PLAY_REQUEST:
        tilesToDraw_ = 0;  // a bot may have drawn them
        // A request without playable tiles becomes an empty list, for which Move sends nothing.
        Move(Base::FromJson<TilePlayRequestData>(message.data).playableTiles.value_or(std::vector<PlayableTile>()));
        break;
    case ServerMessageType::TILE_DRAW_REQUEST: {
        const auto tiles = Base::FromJson<TileDrawRequestData>(message.data).tilesToDraw;
        // With two tiles to draw, Move sends one draw now. The first notification lowers the count
        // to 1 and brings the second draw; the next lowers it to 0, and the tile just drawn is
        // played if it can be.
        tilesToDraw_ = tiles ? tiles->size() : 0;
        Move({});
        break;
    }
    case ServerMessageType::TILE_DRAW_NOTIFICATION: {
        const auto drawn = Base::FromJson<TileDrawNotificationData>(message.data);
        // Skips the other player's draws, and own ones that were not asked for, which also keeps
        // the count from going below 0.
        if (drawn.playerId != id_ || tilesToDraw_ == 0)
            break;
        --tilesToDraw_;
        Move(drawn.playableTile ? std::vector{*drawn.playableTile} : std::vector<PlayableTile>());
        break;
    }
    case ServerMessageType::STATE: {
        const auto payload = Base::FromJson<StateData>(message.data).state.payload;
        if (!payload || payload->playerId != id_)
            break;
        // The server's list replaces the local count, which may be out of date after an absence.
        tilesToDraw_ = payload->tilesToDraw.size();
        Move(payload->playableTiles);
        break;
    }
    case ServerMessageType::PLAYER_TIMEOUT:
        // Asks for the seat back at once when his own turn has timed out; FakeGameServer answers
        // this message with GiveSeatBack.
        if (Base::FromJson<PlayerTimeoutData>(message.data).playerId == id_)
            navigator->gameClient->SendMessage({ClientMessageType::CAMEBACK, Base::Json::object()});
        break;
    default: break;
    }
}

// Drawing comes before playing. Otherwise the first tile goes out with its first move, so a
// playable tile must have at least one. With nothing to draw or play, no message is sent.
void Player::Move(const std::vector<Domain::Domino::PlayableTile>& playableTiles) const
{
    using namespace Domain::Domino;
    if (tilesToDraw_ > 0) {
        navigator->gameClient->SendMessage({ClientMessageType::TILE_DRAW, Base::Json::object()});
    } else if (!playableTiles.empty()) {
        const PlayableTile& tile = playableTiles.front();
        navigator->gameClient->SendMessage(
            {ClientMessageType::TILE_PLAY, Base::ToJson(TilePlayData{tile.tileId, tile.moves.front()})});
    }
}

// These two are defined here because FakeNotifications is a complete type only in this source.
int Player::Toasts() const { return notifications->toasts; }
int Player::InactivityPopups() const { return notifications->inactivityPopups; }

}  // namespace Norvane::Tests
