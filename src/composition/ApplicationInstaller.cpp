/*
 * Fills the application's scope from the device's clock and folders, then lets the registered
 * features add their own bindings. Only after that does it resolve the QML host and prepare it for
 * the splash layout. Routes and the player's bindings are handed to the scene loader, not used
 * here directly.
 */
#include "composition/ApplicationInstaller.h"

#include "application/utils/SaveSystem.h"
#include "base/random/Random.h"
#include "composition/Feature.h"
#include "infrastructure/audio/SoundDevice.h"
#include "infrastructure/secrets/KeyFileSecretStore.h"
#include "ui/core/QmlHost.h"
#include "ui/core/RegisterTypes.h"
#include "ui/navigation/SceneLoader.h"

#include <QThreadPool>

namespace Norvane::Composition {

void InstallApplication(Base::Scope& scope, const Device& device)
{
    // A static initialiser runs once per process, so installing into a second scope does not
    // register the types again.
    [[maybe_unused]] static const bool areTypesKnown = (UI::RegisterTypes(), RegisterFeatureTypes(), true);
    // Without a graphics card Qt shares out each word that it draws among these threads: waking them takes longer.
    QThreadPool::globalInstance()->setMaxThreadCount(2);
    scope.BindInstance(device.clock);
    scope.Bind<Base::Random>([](Base::Scope&) { return std::make_shared<Base::Random>(); });
    scope.Bind<Base::Tweens>();
    scope.BindInstance<Domain::Audio::ISoundDevice>(
        std::make_shared<Infrastructure::Audio::SoundDevice>(device.soundFolder));
    scope.BindInstance(std::make_shared<Application::Utils::SaveSystem>(device.dataFolder))
        .As<Domain::PersistentData::ISaveSystem>();
    scope.BindInstance<Domain::PersistentData::ISecretStore>(
        std::make_shared<Infrastructure::Secrets::KeyFileSecretStore>(device.keyFile));
    // The factory keeps a reference to the application scope, which must therefore outlive its
    // use. AllRoutes throws on a route without a parent or with a twin, so such a mistake shows
    // when the loader is made.
    scope.Bind<UI::Navigation::SceneLoader>([&scope](Base::Scope& services) {
        return std::make_shared<UI::Navigation::SceneLoader>(AllRoutes(), scope, services.Resolve<Base::Clock>(),
                                                             services.Resolve<UI::QmlHost>(), InstallPlayer);
    });
    InstallFeatures(scope);
    const auto host = scope.Resolve<UI::QmlHost>();
    host->Prepare(QStringLiteral("Splash"));
    if (!device.cacheFolder.isEmpty())
        host->PicturesOfStart().Open(device.cacheFolder + QStringLiteral("/start.pictures"));
}

}  // namespace Norvane::Composition
