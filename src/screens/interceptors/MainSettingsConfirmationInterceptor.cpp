#include "screens/interceptors/MainSettingsConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

bool MainSettingsConfirmationInterceptor::HasRefusedTerms() const
{
    const auto settings = user_->Settings().Latest();
    return settings && settings->privacy && settings->privacy->termsPrivacy == false;
}

Base::Task<InterceptorResult> MainSettingsConfirmationInterceptor::Execute()
{
    InterceptorResult result;
    if (notifications_->CurrentPrivacyPopup())
        return Base::CompletedTask(result);
    if (!HasRefusedTerms()) {
        result.success = true;
        return Base::CompletedTask(result);
    }
    const auto accept = [update = updateSettings_] {
        Domain::Profile::UpdateSettingsCommand command;
        command.settings.privacy.emplace().termsPrivacy = true;
        update->Execute(command).Forget();
    };
    const Base::TaskCompletionSource<InterceptorResult> answer;
    answer_ = answer;
    popup_ = notifications_->ShowPrivacy(accept, false);
    // With the terms accepted, the next "back" passes.
    Own(popup_->OnDestroyed().SafeSubscribe([answer] { answer.TrySetResult(); }));
    return answer.GetTask();
}

void MainSettingsConfirmationInterceptor::Cancel()
{
    if (!answer_ || answer_->IsCompleted())
        return;
    popup_->Hide();
    answer_->TrySetResult();
}

}  // namespace Norvane::UI::Navigation
