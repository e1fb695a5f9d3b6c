/*
 * Exercises subjects, properties, collections, timers and the operators that join them. Most tests
 * attach a Recorder or a lambda to a stream, push values through the source by hand and compare
 * what arrived, in order. Delivery is synchronous, so results are checked straight after OnNext.
 * Two things have to be driven explicitly: the ManualClock behind timers, and
 * MainThread::RunPosted for a task whose source was destroyed.
 */
#include "base/reactive/ReactiveCollection.h"
#include "base/reactive/ReactiveProperty.h"
#include "base/reactive/Timers.h"
#include "base/task/MainThread.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

#include <QStringList>

namespace Norvane::Base {
namespace {

using namespace std::chrono_literals;

// Collects what a stream delivers. The subscription is declared last because a source may deliver
// while it is being subscribed to, when the vector and the counters must already exist. The
// handlers capture this, so a Recorder has to stay where it was built.
template <class T>
struct Recorder {
    std::vector<T> values;
    int errors = 0, ends = 0;
    Disposable subscription;

    explicit Recorder(const Observable<T>& source)
        : subscription(source.SafeSubscribe([this](const T& value) { values.push_back(value); },
                                            [this](const std::exception_ptr&) { ++errors; }, [this] { ++ends; }))
    {
    }
};

TEST(ReactiveTest, AThrowingHandlerKeepsItsSubscription)
{
    const LogCapture log;
    const Subject<int> subject;
    int seen = 0;
    // The value is added before the throw, so a sum of 6 (1 + 2 + 3) shows that the handler was
    // still called after failing on 1.
    const Disposable first = subject.SafeSubscribe([&](int value) {
        seen += value;
        if (value == 1)
            throw ArgumentException(QStringLiteral("bad"));
    });
    const Recorder<int> second(subject);
    for (const int value : {1, 2, 3})
        subject.OnNext(value);
    EXPECT_EQ(seen, 6);
    EXPECT_EQ(second.values.size(), 3u);
    EXPECT_EQ(log.Count(LogLevel::Exception), 1);
}

TEST(ReactiveTest, HandlersMaySubscribeLeaveAndPublish)
{
    const Subject<int> subject;
    std::vector<int> seen;
    Disposable second;
    Disposable late;
    // Publishing 1 records 1 and disposes second before its turn, so -1 never appears. The handler
    // added meanwhile misses the 1 being delivered but gets the nested 2, as 102. The nested call
    // finds late already set and does not subscribe again.
    const Disposable first = subject.SafeSubscribe([&](int value) {
        seen.push_back(value);
        second.Dispose();
        if (!late)
            late = subject.SafeSubscribe([&](int other) { seen.push_back(100 + other); });
        if (value == 1)
            subject.OnNext(2);
    });
    second = subject.SafeSubscribe([&](int) { seen.push_back(-1); });
    subject.OnNext(1);
    EXPECT_EQ(seen, (std::vector<int>{1, 2, 102}));
}

TEST(ReactiveTest, PropertiesReplayAndStaySilentOnEqualValues)
{
    ReactiveProperty<int> property(1);
    const Recorder<int> all(property);
    const Recorder<int> later(property.SkipLatestValueOnSubscribe());
    // Equal to the current value, so neither recorder hears of it. SetValueAndForceNotify further
    // down publishes its 2 although nothing has changed.
    property = 1;
    property = 2;
    property.SetValueAndForceNotify(2);
    EXPECT_EQ(all.values, (std::vector<int>{1, 2, 2}));
    EXPECT_EQ(later.values, (std::vector<int>{2, 2}));
    property.Dispose();
    // A disposed property publishes nothing more, so the count stays at 3.
    property = 3;
    EXPECT_EQ(all.values.size(), 3u);
}

TEST(ReactiveTest, AsTaskTakesTheFirstValueOrFails)
{
    const BehaviorSubject<int> held(4);
    EXPECT_EQ(held.AsObservable().AsTask().Result(), 4);
    const Subject<int> failing;
    const Task<int> failed = failing.AsObservable().AsTask();
    failing.OnError(std::make_exception_ptr(ArgumentException()));
    EXPECT_THROW(failed.Result(), ArgumentException);
    // A default Observable ends without a value, which leaves the task nothing to take.
    EXPECT_THROW(Observable<int>().AsTask().Result(), StreamEndedException);
    auto lost = std::make_unique<Subject<int>>();
    const Task<int> orphan = lost->AsObservable().AsTask();
    lost.reset();
    // Losing the subject reaches the task through posted work, so this has to run before Result is
    // asked for.
    MainThread::RunPosted();
    EXPECT_THROW(orphan.Result(), TaskAbandonedException);
}

TEST(ReactiveTest, OperatorsPassWhatTheySay)
{
    const Subject<int> source;
    const Recorder<int> odd(source.AsObservable().Where([](int value) { return value % 2 == 1; }));
    // From 1, 1, 2, 3, 4 the repeated 1 is dropped first, and then Skip takes the remaining 1.
    const Recorder<int> distinct(source.AsObservable().DistinctUntilChanged().Skip(1));
    const Recorder<int> small(source.AsObservable().TakeWhile([](int value) { return value < 3; }));
    // The pairs (1,1), (1,2), (2,3) and (3,4) give 2, 3, 5 and 7; the first value alone makes no
    // pair.
    const Recorder<int> sums(
        source.AsObservable().Pairwise().Select([](const Pair<int>& pair) { return pair.previous + pair.current; }));
    // The 9 put in front counts as one of the two values taken, so just one comes from the source.
    const Recorder<int> started(source.AsObservable().StartWith(9).Take(2));
    const Subject<int> other;
    // Nothing is delivered until both sides have a value. The source stands at 3 when 5 arrives,
    // giving 35, and its 4 then gives 45.
    const Recorder<int> latest(CombineLatest(source.AsObservable(), other.AsObservable()).Select([](const auto& both) {
        return 10 * std::get<0>(both) + std::get<1>(both);
    }));
    for (const int value : {1, 1, 2, 3})
        source.OnNext(value);
    other.OnNext(5);
    source.OnNext(4);
    EXPECT_EQ(odd.values, (std::vector<int>{1, 1, 3}));
    EXPECT_EQ(distinct.values, (std::vector<int>{2, 3, 4}));
    EXPECT_EQ(small.values, (std::vector<int>{1, 1, 2}));
    EXPECT_EQ(small.ends, 1);
    EXPECT_EQ(sums.values, (std::vector<int>{2, 3, 5, 7}));
    EXPECT_EQ(started.values, (std::vector<int>{9, 1}));
    EXPECT_EQ(latest.values, (std::vector<int>{35, 45}));
}

TEST(ReactiveTest, AStreamThatHasEndedLetsGoOfItsSource)
{
    const Subject<int> source;
    int mapped = 0;
    // The counter in the selector shows whether the second value still gets as far as Select once
    // Take has had its one.
    const Recorder<int> first(source.AsObservable().Select([&mapped](int value) { return value + ++mapped; }).Take(1));
    source.OnNext(1);
    source.OnNext(1);
    EXPECT_EQ(mapped, 1);
    EXPECT_FALSE(source.HasObservers());
}

TEST(ReactiveTest, ChosenErrorsEndAStreamQuietly)
{
    for (const bool known : {true, false}) {
        const Subject<int> source;
        // An OutOfRangeException is among the listed types and becomes an ordinary end; a plain
        // Exception is not and arrives as an error.
        const Recorder<int> seen(source.AsObservable().CatchIgnore<ArgumentException, OutOfRangeException>());
        source.OnNext(1);
        source.OnError(known ? std::make_exception_ptr(OutOfRangeException()) : std::make_exception_ptr(Exception()));
        EXPECT_EQ(seen.ends, known ? 1 : 0);
        EXPECT_EQ(seen.errors, known ? 0 : 1);
    }
}

TEST(ReactiveTest, OnlyTheLatestInnerStreamCounts)
{
    const Subject<int> outer;
    std::array<Subject<int>, 2> inner;
    const Recorder<int> switched(outer.AsObservable().SelectSwitch(
        [&](int which) { return inner[static_cast<std::size_t>(which)].AsObservable(); }));
    outer.OnNext(0);
    inner[0].OnNext(1);
    outer.OnNext(1);
    // The outer stream has moved on to inner[1], so this 2 is lost.
    inner[0].OnNext(2);
    inner[1].OnNext(3);
    EXPECT_EQ(switched.values, (std::vector<int>{1, 3}));
}

TEST(ReactiveTest, ListsSortByMovesOnly)
{
    ReactiveCollection<QString> list;
    for (const char* item : {"c", "a", "b"})
        list.Add(QString::fromUtf8(item));
    QStringList moves;
    const Disposable subscription = list.ObserveMove().SafeSubscribe([&](const CollectionMoveEvent<QString>& move) {
        moves << QStringLiteral("%1%2%3").arg(move.value).arg(move.oldIndex).arg(move.newIndex);
    });
    // From c a b, a moves from 1 to 0 ("a10"), then b from 2 to 1 ("b21"). The second sort finds
    // the list in order and reports no move.
    list.Sort(std::less<>());
    list.Sort(std::less<>());
    EXPECT_EQ(moves.join(u' '), u"a10 b21");
}

TEST(ReactiveTest, TimersTickOnTheirClock)
{
    const auto clock = std::make_shared<ManualClock>();
    // With no delay, tick 0 arrives on subscribing. Two seconds bring ticks 1 and 2, and tick 3
    // then fails the condition and ends the stream.
    const Recorder<qint64> ticks(Timer(clock, 0ms, 1s).TakeWhile([](qint64 tick) { return tick < 3; }));
    EXPECT_EQ(ticks.values.size(), 1u);
    clock->Advance(2s);
    EXPECT_EQ(ticks.values.size(), 3u);
    clock->Advance(2s);
    EXPECT_EQ(ticks.ends, 1);
}

}  // namespace
}  // namespace Norvane::Base
