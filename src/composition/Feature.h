#pragma once

#include "ui/navigation/Route.h"

namespace Norvane::Composition {

/// A part of the game: the C++ types of its layouts, who answers what in which scope, and its routes. Each is one file
/// in `features`, which registers itself:
///
///     const RegisteredFeature shelf({
///         .types = [] { RegisterType<ShelfView>("ShelfView"); },
///         .player = [](Base::Scope& scope) { scope.BindTo<IShelfRepository, HttpShelfRepository>(); },
///         .routes = {{.path = Places::shelf.Path(), .view = QStringLiteral("Shelf")}},
///     });
struct Feature {
    using Install = void (*)(Base::Scope&);

    void (*types)() = nullptr;
    Install application = nullptr;                   ///< what lives as long as the game runs, and knows no player
    Install player = nullptr;                        ///< what ends with the signed-in player
    Install scene = nullptr;                         ///< what ends with the scene
    std::vector<UI::Navigation::Route> routes = {};  ///< each with its place's whole path
    QString sceneName = QStringLiteral("MainScene");
    bool beginsAnew = false;  ///< nothing of the last player's outlives the beginning of that scene
};

struct RegisteredFeature {
    explicit RegisteredFeature(Feature feature);
};

void RegisterFeatureTypes();
void InstallFeatures(Base::Scope& application);
void InstallPlayer(Base::Scope& player);
UI::Navigation::RouteTable AllRoutes();

}  // namespace Norvane::Composition
