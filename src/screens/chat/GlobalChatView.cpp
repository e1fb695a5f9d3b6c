/*
 * Shows one topic of the global chat, or an empty page on which the player begins one. Start reads
 * what OnPayload has stored, so the payload has to come first; with an id it calls Open, and
 * without one Open waits for the input view to report a new conversation. Open follows the topic's
 * cell and fetches its messages for the carousel. Changes to the topic, the permissions, the mute
 * or its timer all end in ShowWhetherHeMayWrite, which works out the notice from the present
 * state.
 */
#include "screens/chat/GlobalChatView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/chat/GlobalChatViewPayload.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/TimeService.h"
#include "screens/chat/MessageText.h"
#include "ui/navigation/NavigationService.h"

#include <algorithm>

namespace Norvane::UI::Chat {

using namespace Domain::Chat;

namespace {

constexpr Base::Milliseconds untilNextTry{5000};

}  // namespace

void GlobalChatView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    chat_ = scope.Resolve<IGlobalChatService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    analytics_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    connect(inputView(), &ChatInputView::focused, messageCarouselView(), &MessageCarouselView::ScrollToBottom);
    Own(inputView()->OnNewConversationCreated().SafeSubscribe([this](const ConversationId& id) { Open(id); }));
    Own(chat_->ConversationDeleted().SafeSubscribe([this](const ConversationId& id) {
        // id_ is empty until a topic is open, and an empty optional equals no id, so deletions
        // elsewhere leave this page alone.
        if (id_ == id)
            GoBack();
    }));
    Own(chat_->ReconnectedWithConversations().SafeSubscribe([this] {
        // Before the first load has succeeded there is nothing to catch up with;
        // GetGlobalConversation brings the messages itself.
        if (hasMessages_)
            CatchUp().Forget();
    }));
    Own(scope.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe([this](bool isPaused) {
        if (isPaused)
            messageCarouselView()->ReadLastMessage();
    }));
}

void GlobalChatView::OnPayload(const std::any& payload)
{
    // The cast throws std::bad_any_cast when the payload is of another type.
    payload_ = std::any_cast<const GlobalChatViewPayload&>(payload).conversationId;
}

void GlobalChatView::Start()
{
    Own(user_->Permissions().SafeSubscribe([this](const auto& permissions) {
        // Once sending has been disabled it stays so for the life of this view, even if later
        // permissions allow it.
        isSendingMessagesDisabled_ = isSendingMessagesDisabled_ || !permissions.globalChat.actions.send.enabled;
        ShowWhetherHeMayWrite();
    }));
    Own(user_->IsGlobalFeedMuted().SafeSubscribe([this](const auto& muted) {
        muted_ = muted;
        ShowWhetherHeMayWrite();
    }));
    Own(mutedTimer()->OnCompleted().SafeSubscribe([this] { ShowWhetherHeMayWrite(); }));
    SetIsNew(payload_.isEmpty());
    if (!isNew()) {
        Open(ConversationId(payload_));
        return;
    }
    // The carousel begins in its loading state, and SetMessages ends that. A new topic has no
    // messages to set yet, so it is ended here.
    messageCarouselView()->SetIsLoading(false);
    inputView()->textInput()->ActivateInputField();
}

void GlobalChatView::Open(const ConversationId& id)
{
    // id_ and topic_ are set before anything that reads them: the subscription leads to
    // ShowWhetherHeMayWrite, and GetGlobalConversation dereferences id_.
    id_ = id;
    SetIsNew(false);
    topic_ = chat_->GetConversationById(id);
    if (topic_)
        Own(topic_->SafeSubscribe([this](const GlobalConversation& topic) { OnConversationUpdated(topic); }));
    inputView()->Init(id);
    GetGlobalConversation().Forget();
    analytics_->SendEvent(QStringLiteral("globalChatOpened"));
}

Base::Task<> GlobalChatView::GetGlobalConversation()
{
    const auto topic = co_await OrToast(chat_->GetGlobalConversation(*id_));
    if (!topic) {
        GoBack();
        co_return;
    }
    messageCarouselView()->Init(*topic);
    // Set after Init, since CatchUp asks the carousel whether it holds the newest messages.
    hasMessages_ = true;
}

Base::Task<> GlobalChatView::CatchUp()
{
    // Each reconnection takes a new number, which ends an older loop. If the first waits with 1
    // and a second connection makes it 2, the first wakes, finds 1 != 2 and stops, so that two do
    // not go on asking side by side.
    const int connection = ++connection_;
    // A list that ends before the newest messages goes on page by page, and comes to them by itself.
    for (bool hasFailed = true; hasFailed && connection == connection_ && messageCarouselView()->HoldsNewest();) {
        try {
            co_await chat_->GetGlobalConversation(*id_);
            hasFailed = false;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("what was said meanwhile cannot be had: ") + error.Message());
        }
        // The wait stands outside the handler because C++ allows no co_await within a catch block.
        if (hasFailed)
            co_await time_->GetClock()->Delay(untilNextTry);
    }
}

void GlobalChatView::OnConversationUpdated(const GlobalConversation& topic)
{
    SetSubject(topic.firstMsg ? TextOf(*topic.firstMsg, *localization_) : QString());
    ShowWhetherHeMayWrite();
}

bool GlobalChatView::IsMuted() const
{
    // A mute runs out by server time even while isMuted is still set; with exactly nothing left it
    // is over.
    return muted_.isMuted && time_->GetDifferenceWithServerTime(muted_.expiresAt, Domain::Utils::DateKind::Utc) > 0;
}

// The first reason that holds wins, so a muted player in a locked topic reads TOPIC_LOCKED and
// sees no timer. Without a topic, disabled sending is the one reason that can apply. When the
// timer completes it leads back here, where IsMuted no longer holds, and notice and timer both go.
void GlobalChatView::ShowWhetherHeMayWrite()
{
    // Dereferences topic_, so it may be called only after topic_ has been tested, as the chain
    // below does.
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

#include "moc_GlobalChatView.cpp"
