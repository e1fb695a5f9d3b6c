#pragma once

#include "base/reactive/ReactiveCollection.h"
#include "base/reactive/ReactiveProperty.h"
#include "domain/users/IUsersRepository.h"
#include "screens/social/SocialElementViewData.h"

#include <set>

namespace Norvane::UI::Social {

/// Finds players page by page: those who are online, or those whose name is looked for.
class SocialPlayersViewModel : public Base::Owner {
public:
    struct {
        Base::ReactiveCollection<SocialElementViewData> users;
        Base::ReactiveProperty<bool> isSearching;   ///< nobody has been found yet
        Base::ReactiveProperty<bool> isAskingMore;  ///< another page is on its way
        Base::ReactiveProperty<bool> isNobodyFound;
        Base::ReactiveProperty<std::optional<int>> totalUsersOnline;
        Base::ReactiveProperty<bool> isCheckboxChecked{true};  ///< only who is online
        Base::Subject<> pageAdded;                             ///< which may hold few, or nobody new
        Base::Subject<> requestFailed;                         ///< once for a row of failures
    } Data;

    explicit SocialPlayersViewModel(std::shared_ptr<Domain::Users::IUsersRepository> socialRepository)
        : repository_(std::move(socialRepository))
    {
    }

    void SearchInputChanged(const QString& text);
    void CheckboxClicked();

    /// Begins a new search, unless nothing has changed since the last one began.
    void RequestUsers();
    /// The next page, when there is one and none is on its way.
    Base::Task<> RequestMoreUsers();

private:
    using Users = Domain::Users::IUsersRepository::Users;

    struct SearchParameters {
        QString username;
        bool isOnlineOnly = false;
    };

    bool ListsOnline() const { return parameters_.isOnlineOnly && parameters_.username.isEmpty(); }
    Base::Task<Users> AskFor(int page) const;
    Base::Task<> CountOnline();
    void SetIsWaiting(bool isWaiting);
    void Add(const Users& users);

    std::shared_ptr<Domain::Users::IUsersRepository> repository_;
    QString searchInput_;
    SearchParameters parameters_;
    bool haveSearchParametersChanged_ = true;
    bool isWaiting_ = false;
    bool noMorePages_ = false;
    bool hasFailed_ = false;
    int search_ = 0;  ///< answers of an earlier one are dropped
    int currentPage_ = 0;
    std::set<QString> listed_;  ///< people come and go, so that pages overlap
};

}  // namespace Norvane::UI::Social
