/*
 * Declares the merging of accounts through the backend. The class keeps no state of its own
 * besides the shared repository that does the sending, so calls do not depend on each other.
 */
#pragma once

#include "domain/authentication/linking/IAccountMergeRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Authentication {

class AccountMergeRepository : public Domain::Authentication::Linking::IAccountMergeRepository {
public:
    explicit AccountMergeRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<> MergeAccount(Domain::Authentication::Linking::AccountMergeRequest request) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Authentication
