#pragma once

#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Audio {
class AudioService;
}

namespace Norvane::UI::Widgets {

/// The padlock over something that the player has not reached yet. Unlocked, it springs open and falls off.
/// `Padlock` draws it.
class Lockpad : public Widget {
    Q_OBJECT
    NORVANE_SETTING(double, lockerAnimationDuration, SetLockerAnimationDuration)
    NORVANE_VALUE(bool, isOpen, SetIsOpen)
    /// How far it has fallen, from 0 to 1.
    NORVANE_VALUE(double, fall, SetFall)

public:
    explicit Lockpad(QQuickItem* parent = nullptr) : Widget(parent) { SetLockerAnimationDuration(0.25); }

    void Construct(Base::Scope& scope) override;

    /// Ends when it is off.
    Base::Task<> Unlock(bool instant);

private:
    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Audio::AudioService> audioService_;
};

}  // namespace Norvane::UI::Widgets
