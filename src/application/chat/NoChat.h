#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/chat/IPrivateChatService.h"

namespace Norvane::Application::Chat {

/// Nobody talks.
class NoChat : public Domain::Chat::IPrivateChatService {
public:
    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Observable<int> UnreadPrivateConversationsAmount() const override { return none_; }

private:
    Base::BehaviorSubject<int> none_{0};
};

}  // namespace Norvane::Application::Chat
