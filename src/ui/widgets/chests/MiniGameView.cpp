/*
 * Runs a small game of choice as a chain of timed coroutines. The chests appear, come to rest and
 * wait for a tap, while one after another shakes as a hint. The tap ends the waiting, hands the
 * other amounts to the chests not taken and starts the opening, which leads on to the coin flight
 * and the closing. The prize is fixed before the choice, so the tap decides only where it is
 * shown. The end is reported from two places, and a flag lets only the first one through.
 */
#include "ui/widgets/chests/MiniGameView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/localization/ILocalizationService.h"
#include "ui/audio/AudioService.h"
#include "ui/vibration/VibrationService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

#include <algorithm>

namespace Norvane::UI::Widgets {

namespace {

using namespace std::chrono_literals;

// The layout moves in the same time.
constexpr auto untilChests = 500ms;
constexpr auto untilAllStand = 1200ms;
constexpr auto untilFirstShake = 2000ms;
constexpr auto oneShake = 1600ms;
// Counted from the start of one shake to the start of the next: after 1600 ms of shaking, 3900 ms
// of rest remain.
constexpr auto betweenShakes = 5500ms;
constexpr auto untilOpening = 1900ms;
constexpr auto untilItSprings = 420ms;
constexpr auto untilCoinsFly = 400ms;
constexpr auto untilClosing = 2200ms;
constexpr auto closing = 500ms;

const QString pulse = QStringLiteral("chest_pulse_loop");

}  // namespace

MiniGameView::MiniGameView(QQuickItem* parent) : Widget(parent)
{
    // Chests count from 0, so 0 would already mean the first one.
    SetShaking(-1);
    SetChosen(-1);
}

void MiniGameView::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    vibration_ = scope.Resolve<Vibration::VibrationService>();
    rewards_ = scope.Resolve<RewardAnimationService>();
}

void MiniGameView::Show(int style, int reward, const std::vector<int>& allRewards, QQuickItem* coinTarget)
{
    SetStyle(style);
    reward_ = reward;
    // Drops every amount equal to the prize, not just one: a prize of 20 out of 10, 20, 50 leaves
    // 10 and 50.
    std::copy_if(allRewards.begin(), allRewards.end(), std::back_inserter(otherRewards_),
                 [reward](int other) { return other != reward; });
    coinTarget_ = coinTarget;
    Appear().Forget();
}

Base::Task<> MiniGameView::Appear()
{
    co_await clock_->Delay(untilChests);
    SetIsShown(true);
    audio_->PlayEffect(QStringLiteral("chest_show"));
    co_await clock_->Delay(untilAllStand);
    isPulsing_ = true;
    audio_->PlayCachedEffect(pulse, true);
    SetAreChestsOn(true);
    co_await Shake();
}

Base::Task<> MiniGameView::Shake()
{
    co_await clock_->Delay(untilFirstShake);
    // The condition is read only between rounds, so a shake under way when a chest is taken still
    // runs out and is reset to -1.
    for (int chest = 0; areChestsOn(); chest = (chest + 1) % chestCount) {
        audio_->PlayEffect(QStringLiteral("chest_shake"));
        SetShaking(chest);
        co_await clock_->Delay(oneShake);
        SetShaking(-1);
        co_await clock_->Delay(betweenShakes - oneShake);
    }
}

void MiniGameView::StopPulse(double fadeSeconds)
{
    // Both a choice and a switching off come here; the flag keeps the second from stopping the
    // sound again.
    if (std::exchange(isPulsing_, false))
        audio_->StopCachedEffect(pulse, fadeSeconds);
}

void MiniGameView::Choose(int chest)
{
    // Turned off by the first tap, so later taps change nothing.
    if (!areChestsOn())
        return;
    SetAreChestsOn(false);
    vibration_->Light();
    StopPulse(0.2);
    audio_->PlayEffect(QStringLiteral("chest_click"));
    QStringList amounts;
    // Amounts are taken from the back: with 10 and 50 left and chest 1 taken, chest 0 shows 50 and
    // chest 2 shows 10. When they run out, the text stays empty.
    for (int other = 0; other < chestCount; ++other) {
        if (other == chest || otherRewards_.empty()) {
            amounts << QString();
            continue;
        }
        amounts << localization_->GetLocalizedAmount(otherRewards_.back());
        otherRewards_.pop_back();
    }
    SetAmounts(amounts);
    SetChosen(chest);
    Open().Forget();
}

Base::Task<> MiniGameView::Open()
{
    co_await clock_->Delay(untilOpening);
    audio_->PlayEffect(QStringLiteral("chest_opening"));
    co_await clock_->Delay(untilItSprings);
    vibration_->Medium();
    SetIsOpened(true);
    SetRewardText(localization_->GetLocalizedAmount(reward_));
    co_await clock_->Delay(untilCoinsFly);
    co_await Collect();
}

Base::Task<> MiniGameView::Collect()
{
    RewardAnimationSettings flight;
    flight.startTransform = animationCentre();
    flight.endTransform = coinTarget_;
    flight.onCompleteCallback = [this, life = GetLife()] {
        // The flight can outlast this view, so its life is checked before the view is touched.
        if (!life.expired())
            Land();
    };
    flight.renderLayer = Layer::HigherModals;
    flight.hasPad = true;
    flight.rewardAmount = reward_;
    try {
        rewards_->ShowWithAnimation(flight);
    } catch (const Base::Exception& error) {  // there is no balance to fly to
        Base::Log::Warning(error.Message());
    }
    co_await clock_->Delay(untilClosing);
    audio_->PlayEffect(QStringLiteral("chest_scale_down"));
    SetIsClosing(true);
    co_await clock_->Delay(closing);
    // Does nothing if the coins have landed already; otherwise the prize is reported here, before
    // the view retires.
    Land();
    Retire();
}

void MiniGameView::Land()
{
    if (!std::exchange(hasLanded_, true))
        onCollect_.OnNext();
}

}  // namespace Norvane::UI::Widgets

#include "moc_MiniGameView.cpp"
