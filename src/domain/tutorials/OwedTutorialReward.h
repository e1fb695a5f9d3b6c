#pragma once

#include <memory>

namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::PersistentData {
class TutorialPersistentRepository;
}

namespace Norvane::Domain::Tutorials {

class FinishTutorialUseCase;

/// At the start: hands over the reward of a tutorial that was won when the line was cut, or just before the game was
/// closed.
class OwedTutorialReward {
public:
    OwedTutorialReward(std::shared_ptr<PersistentData::TutorialPersistentRepository> debts,
                       std::shared_ptr<FinishTutorialUseCase> finishTutorial,
                       std::shared_ptr<Core::UseCaseRunner> runner);
};

}  // namespace Norvane::Domain::Tutorials
