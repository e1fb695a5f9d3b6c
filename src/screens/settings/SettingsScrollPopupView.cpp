#include "screens/settings/SettingsScrollPopupView.h"

#include "base/injection/Scope.h"
#include "screens/settings/SettingsScrollPopupViewModel.h"

namespace Norvane::UI::Settings {

void SettingsScrollPopupView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    vm_ = scope.Instantiate<SettingsScrollPopupViewModel>();
}

void SettingsScrollPopupView::Start()
{
    Bind(*soundToggle(), vm_->Data.effectsSound, &SettingsScrollPopupViewModel::UpdateEffectsSound);
    Bind(*musicToggle(), vm_->Data.ambientSound, &SettingsScrollPopupViewModel::UpdateAmbientSound);
    Bind(*vibrationsToggle(), vm_->Data.vibrations, &SettingsScrollPopupViewModel::UpdateVibrations);
    Own(scrollPopup()->OnScrollOpened().SafeSubscribe([this] { SetIsOpened(true); }));
    scrollPopup()->Show();
}

void SettingsScrollPopupView::Bind(Widgets::ToggleExt& toggle, const Base::ReactiveProperty<bool>& stored, Update store)
{
    connect(&toggle, &Widgets::ToggleExt::isCheckedChanged, this,
            [this, &toggle, store] { ((*vm_).*store)(toggle.isChecked()); });
    Own(stored.SafeSubscribe([&toggle](bool on) { toggle.SetIsChecked(on); }));
}

void SettingsScrollPopupView::Leave() { scrollPopup()->Hide(); }

}  // namespace Norvane::UI::Settings
