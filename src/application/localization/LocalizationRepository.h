/*
 * Declares the downloader of a language's texts. It shares ownership of the HTTP repository and of
 * the configuration, which it only reads.
 */
#pragma once

#include "domain/localization/ILocalizationRepository.h"

#include <memory>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}
namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Application::Localization {

/// Downloads the texts; a language that the server's configuration does not offer is refused.
class LocalizationRepository : public Domain::Localization::ILocalizationRepository, public Base::Owner {
public:
    LocalizationRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository,
                           std::shared_ptr<Domain::Config::IConfigRepository> configRepository);

    // The request is taken by value because the coroutine still reads its language after the
    // download has suspended it.
    Base::Task<LocalizationsResponse> GetLocalizations(LocalizationRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
    std::shared_ptr<Domain::Config::IConfigRepository> configRepository_;
};

}  // namespace Norvane::Application::Localization
