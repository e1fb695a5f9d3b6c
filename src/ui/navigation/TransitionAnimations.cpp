/*
 * Builds the tweens that move, fade and swing items in and out. GetTween puts the delay and the
 * start and complete signals around what BuildAll makes, which by default is one Build on the
 * target. Where an animation has a Prepare, it puts the item in its starting state and belongs
 * before GetTween. The tweens reach their items through a QPointer, so an item destroyed midway is
 * passed over.
 */
#include "ui/navigation/TransitionAnimations.h"

#include "base/log/Log.h"

#include <cmath>

namespace Norvane::UI::Navigation {

namespace {

Base::Tween Fade(Base::Tweens& tweens, QQuickItem& target, double end, double duration)
{
    const QPointer<QQuickItem> item = &target;
    return tweens.To([item] { return item ? item->opacity() : 0.0; },
                     [item](double opacity) {
                         if (item)
                             item->setOpacity(opacity);
                     },
                     end, duration);
}

}  // namespace

Base::Tween TransitionAnimation::GetTween(Base::Tweens& tweens)
{
    Base::Tween tween = BuildAll(tweens, duration_);
    // Without a target there is nothing to play: the empty tween goes back bare, and neither
    // onStart_ nor onComplete_ fires.
    if (!tween)
        return tween;
    return tween.SetDelay(delay_).BindTo(*this).OnStart([this] { onStart_.OnNext(); }).OnComplete([this] {
        onComplete_.OnNext();
    });
}

Base::Tween TransitionAnimation::BuildAll(Base::Tweens& tweens, double duration)
{
    if (target_)
        return Build(tweens, *target_, duration);
    Base::Log::Warning(
        QStringLiteral("Missing target in %1 animation").arg(QLatin1StringView(metaObject()->className())));
    return {};
}

Base::Tween MoveAlongY::MoveTo(Base::Tweens& tweens, QQuickItem& target, double y, double duration) const
{
    const QPointer<QQuickItem> item = &target;
    return tweens
        .To([item] { return item ? item->y() : 0.0; },
            [item](double now) {
                if (item)
                    item->setY(now);
            },
            y, duration)
        .SetEase(Base::Ease([curve = easing_](double progress) { return curve.valueForProgress(progress); }));
}

void AppearFromY::Prepare()
{
    if (Target()) {
        // With y at 100 and startY_ at 40 the item jumps to 140, and Build brings it back to 100.
        // Build reads originalY_, so this has to come first.
        originalY_ = Target()->y();
        Target()->setY(originalY_ + startY_);
    }
}

Base::Tween AppearFromY::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return MoveTo(tweens, target, originalY_, duration);
}

Base::Tween DisappearToY::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    // destinationY_ is a position within the parent, not an offset as startY_ is.
    return MoveTo(tweens, target, destinationY_, duration);
}

Base::Tween SwingIn::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    constexpr double degrees = 2;
    constexpr double halfSwings = 4;
    const QPointer<QQuickItem> item = &target;
    return tweens
        .To([] { return 0.0; },
            [item](double passed) {
                // The swing starts and ends upright, since the sine is 0 at both ends, and the
                // squared factor makes it die down. At passed = 0.125 the sine is 1, which gives 2
                // * 0.766 = 1.53 degrees.
                if (item)
                    item->setRotation(degrees * std::pow(1 - passed, 2) * std::sin(halfSwings * M_PI * passed));
            },
            1, duration)
        .SetEase(QEasingCurve::Linear);
}

void FadeIn::Prepare()
{
    if (Target())
        Target()->setOpacity(0);
}

Base::Tween FadeIn::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return Fade(tweens, target, 1, duration);
}

Base::Tween FadeOut::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return Fade(tweens, target, 0, duration);
}

Base::Tween FadeSprites::BuildAll(Base::Tweens& tweens, double duration)
{
    Base::Sequence all = tweens.NewSequence();
    for (QQuickItem* sprite : sprites_) {
        // Sprites that fade in are hidden while the tween is built, so that they don't show during
        // the delay.
        if (end_ == 1)
            sprite->setOpacity(0);
        all.Insert(0, Build(tweens, *sprite, duration));
    }
    return all;
}

Base::Tween FadeSprites::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return Fade(tweens, target, end_, duration);
}

}  // namespace Norvane::UI::Navigation

#include "moc_TransitionAnimations.cpp"
