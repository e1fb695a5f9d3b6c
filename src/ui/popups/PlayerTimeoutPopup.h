#pragma once

#include "ui/popups/BaseScrollPopup.h"

namespace Norvane::UI::Popups {

/// The player's time has run out and a bot plays for him: he may come back while his time bank lasts. `TimeoutScroll`
/// draws it.
class PlayerTimeoutPopup : public BaseScrollPopup {
    Q_OBJECT
    /// The time left, from 0 to 1 of the bank.
    NORVANE_VALUE(double, fill, SetFill)
    /// "green", "yellow" or "red".
    NORVANE_VALUE(QString, barColor, SetBarColor)
    NORVANE_VALUE(int, secondsLeft, SetSecondsLeft)
    NORVANE_VALUE(bool, canReturn, SetCanReturn)

public:
    explicit PlayerTimeoutPopup(QQuickItem* parent = nullptr);
    ~PlayerTimeoutPopup() override;

    void Start(double timeLeftInMs, double maxTimeInMs, std::function<void()> returnAction, bool instant);
    void Hide() override;
    Q_INVOKABLE void Return();

private:
    void Tick();
    void StopTimer();

    std::function<void()> returnAction_;
    double left_ = 0;  ///< when the count began, in seconds
    double bank_ = 0;
    Base::Milliseconds startedAt_{0};
    Base::Disposable ticks_;
};

}  // namespace Norvane::UI::Popups
