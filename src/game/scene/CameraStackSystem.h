#pragma once

#include "game/scene/Node.h"

#include <QRectF>

namespace Norvane::Games {

/// The one camera over the table, and what hangs before it. Moving the sideways container slides the view, raising the
/// zoom-out container makes everything smaller.
class CameraStackSystem {
public:
    Node sidewaysCameraContainer;
    Node zoomoutCameraContainer{&sidewaysCameraContainer};
    /// A plane that stays on the screen whatever the camera does: one length is a hundred canvas units.
    Node higher3DCanvas{&zoomoutCameraContainer};

    static constexpr float canvasUnitsPerLength = 100;
    static constexpr float distanceOfCanvas = 20;
    static constexpr float focalLength = distanceOfCanvas * canvasUnitsPerLength;

    CameraStackSystem() { higher3DCanvas.position = {0, -distanceOfCanvas, 0}; }

    QSizeF canvasSize{1080, 1920};

    QPointF ToCanvas(const QVector3D& world) const;
    /// The point at that height which the camera sees there.
    QVector3D ToWorld(const QPointF& canvas, float height) const;
    /// How many canvas units a length has at that height.
    double Magnification(float height) const;
    /// A place of the screen on the plane before the camera.
    QVector3D OnCanvas(const QPointF& canvas) const;

    /// Where a dropped tile counts as played: between the players.
    QRectF Dropzone() const;
};

}  // namespace Norvane::Games
