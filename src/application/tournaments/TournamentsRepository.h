/*
 * Declares the repository for promo tournaments, with what it keeps in memory between requests.
 * The list, the ranks, the moments of play and the prizes are separate stores, filled by different
 * calls. The methods that return a Task may have to wait for the server or the socket, while
 * FindTournament, MyRankModel and HasPlayedInTournament answer at once from what is already there.
 * Observers get the list through TournamentsData and the prizes through TournamentsRewards.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/utils/TimeService.h"

#include <map>
#include <set>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Application::Tournaments {

class TournamentsRepository : public Domain::Tournaments::ITournamentsRepository, public Base::Owner {
public:
    using Tournament = Domain::Tournaments::TournamentResponse;
    using Reward = Domain::Tournaments::PromoTournamentReward;
    using RewardCollected = Domain::Tournaments::PromoTournamentRewardCollected;
    using RankModel = Domain::Leaderboards::RankModel;

    TournamentsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                          std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                          std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                          std::shared_ptr<Domain::Utils::TimeService> time);

    Base::Task<> SubscribeForSocketEvents() override;
    Base::Task<std::vector<Tournament>> GetAllTournaments() override;
    Base::Observable<std::vector<Tournament>> TournamentsData() const override;
    Base::Task<Tournament> GetTournament(QString tournamentId) override;
    // Empty for a tournament that no answer has held yet.
    std::optional<Tournament> FindTournament(const QString& tournamentId) const override;
    Base::Task<LeaderboardResponse> GetTournamentLeaderboard(QString tournamentId) override;
    Base::Task<LimitedLeaderboardResponse> GetTournamentSummaryLeaderboard(QString tournamentId,
                                                                           int cachedPosition) override;
    // Empty before the first leaderboard of the tournament is read, and again from the start of a
    // summary request until its answer.
    std::optional<RankModel> MyRankModel(const QString& tournamentId) const override;
    void AddPlayedTournament(const QString& tournamentId) override;
    bool HasPlayedInTournament(const QString& tournamentId) const override;
    Base::Task<> FetchTournamentsRewards() override;
    Base::Observable<std::vector<Reward>> TournamentsRewards() const override { return rewards_; }
    Base::Task<RewardCollected> ClaimTournamentReward(QString rewardId) override;

private:
    // Hands out the running task or starts a new one; RequestList does the request itself, with
    // its retries.
    Base::Task<> Load();
    Base::Task<> RequestList();
    Base::Task<RewardCollected> Claim(QString rewardId);
    void OnRewardAvailable(const Reward& reward);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    // Comes from time_ and must stay below it, since members are initialised in the order of their
    // declaration.
    std::shared_ptr<Base::Clock> clock_;

    // Without a value until the first answer, which keeps "not loaded" apart from an empty list.
    Base::BehaviorSubject<std::optional<std::vector<Tournament>>> tournaments_;
    qint64 loadedAtMs_ = 0;  ///< by the device's clock, which goes on while the game sleeps
    std::optional<Base::Task<>> loading_;
    std::map<QString, Tournament> seen_;  ///< those too that are not in the list, or no longer
    std::map<QString, RankModel> ranks_;
    std::map<QString, qint64> played_;  ///< when he last did, by the server's time

    Base::BehaviorSubject<std::vector<Reward>> rewards_;
    // The latest claim for each reward; an entry stays after its end and is replaced by the next
    // claim.
    std::map<QString, Base::Task<RewardCollected>> claims_;
    std::set<QString> claimed_;             ///< an answer that is late must not bring them back
    std::map<QString, int> announcements_;  ///< by reward, their numbers
    Base::Disposable rewardListener_;
};

}  // namespace Norvane::Application::Tournaments
