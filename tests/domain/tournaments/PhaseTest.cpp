/*
 * Checks which phase a tournament is in at time 100, and the moment that phase turns on, for
 * several lists of active periods.
 */
#include "domain/tournaments/Tournament.h"

#include <gtest/gtest.h>

namespace Norvane::Domain::Tournaments {

TEST(Tournaments, StandInThePeriodThatIsNext)
{
    using Kind = TournamentPhase::Kind;
    struct Case {
        std::vector<Config::TimePeriod> periods;
        Kind kind;
        qint64 turn;
    };
    // A period includes its start and excludes its end: {100, 110} is running at 100, while {90,
    // 100} is over and the next start, 120, counts. Once all are past, the turn is the end of the
    // first period, 20 and not 40; without periods it is 0.
    const std::vector<Case> cases = {
        {{{10, 20}, {200, 300}}, Kind::Upcoming, 200},  {{{90, 110}, {200, 300}}, Kind::Running, 110},
        {{{10, 20}, {30, 40}}, Kind::Ended, 20},        {{{100, 110}}, Kind::Running, 110},
        {{{90, 100}, {120, 130}}, Kind::Upcoming, 120}, {{}, Kind::Ended, 0}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.turn);
        TournamentResponse tournament;
        tournament.info.tileData.poolSettings.activeHours = one.periods;
        const TournamentPhase phase = tournament.PhaseAt(100);
        EXPECT_EQ(phase.kind, one.kind);
        EXPECT_EQ(phase.Turn(), one.turn);
    }
}

}  // namespace Norvane::Domain::Tournaments
