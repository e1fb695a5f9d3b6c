/*
 * Sends a donation as a POST to the inventory's gift endpoint and returns the HTTP repository's
 * task unchanged.
 */
#include "application/store/DonationsRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Store {

Base::Task<> DonationsRepository::DonateProduct(Domain::Donations::DonationsRequest request)
{
    return http_->PostRawData(QStringLiteral("/users/inventory/gift"), {}, request);
}

}  // namespace Norvane::Application::Store
