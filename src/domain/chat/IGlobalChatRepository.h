#pragma once

#include "domain/chat/GlobalConversation.h"
#include "domain/chat/Page.h"

namespace Norvane::Domain::Chat {

struct GlobalMessageDeleted {
    ConversationId conversationId;
    MessageId messageId;
};

struct CreateNewGlobalConversationRequest {
    QString channel;
    MessageData data;  ///< the opening message
    int displayOrder = 0;
    qint64 timestamp = 0;
    MessageType type = MessageType::Text;
    NORVANE_RECORD(CreateNewGlobalConversationRequest, channel, data, displayOrder, timestamp, type)
};

struct CreateNewGlobalConversationResponse {
    ConversationId conversationId;
    MessageId messageId;  ///< of the opening message
};

/// The server's side of the global chat.
class IGlobalChatRepository {
public:
    virtual ~IGlobalChatRepository() = default;

    virtual Base::Observable<GlobalMessage> MessageReceived() const = 0;
    virtual Base::Observable<GlobalMessageDeleted> MessageDeleted() const = 0;
    virtual Base::Observable<GlobalConversation> ConversationReceived() const = 0;
    virtual Base::Observable<ConversationId> ConversationDeleted() const = 0;
    virtual Base::Observable<Base::Unit> ConnectionLost() const = 0;
    virtual Base::Observable<Base::Unit> Reconnected() const = 0;

    virtual Base::Task<std::vector<GlobalConversation>> GetGlobalChatList() = 0;
    /// The pages begin beyond the last message, or at the end of the topic.
    virtual Base::Task<Page<GlobalMessage>> GetGlobalChatMessages(ConversationId conversationId,
                                                                  std::optional<MessageId> lastMessageId, int page,
                                                                  int pageCount, SortType sort) = 0;
    virtual Base::Task<CreateNewGlobalConversationResponse> CreateNewConversation(
        CreateNewGlobalConversationRequest request) = 0;
    virtual Base::Task<> LikeConversation(ConversationId conversationId) = 0;
    virtual Base::Task<> UnlikeConversation(ConversationId conversationId) = 0;
    virtual Base::Task<> DeleteConversation(ConversationId conversationId) = 0;
    /// Ends with the id that the server has given the message.
    virtual Base::Task<MessageId> SendMessage(ConversationId conversationId, MessageData data, qint64 timestamp,
                                              MessageType type) = 0;
    /// Tells that all of it has been read. Without a connection nothing is sent, nor later: there may be more by then.
    virtual void SendMessageRead(const ConversationId& conversationId) = 0;
    virtual Base::Task<> DeleteMessage(MessageId messageId) = 0;
    virtual Base::Task<> ReportMessage(MessageId messageId, Core::UserId targetUserId) = 0;
    virtual Base::Task<> KickUserFromConversation(Core::UserId userId, ConversationId conversationId) = 0;
};

}  // namespace Norvane::Domain::Chat
