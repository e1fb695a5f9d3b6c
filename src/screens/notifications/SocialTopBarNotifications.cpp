/*
 * Gives two social banners their actions: answering a friend request and liking somebody back.
 * Both take their domain service from the scope in Construct, after the base class has taken its
 * own. An action first switches the banner off, then awaits the service, and at last slides the
 * banner away.
 */
#include "screens/notifications/SocialTopBarNotifications.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/notifications/FriendRequestAnswers.h"
#include "domain/social/likes/ILikesRepository.h"

#include <algorithm>

namespace Norvane::UI::Notifications {

void FriendRequestSentTopBarNotification::Construct(Base::Scope& scope)
{
    TopBarNotification::Construct(scope);
    answers_ = scope.Resolve<Domain::Notifications::FriendRequestAnswers>();
}

void FriendRequestSentTopBarNotification::Accept() { HideAfter(answers_->Accept(Data())).Forget(); }
void FriendRequestSentTopBarNotification::Decline() { HideAfter(answers_->Decline(Data())).Forget(); }

Base::Task<> FriendRequestSentTopBarNotification::HideAfter(Base::Task<> answer)
{
    Work();
    try {
        co_await answer;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("a friend request is not answered: ") + error.Message());
    }
    // Stands after the try, so that a failed answer gets here too. Work has stopped the timer, and
    // without this call the banner would not leave by itself.
    Hide();
}

void LikeReceivedTopBarNotification::Construct(Base::Scope& scope)
{
    TopBarNotification::Construct(scope);
    likes_ = scope.Resolve<Domain::Social::Likes::ILikesRepository>();
}

void LikeReceivedTopBarNotification::SetData(const Notification& notification)
{
    TopBarNotification::SetData(notification);
    const std::vector<QString>& liked = likes_->GetLikedUsers();
    // Looked up once, when the data comes; Like does not set it again.
    SetIsLiked(std::find(liked.begin(), liked.end(), notification.Sender().id) != liked.end());
}

Base::Task<> LikeReceivedTopBarNotification::Like()
{
    Work();
    try {
        co_await likes_->LikeAccount(Data().Sender().id);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no like back: ") + error.Message());
    }
    Hide();
}

}  // namespace Norvane::UI::Notifications

#include "moc_SocialTopBarNotifications.cpp"
