/*
 * Handles "back" while a duel waits for its opponent. It first checks that the room is the
 * player's own duel, then leaves the room, and only after that builds the way home. An empty
 * result keeps the player on the screen.
 */
#include "screens/interceptors/CancelDuelMatchmakingInterceptor.h"

#include "base/log/Log.h"
#include "screens/interceptors/WayHome.h"

namespace Norvane::UI::Navigation {

CancelDuelMatchmakingInterceptor::CancelDuelMatchmakingInterceptor(
    std::shared_ptr<Domain::GameSetup::GamesPlayClient::IGamesPlayClientService> gamesPlayClientService,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
    std::shared_ptr<Domain::Services::NotificationService::ITopBarNotificationService> topBarNotificationService)
    : games_(std::move(gamesPlayClientService)),
      user_(std::move(currentUserDataRepository)),
      match_(std::move(match)),
      topBar_(std::move(topBarNotificationService))
{
}

bool CancelDuelMatchmakingInterceptor::IsMyDuel() const
{
    const auto client = games_->CurrentPlayClient();
    // There may be no client, or a client without a room; both mean that there is no duel to
    // close.
    const auto room = client ? client->CurrentRoom() : nullptr;
    if (!room)
        return false;
    const Domain::GameSetup::Room::RoomModel& model = room->GetModel();
    // Tables and seats are checked for emptiness before front() is called, which is undefined on
    // an empty container.
    if (model.settings.type != Domain::GameSetup::Room::RoomType::Custom || model.tables.empty() ||
        model.tables.front().seats.empty())
        return false;
    // The opener is taken to be the first seat of the first table: if user 7 sits there, only user
    // 7 can close the duel. A free seat counts as not mine.
    const auto& first = model.tables.front().seats.front().player;
    return first && first->id == user_->UserId();
}

Base::Task<InterceptorResult> CancelDuelMatchmakingInterceptor::Execute()
{
    if (!IsMyDuel())
        co_return InterceptorResult();
    try {
        co_await games_->LeaveRoom({});
    } catch (const std::exception& error) {  // or the room has ended meanwhile
        // Without a confirmed leave the player stays where he is.
        Base::Log::Warning(Base::Describe(error));
        co_return InterceptorResult();
    }
    InterceptorResult result = WayHome(Domain::Main::PreviousNavigation::DUEL_MATCHMAKING_LEAVE,
                                       topBar_->DuelAcceptInProgress(), match_->room.trackingId);
    // Set on top of the usual way home, so that he returns to the state saved last.
    result.navigateToLastSavedState = true;
    co_return result;
}

void CancelDuelMatchmakingInterceptor::Cancel()
{
    // Leaving the room cannot be taken back, so this only leaves a note in the log.
    Base::Log::Info(QStringLiteral("Cannot Cancel CancelDuelMatchmakingInterceptor... but this is OK"));
}

}  // namespace Norvane::UI::Navigation
