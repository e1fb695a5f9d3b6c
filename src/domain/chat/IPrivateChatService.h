#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::Chat {

/// What two players say to each other.
class IPrivateChatService {
public:
    virtual ~IPrivateChatService() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Observable<int> UnreadPrivateConversationsAmount() const = 0;
};

}  // namespace Norvane::Domain::Chat
