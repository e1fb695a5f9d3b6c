#pragma once

#include "base/task/Cancellation.h"
#include "base/task/Task.h"
#include "base/tween/Ease.h"

#include <QString>

#include <functional>
#include <memory>

namespace Norvane::Base {

class Tween;
class Tweens;

/// Ends when the tween has finished, was killed, or when the token kills it (after jumping to its end, if `complete`).
/// Looks once a frame. Fails with TweenNullReferenceException when there is no tween.
Task<> AsyncWaitForCompletion(Tween tween, CancellationToken token = {}, bool complete = false);

enum class LoopType {
    Restart,  ///< every loop begins again at the start
    Yoyo,     ///< every other loop runs backwards
};

constexpr int endless = -1;

namespace Detail {

/// What moves: `begin` is called once, before the first `apply`, which gets the eased progress.
struct Motion {
    std::function<void()> begin;
    std::function<void(double progress)> apply;
};

class TweenCore;

}  // namespace Detail

/// A handle on one running change; copies share it. It plays from the next frame on unless paused, and is gone
/// ("inactive") once it has ended or was killed. A default handle is no tween at all.
class Tween {
public:
    Tween() = default;
    explicit Tween(std::shared_ptr<Detail::TweenCore> core) : core_(std::move(core)) {}

    Tween& SetEase(Ease ease);
    Tween& SetDelay(double seconds);
    Tween& SetLoops(int count, LoopType type = LoopType::Restart);
    /// Names under which `Tweens` finds it again.
    Tween& SetId(const QString& id);
    Tween& SetTarget(const void* target);
    /// Kills it when the owner is gone.
    Tween& BindTo(const Owner& owner);

    Tween& OnStart(std::function<void()> callback);
    Tween& OnComplete(std::function<void()> callback);

    void Play() const;
    void Pause() const;
    /// Jumps to the end and ends there. A sequence's own callbacks on the way run only when asked for.
    void Complete(bool withInnerCallbacks = false) const;
    void Kill(bool complete = false) const;

    bool IsActive() const;
    bool IsComplete() const;
    /// One loop's length.
    double Duration() const;

    explicit operator bool() const { return core_ != nullptr; }

private:
    friend class Sequence;
    friend class Tweens;
    friend Task<> AsyncWaitForCompletion(Tween tween, CancellationToken token, bool complete);

    std::shared_ptr<Detail::TweenCore> core_;
};

/// Tweens, waits and callbacks on one time line.
class Sequence : public Tween {
public:
    using Tween::Tween;

    Sequence& Append(const Tween& tween);
    /// Beside the tween that was added last.
    Sequence& Join(const Tween& tween);
    Sequence& Insert(double at, const Tween& tween);
    Sequence& AppendInterval(double seconds);
    Sequence& AppendCallback(std::function<void()> callback);
    Sequence& InsertCallback(double at, std::function<void()> callback);
};

class TweenNullReferenceException : public ApplicationException {
public:
    using ApplicationException::ApplicationException;
};

}  // namespace Norvane::Base
