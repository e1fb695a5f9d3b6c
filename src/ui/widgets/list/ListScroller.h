#pragma once

#include "base/tween/Tweens.h"
#include "ui/widgets/scroll/DragArea.h"
#include "ui/widgets/scroll/Swipe.h"

#include <QPointer>

namespace Norvane::UI::Widgets {

/// Moves a list under the finger. Only the rows on the screen exist, so the list's length is a guess that changes on
/// the way: it is moved by steps, never to a place. `ListArea` draws it.
///
/// What a tap takes out of the list lets the next row slide under the finger: a quick second tap there does nothing.
class ListScroller : public DragArea {
    Q_OBJECT
    /// The ListView.
    NORVANE_SETTING(QQuickItem*, list, SetList)

public:
    explicit ListScroller(QQuickItem* parent = nullptr);

    void Construct(Base::Scope& scope) override;

    /// How much of the list is hidden beyond an edge, as far as it is known.
    double Above() const;
    double Below() const;
    /// Moves by itself until nothing is hidden there.
    Base::Tween ScrollTo(Qt::Edge edge, double seconds);
    /// Puts that line where the list begins.
    void BeginAt(int index);
    /// The list has been moved, or pulled at its end.
    Q_SIGNAL void moved();

protected:
    bool childMouseEventFilter(QQuickItem* receiver, QEvent* event) override;
    bool OnPress(const QPointF& position) override;
    void OnBeginDrag(const QPointF& position) override;
    void OnDrag(const QPointF& position) override;
    void OnEndDrag(const QPointF& position) override;
    void wheelEvent(QWheelEvent* event) override;

private:
    /// Answers whether there was something left to move.
    bool MoveBy(double step);
    double Position() const;
    void SetPosition(double position);
    double FirstPosition() const;
    double LastPosition() const;

    struct Touch {
        QPointF place;
        Base::Milliseconds endedAt;
    };
    bool IsSecondOfPair(const QPointF& position) const;

    std::shared_ptr<Base::Tweens> tweens_;
    std::shared_ptr<Base::Clock> clock_;
    Swipe swipe_;
    double lastY_ = 0;
    double velocity_ = 0;
    Base::Disposable gliding_;
    Base::Tween scrolling_;
    std::optional<Touch> lastTouch_;
};

}  // namespace Norvane::UI::Widgets
