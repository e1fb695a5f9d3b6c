#include "ui/widgets/indicators/TimerPad.h"

#include "base/injection/Scope.h"

namespace Norvane::UI::Widgets {

void TimerPad::Construct(Base::Scope& scope) { timeService_ = scope.Resolve<Domain::Utils::TimeService>(); }

void TimerPad::Show(qint64 timestamp)
{
    setOpacity(1);
    SetTimestamp(timestamp);
}

void TimerPad::SetTimestamp(qint64 timestamp)
{
    timeLeftInSec_ = timeService_->GetDifferenceWithServerTime(timestamp, Domain::Utils::DateKind::Local);
    if (timeLeftInSec_ < 1) {
        Hide();
        return;
    }
    startTime_ = timeService_->GetClock()->DeviceTimeMs();
    timer_ = timeService_->GetClock()->Every(std::chrono::seconds(1), [this] { Tick(); });
    Tick();
}

void TimerPad::Tick()
{
    const qint64 left = timeLeftInSec_ - (timeService_->GetClock()->DeviceTimeMs() - startTime_) / 1000;
    SetTimerText(QStringLiteral("%1h %2m")
                     .arg(left / 3600, 2, 10, QLatin1Char('0'))
                     .arg(left / 60 % 60, 2, 10, QLatin1Char('0')));
    if (left < 1)
        timer_.Dispose();
}

void TimerPad::Hide()
{
    setOpacity(0);
    timer_.Dispose();
}

}  // namespace Norvane::UI::Widgets

#include "moc_TimerPad.cpp"
