/*
 * Stores one flag for each player, in a file of his own; the record declares no IsAutoSaved, so a
 * change of the flag saves the store by itself.
 */
#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct BonusesPermissionPopUpPersistentData : IPersistentData<BonusesPermissionPopUpPersistentData> {
    static constexpr auto FileName = "BonusesPermissionPopUpData.json";
    Base::ReactiveProperty<bool> BonusesPushNotficationPermissionRequested;
    NORVANE_RECORD_OF(IPersistentData, BonusesPermissionPopUpPersistentData, BonusesPushNotficationPermissionRequested)
};

class BonusesPermissionPopUpPersistentRepository
    : public UserPersistentRepository<BonusesPermissionPopUpPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
