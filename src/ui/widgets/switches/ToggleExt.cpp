#include "ui/widgets/switches/ToggleExt.h"

#include "base/injection/Scope.h"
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
    audioService_ = scope.Resolve<Audio::AudioService>();
}

void ToggleExt::Click()
{
    if (!isOn())
        return;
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
