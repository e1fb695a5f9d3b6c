/*
 * Turns "back" into a question whose answer comes later through the popup's callbacks. Each
 * question has its own Answer, shared by those callbacks, while answer_ knows only the latest.
 */
#include "screens/interceptors/ConfirmationInterceptor.h"

namespace Norvane::UI::Navigation {

Base::Task<InterceptorResult> ConfirmationInterceptor::Execute()
{
    if (IsBlocked())
        return Base::CompletedTask(InterceptorResult());
    if (const auto open = notifications_->CurrentConfirmationPopup(); open && Closes(open->Type())) {
        open->Hide();
        return Base::CompletedTask(InterceptorResult());
    }
    // The popup closes slowly: its callbacks answer this question, whatever is asked by then.
    const Answer answer;
    answer_ = answer;
    // The popup can outlive this interceptor, so its life is checked before it is touched.
    const auto accept = [this, life = GetLife(), answer] {
        return life.expired() ? Base::CompletedTask() : OnAccepted(answer);
    };
    const auto reject = [answer] {
        answer.TrySetResult();
        return Base::CompletedTask();
    };
    popup_ = notifications_->ShowConfirmation({question_, accept, reject, NoButton(), YesButton()});
    return answer.GetTask();
}

Base::Task<> ConfirmationInterceptor::OnAccepted(Answer answer)
{
    isLeaving_ = true;
    // Also answers when Accept fails, so that nobody waits forever; after a normal end the answer
    // is already set and stays.
    const Base::Finally end(*this, [this, answer] {
        isLeaving_ = false;
        answer.TrySetResult();
    });
    const InterceptorResult result = co_await Accept();
    answer.TrySetResult(result);
}

void ConfirmationInterceptor::Cancel()
{
    if (!answer_ || answer_->IsCompleted() || isLeaving_)
        return;
    if (const auto popup = popup_.lock())
        popup->Hide();
    // Hiding need not call reject, so the waiting caller is answered here.
    answer_->TrySetResult();
}

}  // namespace Norvane::UI::Navigation
