#include "screens/social/RegisterTypes.h"

#include "screens/social/SocialElementView.h"
#include "screens/social/SocialFriendsView.h"
#include "screens/social/SocialLeaderboardView.h"
#include "screens/social/SocialPlayersView.h"
#include "screens/social/SocialView.h"

#include <QQmlEngine>

namespace Norvane::UI::Social {

void RegisterTypes()
{
    qmlRegisterType<SocialElementView>("Norvane", 1, 0, "SocialElementView");
    qmlRegisterType<SocialFriendsView>("Norvane", 1, 0, "SocialFriendsView");
    qmlRegisterType<SocialLeaderboardView>("Norvane", 1, 0, "SocialLeaderboardView");
    qmlRegisterType<SocialPlayersView>("Norvane", 1, 0, "SocialPlayersView");
    qmlRegisterType<SocialView>("Norvane", 1, 0, "SocialView");
}

}  // namespace Norvane::UI::Social
