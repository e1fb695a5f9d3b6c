#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/loaders/LoaderBase.h"

namespace Norvane::UI::Widgets {

/// A turning ring over a picture or a number that is on its way. `LoaderRing` draws it. Times are seconds.
class CircleLoader : public LoaderBase {
    Q_OBJECT
    NORVANE_VALUE(double, alpha, SetAlpha)
    NORVANE_SETTING(double, fadeInAlpha, SetFadeInAlpha)
    NORVANE_SETTING(double, fadeInDuration, SetFadeInDuration)
    NORVANE_SETTING(double, fadeInDelay, SetFadeInDelay)
    NORVANE_SETTING(double, fadeOutAlpha, SetFadeOutAlpha)
    NORVANE_SETTING(double, fadeOutDuration, SetFadeOutDuration)
    NORVANE_SETTING(double, fadeOutDelay, SetFadeOutDelay)
    /// Turns in a second.
    NORVANE_SETTING(double, rotationSpeed, SetRotationSpeed)
    NORVANE_SETTING(bool, isShowOnAwake, SetIsShowOnAwake)

public:
    explicit CircleLoader(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void Show() override;
    void Hide(bool instant) override;

private:
    Base::Tween Fade(double alpha, double seconds, double delay);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Tween fading_;
};

}  // namespace Norvane::UI::Widgets
