/*
 * Makes the types of the tournament screens known by name, each under a string that equals its
 * class name.
 */
#include "screens/tournaments/RegisterTypes.h"

#include "screens/tournaments/EventsView.h"
#include "screens/tournaments/TournamentReminder.h"
#include "screens/tournaments/TournamentRewardItem.h"
#include "screens/tournaments/TournamentRulesView.h"
#include "screens/tournaments/TournamentSummaryView.h"
#include "screens/tournaments/TournamentTile.h"
#include "screens/tournaments/TournamentView.h"
#include "ui/core/RegisterType.h"

namespace Norvane::UI::Tournaments {

void RegisterTypes()
{
    RegisterType<EventsView>("EventsView");
    // TournamentLooks, like TournamentStatus below, has no header of its own name among the
    // includes; it comes in through one of the others, so an include that seems to serve one type
    // may be needed for two.
    RegisterType<TournamentLooks>("TournamentLooks");
    RegisterType<TournamentReminder>("TournamentReminder");
    RegisterType<TournamentRewardItem>("TournamentRewardItem");
    RegisterType<TournamentRulesView>("TournamentRulesView");
    RegisterType<TournamentStatus>("TournamentStatus");
    RegisterType<TournamentSummaryView>("TournamentSummaryView");
    RegisterType<TournamentTile>("TournamentTile");
    RegisterType<TournamentView>("TournamentView");
}

}  // namespace Norvane::UI::Tournaments
