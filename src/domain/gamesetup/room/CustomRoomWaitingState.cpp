/*
 * Serves the invitation requests of a waiting duel room: sending and cancelling go to the server
 * and end the room on a time-out, while accepting becomes a join.
 */
#include "domain/gamesetup/room/CustomRoomWaitingState.h"

#include "domain/gamesetup/room/ClientGameRoom.h"
#include "domain/gamesetup/room/PlayRoomUtils.h"

namespace Norvane::Domain::GameSetup::Room {

Base::Task<> CustomRoomWaitingState::Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout)
{
    return GoHomeOnTimeout(clientGameRoom.Sdk().Invite(args, timeout));
}

Base::Task<> CustomRoomWaitingState::CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int>)
{
    return GoHomeOnTimeout(clientGameRoom.Sdk().CancelInvite(args));
}

Base::Task<> CustomRoomWaitingState::AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int>)
{
    // A table named by the caller is kept, else the first with a free seat is taken; with none
    // free, the id stays empty.
    if (args.tableId.isEmpty()) {
        for (const Table::TableModel& table : clientGameRoom.GetModel().tables) {
            if (args.tableId.isEmpty() && Utils::PlayRoomUtils::GetFirstFreeSeat(table))
                args.tableId = table.id;
        }
    }
    co_await clientGameRoom.Join(args);
}

}  // namespace Norvane::Domain::GameSetup::Room
