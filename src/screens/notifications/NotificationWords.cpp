/*
 * Picks the localization key and its values for a notification by type, with donations worded by
 * the item that was given.
 */
#include "screens/notifications/NotificationWords.h"

namespace Norvane::UI::Notifications {

using Domain::Items::ItemType;
using Domain::Notifications::NotificationType;

namespace {

constexpr int day = 24 * 60 * 60;

NotificationWords OfDonation(const Domain::Notifications::Notification& donation, const QString& sender)
{
    const auto item = donation.Donation();
    // A missing amount is shown as 0.
    if (item && item->type == ItemType::ChipPack)
        return {QStringLiteral("DONATIONS/DONATION_RECEIVED_CHIP_PACK"), {sender, item->amount.value_or(0)}};
    // Whole days, rounded down: a lifetime of 604800 gives 7, 90000 gives 1, and a missing one
    // gives 0.
    if (item && item->type == ItemType::Vip)
        return {QStringLiteral("DONATIONS/DONATION_RECEIVED_VIP"), {sender, item->lifeTime.value_or(0) / day}};
    // No item, or one of another type, gives an empty key.
    return {};
}

}  // namespace

NotificationWords NotificationWords::Of(const Domain::Notifications::Notification& notification)
{
    const QString sender = notification.Sender().username.currentUsername;
    // The values must match the placeholders of their key in number and order.
    switch (notification.notificationType) {
    case NotificationType::FriendRequestSent:
        return {QStringLiteral("INBOX/FRIEND_REQUEST_SENT_DESCRIPTION"), {sender}};
    case NotificationType::FriendRequestAccepted:
        return {QStringLiteral("INBOX/FRIEND_REQUEST_ACCEPTED_DESCRIPTION"), {sender}};
    case NotificationType::LikeRecieved: return {QStringLiteral("INBOX/LIKE_SENT_DESCRIPTION"), {sender}};
    case NotificationType::GiftPackageRecieved: return OfDonation(notification, sender);
    case NotificationType::GiftPackageSent: return {QStringLiteral("DONATIONS/DONATION_SENT"), {}};
    case NotificationType::CashbackReady: return {QStringLiteral("INBOX/CASHBACK_READY"), {}};
    // A type without words is no error; it yields the same empty key.
    default: return {};
    }
}

}  // namespace Norvane::UI::Notifications
