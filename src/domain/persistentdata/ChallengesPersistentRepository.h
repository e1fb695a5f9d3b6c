#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

#include <map>

namespace Norvane::Domain::PersistentData {

struct ChallengesData : IPersistentData<ChallengesData> {
    static constexpr auto FileName = "ChallengesData.json";
    /// By category: when its current challenges expire.
    Base::ReactiveProperty<std::map<QString, qint64>> ChallengesExpiresAt;
    /// By challenge: the progress that the player has seen.
    Base::ReactiveProperty<std::map<QString, int>> ChallengesSeenProgresses;
    NORVANE_RECORD_OF(IPersistentData, ChallengesData, ChallengesExpiresAt, ChallengesSeenProgresses)
};

class ChallengesPersistentRepository : public UserPersistentRepository<ChallengesData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
