#pragma once

#include "application/chat/MessageSending.h"
#include "domain/chat/IPrivateChatRepository.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/profile/ProfileChat.h"

#include <set>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Chat {

/// Holds the conversations that this client has loaded or met.
class PrivateChatService : public Domain::Chat::IPrivateChatService, public Base::Owner {
public:
    PrivateChatService(std::shared_ptr<Domain::Chat::IPrivateChatRepository> repository,
                       std::shared_ptr<Domain::Utils::TimeService> time,
                       std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                       std::shared_ptr<Domain::Config::IConfigRepository> config);

    Base::Task<> SubscribeForSocketEvents() override { return repository_->SubscribeForSocketEvents(); }
    Base::Observable<Base::Unit> Reconnected() const override { return reconnected_; }
    Base::Observable<int> UnreadPrivateConversationsAmount() const override { return unreadAmount_; }
    Base::Observable<Domain::Chat::PrivateMessage> MessageReceived() const override { return messageReceived_; }

    const Base::ReactiveCollection<Domain::Chat::PrivateConversationCell>& Conversations() const override
    {
        return conversations_;
    }
    Base::Task<> GetConversations() override;
    Base::Task<bool> GetMorePrivateChatList() override;
    Base::Task<Domain::Chat::PrivateConversationCell> GetConversationWithUser(
        Domain::Core::UserId otherUserId) override;
    Base::Task<bool> GetMorePrivateChatMessages(Domain::Chat::ConversationId conversationId) override;

    Base::Task<> SendTextMessage(Domain::Core::UserId receiverId, QString text) override;
    Base::Task<> ResendTextMessage(Domain::Chat::MessageCell message) override;
    void SendMessageRead(const Domain::Chat::ConversationId& conversationId,
                         const Domain::Chat::MessageId& messageId) override;
    Base::Task<> DeleteMessage(Domain::Chat::MessageId messageId, Domain::Chat::ConversationId conversationId) override;
    Base::Task<> DeleteConversation(Domain::Chat::ConversationId conversationId) override;
    Base::Task<> PinConversation(Domain::Chat::ConversationId conversationId) override;
    Base::Task<> UnpinConversation(Domain::Chat::ConversationId conversationId) override;

private:
    using Conversation = Domain::Chat::PrivateConversation;
    using ConversationCell = Domain::Chat::PrivateConversationCell;

    Domain::Core::UserId CurrentUserId() const;
    ConversationCell GetConversationById(const Domain::Chat::ConversationId& id) const;
    ConversationCell GetConversationOrCreate(const Domain::Core::UserId& otherUserId);
    /// Holds a conversation that the server's list has not told of.
    ConversationCell Begin(Conversation conversation);
    /// Takes what the server's list says of a conversation.
    void Receive(const Conversation& fromServer);
    void Publish(const ConversationCell& cell, Conversation conversation);
    /// Puts it in the list, where its newest message belongs.
    void Place(const ConversationCell& cell);
    /// Answers whether it was in the list.
    bool Unlist(const ConversationCell& cell);

    /// False when it is there already.
    bool AddMessage(const ConversationCell& cell, const Domain::Chat::PrivateMessage& message);
    void AddMessages(const ConversationCell& cell, const std::vector<Domain::Chat::PrivateMessage>& messages);
    /// What is held stays only if the page has it, or reaches back to it.
    void AddNewest(const ConversationCell& cell, const Domain::Chat::Page<Domain::Chat::PrivateMessage>& page);
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateMessage>> GetMessages(
        const Domain::Chat::ConversationId& id, std::optional<Domain::Chat::MessageId> last) const;

    std::set<Domain::Chat::ConversationId> UnreadOf(const Domain::Profile::ProfileChat& chat) const;
    void OnChatRecord(const Domain::Profile::ProfileChat& chat);
    void OnMessageReceived(const Domain::Chat::PrivateMessageReceived& received);
    void OnConnectionLost();
    void OnRestored();
    Base::Task<> Reload();
    Base::Task<> SetPinned(Domain::Chat::ConversationId id, bool isPinned);
    /// No answer is no refusal: the server may have the message all the same.
    Base::Task<> LookWhetherSent(Domain::Chat::MessageCell message);
    Base::Task<Domain::Chat::MessageId> Deliver(Domain::Chat::PrivateMessage message) const;

    std::shared_ptr<Domain::Chat::IPrivateChatRepository> repository_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    MessageSending sending_;

    Base::ReactiveCollection<ConversationCell> conversations_;
    std::map<Domain::Chat::ConversationId, ConversationCell> silent_;  ///< where nobody says anything, or not any more
    /// Those that the server's list has not brought since the connection stands, and whether they were read since then.
    std::map<Domain::Chat::ConversationId, bool> unconfirmed_;
    std::set<Domain::Chat::ConversationId> unread_;                              ///< held or not
    std::map<Domain::Chat::ConversationId, Domain::Chat::MessageId> readUntil_;  ///< by the player
    std::set<Domain::Chat::MessageId> deleted_;                  ///< what is on its way may still have them
    std::set<Domain::Chat::ConversationId> opened_;              ///< whose newest messages are all there
    std::map<Domain::Chat::ConversationId, qint64> wholeUntil_;  ///< the time from which on others may be missed
    int fullPages_ = 0;                                          ///< of the server's list
    int connection_ = 0;                                         ///< grows with every one

    Base::Subject<> reconnected_;
    Base::BehaviorSubject<int> unreadAmount_;
    Base::Subject<Domain::Chat::PrivateMessage> messageReceived_;
};

}  // namespace Norvane::Application::Chat
