#pragma once

#include "base/time/Clock.h"

#include <QPointF>

#include <cmath>
#include <deque>

namespace Norvane::UI::Widgets {

/// Where a finger has been in the last moments, and how fast it was when it left.
class Swipe {
public:
    static constexpr double speedKeptPerSecond = 0.135;
    static constexpr double slowest = 20;  ///< units per second

    void Clear() { samples_.clear(); }
    bool IsEmpty() const { return samples_.empty(); }

    void Add(Base::Milliseconds now, const QPointF& position)
    {
        samples_.push_back({now, position});
        Forget(now);
    }

    /// In units per second.
    QPointF Velocity(Base::Milliseconds now, const QPointF& position)
    {
        Forget(now);
        if (samples_.empty() || samples_.front().time == now)
            return {};
        const double seconds = std::chrono::duration<double>(now - samples_.front().time).count();
        return (position - samples_.front().position) / seconds;
    }

    /// What is left of a speed some time later.
    static double Slowed(double velocity, double seconds)
    {
        const double left = velocity * std::pow(speedKeptPerSecond, seconds);
        return std::abs(left) < slowest ? 0 : left;
    }

private:
    static constexpr Base::Milliseconds memory{80};

    struct Sample {
        Base::Milliseconds time;
        QPointF position;
    };

    void Forget(Base::Milliseconds now)
    {
        while (!samples_.empty() && samples_.front().time < now - memory)
            samples_.pop_front();
    }

    std::deque<Sample> samples_;
};

}  // namespace Norvane::UI::Widgets
