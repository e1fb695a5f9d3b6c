#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/loaders/LoaderBase.h"

namespace Norvane::UI::Widgets {

/// A loader inside a screen. It appears only when the wait lasts, and then stays long enough not to flicker.
/// `WaitingDomino` draws it.
class LocalLoader : public LoaderBase {
    Q_OBJECT
    NORVANE_VALUE(double, alpha, SetAlpha)
    /// Seconds of a fade.
    NORVANE_SETTING(double, duration, SetDuration)
    /// Milliseconds before it appears.
    NORVANE_SETTING(int, showDelay, SetShowDelay)

public:
    static constexpr Base::Milliseconds MinLifetime{600};

    explicit LocalLoader(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    void Show() override;
    void Hide(bool instant) override;

private:
    void OnShowTimerElapsed();
    void OnHideTimerElapsed(bool instant);
    void Fade(double end);

    std::shared_ptr<Base::Tweens> tweens_;
    Base::Disposable showTimer_, hideTimer_;
    Base::Tween fading_;
    std::optional<Base::Milliseconds> appearedAt_;
    bool isShown_ = false;  ///< whether it was asked for, not whether it can be seen
};

}  // namespace Norvane::UI::Widgets
