#pragma once

#include "domain/profile/ProfileModel.h"

namespace Norvane::Domain::Social::Models {

struct OnlineStatus {
    bool isOnline = false;
    NORVANE_RECORD(OnlineStatus, isOnline)
};

/// A player with his full profile, and whether he is online.
struct FriendProfileModel {
    QString id;
    Profile::ProfileModel profile;
    OnlineStatus onlineStatus;
    NORVANE_RECORD(FriendProfileModel, id, profile, onlineStatus)

    GameSetup::Player::SimpleProfile ToSimpleProfile() const
    {
        auto card = profile.ToSimpleProfile();
        card.online = onlineStatus.isOnline;
        return card;
    }
};

}  // namespace Norvane::Domain::Social::Models
