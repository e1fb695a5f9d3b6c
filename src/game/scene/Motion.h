#pragma once

#include "game/scene/Node.h"

#include <memory>

namespace Norvane::Games {

/// Moves the nodes of one table. All its tweens end with it.
class Motion {
public:
    explicit Motion(std::shared_ptr<Base::Tweens> tweens) : tweens_(std::move(tweens)) {}

    Base::Tween Move(Node& node, const QVector3D& to, double seconds, Base::Ease ease = {});
    Base::Tween Turn(Node& node, const QQuaternion& to, double seconds, Base::Ease ease = {});
    Base::Tween Scale(Node& node, float to, double seconds, Base::Ease ease = {});
    /// From one place of the world to where the node stands by then, wherever its parent has gone.
    Base::Tween FlyFrom(Node& node, const QVector3D& world, const QQuaternion& rotation, float worldScale,
                        double seconds, Base::Ease ease = {});

    Base::Sequence NewSequence();
    /// One that `Kill` of this node ends. What only hangs in a sequence is out of its reach.
    Base::Sequence NewSequence(const Node& node);
    void Kill(const Node& node, bool complete = false) { tweens_->KillByTarget(&node, complete); }
    /// Ends all that moves, where it is.
    void StopAll() { course_ = std::make_unique<Course>(); }
    /// What tweens are bound to that must end with the others.
    const Base::Owner& Life() const { return *course_; }
    Base::Clock& GetClock() const { return *tweens_->GetClock(); }
    Base::Tweens& Engine() const { return *tweens_; }

private:
    Base::Tween Bound(Base::Tween tween, const Node& node, Base::Ease ease) const;

    struct Course : Base::Owner {};

    std::shared_ptr<Base::Tweens> tweens_;
    std::unique_ptr<Course> course_ = std::make_unique<Course>();
};

}  // namespace Norvane::Games
