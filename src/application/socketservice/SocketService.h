/*
 * Declares the owner of the socket connection and its namespaces, which also answers whether the
 * root is connected. It can be used again after Dispose, starting with a new root namespace.
 */
#pragma once

#include "base/injection/Scope.h"
#include "base/socketio/SocketManager.h"
#include "domain/socketservice/ISocketService.h"
#include "domain/socketservice/ISocketStatus.h"

namespace Norvane::Application::Config {
class ApplicationConfigService;
}
namespace Norvane::Domain::Authentication::Sessions {
class ISessionService;
}

namespace Norvane::Application::SocketService {

class SocketNamespace;

class SocketService : public Domain::SocketService::ISocketService,
                      public Domain::SocketService::ISocketStatus,
                      public Base::IDisposable,
                      public Base::Owner {
public:
    SocketService(std::shared_ptr<Config::ApplicationConfigService> configService,
                  std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService,
                  std::shared_ptr<Base::Clock> clock);
    ~SocketService() override;

    // The implementation does not use timeoutMs.
    Domain::SocketService::SocketNamespacePtr CreateNamespace(const QString& nspName, int timeoutMs,
                                                              bool autoReconnect) override;
    bool IsConnected() const override;
    void Dispose() override;
    /// To be told when the game returns from the background.
    void OnReturn();

private:
    void CreateManager();
    // Called by the namespace's own OnDestroyed, so the object may still be running its Destroy at
    // that time.
    void DestroyNamespace(const QString& name);

    std::shared_ptr<Config::ApplicationConfigService> configService_;
    std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService_;
    std::shared_ptr<Base::Clock> clock_;
    // Null until the root is created and again after Dispose.
    std::shared_ptr<Base::SocketIo::SocketManager> manager_;
    struct Entry {
        std::shared_ptr<SocketNamespace> nsp;
        // Declared after nsp and therefore released before it. Empty for the root.
        Base::Disposable onDestroyed;
    };
    // The keys carry the leading slash that CreateNamespace adds.
    std::map<QString, Entry> namespaces_;
};

}  // namespace Norvane::Application::SocketService
