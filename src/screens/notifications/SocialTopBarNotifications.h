#pragma once

#include "screens/notifications/TopBarNotification.h"

namespace Norvane::Domain::Notifications {
class FriendRequestAnswers;
}
namespace Norvane::Domain::Social::Likes {
class ILikesRepository;
}

namespace Norvane::UI::Notifications {

/// Somebody wants to be the player's friend. `FriendRequestBanner` draws it.
class FriendRequestSentTopBarNotification : public TopBarNotification {
    Q_OBJECT

public:
    using TopBarNotification::TopBarNotification;

    void Construct(Base::Scope& scope) override;

    Q_INVOKABLE void Accept();
    Q_INVOKABLE void Decline();

private:
    /// It goes in any case; a request without an answer is still in the inbox.
    Base::Task<> HideAfter(Base::Task<> answer);

    std::shared_ptr<Domain::Notifications::FriendRequestAnswers> answers_;
};

/// Somebody likes the player, who may like him too. `LikeBanner` draws it.
class LikeReceivedTopBarNotification : public TopBarNotification {
    Q_OBJECT
    NORVANE_VALUE(bool, isLiked, SetIsLiked)

public:
    using TopBarNotification::TopBarNotification;

    void Construct(Base::Scope& scope) override;
    void SetData(const Notification& notification) override;

    Q_INVOKABLE void LikeBack() { Like().Forget(); }

private:
    Base::Task<> Like();

    std::shared_ptr<Domain::Social::Likes::ILikesRepository> likes_;
};

}  // namespace Norvane::UI::Notifications
