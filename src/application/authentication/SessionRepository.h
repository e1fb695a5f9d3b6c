/*
 * Reads and writes the signed-in session as one optional value inside the persistent store; an
 * empty optional means that nobody is signed in. Session() hands it out as an observable, Get() as
 * the value of the moment. No copy is kept here, so users of the same store share one session.
 */
#pragma once

#include "domain/authentication/sessions/ISessionRepository.h"
#include "domain/persistentdata/SessionPersistentRepository.h"

namespace Norvane::Application::Authentication {

/// Keeps the sign-in in the device's own store.
class SessionRepository : public Domain::Authentication::Sessions::ISessionRepository {
public:
    using SessionRecord = Domain::Authentication::Sessions::Session;

    explicit SessionRepository(std::shared_ptr<Domain::PersistentData::SessionPersistentRepository> store)
        : store_(std::move(store))
    {
    }

    Base::Observable<std::optional<SessionRecord>> Session() const override { return store_->Data().Session; }
    void Add(const SessionRecord& session) override { store_->Data().Session = session; }
    void Remove() override { store_->Data().Session = std::nullopt; }
    std::optional<SessionRecord> Get() const override { return store_->Data().Session.Value(); }

private:
    std::shared_ptr<Domain::PersistentData::SessionPersistentRepository> store_;
};

}  // namespace Norvane::Application::Authentication
