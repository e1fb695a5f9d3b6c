/*
 * Plays the sequence that follows a match, from a card with the old totals to one with the new.
 * ShowGains sets the card back, reveals the rewards one after another and then starts the flights;
 * their callbacks carry the sequence on, through OnXpCollected to ShowLevelUp when a level was
 * gained. Two wallets are kept apart: wallet_ follows each update, while currentWallet_ is a copy
 * made when ShowGains starts. Construct must have run first, since it finds the services and the
 * card.
 */
#include "screens/match/RewardsView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/bonuses/ClaimLevelUpBonusUseCase.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/match/CoinFlight.h"
#include "screens/match/LevelUpAnimation.h"
#include "ui/audio/AudioService.h"
#include "ui/core/QmlHost.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::Games::Match {

using Time = Base::Milliseconds;

namespace {

constexpr Time lead{1000};
constexpr Time showDuration{200};
constexpr Time delayToShowEachElement{150};
constexpr Time delayForProfileUpdate{1000};
// Also the divisor in OnXpParticle, so the tenth particle brings the bar to the full gain.
constexpr int particles = 10;
constexpr int lastReportedLevel = 5;

}  // namespace

void RewardsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    // Kept as a bare pointer and used again in ShowLevelUp, so the scope must outlive the view.
    scope_ = &scope;
    clock_ = scope.Resolve<Base::Clock>();
    audioService_ = scope.Resolve<UI::Audio::AudioService>();
    rewardAnimationService_ = scope.Resolve<UI::Widgets::RewardAnimationService>();
    userRepository_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    localizationService_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    claimLevelUpBonus_ = scope.Resolve<Domain::Bonuses::ClaimLevelUpBonusUseCase>();
    profileWidgetView_ = findChild<UI::Widgets::ProfileWidgetView*>();
    Own(userRepository_->Wallet().SafeSubscribe([this](const Domain::Profile::Wallet& wallet) {
        wallet_ = wallet;
        if (gains_.levels > 0 && areButtonsShown())  // the new level's rewards have come late
            profileWidgetView_->SetBalance(wallet.chips, false);
    }));
}

Base::Task<> RewardsView::ShowGains(Gains gains)
{
    gains_ = gains;
    // Copied before TakeRewards is called, so chips that come with the new level change wallet_
    // but not this balance.
    currentWallet_ = wallet_;
    if (gains_.levels > 0)
        levelUpRewards_ = claimLevelUpBonus_->TakeRewards();
    profileWidgetView_->Initialize();
    profileWidgetView_->SetLevel(gains_.levelBefore);
    profileWidgetView_->SetExperience(gains_.before.fill, gains_.before.length, 0, true);
    // Shows the balance from before the match: 1500 chips with 200 won gives 1300. A gain larger
    // than the balance gives 0, and a loss gives the present balance, since the upper bound is the
    // wallet itself.
    profileWidgetView_->SetBalance(std::clamp(currentWallet_.chips - gains_.chips, 0, currentWallet_.chips), true);
    SetCoinsReward(gains_.chips > 0 ? localizationService_->GetLocalizedAmount(gains_.chips) : QString());
    SetXpReward(gains_.xp > 0 ? localizationService_->GetLocalizedAmount(gains_.xp) : QString());
    SetIsXpBoosted(userRepository_->XpBoosterActive());
    co_await ShowEachElement();
    if (gains_.chips > 0)
        CollectCoins();
    if (gains_.xp > 0)
        CollectXp();
    else if (gains_.levels > 0)
        ShowLevelUp();
    else
        SetAreButtonsShown(true);
}

// An empty reward string skips its step and its pause. With both rewards the waits are 1150, 350,
// 350, 350 and 1000 ms, 3200 in all; with neither, 1150 and 1000.
Base::Task<> RewardsView::ShowEachElement()
{
    SetIsProfileShown(true);
    co_await clock_->Delay(lead + delayToShowEachElement);
    if (!coinsReward().isEmpty() || !xpReward().isEmpty()) {
        SetIsRewardsTextShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    if (!coinsReward().isEmpty()) {
        SetIsCoinsRewardShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    if (!xpReward().isEmpty()) {
        SetIsXpRewardShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    OnGainsShown();
    // A new level is celebrated first.
    if (gains_.levels == 0)
        SetAreButtonsShown(true);
    co_await clock_->Delay(delayForProfileUpdate);
}

void RewardsView::CollectCoins()
{
    SetAreCoinsCollected(true);
    // The flight is not awaited, so experience can fly at the same time. Its callback may come
    // after the view has gone, hence the life token beside `this`.
    FlyCoins(*rewardAnimationService_, audioService_, findChild<QQuickItem*>(QStringLiteral("coinsReward")),
             *profileWidgetView_, currentWallet_.chips - gains_.chips, gains_.chips, [this, life = GetLife()] {
                 if (!life.expired())
                     OnCollected();
             });
}

void RewardsView::CollectXp()
{
    SetIsXpCollected(true);
    audioService_->PlayEffect(QStringLiteral("matchSummary_experienceEmitStart"));
    UI::Widgets::RewardAnimationSettings flight;
    flight.type = UI::Widgets::ParticlesType::XP;
    flight.startTransform = findChild<QQuickItem*>(QStringLiteral("xpReward"));
    flight.endTransform = findChild<QQuickItem*>(QStringLiteral("experience"));
    flight.maxPaticles = particles;
    flight.onCollisionCallback = [this, life = GetLife(), count = 0]() mutable {
        if (!life.expired())
            OnXpParticle(++count);
    };
    flight.onCompleteCallback = [this, life = GetLife()] {
        if (!life.expired())
            OnXpCollected();
    };
    rewardAnimationService_->ShowWithAnimation(flight);
}

void RewardsView::OnXpParticle(int count)
{
    if (count == 1) {
        profileWidgetView_->ToggleExperienceParticles(true);
        audioService_->PlayEffect(QStringLiteral("matchSummary_experienceCollecting"));
    }
    // With a fill of 40, 25 experience and 3 particles landed this gives 40 + 75 / 10.0 = 47.5.
    // The cast keeps the fraction, and the bar stops at the old level's length until OnXpCollected
    // sets the final values.
    const double exp = gains_.before.fill + count * gains_.xp / static_cast<double>(particles);
    profileWidgetView_->SetExperience(std::min<double>(exp, gains_.before.length), gains_.before.length, 0, false);
}

void RewardsView::OnXpCollected()
{
    profileWidgetView_->SetExperience(gains_.after.fill, gains_.after.length, gains_.levels, false,
                                      [this, life = GetLife()] {
                                          if (life.expired())
                                              return;
                                          profileWidgetView_->ToggleExperienceParticles(false);
                                          if (gains_.levels > 0)
                                              ShowLevelUp();
                                          else
                                              OnCollected();
                                      });
}

void RewardsView::ShowLevelUp()
{
    HideParticles();
    levelUpAnimation_ =
        scope_->Resolve<UI::QmlHost>()->Create<LevelUpAnimation>(QStringLiteral("LevelUp"), *scope_, this);
    // Subscribed before PlayAnimation, so that the closing cannot be missed, and owned by the
    // animation, so that it ends with it.
    levelUpAnimation_->Own(levelUpAnimation_->OnAnimationClosed().SafeSubscribe([this] { UpdateProfile(); }));
    const auto xp = userRepository_->Xp().Latest().value_or(Domain::Profile::XP());
    // levelUpRewards_ is filled in ShowGains when levels is above zero, the same condition that
    // leads here, so it holds a task.
    levelUpAnimation_->PlayAnimation(currentWallet_, xp, *levelUpRewards_);
    // Level 5 is still reported and level 6 is not. A match that brings several levels sends one
    // event, for the level reached.
    if (xp.level > lastReportedLevel)
        return;
    const QString event = QStringLiteral("level_%1").arg(xp.level);
    scope_->Resolve<Domain::Analytics::IAttributionService>()->SendEvent(event);
    scope_->Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>()->SendEvent(event);
}

void RewardsView::UpdateProfile()
{
    profileWidgetView_->SetBalance(wallet_.chips, false);
    if (const auto xp = userRepository_->Xp().Latest()) {
        profileWidgetView_->SetLevel(xp->level);
        // With levels at 1000 and 1500 and 1200 experience, the bar shows 200 of 500.
        profileWidgetView_->SetExperience(xp->currentXp - xp->previousLevelAt, xp->nextLevelAt - xp->previousLevelAt, 0,
                                          true);
    }
    OnCollected();
    // From now on the wallet subscription in Construct passes later balances to the card.
    SetAreButtonsShown(true);
}

void RewardsView::HideParticles() { rewardAnimationService_->HideAllParticles(); }

}  // namespace Norvane::Games::Match

#include "moc_RewardsView.cpp"
