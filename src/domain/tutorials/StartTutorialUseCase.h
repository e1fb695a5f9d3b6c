/*
 * A caller passes the game mode in a command, and Execute spreads it over three reporting
 * services. Nothing is stored between calls, so the use case can be run again for each tutorial
 * that starts.
 */
#pragma once

#include "domain/core/IUseCase.h"

#include <QString>

#include <memory>

namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IAttributionService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics

namespace Norvane::Domain::Tutorials {

struct StartTutorialCommand {
    // Passed on without a check; an empty text is reported as it is.
    QString gameMode;
};

/// Reports that a tutorial has begun.
class StartTutorialUseCase : public Core::IUseCase<StartTutorialCommand> {
public:
    StartTutorialUseCase(std::shared_ptr<Analytics::IAnalyticsService> analytics,
                         std::shared_ptr<Analytics::IAttributionService> attribution,
                         std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase);

    Base::Task<> Execute(StartTutorialCommand command) override;

private:
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Analytics::IAttributionService> attribution_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase_;
};

}  // namespace Norvane::Domain::Tutorials
