/*
 * Shows one player in a list row and opens his profile. Changes to the player's properties only
 * schedule a polish, and updatePolish then calls ShowPlayer, which packs the current properties
 * into one record for the avatar. Construct resolves the services that OpenProfile needs and shows
 * the player once directly.
 */
#include "screens/social/SocialElementView.h"

#include "base/injection/Scope.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/social/SocialElementViewData.h"

namespace Norvane::UI::Social {

// Qt gathers repeated polish() calls into one updatePolish before the frame is drawn. If five
// properties change in a row, the avatar is set once, and not with a mix of the old and the new
// player.
SocialElementView::SocialElementView(QQuickItem* parent) : Widget(parent)
{
    // A row that becomes another player's gets his members one by one.
    for (auto changed : {&SocialElementView::userIdChanged, &SocialElementView::usernameChanged,
                         &SocialElementView::pictureChanged, &SocialElementView::levelChanged,
                         &SocialElementView::isOnlineChanged, &SocialElementView::vipExpireAtChanged})
        connect(this, changed, this, &SocialElementView::polish);
}

void SocialElementView::Construct(Base::Scope& scope)
{
    navigator_ = scope.Resolve<Domain::Main::IMetagameNavigator>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    ShowPlayer();
}

void SocialElementView::ShowPlayer()
{
    // Without an avatar or a player id there is nothing to show, and the avatar is left as it was.
    if (!avatar() || userId().isEmpty())
        return;
    const SocialElementViewData player{userId(), username(), picture(), level(), isOnline(), vipExpireAt()};
    avatar()->SetData(player.ToSimpleProfile(), true);
}

void SocialElementView::OpenProfile()
{
    // The current user's id is tested first, because his own profile is reached by a different
    // route. An empty id that isn't his leads nowhere.
    if (userId() == user_->UserId())
        navigator_->GoToMyProfile(userId()).Forget();
    else if (!userId().isEmpty())
        navigator_->GoToOthersProfile(userId()).Forget();
}

}  // namespace Norvane::UI::Social

#include "moc_SocialElementView.cpp"
