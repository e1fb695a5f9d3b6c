/*
 * Flips its checked state on a click and plays a sound on changes from any source. The audio
 * pointer doubles as the sign that the first frame is over: while it is null, changes stay silent.
 */
#include "ui/widgets/switches/ToggleExt.h"

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "ui/audio/AudioService.h"

namespace Norvane::UI::Widgets {

ToggleExt::ToggleExt(QQuickItem* parent) : ButtonExt(parent)
{
    SetAudioClip(QStringLiteral("none"));
    connect(this, &ToggleExt::isCheckedChanged, this, &ToggleExt::PlayEffect);
}

void ToggleExt::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    // Until it is seen, its screen puts it where it belongs.
    Own(scope.Resolve<Base::Clock>()->AtEndOfFrame(
        [this, audio = scope.Resolve<Audio::AudioService>()] { audioService_ = audio; }));
}

void ToggleExt::Click()
{
    if (!isOn())
        return;
    // Flipped before the button's own click handling, so whatever runs there already sees the new
    // value.
    SetIsChecked(!isChecked());
    ButtonExt::Click();
}

void ToggleExt::PlayEffect()
{
    if (audioService_ && isOn())
        audioService_->PlayEffect(QStringLiteral("toggleButton_click"));
}

}  // namespace Norvane::UI::Widgets

#include "moc_ToggleExt.cpp"
