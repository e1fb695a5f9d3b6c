/*
 * Sends a fixed number of coins from an item to the purse on the player's card, and raises the
 * balance shown there with each coin that lands. The callbacks outlive this call, so they carry
 * the card's life token and do nothing once the card is gone.
 */
#include "screens/match/CoinFlight.h"

#include "ui/audio/AudioService.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::Games::Match {

namespace {

constexpr int coins = 10;

}  // namespace

void FlyCoins(UI::Widgets::RewardAnimationService& flights, std::shared_ptr<UI::Audio::AudioService> audio,
              QQuickItem* from, UI::Widgets::ProfileWidgetView& card, int oldBalance, int reward,
              std::function<void()> onLanded)
{
    audio->PlayEffect(QStringLiteral("matchSummary_coinEmitStart"));
    // Rounded, so the steps may miss the reward: 25 gives 2.5 and, by the default rounding to
    // even, steps of 2, which make 20 after ten coins.
    const int balanceStep = static_cast<int>(std::nearbyint(reward / static_cast<double>(coins)));
    UI::Widgets::RewardAnimationSettings flight;
    flight.type = UI::Widgets::ParticlesType::Coin;
    flight.startTransform = from;
    flight.endTransform = card.findChild<QQuickItem*>(QStringLiteral("purse"));
    flight.maxPaticles = coins;
    flight.onCollisionCallback = [audio, &card, life = card.GetLife(), oldBalance, balanceStep, count = 0]() mutable {
        if (life.expired())
            return;
        if (++count == 1)
            audio->PlayEffect(QStringLiteral("matchSummary_coinCollecting"));
        card.SetBalance(oldBalance + count * balanceStep, false);
    };
    // Sets the exact sum, whatever the rounded steps came to. If the card is gone, onLanded is not
    // called either.
    flight.onCompleteCallback = [&card, life = card.GetLife(), newBalance = oldBalance + reward, onLanded] {
        if (life.expired())
            return;
        card.SetBalance(newBalance, false);
        if (onLanded)
            onLanded();
    };
    flights.ShowWithAnimation(flight);
}

}  // namespace Norvane::Games::Match
