/*
 * Puts one chat interface over two sources that the constructor is given, a BestHttpRepository and
 * a socket service. What a caller asks for comes back as a task, while what happens unasked goes
 * through three subjects, which the getters hand out as observables so that only this class can
 * publish. PrivateChatService subscribes to those in its constructor and makes the paged requests
 * as they are needed.
 */
#pragma once

#include "base/reactive/Subject.h"
#include "base/task/Owner.h"
#include "domain/chat/IPrivateChatRepository.h"

namespace Norvane::Application::BestHttp {
// A name is enough here, since a shared_ptr member needs no complete type. Code that calls into
// the class has to include its header.
class BestHttpRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketNamespace;
class ISocketService;
}  // namespace Norvane::Domain::SocketService

namespace Norvane::Application::Chat {

class PrivateChatRepository : public Domain::Chat::IPrivateChatRepository, public Base::Owner {
public:
    PrivateChatRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                          std::shared_ptr<Domain::SocketService::ISocketService> sockets);

    Base::Observable<Base::Unit> ConnectionLost() const override { return connectionLost_; }
    Base::Observable<Base::Unit> Reconnected() const override { return reconnected_; }
    Base::Observable<Domain::Chat::PrivateMessageReceived> MessageReceived() const override { return messageReceived_; }
    Base::Task<> SubscribeForSocketEvents() override;

    // PrivateChatService counts pages from 0 and asks for one at a time.
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateConversation>> GetPrivateChatList(
        int page, int pageCount, Domain::Chat::SortType sort) override;
    // Older messages are reached by lastMessageId, not by page: PrivateChatService leaves page at
    // 0 and passes the oldest id it holds, or nothing to get the newest messages.
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateMessage>> GetPrivateChatMessages(
        Domain::Chat::ConversationId conversationId, std::optional<Domain::Chat::MessageId> lastMessageId, int page,
        int pageCount, Domain::Chat::SortType sort) override;
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateMessage>> GetAdminChatMessages(
        std::optional<Domain::Chat::MessageId> lastMessageId, int page, int pageCount,
        Domain::Chat::SortType sort) override;
    Base::Task<Domain::Chat::MessageId> SendMessage(Domain::Core::UserId userId, Domain::Chat::MessageData data,
                                                    qint64 timestamp, Domain::Chat::MessageType type) override;
    // Takes no receiver. PrivateChatService::Deliver chooses this call when the message's
    // receiverId is Administrators.
    Base::Task<Domain::Chat::MessageId> SendAdminMessage(Domain::Chat::MessageData data, qint64 timestamp,
                                                         Domain::Chat::MessageType type) override;
    // Returns no task, so a caller cannot tell from it whether the receipt arrived.
    // PrivateChatService infers that from later unread counts and repeats the receipt if need be.
    void SendMessageRead(const Domain::Chat::MessageId& messageId, bool isAdmin) override;
    Base::Task<> DeleteConversation(Domain::Chat::ConversationId conversationId) override;
    Base::Task<> DeleteMessage(Domain::Chat::MessageId messageId) override;
    // Unpins as well: PrivateChatService passes 1 to pin and 0 to unpin.
    Base::Task<> PinConversation(Domain::Chat::ConversationId conversationId, int displayOrder) override;

private:
    Base::Task<Domain::Chat::Page<Domain::Chat::PrivateMessage>> GetMessages(
        QString endPoint, std::optional<Domain::Chat::MessageId> lastMessageId, int page, int pageCount,
        Domain::Chat::SortType sort);
    Base::Task<Domain::Chat::MessageId> Send(QString endPoint, Domain::Chat::MessageData data, qint64 timestamp,
                                             Domain::Chat::MessageType type);

    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    std::shared_ptr<Domain::SocketService::ISocketNamespace> root_;  ///< null before it is followed
    Base::CompositeDisposable socketEvents_;
    Base::Subject<Domain::Chat::PrivateMessageReceived> messageReceived_;
    Base::Subject<> connectionLost_;
    Base::Subject<> reconnected_;
};

}  // namespace Norvane::Application::Chat
