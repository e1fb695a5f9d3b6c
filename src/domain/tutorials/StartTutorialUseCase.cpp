/*
 * Reports the start of a tutorial to three services, one after the other, and changes no state.
 * The analytics service gets a "tutorial" event with the state "started"; the attribution and
 * Firebase services share one "tutorial_started" event.
 */
#include "domain/tutorials/StartTutorialUseCase.h"

#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"

namespace Norvane::Domain::Tutorials {

StartTutorialUseCase::StartTutorialUseCase(std::shared_ptr<Analytics::IAnalyticsService> analytics,
                                           std::shared_ptr<Analytics::IAttributionService> attribution,
                                           std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase)
    : analytics_(std::move(analytics)), attribution_(std::move(attribution)), firebase_(std::move(firebase))
{
}

Base::Task<> StartTutorialUseCase::Execute(StartTutorialCommand command)
{
    analytics_
        ->SendEvent(QStringLiteral("tutorial"), {{QStringLiteral("tutorialMode"), command.gameMode},
                                                 {QStringLiteral("tutorialState"), QStringLiteral("started")}})
        .Forget();
    // The mode goes under "gameMode" here but under "tutorialMode" above, so a renamed key must be
    // changed in the right place.
    const QVariantMap parameters{{QStringLiteral("gameMode"), command.gameMode}};
    attribution_->SendEvent(QStringLiteral("tutorial_started"), parameters);
    firebase_->SendEvent(QStringLiteral("tutorial_started"), parameters);
    // Not a coroutine: an exception from a call above reaches the caller directly, not through the
    // task.
    return Base::CompletedTask();
}

}  // namespace Norvane::Domain::Tutorials
