#pragma once

#include "application/chat/MessageSending.h"
#include "application/utils/LastWord.h"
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

    /// All that is known of a conversation.
    struct Talk {
        ConversationCell cell;                             ///< null when it is not held
        bool isUnreadOnServer = false;                     ///< as the player's data say; what is held knows better
        bool isDeleted = false;                            ///< the player's data may still name it
        std::optional<Domain::Chat::MessageId> readUntil;  ///< until the server's list shows that it knows
        int repeatedAt = 0;                                ///< the server's count at which that was last repeated
        int repetitions = 0;
        std::optional<qint64> missingSince = 0;  ///< the time from which on messages are missing, if any can be

        bool IsUnread() const { return cell ? cell->Value().HasUnreadMessages() : isUnreadOnServer; }
    };

    Domain::Core::UserId CurrentUserId() const;
    ConversationCell GetConversationOrCreate(const Domain::Core::UserId& otherUserId);
    /// From now on it is held. If there is more in it that is unread, the server's list tells how much.
    ConversationCell Hold(const Conversation& conversation);
    /// Takes what the server's list says of a conversation.
    void Receive(const Conversation& fromServer);
    /// As the server counts, but for what the player has read: a receipt that it seems not to know is repeated.
    int CountUnreadIn(const Conversation& fromServer);
    int CountUnreadSince(const Domain::Chat::MessageId& read, const Domain::Chat::MessageList& messages) const;
    void SendReceipt(const Talk& talk);
    template <class Change>
    void Update(ConversationCell cell, Change change);
    void CountUnread();
    /// Puts it in the list, where its newest message belongs.
    void Place(const ConversationCell& cell);
    void Unlist(const ConversationCell& cell);
    /// One of the server's list has gone, or down, and the later ones have moved up.
    void AskForLastPageAgain() { fullPages_ = std::max(0, fullPages_ - 1); }

    /// False when it is there already.
    bool AddMessage(const ConversationCell& cell, const Domain::Chat::PrivateMessage& message);
    void AddMessages(const ConversationCell& cell, const std::vector<Domain::Chat::PrivateMessage>& messages);
    /// What was held when the page was asked for stays only if the page has it, or reaches back to it.
    void AddNewest(const ConversationCell& cell, const Domain::Chat::Page<Domain::Chat::PrivateMessage>& page,
                   const std::vector<Domain::Chat::MessageCell>& heldBefore);
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateMessage>> GetMessages(
        const Domain::Chat::ConversationId& id, std::optional<Domain::Chat::MessageId> last) const;

    void OnChatRecord(const Domain::Profile::ProfileChat& chat);
    void OnMessageReceived(const Domain::Chat::PrivateMessageReceived& received);
    void OnConnectionLost();
    void RepeatReceipts();
    void OnRestored();
    void Reload();
    /// At least the first page of the server's list.
    Base::Task<> LoadUntilCounted();
    /// When it has been quiet for a while.
    void ReloadLater();
    Base::Task<> SetPinned(Domain::Chat::ConversationId id, bool isPinned);
    /// No answer is no refusal: the server may have the message all the same.
    Base::Task<> LookWhetherSent(Domain::Chat::MessageCell message);
    Base::Task<Domain::Chat::MessageId> Deliver(Domain::Chat::PrivateMessage message) const;

    std::shared_ptr<Domain::Chat::IPrivateChatRepository> repository_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Config::IConfigRepository> config_;
    MessageSending sending_;

    std::map<Domain::Chat::ConversationId, Talk> talks_;
    Base::ReactiveCollection<ConversationCell> conversations_;  ///< those in which somebody says something
    std::set<Domain::Chat::MessageId> deleted_;                 ///< what is on its way may still have them
    int fullPages_ = 0;                                         ///< of the server's list
    std::set<Domain::Chat::ConversationId> uncounted_;          ///< held, but what is unread in them is not known yet
    Utils::LastWord lastWord_;                                  ///< of the list
    Utils::LastWord lastWordInTalks_;                           ///< of the newest messages
    qint64 listedAt_ = 0;  ///< the time of the server's last list; 0 until the first one on this connection
    Base::Disposable nextReload_;

    Base::Subject<> reconnected_;
    Base::BehaviorSubject<int> unreadAmount_;
    Base::Subject<Domain::Chat::PrivateMessage> messageReceived_;
};

}  // namespace Norvane::Application::Chat
