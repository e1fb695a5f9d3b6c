#pragma once

#include "base/json/Record.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/chat/ChatIds.h"

#include <memory>
#include <optional>

namespace Norvane::Domain::Chat {

/// How far a message has come, as this client knows.
enum class MessageStatus {
    Sending,     ///< shown, and not yet answered by the server
    Resendable,  ///< the server has not taken it; for a while it can be sent again
    Sent,
    Failed,
    Deleted
};

enum class MessageType { Text, Kick };
NORVANE_ENUM(MessageType, {MessageType::Text, "Text", "text"}, {MessageType::Kick, "Kick", "kick"})

/// From which end pages are asked for.
enum class SortType { Ascending, Descending };
NORVANE_ENUM(SortType, {SortType::Ascending, "Ascending", "asc"}, {SortType::Descending, "Descending", "desc"})

struct MessageData {
    QString body;
    QString kickedUserId;  ///< who has been removed from the topic; null in a text message
    NORVANE_RECORD(MessageData, body, kickedUserId)
};

/// Something said in a topic or in a private conversation.
struct Message {
    MessageStatus status = MessageStatus::Sent;
    ConversationId conversationId{QUuid()};
    qint64 createdAt = 0;  ///< Unix milliseconds on the server's clock
    MessageData data;
    std::optional<MessageId> id;  ///< the server gives it
    Core::UserId senderId{QUuid()};
    Core::UserId receiverId = Administrators;  ///< of a private message
    MessageType type = MessageType::Text;
    bool isAdmin = false;  ///< written in a topic by an administrator

    void SetStatusToSent(const MessageId& sentId)
    {
        id = sentId;
        status = MessageStatus::Sent;
    }
    /// The other one of a private message.
    const Core::UserId& GetOtherUserId(const Core::UserId& currentUserId) const
    {
        return senderId == currentUserId ? receiverId : senderId;
    }
    bool IsUnsent() const { return status != MessageStatus::Sent && status != MessageStatus::Deleted; }
};

using GlobalMessage = Message;
using PrivateMessage = Message;

/// A message as all see it who show it: it publishes every change, and stays the same from the first try on.
using MessageCell = std::shared_ptr<Base::BehaviorSubject<Message>>;

}  // namespace Norvane::Domain::Chat
