/*
 * Declares the gifts repository, which talks to the server through http_ and remembers the gifts
 * data it has received.
 */
#pragma once

#include "domain/gifts/IGiftsRepository.h"

#include <memory>
#include <optional>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Gifts {

class HttpGiftsRepository : public Domain::Gifts::IGiftsRepository, public Base::Owner {
public:
    explicit HttpGiftsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http) : http_(std::move(http)) {}

    Base::Task<Domain::Gifts::GiftsResponse> GetGiftsData() override;
    Base::Task<> SendGiftToPlayer(Domain::Gifts::GiftsRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> http_;
    // Empty until the first answer; no method here clears it, so the data stays the same for this
    // object's lifetime.
    std::optional<Domain::Gifts::GiftsResponse> gifts_;
};

}  // namespace Norvane::Application::Gifts
