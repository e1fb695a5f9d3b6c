/*
 * Runs a view's entrance and exit by turning its animation lists into tweens and adding them to
 * the two queues of the ViewQueues resolved in Construct. Activate clears the exit queue before it
 * fills the enter queue; Deactivate does the opposite and ends in Retire. Both keep their
 * subscription in sequenceEnd_, so a view that begins to leave no longer reports its entrance as
 * complete.
 */
#include "ui/navigation/View.h"

#include "base/injection/Scope.h"
#include "ui/core/PairOfTaps.h"
#include "ui/navigation/SequenceQueue.h"

namespace Norvane::UI::Navigation {

void View::Construct(Base::Scope& scope)
{
    queues_ = scope.Resolve<ViewQueues>();
    tweens_ = scope.Resolve<Base::Tweens>();
    firstFrame_ = tweens_->GetClock()->AtEndOfFrame([this] { Start(); });
}

std::vector<Base::Tween> View::TweensOf(const AnimationList& animations)
{
    std::vector<Base::Tween> tweens;
    for (TransitionAnimation* animation : animations)
        tweens.push_back(animation->GetTween(*tweens_));
    return tweens;
}

void View::Show()
{
    if (!isVisible())
        IgnorePairOfTaps();
    SetCovered(false);
}

void View::Activate()
{
    IgnorePairOfTaps();
    queues_->exit.Clear();
    if (enterAnimations_.isEmpty())
        return;
    // The whole list is prepared before the first tween is made, so GetTween finds the targets
    // where they start from.
    for (TransitionAnimation* animation : enterAnimations_)
        animation->Prepare();
    queues_->enter.Add(TweensOf(enterAnimations_));
    sequenceEnd_ = queues_->enter.OnSequenceComplete().SafeSubscribe([this] {
        sequenceEnd_.Dispose();
        onActivateComplete_.OnNext();
    });
}

void View::IgnorePairOfTaps()
{
    setFiltersChildMouseEvents(true);
    // The filter stays on if Deactivate has run during the wait; otherwise this timer would give a
    // leaving view its taps back.
    firstTap_ = tweens_->GetClock()->After(pairOfTaps, [this] { setFiltersChildMouseEvents(isLeaving_); });
}

bool View::childMouseEventFilter(QQuickItem*, QEvent*) { return true; }

void View::Deactivate(bool instant)
{
    isLeaving_ = true;
    setFiltersChildMouseEvents(true);
    sequenceEnd_.Dispose();
    queues_->enter.Clear();
    Leave();
    if (instant || exitAnimations_.isEmpty()) {
        Retire();
        return;
    }
    queues_->exit.Add(TweensOf(exitAnimations_));
    sequenceEnd_ = queues_->exit.OnSequenceComplete().SafeSubscribe([this] { Retire(); });
}

}  // namespace Norvane::UI::Navigation

#include "moc_View.cpp"
