/*
 * Decides which tab is open: Construct() sets the default, a BonusesPayload replaces it, and
 * Start() hands the result to the selector before following the selector's own index.
 */
#include "screens/bonuses/BonusesView.h"

#include "base/injection/Scope.h"
#include "domain/bonuses/BonusesPayload.h"

namespace Norvane::UI::Bonuses {

void BonusesView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    SetTab(firstTab());
}

void BonusesView::OnPayload(const std::any& payload)
{
    // The pointer form of any_cast gives null for another type instead of throwing.
    if (const auto* bonuses = std::any_cast<Domain::Bonuses::BonusesPayload>(&payload))
        SetTab(static_cast<int>(bonuses->tab));
}

void BonusesView::Start()
{
    tabSelector()->SelectTab(tab());
    Own(tabSelector()->InitialTabIndex().SafeSubscribe([this](int index) { SetTab(index); }));
}

}  // namespace Norvane::UI::Bonuses

#include "moc_BonusesView.cpp"
