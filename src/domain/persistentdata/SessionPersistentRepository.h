#pragma once

#include "domain/authentication/sessions/Session.h"
#include "domain/persistentdata/DevicePersistentRepository.h"

#include <optional>

namespace Norvane::Domain::PersistentData {

class ISecretStore;

struct SessionPersistentData : IPersistentData<SessionPersistentData> {
    static constexpr auto FileName = "SessionData.json";
    Base::ReactiveProperty<std::optional<Authentication::Sessions::Session>> Session;  ///< nothing when signed out
    NORVANE_RECORD_OF(IPersistentData, SessionPersistentData, Session)
};

/// The sign-in. Its token is protected in the file, and readable in the record.
class SessionPersistentRepository : public DevicePersistentRepository<SessionPersistentData> {
public:
    SessionPersistentRepository(std::shared_ptr<ISaveSystem> saveSystem, std::shared_ptr<ISecretStore> secretStore);
};

}  // namespace Norvane::Domain::PersistentData
