#pragma once

#include "base/reactive/Subject.h"
#include "ui/gestures/Gestures.h"

namespace Norvane::UI {
class QmlHost;
}

namespace Norvane::UI::Gestures {

/// Watches the first finger on the screen, whoever else gets its touches, and says what it did once it has left: a
/// swipe, or something else. The mouse counts as a finger.
class GesturesService : public QObject {
    Q_OBJECT

public:
    explicit GesturesService(std::shared_ptr<QmlHost> host);

    Base::Observable<Swipe> OnSwipe() const { return onSwipe_; }
    Base::Observable<NonSwipePointerUp> OnNonSwipePointerUp() const { return onNonSwipePointerUp_; }

    static Swipe CreateSwipe(const QPointF& startPosition, const QPointF& endPosition);
    static SwipeType GetSwipeDirection(const QPointF& direction);

private:
    static constexpr double minimumDistance = 40;
    static constexpr qsizetype maxPositionsCount = 5;

    bool eventFilter(QObject* watched, QEvent* event) override;
    void Follow(QEventPoint::State state, const QPointF& position);
    void DetectSwipe();

    std::shared_ptr<QmlHost> host_;
    int firstFinger_ = 0;
    QList<QPointF> positions_;  ///< since the finger came down
    Base::Subject<Swipe> onSwipe_;
    Base::Subject<NonSwipePointerUp> onNonSwipePointerUp_;
};

}  // namespace Norvane::UI::Gestures
