/*
 * Tests the state machine and the message queue with a manual clock and with tasks that a test
 * completes itself, so the order of events is fixed. The states write each entry and timeout into
 * the shared Course, and the tests compare that list with the order they expect. Slow entries and
 * timeouts must be in the Course before the machine gets to the state they belong to.
 */
#include "base/time/ManualClock.h"
#include "domain/gamesetup/statemachine/AsyncStateMachine.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/messages/MessageQueue.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {

using namespace Domain::GameSetup::StateMachine;
using Domain::Messages::MessageQueue;
using namespace std::chrono_literals;

namespace {

struct Course {
    std::vector<QString> steps;
    // A name found here has an entry that stays unfinished until the test sets its result.
    std::map<QString, Base::TaskCompletionSource<>> slowEntries;
    std::map<QString, int> timeouts;
};

class TestState final : public AsyncState {
public:
    // The timeout is read once, here; operator[] gives a name without one the value 0.
    TestState(Course& course, const QString& name) : AsyncState(name, course.timeouts[name]), course_(course) {}
    QString Kind() const override { return QStringLiteral("Test State"); }
    Base::Task<> OnEnter() override
    {
        // Written down before anything can wait or throw, so an entry that hangs or fails is in
        // the list too.
        course_.steps.push_back(stateName);
        if (const auto slow = course_.slowEntries.find(stateName); slow != course_.slowEntries.end())
            return slow->second.GetTask();
        if (stateName == QLatin1StringView("broken"))
            throw Base::Exception(QStringLiteral("the entry fails"));
        return Base::CompletedTask();
    }
    Base::Task<> OnTimeout() override
    {
        course_.steps.push_back(QStringLiteral("timeout of ") + stateName);
        return Base::CompletedTask();
    }

private:
    Course& course_;
};

class StateMachineTest : public testing::Test {
protected:
    std::unique_ptr<AsyncStateMachine<TestState>> Build(bool anyToAny = true)
    {
        Builder<TestState> builder([this](const QString& name) { return std::make_shared<TestState>(course, name); });
        builder.SetInitialState(QStringLiteral("start"));
        if (anyToAny)
            builder.FromAny().ToAny();
        else
            builder.From(QStringLiteral("start")).To({QStringLiteral("next")});
        return builder.Build(clock);
    }
    static std::vector<QString> Names(std::initializer_list<const char*> names)
    {
        std::vector<QString> list;
        for (const char* name : names)
            list.push_back(QString::fromLatin1(name));
        return list;
    }

    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    Course course;
};

}  // namespace

TEST_F(StateMachineTest, CarriesOutRequestsInTheirOrder)
{
    // Naming the key is enough: operator[] creates the unfinished entry.
    course.slowEntries[QStringLiteral("slow")];
    course.slowEntries[QStringLiteral("slower")];
    const auto machine = Build();
    machine->Start().Forget();

    const auto slow = machine->To(QStringLiteral("slow"));
    const std::vector<Base::Task<>> waiting{machine->To(QStringLiteral("a")), machine->To(QStringLiteral("broken")),
                                            machine->To(QStringLiteral("slower"))};
    // Taken while one entry runs and three requests wait. It has to cover "last" as well, which is
    // added later, so it completes only when nothing is left to do.
    const auto idle = machine->PendingTransition();
    EXPECT_FALSE(slow.IsCompleted());
    EXPECT_TRUE(waiting[0].IsCompleted()) << "a request that waits must not block its caller";

    // This runs the queue on at once through "a" and "broken", whose exception does not stop it,
    // and into "slower", where it waits again.
    course.slowEntries[QStringLiteral("slow")].TrySetResult();
    EXPECT_TRUE(slow.IsCompleted());
    machine->To(QStringLiteral("last")).Forget();
    EXPECT_FALSE(idle.IsCompleted());
    course.slowEntries[QStringLiteral("slower")].TrySetResult();

    EXPECT_EQ(course.steps, Names({"start", "slow", "a", "broken", "slower", "last"}));
    EXPECT_TRUE(idle.IsCompleted());
    EXPECT_TRUE(machine->IsInState(QStringLiteral("last")));
}

TEST_F(StateMachineTest, TimesOutFromTheEndOfTheEntryAndOnlyInItsState)
{
    course.timeouts = {{QStringLiteral("first"), 5000}, {QStringLiteral("second"), 5000}};
    const auto machine = Build();
    machine->To(QStringLiteral("first")).Forget();
    clock->Advance(4999ms);
    // "first" is left 1 ms before its 5000 ms are over. "second" starts its own count at 4999 and
    // is due at 9999, so at 9998 there is still no timeout.
    machine->To(QStringLiteral("second")).Forget();
    clock->Advance(4999ms);
    EXPECT_EQ(course.steps, Names({"first", "second"}));
    clock->Advance(1ms);
    EXPECT_EQ(course.steps.back(), QStringLiteral("timeout of second"));
    clock->Advance(60s);
    EXPECT_EQ(course.steps.size(), 3u);
}

TEST_F(StateMachineTest, RefusesWhatItsRulesDoNotAllowAndStaysWhereItIs)
{
    const auto machine = Build(false);
    const auto refused = machine->To(QStringLiteral("elsewhere"));
    try {
        // Result throws what the task failed with; getting past it means that the move was
        // allowed.
        refused.Result();
        FAIL();
    } catch (const ForbiddenStateTransitionException& error) {
        EXPECT_EQ(error.Message(), QStringLiteral("Cannot transition from start to elsewhere"));
    }
    EXPECT_TRUE(machine->IsInState(QStringLiteral("start")));
    machine->To(QStringLiteral("next")).Forget();
    EXPECT_TRUE(machine->IsInState(QStringLiteral("next")));
}

TEST_F(StateMachineTest, DoesNothingMoreOnceDestroyed)
{
    course.slowEntries[QStringLiteral("slow")];
    course.timeouts[QStringLiteral("slow")] = 10;
    const auto machine = Build();
    const auto slow = machine->To(QStringLiteral("slow"));
    machine->To(QStringLiteral("a")).Forget();
    machine->Destroy();
    // The entry under way may still finish, but "a", which waited behind it, is not entered, a new
    // request completes without effect, and the 10 ms timeout does not fire.
    course.slowEntries[QStringLiteral("slow")].TrySetResult();
    EXPECT_TRUE(slow.IsCompleted());
    EXPECT_TRUE(machine->To(QStringLiteral("b")).IsCompleted());
    clock->Advance(1s);
    EXPECT_EQ(course.steps, Names({"slow"}));
}

TEST(MessageQueueTest, RunsOneMessageAfterTheOtherWhateverBecomesOfThem)
{
    MessageQueue queue;
    std::vector<int> run;
    Base::TaskCompletionSource<> first;
    const auto add = [&](int number, const Base::Task<>& end, bool survivesClear = false) {
        // The comma expression notes the number when the message starts and returns the task that
        // tells when it ends.
        queue.Add({QString::number(number), [&run, number, end] { return run.push_back(number), end; }, survivesClear});
    };
    add(1, first.GetTask());
    add(2, Base::CompletedTask());
    add(3, Base::CompletedTask(), true);
    EXPECT_EQ(run, std::vector{1});
    // Message 1 is still running, so 2 and 3 wait. Clear drops 2 and keeps 3 for its flag. The
    // failure of 1 then lets 3 and 4 run, and 5 finds the queue free.
    queue.Clear();
    add(4, Base::CompletedTask());
    first.TrySetException(Base::Exception(QStringLiteral("the work fails")));
    add(5, Base::CompletedTask());
    EXPECT_EQ(run, (std::vector{1, 3, 4, 5}));
}

}  // namespace Norvane::Tests
