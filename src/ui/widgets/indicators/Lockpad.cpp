/*
 * Takes the padlock away, either at once or after a sound and a fall that the caller can await.
 */
#include "ui/widgets/indicators/Lockpad.h"

#include "base/injection/Scope.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Widgets {

void Lockpad::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    audioService_ = scope.Resolve<Audio::AudioService>();
}

Base::Task<> Lockpad::Unlock(bool instant)
{
    // The instant way leaves the open state and the fall untouched.
    if (!instant) {
        audioService_->PlayEffect(QStringLiteral("padlock_unlock"));
        SetIsOpen(true);
        Base::Tween falling =
            tweens_->FromTo([this](double value) { SetFall(value); }, 0.0, 1.0, lockerAnimationDuration());
        falling.BindTo(*this);
        // Hidden any sooner, the fall would not be seen.
        co_await Base::AsyncWaitForCompletion(falling);
    }
    setVisible(false);
}

}  // namespace Norvane::UI::Widgets

#include "moc_Lockpad.cpp"
