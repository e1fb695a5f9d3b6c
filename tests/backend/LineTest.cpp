// The client's own line to the backend, over real sockets: from the sign-in to the end of a match.

#include "application/TestSession.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/config/HttpConfigRepository.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/localization/LocalizationRepository.h"
#include "application/socketservice/SocketService.h"
#include "backend/TestPlayer.h"
#include "domain/utils/TimeService.h"
#include "rooms/GamesPlayFixture.h"
#include "support/Await.h"

#include <gtest/gtest.h>

#include <QMessageAuthenticationCode>

namespace Norvane::Tests {

using Application::BestHttp::BestHttpRepository;
using Domain::GameSetup::Table::ETableState;

namespace {

struct Registration {
    struct Account {
        QString token;
        NORVANE_RECORD(Account, token)
    };
    Account token;
    NORVANE_RECORD(Registration, token)
};

struct CurrentUser {
    struct User {
        QString id;
        NORVANE_RECORD(User, id)
    };
    User profile;
    NORVANE_RECORD(CurrentUser, profile)
};

QString Sign(const BestHttpRepository::Fields& sortedFields)
{
    QString text;
    for (const auto& [name, value] : sortedFields)
        text += QStringLiteral("%1::%2::%3::").arg(text.count(QStringLiteral("::")) / 3).arg(name, value);
    text += QStringLiteral("development");
    return QString::fromLatin1(
        QMessageAuthenticationCode::hash(text.toUtf8(), "development", QCryptographicHash::Sha256).toHex());
}

}  // namespace

TEST(Line, CarriesAWholeMatchAndKeepsItsSecrets)
{
    const Base::LogCapture log;
    TestBackend backend;
    backend.backend.Listen(0);
    const auto config = ConfigFor(backend.backend.Address());
    const auto session = std::make_shared<TestSession>();
    const auto http = std::make_shared<BestHttpRepository>(
        config, session, std::make_shared<Application::Exceptions::ApplicationExceptionFactory>(),
        std::make_shared<Application::Exceptions::DomainExceptionFactory>(),
        std::make_shared<Domain::Utils::TimeService>(backend.clock));
    const auto settings = std::make_shared<Application::Config::HttpConfigRepository>(http);
    Application::Localization::LocalizationRepository texts(http, settings);

    const QString device = QStringLiteral("the-only-key-of-a-guest");
    BestHttpRepository::Fields form{
        {QStringLiteral("affiliateId"), {}},  {QStringLiteral("avatar"), QStringLiteral("default-avatar-01.png")},
        {QStringLiteral("ctoken"), {}},       {QStringLiteral("lang"), QStringLiteral("fr")},
        {QStringLiteral("mobileId"), device}, {QStringLiteral("referralId"), {}}};
    const QString signature = Sign(form);
    const auto registered = Await(http->Post<Registration>(QStringLiteral("/auth/register/mobile"),
                                                           {{QStringLiteral("vnk-sig"), signature}}, form));
    const QString token = registered.token.token;
    ASSERT_FALSE(token.isEmpty());
    session->StartSession({{token}, {}});
    const QString password = QStringLiteral("correct-horse");
    const BestHttpRepository::Fields other{{QStringLiteral("email"), QStringLiteral("ann@example.org")},
                                           {QStringLiteral("password"), password}};
    Await(http->Post(QStringLiteral("/auth/register/email"), {}, other));
    Await(http->Post(QStringLiteral("/auth/login/email"), {}, other));
    const QString id = Await(http->Get<CurrentUser>(QStringLiteral("/users/me"))).profile.id;
    Await(http->Post(QStringLiteral("/tutorials/complete/firstTrainingTutorial")));  // which brings his first coins
    Await(settings->GetConfig({}));
    EXPECT_TRUE(Await(texts.GetLocalizations({QStringLiteral("fr"), {}})).value.Get()["BUTTON"]["PLAY"].is_string());

    const auto line = std::make_shared<Application::SocketService::SocketService>(config, session, backend.clock);
    Player player(backend.clock, line, id, settings->Content());
    Await(line->CreateNamespace(QStringLiteral("/"), 0, true)->Initialized());
    const auto games = line->CreateNamespace(backend.backend.configuration.GameId(), 0, true);
    for (const Base::JsonValue& nonsense : {Base::ToJson(5), Base::ToJson(QStringLiteral("x")), Base::ParseJson("[]")})
        EXPECT_EQ(Await(games->Rpc(QStringLiteral("rsrch"), {nonsense}, {})).Get()["status"], "eGeneric");
    const auto comesTo = [&](ETableState state) {
        for (int step = 0; step < 10000; ++step) {
            if (player.Room() && player.Room()->CurrentTable() && player.Room()->CurrentTable()->IsInState(state))
                return true;
            backend.clock->Advance(Base::Milliseconds(100));
            Await(games->Rpc(QStringLiteral("getst"), {}, {}));  // comes after all that the server has said so far
        }
        return false;
    };
    Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs search;
    search.poolId = QStringLiteral("domino:beginners:bo1");
    search.customPool.emplace();
    player.service->FindRoom(search, {}).Forget();
    ASSERT_TRUE(comesTo(ETableState::Gameplay));
    ASSERT_TRUE(comesTo(ETableState::Ended));
    EXPECT_GT(player.heard, 10);
    player.service->Dispose();
    line->Dispose();

    for (const QString& secret : {device, token, signature, password})
        EXPECT_FALSE(log.Contains(secret));
}

}  // namespace Norvane::Tests
