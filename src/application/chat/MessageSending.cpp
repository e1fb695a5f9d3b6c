/*
 * Follows a message that is already shown through its sending, by changing the status in its
 * shared cell. Send and Resend both await the transport through Deliver; a first failure leaves
 * the message resendable for a limited time, a second one ends in Failed. The server's echo may
 * confirm it through Recognise before the answer comes.
 */
#include "application/chat/MessageSending.h"

namespace Norvane::Application::Chat {

using namespace Domain::Chat;

namespace {

constexpr int clockTolerance = 5000;  ///< milliseconds that the server's clock may be behind what is thought of it

void SetStatus(const MessageCell& cell, MessageStatus status)
{
    Message message = cell->Value();
    message.status = status;
    cell->OnNext(std::move(message));
}

void SetSent(const MessageCell& cell, const MessageId& id)
{
    Message message = cell->Value();
    message.SetStatusToSent(id);
    cell->OnNext(std::move(message));
}

}  // namespace

Message MessageSending::Write(const MessageList* conversation, ConversationId id, Domain::Core::UserId senderId,
                              QString text) const
{
    qint64 now = time_->GetServerTimeMs();
    // With the clock at 1000 and the last message at 1500, the new one gets 1501.
    if (conversation && conversation->Count() > 0)
        now = std::max(now, conversation->Items().back()->Value().createdAt + 1);
    Message message;
    message.status = MessageStatus::Sending;
    message.conversationId = id;
    message.createdAt = now;
    message.data.body = std::move(text);
    message.senderId = senderId;
    return message;
}

Base::Task<> MessageSending::Send(MessageCell message, Base::Milliseconds resendTime)
{
    try {
        co_await Deliver(message);
    } catch (...) {
        // The caller still gets the error. A resendTime of 200 is raised to 1000 milliseconds
        // before the timer calls Fail.
        SetStatus(message, MessageStatus::Resendable);
        resendable_[message] = time_->GetClock()->After(std::max(resendTime, Base::Milliseconds(1000)),
                                                        [this, message] { Fail(message); });
        throw;
    }
}

void MessageSending::Fail(MessageCell message)
{
    resendable_.erase(message);
    SetStatus(message, MessageStatus::Failed);
}

Base::Task<bool> MessageSending::Resend(MessageCell message)
{
    // The status changes before the first wait, so a second call for the same message ends here.
    if (message->Value().status != MessageStatus::Resendable)
        co_return false;
    resendable_.erase(message);
    SetStatus(message, MessageStatus::Sending);
    try {
        co_await Deliver(message);
        co_return true;
    } catch (const std::exception& error) {
        Base::Log::Warning(QStringLiteral("a message failed again: ") + QString::fromUtf8(error.what()));
    }
    SetStatus(message, MessageStatus::Failed);
    co_return false;
}

Base::Task<> MessageSending::Deliver(MessageCell message)
{
    try {
        const MessageId id = co_await transport_(message->Value());
        SetSent(message, id);
    } catch (...) {
        // The echo may have confirmed the message during the wait; then the error no longer
        // matters.
        if (message->Value().IsUnsent())
            throw;
    }
}

bool MessageSending::Recognise(const MessageList& conversation, const Message& echo)
{
    const auto isIt = [&echo](const MessageCell& held) {
        const Message& message = held->Value();
        // For a message of 10000 an echo of 5001 still matches, one of 5000 does not.
        return message.IsUnsent() && message.type == echo.type && message.data.body == echo.data.body &&
               echo.createdAt > message.createdAt - clockTolerance;
    };
    const auto isUnderWay = [&isIt](const MessageCell& held) {
        return held->Value().status == MessageStatus::Sending && isIt(held);
    };
    // An id already held means the answer was faster; the echo must not settle another message
    // with the same text.
    if (!echo.id || conversation.Find(*echo.id))
        return false;
    MessageCell own;
    // Of equal texts under way the oldest is taken, so that echoes settle them in order; failing
    // that, the newest unsent one.
    if (const auto first = std::find_if(conversation.begin(), conversation.end(), isUnderWay);
        first != conversation.end())
        own = *first;
    else if (const auto last = std::find_if(conversation.Items().rbegin(), conversation.Items().rend(), isIt);
             last != conversation.Items().rend())
        own = *last;
    if (!own)
        return false;
    Confirm(own, *echo.id);
    return true;
}

void MessageSending::Confirm(const MessageCell& message, const MessageId& id)
{
    resendable_.erase(message);
    SetSent(message, id);
}

void MessageSending::OnConnectionLost()
{
    // The map is emptied before any status changes, so a listener that alters it cannot disturb
    // the loop.
    for (const auto& [message, timer] : std::exchange(resendable_, {}))
        SetStatus(message, MessageStatus::Failed);
}

}  // namespace Norvane::Application::Chat
