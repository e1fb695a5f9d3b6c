#pragma once

#include "base/reactive/Observable.h"
#include "domain/tournaments/Tournament.h"

namespace Norvane::Domain::Tournaments {

/// The tournaments, the player's ranks in them, and the prizes that wait for him.
class ITournamentsRepository {
public:
    using LeaderboardResponse = Leaderboards::LeaderboardResponse;
    using LimitedLeaderboardResponse = Leaderboards::LimitedLeaderboardResponse;

    virtual ~ITournamentsRepository() = default;
    /// Hears of new prizes from now on.
    virtual Base::Task<> SubscribeForSocketEvents() = 0;

    /// The known list at once, else as soon as the server answers; fails when it does not, time and again. An old list
    /// is renewed meanwhile.
    virtual Base::Task<std::vector<TournamentResponse>> GetAllTournaments() = 0;
    /// Every list, from the known one on.
    virtual Base::Observable<std::vector<TournamentResponse>> TournamentsData() const = 0;
    /// As it is now on the server.
    virtual Base::Task<TournamentResponse> GetTournament(QString tournamentId) = 0;
    /// As it was last seen.
    virtual std::optional<TournamentResponse> FindTournament(const QString& tournamentId) const = 0;

    virtual Base::Task<LeaderboardResponse> GetTournamentLeaderboard(QString tournamentId) = 0;
    /// The places that the player has moved between; -1 for an unknown earlier one.
    virtual Base::Task<LimitedLeaderboardResponse> GetTournamentSummaryLeaderboard(QString tournamentId,
                                                                                   int cachedPosition) = 0;
    /// The player's own row, as far as it is known.
    virtual std::optional<Leaderboards::RankModel> MyRankModel(const QString& tournamentId) const = 0;

    /// He has begun a match of it, and so has entered until it begins anew.
    virtual void AddPlayedTournament(const QString& tournamentId) = 0;
    virtual bool HasPlayedInTournament(const QString& tournamentId) const = 0;

    virtual Base::Task<> FetchTournamentsRewards() = 0;
    virtual Base::Observable<std::vector<PromoTournamentReward>> TournamentsRewards() const = 0;
    virtual Base::Task<PromoTournamentRewardCollected> ClaimTournamentReward(QString rewardId) = 0;
};

}  // namespace Norvane::Domain::Tournaments
