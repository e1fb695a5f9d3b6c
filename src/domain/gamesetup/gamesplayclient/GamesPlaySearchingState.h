/*
 * Declares the client state that is in force while a search runs. It overrides the ways out of a
 * search: the time-out, the player's own cancellation, an accepted invitation and a found room.
 * Each one hands control back to the GamesPlayClient.
 */
#pragma once

#include "domain/gamesetup/gamesplayclient/GamesPlayClientAsyncState.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

/// The server looks for a room.
class GamesPlaySearchingState final : public GamesPlayClientAsyncState {
public:
    explicit GamesPlaySearchingState(GamesPlayClient& client)
        : GamesPlayClientAsyncState(client, EGameClientState::Searching)
    {
    }
    Base::Task<> OnEnter() override;
    Base::Task<> OnTimeout() override;
    Base::Task<> CancelSearch(QString poolId) override;
    Base::Task<> AcceptInvite(Room::ActionRoomModel roomModel, ActiveRoomProtocol::JoinRoomArgs args,
                              std::optional<int> timeout) override;
    Base::Task<> OnRoomFound(Room::RoomModel roomModel) override;
};

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
