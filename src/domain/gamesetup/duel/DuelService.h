#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"

namespace Norvane::Domain::GameSetup::Duel {

/// Makes duel rooms: custom rooms that one player hosts and invites another into.
class DuelService : public Base::Owner {
public:
    /// A room is being made.
    bool ActionInProgress() const { return actionInProgress_; }
    Base::Task<Room::RoomModel> CreateRoom(std::shared_ptr<GamesPlayClient::GamesPlayClient> playClient,
                                           ActiveRoomProtocol::RoomSearchArgs args);

private:
    bool actionInProgress_ = false;
};

}  // namespace Norvane::Domain::GameSetup::Duel
