#pragma once

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "ui/navigation/ViewController.h"

#include <map>

namespace Norvane::UI::Navigation {

/// Loads and unloads scenes: a scene is a scope of services and the controllers of its screens and modals.
///
/// Between the application's scope and those of the scenes lies the player's: what belongs to him, and what takes
/// something of his, ends with him.
class SceneLoader : public Base::Owner, public Base::IDisposable {
public:
    SceneLoader(RouteTable routes, Base::Scope& applicationScope, std::shared_ptr<Base::Clock> clock,
                std::shared_ptr<QmlHost> host, std::function<void(Base::Scope&)> installPlayer = {});
    ~SceneLoader() override;

    /// Ends all scenes: their screens hold the services that hold this.
    void Dispose() override
    {
        scenes_.clear();
        player_.reset();
    }

    /// Both do nothing when it is so already. Loading keeps the other scenes.
    Base::Task<> LoadScene(QString sceneName);
    Base::Task<> UnloadScene(QString sceneName);
    /// Ends all scenes, the popups over them and whatever belongs to the player. The next scene begins with new
    /// services.
    Base::Task<> EndPlayer();

    bool IsLoaded(const QString& sceneName) const { return scenes_.contains(sceneName); }

    const RouteTable& Routes() const { return routes_; }
    /// The services of a loaded scene, the player's and the application's among them.
    Base::Scope& ServicesOf(const QString& sceneName) const { return scenes_.at(sceneName)->scope; }

    ViewControllerPtr FindRoot(const QString& sceneName, const QString& name) const;
    ViewControllerPtr FindModal(const QString& name) const;
    /// The controllers of a loaded scene that open by themselves.
    std::vector<ViewControllerPtr> OpeningByThemselves(const QString& sceneName) const;

private:
    struct Scene {
        explicit Scene(Base::Scope& player) : scope(&player) {}
        Base::Scope scope;
        std::vector<ViewControllerPtr> controllers;
    };

    Base::Scope& PlayerScope();

    const RouteTable routes_;
    Base::Scope& applicationScope_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<QmlHost> host_;
    std::function<void(Base::Scope&)> installPlayer_;
    std::unique_ptr<Base::Scope> player_;
    std::map<QString, std::unique_ptr<Scene>> scenes_;
};

}  // namespace Norvane::UI::Navigation
