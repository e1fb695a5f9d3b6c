#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Popups {

/// Celebrates an experience booster that has begun to work, and goes by itself. `XpBoosterShow` draws it.
class XpBoosterActivatedPopup : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, boosterPicture, SetBoosterPicture)
    NORVANE_VALUE(double, boosterScale, SetBoosterScale)
    NORVANE_VALUE(double, textScale, SetTextScale)
    NORVANE_VALUE(double, glowScale, SetGlowScale)
    NORVANE_VALUE(double, glowOpacity, SetGlowOpacity)
    NORVANE_VALUE(bool, isGlowTurning, SetIsGlowTurning)
    /// It has come in whole: it sways, and a tap sends it away.
    NORVANE_VALUE(bool, canSkip, SetCanSkip)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// The path of the booster's picture in the store.
    void Show(const QString& clientPreviewUrl);
    Q_INVOKABLE void Hide();
    /// Once, when it has left the screen.
    Base::Observable<Base::Unit> OnDestroyed() const { return onDestroyed_; }

private:
    using Setter = void (XpBoosterActivatedPopup::*)(const double&);
    Base::Tween Change(Setter set, double from, double to, double seconds);

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Audio::AudioService> audioService_;
    Base::Sequence sequence_;
    Base::Disposable end_;
    bool isHiding_ = false;
    Base::Subject<> onDestroyed_;
};

}  // namespace Norvane::UI::Popups
