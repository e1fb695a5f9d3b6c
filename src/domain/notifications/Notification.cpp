/*
 * Works out who caused an inbox entry and which gift it carries, reading the loosely typed params
 * only for the types known to hold such details. Unreadable params are logged and replaced by an
 * empty value, so one bad entry does not stop the caller.
 */
#include "domain/notifications/Notification.h"

#include "base/json/Serialization.h"

namespace Norvane::Domain::Notifications {

namespace {

struct Product {
    Items::Item item;
    NORVANE_RECORD(Product, item)
};

struct DonationData {
    std::optional<Product> productV5;
    NORVANE_RECORD(DonationData, productV5)
};

struct FriendRequestData {
    QString username;
    NORVANE_RECORD(FriendRequestData, username)
};

/// Params that cannot be read are none.
template <class T>
T Read(const Base::JsonValue& params)
{
    try {
        return Base::FromJson<T>(params);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a notification's details cannot be read: ") + error.Message());
        return {};
    }
}

}  // namespace

GameSetup::Player::SimpleProfile Notification::Sender() const
{
    // A delivered profile wins; the id and the params are used only without one.
    if (senderProfile)
        return senderProfile->ToEntity();
    GameSetup::Player::SimpleProfile sender;
    sender.id = senderId;
    const bool isFriendRequest = notificationType == NotificationType::FriendRequestSent ||
                                 notificationType == NotificationType::FriendRequestAccepted;
    // For other types the name stays unset, and the caller gets just the id.
    if (isFriendRequest)
        sender.username.currentUsername = Read<FriendRequestData>(params).username;
    return sender;
}

std::optional<Items::Item> Notification::Donation() const
{
    if (notificationType != NotificationType::GiftPackageSent &&
        notificationType != NotificationType::GiftPackageRecieved)
        return {};
    const auto donation = Read<DonationData>(params);
    // Also the outcome when Read has failed, since a default DonationData holds no product.
    if (!donation.productV5)
        return {};
    return donation.productV5->item;
}

}  // namespace Norvane::Domain::Notifications
