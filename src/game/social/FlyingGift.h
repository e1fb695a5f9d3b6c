#pragma once

#include "ui/core/Value.h"

#include <QPointF>

namespace Norvane::Games::Tessellar {

/// A gift on its way from one player to another.
class FlyingGift : public QObject {
    Q_OBJECT
    NORVANE_VALUE(QString, giftId, SetGiftId)
    NORVANE_VALUE(QPointF, place, SetPlace)
    NORVANE_VALUE(double, size, SetSize)
};

}  // namespace Norvane::Games::Tessellar
