#pragma once

#include "base/reactive/Subject.h"
#include "base/tween/Tweens.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// One room of a carousel.
class CarouselSlot : public Widget {
    Q_OBJECT
    /// Its place on the arc.
    NORVANE_SETTING(int, index, SetIndex)
    /// How many play there; empty when nobody knows.
    NORVANE_SETTING(QString, playersCount, SetPlayersCount)
    NORVANE_VALUE(bool, canPlay, EnableButton)
    /// Degrees by which it is turned about its upright axis.
    NORVANE_VALUE(double, turn, SetTurn)

public:
    explicit CarouselSlot(QQuickItem* parent = nullptr) : Widget(parent) { EnableButton(true); }

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void OnRoomButtonClicked();
    void Reset();

    Base::Observable<Base::Unit> OnButtonClicked() const { return onButtonClicked_; }
    /// With its index, when it has turned away.
    Base::Observable<int> OnRotationCompleted() const { return onRotationCompleted_; }

private:
    std::shared_ptr<Base::Tweens> tweens_;
    Base::Sequence flip_;
    Base::Subject<> onButtonClicked_;
    Base::Subject<int> onRotationCompleted_;
};

}  // namespace Norvane::UI::Widgets
