/*
 * Binds the sound, music and vibration switches to a view model that Construct creates for this
 * view. Bind shows the stored value once; from then on a click calls the matching Update method,
 * which stores the choice and applies it.
 */
#include "screens/settings/SensesView.h"

#include "base/injection/Scope.h"
#include "screens/settings/SettingsScrollPopupViewModel.h"

namespace Norvane::UI::Settings {

void SensesView::Construct(Base::Scope& scope)
{
    vm_ = scope.Instantiate<SettingsScrollPopupViewModel>();
    Bind(*soundToggle(), vm_->Data.effectsSound, &SettingsScrollPopupViewModel::UpdateEffectsSound);
    Bind(*musicToggle(), vm_->Data.ambientSound, &SettingsScrollPopupViewModel::UpdateAmbientSound);
    Bind(*vibrationsToggle(), vm_->Data.vibrations, &SettingsScrollPopupViewModel::UpdateVibrations);
}

void SensesView::Bind(Widgets::ToggleExt& toggle, const Base::ReactiveProperty<bool>& stored, Update store)
{
    toggle.SetIsChecked(stored.Value());
    // The member pointer is called on vm_ at the time of the click, so vm_ must stay set as long
    // as the switches are connected.
    connect(&toggle, &Widgets::ToggleExt::clicked, this,
            [this, &toggle, store] { ((*vm_).*store)(toggle.isChecked()); });
}

}  // namespace Norvane::UI::Settings

#include "moc_SensesView.cpp"
