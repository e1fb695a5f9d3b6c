#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

#include <vector>

namespace Norvane::Domain::PersistentData {

struct WatchedFilmsData : IPersistentData<WatchedFilmsData> {
    static constexpr auto FileName = "WatchedFilmsData.json";
    /// What the player has watched films for, as the server's claims name it, until the claim is sent.
    Base::ReactiveProperty<std::vector<QString>> Unclaimed;
    NORVANE_RECORD_OF(IPersistentData, WatchedFilmsData, Unclaimed)
};

class WatchedFilmsPersistentRepository : public UserPersistentRepository<WatchedFilmsData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
