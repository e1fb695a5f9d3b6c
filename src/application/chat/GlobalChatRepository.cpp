/*
 * Carries the global chat's requests over HTTP and turns what the socket namespace tells into
 * observables. Loading the topics chooses the channel, waits until that channel's namespace is
 * ready and then asks for the list, so that the listeners are in place before the answer comes.
 * Answers are read into small records, which become domain values before they leave. The current
 * namespace, its listeners and the two subscriptions for its return are shared state, given up
 * together when the channel changes.
 */
#include "application/chat/GlobalChatRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/chat/MessageRecords.h"
#include "domain/communication/exceptions/AlreadyDone.h"
#include "domain/config/IConfigRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/persistentdata/ChatsPersistentRepository.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/ISocketStatus.h"
#include "domain/socketservice/SocketRecords.h"

namespace Norvane::Application::Chat {

using namespace Domain::Chat;
using Domain::Communication::Exceptions::IsAlreadyDone;
using Domain::Core::UserId;

namespace {

constexpr int namespaceTimeoutMs = 30000;
constexpr Base::Milliseconds untilReopening{3000};

struct GlobalConversationDto {
    QString channel;
    qint64 createdAt = 0;
    int displayOrder = 0;
    // Kept as raw JSON, so that a null can be told from a message before ToEntity reads it.
    Base::JsonValue firstMsg;
    QString id;
    bool isLocked = false;
    std::vector<QString> kicked;
    int likes = 0;
    int messagesCount = 0;
    QString ownerId;
    int unread = 0;
    NORVANE_RECORD(GlobalConversationDto, channel, createdAt, displayOrder, firstMsg, id, isLocked, kicked, likes,
                   messagesCount, ownerId, unread)

    GlobalConversation ToEntity() const
    {
        CheckTime(createdAt);
        // The one message goes through the reader that pages use, as a list of one or of none. If
        // it is null, or the reader gives no entry for it, the topic is still built, with an
        // absent firstMsg.
        const auto opening = ReadPage<MessageDto>(firstMsg.IsNull() ? std::vector<Base::JsonValue>()
                                                                    : std::vector<Base::JsonValue>{firstMsg});
        return {.channel = channel,
                .createdAt = createdAt,
                .displayOrder = displayOrder,
                .firstMsg = opening.entries.empty() ? std::nullopt : std::optional(opening.entries.front()),
                .id = ConversationId(id),
                .isLocked = isLocked,
                .kicked = kicked,
                .likes = likes,
                .messagesCount = messagesCount,
                .ownerId = ownerId,
                .unread = unread};
    }
};

struct GlobalConversationsResponseDto {
    // The answer is read with raw entries first; ReadPage turns them into topics in a second step.
    std::vector<Base::JsonValue> conversations;
    NORVANE_RECORD(GlobalConversationsResponseDto, conversations)
};

struct GlobalMessageDeletedDto {
    QString conversationId;
    QString messageId;
    NORVANE_RECORD(GlobalMessageDeletedDto, conversationId, messageId)
};

struct CreateNewGlobalConversationResponseDto {
    QString conversationId;
    QString messageId;
    NORVANE_RECORD(CreateNewGlobalConversationResponseDto, conversationId, messageId)
};

struct ReportMessageRequest {
    QString objectId;
    QString targetUserId;
    NORVANE_RECORD(ReportMessageRequest, objectId, targetUserId)
};

// The conversation comes first here, while KickUserFromConversation takes the user first. Both
// fields are strings, so values given in the wrong order would still compile.
struct KickUserFromConversationRequest {
    QString conversationId;
    QString userId;
    NORVANE_RECORD(KickUserFromConversationRequest, conversationId, userId)
};

// The action brings its own slash at the end: "like/" and an id of 42 give /chat/global/like/42,
// while an empty action gives /chat/global/42.
QString PathOf(const char* action, const Domain::Core::Id& id)
{
    return QStringLiteral("/chat/global/") + QLatin1StringView(action) + id.ToString();
}

}  // namespace

// Opens no connection yet: namespace_ stays null until the topics are loaded for the first time.
GlobalChatRepository::GlobalChatRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                           std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                                           std::shared_ptr<Domain::SocketService::ISocketStatus> line,
                                           std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats,
                                           std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                                           std::shared_ptr<Domain::Config::IConfigRepository> config,
                                           std::shared_ptr<Base::Clock> clock)
    : http_(std::move(http)),
      sockets_(std::move(sockets)),
      line_(std::move(line)),
      chats_(std::move(chats)),
      localization_(std::move(localization)),
      config_(std::move(config)),
      clock_(std::move(clock))
{
}

// ---- the channel's namespace

QString GlobalChatRepository::ChooseChannel()
{
    const std::vector<QString>& served = config_->Social().chat.publicChat.channels;
    const auto isServed = [&served](const QString& channel) {
        return std::find(served.begin(), served.end(), channel) != served.end();
    };
    QString channel = chats_->Data().Channel.Value();
    // A stored channel is kept if it is served, or if the configuration names no channels at all.
    // With en and de served, a stored fr is given up: a player whose language is de gets de, and
    // one whose language is it gets en, the first in the list.
    if (channel.isEmpty() || (!served.empty() && !isServed(channel))) {
        channel = localization_->CurrentLocale().LanguageIso2Letter;
        if (!isServed(channel) && !served.empty())
            channel = served.front();
        // Stored at once, because the service compares its topics with the stored channel and not
        // with a returned one.
        chats_->Data().Channel = channel;
    }
    return channel;
}

Base::Task<> GlobalChatRepository::SubscribeForSocketEvents(const QString& channel)
{
    const QString name = QStringLiteral("/public-chat-") + channel;
    // Listeners and both subscriptions go before Destroy, so that closing the old channel on
    // purpose is not reported as a lost connection. namespace_ is already null when Destroy runs,
    // so whatever that sets off finds no half-closed namespace here.
    if (namespace_ && namespace_->Name() != name) {
        listeners_.Clear();
        reopening_.Dispose();
        returning_.Dispose();
        std::exchange(namespace_, nullptr)->Destroy();
    }
    const auto nsp = sockets_->CreateNamespace(name, namespaceTimeoutMs, true);
    // If the namespace in use is handed back, its listeners stay as they are. Adding them once
    // more would announce every message twice.
    if (nsp != namespace_) {
        listeners_.Clear();
        namespace_ = nsp;
        Listen();
    }
    return nsp->Initialized();  // whoever waits does not hold it: he is let go when another channel is chosen
}

void GlobalChatRepository::Listen()
{
    using Domain::SocketService::On;
    // Listen works on namespace_, so it has to run after that is set, and once for each namespace.
    // listeners_ collects the subscriptions so that they can be dropped in one step.
    listeners_.Add(namespace_->On(QStringLiteral("disconnect"), [this](const auto&) { OnDisconnected(); }));
    listeners_.Add(On<MessageDto>(*namespace_, QStringLiteral("chat.pub.msg"),
                                  [this](const MessageDto& message) { messageReceived_.OnNext(message.ToEntity()); }));
    listeners_.Add(On<GlobalMessageDeletedDto>(
        *namespace_, QStringLiteral("chat.pub.msg.del"), [this](const GlobalMessageDeletedDto& deleted) {
            messageDeleted_.OnNext({ConversationId(deleted.conversationId), MessageId(deleted.messageId)});
        }));
    listeners_.Add(On<GlobalConversationDto>(
        *namespace_, QStringLiteral("chat.pub.conv"),
        [this](const GlobalConversationDto& topic) { conversationReceived_.OnNext(topic.ToEntity()); }));
    // The payload is the bare id here, not a record as for a deleted message.
    listeners_.Add(On<QString>(*namespace_, QStringLiteral("chat.pub.conv.del"),
                               [this](const QString& id) { conversationDeleted_.OnNext(ConversationId(id)); }));
}

void GlobalChatRepository::OnDisconnected()
{
    // Told first, so that the service marks its pages as incomplete before a return can be
    // reported.
    connectionLost_.OnNext();
    // Subscribed before the timer below can call Connect, so that the return is noticed whoever
    // brings it about.
    returning_ = namespace_->OnConnect().SafeSubscribe([this] { reconnected_.OnNext(); });
    // If the line itself is down after the three seconds, no attempt is made here, and returning_
    // goes on waiting for the connect.
    reopening_ = clock_->After(untilReopening, [this] {
        if (line_->IsConnected())
            namespace_->Connect();
    });
}

// ---- topics

Base::Task<std::vector<GlobalConversation>> GlobalChatRepository::GetGlobalChatList()
{
    // Held in a local, so that the namespace and the query name the same channel even if the
    // stored one changes during the wait.
    const QString channel = ChooseChannel();
    // If this wait fails, the list is not asked for at all.
    co_await SubscribeForSocketEvents(channel);
    const BestHttp::BestHttpRepository::Fields query{{QStringLiteral("channel"), channel}};
    const auto answer =
        co_await http_->GetWithQueryParams<GlobalConversationsResponseDto>(QStringLiteral("/chat/global/"), {}, query);
    co_return ReadPage<GlobalConversationDto>(answer.conversations).entries;
}

Base::Task<CreateNewGlobalConversationResponse> GlobalChatRepository::CreateNewConversation(
    CreateNewGlobalConversationRequest request)
{
    const auto answer = co_await http_->PostRawData<CreateNewGlobalConversationResponseDto>(
        QStringLiteral("/chat/global"), {}, request);
    const CreateNewGlobalConversationResponse created{ConversationId(answer.conversationId),
                                                      MessageId(answer.messageId)};
    co_return created;
}

Base::Task<> GlobalChatRepository::LikeConversation(ConversationId conversationId)
{
    try {
        co_await http_->Post(PathOf("like/", conversationId));
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        // A like that the server has already counted is a like all the same, so the stored data is
        // brought into line with it. The refusal is still thrown on: CountLike in the service
        // needs it to know that the number must not go up again.
        if (IsAlreadyDone(refusal))
            chats_->LikeConversation(conversationId.ToString());
        throw;
    }
    chats_->LikeConversation(conversationId.ToString());
}

Base::Task<> GlobalChatRepository::UnlikeConversation(ConversationId conversationId)
{
    try {
        co_await http_->Post(PathOf("unlike/", conversationId));
    } catch (const Domain::Core::Exceptions::DomainException& refusal) {
        // The same as for a like: the stored data follows the server, and the caller still hears
        // that nothing was changed now.
        if (IsAlreadyDone(refusal))
            chats_->UnlikeConversation(conversationId.ToString());
        throw;
    }
    chats_->UnlikeConversation(conversationId.ToString());
}

Base::Task<> GlobalChatRepository::DeleteConversation(ConversationId conversationId)
{
    // Nothing held on this side changes. The service drops the topic when the deletion is
    // announced, or when a later list no longer contains it.
    return http_->Delete(PathOf("", conversationId));
}

Base::Task<> GlobalChatRepository::KickUserFromConversation(UserId userId, ConversationId conversationId)
{
    const KickUserFromConversationRequest request{conversationId.ToString(), userId.ToString()};
    return http_->PostRawData(QStringLiteral("/chat/global/kick"), {}, request);
}

// ---- messages

Base::Task<Page<GlobalMessage>> GlobalChatRepository::GetGlobalChatMessages(ConversationId conversationId,
                                                                            std::optional<MessageId> lastMessageId,
                                                                            int page, int pageCount, SortType sort)
{
    // This reads from the same path that SendMessage posts to. No order is imposed on the entries
    // here; the service sorts them itself.
    const auto answer = co_await http_->GetWithQueryParams<MessagesResponseDto>(
        PathOf("", conversationId), {}, MessagesQuery(lastMessageId, page, pageCount, sort));
    co_return ReadPage<MessageDto>(answer.messages);
}

Base::Task<MessageId> GlobalChatRepository::SendMessage(ConversationId conversationId, MessageData data,
                                                        qint64 timestamp, MessageType type)
{
    // The timestamp is the caller's and is not taken anew here, because the service uses it to
    // recognise its own unsent message when that turns up in a page.
    const MessageSendRequestDto request{data, timestamp, type};
    const auto answer = co_await http_->PostRawData<MessageSendResponseDto>(PathOf("", conversationId), {}, request);
    co_return MessageId(answer.messageId);
}

void GlobalChatRepository::SendMessageRead(const ConversationId& conversationId)
{
    // Without a connection the mark is dropped, not queued. The service remembers what was read
    // and sends the mark again when a list still counts it as unread.
    if (namespace_ && namespace_->IsConnected())
        Domain::SocketService::Emit(*namespace_, QStringLiteral("chat.pub.read"), conversationId.ToString());
}

Base::Task<> GlobalChatRepository::DeleteMessage(MessageId messageId) { return http_->Delete(PathOf("m/", messageId)); }

Base::Task<> GlobalChatRepository::ReportMessage(MessageId messageId, UserId targetUserId)
{
    // Here objectId is the message, and targetUserId is the user named in the report.
    const ReportMessageRequest request{messageId.ToString(), targetUserId.ToString()};
    return http_->PostRawData(QStringLiteral("/feedback/chatReport"), {}, request);
}

}  // namespace Norvane::Application::Chat
