/*
 * Mirrors a conversation, stored oldest first, as rows that run newest first. entries_ holds the
 * cells with their subscriptions and rows_ holds the descriptions; both have the same order, and
 * entries_ is changed first because RowAt reads it. As a row also tells where its group begins and
 * ends, adding or removing one refreshes its neighbours too.
 */
#include "screens/chat/MessageRows.h"

namespace Norvane::UI::Chat {

using namespace Domain::Chat;

MessageRows::MessageRows(std::shared_ptr<MessageList> messages, Describe describe)
    : messages_(std::move(messages)), describe_(std::move(describe))
{
    for (int index = messages_->Count() - 1; index >= 0; --index)
        entries_.push_back(Follow((*messages_)[index]));
    // A second pass, since RowAt looks at both neighbours and needs entries_ complete.
    for (int row = 0; row < static_cast<int>(entries_.size()); ++row)
        rows_.Add(RowAt(row));
    Own(messages_->ObserveAdd().SafeSubscribe(
        [this](const auto& added) { Insert(static_cast<int>(entries_.size()) - added.index, added.value); }));
    Own(messages_->ObserveRemove().SafeSubscribe(
        [this](const auto& removed) { Remove(static_cast<int>(entries_.size()) - 1 - removed.index); }));
    Own(messages_->ObserveReset().SafeSubscribe([this] {
        entries_.clear();
        rows_.Clear();
    }));
}

MessageRows::Entry MessageRows::Follow(const MessageCell& message)
{
    // The first value is the present one, which the row already shows. The cell is looked up by
    // its address at every change, because rows shift and a stored number would soon point
    // elsewhere.
    return {message, message->AsObservable().Skip(1).SafeSubscribe([this, raw = message.get()] {
                const auto entry = std::find_if(entries_.begin(), entries_.end(),
                                                [raw](const Entry& other) { return other.message.get() == raw; });
                Refresh(static_cast<int>(entry - entries_.begin()));
            })};
}

void MessageRows::Insert(int row, const MessageCell& message)
{
    entries_.insert(entries_.begin() + row, Follow(message));
    rows_.Insert(row, RowAt(row));
    Refresh(row - 1);
    Refresh(row + 1);
}

void MessageRows::Remove(int row)
{
    entries_.erase(entries_.begin() + row);
    rows_.RemoveAt(row);
    // The older neighbour has moved up into this row. Numbers outside the list are ignored by
    // Refresh.
    Refresh(row - 1);
    Refresh(row);
}

void MessageRows::DescribeAnew()
{
    for (int row = 0; row < rows_.Count(); ++row)
        Refresh(row);
}

void MessageRows::Refresh(int row)
{
    if (row < 0 || row >= rows_.Count())
        return;
    // An equal row is not replaced, so the list hears of real changes alone.
    if (const MessageRow now = RowAt(row); !(now == rows_[row]))
        rows_.Replace(row, now);
}

MessageRow MessageRows::RowAt(int row) const
{
    MessageRow description = describe_(MessageOf(row)->Value());
    // Older means a higher row. For senders A, A, B from the newest on, row 0 ends A's group, row
    // 1 begins it, and row 2 does both for B.
    description.beginsGroup = !AreOneGroup(row, row + 1);
    description.endsGroup = !AreOneGroup(row - 1, row);
    return description;
}

bool MessageRows::AreOneGroup(int newer, int older) const
{
    // Beyond either end there is no partner, so the outermost rows close their groups.
    if (newer < 0 || older >= static_cast<int>(entries_.size()))
        return false;
    const Message& one = MessageOf(newer)->Value();
    const Message& other = MessageOf(older)->Value();
    return one.senderId == other.senderId && one.type == MessageType::Text && other.type == MessageType::Text;
}

}  // namespace Norvane::UI::Chat
