#pragma once

#include "domain/chat/Page.h"
#include "domain/chat/PrivateConversation.h"

namespace Norvane::Domain::Chat {

/// A private message that has just been written, with what its conversation is to the player.
struct PrivateMessageReceived {
    PrivateMessage message;
    bool isAdmin = false;
    bool isConversationMuted = false;
    bool isPinned = false;
};

/// The server's side of the private chat.
class IPrivateChatRepository {
public:
    virtual ~IPrivateChatRepository() = default;

    virtual Base::Observable<Base::Unit> ConnectionLost() const = 0;
    virtual Base::Observable<Base::Unit> Reconnected() const = 0;
    virtual Base::Observable<PrivateMessageReceived> MessageReceived() const = 0;
    /// Follows the server's events from now on.
    virtual Base::Task<> SubscribeForSocketEvents() = 0;

    virtual Base::Task<Page<PrivateConversation>> GetPrivateChatList(int page, int pageCount, SortType sort) = 0;
    /// The pages begin beyond the last message, or at the end of the conversation.
    virtual Base::Task<Page<PrivateMessage>> GetPrivateChatMessages(ConversationId conversationId,
                                                                    std::optional<MessageId> lastMessageId, int page,
                                                                    int pageCount, SortType sort) = 0;
    virtual Base::Task<Page<PrivateMessage>> GetAdminChatMessages(std::optional<MessageId> lastMessageId, int page,
                                                                  int pageCount, SortType sort) = 0;
    /// Both end with the id that the server has given the message.
    virtual Base::Task<MessageId> SendMessage(Core::UserId userId, MessageData data, qint64 timestamp,
                                              MessageType type) = 0;
    virtual Base::Task<MessageId> SendAdminMessage(MessageData data, qint64 timestamp, MessageType type) = 0;
    virtual void SendMessageRead(const MessageId& messageId, bool isAdmin) = 0;
    virtual Base::Task<> DeleteConversation(ConversationId conversationId) = 0;
    virtual Base::Task<> DeleteMessage(MessageId messageId) = 0;
    /// Pinned with 1, unpinned with 0.
    virtual Base::Task<> PinConversation(ConversationId conversationId, int displayOrder) = 0;
};

}  // namespace Norvane::Domain::Chat
