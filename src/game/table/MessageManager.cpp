/*
 * Holds messages in a map by number and starts the lowest one only when it directly follows the
 * last started and no other is being shown. Each start issues a ticket; completing it frees the
 * place and lets RunNext go on. Ticket numbers are counted apart from message numbers and do not
 * restart with a new stream, so an old ticket cannot end a newer message.
 */
#include "game/table/MessageManager.h"

#include "base/exceptions/Exception.h"
#include "base/log/Log.h"

namespace Norvane::Games::Tessellar {

void MessageTicket::Complete() const
{
    if (const auto desk = desk_.lock())
        desk->manager->Complete(number_);
}

bool MessageTicket::IsCurrent() const
{
    const auto desk = desk_.lock();
    return desk && desk->manager->current_ == number_;
}

MessageManager::MessageManager(std::shared_ptr<Base::Clock> clock)
    : clock_(std::move(clock)), desk_(std::make_shared<MessageTicket::Desk>(MessageTicket::Desk{this}))
{
}

void MessageManager::Add(const QString& id, int msgId, Handler handler)
{
    if (msgId == 1) {
        lastStarted_ = 0;
        ClearMessages();
    }
    Queue(id, msgId, std::move(handler));
}

// If 4 was the last started and 6 and 9 wait, a resync with 7 drops 6 and plays 7, while 9 waits
// for 8. Without a handler the message being shown keeps its turn and 7 follows it.
void MessageManager::AddResync(const QString& id, int msgId, Handler handler)
{
    if (msgId <= lastStarted_ && msgId != 1) {
        Base::Log::Info(QStringLiteral("the table is past message %1 (%2)").arg(msgId).arg(id));
        return;
    }
    // With number 1 another stream begins: what waits belongs to the old one.
    waiting_.erase(waiting_.begin(), msgId == 1 ? waiting_.end() : waiting_.lower_bound(msgId));
    lastStarted_ = msgId - 1;
    if (handler)
        current_ = 0;
    Queue(id, msgId, std::move(handler));
}

void MessageManager::Queue(const QString& id, int msgId, Handler handler)
{
    if (msgId <= lastStarted_ || waiting_.contains(msgId)) {
        Base::Log::Info(QStringLiteral("message %1 (%2) has come before").arg(msgId).arg(id));
        return;
    }
    waiting_.emplace(msgId, Message{id, std::move(handler), clock_->Now()});
    RunNext();
    if (!current_ && !waiting_.empty())
        Base::Log::Info(
            QStringLiteral("message %1 is missing; %2 wait for it").arg(lastStarted_ + 1).arg(waiting_.size()));
}

void MessageManager::RunNext()
{
    // A handler may end its message at once; the loop takes the next one then, so that a long queue needs no deep
    // stack.
    if (running_)
        return;
    running_ = true;
    const std::weak_ptr<MessageTicket::Desk> alive = desk_;
    while (!current_ && !waiting_.empty() && waiting_.begin()->first == lastStarted_ + 1) {
        // The message leaves the map and its number counts as started before the handler runs,
        // since the handler may itself add or clear messages.
        const Message message = std::move(waiting_.begin()->second);
        waiting_.erase(waiting_.begin());
        ++lastStarted_;
        MessageTicket ticket;
        ticket.desk_ = desk_;
        ticket.number_ = current_ = ++tickets_;
        if (!message.handler) {
            ticket.Complete();
            continue;
        }
        try {
            message.handler(ticket, message.timeAdded);
        } catch (const std::exception& error) {
            Base::Log::Error(QStringLiteral("message %1 failed: %2").arg(message.id, Base::Describe(error)));
            ticket.Complete();
        }
        if (alive.expired())
            return;
    }
    // Must come before IsAtRest, which is false while the loop runs. The source is taken out
    // before it is completed, so a later AtRest gets a fresh one.
    running_ = false;
    if (rest_ && IsAtRest())
        std::exchange(rest_, {})->TrySetResult();
}

// Callers that wait at the same time share one source. A gap in the numbers keeps the task open
// too, as the messages behind it still wait.
Base::Task<> MessageManager::AtRest()
{
    if (IsAtRest())
        return Base::CompletedTask();
    if (!rest_)
        rest_.emplace();
    return rest_->GetTask();
}

void MessageManager::Complete(int number)
{
    // Zero means no message, so it must not match an idle current_.
    if (!number || number != current_)
        return;
    current_ = 0;
    if (waiting_.empty())
        queueHeavy_ = false;
    RunNext();
}

// The ninth waiting message sets the mark, but only if this is called while nine wait. It then
// holds at three or one, until a message completes with none waiting.
bool MessageManager::IsQueueHeavy()
{
    if (waiting_.size() > maxMessages)
        queueHeavy_ = true;
    return queueHeavy_;
}

void MessageManager::ClearMessages()
{
    waiting_.clear();
    current_ = 0;
}

}  // namespace Norvane::Games::Tessellar
