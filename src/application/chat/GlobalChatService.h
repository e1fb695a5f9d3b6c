#pragma once

#include "application/chat/MessageSending.h"
#include "application/utils/LastWord.h"
#include "base/reactive/ReactiveProperty.h"
#include "domain/chat/IGlobalChatRepository.h"
#include "domain/chat/IGlobalChatService.h"

#include <set>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::PersistentData {
class ChatsPersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Chat {

class GlobalChatService : public Domain::Chat::IGlobalChatService, public Base::Owner {
public:
    using ConversationId = Domain::Chat::ConversationId;
    using GlobalConversation = Domain::Chat::GlobalConversation;
    using GlobalConversationCell = Domain::Chat::GlobalConversationCell;
    using Message = Domain::Chat::Message;
    using MessageCell = Domain::Chat::MessageCell;
    using MessageId = Domain::Chat::MessageId;
    using SortType = Domain::Chat::SortType;

    GlobalChatService(std::shared_ptr<Domain::Chat::IGlobalChatRepository> repository,
                      std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                      std::shared_ptr<Domain::Config::IConfigRepository> config,
                      std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats,
                      std::shared_ptr<Domain::Utils::TimeService> time);

    const Base::ReactiveCollection<GlobalConversationCell>& Conversations() const override { return conversations_; }
    GlobalConversationCell GetConversationById(const ConversationId& id) const override;
    Base::Observable<int> UnreadGlobalConversationsAmount() const override { return unread_; }
    Base::Observable<ConversationId> ConversationDeleted() const override { return conversationDeleted_; }
    Base::Observable<Base::Unit> ReconnectedWithConversations() const override { return reconnectedWithConversations_; }

    Base::Task<> GetConversations() override;
    Base::Task<GlobalConversationCell> GetGlobalConversation(ConversationId id) override;
    Base::Task<bool> GetMoreGlobalChatMessages(ConversationId id, SortType oldSortType, SortType sortType) override;

    Base::Task<ConversationId> CreateNewConversation(QString text) override;
    Base::Task<> LikeConversation(ConversationId id) override;
    Base::Task<> UnlikeConversation(ConversationId id) override;
    Base::Task<> DeleteConversation(ConversationId id) override;

    Base::Task<> SendTextMessage(ConversationId id, QString text) override;
    Base::Task<> ResendTextMessage(MessageCell message) override;
    void SendMessageRead(const ConversationId& id) override;
    Base::Task<> DeleteMessage(MessageId messageId, ConversationId id) override;
    Base::Task<> ReportMessage(MessageId messageId, Domain::Core::UserId targetUserId) override;
    Base::Task<> KickUserFromConversation(Domain::Core::UserId userId, ConversationId id) override;

private:
    using MessageList = Domain::Chat::MessageList;

    /// Which part of a topic its message list is. It has no gaps, and begins or ends where the topic does.
    struct Window {
        bool isLoaded = false;                ///< a page has come, and nothing was missed since
        qint64 wholeUntil = 0;                ///< the time from which on something may have been missed
        bool reachesEnd = true;               ///< new messages follow the last one here
        std::optional<MessageId> lastOfPage;  ///< where the next page begins when it does not
        std::vector<MessageCell> later;       ///< what has come or was written beyond the end
        int request = 0;                      ///< answers to an earlier one are of no use
    };

    QString Channel() const;

    /// No answer is no refusal: everybody may be reading the new topic.
    Base::Task<ConversationId> FindCreated(Domain::Chat::CreateNewGlobalConversationRequest request);
    /// After a lost connection, or when it is not known what the numbers count.
    void Renew();
    Base::Task<> Reload();
    /// When nobody has spoken for a while, or after a minute: a list waits for no silence, but its numbers may miss
    /// what was just said.
    void CountLater();
    void Take(const GlobalConversation& topic, bool isWhole);
    /// The server may not have heard what the player has read: then it is told again.
    int UnreadOf(const GlobalConversation& fromServer);
    void Remove(const GlobalConversationCell& topic);
    template <class Condition>
    void RemoveWhere(Condition condition);
    template <class Change>
    void Update(const GlobalConversationCell& topic, Change change);

    Base::Task<> CountLike(ConversationId id, Base::Task<> request, int change);

    std::shared_ptr<Window> WindowOf(const ConversationId& id);
    /// Its messages from the oldest on.
    void TakePage(Window& window, MessageList& messages, const std::vector<Message>& page, SortType sortType,
                  bool isFirst, bool isLast);
    void File(MessageList& messages, const Message& message);
    bool Holds(const GlobalConversation& topic, const std::optional<MessageId>& id);
    /// Answers whether it is new.
    bool Add(const GlobalConversation& topic, const MessageCell& message);
    /// The pages that are there, and those on their way, may lack what is said without a connection.
    void MissMessages();

    Base::Task<MessageId> Deliver(Message message);
    void OnMessageReceived(const Message& message);
    void OnMessageDeleted(const ConversationId& id, const MessageId& messageId);
    void Count(const GlobalConversationCell& topic, const Message& message);
    void AddKicked(const GlobalConversationCell& topic, const QString& userId);
    /// The player is told only of topics in which he takes part.
    bool IsSubscribedToConversation(const ConversationId& id) const;

    std::shared_ptr<Domain::Chat::IGlobalChatRepository> repository_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    std::shared_ptr<Domain::PersistentData::ChatsPersistentRepository> chats_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    MessageSending sending_;
    Utils::LastWord topicsWord_;
    Utils::LastWord pagesWord_;  ///< what is said joins a page; only a lost connection overtakes it

    Base::ReactiveCollection<GlobalConversationCell> conversations_;
    std::map<ConversationId, std::shared_ptr<Window>> windows_;
    std::set<ConversationId> subscribedConversations_;
    std::map<ConversationId, int> readMessages_;  ///< how many there were when the player read them
    bool isAskedFor_ = false;
    int said_ = 0;  ///< messages of which the server has told
    Base::Disposable nextCount_;
    Base::Milliseconds countBefore_{0};
    qint64 listedAt_ = 0;  ///< the topics' numbers may count whatever was written until then

    Base::ReactiveProperty<int> unread_;  ///< topics, not messages
    Base::Subject<ConversationId> conversationDeleted_;
    Base::Subject<> reconnectedWithConversations_;
};

}  // namespace Norvane::Application::Chat
