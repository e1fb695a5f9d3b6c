#pragma once

#include <functional>
#include <memory>

namespace Norvane::Standin {

class Backend;

/// A part of the backend with its routes and events. Every feature is one file in `features`, which names its class:
///
///     const RegisteredFeature<Maintenance> registered;
///
/// The class takes the `Backend&` and lives as long as it. One that would keep nothing is a function:
///
///     const RegisteredRoutes registered([](Backend& backend) { backend.routes.Open("GET", ...); });
class Feature {
public:
    virtual ~Feature() = default;
};

using FeatureMaker = std::function<std::unique_ptr<Feature>(Backend&)>;
void RegisterFeature(FeatureMaker maker);

template <class T>
struct RegisteredFeature {
    RegisteredFeature()
    {
        RegisterFeature([](Backend& backend) { return std::make_unique<T>(backend); });
    }
};

struct RegisteredRoutes {
    explicit RegisteredRoutes(void (*add)(Backend&))
    {
        RegisterFeature([add](Backend& backend) {
            add(backend);
            return std::make_unique<Feature>();
        });
    }
};

}  // namespace Norvane::Standin
