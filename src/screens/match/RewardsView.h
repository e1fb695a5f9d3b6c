#pragma once

#include "domain/generic/reward/Reward.h"
#include "domain/profile/Wallet.h"
#include "ui/navigation/View.h"

#include <QPointer>

namespace Norvane::Domain::Bonuses {
class ClaimLevelUpBonusUseCase;
}
namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Audio {
class AudioService;
}
namespace Norvane::UI::Widgets {
class ProfileWidgetView;
class RewardAnimationService;
}  // namespace Norvane::UI::Widgets

namespace Norvane::Games::Match {

class LevelUpAnimation;

/// What a match has brought: chips and experience fly to the player's card, and a new level is celebrated. Then the
/// buttons that lead on are there. `MatchRewards` draws it.
class RewardsView : public UI::Navigation::View {
    Q_OBJECT
    // What has come up so far.
    NORVANE_VALUE(bool, isProfileShown, SetIsProfileShown)
    NORVANE_VALUE(bool, isRewardsTextShown, SetIsRewardsTextShown)
    NORVANE_VALUE(bool, isCoinsRewardShown, SetIsCoinsRewardShown)
    NORVANE_VALUE(bool, isXpRewardShown, SetIsXpRewardShown)
    NORVANE_VALUE(bool, areButtonsShown, SetAreButtonsShown)
    NORVANE_VALUE(QString, coinsReward, SetCoinsReward)
    NORVANE_VALUE(QString, xpReward, SetXpReward)
    NORVANE_VALUE(bool, isXpBoosted, SetIsXpBoosted)
    // Collected rewards are ticked off.
    NORVANE_VALUE(bool, areCoinsCollected, SetAreCoinsCollected)
    NORVANE_VALUE(bool, isXpCollected, SetIsXpCollected)

public:
    using UI::Navigation::View::View;

    void Construct(Base::Scope& scope) override;

protected:
    /// The level's experience bar: how far it is filled, and how long it is.
    struct Bar {
        int fill = 0;
        int length = 0;
    };
    struct Gains {
        int chips = 0;
        int xp = 0;
        int levels = 0;
        int levelBefore = 0;
        Bar before;
        Bar after;
    };

    Base::Task<> ShowGains(Gains gains);
    /// All that was won stands there, and is about to be counted.
    virtual void OnGainsShown() {}
    /// A part of it has arrived.
    virtual void OnCollected() {}

    const Domain::Profile::Wallet& CurrentWallet() const { return wallet_; }
    UI::Widgets::ProfileWidgetView& Card() const { return *profileWidgetView_; }
    void HideParticles();

private:
    Base::Task<> ShowEachElement();
    void CollectCoins();
    void CollectXp();
    void OnXpParticle(int count);
    void OnXpCollected();
    void ShowLevelUp();
    void UpdateProfile();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<UI::Audio::AudioService> audioService_;
    std::shared_ptr<UI::Widgets::RewardAnimationService> rewardAnimationService_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> userRepository_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localizationService_;
    std::shared_ptr<Domain::Bonuses::ClaimLevelUpBonusUseCase> claimLevelUpBonus_;
    UI::Widgets::ProfileWidgetView* profileWidgetView_ = nullptr;

    Gains gains_;
    Domain::Profile::Wallet wallet_;         ///< as it is now
    Domain::Profile::Wallet currentWallet_;  ///< after the match, without the rewards of a new level
    std::optional<Base::Task<std::vector<Domain::Generic::Reward::RewardItem>>> levelUpRewards_;
    QPointer<LevelUpAnimation> levelUpAnimation_;
};

}  // namespace Norvane::Games::Match
