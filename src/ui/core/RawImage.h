#pragma once

#include "ui/core/Value.h"

#include <QImage>
#include <QQuickItem>

namespace Norvane::UI {

/// Shows a picture that is in memory. It fills its frame and loses what stands out at two sides.
class RawImage : public QQuickItem {
    Q_OBJECT
    NORVANE_SETTING(QImage, texture, SetTexture)

public:
    explicit RawImage(QQuickItem* parent = nullptr);

private:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void Redraw();

    bool isChanged_ = false;
};

}  // namespace Norvane::UI
