#include "ui/navigation/TransitionAnimations.h"

#include "base/log/Log.h"

#include <cmath>

namespace Norvane::UI::Navigation {

namespace {

Base::Tween MoveY(Base::Tweens& tweens, QQuickItem& target, double end, double duration)
{
    const QPointer<QQuickItem> item = &target;
    return tweens
        .To([item] { return item ? item->y() : 0.0; },
            [item](double y) {
                if (item)
                    item->setY(y);
            },
            end, duration)
        .SetEase(QEasingCurve::OutBack);
}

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
    if (!target_) {
        Base::Log::Warning(
            QStringLiteral("Missing target in %1 animation").arg(QLatin1StringView(metaObject()->className())));
        return {};
    }
    return Build(tweens, *target_, duration_)
        .SetDelay(delay_)
        .BindTo(*this)
        .OnStart([this] { onStart_.OnNext(); })
        .OnComplete([this] { onComplete_.OnNext(); });
}

void AppearFromY::Prepare()
{
    if (Target()) {
        originalY_ = Target()->y();
        Target()->setY(originalY_ + startY_);
    }
}

Base::Tween AppearFromY::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return MoveY(tweens, target, originalY_, duration);
}

Base::Tween DisappearToY::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    return MoveY(tweens, target, destinationY_, duration);
}

Base::Tween SwingIn::Build(Base::Tweens& tweens, QQuickItem& target, double duration)
{
    constexpr double degrees = 2;
    constexpr double halfSwings = 4;
    const QPointer<QQuickItem> item = &target;
    return tweens
        .To([] { return 0.0; },
            [item](double passed) {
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

}  // namespace Norvane::UI::Navigation

#include "moc_TransitionAnimations.cpp"
