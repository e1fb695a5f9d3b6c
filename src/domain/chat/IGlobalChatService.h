#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::Chat {

/// What all players talk about.
class IGlobalChatService {
public:
    virtual ~IGlobalChatService() = default;
    /// Loads the conversations anew.
    virtual Base::Task<> GetConversations() = 0;
    virtual Base::Observable<int> UnreadGlobalConversationsAmount() const = 0;
};

}  // namespace Norvane::Domain::Chat
