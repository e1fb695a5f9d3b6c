/*
 * Keeps what the server tells of promo tournaments, the player's ranks and his prizes, and brings
 * it up to date from requests and from a socket event. The list is served from memory once it is
 * loaded and renewed in the background; seen_ also takes in tournaments asked for singly and
 * answers the lookups that make no request. Prizes come by two ways, the fetch and the
 * announcement over the socket, and rewards_ is merged from both, less what is in claimed_. They
 * are fetched when the user is restored and after a claim that has not succeeded.
 */
#include "application/tournaments/TournamentsRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/leaderboards/OnlyAnswer.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/ServerEvents.h"
#include "domain/socketservice/SocketRecords.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::Application::Tournaments {

using namespace std::chrono_literals;
using BestHttp::Escape;
using Leaderboards::OnlyAnswer;

namespace {

const auto gameId = QStringLiteral("pellworth");
constexpr int maxRetry = 5;
constexpr Base::Milliseconds retryInterval = 5s;
constexpr Base::Milliseconds freshness = 3min;

template <class List>
auto FindById(List& list, const QString& id)
{
    return std::find_if(list.begin(), list.end(), [&id](const auto& entry) { return entry.id == id; });
}

/// The server has answered, but not what was asked.
class NoAnswerException : public Base::ApplicationException {
public:
    using ApplicationException::ApplicationException;
};

template <class T>
T Need(const std::optional<T>& answer)
{
    if (!answer)
        throw NoAnswerException(QStringLiteral("the tournament's leaderboard is missing"));
    return *answer;
}

}  // namespace

// clock_ is taken from the member time_, since the parameter has been moved from by then.
TournamentsRepository::TournamentsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                                             std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                             std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                                             std::shared_ptr<Domain::Utils::TimeService> time)
    : http_(std::move(http)),
      user_(std::move(user)),
      sockets_(std::move(sockets)),
      time_(std::move(time)),
      clock_(time_->GetClock())
{
    Own(user_->OnRestored().SafeSubscribe([this] { FetchTournamentsRewards().Forget(); }));
}

// ---- tournaments

Base::Task<std::vector<TournamentsRepository::Tournament>> TournamentsRepository::GetAllTournaments()
{
    // Callers have to wait only while there is no list yet. Later the kept one serves even when it
    // is too old: at an age of 200000 ms, more than the 180000 of freshness, a load is started,
    // and its result comes to those who watch TournamentsData.
    if (!tournaments_.Value())
        co_await Load();
    else if (clock_->DeviceTimeMs() - loadedAtMs_ > freshness.count())
        Load().Forget();
    co_return *tournaments_.Value();
}

Base::Observable<std::vector<TournamentsRepository::Tournament>> TournamentsRepository::TournamentsData() const
{
    return tournaments_.AsObservable().WhereNonNull().Select([](const auto& list) { return *list; });
}

Base::Task<> TournamentsRepository::Load()
{
    // Callers that come while a request runs share its task, so that its retries are not
    // multiplied.
    if (!loading_ || loading_->IsCompleted())
        loading_ = RequestList();
    return *loading_;
}

Base::Task<> TournamentsRepository::RequestList()
{
    for (int attempt = 1;; ++attempt) {
        try {
            const auto list = co_await http_->Get<std::vector<Tournament>>(
                QStringLiteral("/games/tournaments/promo?gameId=") + gameId);
            // Set before the list is published, so that a subscriber who asks for the tournaments
            // again finds them fresh.
            loadedAtMs_ = clock_->DeviceTimeMs();
            for (const Tournament& tournament : list)
                seen_[tournament.id] = tournament;
            tournaments_.OnNext(list);
            co_return;
        } catch (const Base::Exception&) {
            // There are up to 5 requests with 4 pauses of 5 seconds between them, then the last
            // error goes to the caller. The pause stands below the handler because co_await is not
            // allowed inside one.
            if (attempt == maxRetry)
                throw;
        }
        co_await clock_->Delay(retryInterval);
    }
}

Base::Task<TournamentsRepository::Tournament> TournamentsRepository::GetTournament(QString tournamentId)
{
    // One call of arg puts in both values, so that percent signs in the escaped id are not taken
    // for place markers, as they could be by a second call.
    const QString path =
        QStringLiteral("/games/tournaments/promo?gameId=%1&ids[]=%2").arg(gameId, Escape(tournamentId));
    const auto answer = co_await http_->Get<std::vector<Tournament>>(path);
    const auto tournament = FindById(answer, tournamentId);
    if (tournament == answer.end())
        throw NoAnswerException(QStringLiteral("there is no such tournament"));
    seen_[tournamentId] = *tournament;
    auto known = tournaments_.Value().value_or(std::vector<Tournament>());
    const auto old = FindById(known, tournamentId);
    // Published only when the tournament is in the loaded list; otherwise a list of one could pass
    // for the whole.
    if (old != known.end()) {
        *old = *tournament;
        tournaments_.OnNext(known);
    }
    co_return *tournament;
}

std::optional<TournamentsRepository::Tournament> TournamentsRepository::FindTournament(
    const QString& tournamentId) const
{
    const auto tournament = seen_.find(tournamentId);
    return tournament == seen_.end() ? std::nullopt : std::make_optional(tournament->second);
}

void TournamentsRepository::AddPlayedTournament(const QString& tournamentId)
{
    played_[tournamentId] = time_->GetServerTimeS();
}

bool TournamentsRepository::HasPlayedInTournament(const QString& tournamentId) const
{
    const auto moment = played_.find(tournamentId);
    if (moment == played_.end())
        return false;
    // Having played counts only for the present phase: played at 1000, it is true while the phase
    // that began at 900 lasts, and false in one that began at 1200. For a tournament that is not
    // in seen_ no phase is known, and having played at all is enough.
    const auto tournament = FindTournament(tournamentId);
    return !tournament || tournament->PhaseAt(time_->GetServerTimeS()).period.from <= moment->second;
}

// ---- ranks

Base::Task<TournamentsRepository::LeaderboardResponse> TournamentsRepository::GetTournamentLeaderboard(
    QString tournamentId)
{
    const QString path = QStringLiteral("/leaderboard/unite/tournament?userId=%1&secondId=%2&limit=100")
                             .arg(Escape(user_->UserId()), Escape(tournamentId));
    const auto answer = co_await http_->Get<OnlyAnswer<LeaderboardResponse>>(path);
    const LeaderboardResponse response = Need(answer.first);
    ranks_[tournamentId] = response.position;
    co_return response;
}

// If the request fails or the answer is empty, MyRankModel has nothing to give until a leaderboard
// of this tournament is read.
Base::Task<TournamentsRepository::LimitedLeaderboardResponse> TournamentsRepository::GetTournamentSummaryLeaderboard(
    QString tournamentId, int cachedPosition)
{
    ranks_.erase(tournamentId);  // the match has changed it, whether or not an answer comes
    const QString path = QStringLiteral("/leaderboard/limited/tournament?userId=%1&secondId=%2&cachedPosition=%3")
                             .arg(Escape(user_->UserId()), Escape(tournamentId), QString::number(cachedPosition));
    const auto answer = co_await http_->Get<OnlyAnswer<LimitedLeaderboardResponse>>(path);
    const LimitedLeaderboardResponse response = Need(answer.first);
    ranks_[tournamentId] = response.currentPosition;
    co_return response;
}

std::optional<TournamentsRepository::RankModel> TournamentsRepository::MyRankModel(const QString& tournamentId) const
{
    const auto rank = ranks_.find(tournamentId);
    return rank == ranks_.end() ? std::nullopt : std::make_optional(rank->second);
}

// ---- prizes

Base::Task<> TournamentsRepository::FetchTournamentsRewards()
{
    // Taken before the request. Announcements are numbered from 0, so a number of at least known
    // means that the reward was announced while the request ran. With 2 announced before, the next
    // gets number 2 and is kept though the answer lacks it; older ones that the answer lacks are
    // dropped.
    const auto known = static_cast<int>(announcements_.size());
    auto rewards =
        co_await http_->Get<std::vector<Reward>>(QStringLiteral("/games/tournaments/promo/rewards?gameId=") + gameId);
    for (const Reward& reward : rewards_.Value()) {
        const auto announced = announcements_.find(reward.id);
        const bool isNewer = announced != announcements_.end() && announced->second >= known;
        if (isNewer && FindById(rewards, reward.id) == rewards.end())
            rewards.push_back(reward);
    }
    // Runs after the merge, so that it holds for both sources. A prize of another game goes out
    // too, unless the socket has announced it.
    std::erase_if(rewards, [this](const Reward& reward) {
        return claimed_.contains(reward.id) || (reward.gameId != gameId && !announcements_.contains(reward.id));
    });
    rewards_.OnNext(std::move(rewards));
}

Base::Task<TournamentsRepository::RewardCollected> TournamentsRepository::ClaimTournamentReward(QString rewardId)
{
    // A second call while the claim runs gets the same task, so a double tap sends one request. A
    // completed claim is not reused; the next call asks the server again.
    const auto running = claims_.find(rewardId);
    if (running != claims_.end() && !running->second.IsCompleted())
        return running->second;
    const auto claim = Claim(rewardId);
    claims_.insert_or_assign(rewardId, claim);
    return claim;
}

Base::Task<TournamentsRepository::RewardCollected> TournamentsRepository::Claim(QString rewardId)
{
    // Declared before end, which reads it by reference when the coroutine leaves: locals are
    // destroyed in reverse order.
    bool isCollected = false;
    // Someone else may have collected it, or an answer was lost.
    const Base::Finally end(*this, [this, &isCollected] {
        if (!isCollected)
            FetchTournamentsRewards().Forget();
    });
    const auto answer = co_await http_->Post<RewardCollected>(
        QStringLiteral("/games/tournaments/promo/rewards/claim?rewardId=") + Escape(rewardId));
    isCollected = answer.collected;
    if (isCollected) {
        // A fetch under way may still bring this prize in its answer, and leaves it out because of
        // this entry.
        claimed_.insert(rewardId);
        auto rewards = rewards_.Value();
        std::erase_if(rewards, [&rewardId](const Reward& reward) { return reward.id == rewardId; });
        rewards_.OnNext(std::move(rewards));
    }
    co_return answer;
}

Base::Task<> TournamentsRepository::SubscribeForSocketEvents()
{
    const auto root = sockets_->CreateNamespace(QStringLiteral("/"), 30000, true);
    co_await root->Initialized();
    rewardListener_ = Domain::SocketService::On<Reward>(
        *root, Base::EnumUtils::EnumToString(Domain::SocketService::ServerEvents::PromoTournamentReward),
        [this](const Reward& reward) { OnRewardAvailable(reward); });
}

void TournamentsRepository::OnRewardAvailable(const Reward& reward)
{
    auto rewards = rewards_.Value();
    if (claimed_.contains(reward.id) || FindById(rewards, reward.id) != rewards.end())
        return;
    // The number is the count of announcements before it, so the first gets 0;
    // FetchTournamentsRewards compares it with the count at its own start.
    announcements_.emplace(reward.id, static_cast<int>(announcements_.size()));
    rewards.push_back(reward);
    rewards_.OnNext(std::move(rewards));
}

}  // namespace Norvane::Application::Tournaments
