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
    end_ = expireAt;
    endOnDevice_ = time_->GetClock()->DeviceTimeMs() + left * qint64(1000);
    ticks_ = time_->GetClock()->Every(Seconds(1), [this] { Tick(); });
    Tick();
}

/// The player may have set the device's clock, which shows once the server has told its time again. Its answers tell
/// whole seconds: with less than a few of them the count would stumble.
void FormattedCountDownTimer::FollowServerTime()
{
    constexpr qint64 tolerance = 3000;
    const qint64 end = time_->GetClock()->DeviceTimeMs() +
                       time_->GetDifferenceWithServerTime(end_, Domain::Utils::DateKind::Utc) * qint64(1000);
    if (std::abs(end - endOnDevice_) > tolerance)
        endOnDevice_ = end;
}

void FormattedCountDownTimer::Tick()
{
    FollowServerTime();
    // Ticks come a little late, and still a second is a second.
    const auto left = Seconds(qRound64((endOnDevice_ - time_->GetClock()->DeviceTimeMs()) / 1000.0));
    if (left < Seconds(0)) {
        // It keeps looking: with the device's clock set forward the end has not come yet.
        if (std::exchange(isTimerStarted_, false))
            onCompleted_.OnNext();
        return;
    }
    isTimerStarted_ = true;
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
    return QStringLiteral("%1 %2 %3").arg(QString::number(days), localization.WordAfter(days, words.DAY, words.DAYS),
                                          time);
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
