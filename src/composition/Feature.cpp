/*
 * Collects the features that register themselves and hands out what they bring. The installers run
 * one part of each feature on a given scope, while AllRoutes merges the features' routes into one
 * table by scene. Registration has to be finished before any of these are called, since they see
 * only what is in the list by then.
 */
#include "composition/Feature.h"

#include "base/exceptions/Exception.h"
#include "base/injection/Scope.h"

#include <algorithm>
#include <set>

namespace Norvane::Composition {

using UI::Navigation::Route;
using UI::Navigation::RouteTable;
using UI::Navigation::SceneRoutes;

namespace {

std::vector<Feature>& Features()
{
    // Created on first use, so features registered by static objects in other files find the list
    // ready, whatever the order of initialisation.
    static std::vector<Feature> features;
    return features;
}

void Install(Base::Scope& scope, Feature::Install Feature::*part, const QString& sceneName = {})
{
    // An empty scene name matches all features; parts left null are passed over.
    for (const Feature& feature : Features()) {
        if (feature.*part && (sceneName.isEmpty() || feature.sceneName == sceneName))
            (feature.*part)(scope);
    }
    scope.RequireSingleAnswers();
}

SceneRoutes& SceneOf(RouteTable& table, const QString& name)
{
    const auto found =
        std::find_if(table.begin(), table.end(), [&name](const SceneRoutes& scene) { return scene.name == name; });
    if (found != table.end())
        return *found;
    SceneRoutes scene;
    scene.name = name;
    // Copies the name, because the function lives on in the table.
    scene.install = [name](Base::Scope& scope) { Install(scope, &Feature::scene, name); };
    return table.emplace_back(std::move(scene));
}

/// From a place's whole path to the one in its scene.
Route InScene(Route route)
{
    // "MainScene:Main/Game" becomes "Main/Game"; "MainScene#Settings" becomes the modal
    // "Settings". Without either sign indexOf gives -1, and the path stays whole.
    const qsizetype modal = route.path.indexOf(QLatin1Char('#'));
    route.isModal = modal >= 0;
    route.path = route.path.mid((route.isModal ? modal : route.path.indexOf(QLatin1Char(':'))) + 1);
    return route;
}

/// Parents stand before their children.
void Sort(SceneRoutes& scene)
{
    // A path sorts before its own extensions, so "Main" comes ahead of "Main/Game".
    std::sort(scene.routes.begin(), scene.routes.end(),
              [](const Route& one, const Route& other) { return one.path < other.path; });
    // The empty path is the parent of top-level routes: "Main" has the parent "",
    // "Main/Game/Rematch" has "Main/Game". An insert that adds nothing means the path is already
    // there.
    std::set<QString> known{QString()};
    for (const Route& route : scene.routes) {
        if (!known.contains(route.path.section(QLatin1Char('/'), 0, -2)) || !known.insert(route.path).second)
            throw Base::ArgumentException(QStringLiteral("the route %1 has a twin or no parent").arg(route.path));
    }
}

}  // namespace

RegisteredFeature::RegisteredFeature(Feature feature) { Features().push_back(std::move(feature)); }

void RegisterFeatureTypes()
{
    for (const Feature& feature : Features()) {
        if (feature.types)
            feature.types();
    }
}

void InstallFeatures(Base::Scope& application) { Install(application, &Feature::application); }
void InstallPlayer(Base::Scope& player) { Install(player, &Feature::player); }

RouteTable AllRoutes()
{
    RouteTable table;
    for (const Feature& feature : Features()) {
        SceneRoutes& scene = SceneOf(table, feature.sceneName);
        // One feature that asks for it is enough for the whole scene.
        scene.beginsAnew = scene.beginsAnew || feature.beginsAnew;
        for (const Route& route : feature.routes)
            scene.routes.push_back(InScene(route));
    }
    // Sorted only when all features are in, since a route's parent may come from another feature.
    for (SceneRoutes& scene : table)
        Sort(scene);
    return table;
}

}  // namespace Norvane::Composition
