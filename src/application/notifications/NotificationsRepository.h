/*
 * Declares the inbox: a list, an unread count and two streams of events, for new notifications and
 * for duel invitations. The list and the count keep their last value for late subscribers, while
 * the events reach only those subscribed at the time. Invitations pass straight through and are
 * not entered in the list.
 */
#pragma once

#include "application/utils/LastWord.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/notifications/INotificationsRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Notifications {

class NotificationsRepository : public Domain::Notifications::INotificationsRepository, public Base::Owner {
public:
    using Notification = Domain::Notifications::Notification;

    NotificationsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                            std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                            std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                            std::shared_ptr<Base::Clock> clock);

    Base::Task<> SubscribeForSocketEvents() override;
    Base::Observable<std::vector<Notification>> NotificationsList() const override { return list_; }
    Base::Observable<int> UnreadNotificationsCount() override;
    Base::Task<> GetNotifications() override;
    Base::Task<> DeleteNotification(QString id) override;
    Base::Task<> ReadAll(int timestamp) override;
    Base::Observable<Notification> Received() const override { return received_; }
    Base::Observable<Domain::GameSetup::Player::SimpleProfile> FriendRequestAccepted() const override;
    Base::Observable<Domain::Matchmaking::InviteReceivedArgs> DuelInvitations() const override { return invitations_; }

private:
    Base::Task<> GetUnreadCount();
    /// What is shown of it.
    Base::Task<> Load();
    void Receive(const Notification& notification);
    /// With the unread count. Until the whole list is there, only the differences are known.
    void Publish(std::vector<Notification> list);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    // Holds the socket handlers apart from the object's other subscriptions, so that
    // SubscribeForSocketEvents can clear them alone.
    Base::CompositeDisposable events_;
    // Until isLoaded_ is set, it contains only what the socket has brought.
    Base::BehaviorSubject<std::vector<Notification>> list_;
    Base::BehaviorSubject<int> unread_{0};
    Base::Subject<Notification> received_;
    Base::Subject<Domain::Matchmaking::InviteReceivedArgs> invitations_;
    // Becomes true with the first complete list and stays so; from then on the count is taken from
    // list_ itself.
    bool isLoaded_ = false;
    // Becomes true when the count is first asked for, and makes Load fetch it while the list is
    // not loaded.
    bool isCounted_ = false;
    // Declared last and so destroyed first, while the members that its callbacks reach through
    // this still exist.
    Utils::LastWord lastWord_;
};

}  // namespace Norvane::Application::Notifications
