/*
 * Stands in for the challenges backend so that a test controls both the data and the moment of
 * each answer. The test pushes lists into the public subjects, and the getters hand those same
 * subjects or their current values back. Claims and rerolls note the id they were given and return
 * a task that stays open until the test completes `answer`. The other calls finish at once.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/challenges/IChallengesRepository.h"

namespace Norvane::Domain::Challenges {

/// Challenges that a test sets, and a server that answers when the test says so.
struct FakeChallengesRepository : IChallengesRepository {
    Base::Task<> SubscribeForChallenges() override { return Base::CompletedTask(); }
    Base::Task<> GenerateChallenges() override
    {
        ++fetches;
        return Base::CompletedTask();
    }
    Base::Observable<List> GetDailyChallenges(bool) override { return daily; }
    Base::Observable<List> GetWeeklyChallenges(bool) override { return weekly; }
    Base::Observable<List> GetMyAchievements(bool) override { return achievements; }
    Base::Task<List> GetOthersAchievements(QString) override { return Base::CompletedTask(achievements.Value()); }
    bool AreAchievementsEnabled() const override { return true; }
    bool AreWeeklyChallengesEnabled() const override { return !weekly.Value().empty(); }
    Base::Task<std::optional<Challenge>> GetHighestPriorityChallenge() override { return Base::CompletedTask(best); }
    Base::Task<> ClaimChallenge(QString challengeId, ChallengesCategoryIds) override
    {
        claimed << challengeId;
        // A new source for each call: `answer` reaches the task of the latest claim or reroll, and
        // a test that starts another one first can no longer finish the earlier task through it.
        answer = Base::TaskCompletionSource<>();
        return answer.GetTask();
    }
    Base::Task<> ClaimAchievement(QString challengeId) override
    {
        return ClaimChallenge(challengeId, ChallengesCategoryIds::Achievements);
    }
    Base::Task<> RerollChallenge(QString challengeId, ChallengesCategoryIds, bool useSkippies) override
    {
        (useSkippies ? rerolledForSkippies : rerolledForVideo) << challengeId;
        answer = Base::TaskCompletionSource<>();
        return answer.GetTask();
    }
    std::map<QString, qint64> ChallengesExpiresAt() const override { return expiresAt; }
    int GetCurrentChallengeSeenProgress(const Challenge& challenge) override
    {
        // Hands back the progress stored by the previous call and stores the present one. An id
        // not met before starts at 0, so with a progress of 3 the first call gives 0 and the
        // second gives 3.
        return std::exchange(seen[challenge.id], challenge.currentProgress);
    }
    std::optional<Challenge> GetLatestMilestoneReachedAchievement() const override { return milestone; }

    Base::BehaviorSubject<List> daily, weekly, achievements;
    std::optional<Challenge> best, milestone;
    std::map<QString, qint64> expiresAt;
    std::map<QString, int> seen;
    int fetches = 0;
    QStringList claimed, rerolledForSkippies, rerolledForVideo;
    Base::TaskCompletionSource<> answer;  ///< to the last claim or reroll
};

}  // namespace Norvane::Domain::Challenges
