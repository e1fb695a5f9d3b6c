/*
 * Owns the running tweens and moves them from one frame subscription, which exists only while the
 * list has entries. New cores enter through Register; Update moves them and afterwards removes
 * those that have ended or now belong to a sequence. The kill methods end matching tweens but
 * leave their removal to the next Update.
 */
#include "base/tween/Tweens.h"

#include "base/tween/TweenCore.h"

namespace Norvane::Base {

Tweens::Tweens(std::shared_ptr<Clock> clock) : clock_(std::move(clock)) {}

Tweens::~Tweens()
{
    // Handles may outlive the engine, and their cores point to it. Once stopped, they no longer
    // count as active.
    for (const auto& core : running_)
        core->Stop();
}

Tween Tweens::Add(Detail::Motion motion, double seconds)
{
    const auto core = std::make_shared<Detail::TweenCore>();
    core->motion = std::move(motion);
    core->duration = seconds;
    Register(core);
    return Tween(core);
}

Sequence Tweens::NewSequence()
{
    const auto core = std::make_shared<Detail::TweenCore>();
    core->isSequence = true;
    core->ease = QEasingCurve::Linear;
    Register(core);
    return Sequence(core);
}

Tween Tweens::CompletedTween()
{
    Tween tween = FromTo([](int) {}, 0, 0, 0);
    // Runs to its end at once, without waiting for a frame.
    tween.Complete();
    return tween;
}

void Tweens::Register(const std::shared_ptr<Detail::TweenCore>& core)
{
    core->engine = this;
    running_.push_back(core);
    if (!frames_)
        frames_ = clock_->EachFrame([this](double seconds) { Update(seconds); });
}

void Tweens::Update(double seconds)
{
    const std::size_t count = running_.size();  // what starts now moves from the next frame on
    // Goes by index and holds a copy of the pointer, because a callback may add tweens and so move
    // the vector's storage.
    for (std::size_t i = 0; i < count; ++i) {
        if (const auto core = running_[i]; !core->nested)
            core->Update(seconds);
    }
    std::erase_if(running_, [](const auto& core) { return !core->active || core->nested; });
    if (running_.empty())
        frames_.Dispose();
}

template <class Matches>
int Tweens::KillWhere(Matches matches, bool complete)
{
    int killed = 0;
    const auto running = running_;  // a callback may start others
    for (const auto& core : running) {
        // Active is checked on each turn, as a callback of an earlier one may have ended it.
        // Nested tweens are skipped, even when they match: they end with their sequence.
        if (core->active && !core->nested && matches(*core)) {
            core->End(complete, false);
            ++killed;
        }
    }
    return killed;
}

int Tweens::KillById(const QString& id, bool complete)
{
    return KillWhere([&id](const Detail::TweenCore& core) { return core.id == id; }, complete);
}

int Tweens::KillByTarget(const void* target, bool complete)
{
    return KillWhere([target](const Detail::TweenCore& core) { return core.target == target; }, complete);
}

}  // namespace Norvane::Base
