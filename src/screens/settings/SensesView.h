#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "ui/widgets/switches/ToggleExt.h"

namespace Norvane::UI::Settings {

class SettingsScrollPopupViewModel;

/// The switches of what the game may be heard and felt with. They stand at the table and among the settings.
class SensesView : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, soundToggle, SetSoundToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, musicToggle, SetMusicToggle)
    NORVANE_SETTING(Norvane::UI::Widgets::ToggleExt*, vibrationsToggle, SetVibrationsToggle)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

private:
    using Update = void (SettingsScrollPopupViewModel::*)(bool);

    void Bind(Widgets::ToggleExt& toggle, const Base::ReactiveProperty<bool>& stored, Update store);

    std::shared_ptr<SettingsScrollPopupViewModel> vm_;
};

}  // namespace Norvane::UI::Settings
