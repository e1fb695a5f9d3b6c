/*
 * Marks a tutorial as completed in the repository, then reports it to three analytics services.
 * Nothing happens if the first training is already behind the player, and an exception from the
 * repository leaves before any event is sent.
 */
#include "domain/tutorials/CompleteTutorialUseCase.h"

#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/tutorials/ITutorialRepository.h"

namespace Norvane::Domain::Tutorials {

CompleteTutorialUseCase::CompleteTutorialUseCase(std::shared_ptr<ITutorialRepository> tutorials,
                                                 std::shared_ptr<Analytics::IAnalyticsService> analytics,
                                                 std::shared_ptr<Analytics::IAttributionService> attribution,
                                                 std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase)
    : tutorials_(std::move(tutorials)),
      analytics_(std::move(analytics)),
      attribution_(std::move(attribution)),
      firebase_(std::move(firebase))
{
}

Base::Task<> CompleteTutorialUseCase::Execute(CompleteTutorialCommand command)
{
    // Must come before CompleteTutorial, which counts the tutorial as completed from the call on:
    // asked afterwards, this would be true for the first training, and its report would be lost.
    if (tutorials_->HasLearntToPlay())
        co_return;
    co_await tutorials_->CompleteTutorial(command.tutorial);
    QVariantMap parameters{{QStringLiteral("gameMode"), command.gameMode},
                           {QStringLiteral("tutorialMode"), command.tutorial}};
    const QString state = command.isSkipped ? QStringLiteral("skipped") : QStringLiteral("completed");
    // The state is part of the name here, as in "tutorial_skipped". The last event is plainly
    // "tutorial" and carries the state as a parameter, which is added only once the other two have
    // gone.
    attribution_->SendEvent(QStringLiteral("tutorial_") + state, parameters);
    firebase_->SendEvent(QStringLiteral("tutorial_") + state, parameters);
    parameters[QStringLiteral("tutorialState")] = state;
    // Not awaited, so Execute ends without waiting for this event.
    analytics_->SendEvent(QStringLiteral("tutorial"), parameters).Forget();
}

}  // namespace Norvane::Domain::Tutorials
