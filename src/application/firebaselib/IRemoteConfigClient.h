#pragma once

#include "base/json/Json.h"
#include "base/json/OrderedMap.h"
#include "base/task/Task.h"

namespace Norvane::Application::FirebaseLib {

/// The service that keeps the flags. A key that it lacks has the default.
class IRemoteConfigClient {
public:
    using Values = Base::OrderedMap<QString, Base::JsonValue>;

    virtual ~IRemoteConfigClient() = default;

    virtual Base::Task<> SetDefaults(Values defaults) = 0;
    /// Fetches the flags and puts them in force; fails when they cannot be had.
    virtual Base::Task<> FetchAndActivate() = 0;
    virtual Base::JsonValue GetValue(const QString& key) const = 0;
};

}  // namespace Norvane::Application::FirebaseLib
