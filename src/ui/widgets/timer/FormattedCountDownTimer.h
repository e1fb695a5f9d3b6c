#pragma once

#include "base/reactive/ReactiveProperty.h"
#include "ui/widgets/text/LocalizedTMP.h"

#include <chrono>

namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::UI::Widgets {

/// Counts down to a moment of the server's time, second by second. With a key on its text, the time stands in that
/// sentence. `CountDown` draws it.
class FormattedCountDownTimer : public Widget {
    Q_OBJECT
    NORVANE_SETTING(Norvane::UI::Widgets::LocalizedTMP*, timerText, SetTimerText)
    /// The name of a picture, or nothing.
    NORVANE_SETTING(QString, background, SetBackgroundSprite)

public:
    using Seconds = std::chrono::seconds;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    /// Follows the latest moment, in Unix seconds. A moment that has passed hides the timer. While it counts, a new
    /// start does nothing unless it is forced. Hiding the timer ends the count; when what it lies in was hidden, it
    /// goes on with that.
    void StartTimerFromObservable(const Base::Observable<qint64>& expireAt, bool forceUpdate = false);
    void StartTimerFromLong(qint64 expireAt, bool forceUpdate = false);
    void HideTimer();

    void SetDescriptionKey(const QString& key) { timerText()->SetKey(key); }

    bool IsTimerStarted() const { return isTimerStarted_; }
    /// What was left at the last tick.
    Base::Observable<Seconds> CountDownTime() const { return countDownTime_; }
    /// Once the count has passed zero; the timer stays on the screen.
    Base::Observable<Base::Unit> OnCompleted() const { return onCompleted_; }

    /// As count-downs write it: with the days, when there are any.
    static QString Format(Seconds left, const Domain::Localization::ILocalizationService& localization);

protected:
    void OnSwitchedOff() override;

private:
    void Count(qint64 expireAt);
    void FollowServerTime();
    void Tick();
    void Write();
    void Stop();

    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    Base::ReactiveProperty<Seconds> countDownTime_{Seconds(0)};
    Base::Subject<> onCompleted_;
    qint64 end_ = 0;          ///< in Unix seconds of the server's time
    qint64 endOnDevice_ = 0;  ///< in milliseconds of the device's clock
    bool isTimerStarted_ = false;
    Base::Observable<qint64> expireAt_;
    bool isInterrupted_ = false;
    Base::Disposable expiry_, ticks_, language_;
};

}  // namespace Norvane::UI::Widgets
