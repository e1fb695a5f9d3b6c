/*
 * Keeps a conversation's messages in a list and loads further pages as the player scrolls.
 * SetMessages builds the rows and the model over them, and every move of the scroller then goes
 * through OnMoved to LookFurther, which starts LoadMore when the end being paged is near.
 * PageTowards sets the direction and raises paging_, by which a LoadMore still waiting learns that
 * its answer is out of date. Subclasses supply the loading itself and may add to Describe.
 */
#include "screens/chat/MessageCarouselView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/IUrlService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/UrlMessageParser.h"
#include "screens/chat/MessageText.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;
using Domain::Utils::UrlMessageParser;

namespace {

constexpr double scrollToBottomDuration = 0.05;
constexpr Base::Milliseconds pauseAfterFailure{2000};

}  // namespace

void MessageCarouselView::Construct(Base::Scope& scope)
{
    // Kept as a plain pointer for OpenLink, so the scope has to outlive this view.
    scope_ = &scope;
    clock_ = scope.Resolve<Base::Clock>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    connect(scroller(), &Widgets::ListScroller::moved, this, &MessageCarouselView::OnMoved);
    // Connected by name, which is checked at run time: StayAtBottom has to remain a slot, and a
    // renamed signal would not stop the build.
    connect(scroller()->list(), SIGNAL(contentHeightChanged()), this, SLOT(StayAtBottom()));
    SetIsLoading(true);
}

void MessageCarouselView::SetMessages(std::shared_ptr<MessageList> messages)
{
    // The list is told to let go of the old model before the rows under it are replaced.
    model_.reset();
    Q_EMIT messagesChanged();
    // Subscribed before the list is moved into the rows below, after which messages is null.
    cutting_ = messages->ObserveRemove().SafeSubscribe([this] {
        if (noMorePages_)  // the conversation is not whole any more
            PageTowards(SortType::Descending);
    });
    rows_ = std::make_unique<MessageRows>(std::move(messages),
                                          [this](const Message& message) { return Describe(message); });
    model_ = std::make_unique<Widgets::ListModel<MessageRow>>(rows_->Rows());
    Q_EMIT messagesChanged();
    // Also discards the answer to a page that was asked for the former conversation.
    PageTowards(SortType::Descending);
    SetIsLoading(false);
}

std::optional<MessageId> MessageCarouselView::LastSentMessageId() const
{
    // Row 0 is the newest, so the first hit is the answer. With a failed message in row 0 and a
    // sent one in row 1, it is the id of row 1.
    for (int row = 0; HasMessages() && row < rows_->Rows().Count(); ++row) {
        if (const Message& message = MessageOf(row)->Value(); message.status == MessageStatus::Sent)
            return message.id;
    }
    return std::nullopt;
}

void MessageCarouselView::ScrollToBottom() { scroller()->ScrollTo(Qt::BottomEdge, scrollToBottomDuration); }

void MessageCarouselView::OpenLink(int row)
{
    // Parsed again because the row keeps the link's text but not its address.
    const auto link = UrlMessageParser().ParseUrlMessage(MessageOf(row)->Value().data.body);
    scope_->Resolve<Domain::Services::IUrlService>()->OpenUrl(link.url);
}

bool MessageCarouselView::IsMine(const Message& message) const { return message.senderId == user_->CurrentUserId(); }

bool MessageCarouselView::IsFromHouse(const Message& message) const
{
    return message.isAdmin || message.senderId == Administrators;
}

MessageRow MessageCarouselView::Describe(const Message& message)
{
    MessageRow row;
    row.senderId = message.senderId.ToString();
    row.side = IsMine(message) ? ChatMessageGroupSide::Right : ChatMessageGroupSide::Left;
    row.text = TextOf(message, *localization_);
    row.isFromHouse = IsFromHouse(message);
    row.isDeleted = message.status == MessageStatus::Deleted;
    row.isUnsent = message.status == MessageStatus::Resendable || message.status == MessageStatus::Failed;
    row.hasFailed = message.status == MessageStatus::Failed;
    row.canResend = message.status == MessageStatus::Resendable;
    // The link is sought in the whole body, while row.text is already shortened. What the button
    // stands for is then cut out of the text, and the blanks left at its ends with it.
    if (row.isFromHouse && !row.isDeleted) {
        const auto link = UrlMessageParser().ParseUrlMessage(message.data.body);
        row.linkText = link.text;
        if (!link.value.isEmpty())
            row.text = row.text.remove(link.value).trimmed();
    }
    return row;
}

void MessageCarouselView::DescribeAnew()
{
    if (rows_)
        rows_->DescribeAnew();
}

// ---- paging

void MessageCarouselView::PageTowards(SortType sortType, bool noMorePages)
{
    sortType_ = sortType;
    noMorePages_ = noMorePages;
    // A request under way no longer blocks the new direction, and the raised number keeps its late
    // answer from changing the state set here.
    isRequestingMoreMessages_ = false;
    ++paging_;
}

void MessageCarouselView::OnMoved()
{
    // Less than one unit counts as the bottom, since positions may be fractional: a rest of 0.4
    // still does.
    standsAtBottom_ = scroller()->Below() < 1;
    LookFurther();
}

void MessageCarouselView::StayAtBottom()
{
    // While newer pages are being loaded at the bottom, holding on to row 0 would carry the player
    // past messages he has not read.
    if (standsAtBottom_ && sortType_ == SortType::Descending)
        scroller()->BeginAt(0);
}

void MessageCarouselView::LookFurther()
{
    if (!HasMessages() || isRequestingMoreMessages_ || noMorePages_)
        return;
    // One screen's height is the margin: in a list 800 high, 500 left asks for a page and 800 does
    // not.
    const double left = sortType_ == SortType::Descending ? scroller()->Above() : scroller()->Below();
    if (left < scroller()->height())
        LoadMore().Forget();
}

Base::Task<> MessageCarouselView::LoadMore()
{
    isRequestingMoreMessages_ = true;
    const int paging = paging_;
    const int before = rows_->Rows().Count();
    SetIsLoadingMore(true);
    bool hasFailed = false;
    bool wasLast = false;
    try {
        wasLast = co_await LoadMoreMessages(sortType_);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no more messages: ") + error.Message());
        hasFailed = true;
    }
    SetIsLoadingMore(false);
    // isRequestingMoreMessages_ stays set during the pause, so moves of the list start no new
    // request until it is over. wasLast is still false then, which leaves paging open for another
    // try.
    if (hasFailed)
        co_await clock_->Delay(pauseAfterFailure);  // he may be pulling at the list all the time
    // PageTowards has been called meanwhile and has set the flags anew; they are not this
    // request's to touch.
    if (paging != paging_)
        co_return;
    isRequestingMoreMessages_ = false;
    noMorePages_ = wasLast;
    // With 40 rows before and 60 now, 20 have come in at the newest end, and row 20 is the one
    // that was newest until then.
    if (sortType_ == SortType::Ascending && standsAtBottom_)
        scroller()->BeginAt(rows_->Rows().Count() - before);  // the new ones are to be read from their first one on
}

}  // namespace Norvane::UI::Chat

#include "moc_MessageCarouselView.cpp"
