/*
 * Bundles the separate parts of a player's record, from profile to play state, into one answer.
 * ToSimpleProfile reduces it to the short card by taking the profile's card and adding presence
 * from the fields beside it.
 */
#pragma once

#include "domain/profile/FriendInfo.h"
#include "domain/profile/ProfileModel.h"
#include "domain/profile/Stats.h"
#include "domain/profile/Wallet.h"
#include "domain/profile/XP.h"

namespace Norvane::Domain::Users {

/// All that the server tells of another player.
struct UserByIdDataResponse {
    Domain::Profile::ProfileModel profile;
    int remainingUsernameChanges = 0;
    Domain::Profile::Wallet wallet;
    Domain::Profile::XP xp;
    Domain::Profile::Stats stats;
    Domain::Profile::FriendInfo friendInfo;
    bool isOnline = false;
    std::optional<GameSetup::Game::CurrentPlayState> playState;  ///< where he is playing, if he is
    // Lists the fields of the struct; a new one has to be named here too to belong to the record.
    NORVANE_RECORD(UserByIdDataResponse, profile, remainingUsernameChanges, wallet, xp, stats, friendInfo, isOnline,
                   playState)

    GameSetup::Player::SimpleProfile ToSimpleProfile() const
    {
        auto card = profile.ToSimpleProfile();
        // Presence comes from this answer, not from the profile, so both values are replaced even
        // when he is offline or not playing.
        card.online = isOnline;
        card.playState = playState;
        return card;
    }
};

}  // namespace Norvane::Domain::Users
