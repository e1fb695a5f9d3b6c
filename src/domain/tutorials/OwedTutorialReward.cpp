#include "domain/tutorials/OwedTutorialReward.h"

#include "domain/core/UseCaseRunner.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/tutorials/FinishTutorialUseCase.h"

namespace Norvane::Domain::Tutorials {

OwedTutorialReward::OwedTutorialReward(std::shared_ptr<PersistentData::TutorialPersistentRepository> debts,
                                       std::shared_ptr<FinishTutorialUseCase> finishTutorial,
                                       std::shared_ptr<Core::UseCaseRunner> runner)
{
    const QString gameMode = debts->Data().RewardOwedFor.Value();
    if (!gameMode.isEmpty() && !runner->IsUnderWay<FinishTutorialUseCase>())
        runner->Run(finishTutorial, FinishTutorialCommand{gameMode, true}).Forget();
}

}  // namespace Norvane::Domain::Tutorials
