#pragma once

#include "domain/chat/PrivateConversation.h"

namespace Norvane::Domain::Chat {

/// What the player and others say to each other, one to one. Whoever shows it follows the cells and lists given here.
class IPrivateChatService {
public:
    virtual ~IPrivateChatService() = default;

    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    /// The connection is back. Whoever shows a conversation asks for it anew: its newest messages may be missing.
    virtual Base::Observable<Base::Unit> Reconnected() const = 0;
    virtual Base::Observable<int> UnreadPrivateConversationsAmount() const = 0;
    virtual Base::Observable<PrivateMessage> MessageReceived() const = 0;

    /// The list, newest talk first, once its first page is there. It stays the same one.
    virtual const Base::ReactiveCollection<PrivateConversationCell>& Conversations() const = 0;
    virtual Base::Task<> GetConversations() = 0;
    /// Loads the next page; true when there are no more.
    virtual Base::Task<bool> GetMorePrivateChatList() = 0;
    /// With its newest messages. One that nobody has begun is not in the list until somebody says something.
    virtual Base::Task<PrivateConversationCell> GetConversationWithUser(Core::UserId otherUserId) = 0;
    /// Loads a page of older messages; true when there are no more.
    virtual Base::Task<bool> GetMorePrivateChatMessages(ConversationId conversationId) = 0;

    /// The message is in its conversation at once. Fails when the server has not taken it.
    virtual Base::Task<> SendTextMessage(Core::UserId receiverId, QString text) = 0;
    /// The message's status tells how it went.
    virtual Base::Task<> ResendTextMessage(MessageCell message) = 0;
    /// Everything up to the message has been read.
    virtual void SendMessageRead(const ConversationId& conversationId, const MessageId& messageId) = 0;
    virtual Base::Task<> DeleteMessage(MessageId messageId, ConversationId conversationId) = 0;
    virtual Base::Task<> DeleteConversation(ConversationId conversationId) = 0;
    virtual Base::Task<> PinConversation(ConversationId conversationId) = 0;
    virtual Base::Task<> UnpinConversation(ConversationId conversationId) = 0;
};

}  // namespace Norvane::Domain::Chat
