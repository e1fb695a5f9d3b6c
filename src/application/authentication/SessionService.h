/*
 * Passes session starts, ends and observation on to the session repository, and turns an absent
 * session into an exception for callers that need one.
 */
#pragma once

#include "domain/authentication/sessions/ISessionRepository.h"
#include "domain/authentication/sessions/ISessionService.h"

namespace Norvane::Application::Authentication {

class SessionService : public Domain::Authentication::Sessions::ISessionService {
public:
    using SessionRecord = Domain::Authentication::Sessions::Session;

    explicit SessionService(std::shared_ptr<Domain::Authentication::Sessions::ISessionRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Observable<std::optional<SessionRecord>> Session() const override { return repository_->Session(); }
    void StartSession(const SessionRecord& session) override { repository_->Add(session); }
    SessionRecord GetSession() const override
    {
        // The optional is read once and tested on that copy, so the session cannot vanish between
        // check and use. BestHttpRepository::Call counts on the exception below to send signed-out
        // requests without a token.
        if (const std::optional<SessionRecord> session = repository_->Get())
            return *session;
        throw Domain::Authentication::Sessions::NoSessionFoundException();
    }
    void EndSession() override { repository_->Remove(); }

private:
    std::shared_ptr<Domain::Authentication::Sessions::ISessionRepository> repository_;
};

}  // namespace Norvane::Application::Authentication
