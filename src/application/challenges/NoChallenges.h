/*
 * Stands in for the challenges repository with answers that need no server: its tasks are complete
 * when they are returned, its lists are empty and achievements count as switched off.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/challenges/IChallengesRepository.h"

namespace Norvane::Application::Challenges {

/// Nobody is challenged.
class NoChallenges : public Domain::Challenges::IChallengesRepository {
public:
    Base::Task<> SubscribeForChallenges() override { return Base::CompletedTask(); }
    Base::Task<> GenerateChallenges() override { return Base::CompletedTask(); }
    Base::Observable<List> GetDailyChallenges(bool) override { return none_; }
    Base::Observable<List> GetWeeklyChallenges(bool) override { return none_; }
    Base::Observable<List> GetMyAchievements(bool) override { return none_; }
    Base::Task<List> GetOthersAchievements(QString) override { return Base::CompletedTask(List()); }
    Base::Task<> ClaimAchievement(QString) override { return Base::CompletedTask(); }
    bool AreAchievementsEnabled() const override { return false; }
    std::map<QString, qint64> ChallengesExpiresAt() const override { return {}; }
    std::optional<Domain::Challenges::Challenge> GetLatestMilestoneReachedAchievement() const override { return {}; }

private:
    // A BehaviorSubject and not a plain Subject, so that whoever subscribes gets the empty list at
    // once and does not wait for one that is never sent.
    Base::BehaviorSubject<List> none_;
};

}  // namespace Norvane::Application::Challenges
