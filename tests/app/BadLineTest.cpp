// A week of bonuses on a bad line.

#include "app/LobbyEvening.h"
#include "domain/bonuses/ClaimRegAdventBonusUseCase.h"
#include "domain/bonuses/ClaimSocialProgressiveBonusUseCase.h"
#include "domain/bonuses/IRegAdventBonusRepository.h"
#include "domain/bonuses/ISocialProgressiveBonusRepository.h"
#include "domain/core/UseCaseRunner.h"

#include <gtest/gtest.h>

namespace Norvane::App {

using namespace Domain::Bonuses;
using Domain::Generic::Reward::ItemType;
using Standin::TroubleRule;

namespace {

// The dice are one generator with a fixed seed, so a run repeats itself as long as the draws keep
// their order. A new call of Next anywhere shifts the draws after it.
struct BadLine : LobbyEvening {
    BadLine() : LobbyEvening({.welcomesPlayers = true}) {}

    SocialProgressiveBonus Trail()
    {
        return *game.Get<ISocialProgressiveBonusRepository>()->GetSocialProgressiveBonus().Latest();
    }
    RegAdventBonusModel Calendar()
    {
        const auto calendar = game.Get<IRegAdventBonusRepository>()->GetRegAdventBonus(false).Latest();
        return calendar->model.value_or(RegAdventBonusModel());
    }
    // Only the device clock jumps by the span. Five seconds are then played for the game to
    // notice, sometimes with the socket cut first.
    void Sleep(std::chrono::seconds span)
    {
        clock->SetDeviceTimeMs(clock->DeviceTimeMs() + std::chrono::duration_cast<Base::Milliseconds>(span).count());
        if (chance.Next(2) == 0)
            backend.sockets.Cut({});
        Wait(5s);
    }
    /// The request or its answer may come late, twice or never, or be refused, and the line may break behind it.
    template <class Claim>
    void Try(const Claim& claim)
    {
        TroubleRule trouble;
        trouble.what =
            chance.Next(2) == 0 ? QStringLiteral("POST /bonus/*") : QStringLiteral("answer to POST /bonus/*");
        // The rule is drawn in full even when it is not added below, so the number of draws per
        // try stays the same.
        trouble.kind = std::array{TroubleRule::Kind::Delay, TroubleRule::Kind::Drop, TroubleRule::Kind::Repeat,
                                  TroubleRule::Kind::Refuse}[static_cast<std::size_t>(chance.Next(4))];
        trouble.status = 503;
        if (chance.Next(3) == 0)
            backend.trouble.Add(trouble);
        // The claim is under way before the socket may be cut, so the cut can fall between request
        // and answer.
        const auto answer = claim();
        if (chance.Next(4) == 0)
            backend.sockets.Cut({});
        // A failed claim counts as ended too; the caller's loop looks at the state and tries
        // again.
        EXPECT_TRUE(Ends(answer, 10min));
        backend.trouble.Clear();
        Wait(2s);
    }

    Base::Random chance{7};
};

}  // namespace

TEST(Bonuses, AddUpOverAWeekOnABadLine)
{
    BadLine evening;
    ASSERT_TRUE(evening.isAtHome);
    const auto runner = evening.game.Get<Domain::Core::UseCaseRunner>();
    // The step is read anew for each claim: after a lost answer the trail may already have moved
    // on.
    const auto takeCoin = [&] {
        return runner->Run(evening.game.Get<ClaimSocialProgressiveBonusUseCase>(),
                           SocialProgressiveBonusCommand{evening.Trail().currentProgress + 1});
    };
    const auto openDay = [&] { return runner->Run(evening.game.Get<ClaimRegAdventBonusUseCase>()); };

    // Calendar gifts are summed once for the whole week, before the first claim; the coins of the
    // trail are added day by day below.
    int expected = evening.account->wallet.chips;
    for (const auto& day : evening.Calendar().rewardConfig) {
        for (const RegAdventBonusItem& gift : day.items)
            expected += gift.type == ItemType::ChipPack ? gift.amount.value_or(0) : 0;
    }
    for (int day = 0; day < 7; ++day) {
        for (const auto& coin : evening.Trail().rewards)
            expected += coin.GetAmount();
        for (int tries = 0; tries < 30 && evening.Calendar().isReady; ++tries)
            evening.Try(openDay);
        for (int tries = 0; tries < 30 && !evening.Trail().IsAllClaimed(); ++tries) {
            evening.Try(takeCoin);
            // Thirty tries of 31 minutes make 15.5 hours of device time at most.
            evening.Sleep(std::chrono::minutes(31));
        }
        ASSERT_TRUE(evening.Trail().IsAllClaimed()) << "on day " << day;
        const qint64 now = evening.clock->DeviceTimeMs() / 1000;
        // The tries may have run past the reset already. The difference is then negative and
        // counts as zero.
        evening.Sleep(std::chrono::seconds(std::max<qint64>(0, evening.Trail().resetAt - now)));
        ASSERT_FALSE(evening.Trail().IsAllClaimed()) << "after day " << day;
    }
    EXPECT_EQ(evening.Calendar().daysCollected, evening.Calendar().totalDays);
    EXPECT_EQ(evening.account->wallet.chips, expected);
    EXPECT_EQ(evening.Chips(), expected);
}

}  // namespace Norvane::App
