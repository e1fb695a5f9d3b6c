#include "screens/profile/RegisterTypes.h"

#include "screens/profile/EditUsernameView.h"
#include "screens/profile/MyProfileView.h"
#include "screens/profile/OthersProfileView.h"

#include <QQmlEngine>

namespace Norvane::UI::Profile {

void RegisterTypes()
{
    qmlRegisterType<AchievementItem>("Norvane", 1, 0, "AchievementItem");
    qmlRegisterType<AchievementsView>("Norvane", 1, 0, "AchievementsView");
    qmlRegisterType<EditUsernameView>("Norvane", 1, 0, "EditUsernameView");
    qmlRegisterType<FriendSectionView>("Norvane", 1, 0, "FriendSectionView");
    qmlRegisterType<HangingSheet>("Norvane", 1, 0, "HangingSheet");
    qmlRegisterType<MyProfileView>("Norvane", 1, 0, "MyProfileView");
    qmlRegisterType<OthersProfileView>("Norvane", 1, 0, "OthersProfileView");
    qmlRegisterType<ProfileDuel>("Norvane", 1, 0, "ProfileDuel");
    qmlRegisterType<ProfileGallery>("Norvane", 1, 0, "ProfileGallery");
    qmlRegisterType<ProfileStatsView>("Norvane", 1, 0, "ProfileStatsView");
}

}  // namespace Norvane::UI::Profile
