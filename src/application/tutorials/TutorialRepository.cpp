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
    if (std::find(completed.begin(), completed.end(), tutorial) == completed.end())
        completed.push_back(tutorial);
    completedTutorials_.OnNext(completed);
    co_await repository_->Post(QStringLiteral("/tutorials/complete/") + BestHttp::Escape(tutorial));
    isInTutorial_ = false;
}

Base::Task<> TutorialRepository::ClaimRewardTutorial()
{
    return repository_->Post(QStringLiteral("/tutorials/claimReward"));
}

}  // namespace Norvane::Application::Tutorials
