/*
 * Gathers work from any thread in one locked queue and runs it in batches, logging what an item
 * throws so that the rest still run.
 */
#include "base/task/MainThread.h"

#include "base/log/Log.h"

#include <QCoreApplication>

#include <mutex>
#include <utility>
#include <vector>

namespace Norvane::Base::MainThread {

namespace {

struct Queue {
    std::mutex mutex;
    std::vector<std::function<void()>> work;
};

Queue& Posted()
{
    static Queue queue;
    return queue;
}

}  // namespace

void Post(std::function<void()> work)
{
    Queue& queue = Posted();
    bool wake = false;
    {
        const std::lock_guard lock(queue.mutex);
        // Only a post that finds the queue empty wakes the event loop; three posts in a row share
        // one queued RunPosted.
        wake = queue.work.empty();
        queue.work.push_back(std::move(work));
    }
    if (QCoreApplication* application = QCoreApplication::instance(); application && wake)
        QMetaObject::invokeMethod(application, &RunPosted, Qt::QueuedConnection);
}

void RunPosted()
{
    Queue& queue = Posted();
    std::vector<std::function<void()>> work;
    {
        const std::lock_guard lock(queue.mutex);
        // The items run without the lock, so they may post again; that work waits for the next
        // batch.
        work.swap(queue.work);
    }
    for (const auto& item : work) {
        try {
            item();
        } catch (...) {
            Log::Exception(std::current_exception());
        }
    }
}

}  // namespace Norvane::Base::MainThread
