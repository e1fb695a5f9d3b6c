#pragma once

#include "base/json/Record.h"

#include <QString>

#include <vector>

namespace Norvane::Domain::Profile {

/// A topic of the global chat that the player takes part in.
struct ProfileChatGlobalConversation {
    QString channel;
    QString conversationId;
    NORVANE_RECORD(ProfileChatGlobalConversation, channel, conversationId)
};

/// Whom a private conversation is with.
struct ProfileChatUser {
    QString id;
    bool isAdmin = false;
    NORVANE_RECORD(ProfileChatUser, id, isAdmin)
};

/// The conversations that the player is in.
struct ProfileChat {
    std::vector<ProfileChatGlobalConversation> GlobalConversations;
    std::vector<ProfileChatUser> UnreadPrivateConversations;

    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("globalConversations", &ProfileChat::GlobalConversations);
        visit("unreadPrivateConversations", &ProfileChat::UnreadPrivateConversations);
    }
};

/// Whether the player may write in the global chat.
struct GlobalFeedMuted {
    bool isMuted = false;
    qint64 expiresAt = 0;  ///< Unix seconds
    QString visibleReason;
    NORVANE_RECORD(GlobalFeedMuted, isMuted, expiresAt, visibleReason)
};

}  // namespace Norvane::Domain::Profile
