/*
 * Loads two leaderboards and shows the one whose tab is selected. Start asks for both; Load stores
 * each answer by tab and passes it to the board if that tab is in sight, while ShowTab serves
 * later switches from the stored answers. The week's timer rewrites the description and, when it
 * ends, loads the week's board again.
 */
#include "screens/leaderboards/LeaderboardsView.h"

#include "base/injection/Scope.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/leaderboards/ILeaderboardsRepository.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/leaderboards/WeekEndText.h"

namespace Norvane::UI::Leaderboards {

namespace {

// Index of the week's tab in responses_ and isLoading_; the other index, 1, is the all-time board.
constexpr int thisWeek = 0;
constexpr Base::Milliseconds untilNextTry{10000};

}  // namespace

void LeaderboardsView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    leaderboards_ = scope.Resolve<Domain::Leaderboards::ILeaderboardsRepository>();
    timer_ = scope.Instantiate<Domain::Leaderboards::LeaderboardTimerService>();
    Own(timer_->TimeLeft().SafeSubscribe([this] { Describe(); }));
    // The old answer stays on the board until the new one arrives.
    Own(timer_->OnTimerEnd().SafeSubscribe([this] { Load(thisWeek).Forget(); }));
    Own(tabs()->InitialTabIndex().SafeSubscribe([this](int tab) { ShowTab(tab); }));
}

void LeaderboardsView::Start()
{
    scope_->Resolve<Domain::Analytics::IBrazeService>()->SendEvent(QStringLiteral("LeaderboardsOpened")).Forget();
    for (const int tab : {0, 1})
        Load(tab).Forget();
}

Base::Task<> LeaderboardsView::Load(int tab)
{
    // One run for each tab: a second call returns at once and leaves the work to the loop already
    // going.
    if (std::exchange(isLoading_[tab], true))
        co_return;
    // Frees the tab however the coroutine ends; otherwise it could not be loaded again.
    const Base::Finally end(*this, [this, tab] { isLoading_[tab] = false; });
    // hasTold turns true after the first failed round, so later rounds of the same run fail
    // without a toast.
    for (bool hasTold = false;; hasTold = true) {
        try {
            const auto answer =
                tab == thisWeek ? leaderboards_->GetEarnedChipsLeaderboard() : leaderboards_->GetRichestLeaderboard();
            responses_[tab] = co_await answer;
            // Checked after the wait, because the player may have changed tabs meanwhile; the
            // answer is kept for when he returns.
            if (tab == tabs()->selectedTab())
                ShowTab(tab);
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("no leaderboard: ") + error.Message());
        }
        if (!hasTold && tab == tabs()->selectedTab()) {
            using namespace Domain::Services::NotificationService;
            scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
        }
        // The wait of ten seconds stands outside the catch block, where co_await is not allowed.
        co_await scope_->Resolve<Base::Clock>()->Delay(untilNextTry);
    }
}

void LeaderboardsView::ShowTab(int tab)
{
    // Without an answer yet, the board is cleared and shows that it is loading.
    if (responses_[tab])
        board()->SetLeaderboardData(*responses_[tab]);
    else
        board()->Clear();
    Describe();
}

void LeaderboardsView::Describe()
{
    const auto localization = scope_->Resolve<Domain::Localization::ILocalizationService>();
    // The time left matters to the week's tab alone; the other text has no arguments.
    if (tabs()->selectedTab() == thisWeek)
        ShowWeekEnd(*description(), *timer_->TimeLeft().Latest(), *localization);
    else
        description()->SetKey(localization->Keys().LEADERBOARDS.DESCRIPTION_ALL_TIME, {});
}

}  // namespace Norvane::UI::Leaderboards

#include "moc_LeaderboardsView.cpp"
