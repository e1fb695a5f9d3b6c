#pragma once

#include "domain/core/IUseCase.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/switches/ToggleExt.h"

#include <QPointer>

#include <functional>

namespace Norvane::UI::Settings {

/// Switches that show what the server keeps. A tap sends the change at once; the switch takes no other until that has
/// ended, and then stands where the server has it. Whoever has left the settings by then still hears of a failure.
class ServerSwitches : public Base::Owner {
public:
    using INotificationService = Domain::Services::NotificationService::INotificationService;
    using UpdateSettingsUseCase = Domain::Core::IUseCase<Domain::Profile::UpdateSettingsCommand>;

    /// What the switch shows; nothing when the server has no value for it.
    using Read = std::function<std::optional<bool>(const Domain::Profile::Settings& settings)>;
    using Change = std::function<Domain::Profile::UpdateSettingsCommand(bool isOn)>;

    ServerSwitches(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                   std::shared_ptr<UpdateSettingsUseCase> updateSettings,
                   std::shared_ptr<INotificationService> notifications);

    /// Until the subscription ends.
    [[nodiscard]] Base::Disposable Bind(Widgets::ToggleExt& toggle, Read read, Change change);

private:
    Base::Task<> Send(QPointer<Widgets::ToggleExt> toggle, Read read, Domain::Profile::UpdateSettingsCommand command);

    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<UpdateSettingsUseCase> updateSettings_;
    std::shared_ptr<INotificationService> notifications_;
};

}  // namespace Norvane::UI::Settings
