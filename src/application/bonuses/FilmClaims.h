#pragma once

#include "base/json/Json.h"
#include "base/task/Owner.h"
#include "base/task/Task.h"
#include "base/time/Clock.h"
#include "domain/bonuses/BonusDto.h"
#include "domain/persistentdata/WatchedFilmsPersistentRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Bonuses {

/// Claims what the player has watched films for. A film stays written down until the server has answered, so that
/// neither the end of the game nor a failing server costs him its reward.
class FilmClaims : public Base::Owner {
public:
    using BonusDto = Domain::Bonuses::BonusDto;

    /// `getBonuses` asks the server how they stand.
    FilmClaims(std::shared_ptr<BestHttp::BestHttpRepository> http,
               std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films,
               std::shared_ptr<Base::Clock> clock, std::function<Base::Task<BonusDto>()> getBonuses);
    ~FilmClaims() { EndLife(); }

    /// He has watched one for this, as the server's claims name it. One that could not be claimed yet is the same.
    void Add(const QString& what);
    Base::Task<Base::JsonValue> Claim(QString what, BonusDto now);
    /// Without a film.
    Base::Task<Base::JsonValue> PayWithSkippies(const QString& what) { return Send(what, true); }
    /// What earlier runs of the game have left.
    Base::Task<> ClaimOld();

private:
    using FilmClaim = Domain::PersistentData::FilmClaim;

    Base::Task<Base::JsonValue> Send(const QString& what, bool useSkippies);
    Base::Task<> ClaimOld(QString what, std::optional<FilmClaim> unanswered);

    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    std::shared_ptr<Domain::PersistentData::WatchedFilmsPersistentRepository> films_;
    std::shared_ptr<Base::Clock> clock_;
    std::function<Base::Task<BonusDto>()> getBonuses_;
};

}  // namespace Norvane::Application::Bonuses
