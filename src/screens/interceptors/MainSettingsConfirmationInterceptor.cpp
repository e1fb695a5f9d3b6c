/*
 * Holds back the way out of the settings while the stored privacy settings say the terms are
 * refused. Execute shows the privacy popup and returns a task that completes when the popup is
 * destroyed or Cancel is called. That result does not let the player out: Accept sets hasAccepted_
 * and sends the command, and a later Execute passes.
 */
#include "screens/interceptors/MainSettingsConfirmationInterceptor.h"

#include "base/log/Log.h"

namespace Norvane::UI::Navigation {

using namespace Domain::Services::NotificationService;

bool MainSettingsConfirmationInterceptor::HasRefusedTerms() const
{
    // Settings or a privacy part that are absent count as not refused, so Execute lets the player
    // go.
    const auto settings = user_->Settings().Latest();
    return settings && settings->privacy && settings->privacy->termsPrivacy == false;
}

Base::Task<InterceptorResult> MainSettingsConfirmationInterceptor::Execute()
{
    InterceptorResult result;
    // An open question takes this "back" for itself: it is hidden and the player stays.
    if (const auto question = notifications_->CurrentConfirmationPopup()) {
        question->Hide();
        return Base::CompletedTask(result);
    }
    if (notifications_->CurrentPrivacyPopup())
        return Base::CompletedTask(result);
    if (!HasRefusedTerms() || hasAccepted_) {
        // The pass is good for one exit; if the stored terms still say refused, the next visit
        // asks again.
        hasAccepted_ = false;
        result.success = true;
        return Base::CompletedTask(result);
    }
    // The popup may call this after the interceptor is gone, so the life token is checked before
    // this is touched.
    const auto accept = [this, life = GetLife()] {
        if (!life.expired())
            Accept().Forget();
    };
    const Base::TaskCompletionSource<InterceptorResult> answer;
    // The member, the subscription and the returned task share one completion, so whichever of
    // popup and Cancel comes first settles it.
    answer_ = answer;
    popup_ = notifications_->ShowPrivacy(accept, false);
    // With the terms accepted, the next "back" passes.
    Own(popup_->OnDestroyed().SafeSubscribe([answer] { answer.TrySetResult(); }));
    return answer.GetTask();
}

Base::Task<> MainSettingsConfirmationInterceptor::Accept()
{
    // Set before the wait, so that a "back" during the request already passes.
    hasAccepted_ = true;
    Domain::Profile::UpdateSettingsCommand command;
    command.settings.privacy.emplace().termsPrivacy = true;
    try {
        co_await updateSettings_->Execute(command);
        // From here on the stored settings answer for themselves. After a failure the flag stays
        // set and the player can still leave.
        hasAccepted_ = false;
        co_return;
    } catch (const Base::Exception&) {
        Base::Log::Exception(std::current_exception());
    }
    notifications_->ShowToast(ToastType::Error, ToastClass::Error);
}

void MainSettingsConfirmationInterceptor::Cancel()
{
    if (!answer_ || answer_->IsCompleted())
        return;
    // Hiding may already complete the answer through OnDestroyed; TrySetResult then changes
    // nothing.
    popup_->Hide();
    answer_->TrySetResult();
}

}  // namespace Norvane::UI::Navigation
