/*
 * Adds sending, accepting and cancelling invitations to what a waiting room can do; the factory
 * uses it for custom rooms, while matchmaking and promo tournament rooms wait in the plain
 * RoomWaitingState.
 */
#pragma once

#include "domain/gamesetup/room/RoomWaitingState.h"

namespace Norvane::Domain::GameSetup::Room {

/// A duel gathers its players by invitation.
class CustomRoomWaitingState final : public RoomWaitingState {
public:
    using RoomWaitingState::RoomWaitingState;
    Base::Task<> Invite(ActiveRoomProtocol::InvitePlayerArgs args, std::optional<int> timeout) override;
    Base::Task<> AcceptInvite(ActiveRoomProtocol::JoinRoomArgs args, std::optional<int> timeout) override;
    Base::Task<> CancelInvite(ActiveRoomProtocol::InviteCancelArgs args, std::optional<int> timeout) override;
};

}  // namespace Norvane::Domain::GameSetup::Room
