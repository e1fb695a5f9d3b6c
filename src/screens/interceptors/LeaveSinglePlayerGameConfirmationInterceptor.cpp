/*
 * Handles "back" in a training match. While the match runs it asks first, and a "yes" leads home
 * if the duel check allows it. Once the match's ending is shown, it continues through the table's
 * view instead.
 */
#include "screens/interceptors/LeaveSinglePlayerGameConfirmationInterceptor.h"

#include "screens/interceptors/WayHome.h"
#include "screens/match/TableStage.h"

namespace Norvane::UI::Navigation {

LeaveSinglePlayerGameConfirmationInterceptor::LeaveSinglePlayerGameConfirmationInterceptor(
    std::shared_ptr<INotificationService> notificationService,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService,
    std::shared_ptr<Games::Match::TableStage> tableStage)
    : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::QuitSinglePlayerGame),
      topBar_(std::move(topBarNotificationService)),
      stage_(std::move(tableStage))
{
}

Base::Task<InterceptorResult> LeaveSinglePlayerGameConfirmationInterceptor::Execute()
{
    // HasTable comes first, because the table is read only if there is one. An ending that is
    // shown but is not the match's still leads to the question.
    const bool isOver = stage_->HasTable() && stage_->Table().endings.isShown() && stage_->Table().endings.isMatch();
    if (!isOver)
        return ConfirmationInterceptor::Execute();
    // The empty result means no navigation from here; the view takes the next step itself.
    stage_->View().Continue();
    return Base::CompletedTask(InterceptorResult());
}

bool LeaveSinglePlayerGameConfirmationInterceptor::IsBlocked() const
{
    return Notifications().CurrentContinueSinglePlayerGamePopup() != nullptr;
}

Base::Task<InterceptorResult> LeaveSinglePlayerGameConfirmationInterceptor::Accept()
{
    const bool isWorthIt = co_await topBar_->IsDuelStillOn();
    if (!isWorthIt)
        co_return InterceptorResult();
    // A training match has no online room, so a fixed word stands where the tracking id would be.
    co_return WayHome(Domain::Main::PreviousNavigation::SINGLE_PLAYER_LEAVE, topBar_->DuelAcceptInProgress(),
                      QStringLiteral("training"));
}

}  // namespace Norvane::UI::Navigation
