#include "screens/interceptors/SkipTutorialPickerInterceptor.h"

namespace Norvane::UI::Navigation {

Base::Task<InterceptorResult> SkipTutorialPickerInterceptor::Accept()
{
    if (!tutorials_->HasLearntToPlay())
        skipTutorialPicker_->Execute({}).Forget();  // the player does not wait for the server
    InterceptorResult oneStepBack;
    oneStepBack.success = true;
    return Base::CompletedTask(oneStepBack);
}

}  // namespace Norvane::UI::Navigation
