/*
 * Checks the order in which queued table messages are played, with handlers that note their start
 * and stay open until the test completes their ticket. Messages follow their numbers, one at a
 * time; repeated and outdated ones are dropped. A resync state can replace what came before it,
 * start a new numbering, or merely close a gap.
 */
#include "game/table/MessageManager.h"

#include "base/exceptions/Exception.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

namespace {

/// A queue that notes what it starts, and leaves each message open.
struct Messages {
    void Add(int id) { manager.Add(QStringLiteral("M"), id, Note(id)); }
    // Keeps the ticket instead of completing it, so the queue waits at this message until the test
    // moves it on.
    MessageManager::Handler Note(int id)
    {
        return [this, id](const MessageTicket& ticket, Base::Milliseconds) {
            started.push_back(id);
            tickets.push_back(ticket);
        };
    }

    MessageManager manager{std::make_shared<Base::ManualClock>()};
    std::vector<int> started;
    std::vector<MessageTicket> tickets;
};

}  // namespace

TEST(MessageManager, PlaysEveryNumberOnceAndInOrder)
{
    Messages messages;
    // Only 1 starts; 3, 2, 5 and 4 wait for their turn, and the second 2 is a repeat.
    for (const int id : {1, 3, 2, 2, 1 + 4, 4})
        messages.Add(id);
    EXPECT_EQ(messages.started, std::vector{1});
    // Completing a ticket starts the next message, which adds its own ticket, so the bound grows
    // from 1 to 5 while the loop runs.
    for (std::size_t i = 0; i < messages.tickets.size(); ++i) {
        messages.tickets[i].Complete();
        messages.tickets[i].Complete();  // twice changes nothing
        messages.tickets[0].Complete();  // nor does a late one
    }
    EXPECT_EQ(messages.started, (std::vector{1, 2, 3, 4, 5}));
    // Number 3 has already been played, so it is dropped even though the queue is idle.
    messages.Add(3);
    EXPECT_EQ(messages.started.size(), 5u);
}

TEST(MessageManager, GoesOnAfterAMessageThatFailsOrSaysNothing)
{
    Messages messages;
    messages.manager.Add(QStringLiteral("FAILS"), 1, [](const MessageTicket&, Base::Milliseconds) {
        throw Base::Exception(QStringLiteral("no such tile"));
    });
    messages.manager.Add(QStringLiteral("UNKNOWN"), 2, nullptr);
    messages.Add(3);
    // No ticket was completed here: a handler that throws and a message without one both give way
    // to the next number.
    EXPECT_EQ(messages.started, std::vector{3});
}

TEST(MessageManager, AStateTakesThePlaceOfAllBeforeIt)
{
    Messages messages;
    messages.Add(1);
    messages.Add(3);  // 2 is lost
    messages.Add(6);
    // State 5 breaks off message 1, which is still open, and makes the waiting 3 obsolete. Only 6
    // comes after it and is kept.
    messages.manager.AddResync(QStringLiteral("STATE"), 5, messages.Note(5));
    EXPECT_EQ(messages.started, (std::vector{1, 5}));
    EXPECT_FALSE(messages.tickets[0].IsCurrent());
    messages.tickets[0].Complete();  // the interrupted one must not end the state
    EXPECT_EQ(messages.started, (std::vector{1, 5}));
    messages.tickets[1].Complete();
    EXPECT_EQ(messages.started, (std::vector{1, 5, 6}));
}

TEST(MessageManager, AStateMayBeginAnotherStreamOrOnlyCloseAGap)
{
    Messages messages;
    messages.Add(1);
    messages.Add(3);  // of the old stream
    // Number 1 has been used already, so this state begins a new stream: the old 3 is dropped and
    // 2 is next. It is noted as 101 to tell it from the first message.
    messages.manager.AddResync(QStringLiteral("STATE"), 1, messages.Note(101));
    messages.tickets.back().Complete();
    messages.Add(2);
    EXPECT_EQ(messages.started, (std::vector{1, 101, 2}));
    // A state without a handler has nothing to show, so it does not break off 2. It only moves the
    // numbering past 3 to 5, and 6 may follow once 2 is complete.
    messages.manager.AddResync(QStringLiteral("UNREADABLE"), 5, nullptr);
    messages.Add(6);
    EXPECT_EQ(messages.started.size(), 3u) << "2 is still being shown";
    messages.tickets.back().Complete();
    EXPECT_EQ(messages.started, (std::vector{1, 101, 2, 6}));
}

TEST(MessageManager, IsHeavyUntilNothingWaits)
{
    Messages messages;
    for (int id = 1; id <= 10; ++id)
        messages.Add(id);
    EXPECT_TRUE(messages.manager.IsQueueHeavy());
    for (int i = 0; i < 9; ++i) {
        messages.tickets.back().Complete();
        // After the eighth completion 9 is open and 10 waits, which is still heavy. After the
        // ninth only 10 is open, and there either answer is accepted.
        EXPECT_TRUE(i == 8 || messages.manager.IsQueueHeavy());
    }
    messages.tickets.back().Complete();
    EXPECT_FALSE(messages.manager.IsQueueHeavy());
}

}  // namespace Norvane::Games::Tessellar
