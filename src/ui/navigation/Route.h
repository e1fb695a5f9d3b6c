#pragma once

#include "base/injection/Scope.h"
#include "base/json/Json.h"
#include "ui/navigation/GoBackInterceptor.h"

#include <QMarginsF>

#include <functional>
#include <vector>

namespace Norvane::UI::Navigation {

/// One screen or modal: where it stands in its scene, what draws it and how it behaves. Paths only ever choose among
/// the routes of the table; they never become anything else.
struct Route {
    QString path;           ///< the controllers from the scene's root down, "Main/Metagame/Home"; a modal's own name
    QString view = {};      ///< the layout's type; empty for a controller that only holds others
    QMarginsF border = {};  ///< what its own view keeps of the edges; its children lie within
    bool isModal = false;
    bool isOpaqueModal = false;              ///< hides the screens under it once it has appeared
    bool showHideOnChildNavigation = false;  ///< its own view is hidden while one of its children is shown
    bool activateOnStart = false;            ///< opens by itself when its scene starts
    bool unloadSceneOnDeactivate = true;     ///< a root that leaves for another scene unloads its own
    bool takesNewPayload = false;            ///< when it is navigated to while it is open; else that does nothing
    bool openFromOutside = false;            ///< links and push messages may lead here
    /// What such a link tells the screen; see FromLink.
    std::function<std::any(const Base::JsonValue& payload)> readPayload = {};
    QString goBackPath = {};
    std::function<std::shared_ptr<GoBackInterceptor>(Base::Scope&)> interceptor = {};
    std::function<void(Base::Scope&)> install = {};  ///< the bindings of the screen's own scope
};

struct SceneRoutes {
    QString name;
    std::vector<Route> routes;  ///< a parent before its children
    std::function<void(Base::Scope&)> install;
    bool beginsAnew = false;  ///< whatever belongs to the player ends before the scene begins
};

/// A route's `interceptor` of that class, with its services.
template <class Interceptor>
std::shared_ptr<GoBackInterceptor> Back(Base::Scope& scope)
{
    return scope.Instantiate<Interceptor>();
}

using RouteTable = std::vector<SceneRoutes>;

}  // namespace Norvane::UI::Navigation
