/*
 * Sends the written text to the user given to Init and reports the outcome. A blocked profile on
 * either side becomes an error toast; success brings a sound and an analytics event.
 */
#include "screens/chat/PrivateChatInputView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::UI::Chat {

using namespace Domain::Authentication::Exceptions;
using namespace Domain::Services::NotificationService;

void PrivateChatInputView::Construct(Base::Scope& scope)
{
    ChatInputView::Construct(scope);
    chat_ = scope.Resolve<Domain::Chat::IPrivateChatService>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    notifications_ = scope.Resolve<INotificationService>();
}

Base::Task<> PrivateChatInputView::Submit(QString message)
{
    // Stays empty unless one of the two blocks is met. Other exceptions pass through to whoever
    // awaits Submit, without toast, sound or event.
    std::optional<ToastType> refusal;
    try {
        // Init must have come first, as the optional is read without a check.
        co_await chat_->SendTextMessage(*otherUserId_, message);
    } catch (const MyProfileBlockedException&) {
        refusal = ToastType::MyProfileBlocked;
    } catch (const TargetProfileBlockedException&) {
        refusal = ToastType::TargetProfileBlocked;
    }
    if (refusal) {
        notifications_->ShowToast(*refusal, ToastClass::Error);
        co_return;
    }
    PlayEffect(QStringLiteral("chats_message_sent"));
    analytics_->SendEvent(QStringLiteral("privateChatMessageSent"));
}

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatInputView.cpp"
