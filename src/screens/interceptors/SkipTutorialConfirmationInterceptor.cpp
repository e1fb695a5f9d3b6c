/*
 * Reports the first training as skipped on a yes and lets the step back happen at once, whatever
 * becomes of the request.
 */
#include "screens/interceptors/SkipTutorialConfirmationInterceptor.h"

#include "base/json/EnumUtils.h"
#include "screens/match/TableStage.h"

namespace Norvane::UI::Navigation {

bool SkipTutorialConfirmationInterceptor::IsBlocked() const
{
    // HasTable comes first, so the table is not asked for when there is none; an ending that is
    // not the match's does not block.
    return stage_->HasTable() && stage_->Table().endings.isShown() && stage_->Table().endings.isMatch();
}

Base::Task<InterceptorResult> SkipTutorialConfirmationInterceptor::Accept()
{
    using Domain::Tutorials::TutorialType;
    Domain::Tutorials::CompleteTutorialCommand command;
    command.tutorial = Base::EnumUtils::EnumToString(TutorialType::FIRST_TRAINING);
    command.isSkipped = true;
    completeTutorial_->Execute(command).Forget();  // the player does not wait for the server
    InterceptorResult oneStepBack;
    oneStepBack.success = true;
    return Base::CompletedTask(oneStepBack);
}

}  // namespace Norvane::UI::Navigation
