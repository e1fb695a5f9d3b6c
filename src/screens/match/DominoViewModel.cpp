/*
 * Follows the room of one online match from its start to its summary. The constructor takes a
 * snapshot of the room and subscribes to its transitions; a room that becomes ready starts the
 * game, and one that finalizes or goes to rematch has its result collected. The end is reported
 * from two sides, by the room and through OnGameplayEnd, and whichever comes second opens the
 * summary. The flags behind this are not reset, so one instance serves one match.
 */
#include "screens/match/DominoViewModel.h"

#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/tournaments/ITournamentsRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/match/DominoNavigator.h"

#include <algorithm>

namespace Norvane::Games::Match {

using Domain::GameSetup::Room::RoomType;

// roomModel_ is filled by GetRoomModel(), which already uses gamesPlayClientService_. This works
// because members are initialised in the order of their declaration, where the service stands
// before roomModel_; keep that order. Without a room the constructor throws
// RoomDestroyedException.
DominoViewModel::DominoViewModel(std::shared_ptr<DominoNavigator> navigator,
                                 std::shared_ptr<Domain::GameSetup::Game::IGameSetupNavigator> gameSetupNavigator,
                                 std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
                                 std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                                 std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user,
                                 std::shared_ptr<Domain::Tournaments::ITournamentsRepository> tournaments)
    : navigator_(std::move(navigator)),
      gameSetupNavigator_(std::move(gameSetupNavigator)),
      gamesPlayClientService_(std::move(gamesPlayClientService)),
      match_(std::move(match)),
      user_(std::move(user)),
      roomModel_(GetRoomModel())
{
    summary_.myId = user_->UserId();
    // The subscription is disposed at once, so it takes just a value that is delivered while
    // subscribing. The summary thus keeps the XP from before the match, and later changes do not
    // reach it.
    user_->Xp().Take(1).SafeSubscribe([this](const Domain::Profile::XP& xp) { summary_.xp = xp; }).Dispose();
    Own(gamesPlayClientService_->OnRoomTransition().SafeSubscribe(
        [this](const auto& change) { OnRoomTransition(change.previous, change.current); }));
    RecogniseMatch();
    // A view model that is made while the room is in Rematch does not count the tournament as
    // played again.
    if (roomModel_.settings.type == RoomType::PromoTournament && RoomState() != ERoomState::Rematch) {
        tournaments->AddPlayedTournament(roomModel_.poolId);
        // Both keep what was true before the match: the tournament's summary tells what it has changed.
        tournaments->GetAllTournaments().Forget();
        tournaments->GetTournamentLeaderboard(roomModel_.poolId).Forget();
    }
}

// Asks the service afresh at each call and does not return null: a lost client and a lost room
// both end in RoomDestroyedException. GetRoomModel, RoomState, StartGame and CollectResult rely on
// this.
std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> DominoViewModel::CurrentRoom() const
{
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    const auto room = client ? client->CurrentRoom() : nullptr;
    if (!room)
        throw Domain::GameSetup::Room::RoomDestroyedException();
    return room;
}

/// After a new start nobody has begun the match that he comes back to: its room tells what it is.
void DominoViewModel::RecogniseMatch()
{
    const auto& settings = roomModel_.settings;
    const QString tournamentId = settings.type == RoomType::PromoTournament ? roomModel_.poolId : QString();
    // Just the type and the tournament are compared, so other differences in the settings leave
    // the current match as it is. A tournament room with pool "a" replaces a match kept for pool
    // "b"; outside tournaments the id to match is empty.
    if (match_->room.type != settings.type || match_->tournamentId != tournamentId)
        *match_ = {settings, tournamentId};
}

Base::Task<> DominoViewModel::StartGame()
{
    // The flag is set before the room is asked, so a second call made while the first is still
    // running does not start the game twice. That second caller gets a completed task, not the
    // pending one.
    if (std::exchange(isStarted_, true))
        return Base::CompletedTask();
    return CurrentRoom()->StartGame();
}

void DominoViewModel::OnGameplayEnd()
{
    // Without this guard a repeated report after the table has ended would open the summary again.
    if (!std::exchange(gameplayEnded_, true))
        OpenSummaryWhenOver();
}

void DominoViewModel::OnRoomTransition(ERoomState previous, ERoomState current)
{
    switch (current) {
    case ERoomState::Ready:
        // Ready reached from another state than Init does not start the game.
        if (previous == ERoomState::Init)
            StartGame().Forget();
        break;
    case ERoomState::Finalize:
    case ERoomState::Rematch:
        // Both states count as the end, and the first one wins: after Finalize, a following
        // Rematch finds the flag set and changes nothing.
        if (tableEnded_)
            break;
        // The result comes before the signal, because subscribers of OnTableEnd may read
        // EndedTable(). If collecting throws, tableEnded_ is still false and no end is announced.
        CollectResult();
        tableEnded_ = true;
        onTableEnd_.OnNext();
        OpenSummaryWhenOver();
        break;
    default: break;
    }
}

void DominoViewModel::CollectResult()
{
    const auto table = CurrentRoom()->CurrentTable();
    if (!table)
        throw Domain::GameSetup::Room::TableNotFoundException();
    endedTable_ = table->GetModel();
    const auto& model = endedTable_;
    // Seats may be empty, so the player is tested before the id is read.
    const auto seat = std::find_if(model.seats.begin(), model.seats.end(), [this](const auto& taken) {
        return taken.player && taken.player->id == summary_.myId;
    });
    if (seat == model.seats.end())
        throw Domain::GameSetup::Room::TableNotFoundException();
    summary_.gameResult = model.gameResult;
    // A table without a game result makes nobody the winner.
    summary_.isWinner = model.gameResult &&
                        std::find(model.gameResult->winners.begin(), model.gameResult->winners.end(), summary_.myId) !=
                            model.gameResult->winners.end();
    // Rewards set for the player himself replace the room's; they are not added up. With two
    // entries of his own he gets those two, with none he gets the list from the room as it was
    // when the match began.
    const auto& own = seat->player->customSettings.transactions.placementRewards;
    summary_.rewards = own.empty() ? roomModel_.settings.transactions.placementRewards : own;
}

// Called from both ends of the match. The first call finds one flag still false and does nothing,
// the second one navigates.
void DominoViewModel::OpenSummaryWhenOver()
{
    if (gameplayEnded_ && tableEnded_)
        gameSetupNavigator_->GoToMatchSummary(roomModel_.settings.type, summary_).Forget();
}

Base::Task<> DominoViewModel::NavigateToHome()
{
    // match_ can be relied on here, since RecogniseMatch has brought it in line with the room.
    return navigator_->GoToHome(
        {.previousNavigation = Domain::Main::PreviousNavigation::GAME_LEAVE, .matchName = match_->room.trackingId});
}

}  // namespace Norvane::Games::Match
