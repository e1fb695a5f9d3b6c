/*
 * Keeps a tree of places whose links do not own each other, and converts points through it by
 * recursion up to the root. ToWorld scales, turns, then shifts; ToLocal undoes this in reverse
 * order, so scale must not be zero.
 */
#include "game/scene/Node.h"

#include <algorithm>

namespace Norvane::Games {

Node::~Node()
{
    // Children outlive this node as roots, keeping their local values.
    SetParent(nullptr);
    for (Node* child : children_)
        child->parent_ = nullptr;
}

void Node::SetParent(Node* parent)
{
    if (parent_)
        parent_->children_.erase(std::find(parent_->children_.begin(), parent_->children_.end(), this));
    parent_ = parent;
    if (parent_)
        parent_->children_.push_back(this);
}

void Node::JoinParent(Node* parent)
{
    // Read before the parent changes, since all three depend on it.
    const QVector3D world = WorldPosition();
    const QQuaternion turned = WorldRotation();
    const float size = WorldScale();
    SetParent(parent);
    SetWorldPosition(world);
    SetWorldRotation(turned);
    scale = parent ? size / parent->WorldScale() : size;
}

QVector3D Node::ToWorld(const QVector3D& local) const
{
    const QVector3D outer = position + rotation.rotatedVector(local * scale);
    return parent_ ? parent_->ToWorld(outer) : outer;
}

QVector3D Node::ToLocal(const QVector3D& world) const
{
    const QVector3D outer = parent_ ? parent_->ToLocal(world) : world;
    return rotation.conjugated().rotatedVector(outer - position) / scale;
}

void Node::SetWorldRotation(const QQuaternion& world)
{
    rotation = parent_ ? parent_->WorldRotation().conjugated() * world : world;
}

}  // namespace Norvane::Games
