#pragma once

#include "domain/persistentdata/PersistentRepository.h"

namespace Norvane::Domain::PersistentData {

/// A store with one file for the installation.
template <class Record>
class DevicePersistentRepository : public PersistentRepository<Record> {
public:
    explicit DevicePersistentRepository(std::shared_ptr<ISaveSystem> saveSystem)
        : PersistentRepository<Record>(std::move(saveSystem), QStringLiteral("device"))
    {
    }
};

}  // namespace Norvane::Domain::PersistentData
