/*
 * Makes the leaderboard widgets known by name through RegisterType.
 */
#include "screens/leaderboards/RegisterTypes.h"

#include "screens/leaderboards/LeaderboardItemView.h"
#include "screens/leaderboards/LeaderboardsView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Leaderboards {

void RegisterTypes()
{
    // Each name is the class's own, and has to match what the QML uses.
    RegisterType<LeaderboardItemView>("LeaderboardItemView");
    RegisterType<LeaderboardView>("LeaderboardView");
    RegisterType<LeaderboardsView>("LeaderboardsView");
}

}  // namespace Norvane::UI::Leaderboards
