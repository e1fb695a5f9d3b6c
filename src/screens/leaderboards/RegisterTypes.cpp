#include "screens/leaderboards/RegisterTypes.h"

#include "screens/leaderboards/LeaderboardItemView.h"
#include "screens/leaderboards/LeaderboardsView.h"

#include <QQmlEngine>

namespace Norvane::UI::Leaderboards {

void RegisterTypes()
{
    qmlRegisterType<LeaderboardItemView>("Norvane", 1, 0, "LeaderboardItemView");
    qmlRegisterType<LeaderboardView>("Norvane", 1, 0, "LeaderboardView");
    qmlRegisterType<LeaderboardsView>("Norvane", 1, 0, "LeaderboardsView");
}

}  // namespace Norvane::UI::Leaderboards
