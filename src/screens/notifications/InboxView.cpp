/*
 * Shows the player's notifications as a list and carries out his answers to them. Load fetches
 * them and then subscribes, so each new list runs through ShowList, which keeps the kinds that can
 * be drawn and marks the rest of the news as read. ShowEntries builds the rows from three sources:
 * the kept list, the liked users and the ids in busy_. An answer goes through Carry, which marks
 * its entry as busy, waits and draws the rows again.
 */
#include "screens/notifications/InboxView.h"

#include "base/injection/Scope.h"
#include "base/json/EnumUtils.h"
#include "base/log/Log.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/notifications/FriendRequestAnswers.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/social/likes/ILikesRepository.h"
#include "domain/utils/TimeService.h"
#include "screens/notifications/NotificationWords.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Notifications {

using Domain::Notifications::NotificationType;

namespace {

/// As the server and the layout call it.
QString NameOf(Domain::Notifications::NotificationType type)
{
    // The wire name wins over the member's name where there is one. A value without an entry gives
    // an empty string.
    for (const auto& name : EnumNames(type)) {
        if (name.value == type)
            return QString::fromLatin1(name.wire ? name.wire : name.member);
    }
    return {};
}

bool IsShown(NotificationType type)
{
    // A new type stays out of the inbox, with a warning in the log, until it is added here; it
    // also needs its words in NotificationWords::Of.
    switch (type) {
    case NotificationType::FriendRequestSent:
    case NotificationType::FriendRequestAccepted:
    case NotificationType::GiftPackageSent:
    case NotificationType::GiftPackageRecieved:
    case NotificationType::LikeRecieved:
    case NotificationType::CashbackReady: return true;
    default: return false;
    }
}

}  // namespace

void InboxView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    inbox_ = scope.Resolve<Domain::Notifications::INotificationsRepository>();
    answers_ = scope.Resolve<Domain::Notifications::FriendRequestAnswers>();
    tooltips_ = scope.Resolve<Domain::Notifications::ITooltipNotificationService>();
    likes_ = scope.Resolve<Domain::Social::Likes::ILikesRepository>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
}

Base::Task<> InboxView::Load()
{
    // A local, so the hold lasts until Load ends, by either way out.
    const Base::Hold wait(*this, ShowLoading());
    if (const bool isThere = co_await OrToast(inbox_->GetNotifications()); !isThere) {
        Exit();
        co_return;
    }
    // Subscribed only after the fetch has succeeded, so isEmpty is not set from a list that has
    // yet to be loaded.
    Own(inbox_->NotificationsList().SafeSubscribe([this](const auto& list) { ShowList(list); }));
    tooltips_->ConsumeNotification(Domain::Notifications::TooltipNotificationType::NEW_NOTIFICATION(), true);
}

void InboxView::ShowList(const std::vector<Notification>& list)
{
    list_.clear();
    for (const Notification& entry : list) {
        if (IsShown(entry.notificationType))
            list_.push_back(entry);
        else
            Base::Log::Warning(QStringLiteral("This notification type is not handled: ") +
                               NameOf(entry.notificationType));
    }
    ShowEntries();
    // Goes over the whole list, not just the entries shown, so an unread one of an unhandled type
    // is marked as read too. With one read at 100 and one unread at 250, ReadAll gets 250.
    int newest = 0;
    bool isAllRead = true;
    for (const Notification& entry : list) {
        newest = std::max(newest, entry.createdAt);
        isAllRead = isAllRead && entry.read;
    }
    // An empty list counts as all read and sends nothing. The check also keeps a list that comes
    // back fully read from causing another request.
    if (!isAllRead)
        ReadAll(newest).Forget();
}

Base::Task<> InboxView::ReadAll(int timestamp)
{
    // A failure is only logged; the player can use the inbox without it.
    try {
        co_await inbox_->ReadAll(timestamp);
    } catch (const Base::Exception& error) {
        Base::Log::Error(QStringLiteral("Could not read notifications.. Something went wrong: ") + error.Message());
    }
}

void InboxView::ShowEntries()
{
    const std::vector<QString>& liked = likes_->GetLikedUsers();
    std::vector<InboxEntry> entries;
    for (const Notification& notification : list_) {
        const auto sender = notification.Sender();
        const NotificationWords words = NotificationWords::Of(notification);
        entries.push_back({notification.id, NameOf(notification.notificationType),
                           Domain::Utils::TimeService::UnixTimeStampToDateTime(notification.createdAt)
                               .toString(QStringLiteral("dd/MM/yyyy")),
                           words.key, words.values, sender.id, sender.username.currentUsername, sender.avatar,
                           sender.level, sender.online, sender.vip.GetExpireAt(),
                           std::find(liked.begin(), liked.end(), sender.id) != liked.end(),
                           busy_.contains(notification.id)});
    }
    // Rows are matched by id alone, so one whose busy or liked state has changed still counts as
    // the same row.
    Widgets::Assign(entries_, entries, [](const auto& one, const auto& other) { return one.id == other.id; });
    SetIsEmpty(entries.empty());
}

// ---- answers

Base::Task<> InboxView::Carry(QString id, Answer answer)
{
    const auto entry = std::find_if(list_.begin(), list_.end(), [&id](const auto& other) { return other.id == id; });
    // An unknown id is ignored. The insertion fails when the id is already there, so one entry can
    // have only one answer under way, whichever button is tapped.
    if (entry == list_.end() || !busy_.insert(id).second)
        co_return;
    // A copy, because a new list may refill list_ during the wait and leave the iterator dangling.
    const Notification notification = *entry;
    ShowEntries();
    co_await OrToast((this->*answer)(notification));
    // Released whatever OrToast yields, so an entry that is still in the list can be tapped again
    // after a failure.
    busy_.erase(id);
    ShowEntries();
}

// The four answers differ only in the member function handed to Carry, which does the lookup and
// the locking.
void InboxView::Accept(const QString& id) { Carry(id, &InboxView::AcceptRequest).Forget(); }
void InboxView::Decline(const QString& id) { Carry(id, &InboxView::DeclineRequest).Forget(); }
void InboxView::LikeBack(const QString& id) { Carry(id, &InboxView::LikeSender).Forget(); }
void InboxView::Delete(const QString& id) { Carry(id, &InboxView::DeleteEntry).Forget(); }

Base::Task<> InboxView::AcceptRequest(Notification request) { return answers_->Accept(request); }
Base::Task<> InboxView::DeclineRequest(Notification request) { return answers_->Decline(request); }
Base::Task<> InboxView::DeleteEntry(Notification entry) { return inbox_->DeleteNotification(entry.id); }

Base::Task<> InboxView::LikeSender(Notification like)
{
    // Only a DomainException is passed over, and the entry is then deleted as after a successful
    // like. Any other exception skips the deletion and reaches Carry.
    try {
        co_await likes_->LikeAccount(like.Sender().id);
    } catch (const Domain::Core::Exceptions::DomainException&) {
        // he has been liked today
    }
    co_await inbox_->DeleteNotification(like.id);
}

void InboxView::GoToCashback() { navigator_->GoToCashback().Forget(); }

}  // namespace Norvane::UI::Notifications

#include "moc_InboxView.cpp"
