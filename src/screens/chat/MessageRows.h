#pragma once

#include "base/task/Owner.h"
#include "domain/chat/MessageList.h"
#include "screens/chat/MessageRow.h"

namespace Norvane::UI::Chat {

/// A conversation's messages as rows, the newest first. They follow the conversation, message by message.
class MessageRows : public Base::Owner {
public:
    using Describe = std::function<MessageRow(const Domain::Chat::Message&)>;

    MessageRows(std::shared_ptr<Domain::Chat::MessageList> messages, Describe describe);
    ~MessageRows() { EndLife(); }

    const Base::ReactiveCollection<MessageRow>& Rows() const { return rows_; }
    const Domain::Chat::MessageCell& MessageOf(int row) const
    {
        return entries_[static_cast<std::size_t>(row)].message;
    }

    /// Something beside the messages has changed that their rows tell of.
    void DescribeAnew();

private:
    struct Entry {
        Domain::Chat::MessageCell message;
        Base::Disposable following;
    };

    Entry Follow(const Domain::Chat::MessageCell& message);
    void Insert(int row, const Domain::Chat::MessageCell& message);
    void Remove(int row);
    MessageRow RowAt(int row) const;
    void Refresh(int row);
    bool AreOneGroup(int newer, int older) const;

    std::shared_ptr<Domain::Chat::MessageList> messages_;
    Describe describe_;
    std::vector<Entry> entries_;
    Base::ReactiveCollection<MessageRow> rows_;
};

}  // namespace Norvane::UI::Chat
