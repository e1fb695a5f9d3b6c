#pragma once

#include "base/reactive/Subject.h"
#include "base/time/Clock.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Advertisements {

/// A row of dominoes that fall, and end with a clap. Whoever closes it early has not seen it. `HouseFilm` draws it.
class HouseFilmView : public Widget {
    Q_OBJECT
    NORVANE_VALUE(int, secondsLeft, SetSecondsLeft)

public:
    static constexpr int length = 8;  // seconds

    explicit HouseFilmView(QQuickItem* parent = nullptr) : Widget(parent) { SetSecondsLeft(length); }

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Close();

    /// Once: whether the player has seen it to its end.
    Base::Observable<bool> OnEnd() const { return onEnd_; }

private:
    Base::Subject<bool> onEnd_;
    Base::Disposable quiet_;
    Base::Disposable ticks_;
};

}  // namespace Norvane::UI::Advertisements
