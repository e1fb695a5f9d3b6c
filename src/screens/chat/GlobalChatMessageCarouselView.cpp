/*
 * Shows a topic's messages with what the player may do to each, and moves between the topic's two
 * ends. Init must come first, since the rows, the paging and the jumps read topic_. Deleting,
 * kicking and reporting go through Ask, which puts a question and runs the work through Try once
 * it is accepted. Jump loads the other end if the list doesn't hold it and then scrolls there;
 * isScrolling keeps a second jump from starting and OnScrolled from changing the button on the
 * way.
 */
#include "screens/chat/GlobalChatMessageCarouselView.h"

#include "base/injection/Scope.h"
#include "domain/chat/IGlobalChatService.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/GoesWith.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"

#include <algorithm>

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using namespace Domain::Services::NotificationService;

namespace {

constexpr double jumpDuration = 1;
constexpr double atBottom = 60;  // nearer than that the list is at its end

}  // namespace

void GlobalChatMessageCarouselView::Construct(Base::Scope& scope)
{
    MessageCarouselView::Construct(scope);
    chat_ = scope.Resolve<IGlobalChatService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notifications_ = scope.Resolve<INotificationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    cards_ = scope.Instantiate<PlayerCards>();
    Own(cards_->Changed().SafeSubscribe([this] { polish(); }));
    SetScrollToTop(true);
    connect(scroller(), &Widgets::ListScroller::moved, this, &GlobalChatMessageCarouselView::OnScrolled);
}

void GlobalChatMessageCarouselView::Init(const GlobalConversationCell& topic)
{
    // Set before anything that can describe a row, because Describe reads the owner from it.
    topic_ = topic;
    following_ = topic->SafeSubscribe([this](const GlobalConversation& value) { OnConversationUpdated(value); });
    SetMessages(topic->Value().messages);
}

void GlobalChatMessageCarouselView::OnConversationUpdated(const GlobalConversation& topic)
{
    // The rows depend on the kicked list through canKick, so other changes to the topic don't cost
    // a new description of them all.
    if (topic.kicked == kicked_)
        return;
    kicked_ = topic.kicked;
    DescribeAnew();
}

void GlobalChatMessageCarouselView::ReadLastMessage()
{
    if (topic_ && LastSentMessageId())
        chat_->SendMessageRead(topic_->Value().id);
}

// ---- what the rows show

MessageRow GlobalChatMessageCarouselView::Describe(const Message& message)
{
    MessageRow row = MessageCarouselView::Describe(message);
    if (message.type == MessageType::Kick) {
        row.side = ChatMessageGroupSide::Center;
        row.text = KickNotice(message.data.kickedUserId);
        return row;
    }
    const bool isThere = message.status == MessageStatus::Sent;
    const bool isMine = row.side == ChatMessageGroupSide::Right;
    const bool isOwner = topic_->Value().ownerId == user_->UserId();
    // In his own topic the player may delete another's sent message, report it and kick its
    // sender; in someone else's he may delete only what he wrote. Messages from the house offer
    // none of the three.
    row.canDelete = isThere && (isMine || isOwner) && !row.isFromHouse;
    row.canReport = isThere && !isMine && !row.isFromHouse;
    row.canKick = isOwner && !isMine && !row.isFromHouse &&
                  std::find(kicked_.begin(), kicked_.end(), row.senderId) == kicked_.end();
    return row;
}

QString GlobalChatMessageCarouselView::KickNotice(const QString& userId)
{
    // If the card isn't there yet, the notice shows "…" for now; cards_ raises Changed when it has
    // come, and the polish that follows describes the rows again.
    cards_->Learn({userId}).Forget();
    const QString name = cards_->Of(userId).username;
    // A name in another direction leaves the words around it in their order.
    const QString shown = name.isEmpty() ? QStringLiteral("…") : QChar(0x2068) + name + QChar(0x2069);
    return localization_->GetLocalizedTextByKey(QStringLiteral("GLOBAL_CHAT/KICKED_USER_FROM_CONVERSATION"), {shown});
}

// ---- what the player does

void GlobalChatMessageCarouselView::Resend(int row) { chat_->ResendTextMessage(MessageOf(row)).Forget(); }

void GlobalChatMessageCarouselView::Delete(int row)
{
    // A copy, because the rows may have moved by the time the question is answered.
    const Message message = MessageOf(row)->Value();
    const auto& opening = topic_->Value().firstMsg;
    const bool isOpening = opening && opening->id == message.id;
    Ask(isOpening ? ConfirmationType::DeleteChat : ConfirmationType::GlobalChatDeleteMessage,
        [chat = chat_, message] { return chat->DeleteMessage(*message.id, message.conversationId); });
}

void GlobalChatMessageCarouselView::Kick(int row)
{
    Ask(ConfirmationType::GlobalChatKickUser, [chat = chat_, message = MessageOf(row)->Value()] {
        return chat->KickUserFromConversation(message.senderId, message.conversationId);
    });
}

void GlobalChatMessageCarouselView::Report(int row)
{
    Ask(ConfirmationType::GlobalChatReportMessage,
        [this, message = MessageOf(row)->Value()] { return SendReport(message); });
}

void GlobalChatMessageCarouselView::Ask(ConfirmationType question, std::function<Base::Task<>()> work)
{
    // An answer may come when the view is gone, so life is checked before this is used.
    const auto accept = [this, life = GetLife(), work = std::move(work)] {
        return life.expired() ? Base::CompletedTask() : Try(work);
    };
    GoesWith(*this,
             notifications_->ShowConfirmation({question, accept, {}, PopupButtonTypes::Yellow, PopupButtonTypes::Red}));
}

Base::Task<> GlobalChatMessageCarouselView::Try(std::function<Base::Task<>()> work) { co_await OrToast(work()); }

Base::Task<> GlobalChatMessageCarouselView::SendReport(Message message)
{
    // Only the cooldown is handled here. Other errors leave through the co_await to OrToast in
    // Try, and neither toast below is shown.
    bool isTooSoon = false;
    try {
        co_await chat_->ReportMessage(*message.id, message.senderId);
    } catch (const Domain::Communication::Exceptions::CooldownException&) {
        isTooSoon = true;
    }
    if (isTooSoon)
        notifications_->ShowToast(ToastType::GlobalChatReportedMessageCooldown, ToastClass::Error);
    else
        notifications_->ShowToast(ToastType::GlobalChatReportedMessage, ToastClass::Confirmation);
}

// ---- from end to end

Base::Task<bool> GlobalChatMessageCarouselView::LoadMoreMessages(SortType sortType)
{
    return chat_->GetMoreGlobalChatMessages(topic_->Value().id, sortType, sortType);
}

void GlobalChatMessageCarouselView::OnScrolled()
{
    // Jump sets the button itself, so the moves it causes are left out. Otherwise, at 40 from the
    // bottom the button leads up if the newest messages are held, and down if newer pages are
    // still to come.
    if (!isScrolling())
        SetScrollToTop(scroller()->Below() < atBottom && HoldsEnd(SortType::Descending));
}

/// Whether the topic's end from which pages go that way is in the list.
bool GlobalChatMessageCarouselView::HoldsEnd(SortType sortType) const
{
    // Pages that go Descending started from the newest message, so that end is held. Pages going
    // the other way reach it when none are left.
    if (sortType == SortType::Descending)
        return PagedTowards() == SortType::Descending || HasNoMorePages();
    const GlobalConversation& topic = topic_->Value();
    return topic.firstMsg && topic.messages->OldestId() == topic.firstMsg->id;
}

void GlobalChatMessageCarouselView::OnScrollToTopBottomButtonClicked()
{
    if (HasMessages() && !isScrolling())
        Jump(scrollToTop() ? SortType::Ascending : SortType::Descending).Forget();
}

void GlobalChatMessageCarouselView::ScrollToBottom()
{
    if (HasMessages() && !isScrolling())
        Jump(SortType::Descending).Forget();
}

Base::Task<> GlobalChatMessageCarouselView::Jump(SortType sortType)
{
    SetIsScrolling(true);
    // Clears the flag on every way out, the early return after a failed load included.
    const Base::Finally end(*this, [this] { SetIsScrolling(false); });
    if (!HoldsEnd(sortType)) {
        SetIsLoadingMore(true);
        const SortType opposite = sortType == SortType::Ascending ? SortType::Descending : SortType::Ascending;
        bool isWhole = false;
        bool hasFailed = false;
        try {
            isWhole = co_await chat_->GetMoreGlobalChatMessages(topic_->Value().id, opposite, sortType);
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("the topic's other end cannot be had: ") + error.Message());
            hasFailed = true;
        }
        SetIsLoadingMore(false);
        if (hasFailed)
            co_return;
        PageTowards(sortType, isWhole);
    }
    const bool isUpwards = sortType == SortType::Ascending;
    // The button turns round as the ride begins: on the way up it already leads back down.
    SetScrollToTop(!isUpwards);
    const Base::Tween way = scroller()->ScrollTo(isUpwards ? Qt::TopEdge : Qt::BottomEdge, jumpDuration);
    // Holds isScrolling until the ride is over, since end runs when this function does.
    co_await Base::AsyncWaitForCompletion(way);
}

}  // namespace Norvane::UI::Chat

#include "moc_GlobalChatMessageCarouselView.cpp"
