#include "screens/social/SocialFriendsView.h"

#include "base/injection/Scope.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "ui/widgets/list/Assign.h"

namespace Norvane::UI::Social {

using namespace Domain::Services::NotificationService;
using Domain::GameSetup::Player::SimpleProfile;

void SocialFriendsView::Construct(Base::Scope& scope)
{
    friendsRepository_ = scope.Resolve<Domain::Social::Friends::IFriendsRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    rowSound_ = scope.Instantiate<RowSound>();
    Own(scope.Resolve<Domain::Users::ICurrentUserDataRepository>()->OnRestored().SafeSubscribe(
        [this] { Load().Forget(); }));
    Load().Forget();
}

Base::Task<> SocialFriendsView::Load()
{
    localLoader()->Show();
    bool hasFailed = false;
    try {
        co_await friendsRepository_->GetFriendsList();
    } catch (const Base::Exception&) {
        hasFailed = true;
    }
    localLoader()->Hide(false);
    if (hasFailed)
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    else if (!following_)
        following_ = friendsRepository_->Friends().SafeSubscribe([this](const auto& friends) { ShowFriends(friends); });
}

void SocialFriendsView::ShowFriends(const std::vector<SimpleProfile>& friends)
{
    std::vector<SocialElementViewData> rows;
    for (const bool isOnline : {true, false}) {
        for (const SimpleProfile& card : friends) {
            if (card.online == isOnline)
                rows.push_back(SocialElementViewData::Of(card));
        }
    }
    rowSound_->BeSilentForNow();
    Widgets::Assign(rows_, rows, [](const auto& one, const auto& other) { return one.userId == other.userId; });
    SetIsEmpty(rows.empty());
}
}  // namespace Norvane::UI::Social

#include "moc_SocialFriendsView.cpp"
