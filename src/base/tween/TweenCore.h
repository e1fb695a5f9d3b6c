#pragma once

#include "base/tween/Tween.h"

#include <vector>

namespace Norvane::Base::Detail {

/// The state and course of one tween. A sequence is a core with steps instead of a motion.
class TweenCore {
public:
    struct Step {
        double at;
        std::shared_ptr<TweenCore> tween;  ///< or none: then a callback
        std::function<void()> callback;
    };

    /// Steps stand in the order of their times; of two at one time the earlier added comes first.
    void AddStep(Step step, double length);

    void Update(double seconds);

    /// Renders the state at a time since the start of the first loop, running what lies between.
    void MoveTo(double position, bool innerCallbacks);
    void End(bool complete, bool innerCallbacks);
    /// Ends it where it stands, with all that a sequence holds.
    void Stop();
    void Rewind();

    double TotalDuration() const;
    double FullLength() const { return delay + TotalDuration(); }

    Tweens* engine = nullptr;
    Motion motion;
    std::vector<Step> steps;
    bool isSequence = false;
    double lastStepAt = 0;

    Ease ease;
    double duration = 0;
    double delay = 0;
    int loops = 1;
    LoopType loopType = LoopType::Restart;

    QString id;
    const void* target = nullptr;
    Life life;
    bool bound = false;

    std::function<void()> onStart, onComplete;

    double waited = 0;    ///< of the delay
    double position = 0;  ///< since the start, over all loops
    bool playing = true;
    bool started = false;
    bool complete = false;
    bool active = true;
    bool nested = false;  ///< moved by a sequence, not by the engine

private:
    void Start();
    bool HasLostOwner() const { return bound && life.expired(); }
    void Render(double from, double to, bool innerCallbacks);
    void RenderSteps(double from, double to, bool includeFrom, bool innerCallbacks);
    void RewindSteps();
};

}  // namespace Norvane::Base::Detail
