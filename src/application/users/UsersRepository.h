/*
 * Declares the queries for players online and for the player search, which all run through the
 * shared HTTP repository.
 */
#pragma once

#include "domain/users/IUsersRepository.h"

namespace Norvane::Application::BestHttp {
class BestHttpRepository;
}

namespace Norvane::Application::Users {

// Has no state but the repository, so calls don't affect each other and may come in any order.
class UsersRepository : public Domain::Users::IUsersRepository, public Base::Owner {
public:
    explicit UsersRepository(std::shared_ptr<BestHttp::BestHttpRepository> repository)
        : repository_(std::move(repository))
    {
    }

    Base::Task<int> GetUsersOnlineTotal() override;
    // A count or page without a value is left out of the query.
    Base::Task<Users> GetUsersOnlineList(std::optional<int> count, std::optional<int> page) override;
    Base::Task<Users> GetUsersFilteredSearchWithStatus(Domain::Users::FilteredSearch search,
                                                       Domain::Users::SearchOptions options) override;

private:
    std::shared_ptr<BestHttp::BestHttpRepository> repository_;
};

}  // namespace Norvane::Application::Users
