#pragma once

#include <QQuickItem>

namespace Norvane::UI::Gestures {

enum class SwipeType { Null, Up, Down, Left, Right };

// Positions are points of the canvas.

struct PotentialSwipe {
    QPointF startPosition;

    /// For those who listen only to swipes on their own panel.
    bool DidSwipeBeginInRect(const QQuickItem& rect) const;
};

struct FinishedSwipe : PotentialSwipe {
    QPointF endPosition;
};

struct Swipe : FinishedSwipe {
    QPointF direction;  ///< of length 1, or nothing
    SwipeType type = SwipeType::Null;
};

struct NonSwipePointerUp : FinishedSwipe {};

}  // namespace Norvane::UI::Gestures
