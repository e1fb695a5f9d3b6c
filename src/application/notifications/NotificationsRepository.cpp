/*
 * Keeps the player's inbox and its unread count in step with the server. Requests fill them,
 * socket events add to them, and deleting or reading changes them once the server has agreed.
 * Changes to the list go through Publish, which works out the count as well. The requests that
 * fill them run through lastWord_, which is also told of each change made here. Load fetches only
 * as much as somebody has asked for so far.
 */
#include "application/notifications/NotificationsRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "domain/communication/exceptions/NotFound.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Application::Notifications {

using Domain::Matchmaking::InviteReceivedArgs;
using Domain::Notifications::NotificationType;

namespace {

const auto endPoint = QStringLiteral("/notifications");

struct UnreadCount {
    int unreadCount = 0;
    NORVANE_RECORD(UnreadCount, unreadCount)
};

int CountUnread(const std::vector<Domain::Notifications::Notification>& list)
{
    return static_cast<int>(std::count_if(list.begin(), list.end(), [](const auto& entry) { return !entry.read; }));
}

auto Is(const QString& id)
{
    return [id](const Domain::Notifications::Notification& entry) { return entry.id == id; };
}

}  // namespace

NotificationsRepository::NotificationsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                                 std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                                                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                                 std::shared_ptr<Base::Clock> clock)
    : http_(std::move(http)), sockets_(std::move(sockets)), lastWord_(std::move(clock))
{
    // Once the user's data are restored, what was fetched earlier is fetched again; before
    // anything was asked for, Load does nothing.
    Own(user->OnRestored().SafeSubscribe([this] { lastWord_.Renew([this] { return Load(); }).Forget(); }));
}

Base::Task<> NotificationsRepository::SubscribeForSocketEvents()
{
    const auto root = sockets_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    // Clearing after the wait, with no suspension before the new handlers are added, keeps a
    // repeated call from leaving two handlers for one event.
    events_.Clear();
    events_.Add(Domain::SocketService::On<Notification>(
        *root, Base::EnumUtils::EnumToString(Domain::SocketService::ServerEvents::Notification),
        [this](const Notification& notification) { Receive(notification); }));
    events_.Add(Domain::SocketService::On<InviteReceivedArgs>(
        *root, QStringLiteral("rinvrec"),
        [this](const InviteReceivedArgs& invitation) { invitations_.OnNext(invitation); }));
}

Base::Observable<Domain::GameSetup::Player::SimpleProfile> NotificationsRepository::FriendRequestAccepted() const
{
    return received_.AsObservable()
        .Where([](const Notification& entry) {
            // Entries without a sender profile are left out, since the next step gives out the
            // sender.
            return entry.notificationType == NotificationType::FriendRequestAccepted && entry.senderProfile;
        })
        .Select([](const Notification& entry) { return entry.Sender(); });
}

Base::Observable<int> NotificationsRepository::UnreadNotificationsCount()
{
    // Only the first call starts a request. The flag has to be set before it, because Load asks
    // for the count only when the flag is set. The caller gets the stream at once, with 0 in it
    // until an answer or an event changes that.
    if (!std::exchange(isCounted_, true))
        lastWord_.Renew([this] { return Load(); }).Forget();
    return unread_;
}

Base::Task<> NotificationsRepository::GetUnreadCount()
{
    const auto answer =
        co_await lastWord_.Ask([this] { return http_->Get<UnreadCount>(endPoint + QStringLiteral("/unread")); });
    unread_.OnNext(answer.unreadCount);
}

Base::Task<> NotificationsRepository::GetNotifications()
{
    auto list = co_await lastWord_.Ask([this] { return http_->Get<std::vector<Notification>>(endPoint); });
    // The last entry of the answer comes to the front, the end at which Receive adds new ones.
    std::reverse(list.begin(), list.end());
    // Set after the answer, so a failed request does not pass for a loaded list, and before
    // Publish, which then counts the whole list instead of adding a difference.
    isLoaded_ = true;
    Publish(std::move(list));
}

Base::Task<> NotificationsRepository::Load()
{
    // The whole list brings the unread count with it, so one request is enough here.
    if (isLoaded_)
        return GetNotifications();
    return isCounted_ ? GetUnreadCount() : Base::CompletedTask();
}

void NotificationsRepository::Publish(std::vector<Notification> list)
{
    const int unread = CountUnread(list);
    // Without the whole list the server's count is moved by the difference: with 5 from the server
    // and an empty list, a new unread entry gives 5 + 1 - 0 = 6, and deleting it gives 6 + 0 - 1 =
    // 5. The old list is needed for this, so list_ is changed afterwards.
    unread_.OnNext(isLoaded_ ? unread : unread_.Value() + unread - CountUnread(list_.Value()));
    list_.OnNext(std::move(list));
}

void NotificationsRepository::Receive(const Notification& notification)
{
    std::vector<Notification> list = list_.Value();
    if (std::any_of(list.begin(), list.end(), Is(notification.id)))
        return;  // sent twice
    lastWord_.OnChange();
    list.insert(list.begin(), notification);
    Publish(std::move(list));
    // Comes after Publish, so a subscriber to received_ already finds the entry in the list and in
    // the count.
    received_.OnNext(notification);
}

Base::Task<> NotificationsRepository::DeleteNotification(QString id)
{
    const BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("notificationId"), id}};
    try {
        co_await http_->Delete(endPoint, {}, fields);
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        // Not found means the entry is gone, which is what was wanted, so it is then removed here
        // too. Any other refusal leaves the list as it was.
        if (!Domain::Communication::Exceptions::IsNotFound(refusal))
            throw;  // else an earlier answer was lost
    }
    lastWord_.OnChange();
    std::vector<Notification> list = list_.Value();
    // An id that is not in the list publishes nothing.
    if (std::erase_if(list, Is(id)) > 0)
        Publish(std::move(list));
}

Base::Task<> NotificationsRepository::ReadAll(int timestamp)
{
    const BestHttp::BestHttpRepository::Fields fields{{QStringLiteral("timestamp"), QString::number(timestamp)}};
    try {
        co_await http_->Post(endPoint + QStringLiteral("/read"), {}, fields);
    } catch (const Base::ConnectionException&) {
        lastWord_.Renew([this] { return Load(); }).Forget();  // they may be read all the same
        throw;
    }
    lastWord_.OnChange();
    std::vector<Notification> list = list_.Value();
    // The bound is inclusive: with a timestamp of 100 an entry created at 100 becomes read, and
    // one created at 101 keeps its state. Entries already read stay so.
    for (Notification& entry : list)
        entry.read = entry.read || entry.createdAt <= timestamp;
    Publish(std::move(list));
}

}  // namespace Norvane::Application::Notifications
