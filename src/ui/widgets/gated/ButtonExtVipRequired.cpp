/*
 * Puts a check between the raw tap and the signal that screens listen to. Each `clicked` of the
 * base button runs the gate, which either passes it on as `click`, shows a toast or leads to the
 * VIP popup. Membership is followed by subscription, so the gate reads a stored flag and need not
 * wait for an answer.
 */
#include "ui/widgets/gated/ButtonExtVipRequired.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/utils/VipUtil.h"
#include "ui/navigation/InGameScreens.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Widgets {

using namespace Domain::Services::NotificationService;

ButtonExtVipRequired::ButtonExtVipRequired(QQuickItem* parent) : ButtonExt(parent)
{
    connect(this, &ButtonExt::clicked, this, [this] { PassGate().Forget(); });
}

void ButtonExtVipRequired::Construct(Base::Scope& scope)
{
    ButtonExt::Construct(scope);
    metagameNavigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    notificationService_ = scope.Resolve<INotificationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    // Until a membership arrives the flag is false, and a tap counts as one from a player without
    // VIP.
    Own(scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership().SafeSubscribe(
        [this, vipUtil = scope.Resolve<Domain::Utils::VipUtil>()](const Domain::Membership::Membership& membership) {
            isVip_ = vipUtil->IsVip(membership);
        }));
}

Base::Task<> ButtonExtVipRequired::PassGate()
{
    const auto screen = navigation_->CurrentViewController();
    if (isVip_)
        Q_EMIT click();
    else if (screen && Navigation::IsInGame(screen->ControllerName()))
        notificationService_->ShowToast(ToastType::VipRequired, ToastClass::Warning);
    else
        co_await metagameNavigator_->GoToVipPopup(false);
}

}  // namespace Norvane::UI::Widgets

#include "moc_ButtonExtVipRequired.cpp"
