/*
 * Carries private conversations, and the one with the administrators, between the server and the
 * chat. Lists, messages and changes go over HTTP; new messages and read marks go over a socket
 * namespace that SubscribeForSocketEvents opens and keeps in root_. The public methods for players
 * and for administrators differ only in their path and share GetMessages and Send. What arrives is
 * read into records first and then converted to the chat's own types, and socket events are passed
 * on through subjects.
 */
#include "application/chat/PrivateChatRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/chat/MessageRecords.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Application::Chat {

using namespace Domain::Chat;

namespace {

struct PrivateConversationDto {
    QString id;
    std::vector<QString> users;
    qint64 createdAt = 0;
    bool isAdmin = false;
    int unread = 0;
    int displayOrder = 0;
    bool isMuted = false;
    std::optional<MessageDto> lastMsg;
    NORVANE_RECORD(PrivateConversationDto, id, users, createdAt, isAdmin, unread, displayOrder, isMuted, lastMsg)

    PrivateConversation ToEntity() const
    {
        PrivateConversation conversation;
        conversation.id = ConversationId(id);
        for (const QString& user : users)
            conversation.users.push_back(Domain::Core::UserId(user));
        conversation.createdAt = createdAt;
        conversation.isAdmin = isAdmin;
        conversation.unread = unread;
        // The server knows an order, the chat only whether there is one: 0 means not pinned, 1 and
        // 3 both mean pinned.
        conversation.isPinned = displayOrder > 0;
        conversation.isMuted = isMuted;
        // The last message is the only one known at first, and there may be none. If it cannot be
        // converted, the error leaves this method and ReadPage skips the whole conversation.
        if (lastMsg)
            conversation.messages->File(lastMsg->ToEntity());
        return conversation;
    }
};

struct PrivateConversationsResponseDto {
    // Entries stay raw JSON so that ReadPage can convert them one at a time; typed ones would let
    // a single bad entry fail the whole list.
    std::vector<Base::JsonValue> conversations;
    NORVANE_RECORD(PrivateConversationsResponseDto, conversations)
};

// A message that also carries the state of its conversation, so a listener learns of muting and
// pinning without loading the list.
struct PrivateMessageReceivedDto : MessageDto {
    bool isConversationMuted = false;
    int conversationDisplayOrder = 0;
    NORVANE_RECORD_OF(MessageDto, PrivateMessageReceivedDto, isConversationMuted, conversationDisplayOrder)
};

struct PrivateMessageReadRequestDto {
    QString lastMessageId;
    bool isAdmin = false;
    NORVANE_RECORD(PrivateMessageReadRequestDto, lastMessageId, isAdmin)
};

struct ConversationPinRequestDto {
    int displayOrder = 0;
    NORVANE_RECORD(ConversationPinRequestDto, displayOrder)
};

// Takes the common base of ids because both a conversation's and a user's are put here: messages
// are read by conversation, but sent to a user.
QString PathOf(const Domain::Core::Id& id) { return QStringLiteral("/chat/private/") + id.ToString(); }

const QString administratorsPath = QStringLiteral("/chat/private/admin");

}  // namespace

PrivateChatRepository::PrivateChatRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                             std::shared_ptr<Domain::SocketService::ISocketService> sockets)
    : repository_(std::move(repository)), sockets_(std::move(sockets))
{
}

Base::Task<> PrivateChatRepository::SubscribeForSocketEvents()
{
    // Set before the wait, so SendMessageRead already finds a namespace while this one is still
    // being initialized.
    root_ = sockets_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root_->Initialized();
    // Subscriptions of an earlier call go before new ones are added; otherwise both would stay and
    // messages could be passed on twice.
    socketEvents_.Clear();
    const auto onMessage = [this](const PrivateMessageReceivedDto& received) {
        messageReceived_.OnNext({.message = received.ToEntity(),
                                 .isAdmin = received.isAdmin,
                                 .isConversationMuted = received.isConversationMuted,
                                 .isPinned = received.conversationDisplayOrder > 0});
    };
    // Both events have the same form and share one handler; the isAdmin flag in the record, not
    // the event's name, tells listeners which kind came.
    for (const auto& event : {QStringLiteral("chat.prv.msg"), QStringLiteral("chat.admin.msg")})
        socketEvents_.Add(Domain::SocketService::On<PrivateMessageReceivedDto>(*root_, event, onMessage));
    socketEvents_.Add(root_->OnConnectionLost().SafeSubscribe([this] { connectionLost_.OnNext(); }));
    socketEvents_.Add(root_->OnReconnect().SafeSubscribe([this] { reconnected_.OnNext(); }));
}

Base::Task<Page<PrivateConversation>> PrivateChatRepository::GetPrivateChatList(int page, int pageCount, SortType sort)
{
    // No last message id is given, so the list is paged by number alone.
    const auto response = co_await repository_->GetWithQueryParams<PrivateConversationsResponseDto>(
        QStringLiteral("/chat/private/"), {}, MessagesQuery({}, page, pageCount, sort));
    co_return ReadPage<PrivateConversationDto>(response.conversations);
}

Base::Task<Page<PrivateMessage>> PrivateChatRepository::GetPrivateChatMessages(ConversationId conversationId,
                                                                               std::optional<MessageId> lastMessageId,
                                                                               int page, int pageCount, SortType sort)
{
    return GetMessages(PathOf(conversationId), lastMessageId, page, pageCount, sort);
}

Base::Task<Page<PrivateMessage>> PrivateChatRepository::GetAdminChatMessages(std::optional<MessageId> lastMessageId,
                                                                             int page, int pageCount, SortType sort)
{
    return GetMessages(administratorsPath, lastMessageId, page, pageCount, sort);
}

// The path is taken by value because the coroutine may outlive the caller's temporary string.
Base::Task<Page<PrivateMessage>> PrivateChatRepository::GetMessages(QString endPoint,
                                                                    std::optional<MessageId> lastMessageId, int page,
                                                                    int pageCount, SortType sort)
{
    const auto response = co_await repository_->GetWithQueryParams<MessagesResponseDto>(
        endPoint, {}, MessagesQuery(lastMessageId, page, pageCount, sort));
    // If one of 20 messages is unreadable, the page has 19 entries but received stays 20, so it
    // does not look like a shorter page. A failed request, however, reaches the caller as an
    // error.
    co_return ReadPage<MessageDto>(response.messages);
}

Base::Task<MessageId> PrivateChatRepository::SendMessage(Domain::Core::UserId userId, MessageData data,
                                                         qint64 timestamp, MessageType type)
{
    // Addressed by the other user's id, so no conversation has to be known before the first
    // message.
    return Send(PathOf(userId), std::move(data), timestamp, type);
}

Base::Task<MessageId> PrivateChatRepository::SendAdminMessage(MessageData data, qint64 timestamp, MessageType type)
{
    return Send(administratorsPath, std::move(data), timestamp, type);
}

Base::Task<MessageId> PrivateChatRepository::Send(QString endPoint, MessageData data, qint64 timestamp,
                                                  MessageType type)
{
    const MessageSendRequestDto request{std::move(data), timestamp, type};
    const auto response = co_await repository_->PostRawData<MessageSendResponseDto>(endPoint, {}, request);
    // The id given by the server is all that is returned; the caller has to put it on the message
    // it already holds.
    co_return MessageId(response.messageId);
}

void PrivateChatRepository::SendMessageRead(const MessageId& messageId, bool isAdmin)
{
    // Before SubscribeForSocketEvents has run there is no namespace, and the read mark is silently
    // dropped rather than kept for later.
    if (root_)
        Domain::SocketService::Emit(*root_, QStringLiteral("chat.prv.read"),
                                    PrivateMessageReadRequestDto{messageId.ToString(), isAdmin});
}

Base::Task<> PrivateChatRepository::DeleteConversation(ConversationId conversationId)
{
    return repository_->Delete(PathOf(conversationId));
}

Base::Task<> PrivateChatRepository::DeleteMessage(MessageId messageId)
{
    // The message id is enough here; the path names no conversation.
    return repository_->Delete(QStringLiteral("/chat/private/m/") + messageId.ToString());
}

Base::Task<> PrivateChatRepository::PinConversation(ConversationId conversationId, int displayOrder)
{
    // The order is sent as given. Since conversations are read as pinned only above 0, a caller
    // unpins by passing 0.
    const ConversationPinRequestDto request{displayOrder};
    return repository_->PostRawData(QStringLiteral("/chat/private/pin/") + conversationId.ToString(), {}, request);
}

}  // namespace Norvane::Application::Chat
