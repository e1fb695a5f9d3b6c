/*
 * Declares the tutorial repository: the list of completed tutorials, which Seed replaces as a
 * whole and CompleteTutorial extends, and a flag for whether the player is in a tutorial.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/tutorials/ITutorialRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Tutorials {

class TutorialRepository : public Domain::Tutorials::ITutorialRepository, public Base::Owner {
public:
    explicit TutorialRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository);

    /// With what the player's data say.
    void Seed(const std::vector<QString>& completedTutorials) { completedTutorials_.OnNext(completedTutorials); }

    bool IsInTutorial() const override { return isInTutorial_; }
    void SetIsInTutorial(bool isInTutorial) override { isInTutorial_ = isInTutorial; }
    Base::Task<> CompleteTutorial(QString tutorial) override;
    Base::Task<> ClaimRewardTutorial() override;
    Base::Observable<std::vector<QString>> GetCompletedTutorials() const override { return completedTutorials_; }

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    Base::BehaviorSubject<std::vector<QString>> completedTutorials_;
    // Set through SetIsInTutorial and cleared by CompleteTutorial once the server has taken it, so
    // a failed request leaves it as it was.
    bool isInTutorial_ = false;
};

}  // namespace Norvane::Application::Tutorials
