#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "ui/navigation/View.h"
#include "ui/popups/BaseScrollPopup.h"
#include "ui/widgets/switches/ToggleExt.h"

namespace Norvane::UI::Settings {

class SettingsScrollPopupViewModel;

/// The few settings that a player wants at the table, on a scroll. `SettingsScrollPopup` draws it.
class SettingsScrollPopupView : public Navigation::View {
    Q_OBJECT
    /// The scroll has unrolled: what stands on it comes in.
    NORVANE_VALUE(bool, isOpened, SetIsOpened)
    NORVANE_SETTING(Norvane::UI::Popups::BaseScrollPopup*, scrollPopup, SetScrollPopup)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, soundToggle, SetSoundToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, musicToggle, SetMusicToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, vibrationsToggle, SetVibrationsToggle)

public:
    using View::View;

    void Construct(Base::Scope& scope) override;
    void Start() override;
    void Leave() override;

private:
    using Update = void (SettingsScrollPopupViewModel::*)(bool);

    void Bind(Widgets::ToggleExt& toggle, const Base::ReactiveProperty<bool>& stored, Update store);

    std::shared_ptr<SettingsScrollPopupViewModel> vm_;
};

}  // namespace Norvane::UI::Settings
