/*
 * Pairs one current name with a list of used names, as a JSON record.
 */
#pragma once

#include "base/json/Record.h"

#include <QString>

#include <vector>

namespace Norvane::Domain::Profile {

struct Username {
    QString currentUsername;
    std::vector<QString> usernamesUsed;
    NORVANE_RECORD(Username, currentUsername, usernamesUsed)
};

}  // namespace Norvane::Domain::Profile
