/*
 * Handles and sequences only write settings and steps into a shared TweenCore, which does the
 * moving. The chaining setters and Duration need a handle that holds a core, while Play, Pause,
 * Complete, Kill and the two state queries accept an empty one. A sequence takes over the tweens
 * put into it, and its duration grows as they are added.
 */
#include "base/tween/Tween.h"

#include "base/tween/TweenCore.h"
#include "base/tween/Tweens.h"

#include <algorithm>

namespace Norvane::Base {

Tween& Tween::SetEase(Ease ease)
{
    core_->ease = std::move(ease);
    return *this;
}

Tween& Tween::SetDelay(double seconds)
{
    core_->delay = std::max(seconds, 0.0);
    return *this;
}

Tween& Tween::SetLoops(int count, LoopType type)
{
    core_->loops = count;
    core_->loopType = type;
    return *this;
}

Tween& Tween::SetId(const QString& id)
{
    core_->id = id;
    return *this;
}

Tween& Tween::SetTarget(const void* target)
{
    core_->target = target;
    return *this;
}

Tween& Tween::BindTo(const Owner& owner)
{
    // The separate flag tells a tween that never had an owner from one whose owner is gone.
    core_->life = owner.GetLife();
    core_->bound = true;
    return *this;
}

Tween& Tween::OnStart(std::function<void()> callback)
{
    core_->onStart = std::move(callback);
    return *this;
}

Tween& Tween::OnComplete(std::function<void()> callback)
{
    core_->onComplete = std::move(callback);
    return *this;
}

void Tween::Play() const
{
    if (core_)
        core_->playing = true;
}

void Tween::Pause() const
{
    if (core_)
        core_->playing = false;
}

void Tween::Complete(bool withInnerCallbacks) const
{
    // An endless tween has no end to jump to, so it runs on; Kill still stops it.
    if (core_ && core_->loops >= 0)
        core_->End(true, withInnerCallbacks);
}

void Tween::Kill(bool complete) const
{
    if (core_)
        core_->End(complete, false);
}

bool Tween::IsActive() const { return core_ && core_->active; }
bool Tween::IsComplete() const { return core_ && core_->complete; }
double Tween::Duration() const { return core_->duration; }

Sequence& Sequence::Insert(double at, const Tween& tween)
{
    if (!tween)
        return *this;
    // From here on the sequence moves the tween, and Tweens drops it from its own list. Its length
    // is read now, so set delay and loops before: appended at 2 with delay 0.5 and duration 1, it
    // makes the sequence 3.5 long.
    tween.core_->nested = true;
    core_->AddStep({at, tween.core_, {}}, tween.core_->FullLength());
    core_->lastStepAt = at;
    return *this;
}

Sequence& Sequence::Append(const Tween& tween) { return Insert(core_->duration, tween); }
Sequence& Sequence::Join(const Tween& tween) { return Insert(core_->lastStepAt, tween); }

Sequence& Sequence::AppendInterval(double seconds)
{
    // Set before the duration grows, so a Join after an interval starts together with that
    // interval.
    core_->lastStepAt = core_->duration;
    core_->duration += seconds;
    return *this;
}

Sequence& Sequence::AppendCallback(std::function<void()> callback)
{
    return InsertCallback(core_->duration, std::move(callback));
}

Sequence& Sequence::InsertCallback(double at, std::function<void()> callback)
{
    // lastStepAt stays as it is, so a later Join still goes beside the last tween or interval.
    core_->AddStep({at, nullptr, std::move(callback)}, 0);
    return *this;
}

Task<> AsyncWaitForCompletion(Tween tween, CancellationToken token, bool complete)
{
    if (!tween)
        throw TweenNullReferenceException();
    const Disposable cancellation = token.Register([tween, complete] { tween.Kill(complete); });
    // Both checks are needed: a tween inside a sequence stays active after completing.
    while (tween.IsActive() && !tween.IsComplete())
        co_await tween.core_->engine->GetClock()->NextFrame();
}

}  // namespace Norvane::Base
