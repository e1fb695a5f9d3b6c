/*
 * Fills the friends list, with those online first. Construct loads at once, and again when the
 * user's data is restored, as long as no earlier load has led to a subscription. Load requests the
 * list and then follows the repository's friends, and each update goes to ShowFriends, which
 * rebuilds the rows.
 */
#include "screens/social/SocialFriendsView.h"

#include "base/injection/Scope.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Social {

using Domain::GameSetup::Player::SimpleProfile;

void SocialFriendsView::Construct(Base::Scope& scope)
{
    friendsRepository_ = scope.Resolve<Domain::Social::Friends::IFriendsRepository>();
    rowSound_ = scope.Instantiate<RowSound>();
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe([this] {
        if (!following_)
            Load().Forget();
    }));
    Load().Forget();
}

Base::Task<> SocialFriendsView::Load()
{
    const Base::Hold wait(*this, ShowLoading());
    const auto list = co_await OrToast(friendsRepository_->GetFriendsList());
    // Tested again after the await, since two loads can overlap and only one may subscribe.
    // Without a result following_ stays unset, so the next restore tries again.
    if (list && !following_)
        following_ = friendsRepository_->Friends().SafeSubscribe([this](const auto& friends) { ShowFriends(friends); });
}

void SocialFriendsView::ShowFriends(const std::vector<SimpleProfile>& friends)
{
    std::vector<SocialElementViewData> rows;
    // Two passes keep the given order within each group: A offline, B online, C offline, D online
    // becomes B, D, A, C.
    for (const bool isOnline : {true, false}) {
        for (const SimpleProfile& card : friends) {
            if (card.online == isOnline)
                rows.push_back(SocialElementViewData::Of(card));
        }
    }
    // Must come before the rows change, so that those brought in by Assign don't sound as if
    // someone had scrolled.
    rowSound_->BeSilentForNow();
    // Rows are matched by userId alone, so a friend whose name or level has changed still counts
    // as the same row.
    Widgets::Assign(rows_, rows, [](const auto& one, const auto& other) { return one.userId == other.userId; });
    SetIsEmpty(rows.empty());
}
}  // namespace Norvane::UI::Social

#include "moc_SocialFriendsView.cpp"
