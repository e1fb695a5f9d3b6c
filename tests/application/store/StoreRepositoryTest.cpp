/*
 * Runs StoreRepository against a local canned HTTP server to check which replies count as a sold
 * order. The repository, the HTTP layer and the purchase list are real, while the server's answers
 * are queued by the test. Each answer has to be queued before the request that is to take it.
 */
#include "application/store/StoreRepository.h"

#include "application/TestSession.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/besthttp/CannedServer.h"
#include "application/exceptions/ExceptionFactories.h"
#include "base/exceptions/ConnectionExceptions.h"
#include "base/time/ManualClock.h"
#include "domain/users/FakeCurrentUserDataRepository.h"
#include "support/Await.h"
#include "support/NoFiles.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Store {

TEST(StoreRepository, TakesAnAcceptedOrderForSoldWhateverTheReceiptLooksLike)
{
    Tests::CannedServer server;
    const auto time = std::make_shared<Domain::Utils::TimeService>(std::make_shared<Base::ManualClock>());
    const auto http = std::make_shared<BestHttp::BestHttpRepository>(
        Tests::ConfigFor(server.Address()), std::make_shared<Tests::TestSession>(),
        std::make_shared<Exceptions::ApplicationExceptionFactory>(),
        std::make_shared<Exceptions::DomainExceptionFactory>(), time);
    server.Answer("200 OK", "{}");  // it reads the catalogue by itself
    const auto user = std::make_shared<Domain::Users::FakeCurrentUserDataRepository>();
    const auto purchases = std::make_shared<Domain::PersistentData::PurchasesPersistentRepository>(
        std::make_shared<Tests::NoFiles>(), user);
    StoreRepository store(http, user, time, purchases);
    // Waits until the catalogue request is over, or it could take the answer meant for the first
    // order.
    Tests::Await([&http] { return !http->IsSending(); });

    // The product has an unexpected shape, yet the order was accepted, so no error may reach the
    // buyer.
    server.Answer("200 OK", R"({"transactionId": "t1", "product": {"item": {"type": "dragon"}}})");
    EXPECT_NO_THROW(Tests::Await(store.VnkChips({})));
    // Status 200 alone proves nothing: a network's login page also answers so, and must count as a
    // failed connection.
    server.Answer("200 OK", "<html>Welcome to the Grand Hotel!</html>");
    EXPECT_THROW(Tests::Await(store.VnkChips({})), Base::ConnectionException);

    // The same transaction is reported twice but must be listed once.
    for (int order = 0; order < 2; ++order) {
        server.Answer("200 OK", R"({"transactionId": "t2"})");
        Tests::Await(store.VnkChips({}));
    }
    EXPECT_EQ(purchases->Data().Completed.Value(), std::vector<QString>{QStringLiteral("t2")});
}

}  // namespace Norvane::Application::Store
