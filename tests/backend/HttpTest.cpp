#include "backend/TestPlayer.h"
#include "standin/players/Password.h"
#include "support/Payloads.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QMessageAuthenticationCode>
#include <QTcpSocket>
#include <QTemporaryDir>

namespace Norvane::Tests {

using namespace std::chrono_literals;

namespace {

/// Sends the parts one by one and gives all that comes back.
QByteArray Converse(Standin::Backend& backend, const std::vector<QByteArray>& parts)
{
    QTcpSocket socket;
    socket.connectToHost(QHostAddress::LocalHost, backend.http.Port());
    const auto process = [&socket] {
        for (int i = 0; i < 20; ++i) {
            socket.flush();
            QCoreApplication::processEvents();
        }
    };
    process();
    for (const QByteArray& part : parts) {
        socket.write(part);
        process();
    }
    return socket.readAll();
}

const QByteArray registration =
    "mobileId=phone-1&avatar=default-avatar-03.png&lang=fr&affiliateId=&referralId=&ctoken=";

QByteArray Sign(const QByteArray& text)
{
    return QMessageAuthenticationCode::hash(text, "development", QCryptographicHash::Sha256).toHex();
}

int Register(TestBackend& backend, const QByteArray& body, const QByteArray& signature)
{
    Standin::HttpRequest request;
    request.method = "POST";
    request.path = QStringLiteral("/v1/auth/register/mobile");
    request.headers["vnk-sig"] = signature;
    request.body = body;
    int status = 0;
    backend.backend.Handle(request, [&status](const Standin::HttpResponse& response) { status = response.status; });
    return status;
}

}  // namespace

TEST(Http, AnswersWhatComesOverTheWire)
{
    TestBackend backend;
    backend.backend.Listen(0);
    const QByteArray get = "GET /v1/maintenance HTTP/1.1\r\nHost: x\r\n\r\n";
    const struct {
        const char* what;
        std::vector<QByteArray> sent;
        std::vector<QByteArray> statuses;
    } cases[] = {
        {"one request", {get}, {"200"}},
        {"two in a row, then one more", {get + get, get}, {"200", "200", "200"}},
        {"a header in pieces", {get.first(9), get.sliced(9, 20), get.sliced(29)}, {"200"}},
        {"a body in pieces", {"POST /auth/login/mobile HTTP/1.1\r\nContent-Length: 10\r\n\r\nmobil", "eId=x"}, {"404"}},
        {"a stranger at a private door", {"GET /users/me HTTP/1.1\r\n\r\n"}, {"401"}},
        {"JSON that is none", {"POST /standin/timers HTTP/1.1\r\nContent-Length: 3\r\n\r\n{a}", get}, {"400", "200"}},
        {"no HTTP at all", {"hello\r\n\r\n", get}, {"400"}},
        {"a body of 100 MB", {"POST /config HTTP/1.1\r\nContent-Length: 104857600\r\n\r\n"}, {"413"}},
        {"an endless header", {"GET / HTTP/1.1\r\nX: " + QByteArray(40000, 'x')}, {"431"}},
        {"a body in chunks", {"POST /config HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n"}, {"411"}},
        {"a last request", {"GET /maintenance HTTP/1.1\r\nConnection: close\r\n\r\n", get}, {"200"}},
    };
    for (const auto& [what, sent, statuses] : cases) {
        SCOPED_TRACE(what);
        QByteArray answer = Converse(backend.backend, sent);
        std::vector<QByteArray> found;
        for (qsizetype at = answer.indexOf("HTTP/1.1 "); at >= 0; at = answer.indexOf("HTTP/1.1 ", at + 1))
            found.push_back(answer.mid(at + 9, 3));
        EXPECT_EQ(found, statuses);
    }
}

TEST(Http, HostileBodiesDoNotStopIt)
{
    TestBackend backend;
    for (const auto& [what, text, isReadable] : HostilePayloads()) {
        SCOPED_TRACE(what);
        const double start = ProcessorSeconds();
        const int status = backend.Ask("POST", QStringLiteral("/standin/timers"), {}, text).status;
        EXPECT_TRUE(isReadable || status == 400) << status;
        EXPECT_LT(ProcessorSeconds() - start, 10);
    }
    QByteArray form;
    while (form.size() < 2'000'000)
        form += "field" + QByteArray::number(form.size()) + "=&";
    const double start = ProcessorSeconds();
    EXPECT_EQ(backend.Ask("POST", QStringLiteral("/auth/login/mobile"), {}, form + "mobileId=x").status, 404);
    EXPECT_LT(ProcessorSeconds() - start, 10);
}

TEST(Http, RegistersDevicesThatSignAndKeepsTheirSecretsToItself)
{
    const QTemporaryDir folder;
    const QByteArray signature = Sign(
        "0::affiliateId::::1::avatar::default-avatar-03.png::2::ctoken::::3::lang::fr::4::mobileId::phone-1::"
        "5::referralId::::development");
    QString token;
    {
        TestBackend backend(1, folder.path());
        EXPECT_EQ(Register(backend, registration, "0000"), 403);
        EXPECT_EQ(backend.Ask("POST", QStringLiteral("/auth/login/mobile"), {}, registration).status, 404);
        EXPECT_EQ(Register(backend, registration, signature), 200);
        EXPECT_EQ(Register(backend, registration, signature), 409);
        const auto answer = backend.Ask("POST", QStringLiteral("/auth/login/mobile"), {}, registration);
        token = Base::FromJsonText<Base::OrderedMap<QString, QString>>(answer.body).Get(QStringLiteral("token"));
    }
    TestBackend later(1, folder.path());
    const auto answer = later.Ask("GET", QStringLiteral("/users/me"), token);
    const Base::JsonValue me = Base::ParseJson(answer.body);
    EXPECT_EQ(me.Get()["profile"]["avatar"], "default-avatar-03.png");
    EXPECT_EQ(me.Get()["settings"]["lang"], "fr");

    QFile file(folder.filePath(QStringLiteral("accounts.json")));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QByteArray stored = file.readAll();
    EXPECT_FALSE(stored.contains("phone-1"));
    EXPECT_FALSE(stored.contains(token.toLatin1()));

    later.Ask("POST", QStringLiteral("/auth/logout"), token);
    EXPECT_EQ(later.Ask("GET", QStringLiteral("/users/me"), token).status, 401);
}

TEST(Http, SuffersTheTroubleThatItIsAskedFor)
{
    TestBackend backend;
    std::vector<int> answers;
    const auto ask = [&](int number) {
        Standin::HttpRequest request;
        request.method = "GET";
        request.path = QStringLiteral("/config");
        backend.backend.Handle(request, [&answers, number](const Standin::HttpResponse& response) {
            answers.push_back(response.status == 200 ? number : -response.status);
        });
    };
    const struct {
        const char* rule;
        std::vector<int> atOnce;
        std::vector<int> inTheEnd;
    } cases[] = {
        {R"({"what":"GET /config","kind":"delay","ms":500})", {2, 3}, {2, 3, 1}},
        {R"({"what":"GET /config","kind":"drop","times":2})", {3}, {3}},
        {R"({"what":"answer to GET*","kind":"repeat"})", {1, 2, 3}, {1, 2, 3}},
        {R"({"what":"GET /config","kind":"swap"})", {2, 1, 3}, {2, 1, 3}},
        {R"({"what":"GET /config","kind":"refuse","status":503,"times":0})", {-503, -503, -503}, {-503, -503, -503}},
        {R"({"what":"GET /config","kind":"drop","player":"somebody"})", {1, 2, 3}, {1, 2, 3}},
    };
    for (const auto& [rule, atOnce, inTheEnd] : cases) {
        SCOPED_TRACE(rule);
        answers.clear();
        ASSERT_EQ(backend.Ask("POST", QStringLiteral("/standin/trouble"), {}, rule).status, 200);
        for (int number = 1; number <= 3; ++number)
            ask(number);
        EXPECT_EQ(answers, atOnce);
        backend.clock->Advance(1s);
        EXPECT_EQ(answers, inTheEnd);
        backend.Ask("POST", QStringLiteral("/standin/calm"));
    }
}

TEST(Http, SetsUpAGameThatTheClientCanOffer)
{
    TestBackend backend;
    const auto config = Base::FromJsonText<Domain::Config::Content>(
        Base::JsonText(Base::ParseJson(backend.Ask("GET", QStringLiteral("/config")).body).Get()["content"]));
    const auto& pools = config.matchmaking.pellworth.dynamicPools;
    for (const char* tier : {"beginners", "rookies", "advanced"}) {
        for (const char* length : {"bo1", "bo3"}) {
            EXPECT_TRUE(std::any_of(pools.begin(), pools.end(),
                                    [&](const auto& pool) {
                                        return pool.id.section(u':', 1, 1) == QLatin1StringView(tier) &&
                                               pool.id.contains(QLatin1StringView(length));
                                    }))
                << tier << length;
        }
    }
    // Every bet that a duel can be about has a reward.
    const auto& choices = config.matchmaking.pellworth.customGames.customSettings;
    const auto options = [&choices](const char* id) {
        return std::find_if(choices.begin(), choices.end(),
                            [id](const auto& field) { return field.id == QLatin1StringView(id); })
            ->options;
    };
    const auto rewards = options("transactions.reward");
    const auto isPaid = [&rewards](const Base::JsonValue& bet) {
        return std::any_of(rewards.begin(), rewards.end(),
                           [&bet](const auto& reward) { return reward.linkedTo.value == bet; });
    };
    for (const auto& pool : pools)
        EXPECT_TRUE(isPaid(Base::Json(pool.roomSettings.transactions.bet))) << qPrintable(pool.id);
    for (const auto& choice : options("requirements.requiresVip"))
        EXPECT_TRUE(isPaid(choice.linkedTo.value));
}

TEST(Http, LetsPlayersChangeWhatIsTheirs)
{
    TestBackend backend;
    const TestPlayer player(backend);
    const TestPlayer other(backend);
    Standin::Account& account = *backend.backend.accounts.Find(player.id);
    account.password = Standin::Password::Hash(QStringLiteral("old-secret"));
    const auto post = [&](const char* path, const QByteArray& data) {
        const auto answer = backend.Ask("POST", QString::fromLatin1(path), player.token, "{\"data\":" + data + "}");
        const auto code = Base::FromJsonText<Base::OrderedMap<QString, QString>>(answer.body);
        return answer.status == 200 ? QStringLiteral("ok") : code.Get(QStringLiteral("code"));
    };
    const QString taken = backend.backend.accounts.Find(other.id)->profile.username.currentUsername;
    const char* profile = "/users/profile/update";
    EXPECT_EQ(post(profile, "{\"username\":\"" + taken.toUpper().toUtf8() + "\"}"), u"notValid");
    EXPECT_EQ(post(profile, R"({"username":"Admin"})"), u"notValid");
    EXPECT_EQ(post(profile, R"({"username":"Zoé"})"), u"ok");
    EXPECT_EQ(player.Last(QStringLiteral("updateStateV2")).Get()["remainingUsernameChanges"], 0);
    EXPECT_EQ(post(profile, R"({"username":"Zoé 2"})"), u"limitReached");
    EXPECT_EQ(post(profile, R"({"password":{"current":"wrong","new":"new-secret"}})"), u"notValid");
    EXPECT_EQ(post(profile, R"({"password":{"current":"old-secret","new":"new-secret"}})"), u"ok");
    EXPECT_TRUE(Standin::Password::Matches(account.password, QStringLiteral("new-secret")));

    const char* settings = "/users/profile/update/settings";
    EXPECT_EQ(post(settings, R"({"lang":"pt","country":null,"privacy":{"marketing":true,"profiling":null}})"), u"ok");
    EXPECT_EQ(post(settings, R"({"lang":null,"privacy":{"marketing":null,"profiling":false}})"), u"ok");
    EXPECT_EQ(account.settings.lang, u"pt");
    EXPECT_EQ(account.settings.privacy->marketing, true);
    EXPECT_EQ(account.settings.privacy->profiling, false);

    for (const char* path : {profile, settings}) {
        for (const char* body : {"null", "[]", "5", "{}", R"({"data":5})"})
            EXPECT_EQ(backend.Ask("POST", QString::fromLatin1(path), player.token, body).status, 400) << path << body;
    }
}

TEST(Http, SellsGiftsAndRewardsLevels)
{
    TestBackend backend;
    const TestPlayer player(backend);
    Standin::Account& account = *backend.backend.accounts.Find(player.id);
    const auto buy = [&](const char* body) {
        return backend.Ask("POST", QStringLiteral("/store/gifts"), player.token, body).status;
    };
    EXPECT_EQ(buy(R"({"itemId":"treasure","receivers":["bot1"],"roomId":"r"})"), 200);
    EXPECT_EQ(account.wallet.chips, 4000);
    EXPECT_EQ(buy(R"({"itemId":"castle","receivers":["bot1"],"roomId":"r"})"), 404);
    account.wallet.chips = 10;
    EXPECT_EQ(buy(R"({"itemId":"grog","receivers":["bot1"],"roomId":"r"})"), 402);

    backend.backend.ledger.AddXp(account, 300);
    EXPECT_EQ(player.Last(QStringLiteral("xpUpdated")).Get()["level"], 3);
    EXPECT_EQ(player.Count(QStringLiteral("levelUpReward")), 1);
    const auto claim = [&] {
        return Base::ParseJson(backend.Ask("POST", QStringLiteral("/bonus/level-up/claim"), player.token).body);
    };
    EXPECT_EQ(claim().Get()["collected"], true);
    EXPECT_EQ(account.wallet.chips, 10 + 500 + 750);
    EXPECT_EQ(claim().Get()["collected"], false);
    EXPECT_EQ(account.wallet.chips, 10 + 500 + 750);
}

}  // namespace Norvane::Tests
