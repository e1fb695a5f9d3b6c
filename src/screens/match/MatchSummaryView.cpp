/*
 * Shows what a match has brought and then leads on, to a rematch or away. Construct seats the
 * players and subscribes to the rematch data; Start runs ReadGains on the stored payload and hands
 * the result to ShowGains, so OnPayload has to come first. The rematch part shares a few pieces of
 * state: whether the button may be clicked, whether the player's own card accepts, the countdown
 * subscription and the timer that waits for a new room.
 */
#include "screens/match/MatchSummaryView.h"

#include "base/injection/Scope.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/generic/GenericExceptions.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/challenges/InGameChallengeBoard.h"
#include "screens/match/MatchSummaryViewModel.h"
#include "screens/match/TableStage.h"
#include "ui/widgets/profile/ProfileWidgetView.h"

namespace Norvane::Games::Match {

using namespace Domain::Services::NotificationService;
using Time = Base::Milliseconds;

namespace {

/// A server may end a room and give the rematch one of its own.
constexpr Time newRoomPatience{3000};

}  // namespace

MatchSummaryView::~MatchSummaryView() = default;

void MatchSummaryView::Construct(Base::Scope& scope)
{
    RewardsView::Construct(scope);
    stage_ = scope.Resolve<TableStage>();
    clock_ = scope.Resolve<Base::Clock>();
    random_ = scope.Resolve<Base::Random>();
    userRepository_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    localizationService_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notificationService_ = scope.Resolve<INotificationService>();
    challengeBoard_ = findChild<UI::Challenges::InGameChallengeBoard*>();
    // Has to exist before SeatPlayers and FollowRematch, which both read from it.
    vm_ = std::make_shared<MatchSummaryViewModel>(scope);
    SeatPlayers();
    EnableContinueButton(true);
    FollowRematch();
    SetIsTournament(vm_->Data.isTournament);
}

/// The match's own seats; after a return to the room there are none yet.
void MatchSummaryView::SeatPlayers()
{
    auto& table = stage_->Table();
    if (table.seats.PlayerSeats().empty())
        table.seats.InitializeSeatsForRematch(vm_->EndedTable().seats, userRepository_->UserId());
    QVariantList avatars;
    for (const auto& avatar : table.avatars)
        avatars.append(QVariant::fromValue<QObject*>(avatar.get()));
    SetAvatars(avatars);
    table.endings.MakeRoom(true);
}

void MatchSummaryView::FollowRematch()
{
    auto& data = vm_->Data;
    const QString me = userRepository_->UserId();
    // The value present at subscribing is skipped, so that a mere starting state does not count as
    // an offer that has come or ended.
    Own(data.isRematchAvailable.SkipLatestValueOnSubscribe().SafeSubscribe(
        [this](bool is) { OnRematchAvailable(is); }));
    // A separate subscription from the one below: this one makes the player leave and can be
    // stopped, while the other goes on showing the time.
    FollowCountDown();
    Own(data.autoLeaveTimer.SafeSubscribe([this](const QString& value) { SetAutoLeaveTimer(value); }));
    // The player's own wish is left out here, as OnRematchButtonClick has already marked his card.
    Own(data.rematchingPlayers.ObserveAdd().SafeSubscribe([this, me](const auto& added) {
        if (added.value != me)
            OnPlayerRematched(added.value);
    }));
    Own(data.leavingPlayers.ObserveAdd().SafeSubscribe([this, me](const auto& added) {
        if (added.value != me)
            OnPlayerLeft(added.value);
    }));
    Own(data.bet.SafeSubscribe([this](int bet) { SetRematchPrice(localizationService_->GetLocalizedAmount(bet)); }));
    // The price may come into or out of reach while the summary is open.
    Own(userRepository_->Wallet().SafeSubscribe([this] { UpdateRematchButton(); }));
}

void MatchSummaryView::OnPayload(const std::any& payload)
{
    payload_ = std::any_cast<MatchSummaryViewPayload>(payload);
}

void MatchSummaryView::Start()
{
    // Without Construct there is nothing to run on.
    if (vm_)
        Run().Forget();
}

Base::Task<> MatchSummaryView::Run()
{
    vm_->Init(payload_);
    const auto profile = co_await userRepository_->Profile().AsTask();
    co_await ShowGains(ReadGains(profile.level));
}

RewardsView::Gains MatchSummaryView::ReadGains(int myLevel) const
{
    Gains gains;
    // The winner's reward is filed under "1", everyone else's under "2"; a missing one counts as
    // no chips.
    const auto* reward = payload_.rewards.Find(payload_.isWinner ? QStringLiteral("1") : QStringLiteral("2"));
    gains.chips = reward ? reward->amount : 0;
    gains.levelBefore = myLevel;
    // Without a result only the chips and the unchanged level can be told.
    if (!payload_.gameResult)
        return gains;
    const auto& summary = payload_.gameResult->gameSummary;
    const auto stats = summary.playerStats.Get(payload_.myId);
    gains.xp = summary.deltaXp.Get(payload_.myId);
    gains.levels = summary.deltaLevel.Get(payload_.myId);
    // The profile's level already includes this match: level 8 after gaining one means it began at
    // 7.
    gains.levelBefore -= gains.levels;
    // With 260 XP in a level from 200 to 300 and 30 gained, the bar goes from 30 to 60 of 100. Had
    // 90 been gained, from a level that ran from 100 to 200, it would begin at 260 - 90 - 100 = 70
    // of 100.
    gains.after = {stats.xp - stats.previousLevelAt, stats.nextLevelAt - stats.previousLevelAt};
    gains.before = {gains.after.fill - gains.xp, gains.after.length};
    // The bar begins inside the level that the match began on.
    if (gains.levels > 0)
        gains.before = {stats.xp - gains.xp - payload_.xp.previousLevelAt,
                        payload_.xp.nextLevelAt - payload_.xp.previousLevelAt};
    return gains;
}

// The flag is true when there are neither coins nor XP to collect. Otherwise OnCollected enables
// the claim button later.
void MatchSummaryView::OnGainsShown() { challengeBoard_->Show(coinsReward().isEmpty() && xpReward().isEmpty()); }

void MatchSummaryView::OnCollected() { challengeBoard_->EnableClaimButton(true); }

// ---- the rematch

void MatchSummaryView::OnRematchAvailable(bool isAvailable)
{
    isRematchButtonClickable_ = isAvailable;
    if (isAvailable)
        SetHasRematch(true);
    // The seats move when an offer comes, or when it is denied before there ever was one. If an
    // offer that was already shown ends, they stay where they are.
    if (isAvailable || !hasRematch())
        stage_->Table().seats.AnimateSeatsToMatchEndPosition(!isAvailable);
    UpdateRematchButton();
    // A new offer in time stops the wait, and the player's acceptance stands.
    if (isAvailable)
        patience_.Dispose();
    else
        OnOfferEnded();
}

void MatchSummaryView::OnOfferEnded()
{
    ForgetOthersWishes();
    // Only a player who has accepted has something to wait for.
    if (!Card().acceptsRematch())
        return;
    // After three seconds without a new offer the acceptance is withdrawn, and the countdown that
    // his click had stopped may make him leave again.
    patience_ = clock_->After(newRoomPatience, [this] {
        Card().SetAcceptsRematch(false);
        FollowCountDown();
    });
}

void MatchSummaryView::ForgetOthersWishes()
{
    // Bots that are still thinking are dropped as well, or their wish would appear after the offer
    // is gone.
    botRematchTimers_.clear();
    for (Tessellar::PlayerSeat* seat : stage_->Table().seats.PlayerSeats()) {
        if (!seat->Avatar().acceptsRematch())
            continue;
        seat->Avatar().SetAcceptsRematch(false);
        seat->Avatar().DestroyOldPhraseOrEmoji();
    }
}

void MatchSummaryView::UpdateRematchButton()
{
    // Having exactly the bet is enough. The offer is kept apart in isRematchButtonClickable_, so a
    // change in the wallet alone cannot open the button.
    const bool isAffordable = CurrentWallet().chips >= vm_->Data.bet.Value();
    SetIsRematchTooDear(!isAffordable);
    EnableRematchButton(isAffordable && isRematchButtonClickable_);
}

void MatchSummaryView::FollowCountDown()
{
    // Takes the place of any earlier subscription, so calling it again does not make the player
    // leave twice.
    autoLeave_ =
        vm_->Data.autoLeaveTimer.SafeSubscribe([this](const QString& value) { OnAutoLeaveTimerUpdate(value); });
}

void MatchSummaryView::OnAutoLeaveTimerUpdate(const QString& value)
{
    bool isNumber = false;
    // toShort has to run first, since it sets isNumber. "0" makes the player leave, "1" does not,
    // and text that is no number gives 0 but is ignored.
    if (value.toShort(&isNumber) < 1 && isNumber)
        OnContinueButtonClick();
}

Tessellar::PlayerSeat* MatchSummaryView::SeatOf(const QString& id) const { return stage_->Table().seats.SeatOf(id); }

void MatchSummaryView::OnPlayerRematched(const QString& id)
{
    Tessellar::PlayerSeat* seat = SeatOf(id);
    if (!seat)
        return;
    // Keeps the id and looks the seat up again, because a bot's answer comes later and the seat
    // may be gone by then.
    const auto show = [this, id] {
        Tessellar::PlayerSeat* current = SeatOf(id);
        if (!current)
            return;
        current->Avatar().SetAcceptsRematch(true);
        current->Avatar().ShowPhrase(
            localizationService_->GetLocalizedTextByKey(QStringLiteral("DOMINO/MATCH_END/OPPONENT_WANTS_REMATCH")),
            false, true);
    };
    // A bot thinks about it, like anybody.
    if (vm_->IsBot(id))
        botRematchTimers_[id] = clock_->After(Time(random_->Next(500, 3500)), show);
    else
        show();
}

void MatchSummaryView::OnPlayerLeft(const QString& id)
{
    // One player leaving ends the rematch for all. The old phrases go first, so that the refusal
    // shown next is not removed with them.
    ForgetOthersWishes();
    if (Tessellar::PlayerSeat* seat = SeatOf(id)) {
        seat->Avatar().ShowPhrase(
            localizationService_->GetLocalizedTextByKey(QStringLiteral("DOMINO/MATCH_END/OPPONENT_DECLINES_REMATCH")),
            false, true);
    }
    isRematchButtonClickable_ = false;
    UpdateRematchButton();
    EnableContinueButton(true);
    // Picks the countdown up again in case the player had accepted and so stopped it.
    FollowCountDown();
    Card().SetAcceptsRematch(false);
}

void MatchSummaryView::OnRematchButtonClick()
{
    // Closed before the request starts, so that a second click cannot send another.
    isRematchButtonClickable_ = false;
    UpdateRematchButton();
    Card().SetAcceptsRematch(true);
    // Otherwise the countdown could take the player away while the rematch is being arranged.
    autoLeave_.Dispose();
    Rematch().Forget();
}

Base::Task<> MatchSummaryView::Rematch()
{
    std::exception_ptr failure;
    try {
        co_await vm_->Rematch();
        // On success the card keeps its acceptance and the countdown stays stopped; the lines
        // after the handlers are for failures only.
        co_return;
    } catch (const Domain::Generic::NotEnoughCoinsException&) {
        notificationService_->ShowToast(ToastType::NotEnoughCoins, ToastClass::Warning);
        // Handled as if the player himself had left, which also closes the button.
        OnPlayerLeft(payload_.myId);
    } catch (const Domain::GameSetup::StateMachine::NotImplementedInStateException&) {
        // The button stays closed here, unlike after the general failure below, where another try
        // is allowed.
        notificationService_->ShowToast(ToastType::Error, ToastClass::Error);
    } catch (const Base::Exception&) {
        failure = std::current_exception();
        notificationService_->ShowToast(ToastType::Error, ToastClass::Error);
        isRematchButtonClickable_ = true;
        UpdateRematchButton();
    }
    Card().SetAcceptsRematch(false);
    FollowCountDown();
    // Thrown on only now, so that the card and the countdown are restored first.
    if (failure)
        std::rethrow_exception(failure);
}

Base::Task<> MatchSummaryView::GoOn()
{
    // While one Continue is under way canContinue is false, and further calls get the same task
    // instead of leaving twice.
    if (canContinue()) {
        EnableContinueButton(false);
        leaving_ = Continue();
    }
    return leaving_;
}

Base::Task<> MatchSummaryView::Continue()
{
    if (const bool isLeft = co_await OrToast(vm_->Continue()); isLeft)
        HideParticles();
    // Opened again whether or not leaving worked, so that the player can retry.
    EnableContinueButton(true);
}

}  // namespace Norvane::Games::Match

#include "moc_MatchSummaryView.cpp"
