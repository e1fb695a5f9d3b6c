/*
 * Shows the week's likes leaderboard and the text that counts down to the week's end. The timer
 * drives both: a new time left redraws the text, and the timer's end loads the board through the
 * same retry loop that Construct starts.
 */
#include "screens/social/SocialLeaderboardView.h"

#include "base/injection/Scope.h"
#include "domain/leaderboards/ILeaderboardsRepository.h"
#include "domain/services/notification/INotificationService.h"
#include "screens/leaderboards/WeekEndText.h"

namespace Norvane::UI::Social {

namespace {

constexpr Base::Milliseconds untilNextTry{10000};

}  // namespace

void SocialLeaderboardView::Construct(Base::Scope& scope)
{
    scope_ = &scope;
    leaderboards_ = scope.Resolve<Domain::Leaderboards::ILeaderboardsRepository>();
    timer_ = scope.Instantiate<Domain::Leaderboards::LeaderboardTimerService>();
    Own(timer_->TimeLeft().SafeSubscribe([this](std::chrono::seconds left) {
        Leaderboards::ShowWeekEnd(*description(), left, *scope_->Resolve<Domain::Localization::ILocalizationService>());
    }));
    Own(timer_->OnTimerEnd().SafeSubscribe([this] { Load().Forget(); }));
    Load().Forget();
}

Base::Task<> SocialLeaderboardView::Load()
{
    // A timer end during a running loop starts no second one, since the loop in progress goes on
    // until it has an answer.
    if (std::exchange(isLoading_, true))
        co_return;
    const Base::Finally end(*this, [this] { isLoading_ = false; });
    for (bool hasTold = false;; hasTold = true) {
        try {
            const auto answer = co_await leaderboards_->GetLikesLeaderboard();
            board()->SetLeaderboardData(answer);
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("no leaderboard: ") + error.Message());
        }
        // Only the first failure of a loop shows a toast; later ones find hasTold true and are
        // merely logged.
        if (!hasTold) {
            using namespace Domain::Services::NotificationService;
            scope_->Resolve<INotificationService>()->ShowToast(ToastType::Error, ToastClass::Error);
        }
        // Waits here and not in the handler, because C++ allows no co_await inside a catch block.
        co_await scope_->Resolve<Base::Clock>()->Delay(untilNextTry);
    }
}

}  // namespace Norvane::UI::Social

#include "moc_SocialLeaderboardView.cpp"
