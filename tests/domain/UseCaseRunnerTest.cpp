/*
 * Checks that a use case runs to its end after the screen that asked for it is gone. The shop
 * starts a purchase through the runner and is destroyed while the answer is pending. The test then
 * answers with success or failure, and looks at the runner, the use case and the user data.
 */
#include "domain/core/UseCaseRunner.h"

#include "domain/core/IUseCase.h"
#include "domain/users/FakeCurrentUserDataRepository.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Core {
namespace {

struct BuyProduct : IUseCase<QString> {
    Base::Task<> Execute(QString command) override
    {
        asked << command;
        // Stays pending until the test completes the source, which holds the purchase under way.
        return answer.GetTask();
    }
    QStringList asked;
    Base::TaskCompletionSource<> answer;
};

struct Shop : Base::Owner {
    // Ends the owner's life before the object goes, so that the waiting Buy does not continue and
    // touch the counter.
    ~Shop() { EndLife(); }
    Base::Task<> Buy(std::shared_ptr<UseCaseRunner> runner, std::shared_ptr<BuyProduct> buy, int* told)
    {
        co_await runner->Run(buy, QStringLiteral("chips"));
        ++*told;
    }
};

TEST(UseCaseRunner, CarriesOutWhatAClosedScreenHasAskedFor)
{
    const auto user = std::make_shared<Users::FakeCurrentUserDataRepository>();
    const auto runner = std::make_shared<UseCaseRunner>(user);
    for (const bool isAnswered : {true, false}) {
        auto buy = std::make_shared<BuyProduct>();
        const std::weak_ptr<BuyProduct> running = buy;
        // Copied because buy is moved away below; the copy completes the same task.
        const auto answer = buy->answer;
        int told = 0;
        auto shop = std::make_unique<Shop>();
        shop->Buy(runner, std::move(buy), &told).Forget();
        shop.reset();
        // The test keeps only a weak pointer, so the running purchase itself must keep the use
        // case alive.
        EXPECT_FALSE(running.expired());
        EXPECT_TRUE(runner->IsUnderWay<BuyProduct>());
        if (isAnswered)
            answer.TrySetResult();
        else
            answer.TrySetException(Base::ConnectionException(QStringLiteral("no answer")));
        EXPECT_FALSE(runner->IsUnderWay<BuyProduct>());
        EXPECT_TRUE(running.expired());
        EXPECT_EQ(told, 0);
        // After a failed connection the outcome is unknown, so the user's data is fetched once
        // again.
        EXPECT_EQ(user->fetches, isAnswered ? 0 : 1) << "it may have arrived all the same";
    }
}

}  // namespace
}  // namespace Norvane::Domain::Core
