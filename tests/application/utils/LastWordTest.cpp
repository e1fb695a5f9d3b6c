/*
 * Checks that LastWord hands out only an answer that no change has overtaken, and that it keeps
 * asking through failures. Conversation stands for the server: each request becomes an open source
 * in a list, and the test answers the newest. OnChange makes the pending answer outdated, so the
 * next one causes another request instead of a result.
 */
#include "application/utils/LastWord.h"

#include "base/exceptions/ConnectionExceptions.h"
#include "base/time/ManualClock.h"

#include <gtest/gtest.h>

namespace Norvane::Application::Utils {

using namespace std::chrono_literals;

namespace {

struct Conversation {
    std::shared_ptr<Base::ManualClock> clock = std::make_shared<Base::ManualClock>();
    std::vector<Base::TaskCompletionSource<int>> requests;
    LastWord lastWord{clock};

    Base::Task<int> Ask()
    {
        return lastWord.Ask([this] {
            requests.emplace_back();
            return requests.back().GetTask();
        });
    }
    // Works on a copy of the list: the answer may at once cause a new request, which adds to the
    // original and could move the source while it is still in use.
    void Answer(int answer) { std::vector(requests).back().TrySetResult(answer); }
};

}  // namespace

TEST(LastWord, TakesNoAnswerThatWasOvertaken)
{
    Conversation server;
    const Base::Task<int> answer = server.Ask();
    for (int overtaken = 1; overtaken <= 7; ++overtaken) {
        server.lastWord.OnChange();
        server.Answer(overtaken);
        EXPECT_FALSE(answer.IsCompleted());
        const std::size_t asked = server.requests.size();
        // After answers 3 and 6 the next request waits 5 s; after the others it has already left.
        // With the first request that makes 1 + 7 = 8.
        if (overtaken % 3 == 0) {  // a lively evening must not send a storm of requests
            server.clock->Advance(4999ms);
            EXPECT_EQ(server.requests.size(), asked);
            server.clock->Advance(1ms);
            EXPECT_EQ(server.requests.size(), asked + 1);
        }
    }
    server.Answer(8);
    EXPECT_EQ(answer.Result(), 8);
    EXPECT_EQ(server.requests.size(), 8u);
}

TEST(LastWord, IsAskedForUntilTheServerAnswers)
{
    Conversation server;
    std::vector<int> heard;
    // The inner lambda captures nothing and takes both objects as parameters. It is gone once
    // called, while the coroutine lives on and would lose its captures.
    const auto load = [&] {
        return Base::Task<>([](auto& conversation, auto& answers) -> Base::Task<> {
            answers.push_back(co_await conversation.Ask());
        }(server, heard));
    };
    server.lastWord.Renew(load).Forget();
    server.requests.back().TrySetException(Base::ConnectionException(QStringLiteral("no line")));
    server.clock->Advance(5s);
    ASSERT_EQ(server.requests.size(), 2u);
    // Request 2 is still out, so this makes its answer 1 outdated and request 3 follows. Both
    // renewals end with that one answer, hence a single entry in heard.
    server.lastWord.Renew(load).Forget();  // the line has broken again
    server.Answer(1);
    EXPECT_TRUE(heard.empty());
    server.Answer(2);
    server.clock->Advance(1h);
    EXPECT_EQ(heard, std::vector{2});
    EXPECT_EQ(server.requests.size(), 3u);
}

}  // namespace Norvane::Application::Utils
