/*
 * Stands in for the global chat with nothing behind it: loading conversations completes at once,
 * and the unread amount stays at 0.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/chat/IGlobalChatService.h"

namespace Norvane::Application::Chat {

/// Nobody talks.
class NoChat : public Domain::Chat::IGlobalChatService {
public:
    Base::Task<> GetConversations() override { return Base::CompletedTask(); }
    Base::Observable<int> UnreadGlobalConversationsAmount() const override { return none_; }

private:
    Base::BehaviorSubject<int> none_{0};
};

}  // namespace Norvane::Application::Chat
