#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Value.h"

#include <QEasingCurve>
#include <QPointer>
#include <QQmlListProperty>
#include <QQuickItem>

namespace Norvane::UI::Navigation {

/// One part of how a view enters or leaves. A layout lists these in its `enterAnimations` and `exitAnimations`.
class TransitionAnimation : public QObject, public Base::Owner {
    Q_OBJECT
    Q_PROPERTY(QQuickItem* target MEMBER target_)
    Q_PROPERTY(double duration MEMBER duration_)
    Q_PROPERTY(double delay MEMBER delay_)

public:
    /// Puts the target where the animation will start from.
    virtual void Prepare() {}
    /// A new tween for one run; none when there is nothing to move.
    Base::Tween GetTween(Base::Tweens& tweens);

    Base::Observable<Base::Unit> OnStart() const { return onStart_; }
    Base::Observable<Base::Unit> OnComplete() const { return onComplete_; }

protected:
    virtual Base::Tween BuildAll(Base::Tweens& tweens, double duration);
    virtual Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) = 0;

    QQuickItem* Target() const { return target_; }

private:
    QPointer<QQuickItem> target_;
    double duration_ = 0.4;
    double delay_ = 0;
    Base::Subject<> onStart_;
    Base::Subject<> onComplete_;
};

/// Moves up or down. Without a curve of its own it overshoots a little.
class MoveAlongY : public TransitionAnimation {
    Q_OBJECT
    Q_PROPERTY(QEasingCurve easing MEMBER easing_)

protected:
    Base::Tween MoveTo(Base::Tweens& tweens, QQuickItem& target, double y, double duration) const;

private:
    QEasingCurve easing_{QEasingCurve::OutBack};
};

/// Slides in from a distance.
class AppearFromY : public MoveAlongY {
    Q_OBJECT
    Q_PROPERTY(double startY MEMBER startY_)

public:
    void Prepare() override;

private:
    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;

    double startY_ = 0;
    double originalY_ = 0;
};

class DisappearToY : public MoveAlongY {
    Q_OBJECT
    Q_PROPERTY(double destinationY MEMBER destinationY_)

    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;

    double destinationY_ = 0;
};

/// Swings out on its ropes, as something that has just been hung up.
class SwingIn : public TransitionAnimation {
    Q_OBJECT

    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;
};

class FadeIn : public TransitionAnimation {
    Q_OBJECT

public:
    void Prepare() override;

private:
    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;
};

class FadeOut : public TransitionAnimation {
    Q_OBJECT

    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;
};

/// Several items fade at once.
class FadeSprites : public TransitionAnimation {
    Q_OBJECT
    Q_PROPERTY(QQmlListProperty<QQuickItem> sprites READ Sprites)

protected:
    explicit FadeSprites(double end) : end_(end) {}

private:
    QQmlListProperty<QQuickItem> Sprites() { return {this, &sprites_}; }
    Base::Tween BuildAll(Base::Tweens& tweens, double duration) override;
    Base::Tween Build(Base::Tweens& tweens, QQuickItem& target, double duration) override;

    QList<QQuickItem*> sprites_;
    const double end_;
};

class FadeInSprites : public FadeSprites {
    Q_OBJECT

public:
    FadeInSprites() : FadeSprites(1) {}
};

class FadeOutSprites : public FadeSprites {
    Q_OBJECT

public:
    FadeOutSprites() : FadeSprites(0) {}
};

}  // namespace Norvane::UI::Navigation
