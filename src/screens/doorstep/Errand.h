#pragma once

#include <QString>

namespace Norvane::App {

/// What the player has come for, until the lobby asks him.
struct Errand {
    QString mode;  ///< without one he stays at home
    int players = 4;
    int points = 100;  ///< that win a training match
    bool isOnline = false;
};

}  // namespace Norvane::App
