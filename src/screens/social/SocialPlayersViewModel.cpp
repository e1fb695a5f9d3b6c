/*
 * Keeps one search current and fills its list page by page. Changes of text or checkbox are only
 * noted; RequestUsers turns them into parameters_, resets the paging and asks for the first page,
 * and RequestMoreUsers goes on from there. Since old requests are not cancelled, search_ tells
 * their answers from the current ones.
 */
#include "screens/social/SocialPlayersViewModel.h"

#include "base/log/Log.h"

namespace Norvane::UI::Social {

using namespace Domain::Users;

namespace {

// For the filtered search, a page shorter than this is the last. Exactly 100 matches therefore
// take a third, empty page.
constexpr int usersPerPage = 50;
constexpr int maxOnlineUsersPages = 20;

}  // namespace

void SocialPlayersViewModel::SearchInputChanged(const QString& text)
{
    searchInput_ = text.trimmed().isEmpty() ? QString() : text;
    haveSearchParametersChanged_ = true;
}

void SocialPlayersViewModel::CheckboxClicked()
{
    Data.isCheckboxChecked = !Data.isCheckboxChecked.Value();
    haveSearchParametersChanged_ = true;
}

void SocialPlayersViewModel::RequestUsers()
{
    // Reading the flag also clears it; a failed page sets it again, so that the same search can be
    // repeated.
    if (!std::exchange(haveSearchParametersChanged_, false))
        return;
    parameters_ = {searchInput_, Data.isCheckboxChecked.Value()};
    ++search_;
    currentPage_ = 0;
    noMorePages_ = false;
    listed_.clear();
    // A request of the former search may still be out. If isWaiting_ stayed true, RequestMoreUsers
    // below would return at once.
    SetIsWaiting(false);
    Data.isNobodyFound = false;
    Data.users.Clear();
    CountOnline().Forget();
    RequestMoreUsers().Forget();
}

Base::Task<> SocialPlayersViewModel::RequestMoreUsers()
{
    if (isWaiting_ || noMorePages_)
        co_return;
    SetIsWaiting(true);
    const int search = search_;
    ++currentPage_;
    std::optional<Users> users;
    try {
        users = co_await AskFor(currentPage_);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no players: ") + error.Message());
    }
    // Leaves isWaiting_ alone, as it now belongs to the newer search: answer 1 finds search_ at 2
    // and stops.
    if (search != search_)
        co_return;
    SetIsWaiting(false);
    if (users) {
        hasFailed_ = false;
        Add(*users);
        co_return;
    }
    // Gives the page number back, so that the next call asks for the same page.
    --currentPage_;
    haveSearchParametersChanged_ = true;
    if (!std::exchange(hasFailed_, true))
        Data.requestFailed.OnNext();
}

void SocialPlayersViewModel::SetIsWaiting(bool isWaiting)
{
    isWaiting_ = isWaiting;
    // The two flags are never true together: an empty list counts as searching, a filled one as
    // asking for more.
    Data.isSearching = isWaiting && Data.users.Count() == 0;
    Data.isAskingMore = isWaiting && Data.users.Count() > 0;
}

Base::Task<SocialPlayersViewModel::Users> SocialPlayersViewModel::AskFor(int page) const
{
    if (ListsOnline())
        return repository_->GetUsersOnlineList({}, page);
    FilteredSearch search;
    if (!parameters_.username.isEmpty())
        search.username = {parameters_.username};
    if (parameters_.isOnlineOnly)
        search.online = {true};
    // Pages count from 1 and the offset from 0: page 3 asks for 50 players from 100 on.
    return repository_->GetUsersFilteredSearchWithStatus(search, {usersPerPage, usersPerPage * (page - 1)});
}

void SocialPlayersViewModel::Add(const Users& users)
{
    Data.isNobodyFound = currentPage_ == 1 && users.empty();
    // The server chooses how long a page of the online list is.
    noMorePages_ = ListsOnline() ? users.empty() || currentPage_ >= maxOnlineUsersPages : users.size() < usersPerPage;
    for (const ProfileModelWithStatus& user : users) {
        if (listed_.insert(user.profile.id).second)
            Data.users.Add(SocialElementViewData::Of(user.ToSimpleProfile()));
    }
    // Comes last because the view may ask for the next page from here, and that depends on
    // isWaiting_ and noMorePages_ being settled.
    Data.pageAdded.OnNext();
}

Base::Task<> SocialPlayersViewModel::CountOnline()
{
    try {
        // Needs no check of search_, since the total does not depend on the parameters. After a
        // failure the former value stays.
        Data.totalUsersOnline = co_await repository_->GetUsersOnlineTotal();
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("nobody knows how many are online: ") + error.Message());
    }
}

}  // namespace Norvane::UI::Social
