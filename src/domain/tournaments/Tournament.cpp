/*
 * Picks a text by its language, finds the phase of a tournament at a given moment, and adds up its
 * prizes, without changing the records.
 */
#include "domain/tournaments/Tournament.h"

#include <algorithm>
#include <numeric>

namespace Norvane::Domain::Tournaments {

QString TextIn(const std::vector<Localizable>& texts, const QString& language, const QString& missing)
{
    const auto text = std::find_if(texts.begin(), texts.end(),
                                   [&language](const Localizable& candidate) { return candidate.lang == language; });
    return text == texts.end() ? missing : text->value;
}

TournamentPhase TournamentResponse::PhaseAt(qint64 now) const
{
    const auto& periods = info.tileData.poolSettings.activeHours;
    if (periods.empty())
        return {};
    // Takes the first period, in list order, that is not yet over. With 100 to 200 and 300 to 400,
    // the moment 150 is Running in the first; at 200 the first is over, and the second is
    // Upcoming.
    const auto current = std::find_if(periods.begin(), periods.end(), [now](const Config::TimePeriod& period) {
        return now < period.from || now < period.to;
    });
    if (current == periods.end())
        return {TournamentPhase::Kind::Ended, periods.front()};
    return {now < current->from ? TournamentPhase::Kind::Upcoming : TournamentPhase::Kind::Running, *current};
}

qint64 TournamentResponse::PrizeMoney() const
{
    const auto& rewards = info.tileData.placementRewards;
    // The sum starts as a qint64, so it can outgrow the int that each place's chips are kept in.
    return std::accumulate(rewards.begin(), rewards.end(), qint64(0),
                           [](qint64 sum, const PromoTournamentPlacementReward& reward) { return sum + reward.chips; });
}

}  // namespace Norvane::Domain::Tournaments
