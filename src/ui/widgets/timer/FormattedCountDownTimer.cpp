#include "ui/widgets/timer/FormattedCountDownTimer.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/utils/TimeService.h"

namespace Norvane::UI::Widgets {

void FormattedCountDownTimer::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    connect(this, &QQuickItem::visibleChanged, this, [this] {
        if (isVisible() && isInterrupted_)
            StartTimerFromObservable(expireAt_, true);
    });
}

void FormattedCountDownTimer::StartTimerFromLong(qint64 expireAt, bool forceUpdate)
{
    StartTimerFromObservable(Base::BehaviorSubject(expireAt), forceUpdate);
}

void FormattedCountDownTimer::StartTimerFromObservable(const Base::Observable<qint64>& expireAt, bool forceUpdate)
{
    if (isTimerStarted_ && !forceUpdate)
        return;
    Stop();
    expireAt_ = expireAt;
    isInterrupted_ = false;
    isTimerStarted_ = true;
    setVisible(true);
    language_ = localization_->OnLanguageChanged().Skip(1).SafeSubscribe([this] {
        if (ticks_)
            Write();
    });
    expiry_ = expireAt.DistinctUntilChanged().SafeSubscribe([this](qint64 end) { Count(end); });
    if (!isTimerStarted_)
        Stop();  // the first moment has passed already
}

void FormattedCountDownTimer::Count(qint64 expireAt)
{
    const int left = time_->GetDifferenceWithServerTime(expireAt, Domain::Utils::DateKind::Utc);
    if (left < 0) {
        HideTimer();
        return;
    }
    isTimerStarted_ = true;
    endOnDevice_ = time_->GetClock()->DeviceTimeMs() + left * qint64(1000);
    ticks_ = time_->GetClock()->Every(Seconds(1), [this] { Tick(); });
    Tick();
}

void FormattedCountDownTimer::Tick()
{
    // Ticks come a little late, and still a second is a second.
    const auto left = Seconds(qRound64((endOnDevice_ - time_->GetClock()->DeviceTimeMs()) / 1000.0));
    if (left < Seconds(0)) {
        ticks_.Dispose();
        isTimerStarted_ = false;
        onCompleted_.OnNext();
        return;
    }
    countDownTime_ = left;
    Write();
}

void FormattedCountDownTimer::Write()
{
    const QString time = Format(countDownTime_.Value(), *localization_);
    if (timerText()->Key().isEmpty())
        timerText()->SetPlainText(time);
    else
        timerText()->SetArguments({time});
}

QString FormattedCountDownTimer::Format(Seconds left, const Domain::Localization::ILocalizationService& localization)
{
    const auto days = std::chrono::duration_cast<std::chrono::days>(left).count();
    const QString time =
        QTime(0, 0).addSecs(static_cast<int>(left.count() % 86400)).toString(QStringLiteral("HH:mm:ss"));
    if (days == 0)
        return time;
    const auto& words = localization.Localizations().TIMERS;
    return QStringLiteral("%1 %2 %3").arg(QString::number(days), days == 1 ? words.DAY : words.DAYS, time);
}

void FormattedCountDownTimer::HideTimer()
{
    Stop();  // on a covered screen nobody else does
    setVisible(false);
}

void FormattedCountDownTimer::OnSwitchedOff()
{
    isInterrupted_ = static_cast<bool>(expiry_);
    Stop();
}

void FormattedCountDownTimer::Stop()
{
    expiry_.Dispose();
    ticks_.Dispose();
    language_.Dispose();
    isTimerStarted_ = false;
}

}  // namespace Norvane::UI::Widgets

#include "moc_FormattedCountDownTimer.cpp"
