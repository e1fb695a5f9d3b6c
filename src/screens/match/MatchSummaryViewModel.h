/*
 * Keeps the state of a match summary apart from its drawing: a screen subscribes to Data and calls
 * Rematch or Continue. An instance is built from a scope and is ready only after Init, which
 * supplies the player's id and begins listening to the room. The private flags join the parts
 * together, telling the update handlers whether the rematch is against bots, whether an
 * advertisement goes before it and whether the way there has been taken.
 */
#pragma once

#include "base/injection/Scope.h"
#include "base/reactive/ReactiveCollection.h"
#include "base/reactive/ReactiveProperty.h"
#include "base/time/Clock.h"
#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

namespace Norvane::Domain::Ads {
class IAdsClient;
class IAdsRepository;
class IAdsService;
}  // namespace Norvane::Domain::Ads
namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Services {
class IReachability;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class VipUtil;
}

namespace Norvane::Games::Match {

struct DominoRepository;
class MatchSummaryNavigator;

struct MatchSummaryViewData {
    // Init decides on the offer; after that this class only takes it back.
    Base::ReactiveProperty<bool> isRematchAvailable;
    // Ids are added once and not removed here, so a player who joined and then went inactive can
    // stand in both collections.
    Base::ReactiveCollection<QString> rematchingPlayers;
    Base::ReactiveCollection<QString> leavingPlayers;
    Base::ReactiveProperty<QString> autoLeaveTimer;  ///< seconds; empty while a rematch is under way
    // The room's bet, or the player's own where that is above zero.
    Base::ReactiveProperty<int> bet;
    // Not reactive, as the constructor settles it before anybody can subscribe.
    bool isTournament = false;
};

/// After an online match: whether there is a rematch and who joins it, and the way on. Who does nothing leaves by
/// himself after a while.
class MatchSummaryViewModel : public Base::Owner {
public:
    using GamesPlayClientService = Domain::GameSetup::GamesPlayClient::IGamesPlayClientService;
    using MatchSummaryViewPayload = Domain::GameSetup::Game::MatchSummaryViewPayload;

    /// What an advertisement between two matches against bots needs.
    struct Ads {
        std::shared_ptr<Domain::Ads::IAdsClient> client;
        std::shared_ptr<Domain::Ads::IAdsService> service;
        std::shared_ptr<Domain::Ads::IAdsRepository> repository;
        std::shared_ptr<Domain::Services::IReachability> reachability;
        std::shared_ptr<Domain::Utils::VipUtil> vipUtil;
    };

    explicit MatchSummaryViewModel(Base::Scope& scope);
    ~MatchSummaryViewModel();

    MatchSummaryViewData Data;

    // Meant for one call: another would add a second set of subscriptions, and each update would
    // then be handled twice.
    void Init(MatchSummaryViewPayload payload);
    Base::Task<> Rematch();
    Base::Task<> Continue();

    // The reference is good for as long as this object lives; the table is a default one if the
    // room had none.
    const Domain::GameSetup::Table::TableModel& EndedTable() const { return endedTable_; }
    bool IsBot(const QString& playerId) const;

private:
    using RoomModel = Domain::GameSetup::Room::RoomModel;
    using TableModel = Domain::GameSetup::Table::TableModel;

    std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> CurrentRoom() const;
    // True also when nobody else sat at the table.
    bool AreAllPlayersBots() const;
    bool IsRematchAvailable() const;
    void CountDown();
    void StopCountDown();
    Base::Task<> ShowInterstitial();
    Base::Task<bool> CheckVipRequirement();
    void OnRoomUpdate(const RoomModel& roomModel);
    void OnCurrentTableUpdate(const TableModel& table);
    void HandleRematchTable(const TableModel& table);
    void GoToRematch();

    std::shared_ptr<GamesPlayClientService> gamesPlayClientService_;
    std::shared_ptr<MatchSummaryNavigator> navigator_;
    std::shared_ptr<DominoRepository> dominoRepository_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::SocketService::ISocketService> socketService_;
    std::shared_ptr<Base::Clock> clock_;
    Ads ads_;

    RoomModel room_;  ///< when the summary opened
    TableModel endedTable_;
    MatchSummaryViewPayload payload_;
    int autoLeaveTimerInSec_ = 0;
    // While true in a match against bots, a ready table does not navigate; Rematch does so after
    // the advertisement.
    bool shouldShowInterstitial_ = false;
    // Set by each Rematch; it also decides whether GoToRematch starts the game.
    bool isBotRematch_ = false;
    // Does not go back to false, so one instance leads to a rematch once at most.
    bool isLeavingForRematch_ = false;
    Base::Disposable timer_;
};

}  // namespace Norvane::Games::Match
