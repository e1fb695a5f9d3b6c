/*
 * Opens the social screen on the players tab and, on Start, reports the opening through the
 * service that Construct has resolved, without awaiting the result.
 */
#include "screens/social/SocialView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IBrazeService.h"

namespace Norvane::UI::Social {

void SocialView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    braze_ = scope.Resolve<Domain::Analytics::IBrazeService>();
    NavigateToPlayersTab();
}

void SocialView::Start() { braze_->SendEvent(QStringLiteral("SocialHubOpened")).Forget(); }

}  // namespace Norvane::UI::Social

#include "moc_SocialView.cpp"
