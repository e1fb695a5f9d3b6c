/*
 * Runs the countdown of the player's active experience booster and shows the tooltip about
 * boosters. Experience updates start the timer, and its own completion hides it.
 */
#include "screens/membership/XpBoostersView.h"

#include "base/injection/Scope.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::UI::Membership {

void XpBoostersView::Construct(Base::Scope& scope)
{
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    tooltips_ = scope.Resolve<Widgets::TooltipService>();
    const auto user = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    Own(boosterExpireTimer()->OnCompleted().SafeSubscribe([this] { boosterExpireTimer()->HideTimer(); }));
    Own(user->Xp().SafeSubscribe([this, user](const Domain::Profile::XP& xp) {
        // The expiry time is passed on only while a booster is active; an update without one
        // neither starts nor hides the timer.
        if (user->XpBoosterActive())
            boosterExpireTimer()->StartTimerFromLong(xp.xpBooster.expiresAt, true);
    }));
}

void XpBoostersView::Explain(const QPointF& position)
{
    tooltips_->Show(position, localization_->Localizations().STORE.XP_BOOSTERS_INFO);
}

}  // namespace Norvane::UI::Membership

#include "moc_XpBoostersView.cpp"
