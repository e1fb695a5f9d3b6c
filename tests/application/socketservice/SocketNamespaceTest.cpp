/*
 * Plays the server's side of a Socket.IO connection by hand and checks how SocketNamespace joins,
 * calls, listens, reconnects and ends. Text given to wire.Say or a loss through wire.Break runs
 * the client's socket callbacks directly, while wire.sent and wire.opened record what the client
 * does in return. Time is moved by hand through the shared ManualClock, so timeouts and retry
 * delays are checked to the millisecond. Say and Break need a current socket, so after a loss the
 * client must have opened a new one before the test speaks again. The last test checks what
 * CustomJsonEncoder writes to the log.
 */
#include "application/socketservice/CustomJsonEncoder.h"
#include "application/socketservice/SocketNamespace.h"
#include "application/socketservice/Wire.h"
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "domain/socketservice/SocketExceptions.h"

#include <gtest/gtest.h>

namespace Norvane::Application::SocketService {
namespace {

using namespace std::chrono_literals;
using Domain::SocketService::DisconnectException;
using Tests::Wire;

struct SocketNamespaceTest : testing::Test {
    SocketNamespaceTest() { manager = wire.Manager(clock); }
    ~SocketNamespaceTest() override { manager->Close(); }

    std::shared_ptr<SocketNamespace> Open(bool autoReconnect = true)
    {
        // The 1000 is how many milliseconds the namespace may go without an event listener before
        // it destroys itself.
        return std::make_shared<SocketNamespace>(clock, manager, QStringLiteral("/room"), 1000, autoReconnect);
    }

    /// The message of the error that the task has failed with.
    template <class Error, class T>
    static QString Failure(const Base::Task<T>& task)
    {
        try {
            task.Result();
        } catch (const Error& error) {
            return error.Message();
        }
        // The task has not failed. The null string then differs from whatever message the test
        // expects; an error of another type is not caught here and fails the test itself.
        return {};
    }

    // Declared before the manager, so destroyed after it: a WebSocket clears wire.current in its
    // destructor and needs the wire to be alive then.
    Wire wire;
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<Base::SocketIo::SocketManager> manager;
};

TEST_F(SocketNamespaceTest, IsReadyWithItsFirstConnectOk)
{
    const auto room = Open();
    // The manager was given an https address. It turns the scheme into wss and adds the query by
    // itself.
    EXPECT_EQ(wire.opened.front(), QUrl(QStringLiteral("wss://host/socket.io/?EIO=4&transport=websocket")));
    const auto early = room->Initialized();
    clock->Advance(10000ms);
    EXPECT_EQ(Failure<Base::TimeoutException>(early), u"Connect.ok for /room timed out after 10000 ms!");
    clock->Advance(2000ms);
    // A wait that has timed out does not spoil the namespace: asking again gives a new task, which
    // the later welcome completes.
    const auto ready = room->Initialized();
    EXPECT_FALSE(ready.IsCompleted());
    wire.Welcome();
    EXPECT_NO_THROW(ready.Result());
    // Once connect.ok has come, a broken line does not make the namespace uninitialized again.
    wire.Break();
    EXPECT_TRUE(room->Initialized().IsCompleted());
}

TEST_F(SocketNamespaceTest, ARefusalEndsTheWaitWhateverItsReason)
{
    // An object, a string, a list, JSON that is cut off and no reason at all: the refusal must be
    // reported even where its reason cannot be read.
    for (const char* reason : {R"({"message":"no"})", R"("no")", "[1]", "{", ""}) {
        const auto room = Open();
        const auto ready = room->Initialized();
        // Only the handshake is said here, not the whole Welcome, so that the 44 (a connect error)
        // is the first answer to the request to join.
        wire.Say(R"(0{"sid":"x"})");
        wire.Say(QByteArray("44/room,") + reason);
        EXPECT_TRUE(Failure<Domain::SocketService::SocketServiceException>(ready).startsWith(u"Server error!"))
            << reason;
    }
}

TEST_F(SocketNamespaceTest, ACallEndsOnceAndFreesItsEvent)
{
    const auto room = Open();
    wire.Welcome();
    const auto late = room->Rpc(QStringLiteral("rjoin"), {}, {});
    // While a call is pending, a second one for the same event is refused. It uses up no
    // acknowledgement id, as the ids below show.
    EXPECT_THROW(room->Rpc(QStringLiteral("rjoin"), {}, {}).Forget(),
                 Domain::SocketService::DuplicatedRpcSocketServiceException);
    clock->Advance(20000ms);
    // A ping during the wait must not prolong it: 20000 + 10000 ms make up the default limit of
    // 30000 ms.
    wire.Say("2");
    clock->Advance(10000ms);
    EXPECT_EQ(Failure<Base::TimeoutException>(late), u"Request rjoin timed out after 30000 ms!");

    // The timeout has freed the event name. The first call had id 0 and this one gets id 1, so the
    // late answer with id 0 must not complete it.
    const auto second = room->Rpc(QStringLiteral("rjoin"), {}, {});
    wire.Say(R"(43/room,0["too late"])");
    EXPECT_FALSE(second.IsCompleted());
    wire.Say(R"(43/room,1["now"])");
    EXPECT_EQ(Base::FromJson<QString>(second.Result()), u"now");

    const auto unreadable = room->Rpc(QStringLiteral("rjoin"), {}, {});
    // Arguments must come as a list. An answer of another shape fails the call at once instead of
    // leaving it to time out.
    wire.Say(R"(43/room,2{"no": "list"})");
    EXPECT_TRUE(unreadable.IsFaulted());

    // With the extra argument "0" the answer is awaited as an event of that name, not as an
    // acknowledgement.
    const auto byEvent = room->Rpc(QStringLiteral("rleav"), QStringLiteral("0"), {}, {});
    const auto lost = room->Rpc(QStringLiteral("rrdy"), {}, {});
    wire.Say(R"(42/room,["0",{"status":"ok"}])");
    EXPECT_EQ(byEvent.Result().Get()["status"], "ok");
    // The server's disconnect packet fails the calls that are still waiting, and the message names
    // the event that was called.
    wire.Say("41/room,");
    EXPECT_EQ(Failure<DisconnectException>(lost), u"Disconnected on rrdy");
}

TEST_F(SocketNamespaceTest, WhatIsSaidTooEarlyLeavesAfterJoining)
{
    const auto room = Open();
    room->Emit(QStringLiteral("hello"), {});
    // Both calls end before the namespace has joined. They must then leave the queue too, or the
    // server would act on a request whose caller has already been told that it failed.
    const auto forgotten = room->Rpc(QStringLiteral("old"), {}, 5000);
    const auto forgottenCommand = room->Rpc(QStringLiteral("rleav"), QStringLiteral("0"), {}, 5000);
    clock->Advance(5000ms);
    EXPECT_TRUE(forgotten.IsFaulted() && forgottenCommand.IsFaulted());
    wire.Welcome();
    // The join request goes first, then the queued event; neither call is sent.
    EXPECT_EQ(wire.sent, QStringList({QStringLiteral("40/room,"), QStringLiteral(R"(42/room,["hello"])")}));
}

TEST_F(SocketNamespaceTest, ListenersOutliveAReconnectionAndOnceStaysOnce)
{
    const auto room = Open(false);
    int always = 0, once = 0, lost = 0;
    const auto first = room->On(QStringLiteral("news"), [&always](const auto&) { ++always; });
    const auto second = room->Once(QStringLiteral("news"), [&once](const auto&) { ++once; });
    const auto third = room->OnConnectionLost().SafeSubscribe([&lost] { ++lost; });
    wire.Welcome();
    wire.Break();  // without autoReconnect the namespace stays away until it is asked for
    EXPECT_EQ(lost, 1);
    clock->Advance(60000ms);
    EXPECT_EQ(wire.opened.size(), 1);
    // The listeners are not added again after this, so the two news below show that they have
    // survived the loss of the line.
    room->Connect();
    wire.Welcome();
    wire.Say(R"(42/room,["news"])");
    wire.Say(R"(42/room,["news"])");
    EXPECT_EQ(always, 2);
    EXPECT_EQ(once, 1);
}

TEST_F(SocketNamespaceTest, ReportsTheReconnectionWhoeverAsksForIt)
{
    // The new namespace, made while the loss is being reported, opens the socket on the shared
    // manager. The clock does not move before the second Welcome, so no retry delay has passed,
    // and the room must still report its return. The first connection does not count as a
    // reconnection.
    const auto room = Open();
    std::shared_ptr<SocketNamespace> other;
    int reconnections = 0;
    const auto first = room->OnReconnect().SafeSubscribe([&reconnections] { ++reconnections; });
    const auto second = room->OnConnectionLost().SafeSubscribe(
        [&] { other = std::make_shared<SocketNamespace>(clock, manager, QStringLiteral("/other"), 1000, true); });
    wire.Welcome();
    wire.Break();
    wire.Welcome();
    EXPECT_EQ(reconnections, 1);
}

TEST_F(SocketNamespaceTest, TriesSevenTimesThenWaitsToBeAsked)
{
    const auto room = Open();
    int attempts = 0, failed = 0;
    const auto first = room->OnReconnectAttempt().SafeSubscribe([&attempts] { ++attempts; });
    const auto second = room->OnReconnectFailed().SafeSubscribe([&failed] { ++failed; });
    wire.Welcome();
    // The handshake allows 25000 ms between pings and 20000 ms more for a late one, so silence of
    // 45000 ms means that the line is dead.
    clock->Advance(45000ms);  // no ping comes
    std::vector<Base::Milliseconds> delays;
    // Each turn measures the delay before one attempt and then breaks the new socket. The limit of
    // 20 ends the loop if the failure is never reported.
    while (failed == 0 && attempts < 20) {
        const Base::Milliseconds start = clock->Now();
        const int before = attempts;
        clock->AdvanceUntil([&] { return attempts > before; }, 30000ms);
        delays.push_back(clock->Now() - start);
        if (wire.current)
            wire.Break();
    }
    EXPECT_EQ(attempts, 7);
    clock->Advance(60000ms);
    // The first socket and seven attempts make 8; after the failure no more follow by themselves.
    EXPECT_EQ(wire.opened.size(), 8);
    // A connection that was asked for opens at once and is not counted as an attempt, but its
    // success is still reported as a reconnection.
    room->Connect();
    EXPECT_EQ(wire.opened.size(), 9);
    int returns = 0;
    const auto third = room->OnReconnect().SafeSubscribe([&returns] { ++returns; });
    wire.Welcome();
    EXPECT_EQ(returns, 1);
    EXPECT_EQ(attempts, 7);
    EXPECT_EQ(failed, 1);
    // The delay doubles from 2000 to 4000 ms and is then held at 5000 instead of 8000.
    EXPECT_EQ(delays, (std::vector<Base::Milliseconds>{2000ms, 4000ms, 5000ms, 5000ms, 5000ms, 5000ms, 5000ms}));
}

TEST_F(SocketNamespaceTest, KnowsThatTheLineIsDeadWhenTheDeviceWakesUp)
{
    const auto room = Open();
    int lost = 0;
    const auto handle = room->OnConnectionLost().SafeSubscribe([&lost] { ++lost; });
    wire.Welcome();
    // Only the device's time jumps, as it does during sleep. 40000 ms are still within the allowed
    // 45000, but 46000 are not.
    clock->SetDeviceTimeMs(clock->DeviceTimeMs() + 40000);
    manager->OnAwake();
    EXPECT_EQ(lost, 0) << "the next ping may still come";
    clock->SetDeviceTimeMs(clock->DeviceTimeMs() + 6000);
    manager->OnAwake();
    EXPECT_EQ(lost, 1);

    room->Connect();
    clock->Advance(2000ms);
    wire.Welcome();
    // A negative interval says nothing about how long the silence was, so it is taken for a loss.
    clock->SetDeviceTimeMs(clock->DeviceTimeMs() - 3600000);
    manager->OnAwake();
    EXPECT_EQ(lost, 2) << "who knows how long it was, when the clock was set back";
}

TEST_F(SocketNamespaceTest, DestroysItselfWhenNobodyListens)
{
    const auto room = Open();
    int destroyed = 0;
    const auto handle = room->OnDestroyed().SafeSubscribe([&destroyed] { ++destroyed; });
    wire.Welcome();
    // Giving up the last listener starts the idle time, and the subscription to OnDestroyed does
    // not count as one. A new listener after 900 ms stops the countdown, so nothing happens at
    // 1800 ms; the next countdown starts from zero.
    room->On(QStringLiteral("news"), [](const auto&) {}).Dispose();
    clock->Advance(900ms);
    auto listener = room->On(QStringLiteral("news"), [](const auto&) {});
    clock->Advance(900ms);
    EXPECT_EQ(destroyed, 0);
    listener.Dispose();
    clock->Advance(1000ms);
    EXPECT_EQ(destroyed, 1);
    EXPECT_EQ(wire.sent.back(), u"41/room,");
}

TEST_F(SocketNamespaceTest, MayBeDestroyedByWhoeverHearsOfIt)
{
    for (const bool whenReady : {true, false}) {
        auto room = Open(false);
        const std::weak_ptr<SocketNamespace> trace = room;
        // Gives up the test's only strong reference while the namespace is still calling its
        // subscribers. It must stay alive until that call returns and then really go, which the
        // weak pointer shows.
        const auto drop = [&room] {
            room->Destroy();
            room.reset();
        };
        auto handle = whenReady ? room->OnConnect().SafeSubscribe(drop) : room->OnConnectionLost().SafeSubscribe(drop);
        wire.Welcome();
        if (!whenReady)
            wire.Break();
        EXPECT_TRUE(trace.expired());
    }
}

TEST_F(SocketNamespaceTest, GoesOnAfterNonsense)
{
    const auto room = Open();
    int news = 0;
    // Registered first, so that its exception would keep the news from the second listener if it
    // were not caught for each listener.
    const auto broken = room->On(QStringLiteral("news"), [](const auto&) { throw Base::ArgumentException(); });
    const auto listener = room->On(QStringLiteral("news"), [&news](const auto&) { ++news; });
    wire.Welcome();
    // Empty, cut off or unknown packets, events with reserved names, another namespace and an
    // answer to no call: none of them may end the connection or reach the news listeners.
    for (const char* text : {"", "x", "4", "49", "42", "42/room,", "42/room,{", "42/room,[]", "42/room,[5]",
                             "42/room,[\"connect_error\"]", "42/room,[\"disconnect\"]", "42/other,[\"a\"]", "43/room,",
                             "43/room,99[1]", "42/room,[\"unknown\"]", "51-/room,[\"binary\",{\"num\":0}]"})
        wire.Say(text);
    wire.Say(R"(42/room,["news"])");
    EXPECT_EQ(news, 1);
    EXPECT_TRUE(room->IsConnected());
}

TEST_F(SocketNamespaceTest, CredentialsStayOutOfTheLog)
{
    const Base::LogCapture log;
    const CustomJsonEncoder encoder;
    // The first value is a whole object and the second key has a space before its colon; both must
    // still be masked.
    encoder.Encode({Base::ParseJson(R"({"password": {"new": "secret1"}, "token" : "secret2", "seat": "visible"})")});
    // The text is cut off, so it cannot be masked as parsed JSON, and an escaped quote stands
    // inside the value. Masking must not stop at that quote, or the rest would be logged.
    EXPECT_THROW(encoder.Decode(R"(["x", {"mobileId": "sec\"ret3", "accessToken":)"), Base::JsonException);
    EXPECT_TRUE(log.Contains(QStringLiteral("visible")));
    // The three hidden values share these letters, so one search covers them all; finding
    // "visible" proves that something was logged.
    EXPECT_FALSE(log.Contains(QStringLiteral("ret")));
}

}  // namespace
}  // namespace Norvane::Application::SocketService
