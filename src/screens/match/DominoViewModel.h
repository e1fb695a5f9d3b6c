#pragma once

#include "domain/gamesetup/game/IGameSetupNavigator.h"
#include "domain/gamesetup/gamesplayclient/IGamesPlayClientService.h"

namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::Tournaments {
class ITournamentsRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Games::Match {

class DominoNavigator;

/// One online match: starts the room's game, collects its result, and opens the summary when both the table has shown
/// the end and the room has closed the table.
class DominoViewModel : public Base::Owner {
public:
    using GamesPlayClientService = Domain::GameSetup::GamesPlayClient::IGamesPlayClientService;
    using ERoomState = Domain::GameSetup::Room::ERoomState;

    DominoViewModel(std::shared_ptr<DominoNavigator> navigator,
                    std::shared_ptr<Domain::GameSetup::Game::IGameSetupNavigator> gameSetupNavigator,
                    std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
                    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                    std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments);

    /// Fails when the player is in no room.
    const Domain::GameSetup::Room::RoomModel& GetRoomModel() const { return CurrentRoom()->GetModel(); }
    ERoomState RoomState() const { return CurrentRoom()->CurrentState(); }

    /// Once.
    Base::Task<> StartGame();
    /// The table has shown how the match ended. That holds also when the room comes back after a lost line.
    void OnGameplayEnd();
    /// The room has closed the table.
    Base::Observable<Base::Unit> OnTableEnd() const { return onTableEnd_; }
    const Domain::GameSetup::Table::TableModel& EndedTable() const { return endedTable_; }
    Base::Task<> NavigateToHome();

private:
    std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> CurrentRoom() const;
    void OnRoomTransition(ERoomState previous, ERoomState current);
    void CollectResult();
    void RecogniseMatch();
    void OpenSummaryWhenOver();

    std::shared_ptr<DominoNavigator> navigator_;
    std::shared_ptr<Domain::GameSetup::Game::IGameSetupNavigator> gameSetupNavigator_;
    std::shared_ptr<GamesPlayClientService> gamesPlayClientService_;
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;

    Domain::GameSetup::Room::RoomModel roomModel_;  ///< when the match began
    Domain::GameSetup::Game::MatchSummaryViewPayload summary_;
    Domain::GameSetup::Table::TableModel endedTable_;
    Base::Subject<> onTableEnd_;
    bool isStarted_ = false;
    bool gameplayEnded_ = false;
    bool tableEnded_ = false;
};

}  // namespace Norvane::Games::Match
