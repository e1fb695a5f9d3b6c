#pragma once

#include "base/reactive/Observable.h"
#include "domain/social/models/FriendProfileModel.h"

namespace Norvane::Domain::Social::Friends {

/// The signed-in player's friends.
class IFriendsRepository {
public:
    using SimpleProfile = GameSetup::Player::SimpleProfile;

    virtual ~IFriendsRepository() = default;

    /// The list at once, then after every change; empty until it has been loaded. Who has come last is first.
    virtual Base::Observable<std::vector<SimpleProfile>> Friends() const = 0;
    /// Loads the list.
    virtual Base::Task<std::vector<Models::FriendProfileModel>> GetFriendsList() = 0;

    virtual Base::Task<> InviteFriend(QString recipientUserId) = 0;
    /// Ends a friendship, or takes back a request of the player's own.
    virtual Base::Task<> Unfriend(SimpleProfile friendCard) = 0;
    virtual Base::Task<> AcceptFriendRequest(SimpleProfile sender) = 0;
    virtual Base::Task<> RejectFriendRequest(QString senderUserId) = 0;

    /// Whoever is blocked is no friend any more.
    virtual void OnBlockedUser(const QString& userId) = 0;
    /// Who ends a friendship does not tell; the server says so when it is asked about him.
    virtual void OnNoFriend(const QString& userId) = 0;
};

}  // namespace Norvane::Domain::Social::Friends
