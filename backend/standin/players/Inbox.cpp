#include "standin/players/Inbox.h"

#include "domain/profile/SimpleProfileDto.h"
#include "standin/players/Kept.h"

#include <QUuid>

namespace Norvane::Standin {

namespace {

constexpr std::size_t capacity = 100;

Kept<std::vector<Notification>> Entries(Accounts& accounts) { return {accounts, QStringLiteral("notifications")}; }

Base::Json CardOf(const Account& account, bool isOnline)
{
    const auto& profile = account.profile;
    return Base::WriteJson(Domain::Profile::SimpleProfileDto{account.id, profile.username, profile.vip, profile.level,
                                                             profile.avatar, isOnline});
}

}  // namespace

std::vector<Notification> Inbox::Of(const Account& account) const { return Entries(accounts_).Of(account); }

void Inbox::Keep(Account& account, const std::vector<Notification>& notifications) const
{
    Entries(accounts_).Keep(account, notifications);
}

void Inbox::Notify(Account& receiver, const QString& type, const Account* sender, const Base::JsonValue& params,
                   qint64 nowSeconds) const
{
    Notification notification;
    notification.id = QUuid::createUuid().toString(QUuid::WithoutBraces);
    notification.notificationType = type;
    notification.params = params;
    notification.createdAt = static_cast<int>(nowSeconds);
    if (sender) {
        notification.senderId = sender->id;
        notification.senderProfile = CardOf(*sender, isOnline_(*sender));
    }
    std::vector<Notification> notifications = Of(receiver);
    if (notifications.size() == capacity)
        notifications.erase(notifications.begin());
    notifications.push_back(notification);
    Keep(receiver, notifications);
    root_->Send(receiver.id, QStringLiteral("notification-v2"), Base::ToJson(notification));
    told.OnNext({receiver, type, sender, params});
}

Base::Json Inbox::OfGift(const Domain::Items::Item& gift)
{
    const Base::Json item{{"item", Base::WriteJson(gift)}};
    return {{"productV5", item}, {"item", item}, {"itemId", gift.id.toStdString()}};
}

}  // namespace Norvane::Standin
