#pragma once

#include "domain/core/IUseCase.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::PersistentData {
class TutorialPersistentRepository;
}

namespace Norvane::Domain::Tutorials {

class ClaimRewardTutorialUseCase;
class CompleteTutorialUseCase;

struct FinishTutorialCommand {
    QString gameMode;
    bool isFirst = false;  ///< that one is rewarded
};

/// The player has won a tutorial. The reward of the first is owed to him until the server has answered, over the end of
/// the game if need be: see OwedTutorialReward.
class FinishTutorialUseCase : public Core::IUseCase<FinishTutorialCommand>, public Base::Owner {
public:
    FinishTutorialUseCase(std::shared_ptr<CompleteTutorialUseCase> completeTutorial,
                          std::shared_ptr<ClaimRewardTutorialUseCase> claimReward,
                          std::shared_ptr<PersistentData::TutorialPersistentRepository> debts)
        : completeTutorial_(std::move(completeTutorial)), claimReward_(std::move(claimReward)), debts_(std::move(debts))
    {
    }

    Base::Task<> Execute(FinishTutorialCommand command) override;

private:
    std::shared_ptr<CompleteTutorialUseCase> completeTutorial_;
    std::shared_ptr<ClaimRewardTutorialUseCase> claimReward_;
    std::shared_ptr<PersistentData::TutorialPersistentRepository> debts_;
};

}  // namespace Norvane::Domain::Tutorials
