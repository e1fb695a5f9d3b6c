#pragma once

#include <QString>

namespace Norvane::Domain::GameSetup::Player {

/// A player at the table.
struct PlayerData {
    QString name;
    QString id;
    QString teamId;
    int position = 0;  ///< in the match server's order
    bool bot = false;
    bool isReplacedByBot = false;
    QString avatar;
    int level = 0;
    bool isVip = false;
};

}  // namespace Norvane::Domain::GameSetup::Player
