/*
 * Counts down the time a player has to come back, showing it as a bar fill, a colour and whole
 * seconds. Start stores the time left and a clock reading, and Tick works out the rest from those
 * two, so uneven frames add no drift. Running out, Return and Hide all go through StopTimer, which
 * ends the frame callbacks and the warning sound.
 */
#include "ui/popups/PlayerTimeoutPopup.h"

#include "ui/audio/AudioService.h"

#include <algorithm>

namespace Norvane::UI::Popups {

namespace {
const QString littleTimeLeft = QStringLiteral("avatar_littleTimeLeft");
}

PlayerTimeoutPopup::PlayerTimeoutPopup(QQuickItem* parent) : BaseScrollPopup(parent)
{
    SetDuration(0.25);
    EnableDisablerClick(false);
    SetCanReturn(true);
}

PlayerTimeoutPopup::~PlayerTimeoutPopup() { StopTimer(); }

void PlayerTimeoutPopup::Start(double timeLeftInMs, double maxTimeInMs, std::function<void()> returnAction,
                               bool instant)
{
    returnAction_ = std::move(returnAction);
    left_ = timeLeftInMs / 1000;
    // The floor of 0.001 s keeps Tick from dividing by zero.
    bank_ = std::max(maxTimeInMs / 1000, 0.001);
    startedAt_ = GetTweens()->GetClock()->Now();
    SetSecondsLeft(static_cast<int>(std::nearbyint(left_)));
    if (instant) {
        setOpacity(1);
        SetOpenness(1);
        SetContentOpacity(1);
    } else {
        Show();
    }
    // Runs before subscribing: if no time is left, it clears canReturn and no frame callback is
    // taken.
    Tick();
    if (canReturn())
        ticks_ = GetTweens()->GetClock()->EachFrame([this](double) { Tick(); });
}

void PlayerTimeoutPopup::Tick()
{
    const double left = left_ - std::chrono::duration<double>(GetTweens()->GetClock()->Now() - startedAt_).count();
    SetFill(std::clamp(left / bank_, 0.0, 1.0));
    if (left <= 0) {
        SetSecondsLeft(0);
        SetCanReturn(false);
        StopTimer();
        return;
    }
    // The colour turns half a second before half and a quarter of the bank are left.
    const QString color = left > std::nearbyint(bank_ * 0.5) + 0.5    ? QStringLiteral("green")
                          : left > std::nearbyint(bank_ * 0.25) + 0.5 ? QStringLiteral("yellow")
                                                                      : QStringLiteral("red");
    // With a bank of 20 s the bar is green above 10.5 s, yellow above 5.5 s, then red. The sound
    // starts on the change into red, not on each red frame.
    if (color == u"red" && barColor() != u"red")
        GetAudio()->PlayCachedEffect(littleTimeLeft, true);
    SetBarColor(color);
    SetSecondsLeft(static_cast<int>(left));
}

void PlayerTimeoutPopup::StopTimer()
{
    ticks_.Dispose();
    if (GetAudio())
        GetAudio()->StopCachedEffect(littleTimeLeft, 0);
}

void PlayerTimeoutPopup::Return()
{
    if (!canReturn())
        return;
    // Cleared before the action runs, so a second call does nothing.
    SetCanReturn(false);
    StopTimer();
    if (returnAction_)
        returnAction_();
}

void PlayerTimeoutPopup::Hide()
{
    StopTimer();
    BaseScrollPopup::Hide();
}

}  // namespace Norvane::UI::Popups

#include "moc_PlayerTimeoutPopup.cpp"
