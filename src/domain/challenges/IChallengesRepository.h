#pragma once

#include "base/reactive/Observable.h"
#include "domain/challenges/Challenge.h"

#include <map>

namespace Norvane::Domain::Challenges {

/// The player's challenges and achievements. The lists live as long as the repository: whoever follows one gets
/// tomorrow's as well.
class IChallengesRepository {
public:
    using List = std::vector<Challenge>;

    virtual ~IChallengesRepository() = default;
    virtual Base::Task<> SubscribeForChallenges() = 0;
    /// Loads all lists.
    virtual Base::Task<> GenerateChallenges() = 0;
    // The current list at once, then every new one. With `force` it is fetched anew first. A kind of challenge that the
    // server does not offer is an empty list.
    virtual Base::Observable<List> GetDailyChallenges(bool force) = 0;
    virtual Base::Observable<List> GetWeeklyChallenges(bool force) = 0;
    virtual Base::Observable<List> GetMyAchievements(bool force) = 0;
    virtual Base::Task<List> GetOthersAchievements(QString userId) = 0;
    virtual bool AreAchievementsEnabled() const = 0;
    virtual bool AreWeeklyChallengesEnabled() const = 0;

    /// Of the daily, then the weekly challenges the first that can be claimed; else the first that is begun; else the
    /// first that is open.
    virtual Base::Task<std::optional<Challenge>> GetHighestPriorityChallenge() = 0;

    // Each ends with the server's answer; the lists follow by themselves.
    virtual Base::Task<> ClaimChallenge(QString challengeId, ChallengesCategoryIds categoryId) = 0;
    virtual Base::Task<> ClaimAchievement(QString challengeId) = 0;
    virtual Base::Task<> RerollChallenge(QString challengeId, ChallengesCategoryIds categoryId, bool useSkippies) = 0;

    /// By the wire name of the category: when its challenges end, in Unix seconds.
    virtual std::map<QString, qint64> ChallengesExpiresAt() const = 0;
    /// The progress of a challenge that the player has been shown; from now on he has seen all of it.
    virtual int GetCurrentChallengeSeenProgress(const Challenge& challenge) = 0;
    /// The achievement of which the player has reached a milestone last, if he has.
    virtual std::optional<Challenge> GetLatestMilestoneReachedAchievement() const = 0;
};

}  // namespace Norvane::Domain::Challenges
