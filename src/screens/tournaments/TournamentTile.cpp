/*
 * Fills the tile of one tournament: its looks and status, the level lock and the leaders.
 * SetTournament derives these in one pass and stores the id that Open later navigates with, so it
 * has to run before Open.
 */
#include "screens/tournaments/TournamentTile.h"

#include "base/injection/Scope.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/leaderboards/LeaderboardItemData.h"
#include "screens/tournaments/TournamentNavigator.h"
#include "ui/navigation/WayOut.h"
#include "ui/widgets/list/ListModel.h"

namespace Norvane::UI::Tournaments {

void TournamentTile::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    navigator_ = scope.Resolve<TournamentNavigator>();
}

void TournamentTile::SetTournament(const Domain::Tournaments::TournamentResponse& tournament)
{
    id_ = tournament.id;
    looks()->SetTournament(tournament);
    status()->SetTournament(tournament);
    SetMinLevel(tournament.Room().requirements.minLevel);
    const auto profile = user_->Profile().Latest();
    // With a minimum level of 5, level 4 is locked and level 5 is not. Without a profile the tile
    // stays unlocked. The check isn't repeated until the next SetTournament.
    SetIsLocked(profile && profile->level < minLevel());
    QVariantList rows;
    for (const auto& rank : tournament.info.tileData.leaderboard.rankings) {
        constexpr int shown = 3;
        // Stops after three leaders; a shorter ranking gives fewer rows.
        if (rows.size() == shown)
            break;
        auto row = Leaderboards::LeaderboardItemData::Of(rank, *scope_);
        // The rank follows the order of the list and replaces the one from Of: the first row gets
        // 0 + 1 = 1.
        row.rank = static_cast<int>(rows.size()) + 1;
        rows.push_back(Widgets::ToVariant(row));
    }
    SetLeaders(rows);
}

void TournamentTile::Open() { Go().Forget(); }

Base::Task<> TournamentTile::Go()
{
    // Held until the navigation has finished.
    const Base::Hold leaving(*this, Navigation::TakeWayOut(this));
    const Domain::Tournaments::TournamentViewPayload payload{id_};
    co_await navigator_->GoToTournament(payload);
}

}  // namespace Norvane::UI::Tournaments

#include "moc_TournamentTile.cpp"
