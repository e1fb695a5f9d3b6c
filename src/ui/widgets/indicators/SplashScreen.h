#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// What the player sees while the game starts. `Splash` draws it.
class SplashScreen : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, versionText, SetVersionText)
    NORVANE_VALUE(bool, isArabic, SetIsArabic)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Hide();

private:
    std::shared_ptr<Base::Tweens> tweens_;
};

}  // namespace Norvane::UI::Widgets
