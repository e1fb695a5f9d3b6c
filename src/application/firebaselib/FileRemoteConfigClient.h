#pragma once

#include "application/firebaselib/IRemoteConfigClient.h"

namespace Norvane::Application::FirebaseLib {

/// Reads the flags from a JSON file in place of a service: the one that comes with the build, or the one that the
/// environment variable DOMINOES_FLAGS names.
class FileRemoteConfigClient : public IRemoteConfigClient {
public:
    Base::Task<> SetDefaults(Values defaults) override;
    Base::Task<> FetchAndActivate() override;
    Base::JsonValue GetValue(const QString& key) const override;

private:
    Values defaults_;
    Values values_;
};

}  // namespace Norvane::Application::FirebaseLib
