#include "domain/profile/UpdateSettingsUseCase.h"

#include "base/log/Log.h"

namespace Norvane::Domain::Profile {

Base::Task<> UpdateSettingsUseCase::Execute(UpdateSettingsCommand command)
{
    last_ = Send(last_, std::move(command));
    return last_;
}

Base::Task<> UpdateSettingsUseCase::Send(Base::Task<> before, UpdateSettingsCommand command)
{
    try {
        co_await before;
    } catch (const Base::Exception&) {
        // whoever wanted that change has heard of it
    }
    Settings change = command.settings;
    if (!command.pushSwitches.empty()) {
        const Settings held = user_->Settings().Latest().value_or(Settings());
        change.pushNotificationsSettings = held.pushNotificationsSettings.value_or(PushNotificationSettings());
        for (const PushSwitch& one : command.pushSwitches)
            (*change.pushNotificationsSettings).*one.kind = one.isOn;
    }
    std::exception_ptr unanswered;
    try {
        co_await user_->UpdateSettings(change);
        co_return;
    } catch (const Base::ApplicationException&) {
        unanswered = std::current_exception();
    }
    try {
        co_await user_->FetchAllUserData();  // it may have arrived all the same
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("which settings the server has is unknown: ") + error.Message());
    }
    std::rethrow_exception(unanswered);
}

}  // namespace Norvane::Domain::Profile
