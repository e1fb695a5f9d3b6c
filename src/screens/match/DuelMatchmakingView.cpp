/*
 * Shows the wait for a duel and reacts to how it goes. With a payload, Start opens the duel as
 * host or as guest, and once that has worked the view follows the view model's animState, turning
 * states into animation, toasts or navigation. Without a payload it just makes sure that somebody
 * sits at the table. When opening fails, the player sees a toast and is taken away from this
 * screen.
 */
#include "screens/match/DuelMatchmakingView.h"

#include "base/injection/Scope.h"
#include "domain/gamesetup/room/RoomExceptions.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/matchmaking/CmdStatusExceptions.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/match/DuelMatchmakingAnimation.h"
#include "screens/match/DuelMatchmakingViewModel.h"
#include "screens/match/LocalPlayer.h"
#include "screens/match/TableStage.h"

namespace Norvane::Games::Match {

using namespace Domain::Services::NotificationService;
using Domain::Matchmaking::CmdStatusGenericErrorException;
using Domain::Matchmaking::CmdStatusOperationLimitException;

void DuelMatchmakingView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    vm_ = scope.Instantiate<DuelMatchmakingViewModel>();
    stage_ = scope.Resolve<TableStage>();
    notifications_ = scope.Resolve<INotificationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    // Looked up among the children of this view, so the animation has to be in the tree before
    // Construct runs. The pointer does not own it.
    duelMmAnimation_ = findChild<DuelMatchmakingAnimation*>();
}

void DuelMatchmakingView::OnPayload(const std::any& payload)
{
    // The pointer form of any_cast gives null for an empty or different payload instead of
    // throwing, and an earlier duel is then forgotten. The type must be the one from
    // Domain::GameSetup::Duel; the struct of the same name in this namespace would not match.
    const auto* duel = std::any_cast<Domain::GameSetup::Duel::DuelMatchmakingPayload>(&payload);
    payload_ = duel ? std::optional(*duel) : std::nullopt;
}

void DuelMatchmakingView::Start()
{
    if (payload_) {
        SetIsDuelAwaited(true);
        // Players who sit at the table already are left there.
        Open().Forget();
    } else if (stage_->Table().seats.PlayerSeats().empty()) {
        SeatPlayers();
    }
}

void DuelMatchmakingView::SeatPlayers()
{
    const auto opponent = payload_ ? std::optional(payload_->playerData) : std::nullopt;
    stage_->Table().seats.InitializeSeatsForDuelMm(opponent, LocalPlayer(*user_, *vipUtil_));
}

Base::Task<> DuelMatchmakingView::Open()
{
    // The states are followed after a successful opening and not before, so a failed one is
    // reported by HostDuel or JoinDuel alone. It also means that OnAnimStateChange runs with
    // payload_ set.
    const Base::Task<bool> opening = payload_->iAmHost ? HostDuel() : JoinDuel();
    if (const bool isOpen = co_await opening; isOpen)
        Own(vm_->Data.animState.SafeSubscribe([this](DuelMmAnimationState state) { OnAnimStateChange(state); }));
}

Base::Task<bool> DuelMatchmakingView::HostDuel()
{
    // C++ allows no co_await inside a catch block, so the handlers just note what happened and the
    // navigation follows after them.
    std::exception_ptr failure;
    bool isLimitReached = false;
    try {
        co_await vm_->HostDuel(payload_->playerData, payload_->gameMode, payload_->betAmount);
    } catch (const CmdStatusOperationLimitException&) {
        isLimitReached = true;
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    if (!failure && !isLimitReached)
        co_return true;
    notifications_->ShowToast(isLimitReached ? ToastType::DuelRoomsLimitReached : ToastType::Error, ToastClass::Error);
    co_await vm_->NavigateToHome();
    // An unexpected failure is passed on after the player has been told and taken home. Reaching
    // the limit is an expected outcome and ends with false.
    if (failure)
        std::rethrow_exception(failure);
    co_return false;
}

Base::Task<bool> DuelMatchmakingView::JoinDuel()
{
    bool isGone = false;
    try {
        // Only a room that is gone is handled here; other exceptions leave this coroutine.
        vm_->JoinDuel(payload_->gameMode, payload_->betAmount);
    } catch (const Domain::GameSetup::Room::RoomDestroyedException&) {
        isGone = true;
    }
    if (!isGone)
        co_return true;
    notifications_->ShowToast(ToastType::DuelCanceled, ToastClass::Error);
    co_await vm_->NavigateToLastSavedState();
    co_return false;
}

void DuelMatchmakingView::OnAnimStateChange(DuelMmAnimationState state)
{
    switch (state) {
    case DuelMmAnimationState::Idle: break;
    case DuelMmAnimationState::WaitingForPlayer:
        // The seats are set up anew whenever waiting begins, also when it begins again.
        SeatPlayers();
        duelMmAnimation_->PlayWaitingForPlayer(payload_->iAmHost);
        break;
    case DuelMmAnimationState::PlayerAccepted: duelMmAnimation_->PlayPlayerAccepted(); break;
    // No navigation here: the view model leaves the screen itself after a refusal. For Failed it
    // does not, so that case has to navigate.
    case DuelMmAnimationState::PlayerDeclined:
        notifications_->ShowToast(ToastType::DuelDeclined, ToastClass::Info);
        break;
    case DuelMmAnimationState::Done: duelMmAnimation_->PlayDoneAnimation(); break;
    case DuelMmAnimationState::Failed:
        notifications_->ShowToast(ToastType::DuelCanceled, ToastClass::Error);
        vm_->NavigateToLastSavedState().Forget();
        break;
    }
}

void DuelMatchmakingView::Cancel()
{
    // A second press while the first is being handled does nothing. CancelDuel gives the
    // permission back when leaving fails.
    if (std::exchange(canCancel_, false))
        CancelDuel().Forget();
}

Base::Task<> DuelMatchmakingView::CancelDuel()
{
    // The two empty handlers below keep this general message and leave failure unset, so their
    // errors are shown but not passed on. Other exceptions are shown the same way and then
    // rethrown at the end.
    ToastType message = ToastType::Error;
    std::exception_ptr failure;
    bool isLeft = false;
    try {
        co_await vm_->Cancel();
        isLeft = true;
    } catch (const CmdStatusOperationLimitException&) {
        message = ToastType::DuelRoomsLimitReached;
    } catch (const CmdStatusGenericErrorException&) {
    } catch (const Domain::GameSetup::StateMachine::NotImplementedInStateException&) {
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    if (isLeft) {
        // canCancel_ stays false on this path, since the duel has been left.
        co_await vm_->NavigateToLastSavedState();
        co_return;
    }
    // The player is still in the duel, so he may try again.
    canCancel_ = true;
    notifications_->ShowToast(message, ToastClass::Error);
    if (failure)
        std::rethrow_exception(failure);
}

}  // namespace Norvane::Games::Match

#include "moc_DuelMatchmakingView.cpp"
