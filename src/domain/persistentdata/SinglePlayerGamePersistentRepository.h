#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct SinglePlayerGamePersistentData : IPersistentData<SinglePlayerGamePersistentData> {
    static constexpr auto FileName = "SinglePlayerGameData.json";
    Base::ReactiveProperty<QString>
        Domino;  ///< the saved match: the local match server's state as JSON; null when there is none
    NORVANE_RECORD_OF(IPersistentData, SinglePlayerGamePersistentData, Domino)
};

class SinglePlayerGamePersistentRepository : public UserPersistentRepository<SinglePlayerGamePersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;

    // The saved match's settings, for this run only.
    QString mode;
    int gamePoints = 0;
    int playersPerTeam = 0;
};

}  // namespace Norvane::Domain::PersistentData
