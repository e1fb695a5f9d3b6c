/*
 * Shows how the signed-in player and the shown one stand to each other, and sends the requests
 * that change it. Init takes the state from the profile data and compares it with the friends
 * list, asking again when the two disagree. The four actions go through Change, which applies the
 * new state after the request has succeeded. friendInfo_ is the shared state behind the face, and
 * ShowFace has to follow each change to it.
 */
#include "screens/profile/FriendSectionView.h"

#include "base/injection/Scope.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "domain/utils/VipUtil.h"

#include <algorithm>

namespace Norvane::UI::Profile {

using namespace Domain::Services::NotificationService;
using Domain::Profile::FriendRequestStatus;

void FriendSectionView::Construct(Base::Scope& scope)
{
    friends_ = scope.Resolve<Domain::Social::Friends::IFriendsRepository>();
    notifications_ = scope.Resolve<INotificationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    users_ = scope.Resolve<Domain::Users::IUsersDataRepository>();
    // Kept as a function so that each call looks at the latest membership; while none is known the
    // player counts as not VIP.
    isVip_ = [memberships = scope.Resolve<Domain::Membership::IMembershipRepository>(),
              vipUtil = scope.Resolve<Domain::Utils::VipUtil>()] {
        const auto membership = memberships->GetMembership().Latest();
        return membership && vipUtil->IsVip(*membership);
    };
    // He may accept while his profile is open.
    Own(friends_->Friends().SafeSubscribe([this] {
        // An empty face means that Init has not run yet, so there is no player to look for.
        if (!face().isEmpty() && IsListed()) {
            friendInfo_.state = FriendRequestStatus::Accepted;
            ShowFace();
        }
    }));
}

// Handles data that deny a friendship the list still holds. The first such contradiction starts
// AskAgain. If Init is called during that request and the contradiction remains, the list is taken
// to be out of date and the repository is told. Say he is listed but the data say Pending: fresh
// data with Accepted end the matter at the IsFriend check, while Pending once more leads to
// OnNoFriend.
void FriendSectionView::Init(const FriendInfo& friendInfo, const SimpleProfile& profile, bool isIngame)
{
    profile_ = profile;
    isIngame_ = isIngame;
    friendInfo_ = friendInfo;
    ShowFace();
    if (IsFriend() || !IsListed())
        return;
    if (isAskingAgain_)
        friends_->OnNoFriend(profile.id);
    else
        AskAgain().Forget();
}

bool FriendSectionView::IsListed() const
{
    const auto friends = friends_->Friends().Latest().value();
    return std::any_of(friends.begin(), friends.end(),
                       [this](const SimpleProfile& card) { return card.id == profile_.id; });
}

/// He may have accepted while the answer was on its way, or have ended the friendship without a word.
Base::Task<> FriendSectionView::AskAgain()
{
    // Set before the first wait, since Init reads it to tell a repeated contradiction from a first
    // one. The Finally below resets it however the coroutine ends, failures included.
    isAskingAgain_ = true;
    const Base::Finally end(*this, [this] { isAskingAgain_ = false; });
    // Copied because Init may replace profile_ while the requests are under way.
    const QString id = profile_.id;
    co_await users_->GetUserDataById(id);  // the answer is still being passed on, and would serve this request too
    co_await users_->GetNonCachedUserDataById(id);
}

void FriendSectionView::ShowFace()
{
    // A pending request has two faces, depending on whether the signed-in player sent it. A
    // rejected one looks the same as none at all, so the invitation is offered again.
    switch (friendInfo_.state) {
    case FriendRequestStatus::Accepted: SetFace(QStringLiteral("friend")); break;
    case FriendRequestStatus::Pending:
        SetFace(friendInfo_.senderId == user_->UserId() ? QStringLiteral("myRequest") : QStringLiteral("theirRequest"));
        break;
    case FriendRequestStatus::Rejected:
    case FriendRequestStatus::NotExists: SetFace(QStringLiteral("invite")); break;
    }
}

/// In a match nothing can be bought, so that the player is only told.
bool FriendSectionView::IsVipMissing() const
{
    const auto permissions = user_->Permissions().Latest();
    // Unknown permissions do not hold the player back: the request is sent, and a refusal is
    // handled in Change.
    if (!permissions || !isIngame_ || isVip_())
        return false;
    const auto wantsVip = [](const Domain::Profile::PermissionsRequirements& requirements) {
        const auto& wanted = requirements.membership;
        return std::any_of(wanted.begin(), wanted.end(), [](const auto& entry) { return entry.id == u"vip"; });
    };
    // Both lists have to name VIP; when one of them lacks it, the invitation goes out.
    return wantsVip(permissions->profile.actions.friendAction.requirements) &&
           wantsVip(permissions->friends.actions.send.requirements);
}

void FriendSectionView::Invite()
{
    if (IsVipMissing())
        notifications_->ShowToast(ToastType::VipRequired, ToastClass::Warning);
    else if (!isBusy())
        Change(friends_->InviteFriend(profile_.id), {user_->UserId(), FriendRequestStatus::Pending}).Forget();
}

void FriendSectionView::Unfriend()
{
    if (!isBusy())
        Change(friends_->Unfriend(profile_), {}).Forget();
}

void FriendSectionView::Accept()
{
    // The shown player stays the sender, as it was his request that is accepted.
    if (!isBusy())
        Change(friends_->AcceptFriendRequest(profile_), {profile_.id, FriendRequestStatus::Accepted}).Forget();
}

void FriendSectionView::Decline()
{
    if (!isBusy())
        Change(friends_->RejectFriendRequest(profile_.id), {}).Forget();
}

// Callers test isBusy before they build the request, so a second tap creates none. `after` is what
// friendInfo_ becomes on success; after a failure the old state and face remain.
Base::Task<> FriendSectionView::Change(Base::Task<> request, FriendInfo after)
{
    SetIsBusy(true);
    // Frees the buttons on each way out, the early return included.
    const Base::Finally end(*this, [this] { SetIsBusy(false); });
    std::optional<ToastType> failure;
    try {
        co_await request;
    } catch (const Domain::Authentication::Exceptions::MyProfileBlockedException&) {
        failure = ToastType::MyProfileBlocked;
    } catch (const Base::Exception&) {
        failure = ToastType::Error;
    }
    if (!failure) {
        friendInfo_ = after;
        ShowFace();
        co_return;
    }
    // A block is passed on to the subscribers and fetches nothing; other failures load the
    // player's data afresh.
    notifications_->ShowToast(*failure, ToastClass::Error);
    if (failure == ToastType::MyProfileBlocked)
        onMyProfileBlocked_.OnNext();
    else
        users_->GetNonCachedUserDataById(profile_.id).Forget();  // the two may stand otherwise by now
}

}  // namespace Norvane::UI::Profile

#include "moc_FriendSectionView.cpp"
