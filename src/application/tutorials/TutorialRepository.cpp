/*
 * Marks tutorials as completed before the server has confirmed it, and takes the mark back when
 * the request fails; observers are given the list at both steps.
 */
#include "application/tutorials/TutorialRepository.h"

#include "application/besthttp/BestHttpRepository.h"

#include <algorithm>

namespace Norvane::Application::Tutorials {

TutorialRepository::TutorialRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
    : repository_(std::move(repository))
{
}

Base::Task<> TutorialRepository::CompleteTutorial(QString tutorial)
{
    auto completed = completedTutorials_.Value();
    const bool isNew = std::find(completed.begin(), completed.end(), tutorial) == completed.end();
    if (isNew)
        completed.push_back(tutorial);
    completedTutorials_.OnNext(completed);
    try {
        co_await repository_->Post(QStringLiteral("/tutorials/complete/") + BestHttp::Escape(tutorial));
    } catch (const Base::Exception&) {
        if (isNew) {
            // Read again, since the list may have changed during the request: if b fails after c
            // has joined a and b, then a and c remain. A tutorial that was listed before the call
            // stays listed.
            completed = completedTutorials_.Value();
            std::erase(completed, tutorial);
            completedTutorials_.OnNext(completed);
        }
        throw;
    }
    isInTutorial_ = false;
}

Base::Task<> TutorialRepository::ClaimRewardTutorial()
{
    return repository_->Post(QStringLiteral("/tutorials/claimReward"));
}

}  // namespace Norvane::Application::Tutorials
