#pragma once

#include "base/task/Task.h"
#include "base/time/Clock.h"

#include <functional>

namespace Norvane::Application::Utils {

/// Asks the server for what may change meanwhile. An answer that was overtaken may or may not know of the change: it is
/// never taken, but asked for again.
class LastWord : public Base::Owner {
public:
    explicit LastWord(std::shared_ptr<Base::Clock> clock) : clock_(std::move(clock)) {}
    ~LastWord() { EndLife(); }

    /// To be told of every change, and whenever one may have been missed.
    void OnChange() { ++changes_; }

    /// `request` sends a request and gives the task of its answer.
    template <class Request>
    std::invoke_result_t<Request&> Ask(Request request)
    {
        for (int attempt = 1;; ++attempt) {
            const int known = changes_;
            auto answer = co_await request();
            if (known == changes_)
                co_return answer;
            if (attempt % attemptsAtOnce == 0)
                co_await clock_->Delay(pause);
        }
    }

    /// After a lost connection, in which changes were missed: loads until the server answers. `load` uses Ask, so that
    /// one which is under way takes no answer from before.
    Base::Task<> Renew(std::function<Base::Task<>()> load);

private:
    static constexpr int attemptsAtOnce = 3;
    static constexpr Base::Milliseconds pause{5000};

    std::shared_ptr<Base::Clock> clock_;
    int changes_ = 0;
    bool isRenewing_ = false;
};

}  // namespace Norvane::Application::Utils
