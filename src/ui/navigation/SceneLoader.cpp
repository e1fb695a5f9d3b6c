/*
 * Keeps the loaded scenes by name, each with its scope and its controllers, on top of one player's
 * scope that they share. LoadScene makes that scope on first need and then builds the controllers
 * from the route table; the Find methods search only what is loaded. Loading and unloading change
 * the map before they wait a frame, so whoever asks in the meantime sees the new state.
 */
#include "ui/navigation/SceneLoader.h"

#include "ui/core/QmlHost.h"
#include "ui/navigation/NavigationExceptions.h"

#include <algorithm>

namespace Norvane::UI::Navigation {

SceneLoader::SceneLoader(RouteTable routes, Base::Scope& applicationScope, std::shared_ptr<Base::Clock> clock,
                         std::shared_ptr<QmlHost> host, std::function<void(Base::Scope&)> installPlayer)
    : routes_(std::move(routes)),
      applicationScope_(applicationScope),
      clock_(std::move(clock)),
      host_(std::move(host)),
      installPlayer_(std::move(installPlayer))
{
}

SceneLoader::~SceneLoader() { EndLife(); }

Base::Scope& SceneLoader::PlayerScope()
{
    if (!player_) {
        player_ = std::make_unique<Base::Scope>(&applicationScope_);
        if (installPlayer_)
            installPlayer_(*player_);
        player_->Start();
    }
    return *player_;
}

Base::Task<> SceneLoader::EndPlayer()
{
    // No scope means no scenes either, since LoadScene makes it before any scene.
    if (!player_)
        co_return;
    co_await clock_->NextFrame();  // whoever has asked for it may belong to what ends
    // Begins again from the map each round, as every unloading waits a frame in which the map may
    // change.
    while (!scenes_.empty()) {
        const QString next = scenes_.begin()->first;
        co_await UnloadScene(next);
    }
    host_->RetireAllOf(*player_);
    // Empties player_ before the wait, so that PlayerScope builds a fresh scope from now on, while
    // the old one lives until this coroutine ends.
    const auto ended = std::move(player_);
    co_await clock_->NextFrame();
}

Base::Task<> SceneLoader::LoadScene(QString sceneName)
{
    if (IsLoaded(sceneName))
        co_return;
    const auto description = std::find_if(routes_.begin(), routes_.end(),
                                          [&sceneName](const SceneRoutes& scene) { return scene.name == sceneName; });
    if (description == routes_.end())
        throw NavigationException(QStringLiteral("there is no scene named ") + sceneName);
    auto scene = std::make_unique<Scene>(PlayerScope());
    if (description->install)
        description->install(scene->scope);
    scene->scope.Start();
    std::map<QString, ViewControllerPtr> byPath;
    for (const Route& route : description->routes) {
        // "Main/Metagame/Home" looks up "Main/Metagame"; "Main" looks up "", which yields null and
        // makes a root. A parent has to stand before its children in the table, or they become
        // roots too.
        const ViewControllerPtr parent = byPath[route.path.section(QLatin1Char('/'), 0, -2)];
        const auto controller = std::make_shared<ViewController>(route, sceneName, parent.get(), scene->scope, *host_);
        if (parent)
            parent->AddChild(controller);
        byPath[route.path] = controller;
        scene->controllers.push_back(controller);
    }
    scenes_.emplace(sceneName, std::move(scene));
    co_await clock_->NextFrame();
}

Base::Task<> SceneLoader::UnloadScene(QString sceneName)
{
    if (!IsLoaded(sceneName))
        co_return;
    // The node is held here past the wait: the controllers are let go first, the scope a frame
    // later.
    const auto scene = scenes_.extract(sceneName);
    scene.mapped()->controllers.clear();
    co_await clock_->NextFrame();
}

ViewControllerPtr SceneLoader::FindRoot(const QString& sceneName, const QString& name) const
{
    if (const auto scene = scenes_.find(sceneName); scene != scenes_.end()) {
        for (const ViewControllerPtr& controller : scene->second->controllers) {
            if (!controller->Parent() && !controller->GetRoute().isModal && controller->ControllerName() == name)
                return controller;
        }
    }
    return nullptr;
}

ViewControllerPtr SceneLoader::FindModal(const QString& name) const
{
    // The map is sorted by scene name, so of two loaded modals with one name, the one whose scene
    // sorts first is found.
    for (const auto& [sceneName, scene] : scenes_) {
        for (const ViewControllerPtr& controller : scene->controllers) {
            if (controller->GetRoute().isModal && controller->ControllerName() == name)
                return controller;
        }
    }
    return nullptr;
}

std::vector<ViewControllerPtr> SceneLoader::OpeningByThemselves(const QString& sceneName) const
{
    std::vector<ViewControllerPtr> found;
    if (const auto scene = scenes_.find(sceneName); scene != scenes_.end()) {
        for (const ViewControllerPtr& controller : scene->second->controllers) {
            if (controller->GetRoute().activateOnStart)
                found.push_back(controller);
        }
    }
    return found;
}

}  // namespace Norvane::UI::Navigation
