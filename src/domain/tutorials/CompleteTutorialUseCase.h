#pragma once

#include "domain/core/IUseCase.h"
#include "domain/tutorials/CompleteTutorialCommand.h"

#include <memory>

namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IAttributionService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics

namespace Norvane::Domain::Tutorials {

class ITutorialRepository;

/// Puts a tutorial behind the player, and reports how. Who has learnt to play before is told nothing new: then nothing
/// is sent.
class CompleteTutorialUseCase : public Core::IUseCase<CompleteTutorialCommand>, public Base::Owner {
public:
    CompleteTutorialUseCase(std::shared_ptr<ITutorialRepository> tutorials,
                            std::shared_ptr<Analytics::IAnalyticsService> analytics,
                            std::shared_ptr<Analytics::IAttributionService> attribution,
                            std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase);

    Base::Task<> Execute(CompleteTutorialCommand command) override;

private:
    std::shared_ptr<ITutorialRepository> tutorials_;
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Analytics::IAttributionService> attribution_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase_;
};

}  // namespace Norvane::Domain::Tutorials
