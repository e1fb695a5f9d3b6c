/*
 * Runs the challenges screen. The two lists drive the badges, the end times and whether there is a
 * weekly tab, while Start loads challenges if those known have run out. When loading fails, the
 * player is led home once no modal is open.
 */
#include "screens/challenges/ChallengesView.h"

#include "base/injection/Scope.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/main/IMetagameNavigator.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/utils/TimeService.h"
#include "ui/navigation/NavigationService.h"

namespace Norvane::UI::Challenges {

using Domain::Challenges::Challenge;

namespace {

// The values are indexes into ends_ and are compared with selectedTab(), so they must keep the
// order of the tabs.
enum Tab { daily, weekly };

}  // namespace

void ChallengesView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    const auto follow = [this](int tab, Widgets::Badge* badge, const Base::Observable<List>& lists) {
        Own(lists.SafeSubscribe([this, tab, badge](const List& list) {
            // The first challenge speaks for its whole list. An empty list gives 0, which
            // HasCurrent takes as run out.
            ends_[tab] = list.empty() ? 0 : list.front().expiresAt;
            if (std::any_of(list.begin(), list.end(), std::mem_fn(&Challenge::IsClaimable)))
                badge->Show(QStringLiteral("!"));
            else
                badge->Hide();
            if (tab == weekly) {
                SetHasWeekly(!list.empty());
                // The weekly tab must not stay selected when its list has become empty.
                if (list.empty() && tabs()->selectedTab() == weekly)
                    tabs()->SelectTab(daily);
            }
            ShowTimeLeft();
        }));
    };
    follow(daily, dailyBadge(), challenges_->GetDailyChallenges(false));
    follow(weekly, weeklyBadge(), challenges_->GetWeeklyChallenges(false));
    Own(tabs()->InitialTabIndex().SafeSubscribe([this] { ShowTimeLeft(); }));
    scope.Resolve<Domain::Notifications::ITooltipNotificationService>()->ConsumeNotification(
        Domain::Notifications::TooltipNotificationType::NEW_MISSION(), false);
}

void ChallengesView::ShowTimeLeft() { timer()->StartTimerFromLong(ends_[tabs()->selectedTab()], true); }

void ChallengesView::Start()
{
    if (!HasCurrent())
        Load().Forget();
}

bool ChallengesView::HasCurrent() const
{
    const qint64 now = scope_->Resolve<Domain::Utils::TimeService>()->GetServerTimeS();
    // An end equal to the present second has already passed. With now at 1000, a daily end of 1500
    // suffices if there is no weekly list; with one that ended at 900, new challenges are loaded.
    return ends_[daily] > now && (!hasWeekly() || ends_[weekly] > now);
}

Base::Task<> ChallengesView::Load()
{
    SetIsLoading(true);
    const bool isThere = co_await OrToast(challenges_->GenerateChallenges());
    // Turned off before the wait below, which can last as long as the player keeps a modal open.
    SetIsLoading(false);
    if (isThere)
        co_return;
    // What he has opened over it meanwhile stays.
    co_await scope_->Resolve<Navigation::NavigationService>()
        ->OnCurrentModalControllerChange()
        .Where([](const Navigation::ViewControllerPtr& modal) { return !modal; })
        .AsTask();
    scope_->Resolve<Domain::Main::IMetagameNavigator>()->GoToHome().Forget();
}

}  // namespace Norvane::UI::Challenges

#include "moc_ChallengesView.cpp"
