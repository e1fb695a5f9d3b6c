/*
 * Keeps the message cells of a conversation sorted and unique, whatever order they are filed in.
 * File places each cell by IsBefore, and the searches for the oldest and newest id, like
 * LastMessage, rely on that order. wholeSince_, set by SetWholeFrom, limits what OldestId may
 * answer.
 */
#include "domain/chat/MessageList.h"

#include <algorithm>

namespace Norvane::Domain::Chat {

bool MessageList::IsBefore(const Message& left, const Message& right)
{
    if (left.createdAt != right.createdAt)
        return left.createdAt < right.createdAt;
    if (const auto order = left.senderId <=> right.senderId; order != 0)
        return order < 0;
    // Two messages without an id count as equal, which keeps this the strict order that
    // upper_bound needs.
    if (!left.id || !right.id)
        return left.id.has_value() && !right.id;
    return *left.id < *right.id;
}

MessageCell MessageList::File(const Message& message)
{
    const auto cell = std::make_shared<Base::BehaviorSubject<Message>>(message);
    return File(cell) ? cell : nullptr;
}

bool MessageList::File(const MessageCell& cell)
{
    const Message& message = cell->Value();
    // The cell itself is compared too, because a message without an id could not be recognised by
    // Find.
    if (IndexOf(cell) >= 0 || (message.id && Find(*message.id)))
        return false;
    // Goes behind its equals: with times 10, 20 and 30 held, a new message at 20 from the same
    // sender without an id gets index 2.
    const auto place = std::upper_bound(begin(), end(), message, [](const Message& value, const MessageCell& held) {
        return IsBefore(value, held->Value());
    });
    Insert(static_cast<int>(place - begin()), cell);
    return true;
}

MessageCell MessageList::Find(const MessageId& id) const
{
    const auto found = std::find_if(begin(), end(), [&id](const MessageCell& held) { return held->Value().id == id; });
    return found == end() ? nullptr : *found;
}

std::optional<MessageId> MessageList::OldestId() const
{
    // With wholeSince_ at 50, a message at 30 is passed over even if it has an id.
    const auto oldest = std::find_if(begin(), end(), [this](const MessageCell& held) {
        return held->Value().id && held->Value().createdAt >= wholeSince_;
    });
    return oldest == end() ? std::nullopt : (*oldest)->Value().id;
}

void MessageList::SetWholeFrom(const std::optional<MessageId>& oldest)
{
    // No id, or one that the list does not hold, resets the limit to 0.
    const MessageCell held = oldest ? Find(*oldest) : nullptr;
    wholeSince_ = held ? held->Value().createdAt : 0;
}

std::optional<MessageId> MessageList::NewestId() const
{
    const auto newest = std::find_if(Items().rbegin(), Items().rend(),
                                     [](const MessageCell& held) { return held->Value().id.has_value(); });
    return newest == Items().rend() ? std::nullopt : (*newest)->Value().id;
}

std::vector<MessageCell> MessageList::Unsent() const
{
    std::vector<MessageCell> unsent;
    std::copy_if(begin(), end(), std::back_inserter(unsent),
                 [](const MessageCell& held) { return held->Value().IsUnsent(); });
    return unsent;
}

Base::Observable<std::optional<Message>> MessageList::LastMessage() const
{
    // A message filed further up changes the count but not the last cell, so DistinctUntilChanged
    // keeps the subscription. The lambda captures this: the list must outlive its subscribers.
    return ObserveCountChanged()
        .Select([this](int count) { return count == 0 ? nullptr : Items().back(); })
        .DistinctUntilChanged()
        .SelectSwitch([](const MessageCell& last) {
            return last ? last->AsObservable().Select([](const Message& message) { return std::optional(message); })
                        : Base::Observable<std::optional<Message>>([](const auto& sink) {
                              sink->Next(std::nullopt);
                              return Base::Disposable();
                          });
        });
}

}  // namespace Norvane::Domain::Chat
