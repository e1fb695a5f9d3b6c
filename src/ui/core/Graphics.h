#pragma once

#include "ui/core/Value.h"

namespace Norvane::UI {

/// How much of the game is drawn; layouts know it as `Graphics`.
class Graphics : public QObject {
    Q_OBJECT
    /// What only pleases the eye may move.
    NORVANE_VALUE(bool, isLively, SetIsLively)
    /// The share of the screen's pixels in which pictures are drawn.
    NORVANE_VALUE(double, sharpness, SetSharpness)

public:
    Graphics() { SetQualityLevel(3); }

    /// From 0 to 3.
    void SetQualityLevel(int level)
    {
        mayBeLively_ = level >= 2;
        SetIsLively(mayBeLively_ && !isResting_);
        SetSharpness(level >= 2 ? 1 : level == 1 ? 0.8 : 0.6);
    }
    /// While nobody touches the game.
    void Rest(bool isResting)
    {
        isResting_ = isResting;
        SetIsLively(mayBeLively_ && !isResting_);
    }

private:
    bool mayBeLively_ = true;
    bool isResting_ = false;
};

}  // namespace Norvane::UI
