#pragma once

#include "screens/challenges/ChallengeDisplay.h"
#include "ui/widgets/profile/ProfileWidgetView.h"

namespace Norvane::Domain::Challenges {
class ClaimChallengeRewardUseCase;
}
namespace Norvane::Domain::Core {
class UseCaseRunner;
}

namespace Norvane::UI::Challenges {

/// After a match: the one challenge that is next, and its reward. `ChallengeBoard` draws it.
class InGameChallengeBoard : public ChallengeDisplay {
    Q_OBJECT
    NORVANE_VALUE(bool, isShown, SetIsShown)
    /// The reward waits, and can be taken now.
    NORVANE_VALUE(bool, isReady, SetIsReady)
    NORVANE_VALUE(bool, canClaim, SetCanClaim)
    /// Where the coins of the reward lie, and whose they become.
    NORVANE_SETTING(QQuickItem*, coins, SetCoins)
    NORVANE_SETTING(Norvane::UI::Widgets::ProfileWidgetView*, profileWidget, SetProfileWidget)

public:
    using ChallengeDisplay::ChallengeDisplay;

    void Construct(Base::Scope& scope) override;

    /// It comes as soon as there is a challenge, and stays away when there is none.
    void Show(bool enableClaimButton);
    void EnableClaimButton(bool enable);

    Q_INVOKABLE void OnClaimButtonClick();

protected:
    void OnProgressMoves() override;
    void OnDisplayed() override;

private:
    Base::Task<> ShowNext();
    Base::Task<> Claim();
    Base::Task<> LookAgain();
    void FlyCoins(int amount);
    void OnCoinsLanded();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Domain::Challenges::ClaimChallengeRewardUseCase> claim_;
    std::shared_ptr<Domain::Core::UseCaseRunner> runner_;
    bool isAskedFor_ = false;
    bool mayClaim_ = false;  ///< the summary's own rewards have arrived
    bool isClaiming_ = false;
    int flights_ = 0;  ///< of coins on their way
};

}  // namespace Norvane::UI::Challenges
