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
    FriendRequestSent,
    FriendRequestAccepted,
    SocialPlatformFriendRegistered,
    SenderInviteAccepted,
    ReceiverInviteAccepted,
    InvitationLevelUp,
    GiftSent,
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
    CashbackReady
};
NORVANE_ENUM(
    NotificationType, {NotificationType::UserLevelUp, "UserLevelUp"},
    {NotificationType::AchievementCompleted, "AchievementCompleted"},
    {NotificationType::RefundUnclaimedPot, "RefundUnclaimedPot"}, {NotificationType::ItemPurchase, "ItemPurchase"},
    {NotificationType::GameWon, "GameWon"}, {NotificationType::TournamentWon, "TournamentWon"},
    {NotificationType::KnockoutTournamentWon, "KnockoutTournamentWon"},
    {NotificationType::RefundTournament, "RefundTournament"},
    {NotificationType::FriendRequestSent, "FriendRequestSent"},
    {NotificationType::FriendRequestAccepted, "FriendRequestAccepted"},
    {NotificationType::SocialPlatformFriendRegistered, "SocialPlatformFriendRegistered"},
    {NotificationType::SenderInviteAccepted, "SenderInviteAccepted"},
    {NotificationType::ReceiverInviteAccepted, "ReceiverInviteAccepted"},
    {NotificationType::InvitationLevelUp, "InvitationLevelUp"}, {NotificationType::GiftSent, "GiftSent"},
    {NotificationType::GiftPackageSent, "GiftPackageSent"},
    {NotificationType::GiftPackageRecieved, "GiftPackageRecieved"}, {NotificationType::LikeRecieved, "LikeRecieved"},
    {NotificationType::PrivateChatMessage, "PrivateChatMessage"}, {NotificationType::GameInviteSent, "GameInviteSent"},
    {NotificationType::RatingReceived, "RatingReceived"}, {NotificationType::AntiChurnReceived, "AntiChurnReceived"},
    {NotificationType::AdminBonusReceived, "AdminBonusReceived"},
    {NotificationType::AccountMigrated, "AccountMigrated"}, {NotificationType::VipFrameUpdate, "VipFrameUpdate"},
    {NotificationType::CloseFriendOnline, "CloseFriendOnline"},
    {NotificationType::FirstLostGameBonus, "FirstLostGameBonus"},
    {NotificationType::AdminGiftReceived, "AdminGiftReceived"},
    {NotificationType::PromoTournamentInviteSent, "PromoTournamentInviteSent"},
    {NotificationType::CashbackGenerated, "CashbackGenerated"},
    {NotificationType::CashbackReady, "CashbackReady", "CashbackRewardAvailable"})

/// One entry of the inbox.
struct Notification {
    QString id;
    NotificationType notificationType = NotificationType::UserLevelUp;
    bool read = false;
    Base::JsonValue params;  ///< what belongs to its type
    int createdAt = 0;       ///< Unix seconds
    QString senderId;
    std::optional<Profile::SimpleProfileDto> senderProfile;
    NORVANE_RECORD(Notification, id, notificationType, read, params, createdAt, senderId, senderProfile)

    /// Who has caused it. Some know only his id, or his name.
    GameSetup::Player::SimpleProfile Sender() const;
    /// What the sender has given; nothing for a type without a gift.
    std::optional<Items::Item> Donation() const;
};

}  // namespace Norvane::Domain::Notifications
