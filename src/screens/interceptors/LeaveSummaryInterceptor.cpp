/*
 * Makes "back" on the summary do the same as its button, unless a duel is being accepted. In that
 * case Accept runs without a question, leaves the room and leads home as GAME_FINISHED.
 */
#include "screens/interceptors/LeaveSummaryInterceptor.h"

#include "screens/interceptors/WayHome.h"
#include "screens/match/MatchSummaryView.h"

namespace Norvane::UI::Navigation {

LeaveSummaryInterceptor::LeaveSummaryInterceptor(
    std::shared_ptr<INotificationService> notificationService,
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService,
    std::shared_ptr<NavigationService> navigation)
    : LeaveRoomInterceptor(std::move(notificationService), std::move(gamesPlayClientService), std::move(match),
                           std::move(topBarNotificationService)),
      navigation_(std::move(navigation))
{
}

Base::Task<InterceptorResult> LeaveSummaryInterceptor::Execute()
{
    // Calls Accept directly and so passes by the popup and IsBlocked; Accept still checks that the
    // duel is on.
    if (DuelAcceptInProgress()) {
        const auto accepting = Accept();
        co_return co_await accepting;
    }
    View* view = navigation_->CurrentViewController()->GetView();
    // The cast gives null for any other view, and then "back" does nothing.
    if (auto* summary = qobject_cast<Games::Match::MatchSummaryView*>(view)) {
        const auto leaving = summary->GoOn();
        try {
            co_await leaving;
        } catch (const std::exception&) {
            // The summary has gone before its way has ended.
        }
    }
    co_return InterceptorResult();  // the button knows the way
}

InterceptorResult LeaveSummaryInterceptor::Destination() const
{
    // Reached only through Accept, thus only on the duel's path.
    return WayHome(Domain::Main::PreviousNavigation::GAME_FINISHED, DuelAcceptInProgress(), Match().room.trackingId);
}

}  // namespace Norvane::UI::Navigation
