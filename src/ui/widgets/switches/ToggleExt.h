#pragma once

#include "ui/widgets/buttons/ButtonExt.h"

namespace Norvane::UI::Widgets {

/// Something that is on or off. Once it is seen, it clicks whenever it changes, by a tap or by itself. `ToggleSwitch`
/// draws it.
class ToggleExt : public ButtonExt {
    Q_OBJECT
    NORVANE_SETTING(bool, isChecked, SetIsChecked)

public:
    explicit ToggleExt(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;
    void Click() override;

private:
    void PlayEffect();

    std::shared_ptr<Audio::AudioService> audioService_;
};

}  // namespace Norvane::UI::Widgets
