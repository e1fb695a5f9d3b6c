/*
 * Opens or joins the room of a duel and turns what happens to client and room into animState. The
 * host creates the room, follows it and then invites; the guest just follows the room he is in.
 * Subscriptions to client and room live in following_ and the one to the room's end in roomEnd_,
 * and both are cut as soon as the match starts or the room is given up. invitation_ tells a seat
 * that was refused from one that has not been offered yet.
 */
#include "screens/match/DuelMatchmakingViewModel.h"

#include "base/log/Log.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/match/MatchmakingNavigator.h"

namespace Norvane::Games::Match {

using Domain::GameSetup::GamesPlayClient::EGameClientState;
using Domain::GameSetup::Room::ERoomState;
using Domain::GameSetup::Room::RoomDestroyData;
using Domain::GameSetup::Room::RoomDestroyReason;
using Domain::GameSetup::Room::RoomType;

namespace {
// The host sits in the first seat, index 0, so the guest gets index 1. The same number goes out
// with the invitation and is used as an index into the seats.
constexpr int guestSeat = 1;
}

DuelMatchmakingViewModel::DuelMatchmakingViewModel(
    std::shared_ptr<GamesPlayClientService> gamesPlayClientService,
    std::shared_ptr<Domain::GameSettings::IGameSettingsRepository> gameSettingsRepository,
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
    std::shared_ptr<MatchmakingNavigator> matchmakingNavigator,
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> currentUserDataRepository,
    std::shared_ptr<UI::Navigation::NavigationService> navigation)
    : gamesPlayClientService_(std::move(gamesPlayClientService)),
      gameSettingsRepository_(std::move(gameSettingsRepository)),
      match_(std::move(match)),
      matchmakingNavigator_(std::move(matchmakingNavigator)),
      user_(std::move(currentUserDataRepository))
{
    // These two are subscribed before a room is opened, so the transitions during its creation are
    // seen.
    following_.Add(gamesPlayClientService_->OnClientTransition().SafeSubscribe(
        [this](const auto& change) { OnClientTransition(change.current); }));
    following_.Add(gamesPlayClientService_->OnRoomTransition().SafeSubscribe(
        [this](const auto& change) { OnRoomTransition(change.current); }));
    // Kept apart from following_, so it outlives DetachListeners: the match screen coming up sets
    // Done even when the room is no longer followed.
    Own(navigation->OnCurrentViewControllerChange().SafeSubscribe(
        [this](const UI::Navigation::ViewControllerPtr& current) {
            if (current && current->ControllerName() == u"Domino")
                Data.animState = DuelMmAnimationState::Done;
        }));
}

// May return null, when there is no client or no room. FollowRoom turns that into an exception,
// while IsInMyDuelRoom and Cancel take it as a normal case.
std::shared_ptr<Domain::GameSetup::Room::IClientGameRoom> DuelMatchmakingViewModel::CurrentRoom() const
{
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    return client ? client->CurrentRoom() : nullptr;
}

// True when the current room is a custom one and the first seat of its last table is taken by this
// user. A room where somebody else has that seat is a duel he was invited to, not his own.
bool DuelMatchmakingViewModel::IsInMyDuelRoom() const
{
    const auto room = CurrentRoom();
    if (!room)
        return false;
    const RoomModel& model = room->GetModel();
    if (model.settings.type != RoomType::Custom || model.tables.empty() || model.tables.back().seats.empty())
        return false;
    const auto& host = model.tables.back().seats.front().player;
    return host && host->id == user_->UserId();
}

void DuelMatchmakingViewModel::FollowRoom()
{
    const auto room = CurrentRoom();
    if (!room)
        throw Domain::GameSetup::Room::RoomDestroyedException();
    roomEnd_ = room->OnDispose().SafeSubscribe([this](const RoomDestroyData& data) { OnRoomDispose(data); });
    // The client cannot be null here, as the room above was reached through it.
    following_.Add(gamesPlayClientService_->CurrentPlayClient()->OnRoomUpdate().SafeSubscribe(
        [this](const RoomModel& model) { OnRoomUpdate(model); }));
}

Base::Task<> DuelMatchmakingViewModel::HostDuel(Tessellar::PlayerData opponent, GameModeEnum gameMode, int betAmount)
{
    // Must be set before the room is followed: OnRoomUpdate would otherwise take the host for a
    // guest and report the first update as an acceptance.
    iAmHost_ = true;
    if (IsInMyDuelRoom()) {
        // Back after a restart: the invitation is out.
        invitation_ = Invitation::Open;
        // Used for the host as well: it follows the existing room and restores the match, and no
        // second invitation is sent.
        JoinDuel(gameMode, betAmount);
        co_return;
    }
    // Comes before the room is created, so a failure here leaves nothing to clean up.
    const auto args = gameSettingsRepository_->GenerateDuelSearchArgs(gameMode, betAmount);
    co_await gamesPlayClientService_->CreateDuelRoom(args);
    // Followed before the invitation goes out, because the answer may arrive while Invite is still
    // waiting.
    FollowRoom();
    co_await Invite(opponent.id);
}

void DuelMatchmakingViewModel::JoinDuel(GameModeEnum gameMode, int betAmount)
{
    FollowRoom();
    try {
        // The returned arguments are not needed, since the room exists already. When the call
        // fails, the current match takes the room's settings and an empty tournament id.
        gameSettingsRepository_->GenerateDuelSearchArgs(gameMode, betAmount);
    } catch (const Base::Exception& error) {
        // The duel is on all the same: its room has numbers too.
        Base::Log::Warning(error.Message());
        *match_ = {CurrentRoom()->GetModel().settings, {}};
    }
}

Base::Task<> DuelMatchmakingViewModel::Invite(QString playerId)
{
    Domain::GameSetup::ActiveRoomProtocol::InvitePlayerArgs args;
    args.playerId = playerId;
    args.seatId = guestSeat;
    // Kept for later, as GiveUpRoom has to be awaited and that is not possible inside the handler.
    std::exception_ptr failure;
    try {
        co_await gamesPlayClientService_->CurrentPlayClient()->Invite(args, {});
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    // The refusal can come in during the await above. Going on would set the invitation back to
    // Open and, after a failure, leave the room a second time; the failure itself is dropped here.
    if (invitation_ == Invitation::Declined)
        co_return;  // the room is being left already
    invitation_ = Invitation::Open;
    if (!failure)
        co_return;
    // The room is left first and the error passed on afterwards, so the caller of HostDuel finds
    // no open room behind it.
    co_await GiveUpRoom();
    std::rethrow_exception(failure);
}

void DuelMatchmakingViewModel::OnClientTransition(EGameClientState state)
{
    // Other client states leave the animation as it is.
    if (state == EGameClientState::Active)
        Data.animState = DuelMmAnimationState::WaitingForPlayer;
    else if (state == EGameClientState::Idle)
        Data.animState = DuelMmAnimationState::Idle;
}

void DuelMatchmakingViewModel::OnRoomTransition(ERoomState state)
{
    if (state != ERoomState::Ready && state != ERoomState::Rematch)
        return;
    Data.animState = DuelMmAnimationState::Done;
    // From here on the room belongs to the match. Were roomEnd_ kept, a room closed later for
    // another reason than leaving would turn Done into Failed.
    DetachListeners();
}

void DuelMatchmakingViewModel::OnRoomUpdate(const RoomModel& room)
{
    // The guest is in the room already, so an update of it is enough to tell that both are there.
    if (!iAmHost_) {
        Data.animState = DuelMmAnimationState::PlayerAccepted;
        return;
    }
    // With a single seat the size is 1 and index 1 does not exist; from two seats on the guest's
    // seat can be read.
    if (room.tables.empty() || room.tables.back().seats.size() <= guestSeat)
        return;
    // A typical refusal runs like this: the seat is reserved, which makes the invitation Open, and
    // a later update shows it with neither player nor reservation, which counts as declined. A
    // guest who sat down and left again ends the same way.
    const auto& seat = room.tables.back().seats[guestSeat];
    if (seat.player)
        Data.animState = DuelMmAnimationState::PlayerAccepted;
    else if (seat.reserved)
        invitation_ = Invitation::Open;
    else if (invitation_ == Invitation::Open)  // a seat that was never held for anybody says nothing
        OnDeclined().Forget();
}

/// However the leaving ends, the player is through with this room.
Base::Task<> DuelMatchmakingViewModel::GiveUpRoom()
{
    // Detached first, so that the events caused by leaving do not come back to this object.
    DetachListeners();
    try {
        co_await gamesPlayClientService_->LeaveRoom({});
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the duel's room could not be left: ") + error.Message());
    }
}

Base::Task<> DuelMatchmakingViewModel::OnDeclined()
{
    // Set before the first await, so that an Invite still under way sees it when it resumes.
    invitation_ = Invitation::Declined;
    co_await GiveUpRoom();
    // Announced before navigating, so the view can still show its toast for the refusal.
    Data.animState = DuelMmAnimationState::PlayerDeclined;
    co_await NavigateToLastSavedState();
}

void DuelMatchmakingViewModel::OnRoomDispose(const RoomDestroyData& data)
{
    // LeaveRoom is the player's own departure. For other reasons the view shows a toast and
    // navigates back.
    if (data.reason != RoomDestroyReason::LeaveRoom)
        Data.animState = DuelMmAnimationState::Failed;
}

Base::Task<> DuelMatchmakingViewModel::Cancel()
{
    const auto client = gamesPlayClientService_->CurrentPlayClient();
    // Refused before anything is changed, so the duel is still followed and cancelling can be
    // tried again later.
    if (client && client->CurrentState() == EGameClientState::Desync) {
        throw Domain::GameSetup::StateMachine::NotImplementedInStateException(
            QStringLiteral("Cancel duel during Desync State!"));
    }
    roomEnd_.Dispose();  // leaving is no failure
    // Without a room there is nothing to leave, and cancelling succeeds at once.
    if (CurrentRoom())
        co_await gamesPlayClientService_->LeaveRoom({});
}

void DuelMatchmakingViewModel::DetachListeners()
{
    following_.Clear();
    roomEnd_.Dispose();
}

Base::Task<> DuelMatchmakingViewModel::NavigateToHome() { return matchmakingNavigator_->GoToHome(); }

Base::Task<> DuelMatchmakingViewModel::NavigateToLastSavedState()
{
    return matchmakingNavigator_->NavigateToLastSavedState(true);
}

}  // namespace Norvane::Games::Match
