/*
 * Converts between the table's space and the canvas for a camera looking straight down, scaling by
 * the distance below the eye. ToCanvas and ToWorld are inverses at a given height, and both flip
 * the vertical axis because z grows north while canvas y grows downwards.
 */
#include "game/scene/CameraStackSystem.h"

#include <algorithm>

namespace Norvane::Games {

double CameraStackSystem::Magnification(float height) const
{
    // With the eye at 20, height 0 gives 2000 / 20 = 100 units per length. The floor of 0.1
    // prevents division by zero or a negative scale.
    return focalLength / std::max(0.1f, zoomoutCameraContainer.WorldPosition().y() - height);
}

QPointF CameraStackSystem::ToCanvas(const QVector3D& world) const
{
    const QVector3D offset = world - zoomoutCameraContainer.WorldPosition();
    const double scale = Magnification(world.y());
    return {canvasSize.width() / 2 + offset.x() * scale, canvasSize.height() / 2 - offset.z() * scale};
}

QVector3D CameraStackSystem::ToWorld(const QPointF& canvas, float height) const
{
    const QVector3D eye = zoomoutCameraContainer.WorldPosition();
    const double scale = Magnification(height);
    return {eye.x() + static_cast<float>((canvas.x() - canvasSize.width() / 2) / scale), height,
            eye.z() + static_cast<float>((canvasSize.height() / 2 - canvas.y()) / scale)};
}

QVector3D CameraStackSystem::OnCanvas(const QPointF& canvas) const
{
    return {static_cast<float>(canvas.x() - canvasSize.width() / 2) / canvasUnitsPerLength, 0,
            static_cast<float>(canvasSize.height() / 2 - canvas.y()) / canvasUnitsPerLength};
}

QRectF CameraStackSystem::Dropzone() const
{
    // A canvas 1920 high gives a zone from 300 to 1460.
    return {0, 300, canvasSize.width(), std::max(200.0, canvasSize.height() - 300 - 460)};
}

}  // namespace Norvane::Games
