/*
 * Serves a configuration from one public response object: the getters refer into it, so a test can
 * change a field at any time and the next read shows it.
 */
#pragma once

#include "domain/config/IConfigRepository.h"

namespace Norvane::Tests {

/// A configuration that the test fills in.
struct FixedConfig : Domain::Config::IConfigRepository {
    const Domain::Config::Content& Content() const override { return response.content; }
    const Domain::Config::Core& Core() const override { return response.core; }
    const Domain::Config::Social& Social() const override { return response.social; }
    const Domain::Config::Platform& Platform() const override { return response.platform; }
    const Domain::Config::Transactions& Transactions() const override { return response.transactions; }
    // The request is ignored and the task is already complete, so nothing has to be awaited.
    Base::Task<ConfigResponse> GetConfig(ConfigRequest) override { return Base::CompletedTask(response); }
    void SetDynamicPools(std::vector<Domain::Config::DynamicPoolSettingsConfig> pools) override
    {
        response.content.matchmaking.pellworth.dynamicPools = std::move(pools);
    }
    ConfigResponse response;
};

}  // namespace Norvane::Tests
