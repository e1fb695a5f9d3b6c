#pragma once

#include "base/reactive/Subject.h"
#include "domain/gamesetup/player/SimpleProfile.h"
#include "domain/profile/FriendInfo.h"
#include "ui/core/Widget.h"

namespace Norvane::Domain::Services::NotificationService {
class INotificationService;
}
namespace Norvane::Domain::Social::Friends {
class IFriendsRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
class IUsersDataRepository;
}  // namespace Norvane::Domain::Users

namespace Norvane::UI::Profile {

/// How the shown player and the signed-in one stand to each other, and what can be done about it. `FriendSection` draws
/// it.
class FriendSectionView : public Widget {
    Q_OBJECT
    /// "invite", "myRequest", "theirRequest", "friend", or nothing while it is unknown.
    NORVANE_VALUE(QString, face, SetFace)
    NORVANE_VALUE(bool, isBusy, SetIsBusy)

public:
    using FriendInfo = Domain::Profile::FriendInfo;
    using SimpleProfile = Domain::GameSetup::Player::SimpleProfile;

    using Widget::Widget;

    void Construct(Base::Scope& scope) override;

    void Init(const FriendInfo& friendInfo, const SimpleProfile& profile, bool isIngame);
    bool IsFriend() const { return friendInfo_.state == Domain::Profile::FriendRequestStatus::Accepted; }

    Q_INVOKABLE void Invite();
    /// Takes back a request, or ends a friendship.
    Q_INVOKABLE void Unfriend();
    Q_INVOKABLE void Accept();
    Q_INVOKABLE void Decline();

    /// The shown player does not want to hear of this one.
    Base::Observable<Base::Unit> OnMyProfileBlocked() const { return onMyProfileBlocked_; }

private:
    void ShowFace();
    bool IsListed() const;
    Base::Task<> AskAgain();
    bool IsVipMissing() const;
    /// Sends a request, and shows how things stand when it has been answered.
    Base::Task<> Change(Base::Task<> request, FriendInfo after);

    std::shared_ptr<Domain::Social::Friends::IFriendsRepository> friends_;
    std::shared_ptr<Domain::Services::NotificationService::INotificationService> notifications_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
    std::shared_ptr<Domain::Users::IUsersDataRepository> users_;
    std::function<bool()> isVip_;
    FriendInfo friendInfo_;
    SimpleProfile profile_;
    bool isIngame_ = false;
    bool isAskingAgain_ = false;
    Base::Subject<> onMyProfileBlocked_;
};

}  // namespace Norvane::UI::Profile
