#pragma once

#include "base/reactive/Observable.h"
#include "domain/matchmaking/InviteReceivedArgs.h"
#include "domain/notifications/Notification.h"

namespace Norvane::Domain::Notifications {

/// The player's inbox, and what the server calls him for.
class INotificationsRepository {
public:
    virtual ~INotificationsRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;

    /// The newest first: the list at once, then after every change. Empty until it has been loaded.
    virtual Base::Observable<std::vector<Notification>> NotificationsList() const = 0;
    virtual Base::Observable<int> UnreadNotificationsCount() = 0;
    virtual Base::Task<> GetNotifications() = 0;
    virtual Base::Task<> DeleteNotification(QString id) = 0;
    /// Up to that time (Unix seconds).
    virtual Base::Task<> ReadAll(int timestamp) = 0;

    /// Each new entry of the inbox when it arrives.
    virtual Base::Observable<Notification> Received() const = 0;
    /// Each player who accepts a friend request of this one.
    virtual Base::Observable<GameSetup::Player::SimpleProfile> FriendRequestAccepted() const = 0;
    /// Each invitation to a duel.
    virtual Base::Observable<Matchmaking::InviteReceivedArgs> DuelInvitations() const = 0;
};

}  // namespace Norvane::Domain::Notifications
