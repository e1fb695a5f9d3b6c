/*
 * Queues settings changes by chaining tasks: Execute hands the last task to Send, which awaits it
 * before building and sending its own change. When the request throws an ApplicationException,
 * Send fetches the user's data and lets Holds compare them with the change. A match ends the task
 * well; otherwise the first error is thrown on.
 */
#include "domain/profile/UpdateSettingsUseCase.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"

#include <algorithm>

namespace Norvane::Domain::Profile {

namespace {

/// Whether all that the change sets stands in what is held.
bool Holds(const Base::Json& held, const Base::Json& change)
{
    // Anything but an object is compared whole, and null asks for nothing: {a: 1, b: null} holds
    // in {a: 1, b: 2}.
    if (!change.is_object())
        return change.is_null() || held == change;
    const auto items = change.items();
    return std::all_of(items.begin(), items.end(), [&held](const auto& part) {
        return part.value().is_null() || (held.contains(part.key()) && Holds(held[part.key()], part.value()));
    });
}

}  // namespace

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
        // Read only after the earlier change has ended; at the time of the call its switches could
        // still be absent.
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
        // Kept for later, since C++ allows no co_await inside a catch block.
        unanswered = std::current_exception();
    }
    try {
        co_await user_->FetchAllUserData();
        const Settings held = user_->Settings().Latest().value_or(Settings());
        if (Holds(Base::ToJson(held).Get(), Base::ToJson(change).Get()))
            co_return;  // only the answer was lost
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("which settings the server has is unknown: ") + error.Message());
    }
    std::rethrow_exception(unanswered);
}

}  // namespace Norvane::Domain::Profile
