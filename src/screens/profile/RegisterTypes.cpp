/*
 * Registers the types of the profile screens in a single call, each under a string equal to its
 * class name.
 */
#include "screens/profile/RegisterTypes.h"

#include "screens/profile/EditUsernameView.h"
#include "screens/profile/MyProfileView.h"
#include "screens/profile/OthersProfileView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Profile {

void RegisterTypes()
{
    // The string is separate from the template argument, so renaming a class does not change the
    // name it is registered under.
    RegisterType<AchievementItem>("AchievementItem");
    RegisterType<AchievementsView>("AchievementsView");
    RegisterType<EditUsernameView>("EditUsernameView");
    RegisterType<FriendSectionView>("FriendSectionView");
    RegisterType<HangingSheet>("HangingSheet");
    RegisterType<MyProfileView>("MyProfileView");
    RegisterType<OthersProfileView>("OthersProfileView");
    RegisterType<ProfileDuel>("ProfileDuel");
    RegisterType<ProfileGallery>("ProfileGallery");
    RegisterType<ProfileStatsView>("ProfileStatsView");
}

}  // namespace Norvane::UI::Profile
