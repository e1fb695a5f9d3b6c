/*
 * Notes the debt, completes the first training and claims its reward, in that order. The debt is
 * written before the first wait, so that a break in either later step leaves it for
 * OwedTutorialReward.
 */
#include "domain/tutorials/FinishTutorialUseCase.h"

#include "base/json/EnumUtils.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/tutorials/ClaimRewardTutorialUseCase.h"
#include "domain/tutorials/CompleteTutorialUseCase.h"

namespace Norvane::Domain::Tutorials {

Base::Task<> FinishTutorialUseCase::Execute(FinishTutorialCommand command)
{
    if (command.isFirst)
        debts_->Data().RewardOwedFor = command.gameMode;
    const CompleteTutorialCommand completed{Base::EnumUtils::EnumToString(TutorialType::FIRST_TRAINING), false,
                                            command.gameMode};
    // On a repeated run this may return without doing anything, and the claim still follows.
    co_await completeTutorial_->Execute(completed);
    if (!command.isFirst)
        co_return;
    const ClaimRewardTutorialTutorialCommand claim;
    co_await claimReward_->Execute(claim);
}

}  // namespace Norvane::Domain::Tutorials
