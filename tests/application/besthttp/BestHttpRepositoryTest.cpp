/*
 * Tests BestHttpRepository over real sockets against canned servers on one side and a manual clock
 * on the other. Requests and answers need the event loop, which Await runs, whereas time limits
 * pass only when a test advances the clock. A test therefore first makes sure that a request has
 * got far enough and then moves the time. The servers keep the raw requests, so headers, paths and
 * bodies can be compared byte by byte.
 */
#include "application/besthttp/BestHttpRepository.h"

#include "application/TestSession.h"
#include "application/besthttp/CannedServer.h"
#include "application/exceptions/ExceptionFactories.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/time/ManualClock.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/utils/TimeService.h"
#include "support/Await.h"

#include <gtest/gtest.h>

namespace Norvane::Application::BestHttp {
namespace {

using namespace std::chrono_literals;
using Tests::Await;

struct Chips {
    int chips = 0;
    // Left null, it is written as null and not as an empty string, which the JSON request below
    // checks.
    QString note;
    NORVANE_RECORD(Chips, chips, note)
};

struct BestHttpRepositoryTest : testing::Test {
    /// The plain name of the error's type, and its message.
    template <class T>
    static QString Failure(const Base::Task<T>& task)
    {
        // Waiting for a failed task rethrows its error. The part after the last "::" is kept, so a
        // type inside namespaces yields just its own name, followed by the message if there is
        // one.
        try {
            Await(task);
        } catch (const std::exception& error) {
            return Base::Describe(error).section(QStringLiteral("::"), -1);
        }
        return QStringLiteral("none");
    }

    Tests::CannedServer server;
    std::shared_ptr<Tests::TestSession> session = std::make_shared<Tests::TestSession>(QStringLiteral("t0ken"));
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::shared_ptr<Domain::Utils::TimeService> time = std::make_shared<Domain::Utils::TimeService>(clock);
    // Members are initialized in the order of declaration, so the repository has to stay below the
    // server, session, clock and time that it is built from.
    BestHttpRepository http{Tests::ConfigFor(server.Address()), session,
                            std::make_shared<Exceptions::ApplicationExceptionFactory>(),
                            std::make_shared<Exceptions::DomainExceptionFactory>(), time};
};

TEST_F(BestHttpRepositoryTest, SaysWhatTheServerExpects)
{
    // One answer for each of the five requests below. The member "unknown" is not part of Chips
    // and must not disturb the reading.
    for (int i = 0; i < 5; ++i)
        server.Answer("200 OK", R"({"chips": 7, "unknown": []})");
    EXPECT_EQ(http.LastRequestUri(), u"N/A");
    // The fields go out in this order and are not sorted. In the value, a space becomes %20, "&"
    // %26, "=" %3D and "é" its two UTF-8 bytes %C3%A9; the null value leaves "a=".
    const BestHttpRepository::Fields fields{{QStringLiteral("b"), QStringLiteral("1 &=é")}, {QStringLiteral("a"), {}}};
    EXPECT_EQ(Await(http.Get<Chips>(QStringLiteral("/me"))).chips, 7);
    Await(http.GetWithQueryParams<Chips>(QStringLiteral("/list"), {}, fields, QStringLiteral("v9")));
    Await(http.Post(QStringLiteral("/form"), {{QStringLiteral("vnk-sig"), QStringLiteral("s1g")}}, fields));
    // From here on there is no session, so the JSON request must go out without an authorization
    // header.
    session->EndSession();
    Await(http.PostRawData(QStringLiteral("/json"), {}, Chips{3, {}}));
    // Escape turns "/" and "?" into %2F and %3F, so the text stays a single path segment and can
    // neither climb up nor begin a query.
    Await(http.Delete(QStringLiteral("/gone/") + Escape(QStringLiteral("../x?y"))));

    // These names refer into the list of requests, so no further request should arrive while they
    // are in use.
    const auto& [get, query, form, json, gone] =
        std::tie(server.requests[0], server.requests[1], server.requests[2], server.requests[3], server.requests[4]);
    EXPECT_TRUE(get.startsWith("GET /v1/me HTTP/1.1\r\n"));
    EXPECT_TRUE(get.contains("Content-Type: application/json; charset=UTF-8\r\n"));
    EXPECT_TRUE(get.contains("authorization: t0ken\r\n"));
    EXPECT_TRUE(get.contains(" (Android; Android OS) Mobile\r\n"));
    EXPECT_TRUE(query.startsWith("GET /v9/list?b=1%20%26%3D%C3%A9&a= HTTP"));
    EXPECT_TRUE(form.contains("Content-Type: application/x-www-form-urlencoded\r\n"));
    EXPECT_TRUE(form.contains("vnk-sig: s1g\r\n"));
    EXPECT_TRUE(form.endsWith("\r\n\r\nb=1%20%26%3D%C3%A9&a="));
    EXPECT_FALSE(json.contains("authorization"));
    EXPECT_TRUE(json.endsWith(R"({"chips":3,"note":null})"));
    EXPECT_TRUE(gone.startsWith("DELETE /v1/gone/..%2Fx%3Fy HTTP"));
}

TEST_F(BestHttpRepositoryTest, EveryRefusalHasItsType)
{
    struct Case {
        const char* status;
        const char* body;
        QStringView failure;
    };
    // The code in the body counts only along with a fitting status: "banned" gives BannedException
    // with 403, nothing with 200 and BadGatewayException with 502. Where the body is no JSON or is
    // empty, the status alone decides. An unknown status ends in one of two factories, 419 in the
    // domain one and 505 in the application one.
    for (const auto& [status, body, failure] : std::vector<Case>{
             {"200 OK", R"({"code":"banned"})", u"none"},
             {"200 OK", "", u"none"},
             {"400 No", "not JSON", u"BadRequestException"},
             {"403 No", R"({"code":"banned"})", u"BannedException"},
             {"404 No", R"({"code":"notFound"})", u"NotFoundException"},
             {"407 No", "", u"ProxyAuthenticationRequiredException"},
             {"409 No", R"({"code":23})", u"CouchbaseException"},
             {"409 No", R"({"code":"odd"})",
              u"OutOfRangeException: DomainExceptionFactory cannot recognise this errorCode: odd"},
             {"418 No", "{}", u"ImATeapotException"},
             {"419 No", "{}", u"OutOfRangeException: DomainExceptionFactory cannot recognise this statusCode: 419"},
             {"422 No", R"({"code":"ValidationError"})", u"ValidationErrorException"},
             {"502 No", R"({"code":"banned"})", u"BadGatewayException"},
             {"505 No", "",
              u"OutOfRangeException: ApplicationExceptionFactory cannot recognise this statusCode: 505"}}) {
        server.Answer(status, body);
        EXPECT_EQ(Failure(http.Get<Chips>(QStringLiteral("/x"))), failure) << status << body;
    }
    // The array is never closed, so even a status of 200 ends in a failure.
    server.Answer("200 OK", R"([1, 2)");
    EXPECT_TRUE(Failure(http.Get<Chips>(QStringLiteral("/x"))).startsWith(u"JsonException"));
}

TEST_F(BestHttpRepositoryTest, TheTokenNeverLeavesTheHost)
{
    Tests::CannedServer elsewhere;
    elsewhere.Answer("200 OK", "picture");
    const QByteArray redirect = "Location: " + elsewhere.Address().toLatin1() + "/stolen\r\n";
    server.Answer("302 Found", {}, redirect);
    // A call to the API does not follow the redirect but fails, and the other server hears nothing
    // of it.
    EXPECT_TRUE(Failure(http.Get<Chips>(QStringLiteral("/x"))).startsWith(u"ConnectionException: Request to "));
    EXPECT_TRUE(elsewhere.requests.isEmpty());

    server.Answer("302 Found", {}, redirect);  // pictures may lie anywhere
    // The picture request does follow the redirect and takes the answer queued at the other server
    // above, which the first call has left unused. The session's token must not travel along.
    EXPECT_EQ(Await(http.GetByteDataFromUrl(server.Address() + QStringLiteral("/a.png"))), "picture");
    EXPECT_FALSE(elsewhere.requests.front().contains("t0ken"));
}

TEST_F(BestHttpRepositoryTest, SendsACommandOnce)
{
    const BestHttpRepository::Fields fields{{QStringLiteral("gift"), QStringLiteral("1")}};
    // Both a form without fields and one with fields are tried, since a command must not be
    // repeated in either case.
    for (const BestHttpRepository::Fields& form : {BestHttpRepository::Fields(), fields}) {
        server.requests.clear();
        server.Answer("200 OK");
        Await(http.Post(QStringLiteral("/first"), {}, form));  // the next one may come over the same connection
        // Three empty answers are queued although one is enough: a client that tried again would
        // find more of them and push the count of requests beyond /first and /buy.
        server.answers << QByteArray() << QByteArray() << QByteArray();
        EXPECT_TRUE(Failure(http.Post(QStringLiteral("/buy"), {}, form)).startsWith(u"ConnectionException"));
        EXPECT_EQ(server.requests.size(), 2);
        // What is left over has to go, or it would be served ahead of the answer for the next
        // round.
        server.answers.clear();
    }
}

TEST_F(BestHttpRepositoryTest, GivesUpOnWhatNeverEnds)
{
    const auto silent = http.Get<Chips>(QStringLiteral("/silent"));
    EXPECT_TRUE(Await([this] { return !server.requests.isEmpty(); }));
    server.Answer("200 OK");
    Await(http.Post(QStringLiteral("/next")));  // by now the client knows that the first one has left
    // After 5 s the request must still be waiting; with the next 15 s it has had 20 s and must
    // have failed.
    clock->Advance(5000ms);
    EXPECT_FALSE(silent.IsCompleted());
    clock->Advance(15000ms);
    EXPECT_EQ(
        Failure(silent),
        QStringLiteral("ConnectionException: Request to %1/v1/silent failed: no answer in time").arg(server.Address()));

    // A command without fields has as long: Qt does not tell when it has left.
    server.requests.clear();
    const auto claim = http.Post(QStringLiteral("/claim"));
    EXPECT_TRUE(Await([this] { return !server.requests.isEmpty(); }));
    // The limit for this command lies between 24 s and 25 s of manual time.
    clock->Advance(24000ms);
    EXPECT_FALSE(claim.IsCompleted());
    clock->Advance(1000ms);
    EXPECT_TRUE(Failure(claim).endsWith(u"no answer in time"));

    server.slowPath = "/upload";
    // The body has more than 20 million bytes and takes real time to send. That does not count, as
    // the manual clock stands still meanwhile; the limit then falls between 19 s and 20 s.
    const auto upload = http.PostRawData(QStringLiteral("/upload"), {}, Chips{1, QString(20'000'000, u'x')});
    EXPECT_TRUE(Await([this] { return server.hasSlowRequest; }));
    server.Answer("200 OK");
    Await(http.Post(QStringLiteral("/next")));
    clock->Advance(19000ms);
    EXPECT_FALSE(upload.IsCompleted());
    clock->Advance(1000ms);
    EXPECT_TRUE(Failure(upload).endsWith(u"no answer in time"));

    // One byte follows a header that announces 100,000,000. The answer has to be refused for its
    // announced length, as the rest never comes.
    server.answers << "HTTP/1.1 200 OK\r\nContent-Length: 100000000\r\n\r\n[";
    EXPECT_TRUE(Failure(http.Get<Chips>(QStringLiteral("/large"))).endsWith(u"the answer is too large"));
    EXPECT_TRUE(Failure(http.GetByteDataFromUrl(QStringLiteral("/no/host"))).startsWith(u"ArgumentException"));
}

TEST_F(BestHttpRepositoryTest, CutsAnEndlessAnswer)
{
    // Without a Content-Length the end of the answer is the end of the connection, so the client
    // has to count what comes in and stop by itself.
    server.answers << "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + QByteArray(100'000'000, ' ');
    EXPECT_TRUE(Failure(http.Get<Chips>(QStringLiteral("/endless"))).endsWith(u"the answer is too large"));
}

TEST_F(BestHttpRepositoryTest, LeavesConnectionsThatHaveGoneSilent)
{
    // Two answers serve /a and /b, and the third remains for /next at the end.
    for (int i = 0; i < 3; ++i)
        server.Answer("200 OK");
    const auto first = http.Post(QStringLiteral("/a"));
    const auto second = http.Post(QStringLiteral("/b"));  // over a connection of its own
    Await(first);
    Await(second);
    server.GoSilent();
    const auto lost = http.Post(QStringLiteral("/lost"));
    // The connection lives on real events and the time limit on the manual clock, so both have to
    // move in turn until the request gives up.
    while (!lost.IsCompleted()) {
        QCoreApplication::processEvents();
        clock->Advance(1000ms);
    }
    EXPECT_TRUE(lost.IsFaulted());
    // The next request must succeed at once, which it could not over one of the connections that
    // have gone silent.
    EXPECT_NO_THROW(Await(http.Post(QStringLiteral("/next"))));
}

TEST_F(BestHttpRepositoryTest, ManyRequestsWaitForTheirTurn)
{
    std::vector<Base::Task<Chips>> calls;
    // Qt opens at most six connections to one host, so six of these calls reach the server and two
    // wait in the queue.
    for (int i = 0; i < 8; ++i)
        calls.push_back(http.Get<Chips>(QStringLiteral("/slow")));
    clock->Advance(1ms);
    EXPECT_TRUE(Await([this] { return server.requests.size() >= 6; }));
    Tests::CannedServer other;
    other.Answer("200 OK");
    // Another server is asked because a request to the first one would have to queue behind the
    // eight.
    Await(http.GetByteDataFromUrl(other.Address()));  // by now the client knows that the first ones have left
    server.Answer("200 OK");
    server.Answer("200 OK");
    // These 20 s end the calls that were under way. The last call has spent them in the queue,
    // which must not count against its own limit, so it can still get one of the two answers.
    clock->Advance(20000ms);  // the server has forgotten the first ones
    EXPECT_FALSE(calls.back().IsCompleted());
    EXPECT_NO_THROW(Await(calls.back()));
}

TEST_F(BestHttpRepositoryTest, TheFirstGoodAnswerSetsTheClock)
{
    server.Answer("200 OK", {}, "Date: Sat, 19 Dec 2026 06:31:50 GMT\r\n");
    Await(http.GetByteDataFromUrl(server.Address() + QStringLiteral("/a.png")));  // whoever keeps the picture
    EXPECT_FALSE(time->DateHeaderSet());
    // Four dates in turn: that of a refused request does not count, "someday" cannot be read, the
    // third sets the clock and the fourth comes too late to change it.
    server.Answer("400 No", {}, "Date: Sun, 20 Dec 2026 01:00:00 GMT\r\n");
    server.Answer("200 OK", {}, "Date: someday\r\n");
    server.Answer("200 OK", {}, "Date: Sun, 20 Dec 2026 06:31:50 GMT\r\n");
    server.Answer("200 OK", {}, "Date: Mon, 21 Dec 2026 06:31:50 GMT\r\n");
    Failure(http.Post(QStringLiteral("/x")));
    Await(http.Post(QStringLiteral("/x")));
    EXPECT_FALSE(time->DateHeaderSet());
    Await(http.Post(QStringLiteral("/x")));
    Await(http.Post(QStringLiteral("/x")));
    // This is 20 December 2026, 06:31:50 GMT, in seconds since 1970. It is exact because the
    // manual clock has not moved since.
    EXPECT_EQ(time->GetServerTimeS(), 1797748310);
    EXPECT_TRUE(server.requests.back().contains("Content-Length: 0\r\n"));  // else some servers refuse a POST
}

TEST_F(BestHttpRepositoryTest, AnAnswerFromBeforeTheDeviceSleptDoesNotSetTheClock)
{
    server.Answer("200 OK", {}, "Date: Sun, 20 Dec 2026 06:31:50 GMT\r\n");
    const auto call = http.Post(QStringLiteral("/x"));
    // The device time jumps by 3600 * 1000 ms, one hour, while the call is under way. The Date
    // header may then be an hour old, so it must not be used.
    clock->SetDeviceTimeMs(clock->DeviceTimeMs() + 3600 * 1000);
    Await(call);
    EXPECT_FALSE(time->DateHeaderSet());
}

TEST_F(BestHttpRepositoryTest, CredentialsStayOutOfTheLog)
{
    const Base::LogCapture log;
    // The secret is placed in an answer, a header, a form field and a nested JSON object. The
    // harmless neighbours "lang" and "chips" must still be logged, which shows that single values
    // are hidden and not whole messages.
    server.Answer("200 OK", R"({"token":{"token":"s3cret","country":"x"},"chips":5})");
    server.Answer("200 OK", "{}");
    Await(http.Post(
        QStringLiteral("/auth"), {{QStringLiteral("vnk-sig"), QStringLiteral("s3cret")}},
        {{QStringLiteral("mobileId"), QStringLiteral("s3cret")}, {QStringLiteral("lang"), QStringLiteral("fr")}}));
    // The secrets lie one level below "password", so hiding has to cover all that the member holds
    // and not just a plain string.
    const Base::JsonValue change = Base::ParseJson(R"({"data":{"password":{"current":"s3cret","new":"s3cret"}}})");
    Await(http.PostRawData(QStringLiteral("/change"), {}, change));
    EXPECT_TRUE(log.Contains(QStringLiteral("lang: fr")));
    EXPECT_TRUE(log.Contains(QStringLiteral("\"chips\":5")));
    EXPECT_FALSE(log.Contains(QStringLiteral("s3cret")));
    EXPECT_FALSE(log.Contains(QStringLiteral("t0ken")));
}

}  // namespace
}  // namespace Norvane::Application::BestHttp
