#pragma once

#include "base/injection/Scope.h"
#include "base/time/Clock.h"
#include "ui/navigation/ViewController.h"

#include <map>

namespace Norvane::UI::Navigation {

/// Loads and unloads scenes: a scene is a scope of services and the controllers of its screens and modals.
class SceneLoader : public Base::Owner, public Base::IDisposable {
public:
    SceneLoader(RouteTable routes, Base::Scope& applicationScope, std::shared_ptr<Base::Clock> clock,
                std::shared_ptr<QmlHost> host);
    ~SceneLoader() override;

    /// Ends all scenes: their screens hold the services that hold this.
    void Dispose() override { scenes_.clear(); }

    /// Both do nothing when it is so already. Loading keeps the other scenes.
    Base::Task<> LoadScene(QString sceneName);
    Base::Task<> UnloadScene(QString sceneName);
    bool IsLoaded(const QString& sceneName) const { return scenes_.contains(sceneName); }

    const RouteTable& Routes() const { return routes_; }

    ViewControllerPtr FindRoot(const QString& sceneName, const QString& name) const;
    ViewControllerPtr FindModal(const QString& name) const;
    /// The controllers of a loaded scene that open by themselves.
    std::vector<ViewControllerPtr> OpeningByThemselves(const QString& sceneName) const;

private:
    struct Scene {
        explicit Scene(Base::Scope& application) : scope(&application) {}
        Base::Scope scope;
        std::vector<ViewControllerPtr> controllers;
    };

    const RouteTable routes_;
    Base::Scope& applicationScope_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<QmlHost> host_;
    std::map<QString, std::unique_ptr<Scene>> scenes_;
};

}  // namespace Norvane::UI::Navigation
