/*
 * Runs the celebration of a new level. PlayAnimation fills in the level, progress and balance,
 * then starts two coroutines side by side: LetGo allows the player to continue after the opening,
 * and HandOver waits for the rewards, shows them, lets them fly and announces a booster. Close may
 * come during any of HandOver's waits, so it looks at isOpen again after each of them.
 */
#include "screens/match/LevelUpAnimation.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/match/CoinFlight.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::Games::Match {

using Domain::Generic::Reward::ItemType;
using Time = Base::Milliseconds;

namespace {

constexpr Time opening{900};
constexpr Time looking{1200};
constexpr Time hideDuration{200};
constexpr Time beforeBooster{3000};
constexpr Time fadeOut{300};

}  // namespace

void LevelUpAnimation::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    audioService_ = scope.Resolve<UI::Audio::AudioService>();
    localizationService_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    rewardAnimationService_ = scope.Resolve<UI::Widgets::RewardAnimationService>();
    notificationService_ = scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    profileWidgetView_ = findChild<UI::Widgets::ProfileWidgetView*>();
}

void LevelUpAnimation::PlayAnimation(const Domain::Profile::Wallet& wallet, const Domain::Profile::XP& xp,
                                     Base::Task<Rewards> rewards)
{
    // The balance without the reward, kept because the coin flight needs it later together with
    // the amount won.
    chips_ = wallet.chips;
    SetLevel(xp.level);
    profileWidgetView_->Initialize();
    profileWidgetView_->SetLevel(xp.level);
    // The bar counts within the level: with 250 XP in a level from 200 to 400 it stands at 50 of
    // 200.
    profileWidgetView_->SetExperience(xp.currentXp - xp.previousLevelAt, xp.nextLevelAt - xp.previousLevelAt, 0, true);
    profileWidgetView_->SetBalance(wallet.chips, true);
    SetIsOpen(true);
    audioService_->PlayEffect(QStringLiteral("levelUp_show"));
    LetGo().Forget();
    HandOver(std::move(rewards)).Forget();
}

Base::Task<> LevelUpAnimation::LetGo()
{
    co_await clock_->Delay(opening);
    SetCanContinue(true);
}

void LevelUpAnimation::ShowRewards(const Rewards& rewards)
{
    // Several items of one kind add up to one figure; other kinds are passed over.
    for (const auto& item : rewards) {
        if (item.type == ItemType::ChipPack)
            chipsReward_ += item.amount;
        else if (item.type == ItemType::SkippiesPack)
            skippiesReward_ += item.amount;
        else if (item.type == ItemType::Booster)
            boostersReward_ += item.lifetime;
    }
    if (chipsReward_ != 0)
        SetCoins(localizationService_->GetLocalizedAmount(chipsReward_));
    if (skippiesReward_ != 0)
        SetSkippies(localizationService_->GetLocalizedAmount(skippiesReward_));
    if (boostersReward_ > 0)
        SetBooster(localizationService_->GetLocalizedLifetime(boostersReward_));
    SetAreRewardsShown(true);
}

Base::Task<> LevelUpAnimation::HandOver(Base::Task<Rewards> rewards)
{
    // The rewards may take longer than the player stays; then nothing is shown or flown.
    const Rewards items = co_await rewards;
    if (!isOpen())
        co_return;
    ShowRewards(items);
    // Leaves the rewards up for 900 + 1200 = 2100 ms before they are hidden.
    co_await clock_->Delay(opening + looking);
    if (!isOpen())
        co_return;
    SetAreRewardsShown(false);
    co_await clock_->Delay(hideDuration);
    if (!isOpen())
        co_return;
    // Only chips and skippies fly, so a booster alone leaves this false and its popup does not
    // wait.
    SetHasEffect(chipsReward_ > 0 || skippiesReward_ > 0);
    if (chipsReward_ > 0)
        FlyCoins(*rewardAnimationService_, audioService_, findChild<QQuickItem*>(QStringLiteral("levelUpRewards")),
                 *profileWidgetView_, chips_, chipsReward_);
    if (skippiesReward_ > 0)
        FlySkippies();
    if (boostersReward_ <= 0)
        co_return;
    // Gives the flight three seconds, so that the popup does not come up over it.
    if (hasEffect())
        co_await clock_->Delay(beforeBooster);
    if (isOpen())
        notificationService_->ShowXpBoosterActivatedPopup(QStringLiteral(""));
}

void LevelUpAnimation::FlySkippies()
{
    UI::Widgets::RewardAnimationSettings flight;
    flight.type = UI::Widgets::ParticlesType::Skippies;
    flight.startTransform = findChild<QQuickItem*>(QStringLiteral("levelUpRewards"));
    flight.endTransform = findChild<QQuickItem*>(QStringLiteral("purse"));
    rewardAnimationService_->ShowWithAnimation(flight);
}

void LevelUpAnimation::Close()
{
    // The open state is dropped before anything else is told, so a HandOver that wakes later stops
    // at its next check.
    SetCanContinue(false);
    SetAreRewardsShown(false);
    SetIsOpen(false);
    audioService_->PlayEffect(QStringLiteral("levelUp_hide"));
    rewardAnimationService_->HideAllParticles();
    // Subscribers hear of the closing at once, while the widget itself retires 300 ms later, after
    // the fade-out.
    onAnimationClosed_.OnNext();
    end_ = clock_->After(fadeOut, [this] { Retire(); });
}

}  // namespace Norvane::Games::Match

#include "moc_LevelUpAnimation.cpp"
