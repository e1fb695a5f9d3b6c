/*
 * Runs the search screen over the table. With search arguments as payload, Start begins the search
 * at once; without them it hides the search and only makes sure that players are seated. The view
 * model then reports each stage as an animation state, and OnAnimStateChange turns it into seats
 * and calls on the animation. Each button leads to a coroutine or straight home, and a request
 * that fails ends in a toast and in leaving the screen.
 */
#include "screens/match/MatchmakingView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "domain/utils/VipUtil.h"
#include "screens/match/LocalPlayer.h"
#include "screens/match/MatchmakingAnimation.h"
#include "screens/match/MatchmakingViewModel.h"
#include "screens/match/TableStage.h"

#include <algorithm>

namespace Norvane::Games::Match {

using namespace Domain::Services::NotificationService;
using Domain::GameSetup::ActiveRoomProtocol::RoomSearchArgs;

void MatchmakingView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    vm_ = scope.Instantiate<MatchmakingViewModel>();
    stage_ = scope.Resolve<TableStage>();
    notifications_ = scope.Resolve<INotificationService>();
    match_ = scope.Resolve<Domain::GameSettings::CurrentMatch>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    // Looked up before the subscriptions below, whose handlers use it and may be called at once
    // with the current value.
    mmAnimation_ = findChild<MatchmakingAnimation*>();
    Own(vm_->Data.animState.SafeSubscribe([this](MmAnimationState state) { OnAnimStateChange(state); }));
    Own(vm_->Data.cancelInteractable.SafeSubscribe([this](bool can) { mmAnimation_->SetCancelButtonEnable(can); }));
}

void MatchmakingView::OnPayload(const std::any& payload)
{
    // The pointer form of any_cast gives null for an empty or different payload instead of
    // throwing, and that means opening without a search.
    const auto* args = std::any_cast<RoomSearchArgs>(&payload);
    args_ = args ? std::optional(*args) : std::nullopt;
}

void MatchmakingView::Start()
{
    if (args_) {
        Search(*args_).Forget();
        return;
    }
    // On the way to a table whose match is known already.
    SetIsSearchShown(false);
    // Players who already sit there are left in place.
    if (stage_->Table().seats.PlayerSeats().empty())
        SeatPlayers();
}

void MatchmakingView::SeatPlayers()
{
    // A count of 0 becomes 2, while 4 stays 4.
    const int players = std::max(2, match_->room.game.players.count);  // nothing is known after a new start
    stage_->Table().seats.InitializeSeatsForMm(players, LocalPlayer(*user_, *vipUtil_));
}

Base::Task<> MatchmakingView::Search(RoomSearchArgs args)
{
    // Carries the failure out of the handler, since co_await is not allowed inside a catch block.
    // CancelSearch and SearchAgain do the same.
    std::exception_ptr failure;
    try {
        co_await vm_->FindRoom(args);
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("the search has not begun: ") + error.Message());
        failure = std::current_exception();
    }
    if (!failure)
        co_return;
    // The clock was started by the RoomSearch state before the request failed, so it has to be
    // stopped by hand.
    mmAnimation_->StopTimer();
    notifications_->ShowToast(ToastType::MmError, ToastClass::Error);
    co_await vm_->NavigateOnCancel();
}

void MatchmakingView::OnAnimStateChange(MmAnimationState state)
{
    switch (state) {
    case MmAnimationState::Idle: SetIsSearchShown(true); break;
    case MmAnimationState::RoomSearch:
        SeatPlayers();
        mmAnimation_->PlayRoomSearch(vm_->Data.poolStats);
        break;
    case MmAnimationState::RoomFound: mmAnimation_->PlayRoomFound(); break;
    // Nothing to draw: the view model goes straight on to RoomFound.
    case MmAnimationState::CoinsCollect: break;
    case MmAnimationState::Timeout:
        // The seats go before the timeout is shown; TryAgain puts them back.
        stage_->Table().seats.HideSeatsOnMmTimeout();
        mmAnimation_->PlayTimeout();
        break;
    case MmAnimationState::TryAgain:
        SeatPlayers();
        mmAnimation_->PlayTryAgain();
        break;
    case MmAnimationState::Done: SetIsSearchShown(false); break;
    }
}

void MatchmakingView::Cancel()
{
    // A second press does nothing while the first is still being handled.
    if (std::exchange(canCancel_, false))
        CancelSearch().Forget();
}

Base::Task<> MatchmakingView::CancelSearch()
{
    std::exception_ptr failure;
    try {
        co_await vm_->CancelSearch();
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    // Given back after success as well as failure, so a later search can be called off too.
    canCancel_ = true;
    if (!failure)
        co_return;
    notifications_->ShowToast(ToastType::MmError, ToastClass::Error);
    co_await vm_->NavigateOnCancel();
    // Thrown again only after the player has been led away, so the error is not lost and he is not
    // left on a dead screen.
    std::rethrow_exception(failure);
}

void MatchmakingView::TryAgain()
{
    // Keeps a second press from starting another search; PlayTimeout allows it again.
    mmAnimation_->SetCanTryAgain(false);
    SearchAgain().Forget();
}

Base::Task<> MatchmakingView::SearchAgain()
{
    std::exception_ptr failure;
    try {
        co_await vm_->TryAgain();
    } catch (const Base::Exception&) {
        failure = std::current_exception();
    }
    if (!failure)
        co_return;
    notifications_->ShowToast(ToastType::MmError, ToastClass::Error);
    co_await vm_->GoToHome();
    std::rethrow_exception(failure);
}

void MatchmakingView::GoHome() { vm_->GoToHome().Forget(); }

}  // namespace Norvane::Games::Match

#include "moc_MatchmakingView.cpp"
