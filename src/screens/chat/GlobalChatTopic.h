#pragma once

#include "screens/social/SocialElementViewData.h"

namespace Norvane::UI::Chat {

/// A topic in the list, with the card of whoever has opened it.
struct GlobalChatTopic {
    QString conversationId;
    QString ownerId;
    Social::SocialElementViewData owner;  ///< empty until it is known
    bool isPinned = false;
    bool isMine = false;
    bool isFromHouse = false;
    QString text;
    qint64 createdAt = 0;
    int likes = 0;
    bool isLiked = false;
    int messagesCount = 0;
    int unread = 0;
    bool operator==(const GlobalChatTopic&) const = default;
    NORVANE_RECORD(GlobalChatTopic, conversationId, ownerId, owner, isPinned, isMine, isFromHouse, text, createdAt,
                   likes, isLiked, messagesCount, unread)
};

}  // namespace Norvane::UI::Chat
