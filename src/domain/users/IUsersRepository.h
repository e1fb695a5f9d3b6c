/*
 * Describes how players are looked up: by a list of those online, or by a search with optional
 * criteria. Both ways give profiles paired with an online flag, which ToSimpleProfile turns into
 * cards. The list is paged by count and page, the search by limit and skip.
 */
#pragma once

#include "base/task/Task.h"
#include "domain/profile/ProfileModel.h"

namespace Norvane::Domain::Users {

struct ProfileModelWithStatus {
    Domain::Profile::ProfileModel profile;
    bool isOnline = false;
    NORVANE_RECORD(ProfileModelWithStatus, profile, isOnline)

    GameSetup::Player::SimpleProfile ToSimpleProfile() const
    {
        auto card = profile.ToSimpleProfile();
        // Overwrites whatever the profile's own card says, since the flag beside the profile is
        // the one that counts here.
        card.online = isOnline;
        return card;
    }
};

// Wraps a criterion in a record with the one field "value". Together with the optional around it,
// this keeps "not asked" apart from false or an empty text: online set to false is a criterion,
// online unset is none.
template <class T>
struct SearchQuery {
    T value;
    NORVANE_RECORD(SearchQuery, value)
};

/// What is looked for; a criterion without a value does not count.
struct FilteredSearch {
    std::optional<SearchQuery<QString>> username;
    std::optional<SearchQuery<QString>> gender;
    std::optional<SearchQuery<std::vector<int>>> years;
    std::optional<SearchQuery<QString>> location;
    std::optional<SearchQuery<bool>> vip;
    std::optional<SearchQuery<bool>> online;
    NORVANE_RECORD(FilteredSearch, username, gender, years, location, vip, online)
};

struct SearchOptions {
    std::optional<int> limit;
    std::optional<int> skip;
    NORVANE_RECORD(SearchOptions, limit, skip)
};

/// Finds players, page by page.
class IUsersRepository {
public:
    using Users = std::vector<ProfileModelWithStatus>;

    virtual ~IUsersRepository() = default;
    virtual Base::Task<int> GetUsersOnlineTotal() = 0;
    /// The first page is 1.
    virtual Base::Task<Users> GetUsersOnlineList(std::optional<int> count, std::optional<int> page) = 0;
    /// Those who are online come first.
    virtual Base::Task<Users> GetUsersFilteredSearchWithStatus(FilteredSearch search, SearchOptions options) = 0;
};

}  // namespace Norvane::Domain::Users
