#include "screens/chat/GlobalChatView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/chat/GlobalChatViewPayload.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "ui/navigation/NavigationService.h"

#include <algorithm>

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;

void GlobalChatView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    chat_ = scope.Resolve<IGlobalChatService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    connect(inputView(), &ChatInputView::focused, messageCarouselView(), &MessageCarouselView::ScrollToBottom);
    Own(inputView()->OnNewConversationCreated().SafeSubscribe([this](const ConversationId& id) { Open(id); }));
    Own(chat_->ConversationDeleted().SafeSubscribe([this](const ConversationId& id) {
        if (id_ == id)
            GoBack();
    }));
    Own(chat_->ReconnectedWithConversations().SafeSubscribe([this] {
        if (id_ && !messageCarouselView()->IsReadFromTop())
            GetGlobalConversation().Forget();
    }));
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([this](bool isPaused) {
        if (isPaused)
            messageCarouselView()->ReadLastMessage();
    }));
}

void GlobalChatView::OnPayload(const std::any& payload)
{
    payload_ = std::any_cast<const GlobalChatViewPayload&>(payload).conversationId;
}

void GlobalChatView::Start()
{
    Own(user_->Permissions().SafeSubscribe([this](const auto& permissions) {
        isSendingMessagesDisabled_ = isSendingMessagesDisabled_ || !permissions.globalChat.actions.send.enabled;
        ShowWhetherHeMayWrite();
    }));
    Own(user_->IsGlobalFeedMuted().SafeSubscribe([this](const auto& muted) {
        muted_ = muted;
        ShowWhetherHeMayWrite();
    }));
    Own(mutedTimer()->OnCompleted().SafeSubscribe([this] { ShowWhetherHeMayWrite(); }));
    if (payload_.isEmpty())
        messageCarouselView()->initialLocalLoader()->Hide(true);
    else
        Open(ConversationId(payload_));
}

void GlobalChatView::Open(const ConversationId& id)
{
    id_ = id;
    inputView()->Init(id);
    GetGlobalConversation().Forget();
    analytics_->SendEvent(QStringLiteral("globalChatOpened"));
}

Base::Task<> GlobalChatView::GetGlobalConversation()
{
    GlobalConversationCell topic;
    try {
        topic = co_await chat_->GetGlobalConversation(*id_);
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a topic cannot be had: ") + error.Message());
    }
    if (topic_)
        co_return;  // what is shown stays; the next connection brings the rest
    if (!topic) {
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        GoBack();
        co_return;
    }
    topic_ = topic;
    messageCarouselView()->Init(topic);
    Own(topic->SafeSubscribe([this](const GlobalConversation& value) { OnConversationUpdated(value); }));
}

void GlobalChatView::OnConversationUpdated(const GlobalConversation& topic)
{
    SetSubject(topic.firstMsg ? topic.firstMsg->data.body : QString());
    ShowWhetherHeMayWrite();
}

bool GlobalChatView::IsMuted() const
{
    return muted_.isMuted && time_->GetDifferenceWithServerTime(muted_.expiresAt, Domain::Utils::DateKind::Utc) > 0;
}

void GlobalChatView::ShowWhetherHeMayWrite()
{
    const auto isKicked = [this] {
        const std::vector<QString>& kicked = topic_->Value().kicked;
        return std::find(kicked.begin(), kicked.end(), user_->UserId()) != kicked.end();
    };
    QString reason;
    if (isSendingMessagesDisabled_)
        reason = QStringLiteral("SENDING_MESSAGES_DISABLED");
    else if (topic_ && topic_->Value().isLocked)
        reason = QStringLiteral("TOPIC_LOCKED");
    else if (topic_ && isKicked())
        reason = QStringLiteral("KICKED_USER");
    else if (topic_ && IsMuted())
        reason = QStringLiteral("MUTED_USER");
    SetNotice(reason.isEmpty() ? reason : QStringLiteral("GLOBAL_CHAT/") + reason);
    if (reason == u"MUTED_USER")
        mutedTimer()->StartTimerFromLong(muted_.expiresAt);
    else
        mutedTimer()->HideTimer();
}

void GlobalChatView::GoBack()
{
    Exit();
    navigator_->GoToChats().Forget();
}

void GlobalChatView::LeaveChats()
{
    if (const QString chats = QStringLiteral("Chats"); navigation_->IsModalActive(chats))
        navigation_->CloseModal(chats, true);
    Exit();
}

}  // namespace Norvane::UI::Chat
