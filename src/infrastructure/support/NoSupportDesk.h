#pragma once

#include "domain/support/IHelpshiftService.h"

namespace Norvane::Infrastructure::Support {

/// This platform has no support desk.
class NoSupportDesk : public Domain::Support::IHelpshiftService {
public:
    void Init(const QString&, const QString&, const QString&) override {}
    void RegisterPushNotificationToken(const QString&) override {}
    void RequestUnreadMessageCount() override {}
    void LogOut() override {}
};

}  // namespace Norvane::Infrastructure::Support
