/*
 * Builds the tweens and sequences that move nodes, writing their position, rotation and scale
 * relative to the parent. Bound gives each tween its node as target, which Kill looks for, and
 * ties it to course_, which StopAll replaces to end everything at once.
 */
#include "game/scene/Motion.h"

namespace Norvane::Games {

Base::Tween Motion::Bound(Base::Tween tween, const Node& node, Base::Ease ease) const
{
    tween.SetTarget(&node).SetEase(std::move(ease)).BindTo(*course_);
    return tween;
}

Base::Tween Motion::Move(Node& node, const QVector3D& to, double seconds, Base::Ease ease)
{
    // The lambdas hold the node by reference, so the tween must be over or killed before the node
    // is destroyed.
    return Bound(tweens_->To([&node] { return node.position; }, [&node](const QVector3D& at) { node.position = at; },
                             to, seconds),
                 node, std::move(ease));
}

Base::Tween Motion::Turn(Node& node, const QQuaternion& to, double seconds, Base::Ease ease)
{
    return Bound(tweens_->To([&node] { return node.rotation; },
                             [&node](const QQuaternion& turned) { node.rotation = turned; }, to, seconds),
                 node, std::move(ease));
}

Base::Tween Motion::Scale(Node& node, float to, double seconds, Base::Ease ease)
{
    return Bound(tweens_->To([&node] { return node.scale; }, [&node](float size) { node.scale = size; }, to, seconds),
                 node, std::move(ease));
}

Base::Tween Motion::FlyFrom(Node& node, const QVector3D& world, const QQuaternion& rotation, float worldScale,
                            double seconds, Base::Ease ease)
{
    struct Flight {
        QVector3D from, to;
        QQuaternion turnedFrom, turnedTo;
        float scaleFrom, scaleTo;
    };
    Node* parent = node.Parent();
    const float parentScale = parent ? parent->WorldScale() : 1;
    // The start scale is converted once: a world scale of 3 under a parent of scale 2 starts at
    // 1.5.
    const Flight course{world, node.position, rotation, node.rotation, worldScale / parentScale, node.scale};
    const auto apply = [&node, course](double progress) {
        Node* above = node.Parent();
        const auto part = static_cast<float>(progress);
        // The start is converted anew at each step, so it stays fixed in the world while the
        // parent moves; the end is already relative to the parent.
        const QVector3D from = above ? above->ToLocal(course.from) : course.from;
        const QQuaternion turnedFrom =
            above ? above->WorldRotation().conjugated() * course.turnedFrom : course.turnedFrom;
        node.position = from + (course.to - from) * part;
        node.rotation = progress >= 1 ? course.turnedTo : QQuaternion::slerp(turnedFrom, course.turnedTo, part);
        node.scale = course.scaleFrom + (course.scaleTo - course.scaleFrom) * part;
    };
    // Puts the node at its start at once, so it is not seen at its goal before the first step.
    apply(0);
    return Bound(tweens_->FromTo<double>(apply, 0, 1, seconds), node, std::move(ease));
}

Base::Sequence Motion::NewSequence()
{
    Base::Sequence sequence = tweens_->NewSequence();
    sequence.BindTo(*course_);
    return sequence;
}

Base::Sequence Motion::NewSequence(const Node& node)
{
    Base::Sequence sequence = NewSequence();
    sequence.SetTarget(&node);
    return sequence;
}

}  // namespace Norvane::Games
