#pragma once

#include "domain/utils/ServerAlarm.h"

namespace Norvane::Application::Bonuses {

/// Asks the server for something anew when its time is over, and again after 1, 2, 4 ... minutes for as long as the
/// answer still tells the old time, or does not come.
class Renewal {
public:
    Renewal(std::shared_ptr<Domain::Utils::TimeService> time, std::function<void()> ask)
        : time_(std::move(time)), alarm_(time_), ask_(std::move(ask))
    {
    }

    /// Unix seconds; 0 for never.
    void At(qint64 when)
    {
        if (when == std::exchange(when_, when))
            return;
        minutes_ = 1;
        if (when > 0)
            alarm_.Set(when, [this] { Ask(); });
        else
            alarm_.Stop();
    }

    /// Somebody looks at it: what is out of date is asked for at once.
    void Hurry()
    {
        if (when_ <= 0 || when_ > time_->GetServerTimeS())
            return;
        minutes_ = 1;
        Ask();
    }

private:
    void Ask()
    {
        alarm_.Set(time_->GetServerTimeS() + minutes_ * 60, [this] { Ask(); });
        minutes_ = std::min(minutes_ * 2, 60);
        ask_();
    }

    std::shared_ptr<Domain::Utils::TimeService> time_;
    Domain::Utils::ServerAlarm alarm_;
    std::function<void()> ask_;
    qint64 when_ = 0;
    int minutes_ = 1;
};

}  // namespace Norvane::Application::Bonuses
