#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct TutorialPersistentData : IPersistentData<TutorialPersistentData> {
    static constexpr auto FileName = "TutorialData.json";
    /// The game that the player has won in his first tutorial, until the server has answered for its reward.
    Base::ReactiveProperty<QString> RewardOwedFor;
    NORVANE_RECORD_OF(IPersistentData, TutorialPersistentData, RewardOwedFor)
};

class TutorialPersistentRepository : public UserPersistentRepository<TutorialPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
