/*
 * Runs FinishTutorialUseCase again for a reward that is still owed, once at construction and then
 * every minute. The debt is cleared by the claim within that run, after which the timer finds
 * nothing to do.
 */
#include "domain/tutorials/OwedTutorialReward.h"

#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/tutorials/FinishTutorialUseCase.h"
#include "domain/tutorials/ITutorialRepository.h"

namespace Norvane::Domain::Tutorials {

OwedTutorialReward::OwedTutorialReward(std::shared_ptr<PersistentData::TutorialPersistentRepository> debts,
                                       std::shared_ptr<FinishTutorialUseCase> finishTutorial,
                                       std::shared_ptr<ITutorialRepository> tutorials,
                                       std::shared_ptr<Core::UseCaseRunner> runner,
                                       const std::shared_ptr<Base::Clock>& clock)
    : debts_(std::move(debts)),
      finishTutorial_(std::move(finishTutorial)),
      tutorials_(std::move(tutorials)),
      runner_(std::move(runner))
{
    HandOver();
    // The callback uses this object, so the timer is handed to Own and must not outlive it.
    Own(clock->Every(std::chrono::minutes(1), [this] { HandOver(); }));
}

void OwedTutorialReward::HandOver() const
{
    const QString gameMode = debts_->Data().RewardOwedFor.Value();
    // A run can last longer than a minute, so a second is not started beside it. isFirst is true
    // because only a first tutorial leaves a debt.
    if (!gameMode.isEmpty() && !tutorials_->IsInTutorial() && !runner_->IsUnderWay<FinishTutorialUseCase>())
        runner_->Run(finishTutorial_, FinishTutorialCommand{gameMode, true}).Forget();
}

}  // namespace Norvane::Domain::Tutorials
