#pragma once

#include "base/task/Owner.h"
#include "domain/chat/MessageList.h"
#include "domain/utils/TimeService.h"

#include <map>

namespace Norvane::Application::Chat {

/// Brings messages to the server that are shown already. One that it has not taken can be sent again for a while,
/// unless the connection is lost.
class MessageSending : public Base::Owner {
public:
    /// Ends with the id that the server has given the message.
    using Transport = std::function<Base::Task<Domain::Chat::MessageId>(Domain::Chat::Message message)>;

    MessageSending(std::shared_ptr<Domain::Utils::TimeService> time, Transport transport)
        : time_(std::move(time)), transport_(std::move(transport))
    {
    }
    ~MessageSending() { EndLife(); }

    /// A text of the player's that is about to be sent. Nothing in the conversation is newer: the answer never stands
    /// above the question.
    Domain::Chat::Message Write(const Domain::Chat::MessageList* conversation, Domain::Chat::ConversationId id,
                                Domain::Core::UserId senderId, QString text) const;

    /// Fails when the server has not taken it.
    Base::Task<> Send(Domain::Chat::MessageCell message, Base::Milliseconds resendTime);
    /// Tells whether the server has taken it. Nothing but a resendable message is sent.
    Base::Task<bool> Resend(Domain::Chat::MessageCell message);

    /// The server tells everybody of the player's own message. Whether it was one that waits for an answer: then it has
    /// arrived, whatever becomes of the answer.
    bool Recognise(const Domain::Chat::MessageList& conversation, const Domain::Chat::Message& echo);

    /// The server has that message, as it turns out.
    void Confirm(const Domain::Chat::MessageCell& message, const Domain::Chat::MessageId& id);

    /// Nothing can be sent again now.
    void OnConnectionLost();

private:
    Base::Task<> Deliver(Domain::Chat::MessageCell message);
    void Fail(Domain::Chat::MessageCell message);

    std::shared_ptr<Domain::Utils::TimeService> time_;
    Transport transport_;
    std::map<Domain::Chat::MessageCell, Base::Disposable> resendable_;  ///< until their time is over
};

}  // namespace Norvane::Application::Chat
