#pragma once

#include "screens/challenges/ChallengeDisplay.h"

namespace Norvane::Domain::Challenges {
class ClaimChallengeRewardUseCase;
class RerollChallengeRewardUseCase;
}  // namespace Norvane::Domain::Challenges
namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::GameSettings {
class IGameSettingsRepository;
}
namespace Norvane::Domain::Main {
class IMetagameNavigator;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::UI::Widgets {
class RewardAnimationService;
}

namespace Norvane::UI::Challenges {

/// One card of the challenges screen: play for it, exchange it, take its reward. `ChallengeCard` draws it.
class ChallengeBox : public ChallengeDisplay {
    Q_OBJECT
    /// Its reward waits, and can be taken now.
    NORVANE_VALUE(bool, isReady, SetIsReady)
    NORVANE_VALUE(bool, canClaim, SetClaimButtonEnabled)
    NORVANE_VALUE(bool, canGo, SetCanGo)
    NORVANE_VALUE(bool, canReroll, SetCanReroll)
    /// Else a film pays for another challenge.
    NORVANE_VALUE(bool, usesSkippies, SetUsesSkippies)
    NORVANE_VALUE(int, priceInSkippies, SetPriceInSkippies)
    NORVANE_VALUE(bool, isRerolling, SetIsRerolling)
    NORVANE_VALUE(bool, isLocked, SetIsLocked)
    NORVANE_VALUE(bool, isTaken, SetIsTaken)
    /// What the way there is called: key paths, the second one for the mode of the game.
    NORVANE_VALUE(QString, goLabel, SetGoLabel)
    NORVANE_VALUE(QString, modeLabel, SetModeLabel)
    /// Where the coins of the reward lie.
    NORVANE_SETTING(QQuickItem*, coins, SetCoins)

public:
    using ChallengeDisplay::ChallengeDisplay;

    void Construct(Base::Scope& scope) override;

    /// Shows a challenge, or hides when its reward has been taken. What comes while it is busy is shown afterwards.
    void SetData(const Challenge& challenge);
    /// There is no challenge for it.
    void Clear();

    Q_INVOKABLE void OnGoButtonClick();
    Q_INVOKABLE void OnRerollButtonClick();
    Q_INVOKABLE void OnClaimButtonClick();

protected:
    void OnDisplayed() override;

private:
    void ModifyGoButton();
    void UpdateReroll();
    Base::Task<> Go();
    Base::Task<> Play();
    Base::Task<> Reroll();
    Base::Task<> Claim();
    void FlyCoins(int amount);
    void BecomeFree();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Challenges::ClaimChallengeRewardUseCase> claim_;
    std::shared_ptr<Domain::Challenges::RerollChallengeRewardUseCase> reroll_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> gameSettings_;
    std::shared_ptr<Domain::Main::IMetagameNavigator> navigator_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Widgets::RewardAnimationService> rewardAnimations_;

    std::optional<Challenge> latest_;  ///< as the lists have it
    bool isBusy_ = false;              ///< with a reward, from the tap to the coins' arrival
    Base::Disposable farewell_;
};

}  // namespace Norvane::UI::Challenges
