#pragma once

#include "base/task/Task.h"
#include "base/time/Clock.h"

#include <QString>

#include <functional>
#include <map>
#include <memory>
#include <optional>

namespace Norvane::Games::Tessellar {

class MessageManager;

/// The right to end one message. Whoever presents it ends it: `Complete` does nothing the second time, and nothing when
/// the table has gone on without the message.
class MessageTicket {
public:
    MessageTicket() = default;

    void Complete() const;
    /// Whether its message is still being shown: false after a reset, so that a late step changes nothing.
    bool IsCurrent() const;

private:
    friend class MessageManager;

    struct Desk {
        MessageManager* manager;
    };
    std::weak_ptr<Desk> desk_;
    int number_ = 0;
};

/// Plays the numbered messages of one match strictly in order, one at a time. Every number is played exactly once,
/// however the messages arrive: a missing one is waited for, a repeated one dropped.
class MessageManager {
public:
    using Handler = std::function<void(const MessageTicket& ticket, Base::Milliseconds timeAdded)>;

    explicit MessageManager(std::shared_ptr<Base::Clock> clock);

    /// Queues a message and starts it when it is its turn. Number 1 begins a new stream. Without a handler only the
    /// number counts.
    void Add(const QString& id, int msgId, Handler handler);
    /// A message that holds the whole table: it takes the place of all before it, even of the one being shown. Without
    /// a handler it only closes the gap of lost messages.
    void AddResync(const QString& id, int msgId, Handler handler);

    /// Whether the table has fallen behind and should show results instead of motion. Stays so until nothing waits.
    bool IsQueueHeavy();

    /// Forgets what waits and what is being shown; the numbers go on.
    void ClearMessages();

    int LastStarted() const { return lastStarted_; }

    /// Ends once everything that has come is shown.
    Base::Task<> AtRest();

private:
    friend class MessageTicket;

    struct Message {
        QString id;
        Handler handler;
        Base::Milliseconds timeAdded;
    };

    void Queue(const QString& id, int msgId, Handler handler);
    bool IsAtRest() const { return !running_ && !current_ && waiting_.empty(); }
    void RunNext();
    void Complete(int number);

    static constexpr std::size_t maxMessages = 8;

    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<MessageTicket::Desk> desk_;
    std::map<int, Message> waiting_;
    int lastStarted_ = 0;
    int current_ = 0;  ///< the running ticket's number, 0 for none
    int tickets_ = 0;
    bool queueHeavy_ = false;
    bool running_ = false;
    std::optional<Base::TaskCompletionSource<>> rest_;
};

}  // namespace Norvane::Games::Tessellar
