#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Domain::PersistentData {

struct PurchasesPersistentData : IPersistentData<PurchasesPersistentData> {
    static constexpr auto FileName = "PurchasesData.json";
    /// The ids of what the player has bought from this device, the latest last. The support desk asks for them.
    Base::ReactiveProperty<std::vector<QString>> Completed;
    NORVANE_RECORD_OF(IPersistentData, PurchasesPersistentData, Completed)
};

class PurchasesPersistentRepository : public UserPersistentRepository<PurchasesPersistentData> {
public:
    using UserPersistentRepository::UserPersistentRepository;
};

}  // namespace Norvane::Domain::PersistentData
