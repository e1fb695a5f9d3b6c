/*
 * Fits ConfirmationInterceptor to the first tutorial: the table stage decides whether the question
 * is blocked, and a yes sends the completion command marked as skipped. The stage is shared with
 * whoever else holds it, so IsBlocked sees the table as it is at that moment.
 */
#pragma once

#include "domain/core/IUseCase.h"
#include "domain/tutorials/CompleteTutorialCommand.h"
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::Games::Match {
// A forward declaration is enough for the shared pointer; the source file includes the full type
// to look at the table.
class TableStage;
}

namespace Norvane::UI::Navigation {

/// Asks before the player leaves the first tutorial; then it counts as skipped. Once he has won, the way leads on by
/// itself.
class SkipTutorialConfirmationInterceptor : public ConfirmationInterceptor {
public:
    using CompleteTutorialUseCase = Domain::Core::IUseCase<Domain::Tutorials::CompleteTutorialCommand>;

    SkipTutorialConfirmationInterceptor(std::shared_ptr<INotificationService> notificationService,
                                        std::shared_ptr<CompleteTutorialUseCase> completeTutorialUseCase,
                                        std::shared_ptr<Games::Match::TableStage> tableStage)
        : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::SkipTutorial),
          completeTutorial_(std::move(completeTutorialUseCase)),
          stage_(std::move(tableStage))
    {
    }

protected:
    bool IsBlocked() const override;
    // Yes is yellow and no is red, the same pair as in SkipTutorialPickerInterceptor.
    PopupButtonTypes YesButton() const override { return PopupButtonTypes::Yellow; }
    PopupButtonTypes NoButton() const override { return PopupButtonTypes::Red; }
    Base::Task<InterceptorResult> Accept() override;

private:
    std::shared_ptr<CompleteTutorialUseCase> completeTutorial_;
    std::shared_ptr<Games::Match::TableStage> stage_;
};

}  // namespace Norvane::UI::Navigation
