#pragma once

#include "base/task/Task.h"

#include <QString>

namespace Norvane::Domain::Messages {

/// Work that waits its turn.
struct Message {
    QString debugName;
    std::function<Base::Task<>()> handler;
    bool survivesClear = false;
};

/// Runs messages one at a time, in their order. The next one starts when the work of the last has ended; work that
/// fails is logged.
class MessageQueue {
public:
    MessageQueue();
    void Add(Message message);
    /// Drops what waits, save for messages that survive it. The running message runs on.
    void Clear();

private:
    struct State;
    static Base::Task<> Run(std::shared_ptr<State> state);

    std::shared_ptr<State> state_;  ///< outlives the queue while a message runs
};

}  // namespace Norvane::Domain::Messages
