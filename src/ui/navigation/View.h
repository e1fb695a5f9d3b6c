#pragma once

#include "base/reactive/Subject.h"
#include "ui/core/Widget.h"
#include "ui/navigation/TransitionAnimations.h"

#include <QQmlListProperty>

#include <any>

namespace Norvane::UI::Navigation {

struct ViewQueues;

/// Base of every screen and modal. Its controller makes it, hands it the navigation's payload, and lets it enter and
/// leave; it is gone when its exit animations have ended.
class View : public Widget {
    Q_OBJECT
    Q_PROPERTY(QQmlListProperty<Norvane::UI::Navigation::TransitionAnimation> enterAnimations READ EnterList)
    Q_PROPERTY(QQmlListProperty<Norvane::UI::Navigation::TransitionAnimation> exitAnimations READ ExitList)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// What the navigation brought; again when the open view is navigated to.
    virtual void OnPayload(const std::any&) {}
    /// On the first frame, with the payload at hand.
    virtual void Start() {}
    virtual void Show();
    virtual void Hide() { SetCovered(true); }
    /// When it begins to leave, whoever has closed it.
    virtual void Leave() {}

    void Activate();
    /// It takes no more taps, and keeps them from what lies under it.
    void Deactivate(bool instant = false);

    /// Closes itself: a tap on its exit button or on the dimmed ground around it.
    Q_INVOKABLE void Exit() { onExit_.OnNext(); }
    Base::Observable<Base::Unit> OnExit() const { return onExit_; }
    /// When the enter animations are through, unless the view is leaving by then.
    Base::Observable<Base::Unit> OnActivateComplete() const { return onActivateComplete_; }

protected:
    bool IsLeaving() const { return isLeaving_; }
    bool childMouseEventFilter(QQuickItem* item, QEvent* event) override;

private:
    using AnimationList = QList<TransitionAnimation*>;

    QQmlListProperty<TransitionAnimation> EnterList() { return {this, &enterAnimations_}; }
    QQmlListProperty<TransitionAnimation> ExitList() { return {this, &exitAnimations_}; }
    /// A tap that comes right after the view has appeared was meant for what stood there before.
    void IgnorePairOfTaps();
    std::vector<Base::Tween> TweensOf(const AnimationList& animations);

    std::shared_ptr<ViewQueues> queues_;
    std::shared_ptr<Base::Tweens> tweens_;
    AnimationList enterAnimations_;
    AnimationList exitAnimations_;
    bool isLeaving_ = false;
    Base::Disposable firstFrame_;
    Base::Disposable firstTap_;
    Base::Disposable sequenceEnd_;
    Base::Subject<> onExit_;
    Base::Subject<> onActivateComplete_;
};

}  // namespace Norvane::UI::Navigation
