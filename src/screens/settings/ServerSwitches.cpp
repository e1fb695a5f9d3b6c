/*
 * Keeps switches in step with the settings on the server. Bind joins a switch in both directions:
 * a click builds a command for Send, and new settings of the user are shown through read. Send
 * disables the switch while the use case runs, and updates arriving meanwhile are skipped, so they
 * can't overturn a pending tap. Send shows the latest settings itself once the request has ended.
 */
#include "screens/settings/ServerSwitches.h"

#include "base/log/Log.h"

namespace Norvane::UI::Settings {

using namespace Domain::Services::NotificationService;

namespace {

// An empty value leaves the switch as it stands; it doesn't turn it off.
void Show(Widgets::ToggleExt& toggle, const std::optional<bool>& isOn)
{
    if (isOn)
        toggle.SetIsChecked(*isOn);
}

}  // namespace

ServerSwitches::ServerSwitches(std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                               std::shared_ptr<UpdateSettingsUseCase> updateSettings,
                               std::shared_ptr<INotificationService> notifications)
    : user_(std::move(user)), updateSettings_(std::move(updateSettings)), notifications_(std::move(notifications))
{
}

Base::Disposable ServerSwitches::Bind(Widgets::ToggleExt& toggle, Read read, Change change)
{
    // The switch is the context object, so the connection ends with it. The life token covers the
    // opposite case, a switch that outlives this object.
    QObject::connect(&toggle, &Widgets::ToggleExt::clicked, &toggle,
                     [this, life = GetLife(), &toggle, read, change = std::move(change)] {
                         if (!life.expired())
                             Send(&toggle, read, change(toggle.isChecked())).Forget();
                     });
    return user_->Settings().SafeSubscribe([&toggle, read](const Domain::Profile::Settings& settings) {
        if (toggle.isOn())  // else its own change is still under way
            Show(toggle, read(settings));
    });
}

// The switch may be destroyed during the await; the QPointer then becomes null, which is why it is
// tested again before it is used.
Base::Task<> ServerSwitches::Send(QPointer<Widgets::ToggleExt> toggle, Read read,
                                  Domain::Profile::UpdateSettingsCommand command)
{
    toggle->SetEnable(false);
    bool hasFailed = false;
    try {
        co_await updateSettings_->Execute(command);
    } catch (const Base::Exception&) {
        // The failure is only noted here, so that the switch is enabled and corrected before the
        // toast, and the toast comes even if the switch has gone.
        hasFailed = true;
        Base::Log::Exception(std::current_exception());
    }
    if (toggle) {
        toggle->SetEnable(true);
        // Done after a failure too: a switch tapped from off to on goes back to off if the latest
        // settings still say off.
        if (const auto settings = user_->Settings().Latest())
            Show(*toggle, read(*settings));
    }
    if (hasFailed)
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

}  // namespace Norvane::UI::Settings
