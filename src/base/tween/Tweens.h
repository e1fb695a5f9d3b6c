#pragma once

#include "base/time/Clock.h"
#include "base/tween/Tween.h"

#include <cmath>
#include <type_traits>
#include <vector>

namespace Norvane::Base {

/// How values of a type mix. Specialise it for types without plain arithmetic.
template <class T>
struct Interpolation {
    static T At(const T& from, const T& to, double progress)
    {
        if constexpr (std::is_integral_v<T>)
            return static_cast<T>(std::llround(static_cast<double>(from) + static_cast<double>(to - from) * progress));
        else if constexpr (std::is_floating_point_v<T>)
            return static_cast<T>(from + (to - from) * progress);
        else
            return from + (to - from) * static_cast<float>(progress);
    }
};

/// Makes tweens and moves them, once a frame of the injected clock, in the order they were made.
class Tweens {
public:
    explicit Tweens(std::shared_ptr<Clock> clock);
    Tweens(const Tweens&) = delete;
    Tweens& operator=(const Tweens&) = delete;
    ~Tweens();

    /// Changes a value from what it is when the tween starts to the end value.
    template <class Get, class Set>
    Tween To(Get get, Set set, std::decay_t<std::invoke_result_t<Get&>> end, double seconds)
    {
        using T = decltype(end);
        const auto start = std::make_shared<T>(end);
        return Add({[start, get = std::move(get)]() mutable { *start = get(); },
                    [start, set = std::move(set), end](double progress) mutable {
                        set(Interpolation<T>::At(*start, end, progress));
                    }},
                   seconds);
    }

    /// Changes a value between two given ones, whatever it was.
    template <class T, class Set>
    Tween FromTo(Set set, T from, T to, double seconds)
    {
        return To([from] { return from; }, std::move(set), to, seconds);
    }

    Sequence NewSequence();

    /// A tween that has already ended, where some tween must be held.
    Tween CompletedTween();

    int KillById(const QString& id, bool complete = false);
    int KillByTarget(const void* target, bool complete = false);

    const std::shared_ptr<Clock>& GetClock() const { return clock_; }

private:
    friend class Detail::TweenCore;

    Tween Add(Detail::Motion motion, double seconds);
    void Register(const std::shared_ptr<Detail::TweenCore>& core);
    void Update(double seconds);
    template <class Matches>
    int KillWhere(Matches matches, bool complete);

    std::shared_ptr<Clock> clock_;
    std::vector<std::shared_ptr<Detail::TweenCore>> running_;
    Disposable frames_;
};

}  // namespace Norvane::Base
