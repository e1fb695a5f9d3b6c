#pragma once

#include "ui/navigation/View.h"
#include "ui/popups/BaseScrollPopup.h"

namespace Norvane::UI::Settings {

/// The few settings that a player wants at the table, on a scroll. `SettingsScrollPopup` draws it.
class SettingsScrollPopupView : public Navigation::View {
    Q_OBJECT
    /// The scroll has unrolled: what stands on it comes in.
    NORVANE_VALUE(bool, isOpened, SetIsOpened)
    NORVANE_SETTING(Norvane::UI::Popups::BaseScrollPopup*, scrollPopup, SetScrollPopup)

public:
    using View::View;

    void Start() override;
    void Leave() override;
};

}  // namespace Norvane::UI::Settings
