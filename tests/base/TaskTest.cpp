/*
 * Exercises coroutine tasks: when they run, where failures go and what happens when an owner or a
 * completion source disappears during a wait. The tests hold back an answer with a
 * TaskCompletionSource, then release it, destroy it or destroy the owner. Completion resumes
 * waiters synchronously, whereas abandonment is delivered through MainThread::RunPosted. Counters
 * and flags live outside the owners so that they can be read after those are gone.
 */
#include "base/log/Log.h"
#include "base/task/MainThread.h"
#include "base/task/Task.h"

#include <gtest/gtest.h>

namespace Norvane::Base {
namespace {

Task<int> Twice(Task<int> source) { co_return 2 * co_await source; }

Task<int> Fail()
{
    throw ArgumentException(QStringLiteral("no"));
    // Never reached, but it makes the function a coroutine, so the exception is kept in the task
    // and not thrown at the caller.
    co_return 0;
}

class Screen : public Owner {
public:
    explicit Screen(int& steps) : steps_(steps) {}
    Task<> Show(Task<> first, Task<> second)
    {
        ++steps_;
        co_await first;
        ++steps_;
        // Tied to the owner: it adds its step when Show finishes normally, but not when the screen
        // is destroyed during the second wait.
        const Finally done(*this, [this] { ++steps_; });
        co_await second;
        ++steps_;
    }

private:
    int& steps_;
};

// Tells abandonment from failure. If TaskAbandonedException were an Exception, the first handler
// would take it and the flag would end up false.
Task<> Watch(Task<> watched, bool& abandoned)
{
    try {
        co_await watched;
    } catch (const Exception&) {  // it is no failure
        abandoned = false;
    } catch (const TaskAbandonedException&) {
        abandoned = true;
    }
}

TEST(TaskTest, RunsToItsFirstWaitAndGoesOnSynchronously)
{
    const TaskCompletionSource<int> source;
    const Task<int> twice = Twice(source.GetTask());
    const Task<int> fourTimes = Twice(twice);
    EXPECT_FALSE(fourTimes.IsCompleted());
    // Both waiting coroutines finish inside this call: 3 becomes 6, and 6 becomes 12. The later
    // attempt with 4 is refused and changes nothing.
    EXPECT_TRUE(source.TrySetResult(3));
    EXPECT_FALSE(source.TrySetResult(4));
    EXPECT_EQ(twice.Result(), 6);
    EXPECT_EQ(fourTimes.Result(), 12);
    EXPECT_TRUE(Twice(CompletedTask(1)).IsCompleted());
}

TEST(TaskTest, AFailureReachesItsWaiterOrTheLog)
{
    const LogCapture log;
    EXPECT_THROW(Twice(Fail()).Result(), ArgumentException);
    EXPECT_EQ(log.Count(LogLevel::Exception), 0);
    // Nobody waits for this task, so its failure goes to the log, unlike the one above, which
    // Result rethrows.
    Fail().Forget();
    EXPECT_EQ(log.Count(LogLevel::Exception), 1);
}

TEST(TaskTest, AnOwnerThatIsGoneIsNeverTouched)
{
    for (int endedAt = 0; endedAt < 3; ++endedAt) {
        const LogCapture log;
        int steps = 0;
        bool abandoned = false;
        const TaskCompletionSource<> first, second;
        auto screen = std::make_unique<Screen>(steps);
        const Task<> watch = Watch(screen->Show(first.GetTask(), second.GetTask()), abandoned);
        if (endedAt == 0)
            screen.reset();
        first.TrySetResult();
        if (endedAt == 1)
            screen.reset();
        second.TrySetResult();
        MainThread::RunPosted();
        // Ended before the first answer, only the opening step counts. Ended before the second,
        // there are two. Left alone, the last line and the Finally bring it to 4.
        EXPECT_EQ(steps, endedAt == 0 ? 1 : endedAt == 1 ? 2 : 4);
        EXPECT_EQ(abandoned, endedAt < 2);
        EXPECT_TRUE(watch.IsCompleted());
        EXPECT_EQ(log.Text(), QString());
    }
}

TEST(TaskTest, AnOwnerEndedByAFinishedTaskIsNotTouchedEither)
{
    struct Closing : Owner {
        int steps = 0;
        // Takes pointers to the test's variables because the object's own members are gone after
        // the reset. Even a wait on a finished task must stop the coroutine then, so seen stays at
        // 1.
        Task<> Run(std::unique_ptr<Closing>* self, int* seen)
        {
            co_await CompletedTask();
            *seen = 1;
            self->reset();
            co_await CompletedTask();
            *seen = 2;
        }
    };
    int seen = 0;
    auto closing = std::make_unique<Closing>();
    closing->Run(&closing, &seen).Forget();
    EXPECT_EQ(seen, 1);
}

TEST(TaskTest, ALostCompletionSourceFailsItsWaiters)
{
    bool abandoned = false;
    auto source = std::make_unique<TaskCompletionSource<>>();
    const Task<> watch = Watch(source->GetTask(), abandoned);
    source.reset();
    EXPECT_FALSE(abandoned);  // not inside the destructor
    MainThread::RunPosted();
    EXPECT_TRUE(abandoned);
}

TEST(TaskTest, AHandleEndsWithItsLineOrItsOwner)
{
    struct Waiting : Owner {
        // Ends the life while the derived object is still whole, before the base's destructor
        // runs.
        ~Waiting() { EndLife(); }
        Task<> Wait(Task<> answer, bool* isHeld)
        {
            *isHeld = true;
            // Released either when Wait finishes or when the owner ends. Both happen at once, so
            // the test checks the flag without running posted work.
            const Hold wait(*this, Disposable([isHeld] { *isHeld = false; }));
            co_await answer;
        }
    };
    for (const bool isLeft : {false, true}) {
        auto screen = std::make_unique<Waiting>();
        const TaskCompletionSource<> answer;
        bool isHeld = false;
        screen->Wait(answer.GetTask(), &isHeld).Forget();
        EXPECT_TRUE(isHeld);
        if (isLeft)
            screen.reset();
        else
            answer.TrySetResult();
        EXPECT_FALSE(isHeld);
        // When the screen has gone, this is a late answer with nobody left to receive it;
        // otherwise it is a refused repeat.
        answer.TrySetResult();
    }
}

}  // namespace
}  // namespace Norvane::Base
