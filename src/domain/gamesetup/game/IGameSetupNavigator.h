#pragma once

#include "domain/gamesetup/game/IGameClient.h"
#include "domain/profile/XP.h"

namespace Norvane::Domain::GameSetup::Game {

/// What the match summary is opened with.
struct MatchSummaryViewPayload {
    QString myId;
    Domain::Profile::XP xp;
    bool isWinner = false;
    Base::OrderedMap<QString, Room::PlacementReward> rewards;  ///< by finishing place: "1", "2"
    std::optional<Table::GameResult> gameResult;
    bool isTutorial = false;
};

/// Leads a room to its screens.
class IGameSetupNavigator {
public:
    virtual ~IGameSetupNavigator() = default;
    virtual Base::Task<> GoToHome() = 0;
    virtual Base::Task<> GoToDomino(std::shared_ptr<IGameClient> gameClient) = 0;
    virtual Base::Task<> GoToMatchSummary(Room::RoomType roomType, MatchSummaryViewPayload payload) = 0;
    /// The name of the view controller that the player looks at, such as "Domino".
    virtual QString CurrentScreen() const = 0;
};

}  // namespace Norvane::Domain::GameSetup::Game
