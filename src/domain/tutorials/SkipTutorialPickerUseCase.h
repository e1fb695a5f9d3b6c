/*
 * Execute takes an empty command, completes the first training through the tutorial repository and
 * then reports the skip to three services. The four collaborators come in through the constructor
 * and are held as shared pointers, so they stay alive as long as the use case does.
 */
#pragma once

#include "domain/core/IUseCase.h"

#include <memory>

namespace Norvane::Domain::Analytics {
class IAnalyticsService;
class IAttributionService;
class IFirebaseAnalyticsRepository;
}  // namespace Norvane::Domain::Analytics

namespace Norvane::Domain::Tutorials {

class ITutorialRepository;

// Carries nothing, for there is nothing to choose; the type merely ties a caller to this use case.
struct SkipTutorialPickerCommand {};

/// The player knows how to play, and is not asked again.
class SkipTutorialPickerUseCase : public Core::IUseCase<SkipTutorialPickerCommand>, public Base::Owner {
public:
    SkipTutorialPickerUseCase(std::shared_ptr<ITutorialRepository> tutorials,
                              std::shared_ptr<Analytics::IAnalyticsService> analytics,
                              std::shared_ptr<Analytics::IAttributionService> attribution,
                              std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase);

    Base::Task<> Execute(SkipTutorialPickerCommand command) override;

private:
    std::shared_ptr<ITutorialRepository> tutorials_;
    std::shared_ptr<Analytics::IAnalyticsService> analytics_;
    std::shared_ptr<Analytics::IAttributionService> attribution_;
    std::shared_ptr<Analytics::IFirebaseAnalyticsRepository> firebase_;
};

}  // namespace Norvane::Domain::Tutorials
