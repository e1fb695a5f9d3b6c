#include "screens/challenges/ChallengesView.h"

#include "base/injection/Scope.h"
#include "domain/challenges/IChallengesRepository.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/services/notification/INotificationService.h"

namespace Norvane::UI::Challenges {

using Domain::Challenges::Challenge;

void ChallengesView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    challenges_ = scope.Resolve<Domain::Challenges::IChallengesRepository>();
    const auto follow = [this](int tab, Widgets::Badge* badge, const Base::Observable<List>& lists) {
        Own(lists.SafeSubscribe([this, tab, badge](const List& list) {
            ends_[tab] = list.empty() ? 0 : list.front().expiresAt;
            if (std::any_of(list.begin(), list.end(), std::mem_fn(&Challenge::IsClaimable)))
                badge->Show(QStringLiteral("!"));
            else
                badge->Hide();
            if (tab == 1)
                SetHasWeekly(!list.empty());
            ShowTimeLeft();
        }));
    };
    follow(0, dailyBadge(), challenges_->GetDailyChallenges(false));
    follow(1, weeklyBadge(), challenges_->GetWeeklyChallenges(false));
    Own(tabs()->InitialTabIndex().SafeSubscribe([this] { ShowTimeLeft(); }));
    scope.Resolve<Domain::Notifications::ITooltipNotificationService>()->ConsumeNotification(
        Domain::Notifications::TooltipNotificationType::NEW_MISSION(), false);
}

void ChallengesView::ShowTimeLeft() { timer()->StartTimerFromLong(ends_[tabs()->selectedTab()], true); }

void ChallengesView::Start()
{
    if (ends_[0] == 0)
        Load().Forget();
}

/// Once: on some days there is nothing to do.
Base::Task<> ChallengesView::Load()
{
    try {
        co_await challenges_->GenerateChallenges();
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no challenges: ") + error.Message());
        using namespace Domain::Services::NotificationService;
        scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
    }
}

}  // namespace Norvane::UI::Challenges

#include "moc_ChallengesView.cpp"
