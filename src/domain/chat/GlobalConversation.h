#pragma once

#include "domain/chat/MessageList.h"

namespace Norvane::Domain::Chat {

/// A topic of the global chat.
struct GlobalConversation {
    QString channel;  ///< its language, such as "en"
    qint64 createdAt = 0;
    int displayOrder = 0;
    std::optional<GlobalMessage> firstMsg;  ///< what the topic is about
    ConversationId id{QUuid()};
    bool isLocked = false;        ///< takes no new messages
    std::vector<QString> kicked;  ///< who may not write here any more
    int likes = 0;
    int messagesCount = 0;
    QString ownerId;
    int unread = 0;
    std::shared_ptr<MessageList> messages = std::make_shared<MessageList>();

    /// Kept on top by the server.
    bool IsSticky() const { return displayOrder > 0; }
    bool HasUnreadMessages() const { return unread > 0; }
};

/// A topic as all see it who show it.
using GlobalConversationCell = std::shared_ptr<Base::BehaviorSubject<GlobalConversation>>;

}  // namespace Norvane::Domain::Chat
