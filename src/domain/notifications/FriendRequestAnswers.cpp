/*
 * Sends the answer to a friend request to the friends repository, then deletes its notification
 * from the inbox. The deletion comes last, so a failure that is passed on leaves the request there
 * to be answered again. One refusal per method counts as already answered: a bad request when
 * accepting, not found when declining.
 */
#include "domain/notifications/FriendRequestAnswers.h"

#include "domain/communication/exceptions/NotFound.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/social/friends/IFriendsRepository.h"

namespace Norvane::Domain::Notifications {

FriendRequestAnswers::FriendRequestAnswers(std::shared_ptr<Social::Friends::IFriendsRepository> friends,
                                           std::shared_ptr<INotificationsRepository> inbox)
    : friends_(std::move(friends)), inbox_(std::move(inbox))
{
}

Base::Task<> FriendRequestAnswers::Accept(Notification request)
{
    try {
        co_await friends_->AcceptFriendRequest(request.Sender());
    } catch (const Communication::Exceptions::BadRequestException&) {
        // they are friends already
    }
    co_await inbox_->DeleteNotification(request.id);
}

Base::Task<> FriendRequestAnswers::Decline(Notification request)
{
    try {
        co_await friends_->RejectFriendRequest(request.Sender().id);
    } catch (const Core::Exceptions::DomainException& refusal) {
        // Only a request that no longer exists goes on to the deletion.
        if (!Communication::Exceptions::IsNotFound(refusal))
            throw;
    }
    co_await inbox_->DeleteNotification(request.id);
}

}  // namespace Norvane::Domain::Notifications
