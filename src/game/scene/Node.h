#pragma once

#include "base/tween/Tweens.h"

#include <QQuaternion>
#include <QVector3D>

#include <vector>

namespace Norvane::Games {

/// A place in the table's space, and all that hangs on it. x runs east, z north, y up to the camera, which looks down.
/// Position, rotation and scale are relative to the parent.
class Node {
public:
    explicit Node(Node* parent = nullptr) { SetParent(parent); }
    virtual ~Node();
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;

    QVector3D position;
    QQuaternion rotation;
    float scale = 1;
    bool visible = true;

    Node* Parent() const { return parent_; }
    /// Hangs it there as it is; it may jump in the world.
    void SetParent(Node* parent);
    /// Hangs it there without moving it in the world.
    void JoinParent(Node* parent);

    QVector3D ToWorld(const QVector3D& local) const;
    QVector3D ToLocal(const QVector3D& world) const;
    QVector3D WorldPosition() const { return parent_ ? parent_->ToWorld(position) : position; }
    QQuaternion WorldRotation() const { return parent_ ? parent_->WorldRotation() * rotation : rotation; }
    float WorldScale() const { return parent_ ? parent_->WorldScale() * scale : scale; }
    void SetWorldPosition(const QVector3D& world) { position = parent_ ? parent_->ToLocal(world) : world; }
    void SetWorldRotation(const QQuaternion& world);
    bool IsShown() const { return visible && (!parent_ || parent_->IsShown()); }

private:
    Node* parent_ = nullptr;
    std::vector<Node*> children_;
};

/// A turn about the upright axis, in degrees; clockwise as seen from above.
inline QQuaternion Yaw(float degrees) { return QQuaternion::fromAxisAndAngle(0, 1, 0, degrees); }
/// Lies on its face.
inline QQuaternion FaceDown(float yaw = 0) { return Yaw(yaw) * QQuaternion::fromAxisAndAngle(0, 0, 1, 180); }

}  // namespace Norvane::Games

template <>
struct Norvane::Base::Interpolation<QQuaternion> {
    static QQuaternion At(const QQuaternion& from, const QQuaternion& to, double progress)
    {
        return QQuaternion::slerp(from, to, static_cast<float>(progress));
    }
};
