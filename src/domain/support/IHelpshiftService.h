#pragma once

#include <QString>

namespace Norvane::Domain::Support {

/// The player's own place at the support desk.
class IHelpshiftService {
public:
    virtual ~IHelpshiftService() = default;
    virtual void Init(const QString& userId, const QString& userName, const QString& language) = 0;
    virtual void RegisterPushNotificationToken(const QString& token) = 0;
    virtual void RequestUnreadMessageCount() = 0;
    virtual void LogOut() = 0;
};

}  // namespace Norvane::Domain::Support
