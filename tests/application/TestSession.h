/*
 * Gives tests a session held in memory and a configuration that points at a test server. The
 * observable and GetSession() read the same subject, so a session that starts or ends is seen by
 * subscribers and direct callers alike.
 */
#pragma once

#include "application/config/ApplicationConfigService.h"
#include "base/reactive/BehaviorSubject.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "support/NoFiles.h"

namespace Norvane::Tests {

struct TestSession : Domain::Authentication::Sessions::ISessionService {
    using SessionRecord = Domain::Authentication::Sessions::Session;

    explicit TestSession(const QString& token = {})
    {
        // Null, not empty, decides: without an argument nobody is signed in, while an empty but
        // non-null token would start a session. The qualified name makes plain that a constructor
        // does not reach the override of a derived class.
        if (!token.isNull())
            TestSession::StartSession({{token}, {}});
    }
    Base::Observable<std::optional<SessionRecord>> Session() const override { return session; }
    void StartSession(const SessionRecord& started) override { session.OnNext(started); }
    SessionRecord GetSession() const override
    {
        // A missing session is an exception and not an empty record, so callers must be ready for
        // it.
        if (!session.Value())
            throw Domain::Authentication::Sessions::NoSessionFoundException();
        return *session.Value();
    }
    void EndSession() override { session.OnNext(std::nullopt); }

    Base::BehaviorSubject<std::optional<SessionRecord>> session;
};

/// A build that talks to the given address, and signs with the given secret.
inline std::shared_ptr<Application::Config::ApplicationConfigService> ConfigFor(const QString& address,
                                                                                const QString& secret = {})
{
    auto assets = std::make_shared<Application::Config::ConfigAssets>();
    assets->environmentConfig.environment = QStringLiteral("qa");
    assets->qaConfig.baseUrl = address;
    assets->qaConfig.socketUrl = address;
    assets->qaConfig.VNK_API_SECRET = secret;
    // Request paths in the tests begin with this version unless the call names another.
    assets->qaConfig.version = QStringLiteral("/v1");
    assets->qaConfig.namespaceDestroyDelayInMs = 1000;
    return std::make_shared<Application::Config::ApplicationConfigService>(
        std::make_shared<Domain::PersistentData::DeveloperSettingsPersistentRepository>(std::make_shared<NoFiles>()),
        assets);
}

}  // namespace Norvane::Tests
