/*
 * Describes the player's settings in the form the server exchanges them: language and country,
 * consents, and push switches. The two larger parts are optional, so one type serves both for the
 * full settings and for an update that carries a single part.
 */
#pragma once

#include "base/json/Record.h"

#include <QString>

#include <optional>

namespace Norvane::Domain::Profile {

/// Consents; one that is not set has no value.
struct PrivacySettings {
    // Three states: agreed, refused, and not answered. Testing only whether there is a value would
    // take a refusal for consent.
    std::optional<bool> marketing;
    std::optional<bool> profiling;
    std::optional<bool> targeting;
    std::optional<bool> termsPrivacy;
    NORVANE_RECORD(PrivacySettings, marketing, profiling, targeting, termsPrivacy)
};

/// One switch for each kind of push message that the server sends.
struct PushNotificationSettings {
    // The switches start as on, so a kind of message is off only where that was set explicitly.
    bool likesReceived = true;
    bool giftSent = true;
    bool privateChatMessage = true;
    bool privateChatImageMessage = true;
    bool privateChatVoiceMessage = true;
    bool privateChatEmojiMessage = true;
    bool privateChatGameRoomMessage = true;
    bool adminChatMessage = true;
    bool friendRequestSent = true;
    bool gameInviteSent = true;
    bool adminBonusReceived = true;
    bool closeFriendOnline = true;
    bool firstLostGameBonus = true;
    bool tournamentInviteSent = true;
    bool promoTournamentInviteSen = true;

    // The JSON keys are listed by hand because they differ from the member names: likesReceived
    // goes under "LikeRecieved". The keys are what the other side matches, so keep their spelling
    // when a member is renamed. A new switch needs a line here as well, or it is neither read nor
    // written.
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        using Self = PushNotificationSettings;
        visit("LikeRecieved", &Self::likesReceived);
        visit("GiftSent", &Self::giftSent);
        visit("PrivateChatMessage", &Self::privateChatMessage);
        visit("PrivateChatImageMessage", &Self::privateChatImageMessage);
        visit("PrivateChatVoiceMessage", &Self::privateChatVoiceMessage);
        visit("PrivateChatEmojiMessage", &Self::privateChatEmojiMessage);
        visit("PrivateChatGameRoomMessage", &Self::privateChatGameRoomMessage);
        visit("AdminChatMessage", &Self::adminChatMessage);
        visit("FriendRequestSent", &Self::friendRequestSent);
        visit("GameInviteSent", &Self::gameInviteSent);
        visit("AdminBonusReceived", &Self::adminBonusReceived);
        visit("CloseFriendOnline", &Self::closeFriendOnline);
        visit("FirstLostGameBonus", &Self::firstLostGameBonus);
        visit("TournamentInviteSent", &Self::tournamentInviteSent);
        visit("PromoTournamentInviteSent", &Self::promoTournamentInviteSen);
    }
};

/// The player's settings on the server. A partial update leaves the other parts without a value.
struct Settings {
    QString country;
    QString lang;
    std::optional<PrivacySettings> privacy;
    // Leave this without a value when the switches are not part of the update; a default object
    // would say that they are all on.
    std::optional<PushNotificationSettings> pushNotificationsSettings;
    NORVANE_RECORD(Settings, country, lang, privacy, pushNotificationsSettings)
};

}  // namespace Norvane::Domain::Profile
