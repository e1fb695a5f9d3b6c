#include "backend/TestPlayer.h"
#include "standin/players/Kept.h"
#include "standin/players/Password.h"

#include <gtest/gtest.h>

#include <QBuffer>
#include <QImage>
#include <QTemporaryDir>

#include <csignal>

#include <sys/resource.h>

namespace Norvane::Tests {

using namespace std::chrono_literals;

namespace {

void LimitFiles(rlim_t size)
{
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    limit.rlim_cur = std::min(size, limit.rlim_max);
    setrlimit(RLIMIT_FSIZE, &limit);
}

Base::Json Get(TestBackend& backend, const TestPlayer& player, const char* path)
{
    return Base::ParseJson(backend.Ask("GET", QString::fromLatin1(path), player.token).body).Get();
}

}  // namespace

TEST(Features, CountWhatAPlayerDoesForHisChallenges)
{
    TestBackend backend;
    const TestPlayer player(backend);
    Standin::Account& account = *backend.backend.accounts.Find(player.id);
    const auto post = [&](const char* path, const QByteArray& body) {
        return backend.Ask("POST", QString::fromLatin1(path), player.token, body).status;
    };
    const Base::Json first = Get(backend, player, "/challenges")["categories"];
    ASSERT_EQ(first.size(), 3);
    for (const Base::Json& category : first) {
        for (const Base::Json& challenge : category["challenges"])
            EXPECT_EQ(challenge["categoryId"], category["id"]);
    }

    for (int gift = 1; gift <= 5; ++gift)
        EXPECT_EQ(post("/store/gifts", R"({"itemId":"grog","receivers":["bot1"],"roomId":"r"})"), 200);
    const Base::Json update = player.Last(QStringLiteral("challengeProgressUpdatedEvent")).Get()["challenges"].back();
    EXPECT_EQ(update["challengeViewModel"]["id"], "sendGifts");
    EXPECT_EQ(update["currentProgress"], Base::Json({{"currentValue", 5}, {"previousValue", 4}}));
    EXPECT_EQ(update["levelsCompleted"], Base::Json({{"currentValue", 1}, {"previousValue", 0}}));
    const int chips = account.wallet.chips;
    EXPECT_EQ(post("/challenges/reward", "challengeId=sendGifts&categoryId=general"), 200);
    EXPECT_EQ(post("/challenges/reward", "challengeId=sendGifts&categoryId=general"), 400);
    EXPECT_EQ(account.wallet.chips, chips + 500);

    // Another challenge for some skippies, but only once in its place.
    const auto reroll = [&](const Base::Json& challenge) {
        return post("/challenges/rerollChallenge",
                    Base::JsonText(
                        Base::Json{{"challengeId", challenge["id"]}, {"categoryId", "weekly"}, {"useSkippies", true}}));
    };
    const auto weekly = [&] { return Get(backend, player, "/challenges")["categories"][1]["challenges"][0]; };
    const Base::Json old = weekly();
    EXPECT_EQ(reroll(old), 200);
    EXPECT_EQ(account.wallet.skippies, 5);
    EXPECT_NE(weekly()["id"], old["id"]);
    EXPECT_EQ(reroll(weekly()), 400);

    const qint64 end = first[0]["challenges"][0]["expiresAt"];
    backend.clock->Advance(Base::Milliseconds(end * 1000 - backend.clock->DeviceTimeMs()));
    const Base::Json next = Get(backend, player, "/challenges")["categories"];
    EXPECT_EQ(next[0]["challenges"][0]["expiresAt"], end + 24 * 60 * 60);
    EXPECT_EQ(next[2]["challenges"][0]["takenRewards"], 1);
}

TEST(Features, KeepTheirRecordsUntilTheFileIsDamaged)
{
    const QTemporaryDir folder;
    const auto recordsOf = [](TestBackend& backend) {
        return Standin::Kept<int>(backend.backend.accounts, QStringLiteral("album"));
    };
    QString id;
    {
        TestBackend backend(1, folder.path());
        Standin::Account& account = backend.backend.accounts.Create();
        id = account.id;
        recordsOf(backend).Keep(account, 7);
        recordsOf(backend).KeepOwn(8);
    }
    QFile file(folder.filePath(QStringLiteral("accounts.json")));
    {
        TestBackend later(1, folder.path());
        EXPECT_EQ(recordsOf(later).Of(*later.backend.accounts.Find(id)), 7);
        EXPECT_EQ(recordsOf(later).Own(), 8);
    }
    {
        const Base::LogCapture log;
        TestBackend full(1, folder.path());
        const auto handler = std::signal(SIGXFSZ, SIG_IGN);
        LimitFiles(100);  // the disk takes no more
        recordsOf(full).KeepOwn(9);
        full.clock->Advance(1s);
        LimitFiles(RLIM_INFINITY);
        std::signal(SIGXFSZ, handler);
        EXPECT_TRUE(log.Contains(QStringLiteral("cannot be saved")));
        TestBackend later(1, folder.path());
        EXPECT_EQ(recordsOf(later).Own(), 8);
    }
    ASSERT_TRUE(file.resize(file.size() / 2));
    const Base::LogCapture log;
    TestBackend anew(1, folder.path());
    EXPECT_EQ(anew.backend.accounts.Find(id), nullptr);
    EXPECT_TRUE(log.Contains(file.fileName()));
    EXPECT_TRUE(QFile::exists(file.fileName() + QStringLiteral(".damaged")));
}

TEST(Features, ForgetWhoeverIsGoneForGood)
{
    TestBackend backend;
    const TestPlayer ana(backend);
    const TestPlayer ben(backend);
    backend.backend.accounts.Find(ben.id)->wallet.chips = 20000000;
    const auto path = [](const char* start, const TestPlayer& player) {
        return QString::fromLatin1(start) + player.id;
    };
    backend.Ask("POST", path("/social/friends/inGame/invite/", ana), ben.token);
    backend.Ask("POST", path("/social/friends/inGame/invite/accept/", ben), ana.token);
    const auto friends = [&] { return Get(backend, ana, "/social/friends/inGame/list")["friends"].size(); };
    const auto richest = [&] {
        return Get(backend, ana, "/leaderboard/unite/richest")["0"]["leaderboard"]["rankings"][0]["profile"]["id"];
    };
    EXPECT_EQ(friends(), 1);
    EXPECT_EQ(richest(), ben.id.toStdString());
    EXPECT_EQ(backend.Ask("POST", QStringLiteral("/auth/request-account-reset"), ben.token).status, 200);
    EXPECT_EQ(friends(), 0);
    EXPECT_NE(richest(), ben.id.toStdString());
    EXPECT_EQ(backend.Ask("GET", QStringLiteral("/users/me"), ben.token).status, 401);
}

TEST(Features, CountTheLikesOfTheWeekAndNameTheEndOfAStampCard)
{
    TestBackend backend;
    const TestPlayer ana(backend);
    const TestPlayer ben(backend);
    EXPECT_EQ(backend.Ask("POST", QStringLiteral("/social/like/") + ana.id, ben.token).status, 200);
    const auto likes = [&] { return Get(backend, ana, "/leaderboard/unite/likes")["0"]["position"]["score"]; };
    const auto endOfCard = [&] {
        return Get(backend, ana, "/bonus/stampCard")["stampCardModel"]["expiresAt"].get<qint64>();
    };
    const qint64 end = endOfCard();
    EXPECT_EQ(likes(), 1);
    backend.clock->Advance(1h);
    EXPECT_EQ(endOfCard(), end);
    backend.clock->Advance(7 * 24h);
    EXPECT_EQ(likes(), 0);
    EXPECT_GT(endOfCard(), end);

    Standin::Account& account = *backend.backend.accounts.Find(ana.id);
    for (int purchase = 0; purchase < 5; ++purchase)
        backend.backend.deeds.OnNext({account, Standin::Deed::Kind::BuyItem, 1, {}, {}});
    backend.clock->Advance(8 * 24h);
    const int chips = account.wallet.chips;
    EXPECT_EQ(backend.Ask("POST", QStringLiteral("/bonus/stampCard/claim"), ana.token).status, 200)
        << "a full one waits";
    EXPECT_GT(account.wallet.chips, chips);
}

TEST(Features, KeepAnInbox)
{
    TestBackend backend;
    const TestPlayer player(backend);
    const TestPlayer friendly(backend);
    const auto unread = [&] { return Get(backend, player, "/notifications/unread")["unreadCount"]; };
    for (const char* type : {"LikeRecieved", "FriendRequestSent"}) {
        const Base::Json request{{"player", player.id.toStdString()},
                                 {"type", type},
                                 {"sender", friendly.id.toStdString()},
                                 {"params", {{"username", "x"}}}};
        EXPECT_EQ(backend.Ask("POST", QStringLiteral("/standin/notification"), {}, Base::JsonText(request)).status,
                  200);
        backend.clock->Advance(10s);
    }
    const Base::Json all = Get(backend, player, "/notifications");
    ASSERT_EQ(all.size(), 2);
    EXPECT_EQ(all[1], player.Last(QStringLiteral("notification-v2")).Get());
    EXPECT_EQ(all[1]["senderProfile"]["online"], true);
    EXPECT_EQ(unread(), 2);
    const QByteArray time = QByteArray::number(all[0]["createdAt"].get<int>());
    backend.Ask("POST", QStringLiteral("/notifications/read"), player.token, "timestamp=" + time);
    EXPECT_EQ(unread(), 1);
    const QByteArray gone = "notificationId=" + QByteArray::fromStdString(all[1]["id"]);
    EXPECT_EQ(backend.Ask("DELETE", QStringLiteral("/notifications"), player.token, gone).status, 200);
    EXPECT_EQ(backend.Ask("DELETE", QStringLiteral("/notifications"), player.token, gone).status, 404);
    EXPECT_EQ(Get(backend, player, "/notifications").size(), 1);
}

TEST(Features, ReplaceAForgottenPassword)
{
    TestBackend backend;
    const auto post = [&](const char* path, const QByteArray& body) {
        return backend.Ask("POST", QString::fromLatin1(path), {}, body);
    };
    const auto mailedToken = [&] {
        post("/auth/forgottenPassword", "email=Ann%40example.org");
        const auto mail = Base::ParseJson(post("/standin/mail", R"({"to":"ann@example.org"})").body);
        return QByteArray::fromStdString(mail.Get()["token"]);
    };
    EXPECT_EQ(post("/auth/forgottenPassword", "email=ann%40example.org").status, 404);
    EXPECT_EQ(post("/auth/register/email", "email=ann%40example.org&password=old-secret").status, 200);
    const QByteArray change = "token=" + mailedToken() + "&password=new-secret";
    EXPECT_EQ(post("/auth/forgottenPassword", "token=guessed&password=new-secret").status, 404);
    EXPECT_EQ(post("/auth/forgottenPassword", change).status, 200);
    EXPECT_EQ(post("/auth/forgottenPassword", change).status, 404);
    EXPECT_EQ(post("/auth/login/email", "email=ann%40example.org&password=old-secret").status, 400);
    EXPECT_EQ(post("/auth/login/email", "email=ann%40example.org&password=new-secret").status, 200);
    const QByteArray late = "token=" + mailedToken() + "&password=x";
    backend.clock->Advance(61min);
    EXPECT_EQ(post("/auth/forgottenPassword", late).status, 404);
}

TEST(Features, ShowThePlayersPhotographs)
{
    const QTemporaryDir folder;
    QByteArray photograph;
    QBuffer buffer(&photograph);
    QImage image(8, 8, QImage::Format_RGB32);
    image.fill(Qt::red);
    image.save(&buffer, "JPEG");
    const auto upload = [](TestBackend& backend, const TestPlayer& player, const QByteArray& data) {
        return backend.Ask("POST", QStringLiteral("/users/profile/update/avatar"), player.token,
                           R"({"image":"data:image/jpeg;base64,)" + data + "\"}");
    };
    QString path;
    {
        TestBackend backend(1, folder.path());
        const TestPlayer player(backend);
        EXPECT_EQ(upload(backend, player, "bm8gcGljdHVyZQ==").status, 400);
        const Base::JsonValue answer = Base::ParseJson(upload(backend, player, photograph.toBase64()).body);
        path = QStringLiteral("/content/") + QString::fromStdString(answer.Get()["avatar"]);
        EXPECT_EQ(backend.backend.accounts.Find(player.id)->profile.avatar, path.section(u'/', 2));
        EXPECT_EQ(backend.Ask("GET", path).body, photograph);
    }
    TestBackend later(1, folder.path());
    EXPECT_EQ(later.Ask("GET", path).body, photograph);

    // Who has chosen another portrait can choose the first one again.
    const TestPlayer player(later);
    const QString gallery = QStringLiteral("/social/gallery/");
    const QByteArray body = R"({"image":"data:image/jpeg;base64,)" + photograph.toBase64() + "\"}";
    later.Ask("POST", gallery + QStringLiteral("photo/upload"), player.token, body);
    const auto photo = [&] {
        return Base::ParseJson(later.Ask("GET", gallery + player.id + QStringLiteral("/list"), player.token).body)
            .Get()["photos"][0];
    };
    const QString id = QString::fromStdString(photo()["id"]);
    later.Ask("POST", gallery + QStringLiteral("photo/avatar/") + id, player.token);
    EXPECT_EQ(photo()["isAvatar"], true);
    upload(later, player, photograph.toBase64());
    EXPECT_EQ(photo()["isAvatar"], false);
    EXPECT_EQ(later.Ask("GET", QStringLiteral("/content/avatars/..")).contentType, "image/png");
}

TEST(Features, LetPlayersTalkAtTheTable)
{
    TestBackend backend;
    TestPlayer ann(backend);
    TestPlayer bob(backend);
    for (TestPlayer* player : {&ann, &bob})
        player->Search(4);
    backend.clock->Advance(10s);
    ASSERT_EQ(ann.room, bob.room);
    ann.Ask(ann.room, QStringLiteral("clmsg.in"),
            {{"userId", bob.id.toStdString()}, {"id", "MESSAGE_1"}, {"type", "text"}, {"payload", "Hello!"}});
    for (const TestPlayer* player : {&ann, &bob}) {
        const Base::JsonValue message = player->Last(QStringLiteral("clmsg.out"));
        ASSERT_FALSE(message.IsNull());
        EXPECT_EQ(message.Get()["userId"], ann.id.toStdString());  // nobody speaks in another's name
        EXPECT_EQ(message.Get()["payload"], "Hello!");
    }
}

}  // namespace Norvane::Tests
