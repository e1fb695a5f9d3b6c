/*
 * Exercises tweens and sequences on a clock moved by hand. The fixture's MoveX animates x and Note
 * records callbacks by name, so a test builds a timeline, advances the clock and compares position
 * and events. Values in the middle of a move are compared with a tolerance, while final values are
 * mostly exact. Other tests cover the ways a tween can end early and what becomes of its waiters,
 * its owner and the sequence that holds it.
 */
#include "base/time/ManualClock.h"
#include "base/tween/Tweens.h"

#include <gtest/gtest.h>

#include <QStringList>

namespace Norvane::Base {
namespace {

using namespace std::chrono_literals;

// The clock is declared before the tweens because they are constructed from it.
struct TweenTest : testing::Test {
    std::shared_ptr<ManualClock> clock = std::make_shared<ManualClock>();
    Tweens tweens{clock};
    double x = 0;
    QStringList events;

    // Linear easing makes the expected numbers simple: half the time is half the way.
    Tween MoveX(double end, double seconds)
    {
        return tweens.To([this] { return x; }, [this](double value) { x = value; }, end, seconds)
            .SetEase(QEasingCurve::Linear);
    }
    // Keeps just the pointer, so the name must outlive the callback, as a string literal does.
    std::function<void()> Note(const char* event)
    {
        return [this, event] { events << QString::fromUtf8(event); };
    }
};

TEST_F(TweenTest, MovesFromWhereTheValueIsWhenItStarts)
{
    MoveX(10, 1).SetDelay(1).OnComplete(Note("done"));
    // Set during the delay, and the move starts from it: halfway from 2 to 10 is 6, where a start
    // read at creation would give 5.
    x = 2;
    clock->Advance(1500ms);
    EXPECT_NEAR(x, 6, 0.2);
    clock->Advance(600ms);
    EXPECT_EQ(x, 10);
    EXPECT_EQ(events, QStringList{QStringLiteral("done")});
}

TEST_F(TweenTest, LoopsRestartOrTurnBack)
{
    struct Case {
        LoopType type;
        double atOneAndAHalf, atEnd;
    };
    // Half a second into the second loop, both kinds stand at 5. Restart is then on its way to 10
    // and Yoyo on its way back to 0.
    for (const Case& loop : {Case{LoopType::Restart, 5, 10}, {LoopType::Yoyo, 5, 0}}) {
        x = 0;
        MoveX(10, 1).SetLoops(2, loop.type);
        clock->Advance(1500ms);
        EXPECT_NEAR(x, loop.atOneAndAHalf, 0.2);
        clock->Advance(600ms);
        EXPECT_NEAR(x, loop.atEnd, 1e-9);
    }
}

TEST_F(TweenTest, ASequencePlaysItsTimeLineInOrder)
{
    Sequence sequence = tweens.NewSequence();
    sequence.AppendCallback(Note("begin")).Append(MoveX(10, 1)).AppendCallback(Note("middle"));
    // The timeline is a move from 0 to 1 s, a gap to 2 s and a move back to 3 s. The callback
    // inserted at 1.5 s falls in the gap and adds no length.
    sequence.AppendInterval(1).Append(MoveX(0, 1)).InsertCallback(1.5, Note("inserted"));
    sequence.OnComplete(Note("end"));
    EXPECT_DOUBLE_EQ(sequence.Duration(), 3);
    clock->Advance(1400ms);
    EXPECT_EQ(x, 10);
    EXPECT_EQ(events.join(u' '), u"begin middle");
    // Now at 2.5 s, halfway through the move from 10 back to 0.
    clock->Advance(1100ms);
    EXPECT_NEAR(x, 5, 0.3);
    clock->Advance(600ms);
    EXPECT_EQ(x, 0);
    EXPECT_EQ(events.join(u' '), u"begin middle inserted end");
    EXPECT_FALSE(sequence.IsActive());
}

TEST_F(TweenTest, ASequenceLoopsWithAllItHolds)
{
    Sequence inner = tweens.NewSequence();
    inner.Append(MoveX(10, 0.5)).AppendCallback(Note("inner"));
    Sequence outer = tweens.NewSequence();
    outer.Append(inner).AppendInterval(0.5).SetLoops(3);
    // One outer loop lasts 1 s, the inner half second plus the gap. At 1.25 s the second loop is
    // halfway through its move, so x has started again from 0 and stands near 5.
    clock->Advance(1250ms);
    EXPECT_NEAR(x, 5, 0.4);
    clock->Advance(2s);
    EXPECT_EQ(events.size(), 3);
    EXPECT_EQ(x, 10);
}

TEST_F(TweenTest, EndsAsToldAndNeverLeavesAWaiterHanging)
{
    enum class By { Itself, Kill, KillComplete, Complete, Token, OwnerGone };
    for (const By by : {By::Itself, By::Kill, By::KillComplete, By::Complete, By::Token, By::OwnerGone}) {
        struct Thing : Owner {};
        auto owner = std::make_unique<Thing>();
        x = 0;
        const CancellationTokenSource cancel;
        Tween tween = MoveX(10, 1).BindTo(*owner);
        // With true as the last argument, cancelling the token brings the tween to its end, so
        // that case expects 10.
        const Task<> wait = AsyncWaitForCompletion(tween, cancel.Token(), true);
        clock->Advance(500ms);
        EXPECT_FALSE(wait.IsCompleted());
        switch (by) {
        case By::Itself: clock->Advance(600ms); break;
        case By::Kill: tween.Kill(); break;
        case By::KillComplete: tween.Kill(true); break;
        case By::Complete: tween.Complete(); break;
        case By::Token: cancel.Cancel(); break;
        case By::OwnerGone: owner.reset(); break;
        }
        clock->Advance(50ms);
        EXPECT_TRUE(wait.IsCompleted() && !wait.IsFaulted());
        // Kill without an argument and a lost owner leave x where it was at half time; the other
        // endings take it to 10.
        if (by == By::Kill || by == By::OwnerGone)
            EXPECT_NEAR(x, 5, 0.3);
        else
            EXPECT_EQ(x, 10);
    }
    EXPECT_THROW(AsyncWaitForCompletion(Tween()).Result(), TweenNullReferenceException);
    EXPECT_TRUE(AsyncWaitForCompletion(tweens.CompletedTween()).IsCompleted());
}

TEST_F(TweenTest, CallbacksMayKillAndStartOthers)
{
    Tween victim = MoveX(10, 5).SetId(QStringLiteral("victim"));
    double y = 0;
    // At 0.1 s the callback completes the victim, which puts x at 10, and starts a move to -1 that
    // is over well before 0.3 s. A victim still running would go on writing to x.
    tweens.FromTo([&y](double value) { y = value; }, 0.0, 1.0, 0.1).OnComplete([&] {
        tweens.KillById(QStringLiteral("victim"), true);
        MoveX(-1, 0.1);
    });
    clock->Advance(300ms);
    EXPECT_FALSE(victim.IsActive());
    EXPECT_EQ(x, -1);
}

TEST_F(TweenTest, ASequencePassesOverWhatHasLostItsOwner)
{
    struct Thing : Owner {};
    auto owner = std::make_unique<Thing>();
    Sequence sequence = tweens.NewSequence();
    sequence.Append(MoveX(10, 1).BindTo(*owner)).AppendCallback(Note("after")).SetLoops(2);
    clock->Advance(500ms);
    owner.reset();
    // A marker: if the move still ran without its owner, it would overwrite the -1. Its second
    // still counts, so "after" is noted at 1 s and again at 2 s.
    x = -1;
    clock->Advance(1600ms);
    EXPECT_EQ(x, -1);
    EXPECT_EQ(events.join(u' '), u"after after");
}

TEST_F(TweenTest, EveryLoopRunsEveryCallbackOnce)
{
    // Lengths whose multiples are a hair off, and frames that end exactly on a callback.
    for (const LoopType type : {LoopType::Restart, LoopType::Yoyo}) {
        for (const double seconds : {0.1, 0.3, 0.7, 0.064, 0.288367}) {
            events.clear();
            Sequence sequence = tweens.NewSequence();
            sequence.AppendCallback(Note("begin")).AppendInterval(seconds).AppendCallback(Note("end"));
            sequence.InsertCallback(0.032, Note("middle")).SetLoops(3, type);
            // Long enough for the longest case, three loops of 0.7 s. The callback at 0.032 s lies
            // inside even the shortest length, 0.064 s.
            clock->Advance(3s);
            for (const char* event : {"begin", "middle", "end"})
                EXPECT_EQ(events.count(QString::fromUtf8(event)), 3) << event << " in " << seconds;
        }
    }
}

TEST_F(TweenTest, WhatASequenceHoldsEndsWithIt)
{
    struct Thing : Owner {};
    for (const bool killed : {true, false}) {
        auto owner = std::make_unique<Thing>();
        const Tween inner = MoveX(10, 1);
        Sequence sequence = tweens.NewSequence();
        // Paused, so the inner tween cannot finish by itself; its waiter is released only because
        // the sequence ends. The owner is bound to the sequence and not to the inner tween.
        sequence.Append(inner).BindTo(*owner).Pause();
        const Task<> wait = AsyncWaitForCompletion(inner);
        killed ? sequence.Kill() : owner.reset();
        clock->Advance(50ms);
        EXPECT_TRUE(wait.IsCompleted());
        EXPECT_FALSE(sequence.IsActive());
        EXPECT_FALSE(inner.IsActive());
    }
}

TEST_F(TweenTest, WaitsWhilePaused)
{
    Sequence sequence = tweens.NewSequence();
    sequence.AppendCallback(Note("begin")).Append(MoveX(10, 1)).AppendCallback(Note("passed")).Append(MoveX(0, 1));
    sequence.Pause();
    // A whole second passes without x moving. After Play, 1.5 s reach the middle of the way back,
    // so the pause used up none of the timeline.
    clock->Advance(1s);
    EXPECT_EQ(x, 0);
    sequence.Play();
    clock->Advance(1500ms);
    EXPECT_NEAR(x, 5, 0.2);
    EXPECT_EQ(events.join(u' '), u"begin passed");
    clock->Advance(600ms);
    EXPECT_EQ(x, 0);
}

}  // namespace
}  // namespace Norvane::Base
