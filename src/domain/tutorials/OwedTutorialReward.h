#pragma once

#include "base/time/Clock.h"

namespace Norvane::Domain::Core {
class UseCaseRunner;
}
namespace Norvane::Domain::PersistentData {
class TutorialPersistentRepository;
}

namespace Norvane::Domain::Tutorials {

class FinishTutorialUseCase;
class ITutorialRepository;

/// Hands over the reward of a tutorial that was won when the line was cut, or just before the game was closed: at the
/// start, and again every minute until the server has answered. The newcomer has no coins without it. Whoever is in
/// another tutorial gets it for that one.
class OwedTutorialReward : public Base::Owner {
public:
    OwedTutorialReward(std::shared_ptr<PersistentData::TutorialPersistentRepository> debts,
                       std::shared_ptr<FinishTutorialUseCase> finishTutorial,
                       std::shared_ptr<ITutorialRepository> tutorials, std::shared_ptr<Core::UseCaseRunner> runner,
                       const std::shared_ptr<Base::Clock>& clock);

private:
    void HandOver() const;

    std::shared_ptr<PersistentData::TutorialPersistentRepository> debts_;
    std::shared_ptr<FinishTutorialUseCase> finishTutorial_;
    std::shared_ptr<ITutorialRepository> tutorials_;
    std::shared_ptr<Core::UseCaseRunner> runner_;
};

}  // namespace Norvane::Domain::Tutorials
