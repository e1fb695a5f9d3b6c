#pragma once

#include <QString>

namespace Norvane::UI::Profile {

/// Opens a player's profile.
struct NavigateToProfileData {
    QString id;
    bool isIngame = false;                    ///< from a table
    bool isNavigatingFromBrazeBanner = false;  ///< from a message about achievements, which it shows first
};

}  // namespace Norvane::UI::Profile
