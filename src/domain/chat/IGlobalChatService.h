#pragma once

#include "domain/chat/GlobalConversation.h"

namespace Norvane::Domain::Chat {

/// What all players talk about: the topics of the player's channel and their messages, as far as they are loaded. A
/// topic's cell stays the same for as long as it is there, and publishes every change.
class IGlobalChatService {
public:
    virtual ~IGlobalChatService() = default;

    /// In no certain order.
    virtual const Base::ReactiveCollection<GlobalConversationCell>& Conversations() const = 0;
    /// Null when there is no such topic.
    virtual GlobalConversationCell GetConversationById(const ConversationId& id) const = 0;
    virtual Base::Observable<int> UnreadGlobalConversationsAmount() const = 0;
    /// Before it leaves the list.
    virtual Base::Observable<ConversationId> ConversationDeleted() const = 0;
    /// The topics are loaded anew after a lost connection. The messages of open ones must be asked for again.
    virtual Base::Observable<Base::Unit> ReconnectedWithConversations() const = 0;

    /// Loads the topics of the player's channel anew. Ends when no later load is under way either.
    virtual Base::Task<> GetConversations() = 0;
    /// The topic with its newest messages. Fails when there is none any more.
    virtual Base::Task<GlobalConversationCell> GetGlobalConversation(ConversationId id) = 0;
    /// Loads the next page in that direction; a new direction begins at its own end of the topic, and replaces what was
    /// there. Answers whether it was the last page; fails when another request for the topic has come in between.
    virtual Base::Task<bool> GetMoreGlobalChatMessages(ConversationId id, SortType oldSortType, SortType sortType) = 0;

    /// Ends with the new topic's id.
    virtual Base::Task<ConversationId> CreateNewConversation(QString text) = 0;
    /// Both count as done when the server says that they have been done before.
    virtual Base::Task<> LikeConversation(ConversationId id) = 0;
    virtual Base::Task<> UnlikeConversation(ConversationId id) = 0;
    virtual Base::Task<> DeleteConversation(ConversationId id) = 0;

    /// The message is in the topic at once. Fails when the server has not taken it.
    virtual Base::Task<> SendTextMessage(ConversationId id, QString text) = 0;
    /// Its status tells what has become of it.
    virtual Base::Task<> ResendTextMessage(MessageCell message) = 0;
    virtual void SendMessageRead(const ConversationId& id) = 0;
    /// With its first message a topic is deleted.
    virtual Base::Task<> DeleteMessage(MessageId messageId, ConversationId id) = 0;
    virtual Base::Task<> ReportMessage(MessageId messageId, Core::UserId targetUserId) = 0;
    virtual Base::Task<> KickUserFromConversation(Core::UserId userId, ConversationId id) = 0;
};

}  // namespace Norvane::Domain::Chat
