#include "screens/interceptors/LeaveSinglePlayerGameConfirmationInterceptor.h"

#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

LeaveSinglePlayerGameConfirmationInterceptor::LeaveSinglePlayerGameConfirmationInterceptor(
    std::shared_ptr<INotificationService> notificationService,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService)
    : ConfirmationInterceptor(std::move(notificationService), ConfirmationType::QuitSinglePlayerGame),
      topBar_(std::move(topBarNotificationService))
{
}

bool LeaveSinglePlayerGameConfirmationInterceptor::IsBlocked() const
{
    return Notifications().CurrentContinueSinglePlayerGamePopup() != nullptr;
}

Base::Task<InterceptorResult> LeaveSinglePlayerGameConfirmationInterceptor::Accept()
{
    return Base::CompletedTask(WayHome(Lobby::PreviousNavigation::SINGLE_PLAYER_LEAVE, topBar_->DuelAcceptInProgress(),
                                       QStringLiteral("training")));
}

}  // namespace Norvane::UI::Navigation
