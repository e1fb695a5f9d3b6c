/*
 * Holds the last configuration that the server sent and hands out its sections by reference. Until
 * GetConfig has succeeded once, the sections are those of a default-made response. A later success
 * assigns over the same object, so a section's reference stays valid while the repository lives,
 * but shows the new contents.
 */
#pragma once

#include "domain/config/IConfigRepository.h"

#include <memory>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Config {

class HttpConfigRepository : public Domain::Config::IConfigRepository, public Base::Owner {
public:
    explicit HttpConfigRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository);

    const Domain::Config::Content& Content() const override { return response_.content; }
    const Domain::Config::Core& Core() const override { return response_.core; }
    const Domain::Config::Social& Social() const override { return response_.social; }
    const Domain::Config::Platform& Platform() const override { return response_.platform; }
    const Domain::Config::Transactions& Transactions() const override { return response_.transactions; }

    Base::Task<ConfigResponse> GetConfig(ConfigRequest request) override;
    void SetDynamicPools(std::vector<Domain::Config::DynamicPoolSettingsConfig> pools) override
    {
        // Changes the copy held here alone; the next successful GetConfig puts the server's pools
        // back.
        response_.content.matchmaking.pellworth.dynamicPools = std::move(pools);
    }

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    ConfigResponse response_;
};

}  // namespace Norvane::Application::Config
