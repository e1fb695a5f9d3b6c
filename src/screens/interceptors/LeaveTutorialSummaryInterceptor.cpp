/*
 * Hands the "back" over to the summary's own button handler.
 */
#include "screens/interceptors/LeaveTutorialSummaryInterceptor.h"

#include "screens/tutorial/TutorialMatchSummaryView.h"

namespace Norvane::UI::Navigation {

Base::Task<InterceptorResult> LeaveTutorialSummaryInterceptor::Execute()
{
    View* view = navigation_->CurrentViewController()->GetView();
    // With another view on screen the cast gives null and nothing happens; either way the result
    // leaves success unset.
    if (auto* summary = qobject_cast<Tutorial::TutorialMatchSummaryView*>(view))
        summary->OnContinueButtonClick();
    return Base::CompletedTask(InterceptorResult());
}

}  // namespace Norvane::UI::Navigation
