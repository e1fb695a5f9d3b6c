/*
 * Checks that the wallet shown to the player agrees with the bank, although changes arrive both as
 * events and inside whole balances. Purse keeps the bank's true balance next to the wallet and
 * collects the requests that the wallet makes by itself, so a test decides when and how each is
 * answered. The first test goes through the rules one by one with exact times; the second mixes
 * random delays and compares only the end result.
 */
#include "application/users/CurrentUserWallet.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/random/Random.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Users {

using Domain::Profile::Wallet;
using namespace std::chrono_literals;

namespace {

/// A player and his bank, whose events and answers each take their own time.
struct Purse {
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    Wallet bank{1000, 10};
    std::vector<Base::TaskCompletionSource<CurrentUserWallet::Balance>> answers;
    // Each request adds an unanswered source to the list. The lambda holds this, so a Purse must
    // stay where it was made.
    CurrentUserWallet wallet{clock, [this] {
                                 answers.emplace_back();
                                 return answers.back().GetTask();
                             }};

    // Starts with a known balance of 1000 chips, through the same pair of calls as any other
    // answer.
    Purse() { wallet.TakeAnswer(bank, wallet.BeginRequest()); }
    int Chips() const { return wallet.Current().Value()->chips; }
};

}  // namespace

TEST(CurrentUserWallet, AsksAgainOnlyWhereAChangeMayHaveCountedTwiceOrNotAtAll)
{
    Purse purse;
    purse.clock->Advance(45s);
    // The last balance was asked for 45 s ago, too long for it to have included this change. It is
    // simply added: 1000 + 100.
    purse.wallet.Add({.chips = 100});
    purse.clock->Advance(1min);
    EXPECT_EQ(purse.Chips(), 1100);
    EXPECT_EQ(purse.answers.size(), 0u) << "no answer can have held it";

    purse.wallet.TakeAnswer({1300, 10}, purse.wallet.BeginRequest());
    purse.clock->Advance(44s);
    // After only 44 s the balance of 1300 may already hold this change, so the wallet must ask. It
    // waits until 1 s has passed without another event: the second one restarts the wait, and the
    // request leaves 900 + 100 ms after it.
    purse.wallet.Add({.chips = 150});
    purse.clock->Advance(900ms);
    purse.wallet.Add({.chips = 50});
    purse.clock->Advance(900ms);
    EXPECT_EQ(purse.answers.size(), 0u) << "more may come";
    purse.clock->Advance(100ms);
    ASSERT_EQ(purse.answers.size(), 1u);
    // A failed request is repeated after 5 s.
    purse.answers[0].TrySetException(Base::ConnectionException(QStringLiteral("no line")));
    purse.clock->Advance(5s);
    ASSERT_EQ(purse.answers.size(), 2u);

    // This request began after the one still pending, so its 1300 stands and the older answer of
    // 1200 is ignored when it comes.
    const auto later = purse.wallet.BeginRequest();
    purse.wallet.TakeAnswer({1300, 10}, later);
    purse.answers[1].TrySetResult(Wallet{1200, 10});
    EXPECT_EQ(purse.Chips(), 1300) << "who has asked later knows more";

    purse.clock->Advance(1min);
    const auto overtaken = purse.wallet.BeginRequest();
    // The change falls between request and answer, so nobody can tell whether 1300 includes it.
    // One more request settles it at 1000, and the quiet minute brings no other.
    purse.wallet.Add({.chips = -300});
    purse.wallet.TakeAnswer({1300, 10}, overtaken);
    purse.clock->Advance(1s);
    ASSERT_EQ(purse.answers.size(), 3u);
    purse.answers[2].TrySetResult(Wallet{1000, 10});
    purse.clock->Advance(1min);
    EXPECT_EQ(purse.Chips(), 1000);
    EXPECT_EQ(purse.answers.size(), 3u);
}

TEST(CurrentUserWallet, HoldsWhatTheBankDoesHoweverLongEventsAndAnswersTake)
{
    for (quint32 seed = 0; seed < 300; ++seed) {
        Purse purse;
        Base::Random random(seed);
        // Even seeds have quick events, odd ones have events that may take up to 20 s and be
        // overtaken by several answers.
        const int slowestEvent = seed % 2 == 0 ? 500 : 20000;
        std::vector<Base::Disposable> ways;
        const auto after = [&](int longest, std::function<void()> arrive) {
            ways.push_back(purse.clock->After(Base::Milliseconds(random.Next(longest)), std::move(arrive)));
        };
        std::size_t answered = 0;
        // Gives each new request a way there and a way back. The balance is read between the two,
        // when the request reaches the bank, so changes may happen on either side of it. The
        // source is copied, since the list may move its elements as it grows.
        const auto answer = [&] {
            for (; answered < purse.answers.size(); ++answered) {
                after(5000, [&, source = purse.answers[answered]] {
                    after(5000, [source, balance = purse.bank] { source.TrySetResult(balance); });
                });
            }
        };
        for (int second = 0; second < 300; ++second) {
            // Changes and outside requests stop after 60 s; the other 240 s let everything under
            // way arrive and the wallet ask again.
            const bool isBusy = second < 60;
            if (isBusy && random.Next(4) == 0) {
                const Wallet change{random.Next(-500, 500), random.Next(-5, 5)};
                // The bank changes at once, while the wallet hears of it only when the event
                // arrives.
                purse.bank = {purse.bank.chips + change.chips, purse.bank.skippies + change.skippies};
                after(slowestEvent, [&purse, change] { purse.wallet.Add(change); });
            }
            if (isBusy && random.Next(10) == 0) {
                const auto request = purse.wallet.BeginRequest();
                after(5000, [&, request] {
                    after(5000, [&purse, request, balance = purse.bank] { purse.wallet.TakeAnswer(balance, request); });
                });
            }
            answer();
            purse.clock->Advance(1s);
        }
        ASSERT_EQ(purse.wallet.Current().Value(), purse.bank) << seed;
    }
}

}  // namespace Norvane::Application::Users
