/*
 * Fits ConfirmationInterceptor to the tutorial picker. A yes runs the skip use case if the
 * repository says the player has not learnt to play, and reports success in either case without
 * waiting for the request.
 */
#pragma once

#include "domain/tutorials/ITutorialRepository.h"
#include "domain/tutorials/SkipTutorialPickerUseCase.h"
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

/// Asks before the player goes home without learning anything. Who is new is not asked to learn again.
class SkipTutorialPickerInterceptor : public ConfirmationInterceptor {
public:
    // The question is of the same type as the one in SkipTutorialConfirmationInterceptor; what
    // differs is the work done on a yes.
    SkipTutorialPickerInterceptor(std::shared_ptr<INotificationService> notificationService,
                                  std::shared_ptr<Domain::Tutorials::ITutorialRepository> tutorials,
                                  std::shared_ptr<Domain::Tutorials::SkipTutorialPickerUseCase> skipTutorialPicker)
        : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::SkipTutorial),
          tutorials_(std::move(tutorials)),
          skipTutorialPicker_(std::move(skipTutorialPicker))
    {
    }

protected:
    PopupButtonTypes YesButton() const override { return PopupButtonTypes::Yellow; }
    PopupButtonTypes NoButton() const override { return PopupButtonTypes::Red; }
    Base::Task<InterceptorResult> Accept() override;

private:
    // Read at the moment of the yes, so a tutorial finished in the meantime counts.
    std::shared_ptr<Domain::Tutorials::ITutorialRepository> tutorials_;
    std::shared_ptr<Domain::Tutorials::SkipTutorialPickerUseCase> skipTutorialPicker_;
};

}  // namespace Norvane::UI::Navigation
