/*
 * Answers the private chat's interface without a server, so that a test can drive the unread count
 * alone. Each task it returns is completed already, so callers never wait, and no action changes
 * the collection or the count.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/chat/IPrivateChatService.h"

namespace Norvane::Domain::Chat {

/// A private chat of which only the number of unread conversations is known.
struct QuietPrivateChat : IPrivateChatService {
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<Base::Unit> Reconnected() const override { return {}; }
    Base::Observable<int> UnreadPrivateConversationsAmount() const override { return unread; }
    Base::Observable<PrivateMessage> MessageReceived() const override { return {}; }
    const Base::ReactiveCollection<PrivateConversationCell>& Conversations() const override { return conversations; }
    Base::Task<> GetConversations() override { return Base::CompletedTask(); }
    Base::Task<bool> GetMorePrivateChatList() override { return Base::CompletedTask(true); }
    // Finishes with a default-made cell for each user, whatever the collection holds, so the
    // caller gets an answer but no conversation.
    Base::Task<PrivateConversationCell> GetConversationWithUser(Core::UserId) override
    {
        return Base::CompletedTask(PrivateConversationCell());
    }
    // Reports true without adding a message, as GetMorePrivateChatList does without adding a
    // conversation.
    Base::Task<bool> GetMorePrivateChatMessages(ConversationId) override { return Base::CompletedTask(true); }
    Base::Task<> SendTextMessage(Core::UserId, QString) override { return Base::CompletedTask(); }
    Base::Task<> ResendTextMessage(MessageCell) override { return Base::CompletedTask(); }
    // Leaves unread as it is; a test pushes the lower count itself.
    void SendMessageRead(const ConversationId&, const MessageId&) override {}
    Base::Task<> DeleteMessage(MessageId, ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> DeleteConversation(ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> PinConversation(ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> UnpinConversation(ConversationId) override { return Base::CompletedTask(); }

    Base::ReactiveCollection<PrivateConversationCell> conversations;
    // Not derived from conversations, so the two can differ. LobbyCorners holds a reference to
    // this very subject under the name privateChats, so it has to remain a member of this object.
    Base::BehaviorSubject<int> unread{0};
};

}  // namespace Norvane::Domain::Chat
