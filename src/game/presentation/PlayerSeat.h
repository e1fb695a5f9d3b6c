/*
 * Ties a fixed seat to an avatar that it borrows and a hand that it owns, so the avatar must
 * outlive the seat.
 */
#pragma once

#include "game/presentation/InGameAvatar.h"
#include "game/presentation/MyHand.h"
#include "game/presentation/OthersHand.h"

namespace Norvane::Games::Tessellar {

/// One seat of the table: who sits there, his picture and his tiles.
class PlayerSeat {
public:
    PlayerSeat(GameSeatEnum type, InGameAvatar& avatar, std::unique_ptr<IHand> hand)
        : seatType(type), avatar_(avatar), hand_(std::move(hand))
    {
    }

    const GameSeatEnum seatType;
    PlayerData data;

    bool IsMe() const { return seatType == GameSeatEnum::SOUTH; }
    InGameAvatar& Avatar() const { return avatar_; }
    // Const covers only the seat itself: the hand it returns can still be changed.
    IHand& Hand() const { return *hand_; }
    const std::vector<Tile*>& Tiles() const { return hand_->Tiles(); }

    // timeInMs counts only when the turn starts.
    void SetPlayerInTurn(bool inTurn, int timeInMs = 0) { inTurn ? avatar_.StartTimer(timeInMs) : avatar_.StopTimer(); }

private:
    InGameAvatar& avatar_;
    std::unique_ptr<IHand> hand_;
};

}  // namespace Norvane::Games::Tessellar
