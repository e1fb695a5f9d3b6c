/*
 * Sends each of the hostile payloads through three entrances: an HTTP answer, the reply to a
 * socket call and the payload of a chat message. A readable payload has to arrive, and an
 * unreadable one may fail just its own request or message. All rounds share one repository, one
 * socket namespace and one game client, so damage done by one payload would show in the rounds
 * after it.
 */
#include "application/TestSession.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/besthttp/CannedServer.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/socketservice/SocketNamespace.h"
#include "application/socketservice/Wire.h"
#include "base/time/ManualClock.h"
#include "domain/gamesetup/client/GameClient.h"
#include "domain/utils/TimeService.h"
#include "support/Await.h"
#include "support/Payloads.h"

#include <gtest/gtest.h>

namespace Norvane::Application {
namespace {

using Base::JsonValue;
using Tests::Await;

/// Every way by which JSON of others comes in.
TEST(HostilePayloadTest, NeitherStopsNorEndsTheClient)
{
    const Base::LogCapture log;  // as error reports do
    const auto clock = std::make_shared<Base::ManualClock>();
    Tests::CannedServer server;
    BestHttp::BestHttpRepository http(
        Tests::ConfigFor(server.Address()), std::make_shared<Tests::TestSession>(QStringLiteral("t")),
        std::make_shared<Exceptions::ApplicationExceptionFactory>(),
        std::make_shared<Exceptions::DomainExceptionFactory>(), std::make_shared<Domain::Utils::TimeService>(clock));

    Tests::Wire wire;
    const auto manager = wire.Manager(clock);
    const auto room =
        std::make_shared<SocketService::SocketNamespace>(clock, manager, QStringLiteral("/room"), 1000, true);
    Domain::GameSetup::Client::GameClient table({}, room, {});
    int chats = 0;
    const auto chat = table.OnInGameMessage().SafeSubscribe([&chats] { ++chats; });
    wire.Welcome();

    const auto say = [&](const QByteArray& payload) {
        wire.Say(R"(42/room,["clmsg.out",{"userId":"other","id":"MESSAGE_3","type":"text","payload":)" + payload +
                 "}]");
    };
    int packets = 0;
    for (const auto& [what, text, isReadable] : Tests::HostilePayloads()) {
        SCOPED_TRACE(what);
        // Processor time is measured rather than elapsed time, so a busy machine does not use up
        // the 10 s that the three ways have together.
        const double start = Tests::ProcessorSeconds();

        server.Answer("200 OK", text);
        const auto answer = http.Get<JsonValue>(QStringLiteral("/x"));
        EXPECT_TRUE(Await([&] { return answer.IsCompleted(); }));
        EXPECT_EQ(answer.IsFaulted(), !isReadable);

        const auto reply = room->Rpc(QStringLiteral("rjoin"), {}, {});
        // The number is the acknowledgement id, by which socket.io pairs a reply with its call. It
        // counts from 0 with one Rpc per round; another Rpc on this room would put the two out of
        // step.
        wire.Say("43/room," + QByteArray::number(packets++) + '[' + text + ']');
        EXPECT_TRUE(reply.IsCompleted());
        EXPECT_EQ(reply.IsFaulted(), !isReadable);

        chats = 0;
        say(text);
        EXPECT_EQ(chats, isReadable ? 1 : 0);
        // A null payload still counts as a message. Sent after the hostile one, it shows that the
        // subscription has survived: 2 chats after a readable payload, 1 after an unreadable one.
        say("null");
        EXPECT_EQ(chats, isReadable ? 2 : 1);

        EXPECT_LT(Tests::ProcessorSeconds() - start, 10);
    }
    manager->Close();
}

}  // namespace
}  // namespace Norvane::Application
