#pragma once

#include "base/task/Owner.h"
#include "domain/persistentdata/PersistentRepository.h"

namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::Domain::PersistentData {

/// A store with one file for each player. When another player signs in, it goes on with that player's file.
template <class Record>
class UserPersistentRepository : public PersistentRepository<Record>, public Base::Owner {
public:
    UserPersistentRepository(std::shared_ptr<ISaveSystem> saveSystem,
                             std::shared_ptr<Users::ICurrentUserDataRepository> currentUser);
};

}  // namespace Norvane::Domain::PersistentData
