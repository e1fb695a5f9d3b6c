#pragma once

#include "domain/notifications/Notification.h"

namespace Norvane::Domain::Social::Friends {
class IFriendsRepository;
}

namespace Norvane::Domain::Notifications {

class INotificationsRepository;

/// Answers friend requests that the inbox tells of. One that is answered, here or elsewhere, is gone from the inbox
/// too.
class FriendRequestAnswers : public Base::Owner {
public:
    FriendRequestAnswers(std::shared_ptr<Social::Friends::IFriendsRepository> friends,
                         std::shared_ptr<INotificationsRepository> inbox);

    Base::Task<> Accept(Notification request);
    Base::Task<> Decline(Notification request);

private:
    std::shared_ptr<Social::Friends::IFriendsRepository> friends_;
    std::shared_ptr<INotificationsRepository> inbox_;
};

}  // namespace Norvane::Domain::Notifications
