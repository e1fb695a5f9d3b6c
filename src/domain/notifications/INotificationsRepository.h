#pragma once

#include "base/reactive/Observable.h"

namespace Norvane::Domain::Notifications {

/// The player's inbox.
class INotificationsRepository {
public:
    virtual ~INotificationsRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Observable<int> UnreadNotificationsCount() = 0;
};

}  // namespace Norvane::Domain::Notifications
