#pragma once

#include "base/reactive/Observable.h"
#include "domain/tournaments/Tournament.h"

namespace Norvane::Domain::Tournaments {

class ITournamentsRepository {
public:
    virtual ~ITournamentsRepository() = default;
    virtual Base::Task<> SubscribeForSocketEvents() = 0;
    virtual Base::Task<std::vector<TournamentResponse>> GetAllTournaments() = 0;
    virtual Base::Task<> FetchTournamentsRewards() = 0;
    virtual Base::Observable<std::vector<PromoTournamentReward>> TournamentsRewards() const = 0;
};

}  // namespace Norvane::Domain::Tournaments
