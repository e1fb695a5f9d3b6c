#pragma once

#include "base/task/Task.h"
#include "domain/config/Config.h"

namespace Norvane::Domain::Config {

/// How the backend has set up the game. Nothing is known before the first fetch has succeeded.
class IConfigRepository {
public:
    struct ConfigRequest {};

    struct ConfigResponse {
        Config::Content content;
        Config::Core core;
        Config::Platform platform;
        Config::Social social;
        Config::Transactions transactions;
        NORVANE_RECORD(ConfigResponse, content, core, platform, social, transactions)
    };

    virtual ~IConfigRepository() = default;

    virtual const Config::Content& Content() const = 0;
    virtual const Config::Core& Core() const = 0;
    virtual const Config::Social& Social() const = 0;
    virtual const Config::Platform& Platform() const = 0;
    virtual const Config::Transactions& Transactions() const = 0;

    /// Fetches the configuration and keeps it; a failure leaves the last one in place.
    virtual Base::Task<ConfigResponse> GetConfig(ConfigRequest request) = 0;
    /// Replaces them until the next fetch: the client has some of its own.
    virtual void SetDynamicPools(std::vector<DynamicPoolSettingsConfig> pools) = 0;
};

}  // namespace Norvane::Domain::Config
