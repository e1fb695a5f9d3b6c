/*
 * Declares the use case that claims the reward through one repository, clears the debt in a second
 * and looks at the wallet in a third.
 */
#pragma once

#include "domain/core/IUseCase.h"

#include <memory>

namespace Norvane::Domain::PersistentData {
// A shared_ptr can be held and moved while its class is only declared, so the full headers are
// needed just in the .cpp file.
class TutorialPersistentRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::Tutorials {

class ITutorialRepository;

// Empty, because the claim takes no details; IUseCase still needs a command type.
struct ClaimRewardTutorialTutorialCommand {};

/// Claims what the first tutorial has brought. Once it ends, the player's wallet holds it.
class ClaimRewardTutorialUseCase : public Core::IUseCase<ClaimRewardTutorialTutorialCommand>, public Base::Owner {
public:
    ClaimRewardTutorialUseCase(std::shared_ptr<ITutorialRepository> tutorials,
                               std::shared_ptr<PersistentData::TutorialPersistentRepository> debts,
                               std::shared_ptr<Users::ICurrentUserDataRepository> user)
        : tutorials_(std::move(tutorials)), debts_(std::move(debts)), user_(std::move(user))
    {
    }

    Base::Task<> Execute(ClaimRewardTutorialTutorialCommand command) override;

private:
    std::shared_ptr<ITutorialRepository> tutorials_;
    // Holds RewardOwedFor, which FinishTutorialUseCase sets before the claim and Execute clears
    // after it.
    std::shared_ptr<PersistentData::TutorialPersistentRepository> debts_;
    std::shared_ptr<Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::Domain::Tutorials
