/*
 * Merges the tweens of each Add into one sequence and plays the sequences in order of arrival; the
 * completion of one starts the next, or reports the end when none waits.
 */
#include "ui/navigation/SequenceQueue.h"

namespace Norvane::UI::Navigation {

void SequenceQueue::Add(const std::vector<Base::Tween>& animations)
{
    Base::Sequence sequence = tweens_->NewSequence();
    for (const Base::Tween& animation : animations) {
        if (animation)
            sequence.Insert(0, animation);
    }
    sequence.BindTo(*this).Pause();
    queue_.push_back(sequence);
    if (!processing_)
        ProcessNext();
}

void SequenceQueue::ProcessNext()
{
    processing_ = true;
    current_ = queue_.front();
    queue_.pop_front();
    current_.OnComplete([this] { OnComplete(); }).Play();
}

void SequenceQueue::OnComplete()
{
    processing_ = false;
    if (queue_.empty())
        onSequenceComplete_.OnNext();
    else
        ProcessNext();
}

void SequenceQueue::Clear()
{
    // Emptied first, so that when the playing sequence completes below, OnComplete finds no
    // successor to start.
    const std::deque<Base::Sequence> waiting = std::exchange(queue_, {});
    for (const Base::Sequence& sequence : waiting)
        sequence.Complete();
    if (processing_ && current_.IsActive())
        current_.Complete();
}

}  // namespace Norvane::UI::Navigation
