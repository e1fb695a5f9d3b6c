/*
 * Keeps the rows of the list in step with the chat service and fetches further pages. Construct
 * subscribes to the collection, to the conversations in it and to the player cards; these signals
 * lead to polish(), after which ShowConversations rebuilds and sorts the rows. It then asks for
 * missing cards, whose arrival polishes again. Load has to succeed once before LookFurther
 * requests pages or the list may call itself empty.
 */
#include "screens/chat/PrivateChatListView.h"

#include "base/injection/Scope.h"
#include "domain/chat/IPrivateChatService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/UrlMessageParser.h"
#include "screens/chat/MessageText.h"
#include "ui/navigation/NavigationService.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;
using Domain::Notifications::TooltipNotificationType;

namespace {

constexpr Base::Milliseconds pauseAfterFailure{2000};
constexpr Base::Milliseconds untilNextLoading{5000};
constexpr int screenful = 15;

}  // namespace

void PrivateChatListView::Construct(Base::Scope& scope)
{
    chat_ = scope.Resolve<IPrivateChatService>();
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    tooltips_ = scope.Resolve<Domain::Notifications::ITooltipNotificationService>();
    notifications_ = scope.Resolve<INotificationService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    navigation_ = scope.Resolve<Navigation::NavigationService>();
    clock_ = scope.Resolve<Base::Clock>();
    cards_ = scope.Instantiate<PlayerCards>();
    Own(cards_->Changed().SafeSubscribe([this] { polish(); }));
    // Those already there raise no add event, so they are followed by hand.
    for (const PrivateConversationCell& conversation : chat_->Conversations())
        Follow(conversation);
    Own(chat_->Conversations().ObserveAdd().SafeSubscribe([this](const auto& added) { Follow(added.value); }));
    Own(chat_->Conversations().ObserveMove().SafeSubscribe([this] { polish(); }));
    Own(chat_->Conversations().ObserveRemove().SafeSubscribe([this](const auto& removed) {
        following_.erase(removed.value->Value().id);
        polish();
        LookFurther();  // nobody can pull at what fits on the screen
    }));
    Own(chat_->Reconnected().SafeSubscribe([this] {
        // The end found before the connection was lost no longer counts; the next scroll or
        // removal may ask again.
        noMorePages_ = false;
        polish();
    }));
    connect(scroller(), &Widgets::ListScroller::moved, this, &PrivateChatListView::LookFurther);
    Load().Forget();
}

Base::Task<> PrivateChatListView::Load()
{
    if (chat_->Conversations().Count() == 0)
        SetIsLoading(true);
    // Tries until one fetch succeeds, 5000 ms apart. The toast comes with the first failure only:
    // std::exchange returns false then and true on later rounds.
    for (bool hasSaidSo = false; !isKnown_;) {
        try {
            co_await chat_->GetConversations();
            isKnown_ = true;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("the conversations cannot be had: ") + error.Message());
        }
        // Cleared after a failure too, so the later tries run without the indicator.
        SetIsLoading(false);
        if (isKnown_)
            break;
        if (!std::exchange(hasSaidSo, true))
            notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        co_await clock_->Delay(untilNextLoading);
    }
    tooltips_->ConsumeNotification(TooltipNotificationType::NEW_MESSAGE(), true);
    polish();
}

void PrivateChatListView::StartChatting()
{
    navigation_->CloseAllModals(true);
    navigator_->GoToSocial().Forget();
}

// ---- further pages

void PrivateChatListView::LookFurther()
{
    // How long the list is becomes known only when it is drawn.
    const bool isEndNear = scroller()->Below() < scroller()->height() || chat_->Conversations().Count() < screenful;
    // With a height of 600, 500 left below is near the end and 700 is not; with 14 conversations
    // the end counts as near in either case. waitingForData_ keeps two requests from overlapping.
    if (isKnown_ && !waitingForData_ && !noMorePages_ && isEndNear)
        RequestMoreConversations().Forget();
}

Base::Task<> PrivateChatListView::RequestMoreConversations()
{
    waitingForData_ = true;
    // Runs however the coroutine ends. The polish is needed because SetIsEmpty depends on
    // waitingForData_.
    const Base::Finally end(*this, [this] {
        waitingForData_ = false;
        polish();
    });
    // Repeats only while there is nothing to show and pages remain. With rows present, a failure
    // ends the loop after its pause, and waitingForData_ stays set during those 2000 ms, so
    // scrolling cannot start another request.
    do {
        bool hasFailed = false;
        SetIsLoadingMore(true);
        try {
            noMorePages_ = co_await chat_->GetMorePrivateChatList();
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("no more conversations: ") + error.Message());
            hasFailed = true;
        }
        SetIsLoadingMore(false);
        if (hasFailed)
            co_await clock_->Delay(pauseAfterFailure);  // he may be pulling at the list all the time
    } while (chat_->Conversations().Count() == 0 && !noMorePages_);
}

// ---- the rows

void PrivateChatListView::Follow(const PrivateConversationCell& conversation)
{
    // Both subscriptions are kept under the conversation's id, so the removal handler can drop
    // them together.
    Base::CompositeDisposable& following = following_[conversation->Value().id];
    following.Add(conversation->SafeSubscribe([this] { polish(); }));
    following.Add(conversation->Value().messages->LastMessage().SafeSubscribe([this] { polish(); }));
}

void PrivateChatListView::ShowConversations()
{
    std::vector<PrivateChatRow> rows;
    std::vector<QString> others;
    for (const PrivateConversationCell& conversation : chat_->Conversations()) {
        rows.push_back(Describe(conversation->Value()));
        if (const PrivateChatRow& row = rows.back(); !row.isAdmin && !row.otherUserId.isEmpty())
            others.push_back(row.otherUserId);
    }
    // Stable, to keep the service's order within a section: unpinned A, pinned B, unpinned C,
    // admin D become D, B, A, C.
    std::stable_sort(rows.begin(), rows.end(), [](const PrivateChatRow& one, const PrivateChatRow& other) {
        return one.section < other.section;
    });
    Widgets::Assign(rows_, rows,
                    [](const auto& one, const auto& other) { return one.conversationId == other.conversationId; });
    // While a page is still being fetched, no rows does not yet mean no conversations.
    SetIsEmpty(isKnown_ && !waitingForData_ && rows.empty());
    // This does not go round for ever: once the ids are all claimed, Learn returns without raising
    // Changed.
    cards_->Learn(others).Forget();
}

PrivateChatRow PrivateChatListView::Describe(const PrivateConversation& conversation) const
{
    PrivateChatRow row;
    row.conversationId = conversation.id.ToString();
    row.isAdmin = conversation.isAdmin;
    if (const auto other = conversation.GetOtherUserId(user_->CurrentUserId()))
        row.otherUserId = other->ToString();
    if (!row.isAdmin)
        row.other = cards_->Of(row.otherUserId);
    row.isPinned = conversation.isPinned;
    // Admin wins over pinned, so a pinned conversation with the administrators still stands in the
    // top section.
    row.section = conversation.isAdmin    ? PrivateChatSection::Admin
                  : conversation.isPinned ? PrivateChatSection::Pinned
                                          : PrivateChatSection::Unpinned;
    row.isWaitingPinResponse = conversation.isWaitingPinResponse;
    row.unread = conversation.unread;
    if (const MessageList& messages = *conversation.messages; messages.Count() > 0) {
        const Message& last = messages.Items().back()->Value();
        row.lastMessage = TextOf(last, *localization_);
        if (row.isAdmin)  // the button for the link is in the conversation
            row.lastMessage.remove(Domain::Utils::UrlMessageParser().ParseUrlMessage(row.lastMessage).value);
        row.lastMessageAt = last.createdAt;
    }
    return row;
}

}  // namespace Norvane::UI::Chat

#include "moc_PrivateChatListView.cpp"
