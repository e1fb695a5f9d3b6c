/*
 * Answers for tournaments where there are none: the calls finish at once with nothing, and no
 * server is asked.
 */
#pragma once

#include "base/reactive/BehaviorSubject.h"
#include "domain/tournaments/ITournamentsRepository.h"

namespace Norvane::Application::Tournaments {

/// Nobody plays for a cup.
class NoTournaments : public Domain::Tournaments::ITournamentsRepository {
public:
    using Tournament = Domain::Tournaments::TournamentResponse;
    using Reward = Domain::Tournaments::PromoTournamentReward;

    Base::Task<> SubscribeForSocketEvents() override { return Base::CompletedTask(); }
    Base::Task<std::vector<Tournament>> GetAllTournaments() override
    {
        return Base::CompletedTask(std::vector<Tournament>());
    }
    Base::Task<> FetchTournamentsRewards() override { return Base::CompletedTask(); }
    Base::Observable<std::vector<Reward>> TournamentsRewards() const override { return none_; }

private:
    // Never given a value after its construction, so whoever subscribes sees the empty list it
    // starts with and no change after it.
    Base::BehaviorSubject<std::vector<Reward>> none_;
};

}  // namespace Norvane::Application::Tournaments
