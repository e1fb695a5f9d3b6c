#pragma once

#include "base/reactive/Observable.h"
#include "domain/gamesetup/player/Player.h"

namespace Norvane::Domain::Notifications {

/// The player's inbox.
class INotificationsRepository {
public:
    virtual ~INotificationsRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Observable<int> UnreadNotificationsCount() = 0;
    /// Each player who accepts a friend request of this one.
    virtual Base::Observable<GameSetup::Player::SimpleProfile> FriendRequestAccepted() const = 0;
};

}  // namespace Norvane::Domain::Notifications
