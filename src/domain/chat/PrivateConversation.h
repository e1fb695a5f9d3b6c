#pragma once

#include "domain/chat/MessageList.h"

namespace Norvane::Domain::Chat {

/// The id of what two players say to each other, whichever of them comes first. The conversation with the
/// administrators has the player's own.
ConversationId GenerateConversationId(const Core::UserId& one, const Core::UserId& other);

/// What the player and another one say to each other, or he and the administrators.
struct PrivateConversation {
    ConversationId id{QUuid()};
    std::vector<Core::UserId> users;
    qint64 createdAt = 0;
    bool isAdmin = false;
    int unread = 0;
    bool isPinned = false;
    bool isMuted = false;
    std::shared_ptr<MessageList> messages = std::make_shared<MessageList>();
    bool isWaitingPinResponse = false;

    bool HasUnreadMessages() const { return unread > 0; }
    /// Nobody when the server names none but the player.
    std::optional<Core::UserId> GetOtherUserId(const Core::UserId& currentUserId) const;
};

/// A conversation as all see it who show it.
using PrivateConversationCell = std::shared_ptr<Base::BehaviorSubject<PrivateConversation>>;

}  // namespace Norvane::Domain::Chat
