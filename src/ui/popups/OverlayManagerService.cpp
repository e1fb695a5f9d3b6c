/*
 * Runs queued actions one at a time: AddAction() appends, ShowNext() takes the front, and the end
 * of that action calls ShowNext() again. A player in a game gets nothing, so whatever is waiting
 * is then ended instead of shown. An action bound to a modal also ends when that modal is no
 * longer active.
 */
#include "ui/popups/OverlayManagerService.h"

#include "base/log/Log.h"
#include "ui/navigation/InGameScreens.h"

namespace Norvane::UI::Popups {

namespace {
const QString tag = QStringLiteral("<color=#2986cc>[OverlayManagerService]</color>");
}

bool OverlayManagerService::IsPlayerBusy() const
{
    const auto screen = navigation_->CurrentViewController();
    return screen && Navigation::IsInGame(screen->ControllerName());
}

void OverlayManagerService::AddAction(ActionPtr action)
{
    if (IsPlayerBusy()) {
        action->Hide();  // whoever waits for its end goes on
        return;
    }
    queue_.push_back(std::move(action));
    Base::Log::Info(QStringLiteral("Action added. Queue size: %1").arg(queue_.size()));
    StartQueue();
}

void OverlayManagerService::StartQueue()
{
    // While an action is current, its end will move the queue on, so nothing needs to start here.
    if (!currentAction_)
        ShowNext();
}

void OverlayManagerService::ShowNext()
{
    // The watch belongs to the action that has just ended.
    modalEnd_.Dispose();
    if (IsPlayerBusy()) {
        // What was waiting is no longer true when he is back.
        for (const ActionPtr& late : std::exchange(queue_, {}))
            late->Hide();
    }
    if (queue_.empty()) {
        currentAction_ = nullptr;
        Base::Log::Info(tag + QStringLiteral(" Queue is empty"));
        return;
    }
    const ActionPtr action = queue_.front();
    queue_.pop_front();
    currentAction_ = action;
    Base::Log::Info(QStringLiteral("%1 Action dequeued. Queue size: %2").arg(tag).arg(queue_.size()));
    // An action that is through already ends inside this call, and the next one is current after it.
    const auto end = std::make_shared<bool>(false);
    const auto showNext = [this, end] {
        *end = true;
        ShowNext();
    };
    Base::Disposable ready = action->OnAfterHide().SafeSubscribe([] {}, {}, showNext);
    // The member already belongs to a later action by now, or to none; storing this subscription
    // would replace that one.
    if (*end)
        return;
    isCurrentActionReady_ = std::move(ready);
    Show(action).Forget();
}

Base::Task<> OverlayManagerService::Show(ActionPtr action)
{
    try {
        co_await action->Show();
    } catch (...) {
        // A failed action is hidden as well, so that its end lets the queue go on.
        Base::Log::Exception(std::current_exception());
        action->Hide();
        co_return;
    }
    // The queue may have moved on or been cleared during the wait.
    if (action != currentAction_ || action->Modal().isEmpty())
        co_return;
    // If the modal has already gone, no later change may report it.
    if (!navigation_->IsModalActive(action->Modal())) {
        action->Hide();
        co_return;
    }
    modalEnd_ = navigation_->OnCurrentModalControllerChange().SafeSubscribe([this, action] {
        if (!navigation_->IsModalActive(action->Modal()))
            action->Hide();
    });
}

void OverlayManagerService::ClearCurrentAction()
{
    if (const ActionPtr action = currentAction_)
        action->Hide();
}

void OverlayManagerService::ClearQueue()
{
    // Waiting actions are dropped without Hide(), and the current one is no longer followed.
    queue_.clear();
    currentAction_ = nullptr;
    isCurrentActionReady_.Dispose();
    modalEnd_.Dispose();
    Base::Log::Info(tag + QStringLiteral(" Queue cleared"));
}

}  // namespace Norvane::UI::Popups
