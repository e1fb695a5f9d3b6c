// The line to the backend, and who is signed in on this device.

#include "application/authentication/SessionRepository.h"
#include "application/authentication/SessionService.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/config/ApplicationConfigService.h"
#include "application/config/HttpConfigRepository.h"
#include "application/deviceinfoservice/DeviceInfoService.h"
#include "application/deviceinfoservice/Reachability.h"
#include "application/exceptions/ExceptionFactories.h"
#include "application/socketservice/SocketService.h"
#include "composition/Feature.h"
#include "domain/persistentdata/DeveloperSettingsPersistentRepository.h"
#include "domain/services/AppLifecycleService.h"
#include "domain/utils/TimeService.h"

namespace Norvane::Composition {

using namespace Application;

namespace {

// Binding the class plainly would create a socket that never hears of the app's return. This
// factory adds the subscription and hands it to Own, which ties it to the socket. That is why the
// callback holds a raw pointer: a shared_ptr captured there would let the socket keep itself
// alive.
std::shared_ptr<SocketService::SocketService> MakeSocketService(Base::Scope& services)
{
    auto socket = services.Instantiate<SocketService::SocketService>();
    socket->Own(services.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe(
        [line = socket.get()](bool isPaused) {
            // Only the return counts: true does nothing here, false calls OnReturn.
            if (!isPaused)
                line->OnReturn();
        }));
    return socket;
}

// Built like the socket above, but it acts on the opposite edge: the identifier is kept when the
// app pauses. A mobile system may end a paused app without further notice, so work left for later
// might not happen.
std::shared_ptr<DeviceInfoService::DeviceInfoService> MakeDeviceInfoService(Base::Scope& services)
{
    auto device = services.Instantiate<DeviceInfoService::DeviceInfoService>();
    device->Own(services.Resolve<Domain::Services::AppLifecycleService>()->OnPause().SafeSubscribe(
        [info = device.get()](bool isPaused) {
            if (isPaused)
                info->KeepIdentifier();
        }));
    return device;
}

}  // namespace

// Both factories resolve AppLifecycleService, which the lifecycle feature binds in its application
// step. The socket is made from the player scope, so that scope must be able to reach the
// application's bindings.
const RegisteredFeature backend({
    .application =
        [](Base::Scope& scope) {
            scope.Bind<Domain::PersistentData::DeveloperSettingsPersistentRepository>();
            scope.Bind<Domain::PersistentData::SessionPersistentRepository>();
            scope.Bind<DeviceInfoService::DeviceInfoService>(MakeDeviceInfoService)
                .As<Domain::DeviceInfoService::IDeviceInfoService>();
            scope.BindTo<Domain::Services::IReachability, DeviceInfoService::Reachability>();
            // The assets come from the static Packaged(), so a lambda builds them and the scope it
            // receives goes unused.
            scope.Bind<Config::ConfigAssets>(
                [](Base::Scope&) { return std::make_shared<Config::ConfigAssets>(Config::ConfigAssets::Packaged()); });
            scope.Bind<Config::ApplicationConfigService>();
            scope.BindTo<Domain::Core::Exceptions::IApplicationExceptionFactory,
                         Exceptions::ApplicationExceptionFactory>();
            scope.BindTo<Domain::Core::Exceptions::IDomainExceptionFactory, Exceptions::DomainExceptionFactory>();
            scope.BindTo<Domain::Authentication::Sessions::ISessionRepository, Authentication::SessionRepository>();
            scope.BindTo<Domain::Authentication::Sessions::ISessionService, Authentication::SessionService>();
            scope.Bind<Domain::Utils::TimeService>();
            scope.Bind<BestHttp::BestHttpRepository>();
            scope.BindTo<Domain::Config::IConfigRepository, Config::HttpConfigRepository>();
        },
    .player =
        [](Base::Scope& scope) {
            // Both interfaces hang on the one binding that uses MakeSocketService. A separate
            // BindTo for either would go round the factory and lose the subscription to the app's
            // return.
            scope.Bind<SocketService::SocketService>(MakeSocketService)
                .As<Domain::SocketService::ISocketService, Domain::SocketService::ISocketStatus>();
        },
});

}  // namespace Norvane::Composition
