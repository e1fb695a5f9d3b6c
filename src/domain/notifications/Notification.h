/*
 * Describes an inbox entry as it is exchanged as JSON, together with the types it can have. The
 * type decides how the untyped params are to be understood, so code should go through Sender and
 * Donation rather than read params itself. Both work out their answer from the entry's own fields
 * at each call and store nothing.
 */
#pragma once

#include "base/json/Json.h"
#include "domain/items/Item.h"
#include "domain/profile/SimpleProfileDto.h"

namespace Norvane::Domain::Notifications {

/// What the inbox tells of.
enum class NotificationType {
    UserLevelUp,
    AchievementCompleted,
    RefundUnclaimedPot,
    ItemPurchase,
    GameWon,
    TournamentWon,
    KnockoutTournamentWon,
    RefundTournament,
    // Together with FriendRequestAccepted, one of the two types for which Sender looks for a
    // username in the params.
    FriendRequestSent,
    FriendRequestAccepted,
    SocialPlatformFriendRegistered,
    SenderInviteAccepted,
    ReceiverInviteAccepted,
    InvitationLevelUp,
    // Not among the types that Donation looks into: for this one it returns nothing, whatever the
    // params hold.
    GiftSent,
    // Donation reads the product from the params for this type and for GiftPackageRecieved.
    GiftPackageSent,
    GiftPackageRecieved,
    LikeRecieved,
    PrivateChatMessage,
    GameInviteSent,
    RatingReceived,
    AntiChurnReceived,
    AdminBonusReceived,
    AccountMigrated,
    VipFrameUpdate,
    CloseFriendOnline,
    FirstLostGameBonus,
    AdminGiftReceived,
    PromoTournamentInviteSent,
    CashbackGenerated,
    // The one value whose two strings in the table below differ.
    CashbackReady
};
// Ties each value to its two strings. They are equal in every row but the last, where
// CashbackReady is paired with CashbackRewardAvailable, so that row must not be levelled to match
// the others. A value added to the enum needs a row here too.
NORVANE_ENUM(NotificationType, {NotificationType::UserLevelUp, "UserLevelUp", "UserLevelUp"},
             {NotificationType::AchievementCompleted, "AchievementCompleted", "AchievementCompleted"},
             {NotificationType::RefundUnclaimedPot, "RefundUnclaimedPot", "RefundUnclaimedPot"},
             {NotificationType::ItemPurchase, "ItemPurchase", "ItemPurchase"},
             {NotificationType::GameWon, "GameWon", "GameWon"},
             {NotificationType::TournamentWon, "TournamentWon", "TournamentWon"},
             {NotificationType::KnockoutTournamentWon, "KnockoutTournamentWon", "KnockoutTournamentWon"},
             {NotificationType::RefundTournament, "RefundTournament", "RefundTournament"},
             {NotificationType::FriendRequestSent, "FriendRequestSent", "FriendRequestSent"},
             {NotificationType::FriendRequestAccepted, "FriendRequestAccepted", "FriendRequestAccepted"},
             {NotificationType::SocialPlatformFriendRegistered, "SocialPlatformFriendRegistered",
              "SocialPlatformFriendRegistered"},
             {NotificationType::SenderInviteAccepted, "SenderInviteAccepted", "SenderInviteAccepted"},
             {NotificationType::ReceiverInviteAccepted, "ReceiverInviteAccepted", "ReceiverInviteAccepted"},
             {NotificationType::InvitationLevelUp, "InvitationLevelUp", "InvitationLevelUp"},
             {NotificationType::GiftSent, "GiftSent", "GiftSent"},
             {NotificationType::GiftPackageSent, "GiftPackageSent", "GiftPackageSent"},
             {NotificationType::GiftPackageRecieved, "GiftPackageRecieved", "GiftPackageRecieved"},
             {NotificationType::LikeRecieved, "LikeRecieved", "LikeRecieved"},
             {NotificationType::PrivateChatMessage, "PrivateChatMessage", "PrivateChatMessage"},
             {NotificationType::GameInviteSent, "GameInviteSent", "GameInviteSent"},
             {NotificationType::RatingReceived, "RatingReceived", "RatingReceived"},
             {NotificationType::AntiChurnReceived, "AntiChurnReceived", "AntiChurnReceived"},
             {NotificationType::AdminBonusReceived, "AdminBonusReceived", "AdminBonusReceived"},
             {NotificationType::AccountMigrated, "AccountMigrated", "AccountMigrated"},
             {NotificationType::VipFrameUpdate, "VipFrameUpdate", "VipFrameUpdate"},
             {NotificationType::CloseFriendOnline, "CloseFriendOnline", "CloseFriendOnline"},
             {NotificationType::FirstLostGameBonus, "FirstLostGameBonus", "FirstLostGameBonus"},
             {NotificationType::AdminGiftReceived, "AdminGiftReceived", "AdminGiftReceived"},
             {NotificationType::PromoTournamentInviteSent, "PromoTournamentInviteSent", "PromoTournamentInviteSent"},
             {NotificationType::CashbackGenerated, "CashbackGenerated", "CashbackGenerated"},
             {NotificationType::CashbackReady, "CashbackReady", "CashbackRewardAvailable"})

/// One entry of the inbox.
struct Notification {
    QString id;
    // An entry whose type is never set therefore looks like a level-up.
    NotificationType notificationType = NotificationType::UserLevelUp;
    bool read = false;
    // Kept as raw JSON because its shape differs by type; it is parsed only when Sender or
    // Donation asks, so a malformed value shows up there and not when the entry itself is built.
    Base::JsonValue params;  ///< what belongs to its type
    // The same unit and width as the timestamp that ReadAll of the repository takes.
    int createdAt = 0;       ///< Unix seconds
    // Used by Sender only when senderProfile is missing.
    QString senderId;
    // When present, Sender returns it converted and looks at neither senderId nor params.
    std::optional<Profile::SimpleProfileDto> senderProfile;
    NORVANE_RECORD(Notification, id, notificationType, read, params, createdAt, senderId, senderProfile)

    /// Who has caused it. Some know only his id, or his name.
    GameSetup::Player::SimpleProfile Sender() const;
    /// What the sender has given; nothing for a type without a gift.
    std::optional<Items::Item> Donation() const;
};

}  // namespace Norvane::Domain::Notifications
