/*
 * Two typed destinations, the player's own profile and that of others, which take the same payload
 * type.
 */
#pragma once

#include "ui/navigation/Place.h"
#include "screens/profile/NavigateToProfileData.h"

namespace Norvane::UI::Profile::Places {

inline constexpr Navigation::Place<NavigateToProfileData> myProfile{u"*#MyProfile"};
inline constexpr Navigation::Place<NavigateToProfileData> othersProfile{u"*#OthersProfile"};

}  // namespace Norvane::UI::Profile::Places
