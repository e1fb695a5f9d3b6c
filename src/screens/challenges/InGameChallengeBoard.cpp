/*
 * Shows the challenge with the highest priority after a match and moves on to the next after each
 * claim. ShowNext fetches and displays it, OnDisplayed opens the claim, and Claim ends in ShowNext
 * again. The button needs three things together: mayClaim_, a claimable challenge and no claim
 * under way.
 */
#include "screens/challenges/InGameChallengeBoard.h"

#include "domain/challenges/ClaimChallengeRewardUseCase.h"
#include "domain/core/UseCaseRunner.h"
#include "domain/services/notification/INotificationService.h"
#include "ui/audio/AudioService.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::UI::Challenges {

void InGameChallengeBoard::Construct(Base::Scope& scope)
{
    ChallengeDisplay::Construct(scope);
    scope_ = &scope;
    claim_ = scope.Resolve<Domain::Challenges::ClaimChallengeRewardUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
}

void InGameChallengeBoard::Show(bool enableClaimButton)
{
    isAskedFor_ = true;
    // Show can grant the permission but not withdraw it: Show(false) after EnableClaimButton(true)
    // leaves it granted.
    mayClaim_ = mayClaim_ || enableClaimButton;
    ShowNext().Forget();
}

void InGameChallengeBoard::EnableClaimButton(bool enable)
{
    mayClaim_ = enable;
    SetCanClaim(mayClaim_ && isReady() && !isClaiming_);
}

Base::Task<> InGameChallengeBoard::ShowNext()
{
    const auto next =
        co_await scope_->Resolve<Domain::Challenges::IChallengesRepository>()->GetHighestPriorityChallenge();
    // Reset before Display, which may call OnDisplayed at once and set it again.
    SetIsReady(false);
    if (next)
        Display(*next);
    else
        Forget();
    // With no challenge left, the board stays while coins are still flying; OnCoinsLanded closes
    // it.
    SetIsShown(isAskedFor_ && (next || flights_ > 0));
}

void InGameChallengeBoard::OnProgressMoves()
{
    scope_->Resolve<Audio::AudioService>()->PlayEffect(QStringLiteral("challenges_bar"));
}

void InGameChallengeBoard::OnDisplayed()
{
    SetIsReady(Data()->IsClaimable());
    EnableClaimButton(mayClaim_);
}

void InGameChallengeBoard::OnClaimButtonClick()
{
    if (!isClaiming_ && isReady())
        Claim().Forget();
}

Base::Task<> InGameChallengeBoard::Claim()
{
    isClaiming_ = true;
    SetCanClaim(false);
    const Domain::Challenges::ClaimChallengeCommand command{Data()->id, Data()->categoryId};
    const int amount = Data()->RewardAmount();
    if (const bool isTaken = co_await OrToast(runner_->Run(claim_, command)); isTaken)
        FlyCoins(amount);
    else
        co_await LookAgain();
    // Cleared before ShowNext, or OnDisplayed would find a claim under way and leave the next
    // challenge's button off.
    isClaiming_ = false;
    co_await ShowNext();
}

/// It may have been taken already: elsewhere, for him when the day ended, or by a claim whose answer was lost.
Base::Task<> InGameChallengeBoard::LookAgain()
{
    try {
        // A failure is logged and goes no further, so that Claim can still reset isClaiming_ and
        // look for the next challenge.
        co_await scope_->Resolve<Domain::Challenges::IChallengesRepository>()->GenerateChallenges();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the challenges stay as they were: ") + error.Message());
    }
}

void InGameChallengeBoard::FlyCoins(int amount)
{
    Widgets::RewardAnimationSettings flight;
    flight.startTransform = coins();
    flight.endTransform = profileWidget()->findChild<QQuickItem*>(QStringLiteral("purse"));
    flight.rewardAmount = amount;
    flight.hasPad = true;
    // The coins may land after the board is gone, so its life is checked before any member is
    // touched.
    flight.onCompleteCallback = [this, life = GetLife()] {
        if (!life.expired())
            OnCoinsLanded();
    };
    // Counted before the start, so that a callback coming at once would find 1 and not go below 0.
    ++flights_;
    scope_->Resolve<Widgets::RewardAnimationService>()->ShowWithAnimation(flight);
}

void InGameChallengeBoard::OnCoinsLanded()
{
    if (const auto wallet = scope_->Resolve<Domain::Users::ICurrentUserDataRepository>()->Wallet().Latest())
        profileWidget()->SetBalance(wallet->chips, false);
    // With two flights, the first landing leaves 1 and the board stays; the second closes it,
    // unless a challenge is shown.
    if (--flights_ == 0 && !Data())
        SetIsShown(false);
}

}  // namespace Norvane::UI::Challenges

#include "moc_InGameChallengeBoard.cpp"
