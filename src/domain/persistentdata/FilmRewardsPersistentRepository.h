#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct FilmRewardsPersistentData : IPersistentData<FilmRewardsPersistentData> {
    static constexpr auto FileName = "FilmRewardsData.json";
    /// What the player has watched films for while it could not be claimed, by the names of the server's claims.
    Base::ReactiveProperty<std::vector<QString>> Owed;
    NORVANE_RECORD_OF(IPersistentData, FilmRewardsPersistentData, Owed)
};

class FilmRewardsPersistentRepository : public UserPersistentRepository<FilmRewardsPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
