#pragma once

#include "base/task/Task.h"

#include <QCoreApplication>
#include <QTimer>

namespace Norvane::Tests {

/// Lets the event loop run until the condition holds; false after five seconds. For what comes over a real socket.
template <class Condition>
requires std::is_invocable_v<Condition>
bool Await(Condition condition)
{
    QTimer limit;
    limit.setSingleShot(true);
    limit.start(5000);
    while (!condition() && limit.isActive())
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    return condition();
}

/// The task's result; fails when it has none in time.
template <class T>
T Await(const Base::Task<T>& task)
{
    Await([&task] { return task.IsCompleted(); });
    return task.Result();
}

}  // namespace Norvane::Tests
