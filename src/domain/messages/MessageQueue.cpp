/*
 * Works through queued handlers one after another in a single coroutine. Add appends a message and
 * starts Run only when none is going; Run takes messages from the front until nothing waits, then
 * lowers the flag so that the next Add starts it anew. Both work on the shared State, which Run
 * holds by a pointer of its own.
 */
#include "domain/messages/MessageQueue.h"

#include "base/log/Log.h"

#include <deque>

namespace Norvane::Domain::Messages {

namespace {

void LogStep(const QString& text)
{
    Base::Log::Debug(QStringLiteral("<color=#808000ff>MessageQueue:</color> ") + text);
}

}  // namespace

struct MessageQueue::State {
    std::deque<Message> waiting;
    bool processing = false;
};

MessageQueue::MessageQueue() : state_(std::make_shared<State>()) {}

void MessageQueue::Add(Message message)
{
    LogStep(QStringLiteral("Message add: ") + message.debugName);
    state_->waiting.push_back(std::move(message));
    if (!state_->processing)
        Run(state_).Forget();
}

void MessageQueue::Clear()
{
    LogStep(QStringLiteral("Clearing message queue"));
    std::erase_if(state_->waiting, [](const Message& message) { return !message.survivesClear; });
}

Base::Task<> MessageQueue::Run(std::shared_ptr<State> state)
{
    state->processing = true;
    while (!state->waiting.empty()) {
        // Moved out of the deque before its handler runs, so an Add or Clear during the await
        // cannot touch the running message.
        const Message message = std::move(state->waiting.front());
        state->waiting.pop_front();
        LogStep(QStringLiteral("Processing message: ") + message.debugName);
        try {
            co_await message.handler();
        } catch (const std::exception& error) {
            Base::Log::Warning(message.debugName + QStringLiteral(" has failed: ") + Base::Describe(error));
        }
        LogStep(QStringLiteral("Message processed: ") + message.debugName);
    }
    state->processing = false;
}

}  // namespace Norvane::Domain::Messages
