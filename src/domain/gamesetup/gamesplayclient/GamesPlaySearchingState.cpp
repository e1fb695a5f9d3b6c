/*
 * Leads the client out of a running search: to Idle on time-out or cancellation, to RoomFound when
 * the server has a room, or into an invited room. The model's roomSearchModel must be set before
 * this state is entered, because OnEnter takes the time-out from its preset.
 */
#include "domain/gamesetup/gamesplayclient/GamesPlaySearchingState.h"

#include "domain/gamesetup/gamesplayclient/GamesPlayClient.h"

namespace Norvane::Domain::GameSetup::GamesPlayClient {

Base::Task<> GamesPlaySearchingState::OnEnter()
{
    timeoutMs = gamesPlayClient.GetSessionTimeoutTimeMs(gamesPlayClient.Model().roomSearchModel->presetId);
    return Base::CompletedTask();
}

Base::Task<> GamesPlaySearchingState::OnTimeout() { return gamesPlayClient.To(EGameClientState::Idle); }

Base::Task<> GamesPlaySearchingState::CancelSearch(QString poolId)
{
    gamesPlayClient.Sdk().CancelSearch(poolId);
    return gamesPlayClient.To(EGameClientState::Idle);
}

Base::Task<> GamesPlaySearchingState::AcceptInvite(Room::ActionRoomModel roomModel,
                                                   ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeout)
{
    gamesPlayClient.ClearCurrentStateTimeout();
    // The search is called off before the invited room is joined.
    gamesPlayClient.Sdk().CancelSearch(gamesPlayClient.Model().roomSearchModel->poolId);
    return gamesPlayClient.JoinInvitedRoom(roomModel, args, timeout);
}

Base::Task<> GamesPlaySearchingState::OnRoomFound(Room::RoomModel roomModel)
{
    gamesPlayClient.ClearCurrentStateTimeout();
    // Stored before the transition, because the RoomFound state dereferences it as soon as it is
    // entered.
    gamesPlayClient.Model().foundRoomModel = roomModel;
    return gamesPlayClient.To(EGameClientState::RoomFound);
}

}  // namespace Norvane::Domain::GameSetup::GamesPlayClient
