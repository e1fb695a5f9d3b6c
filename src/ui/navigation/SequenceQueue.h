#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"

#include <deque>

namespace Norvane::UI::Navigation {

/// Plays the animations of several views one view after the other.
class SequenceQueue : public Base::Owner {
public:
    explicit SequenceQueue(std::shared_ptr<Base::Tweens> tweens) : tweens_(std::move(tweens)) {}
    ~SequenceQueue() { EndLife(); }

    /// Plays these tweens together, after what waits already.
    void Add(const std::vector<Base::Tween>& animations);
    /// Everything playing or waiting jumps to its end.
    void Clear();

    /// When the queue runs empty.
    Base::Observable<Base::Unit> OnSequenceComplete() const { return onSequenceComplete_; }

private:
    void ProcessNext();
    void OnComplete();

    std::shared_ptr<Base::Tweens> tweens_;
    std::deque<Base::Sequence> queue_;
    Base::Sequence current_;
    bool processing_ = false;
    Base::Subject<> onSequenceComplete_;
};

/// The two queues that all views share: a new screen cuts short whatever is still leaving.
struct ViewQueues {
    explicit ViewQueues(std::shared_ptr<Base::Tweens> tweens) : enter(tweens), exit(tweens) {}
    SequenceQueue enter;
    SequenceQueue exit;
};

}  // namespace Norvane::UI::Navigation
