#pragma once

#include <QString>

namespace Norvane::UI::Profile {

/// Opens a player's profile.
struct NavigateToProfileData {
    QString id;
    bool isIngame = false;  ///< from a table
};

}  // namespace Norvane::UI::Profile
