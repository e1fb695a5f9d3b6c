#include "screens/tournaments/RegisterTypes.h"

#include "screens/tournaments/EventsView.h"
#include "screens/tournaments/TournamentReminder.h"
#include "screens/tournaments/TournamentRewardItem.h"
#include "screens/tournaments/TournamentRulesView.h"
#include "screens/tournaments/TournamentSummaryView.h"
#include "screens/tournaments/TournamentTile.h"
#include "screens/tournaments/TournamentView.h"

#include <QQmlEngine>

namespace Norvane::UI::Tournaments {

void RegisterTypes()
{
    qmlRegisterType<EventsView>("Norvane", 1, 0, "EventsView");
    qmlRegisterType<TournamentLooks>("Norvane", 1, 0, "TournamentLooks");
    qmlRegisterType<TournamentReminder>("Norvane", 1, 0, "TournamentReminder");
    qmlRegisterType<TournamentRewardItem>("Norvane", 1, 0, "TournamentRewardItem");
    qmlRegisterType<TournamentRulesView>("Norvane", 1, 0, "TournamentRulesView");
    qmlRegisterType<TournamentStatus>("Norvane", 1, 0, "TournamentStatus");
    qmlRegisterType<TournamentSummaryView>("Norvane", 1, 0, "TournamentSummaryView");
    qmlRegisterType<TournamentTile>("Norvane", 1, 0, "TournamentTile");
    qmlRegisterType<TournamentView>("Norvane", 1, 0, "TournamentView");
}

}  // namespace Norvane::UI::Tournaments
