#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

#include <vector>

namespace Norvane::Domain::PersistentData {

/// What the server had on offer for a film when the film's claim was sent. A claim that has arrived has changed that.
struct FilmClaim {
    QString what;       ///< as the server's claims name it
    int count = 0;      ///< how many the player has had, or can still have
    qint64 endsAt = 0;  ///< Unix seconds
    NORVANE_RECORD(FilmClaim, what, count, endsAt)
    bool operator==(const FilmClaim&) const = default;
};

struct WatchedFilmsData : IPersistentData<WatchedFilmsData> {
    static constexpr auto FileName = "WatchedFilmsData.json";
    /// What the player has watched films for, as the server's claims name it, until the claim is sent.
    Base::ReactiveProperty<std::vector<QString>> Unclaimed;
    /// Claims that were sent, until they are answered.
    Base::ReactiveProperty<std::vector<FilmClaim>> Unanswered;
    NORVANE_RECORD_OF(IPersistentData, WatchedFilmsData, Unclaimed, Unanswered)
};

class WatchedFilmsPersistentRepository : public UserPersistentRepository<WatchedFilmsData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
