#pragma once

#include "base/reactive/Observable.h"

#include <QString>

namespace Norvane::Domain::Support {

/// The player's own place at the support desk.
class IHelpshiftService {
public:
    virtual ~IHelpshiftService() = default;
    /// Whether there is one: else the game offers no way there.
    virtual bool IsAvailable() const = 0;
    /// The desk's messages that he has not read: now, and after each change.
    virtual Base::Observable<int> UnreadMessagesCount() const = 0;
    virtual void Init(const QString& userId, const QString& userName, const QString& language) = 0;
    virtual void RegisterPushNotificationToken(const QString& token) = 0;
    virtual void RequestUnreadMessageCount() = 0;
    virtual void LogOut() = 0;
};

}  // namespace Norvane::Domain::Support
