#pragma once

#include "screens/chat/MessageRows.h"
#include "ui/core/Widget.h"
#include "ui/widgets/list/ListModel.h"
#include "ui/widgets/list/ListScroller.h"

namespace Norvane::Domain::Localization {
class ILocalizationService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Chat {

/// The messages of one conversation, from the newest at the bottom upwards. Further pages are loaded when the list's
/// end comes near. `MessagesArea` draws it; what a player may do with a message is up to the conversation's kind.
class MessageCarouselView : public Widget {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* messages READ Messages NOTIFY messagesChanged)
    NORVANE_SETTING(Norvane::UI::Widgets::ListScroller*, scroller, SetScroller)
    NORVANE_VALUE(bool, isLoadingMore, SetIsLoadingMore)

public:
    using Widget::Widget;

    void Construct(Base::Scope& scope) override;
    Q_SIGNAL void messagesChanged();

    /// Follows that conversation from now on, beginning at its newest message. It may not be loaded yet.
    void SetMessages(std::shared_ptr<Domain::Chat::MessageList> messages);
    /// What a receipt names: the newest message that the server has. Nothing when there is none.
    std::optional<Domain::Chat::MessageId> LastSentMessageId() const;

    virtual void ScrollToBottom();

    // What the player does with the message in that row. Only what the row offers is asked for.
    Q_INVOKABLE virtual void Resend(int row) = 0;
    Q_INVOKABLE virtual void Delete(int row) = 0;
    Q_INVOKABLE virtual void Report(int) {}
    Q_INVOKABLE virtual void Kick(int) {}
    Q_INVOKABLE void OpenLink(int row);

protected:
    using SortType = Domain::Chat::SortType;

    /// Loads the next page at that end; answers whether it was the last one.
    virtual Base::Task<bool> LoadMoreMessages(SortType sortType) = 0;
    /// What the list shows of a message.
    virtual MessageRow Describe(const Domain::Chat::Message& message);
    bool IsMine(const Domain::Chat::Message& message) const;
    /// Only what the house says may have a link.
    virtual bool IsFromHouse(const Domain::Chat::Message& message) const;

    /// From now on pages are loaded at that end, unless there are none.
    void PageTowards(SortType sortType, bool noMorePages = false);
    bool HasNoMorePages() const { return noMorePages_; }
    SortType PagedTowards() const { return sortType_; }
    bool HasMessages() const { return rows_ && rows_->Rows().Count() > 0; }
    const Domain::Chat::MessageCell& MessageOf(int row) const { return rows_->MessageOf(row); }
    void DescribeAnew();

private:
    /// Lines find their height only when they are seen.
    Q_SLOT void StayAtBottom();

    QAbstractItemModel* Messages() const { return model_.get(); }
    void OnMoved();
    void LookFurther();
    Base::Task<> LoadMore();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<Domain::Localization::ILocalizationService> localization_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::unique_ptr<MessageRows> rows_;
    std::unique_ptr<Widgets::ListModel<MessageRow>> model_;
    Base::Disposable cutting_;
    SortType sortType_ = SortType::Descending;
    bool standsAtBottom_ = true;
    bool noMorePages_ = false;
    bool isRequestingMoreMessages_ = false;
    int paging_ = 0;  ///< answers to an earlier one are of no use
};

}  // namespace Norvane::UI::Chat
