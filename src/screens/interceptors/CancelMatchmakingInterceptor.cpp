/*
 * Handles "back" during the search for a match: it cancels the search, waits for the answer and
 * then leads home marked as MATCHMAKING_LEAVE.
 */
#include "screens/interceptors/CancelMatchmakingInterceptor.h"

#include "base/log/Log.h"
#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

CancelMatchmakingInterceptor::CancelMatchmakingInterceptor(
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService)
    : games_(std::move(gamesPlayClientService)), match_(std::move(match)), topBar_(std::move(topBarNotificationService))
{
}

Base::Task<InterceptorResult> CancelMatchmakingInterceptor::Execute()
{
    try {
        // Waited for before the way home is built, so that the player does not leave while the
        // search still runs.
        co_await games_->CancelSearch({});
    } catch (const std::exception& error) {
        Base::Log::Warning(Base::Describe(error));
        // The failure is logged and goes no further; the empty result keeps him on the screen.
        co_return InterceptorResult();
    }
    co_return WayHome(Domain::Main::PreviousNavigation::MATCHMAKING_LEAVE, topBar_->DuelAcceptInProgress(),
                      match_->room.trackingId);
}

void CancelMatchmakingInterceptor::Cancel()
{
    // A cancelled search is not resumed from here.
    Base::Log::Info(QStringLiteral("Cannot Cancel CancelMatchmakingInterceptor... but this is OK"));
}

}  // namespace Norvane::UI::Navigation
