/*
 * Asks the server who is online and searches for players, and reshapes the answers into what the
 * domain expects. The records at the top mirror the bodies of requests and answers, and each
 * method unpacks its own. Nothing is kept between calls, so each call goes to the server.
 */
#include "application/users/UsersRepository.h"

#include "application/besthttp/BestHttpRepository.h"

#include <algorithm>

namespace Norvane::Application::Users {

using namespace Domain::Users;

namespace {

struct OnlineTotal {
    int total = 0;
    NORVANE_RECORD(OnlineTotal, total)
};

struct OnlineList {
    std::vector<Domain::Profile::ProfileModel> list;
    NORVANE_RECORD(OnlineList, list)
};

// Sits inside SearchRequest, so the body has "data" on the outside and "query" and "options"
// within; flattening the two would change what is sent.
struct Query {
    FilteredSearch query;
    SearchOptions options;
    NORVANE_RECORD(Query, query, options)
};

struct SearchRequest {
    Query data;
    NORVANE_RECORD(SearchRequest, data)
};

struct FoundUsers {
    std::vector<ProfileModelWithStatus> users;
    NORVANE_RECORD(FoundUsers, users)
};

}  // namespace

Base::Task<int> UsersRepository::GetUsersOnlineTotal()
{
    const auto answer = co_await repository_->Get<OnlineTotal>(QStringLiteral("/users/online/total"));
    co_return answer.total;
}

Base::Task<UsersRepository::Users> UsersRepository::GetUsersOnlineList(std::optional<int> count,
                                                                       std::optional<int> page)
{
    // Only what the caller has given is sent. With a count of 20 and no page, the query holds
    // "count" alone.
    BestHttp::BestHttpRepository::Fields fields;
    if (count)
        fields[QStringLiteral("count")] = QString::number(*count);
    if (page)
        fields[QStringLiteral("page")] = QString::number(*page);
    const auto answer =
        co_await repository_->GetWithQueryParams<OnlineList>(QStringLiteral("/users/online/list"), {}, fields);
    Users users;
    // The profiles carry no status of their own here; being on the online list is what makes it
    // true.
    for (const Domain::Profile::ProfileModel& profile : answer.list)
        users.push_back({profile, true});
    co_return users;
}

Base::Task<UsersRepository::Users> UsersRepository::GetUsersFilteredSearchWithStatus(FilteredSearch search,
                                                                                     SearchOptions options)
{
    const SearchRequest request{{search, options}};
    auto answer =
        co_await repository_->PostRawData<FoundUsers>(QStringLiteral("/users/filteredSearchWithStatus"), {}, request);
    // Each group comes in the opposite of the server's order: its best matches are its last.
    std::reverse(answer.users.begin(), answer.users.end());
    // Must be stable to keep the reversed order within each group. If the server sends a (online),
    // b (offline), c (online), d (offline), the reversal gives d, c, b, a, and this gives c, a, d,
    // b.
    std::stable_partition(answer.users.begin(), answer.users.end(), [](const auto& user) { return user.isOnline; });
    co_return answer.users;
}

}  // namespace Norvane::Application::Users
