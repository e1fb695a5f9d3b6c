#pragma once

#include "screens/social/SocialElementViewData.h"

namespace Norvane::UI::Chat {

/// The parts of the private list, from the top down.
enum class PrivateChatSection { Admin, Pinned, Unpinned };
NORVANE_ENUM(PrivateChatSection, {PrivateChatSection::Admin, "Admin", "admin"},
             {PrivateChatSection::Pinned, "Pinned", "pinned"}, {PrivateChatSection::Unpinned, "Unpinned", "unpinned"})

/// A private conversation in the list, with the other one's card.
struct PrivateChatRow {
    QString conversationId;
    QString otherUserId;                  ///< null when the server names nobody
    Social::SocialElementViewData other;  ///< nothing but his id until it is known
    PrivateChatSection section = PrivateChatSection::Unpinned;
    bool isAdmin = false;
    bool isPinned = false;
    bool isWaitingPinResponse = false;
    int unread = 0;
    QString lastMessage;
    qint64 lastMessageAt = 0;  ///< Unix milliseconds; 0 without one
    bool operator==(const PrivateChatRow&) const = default;
    NORVANE_RECORD(PrivateChatRow, conversationId, otherUserId, other, section, isAdmin, isPinned, isWaitingPinResponse,
                   unread, lastMessage, lastMessageAt)
};

}  // namespace Norvane::UI::Chat
