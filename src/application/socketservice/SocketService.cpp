/*
 * Keeps one namespace per name and one connection manager that they share. The root namespace has
 * to be created first, because that step builds the manager from the configuration and the session
 * token. Other namespaces remove themselves from the map when they are destroyed, while the root
 * entry stays until Dispose.
 */
#include "application/socketservice/SocketService.h"

#include "application/config/ApplicationConfigService.h"
#include "application/socketservice/CustomJsonEncoder.h"
#include "application/socketservice/SocketNamespace.h"
#include "base/log/Log.h"
#include "domain/authentication/sessions/ISessionService.h"
#include "domain/socketservice/SocketExceptions.h"

namespace Norvane::Application::SocketService {

namespace {

const QString root = QStringLiteral("/");

}  // namespace

SocketService::SocketService(std::shared_ptr<Config::ApplicationConfigService> configService,
                             std::shared_ptr<Domain::Authentication::Sessions::ISessionService> sessionService,
                             std::shared_ptr<Base::Clock> clock)
    : configService_(std::move(configService)), sessionService_(std::move(sessionService)), clock_(std::move(clock))
{
}

SocketService::~SocketService()
{
    SocketService::Dispose();
    EndLife();
}

Domain::SocketService::SocketNamespacePtr SocketService::CreateNamespace(const QString& nspName, int,
                                                                         bool autoReconnect)
{
    // "chat" and "/chat" both become "/chat" and so lead to the same namespace.
    const QString name = nspName.startsWith(root) ? nspName : root + nspName;
    if (name != root && !namespaces_.contains(root))
        throw Domain::SocketService::NoRootNamespaceFoundException();
    // An existing namespace is reconnected if it is closed and keeps the autoReconnect it was
    // created with.
    if (const auto known = namespaces_.find(name); known != namespaces_.end()) {
        Base::Log::Debug(Tag + QStringLiteral(" Namespace %1 is already created.").arg(name));
        const auto nsp = known->second.nsp;
        nsp->Connect();
        return nsp;
    }
    if (name == root)
        CreateManager();
    // The root reconnects by itself whatever the caller asks for.
    const auto nsp = std::make_shared<SocketNamespace>(
        clock_, manager_, name, configService_->Config().namespaceDestroyDelayInMs, name == root || autoReconnect);
    Entry& entry = namespaces_[name];
    entry.nsp = nsp;
    // A destroyed root keeps its entry, so asking for it again reconnects the same object on the
    // same manager.
    if (name != root)
        entry.onDestroyed = nsp->OnDestroyed().SafeSubscribe([this](const QString& gone) { DestroyNamespace(gone); });
    return nsp;
}

bool SocketService::IsConnected() const
{
    const auto found = namespaces_.find(root);
    return found != namespaces_.end() && found->second.nsp->IsConnected();
}

void SocketService::CreateManager()
{
    Base::SocketIo::SocketOptions options;
    options.address = QUrl(configService_->Config().socketUrl + QStringLiteral("/socket.io/"));
    // Read once per manager: a changed token takes effect only after Dispose and a new root.
    const QString token = sessionService_->GetSession().token.value;
    // QUrlQuery leaves a plus sign as it is, and servers commonly read that as a space; encoded,
    // "a+b" travels as "a%2Bb".
    options.query.addQueryItem(QStringLiteral("token"), QString::fromLatin1(QUrl::toPercentEncoding(token)));
    options.reconnectionAttempts = ReconnectAttemptsMax;
    options.encoder = std::make_shared<CustomJsonEncoder>();
    manager_ = std::make_shared<Base::SocketIo::SocketManager>(clock_, std::move(options));
    Base::Log::Info(Tag + QStringLiteral(" connecting to ") + manager_->Address().toString());
}

void SocketService::OnReturn()
{
    // There is no manager before the first root or after Dispose.
    if (manager_)
        manager_->OnAwake();
}

/// Its owner may ask for the name again at once: that makes a new one.
void SocketService::DestroyNamespace(const QString& name) { namespaces_.extract(name); }

void SocketService::Dispose()
{
    Base::Log::Debug(Tag + QStringLiteral(" Disposing SocketService"));
    // The map is emptied before the loop, so the DestroyNamespace calls that Destroy sets off find
    // nothing and cannot disturb the iteration.
    for (const auto& [name, entry] : std::exchange(namespaces_, {}))
        entry.nsp->Destroy();
    // Closed after its namespaces; a second Dispose finds null here.
    if (const auto manager = std::exchange(manager_, nullptr))
        manager->Close();
}

}  // namespace Norvane::Application::SocketService
