#pragma once

#include "base/json/Json.h"
#include "domain/persistentdata/UserPersistentRepository.h"

#include <QDateTime>

namespace Norvane::Domain::PersistentData {

/// The last duel invitation.
struct DuelPersistentData : IPersistentData<DuelPersistentData> {
    static constexpr auto FileName = "DuelData.json";
    Base::ReactiveProperty<Base::JsonValue> Args;  ///< the invitation as it came; null when there is none
    Base::ReactiveProperty<QDateTime> Timestamp;   ///< when it arrived (UTC)
    NORVANE_RECORD_OF(IPersistentData, DuelPersistentData, Args, Timestamp)
};

class DuelPersistentRepository : public UserPersistentRepository<DuelPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
