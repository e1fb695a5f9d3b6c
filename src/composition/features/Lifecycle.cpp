// Tells the game when it goes into the background, and when it comes back.

#include "composition/Feature.h"
#include "domain/services/AppLifecycleService.h"

#include <QGuiApplication>

namespace Norvane::Composition {

namespace {

using Domain::Services::AppLifecycleService;

// Needs a running QGuiApplication, as it connects to qGuiApp.
std::shared_ptr<AppLifecycleService> MakeLifecycle(Base::Scope&)
{
    const auto lifecycle = std::make_shared<AppLifecycleService>();
    const auto follow = [weak = std::weak_ptr(lifecycle)](Qt::ApplicationState state) {
        // Suspended and hidden count as paused. Inactive doesn't, so merely losing the focus
        // pauses nothing.
        const bool isPaused = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
        // Passes on changes alone: going from hidden to suspended stays paused and calls nothing.
        if (const auto alive = weak.lock(); alive && alive->IsPaused() != isPaused)
            alive->SetPaused(isPaused);
    };
    // The connection lives as long as qGuiApp, hence the weak pointer: a state change after the
    // service has gone is ignored.
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, qGuiApp, follow);
    return lifecycle;
}

}  // namespace

const RegisteredFeature lifecycle({
    .application = [](Base::Scope& scope) { scope.Bind<AppLifecycleService>(MakeLifecycle); },
});

}  // namespace Norvane::Composition
