/*
 * Registers the views of the social screens, each under a string equal to its class name.
 */
#include "screens/social/RegisterTypes.h"

#include "screens/social/SocialElementView.h"
#include "screens/social/SocialFriendsView.h"
#include "screens/social/SocialLeaderboardView.h"
#include "screens/social/SocialPlayersView.h"
#include "screens/social/SocialView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Social {

// A further view needs its own line here; renaming a class leaves the string, and so the
// registered name, as it was.
void RegisterTypes()
{
    RegisterType<SocialElementView>("SocialElementView");
    RegisterType<SocialFriendsView>("SocialFriendsView");
    RegisterType<SocialLeaderboardView>("SocialLeaderboardView");
    RegisterType<SocialPlayersView>("SocialPlayersView");
    RegisterType<SocialView>("SocialView");
}

}  // namespace Norvane::UI::Social
