/*
 * Skipping the picker counts as completing the first training. The repository is told so first;
 * then the skip goes out as a "tutorial" event to the analytics service and as
 * "tutorial_picker_skipped" to the attribution and Firebase services.
 */
#include "domain/tutorials/SkipTutorialPickerUseCase.h"

#include "base/json/EnumUtils.h"
#include "domain/analytics/IAnalyticsService.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/tutorials/CompleteTutorialCommand.h"
#include "domain/tutorials/ITutorialRepository.h"

namespace Norvane::Domain::Tutorials {

SkipTutorialPickerUseCase::SkipTutorialPickerUseCase(std::shared_ptr<ITutorialRepository> tutorials,
                                                     std::shared_ptr<Analytics::IAnalyticsService> analytics,
                                                     std::shared_ptr<Analytics::IAttributionService> attribution,
                                                     std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase)
    : tutorials_(std::move(tutorials)),
      analytics_(std::move(analytics)),
      attribution_(std::move(attribution)),
      firebase_(std::move(firebase))
{
}

Base::Task<> SkipTutorialPickerUseCase::Execute(SkipTutorialPickerCommand)
{
    // Awaited before the reports: when this throws, the coroutine ends here and no skip is
    // reported.
    co_await tutorials_->CompleteTutorial(Base::EnumUtils::EnumToString(TutorialType::FIRST_TRAINING));
    // The same event name and keys as StartTutorialUseCase sends, with "none" in place of the game
    // mode.
    QVariantMap parameters{{QStringLiteral("tutorialMode"), QStringLiteral("none")},
                           {QStringLiteral("tutorialState"), QStringLiteral("skipped")}};
    // Forget lets the task go, so the two reports below do not wait for it.
    analytics_->SendEvent(QStringLiteral("tutorial"), parameters).Forget();
    attribution_->SendEvent(QStringLiteral("tutorial_picker_skipped"));
    firebase_->SendEvent(QStringLiteral("tutorial_picker_skipped"));
}

}  // namespace Norvane::Domain::Tutorials
