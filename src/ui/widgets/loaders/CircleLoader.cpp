/*
 * Runs a loader's alpha through one tween at a time, to fade it in and out. The item becomes
 * visible before its fade in starts, and a Hide that is not instant takes it away only when the
 * fade out completes. Construct must come before Show, because the fades need the tweens.
 */
#include "ui/widgets/loaders/CircleLoader.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

CircleLoader::CircleLoader(QQuickItem* parent) : LoaderBase(parent)
{
    SetFadeInAlpha(1);
    SetFadeInDuration(0.1);
    SetFadeInDelay(0.05);
    SetFadeOutDuration(0.1);
    SetRotationSpeed(1);
    setVisible(false);
}

void CircleLoader::Construct(Base::Scope& scope)
{
    tweens_ = scope.Resolve<Base::Tweens>();
    if (isShowOnAwake())
        Show();
}

Base::Tween CircleLoader::Fade(double end, double seconds, double delay)
{
    // Show and Hide share this tween, so the older fade has to stop before the newer one sets the
    // same alpha.
    fading_.Kill();
    fading_ = tweens_->To([this] { return alpha(); }, [this](double value) { SetAlpha(value); }, end, seconds)
                  .SetDelay(delay)
                  .BindTo(*this);
    return fading_;
}

void CircleLoader::Show()
{
    setVisible(true);
    Fade(fadeInAlpha(), fadeInDuration(), fadeInDelay());
}

void CircleLoader::Hide(bool instant)
{
    if (instant) {
        fading_.Kill();
        SetAlpha(fadeOutAlpha());
        setVisible(false);
        return;
    }
    Fade(fadeOutAlpha(), fadeOutDuration(), fadeOutDelay()).OnComplete([this] { setVisible(false); });
}

}  // namespace Norvane::UI::Widgets

#include "moc_CircleLoader.cpp"
