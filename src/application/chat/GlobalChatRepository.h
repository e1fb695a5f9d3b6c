/*
 * Declares the repository through which the global chat's service sends requests and hears news.
 * Answers come back as tasks, while news comes through subjects that the socket listeners feed, so
 * the two can arrive in any order and the caller has to reconcile them. GetGlobalChatList comes
 * first: it sets up the namespace on which all news and the read marks depend. The other requests
 * go over HTTP alone and work without it.
 */
#pragma once

#include "base/time/Clock.h"
#include "domain/chat/IGlobalChatRepository.h"
#include "domain/socketservice/ISocketNamespace.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::PersistentData {
class ChatsPersistentRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
class ISocketStatus;
}  // namespace Norvane::Domain::SocketService

namespace Norvane::Application::Chat {

/// The global chat over HTTP, and its news over the namespace of the player's channel. Each load of the topics moves
/// the namespace to the channel that he is in by then.
class GlobalChatRepository : public Domain::Chat::IGlobalChatRepository, public Base::Owner {
public:
    using ConversationId = Domain::Chat::ConversationId;
    using GlobalConversation = Domain::Chat::GlobalConversation;
    using GlobalMessage = Domain::Chat::GlobalMessage;
    using GlobalMessageDeleted = Domain::Chat::GlobalMessageDeleted;
    using MessageId = Domain::Chat::MessageId;

    // The repository shares ownership of all that it is given. The types are only declared above,
    // so the source file has to include their headers.
    GlobalChatRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                         std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                         std::shared_ptr<Domain::SocketService::ISocketStatus> line,
                         std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats,
                         std::shared_ptr<Domain::Localization::ILocalizationService> localization,
                         std::shared_ptr<Domain::Config::IConfigRepository> config, std::shared_ptr<Base::Clock> clock);

    // These six hand out the private subjects as observables, so that others can listen but not
    // send.
    Base::Observable<GlobalMessage> MessageReceived() const override { return messageReceived_; }
    Base::Observable<GlobalMessageDeleted> MessageDeleted() const override { return messageDeleted_; }
    Base::Observable<GlobalConversation> ConversationReceived() const override { return conversationReceived_; }
    Base::Observable<ConversationId> ConversationDeleted() const override { return conversationDeleted_; }
    Base::Observable<Base::Unit> ConnectionLost() const override { return connectionLost_; }
    Base::Observable<Base::Unit> Reconnected() const override { return reconnected_; }

    Base::Task<std::vector<GlobalConversation>> GetGlobalChatList() override;
    // An absent lastMessageId asks for a page from the start of the chosen order. The service
    // passes an id to go on from there.
    Base::Task<Domain::Chat::Page<GlobalMessage>> GetGlobalChatMessages(ConversationId conversationId,
                                                                        std::optional<MessageId> lastMessageId,
                                                                        int page, int pageCount,
                                                                        Domain::Chat::SortType sort) override;
    Base::Task<Domain::Chat::CreateNewGlobalConversationResponse> CreateNewConversation(
        Domain::Chat::CreateNewGlobalConversationRequest request) override;
    // Throws even if the server says that it was liked already, after storing the like; the caller
    // has to tell that refusal from the others.
    Base::Task<> LikeConversation(ConversationId conversationId) override;
    Base::Task<> UnlikeConversation(ConversationId conversationId) override;
    Base::Task<> DeleteConversation(ConversationId conversationId) override;
    Base::Task<MessageId> SendMessage(ConversationId conversationId, Domain::Chat::MessageData data, qint64 timestamp,
                                      Domain::Chat::MessageType type) override;
    // No task is returned, so the caller does not learn whether the mark went out.
    void SendMessageRead(const ConversationId& conversationId) override;
    Base::Task<> DeleteMessage(MessageId messageId) override;
    Base::Task<> ReportMessage(MessageId messageId, Domain::Core::UserId targetUserId) override;
    Base::Task<> KickUserFromConversation(Domain::Core::UserId userId, ConversationId conversationId) override;

private:
    /// The one that the player has chosen, as long as it is served; else his language's.
    QString ChooseChannel();
    // Finishes when the namespace is ready. For the channel in use it can be called again without
    // harm to the listeners.
    Base::Task<> SubscribeForSocketEvents(const QString& channel);
    // Needs namespace_ to be set.
    void Listen();
    /// The server may close the channel alone; nothing else brings it back then.
    void OnDisconnected();

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    std::shared_ptr<Domain::SocketService::ISocketStatus> line_;
    std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Base::Clock> clock_;
    // Null before the first load and while one channel is being given up for another, hence the
    // check in SendMessageRead.
    Domain::SocketService::SocketNamespacePtr namespace_;
    // Belongs to the current namespace_ and is cleared whenever that is replaced.
    Base::CompositeDisposable listeners_;
    // The timer for one attempt to connect again. It is disposed of when the channel changes, or
    // it would act on the wrong namespace.
    Base::Disposable reopening_;
    // Waits for the connect that follows a loss; this is what feeds reconnected_.
    Base::Disposable returning_;

    // Plain subjects keep no past values: what is sent before someone subscribes is lost to him.
    // The service therefore subscribes in its constructor, before it loads anything.
    Base::Subject<GlobalMessage> messageReceived_;
    Base::Subject<GlobalMessageDeleted> messageDeleted_;
    Base::Subject<GlobalConversation> conversationReceived_;
    Base::Subject<ConversationId> conversationDeleted_;
    Base::Subject<> connectionLost_;
    Base::Subject<> reconnected_;
};

}  // namespace Norvane::Application::Chat
