#pragma once

#include "application/utils/LastWord.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/challenges/IChallengesRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::PersistentData {
class ChallengesPersistentRepository;
}
namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::SocketService {
class ISocketService;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}
namespace Norvane::Domain::Utils {
class TimeService;
}

namespace Norvane::Application::Challenges {

/// The challenges as the server counts them. Its events, claims, the ends of day and week and a restored connection
/// keep the lists current; rewards that are left when a period ends are claimed for the player.
class ChallengesRepository : public Domain::Challenges::IChallengesRepository, public Base::Owner {
public:
    using Challenge = Domain::Challenges::Challenge;
    using Category = Domain::Challenges::ChallengesCategoryIds;

    ChallengesRepository(std::shared_ptr<BestHttp::BestHttpRepository> http,
                         std::shared_ptr<Domain::SocketService::ISocketService> sockets,
                         std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications,
                         std::shared_ptr<Domain::Utils::TimeService> time,
                         std::shared_ptr<Domain::PersistentData::ChallengesPersistentRepository> store,
                         std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user);

    Base::Task<> SubscribeForChallenges() override;
    Base::Task<> GenerateChallenges() override;
    Base::Observable<List> GetDailyChallenges(bool force) override { return Read(Category::Daily, force); }
    Base::Observable<List> GetWeeklyChallenges(bool force) override { return Read(Category::Weekly, force); }
    Base::Observable<List> GetMyAchievements(bool force) override { return Read(Category::Achievements, force); }
    Base::Task<List> GetOthersAchievements(QString userId) override;
    bool AreAchievementsEnabled() const override { return areAchievementsEnabled_; }
    bool AreWeeklyChallengesEnabled() const override { return areWeeklyChallengesEnabled_; }
    Base::Task<std::optional<Challenge>> GetHighestPriorityChallenge() override;

    Base::Task<> ClaimChallenge(QString challengeId, Category categoryId) override;
    Base::Task<> ClaimAchievement(QString challengeId) override;
    Base::Task<> RerollChallenge(QString challengeId, Category categoryId, bool useSkippies) override;

    std::map<QString, qint64> ChallengesExpiresAt() const override;
    int GetCurrentChallengeSeenProgress(const Challenge& challenge) override;
    std::optional<Challenge> GetLatestMilestoneReachedAchievement() const override { return latestMilestone_; }

private:
    struct UpdatedChallenges;
    using Subject = Base::BehaviorSubject<List>;

    Subject& ListOf(Category category) { return lists_[static_cast<std::size_t>(category)]; }
    Base::Observable<List> Read(Category category, bool force);
    Base::Task<> FetchFor(Base::Observable<List>::SinkPtr sink, Category category,
                          std::shared_ptr<Base::Disposable> subscription);

    Base::Task<> Fetch();
    void Take(Category category, List challenges);
    void BeginPeriod(Category category, const List& challenges);

    /// Something has changed, or may have: fetches at once, and again after growing pauses until there is an answer
    /// with challenges that still run.
    Base::Task<> Renew();
    bool IsFetching() const { return fetching_ && !fetching_->IsCompleted(); }
    /// A period has ended, or the first lists could not be had.
    bool IsOutOfDate();
    List Unclaimed(const std::function<bool(const Challenge&)>& isOver);
    /// What the server fails to pay stays claimable. Ends early, with a ConnectionException, only when the server can
    /// not be reached.
    Base::Task<> ClaimWhatIsLeft(List left);

    Base::Task<> Claim(QString challengeId, Category categoryId);
    void OnChallengeProgressUpdated(const UpdatedChallenges& update);
    void Announce(Challenge& updated);
    /// Puts a challenge in the place of the one with its id; false when there is none.
    bool Replace(const Challenge& challenge);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::SocketService::ISocketService> sockets_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Utils::TimeService> time_;
    std::shared_ptr<Domain::PersistentData::ChallengesPersistentRepository> store_;

    Subject lists_[3];  ///< by category
    bool isLoaded_ = false;
    bool areAchievementsEnabled_ = false;
    bool areWeeklyChallengesEnabled_ = false;
    std::optional<Challenge> latestMilestone_;

    std::optional<Base::Task<>> fetching_;
    Base::Milliseconds pause_;  ///< before the next try
    Base::Disposable nextTry_;
    std::map<QString, Base::Task<>> claims_;
    Base::Disposable progressListener_;
    Utils::LastWord lastWord_;
};

}  // namespace Norvane::Application::Challenges
