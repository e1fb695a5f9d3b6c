#pragma once

#include "base/reactive/ReactiveCollection.h"
#include "domain/chat/Message.h"

namespace Norvane::Domain::Chat {

/// Messages of one conversation that this client knows, oldest first. They may come in any order and more than once.
class MessageList : public Base::ReactiveCollection<MessageCell> {
public:
    /// The one order of messages: by time, sender and id. A message that has no id yet is its sender's newest.
    static bool IsBefore(const Message& left, const Message& right);

    /// Puts it in its place. Null when the list has it already.
    MessageCell File(const Message& message);
    /// The same with a message that somebody holds.
    bool File(const MessageCell& cell);

    /// Null when the list has none with that id.
    MessageCell Find(const MessageId& id) const;
    /// Where a page of older messages begins. Nothing while no message has an id.
    std::optional<MessageId> OldestId() const;
    /// The list is whole from that message on, or altogether. What stands before it, because it could not be sent, is
    /// no place for a page to begin, even when it turns out that the server has it.
    void SetWholeFrom(const std::optional<MessageId>& oldest);
    /// Where a page of newer messages begins.
    std::optional<MessageId> NewestId() const;
    /// What the server has not taken: a list that is loaded anew goes on with them.
    std::vector<MessageCell> Unsent() const;

    /// The newest message with each of its changes; nothing when there is none any more.
    Base::Observable<std::optional<Message>> LastMessage() const;

private:
    qint64 wholeSince_ = 0;
};

}  // namespace Norvane::Domain::Chat
