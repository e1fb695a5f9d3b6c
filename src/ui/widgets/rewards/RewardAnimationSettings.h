#pragma once

#include "ui/core/Canvas.h"

#include <QPointer>

#include <functional>

namespace Norvane::UI::Widgets {

enum class ParticlesType { Coin, XP, Cup, Skippies };

/// How one reward flies to its balance.
struct RewardAnimationSettings {
    ParticlesType type = ParticlesType::Coin;
    /// From the middle of one thing to the middle of another.
    QPointer<QQuickItem> startTransform;
    QPointer<QQuickItem> endTransform;  ///< skippies find their balance by themselves
    std::function<void()> onEmitCallback;
    std::function<void()> onCollisionCallback;
    std::function<void()> onCompleteCallback;  ///< not when the flight is hidden early
    Layer renderLayer = Layer::VFX;
    double delayBetweenEachParticlesMs = 100;
    double gravityStrength = 2;  ///< the stronger, the sooner they arrive
    int maxPaticles = 10;
    bool hasPad = false;  ///< coins and skippies only
    int rewardAmount = 0;
};

}  // namespace Norvane::UI::Widgets
