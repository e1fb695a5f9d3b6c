#pragma once

#include "ui/core/Value.h"

#include <QPointF>

namespace Norvane::Games::Tessellar {

/// A number that counts points at the end of a round: a badge in the middle, or the pips of one tile.
class RoundEndScore : public QObject {
    Q_OBJECT
    NORVANE_VALUE(bool, isShown, SetIsShown)
    NORVANE_VALUE(int, score, SetScore)
    NORVANE_VALUE(QString, team, SetTeam)
    NORVANE_VALUE(bool, isUs, SetIsUs)
    NORVANE_VALUE(bool, shines, SetShines)
    NORVANE_VALUE(QPointF, place, SetPlace)
};

}  // namespace Norvane::Games::Tessellar
