/*
 * Runs the screen of one private conversation. OnPayload says who the other one is and has to come
 * before Start, which hands the id to the input and begins GetConversation. That retries until a
 * conversation arrives and passes it to Open, which fills the message list and subscribes to
 * changes. Membership, messages and payload together decide whether the player may write, and the
 * unread total feeds the counter of other conversations.
 */
#include "screens/chat/PrivateChatView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/utils/VipUtil.h"
#include "ui/audio/AudioService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;

namespace {

constexpr Base::Milliseconds untilNextTry{3000};

}  // namespace

void PrivateChatView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    chat_ = scope.Resolve<IPrivateChatService>();
    notifications_ = scope.Resolve<INotificationService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    vip_ = scope.Resolve<Domain::Utils::VipUtil>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    clock_ = scope.Resolve<Base::Clock>();
    cards_ = scope.Instantiate<PlayerCards>();
    Own(cards_->Changed().SafeSubscribe([this] { LearnName(); }));
    // The input and the message list must already be set here.
    connect(inputView(), &ChatInputView::focused, messageCarouselView(), &MessageCarouselView::ScrollToBottom);
    Own(chat_->MessageReceived().SafeSubscribe(
        [this, audio = scope.Resolve<Audio::AudioService>()](const PrivateMessage& message) {
            // Messages for other conversations make no sound here, nor does anything before this
            // one is open.
            if (conversation_ && conversation_->Value().id == message.conversationId)
                audio->PlayEffect(QStringLiteral("chats_message_recieve"));
        }));
    // An app that is paused may not come back, so what was seen is reported now and not just in
    // Leave.
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([this](bool isPaused) {
        if (isPaused)
            messageCarouselView()->ReadLastMessage();
    }));
    Own(scope.Resolve<Domain::Membership::IMembershipRepository>()->GetMembership().SafeSubscribe(
        [this](const auto& membership) {
            membership_ = membership;
            ShowWhetherHeMayWrite();
        }));
    scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>()->SendEvent(QStringLiteral("privateChatOpened"));
}

void PrivateChatView::OnPayload(const std::any& payload)
{
    // Throws std::bad_any_cast if the payload is of another type.
    payload_ = std::any_cast<const PrivateChatViewPayload&>(payload);
    SetOtherUserName(payload_->otherUserUsername);
    LearnName();
}

void PrivateChatView::LearnName()
{
    // Stops once there is a name, so later Changed signals cost nothing. The administrators have
    // no card to fetch.
    if (!payload_ || !otherUserName().isEmpty() || payload_->otherUserId == Administrators)
        return;
    const QString id = payload_->otherUserId.ToString();
    // Takes what the cache has, then asks for the rest. Changed calls this method again, both when
    // the card arrives and when a failed request may be repeated.
    SetOtherUserName(cards_->Of(id).username);
    cards_->Learn({id}).Forget();
}

void PrivateChatView::Start()
{
    inputView()->Init(payload_->otherUserId);
    ShowWhetherHeMayWrite();
    Own(chat_->UnreadPrivateConversationsAmount().SafeSubscribe([this](int amount) {
        unreadAmount_ = amount;
        ShowUnreadConversations();
    }));
    Own(chat_->Reconnected().SafeSubscribe([this] { GetConversation().Forget(); }));
    GetConversation().Forget();
}

Base::Task<> PrivateChatView::GetConversation()
{
    // Makes older calls give way. If a reconnection starts request 2 while request 1 is pausing, 1
    // wakes, finds that it differs from request_ and ends.
    const int request = ++request_;
    while (request == request_) {
        PrivateConversationCell conversation;
        bool isRefused = false;
        try {
            // An ApplicationException or an empty result leads to another try after 3000 ms; a
            // DomainException is final and leads back to the list.
            conversation = co_await chat_->GetConversationWithUser(payload_->otherUserId);
        } catch (const Base::ApplicationException& error) {
            Base::Log::Warning(QStringLiteral("a conversation is not there yet: ") + error.Message());
        } catch (const Domain::Core::Exceptions::DomainException&) {
            isRefused = true;
        }
        if (isRefused) {
            notifications_->ShowToast(ToastType::Error, ToastClass::Error);
            GoBack();
            co_return;
        }
        if (conversation) {
            Open(conversation);
            co_return;
        }
        co_await clock_->Delay(untilNextTry);
    }
}

void PrivateChatView::Open(const PrivateConversationCell& conversation)
{
    if (conversation_ == conversation)
        return;  // it has stayed open over a lost connection
    conversation_ = conversation;
    messageCarouselView()->Init(conversation);
    Own(conversation->SafeSubscribe([this] { ShowUnreadConversations(); }));
    // The first message can unlock the input for somebody who is neither friend nor VIP.
    Own(conversation->Value().messages->ObserveCountChanged().SafeSubscribe([this] { ShowWhetherHeMayWrite(); }));
}

void PrivateChatView::ShowWhetherHeMayWrite()
{
    // The membership may be reported before the payload is there; Start calls this again.
    if (!payload_)
        return;
    const bool isTalking = conversation_ && conversation_->Value().messages->Count() > 0;
    const bool isAllowed = payload_->isFriendWithUser || isTalking || vip_->IsVip(membership_);
    // Without friendship, VIP or messages the input is disabled from the start, but the lock
    // appears only once the conversation has loaded. If it holds 3 messages, the input opens
    // instead.
    SetIsLocked(conversation_ && !isAllowed);  // they may have talked already
    if (inputView()->isInteractable() != isAllowed)
        inputView()->SetInteractable(isAllowed);
}

void PrivateChatView::ShowUnreadConversations()
{
    if (!conversation_)
        return;  // it may be one of them
    // The total includes this conversation while it has unread messages: a total of 3 then shows
    // 2, and a total of 1 shows nothing.
    const int others = unreadAmount_ - (conversation_->Value().HasUnreadMessages() ? 1 : 0);
    SetUnreadConversations(others > 0 ? localization_->GetLocalizedAmount(others) : QString());
}

void PrivateChatView::GoBack()
{
    Exit();
    navigator_->GoToChats().Forget();
}

void PrivateChatView::LeaveChats()
{
    // The list may be open as a modal of its own; leaving just this view would lead back to it.
    if (const QString chats = QStringLiteral("Chats"); navigation_->IsModalActive(chats))
        navigation_->CloseModal(chats, true);
    Exit();
}

void PrivateChatView::NavigateToVipPopup() { navigator_->GoToVipPopup(false).Forget(); }

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatView.cpp"
