/*
 * Answers the global chat's interface without a server, so that a test can drive the unread count
 * alone. Reads give empty cells or the public collection, and actions finish at once without
 * changing either the collection or the count. Starting a new conversation is the exception: its
 * task never completes.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/chat/IGlobalChatService.h"

namespace Norvane::Domain::Chat {

/// A global chat of which only the number of unread topics is known.
struct QuietGlobalChat : IGlobalChatService {
    const Base::ReactiveCollection<GlobalConversationCell>& Conversations() const override { return topics; }
    // Null for each id, even if a test has put a matching cell into topics.
    GlobalConversationCell GetConversationById(const ConversationId&) const override { return nullptr; }
    Base::Observable<int> UnreadGlobalConversationsAmount() const override { return globalChats; }
    Base::Observable<ConversationId> ConversationDeleted() const override { return {}; }
    Base::Observable<Base::Unit> ReconnectedWithConversations() const override { return {}; }
    Base::Task<> GetConversations() override { return Base::CompletedTask(); }
    Base::Task<GlobalConversationCell> GetGlobalConversation(ConversationId) override
    {
        return Base::CompletedTask(GlobalConversationCell());
    }
    // True each time, though no message is added, so the result tells nothing about progress.
    Base::Task<bool> GetMoreGlobalChatMessages(ConversationId, SortType, SortType) override
    {
        return Base::CompletedTask(true);
    }
    Base::Task<ConversationId> CreateNewConversation(QString) override
    {
        // Nobody keeps the completion source, so no id ever comes back and the caller goes on
        // waiting.
        return Base::TaskCompletionSource<ConversationId>().GetTask();
    }
    Base::Task<> LikeConversation(ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> UnlikeConversation(ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> DeleteConversation(ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> SendTextMessage(ConversationId, QString) override { return Base::CompletedTask(); }
    Base::Task<> ResendTextMessage(MessageCell) override { return Base::CompletedTask(); }
    // Reading does not lower globalChats; a test that expects a smaller count has to push it.
    void SendMessageRead(const ConversationId&) override {}
    Base::Task<> DeleteMessage(MessageId, ConversationId) override { return Base::CompletedTask(); }
    Base::Task<> ReportMessage(MessageId, Core::UserId) override { return Base::CompletedTask(); }
    Base::Task<> KickUserFromConversation(Core::UserId, ConversationId) override { return Base::CompletedTask(); }

    Base::ReactiveCollection<GlobalConversationCell> topics;
    // Independent of the size of topics: pushing 4 reports 4 unread while the collection stays
    // empty. LobbyCorners inherits this subject, so lobby tests push into it directly.
    Base::BehaviorSubject<int> globalChats{0};
};

}  // namespace Norvane::Domain::Chat
