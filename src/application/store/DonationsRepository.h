/*
 * Declares the donations repository, which holds no state beyond a shared HTTP repository; that
 * type is only forward-declared, so including this header does not pull in the HTTP code.
 */
#pragma once

#include "domain/donations/IDonationsRepository.h"

#include <memory>

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Store {

class DonationsRepository : public Domain::Donations::IDonationsRepository {
public:
    explicit DonationsRepository(std::shared_ptr<BestHttp::BestHttpRepository> http) : http_(std::move(http)) {}

    Base::Task<> DonateProduct(Domain::Donations::DonationsRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> http_;
};

}  // namespace Norvane::Application::Store
