/*
 * Tests the socket client against a real socket.io server: shared connections, answers in both
 * directions, recovery after a loss, and closing. One server process serves the whole suite, while
 * each test has its own manager and ManualClock. Two kinds of time are at work: Await runs the
 * event loop for what comes over the network, and clock->Advance brings on the client's own
 * timeouts and retries. A test that needs both must do them in order, as an advance does not wait
 * for the server.
 */
#include "application/socketservice/SocketNamespace.h"
#include "base/json/Serialization.h"
#include "base/time/ManualClock.h"
#include "domain/socketservice/SocketExceptions.h"
#include "socketio/OfficialServer.h"
#include "support/Await.h"

#include <gtest/gtest.h>

namespace Norvane::Tests {
namespace {

using namespace std::chrono_literals;
using Application::SocketService::SocketNamespace;
using Arguments = Base::SocketIo::Arguments;

// Holds characters that have a meaning in a query, and a percent sequence that must not be decoded
// twice. The first test asks the server for it and expects it back unchanged.
const auto token = QStringLiteral("a+b&c=d e%20");

/// The connection is real, and the clock is not: what the client waits for by time comes at once.
struct ConversationTest : testing::Test {
    static void SetUpTestSuite() { server = std::make_unique<OfficialServer>(); }
    static void TearDownTestSuite() { server.reset(); }

    ConversationTest()
    {
        Base::SocketIo::SocketOptions options;
        options.address = server->Address();
        // Encoded beforehand, because QUrlQuery leaves a plus as it is and many servers read that
        // as a space. The plus goes out as %2B and the percent sign as %25.
        options.query.addQueryItem(QStringLiteral("token"), QString::fromLatin1(QUrl::toPercentEncoding(token)));
        manager = std::make_shared<Base::SocketIo::SocketManager>(clock, options);
    }
    ~ConversationTest() override
    {
        // A test may have closed the manager and set it to null itself.
        if (manager)
            manager->Close();
    }

    std::shared_ptr<SocketNamespace> Open(const char* name, bool autoReconnect = true)
    {
        return std::make_shared<SocketNamespace>(clock, manager, QString::fromUtf8(name), 1000, autoReconnect);
    }

    static Base::JsonValue Text(const QString& text) { return Base::ToJson(text); }

    static inline std::unique_ptr<OfficialServer> server;
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<Base::SocketIo::SocketManager> manager;
};

TEST_F(ConversationTest, ManyNamespacesShareOneConnection)
{
    const auto root = Open("/");
    const auto room = Open("/room-1");
    int first = 0;
    // Registered before the connection is awaited, so that an event sent right after connecting is
    // not missed.
    const auto listener = room->On(QStringLiteral("first"), [&first](const Arguments&) { ++first; });
    Await(root->Initialized());
    Await(room->Initialized());
    const Base::JsonValue sent = Base::ParseJson(R"({"name": "Müller \"☠\"", "list": [1, 2.5, null]})");
    // Three questions are under way before the first answer is awaited, on two namespaces over one
    // connection, so each answer has to find its own question. The sent value has non-ASCII text,
    // escaped quotes, a fraction and a null, which must all survive the way there and back.
    const auto answer = room->Rpc(QStringLiteral("echo"), {sent, Text(QStringLiteral("more"))}, {});
    const auto query = root->Rpc(QStringLiteral("token"), {}, {});
    const auto command =
        room->Rpc(QStringLiteral("command"), QStringLiteral("7"), {Base::ParseJson(R"({"cid": 7, "seat": 3})")}, {});
    EXPECT_EQ(Await(answer), sent);
    EXPECT_EQ(Await(query), Text(token));
    EXPECT_EQ(Await(command).Get()["seat"], 3);
    EXPECT_EQ(first, 1);
}

TEST_F(ConversationTest, TheServerGetsItsAnswersToo)
{
    const auto socket = manager->CreateSocket(QStringLiteral("/"));
    QString question;
    socket->SetHandler([&question](const Base::SocketIo::SocketEvent& event) {
        if (event.name != u"question")
            return;
        // The server asks back while "ask me" is still open. What is acknowledged here is what
        // comes back in its reply, so "fine" below proves that the answer arrived.
        question = Base::FromJson<QString>(event.arguments.front());
        event.acknowledge({Text(QStringLiteral("fine"))});
    });
    socket->Connect();
    Arguments reply;
    socket->Emit(QStringLiteral("ask me"), {Text(QStringLiteral("question"))},
                 [&reply](const Arguments& answer, const std::exception_ptr&) { reply = answer; });
    EXPECT_TRUE(Await([&reply] { return !reply.empty(); }));
    EXPECT_EQ(question, u"how are you?");
    EXPECT_EQ(reply.front(), Text(QStringLiteral("fine")));
    socket->Disconnect();
}

TEST_F(ConversationTest, ComesBackFromEveryLossAsBefore)
{
    const auto root = Open("/");
    const auto room = Open("/room-2");
    int first = 0, lost = 0, connected = 0, reconnected = 0;
    const auto listener = room->On(QStringLiteral("first"), [&first](const Arguments&) { ++first; });
    const auto lostHandle = room->OnConnectionLost().SafeSubscribe([&lost] { ++lost; });
    const auto connectHandle = room->OnConnect().SafeSubscribe([&connected] { ++connected; });
    const auto reconnectHandle = room->OnReconnect().SafeSubscribe([&reconnected] { ++reconnected; });
    int losses = 0;
    for (const char* trouble : {"cut", "cut", "mute", "restart", "cut", "mute", "restart", "restart", "mute", "cut"}) {
        Await(root->Initialized());
        // The event "first" comes once for each connection. After n losses it must have been heard
        // n + 1 times before the next trouble starts, otherwise the counts of two rounds would
        // mix.
        ASSERT_TRUE(Await([&first, &losses] { return first == losses + 1; })) << trouble;
        // Must be ended by the loss with a DisconnectException, and not be left waiting for its
        // own time limit.
        const auto unanswered = room->Rpc(QStringLiteral("nobody answers this"), {}, 60000);
        root->Emit(QString::fromUtf8(trouble), {});
        ++losses;
        // A mute server closes nothing, so the loss shows only when no ping has come for the
        // interval and the timeout together.
        if (trouble == std::string("mute"))  // the client finds out by itself
            clock->Advance(manager->PingInterval() + manager->PingTimeout());
        ASSERT_TRUE(Await([&lost, &losses] { return lost == losses; })) << trouble;
        // Read without waiting: by the time the loss has been told, the open question must already
        // have failed.
        EXPECT_THROW(unanswered.Result(), Domain::SocketService::DisconnectException);
        // The server must listen again before the clock moves, because the advance below sets off
        // the next attempt to connect.
        if (trouble == std::string("restart"))
            server->AwaitStart();
        clock->Advance(2000ms);
        ASSERT_TRUE(Await([&reconnected, &losses] { return reconnected == losses; })) << trouble;
    }
    Await([&first, &losses] { return first == losses + 1; });
    // The ten troubles make ten reconnects, but eleven connects, as the first connection counts
    // too.
    EXPECT_EQ(connected, losses + 1);
    EXPECT_EQ(first, losses + 1);
    // The server's own count: no old connection may be left over from the losses.
    EXPECT_EQ(Await(room->Rpc(QStringLiteral("sockets"), {}, {})).Get(), 1);
}

TEST_F(ConversationTest, StaysOutWhenTheServerSendsItAway)
{
    const auto room = Open("/room-3");
    int lost = 0;
    const auto handle = room->OnConnectionLost().SafeSubscribe([&lost] { ++lost; });
    Await(room->Initialized());
    room->Emit(QStringLiteral("kick"), {});
    EXPECT_TRUE(Await([&room] { return !room->IsConnected(); }));
    // Being sent away is not a loss, so nothing is reported and the client does not return by
    // itself; the test has to call Connect.
    EXPECT_EQ(lost, 0);
    room->Connect();
    EXPECT_TRUE(Await([&room] { return room->IsConnected(); }));
}

TEST_F(ConversationTest, MayEndInsideItsOwnEvents)
{
    auto room = Open("/room-4");
    bool isHeard = false;
    // Takes the namespace and the manager away while their own event is still being delivered.
    // Neither may be touched after the handler returns, and the fixture then finds a null manager.
    const auto listener = room->On(QStringLiteral("first"), [&](const Arguments&) {
        isHeard = true;
        room->Destroy();
        room.reset();
        manager->Close();
        manager = nullptr;
    });
    EXPECT_TRUE(Await([&isHeard] { return isHeard; }));
}

TEST_F(ConversationTest, TellsOfARefusalAtOnce)
{
    const auto nowhere = Open("/nowhere");
    // The clock is never advanced here, so the exception has to come from the server's refusal and
    // not from a timeout.
    EXPECT_THROW(Await(nowhere->Initialized()), Domain::SocketService::SocketServiceException);
}

}  // namespace
}  // namespace Norvane::Tests
