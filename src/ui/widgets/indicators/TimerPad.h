#pragma once

#include "domain/utils/TimeService.h"
#include "ui/core/Widget.h"

namespace Norvane::UI::Widgets {

/// A pad with the hours and minutes that are left until a moment of the server's time. `TimerPlate` draws it.
class TimerPad : public Widget {
    Q_OBJECT
    NORVANE_VALUE(QString, timerText, SetTimerText)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Unix seconds.
    void Show(qint64 timestamp);
    /// A moment that has passed hides the pad.
    void SetTimestamp(qint64 timestamp);
    void Hide();

private:
    void Tick();

    std::shared_ptr<Domain::Utils::TimeService> timeService_;
    int timeLeftInSec_ = 0;  ///< when the count began
    qint64 startTime_ = 0;   ///< by the device's clock, in milliseconds
    Base::Disposable timer_;
};

}  // namespace Norvane::UI::Widgets
