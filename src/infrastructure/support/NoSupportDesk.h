#pragma once

#include "domain/support/FAQCommands.h"
#include "domain/support/IHelpshiftService.h"

namespace Norvane::Infrastructure::Support {

/// This platform has no support desk.
class NoSupportDesk : public Domain::Support::IHelpshiftService,
                      public Domain::Support::ShowFAQUseCase,
                      public Domain::Support::ShowWhatsNewFAQUseCase {
public:
    bool IsAvailable() const override { return false; }
    Base::Observable<int> UnreadMessagesCount() const override { return {}; }
    Base::Task<> Execute(Domain::Support::ShowFAQCommand) override { return Base::CompletedTask(); }
    Base::Task<> Execute(Domain::Support::ShowWhatsNewFAQCommand) override { return Base::CompletedTask(); }
    void Init(const QString&, const QString&, const QString&) override {}
    void RegisterPushNotificationToken(const QString&) override {}
    void RequestUnreadMessageCount() override {}
    void LogOut() override {}
};

}  // namespace Norvane::Infrastructure::Support
