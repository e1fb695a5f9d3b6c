#include "screens/match/MatchSummaryView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "domain/analytics/IAttributionService.h"
#include "domain/analytics/IFirebaseAnalyticsRepository.h"
#include "domain/gamesetup/statemachine/StateMachineExceptions.h"
#include "domain/generic/GenericExceptions.h"
#include "domain/services/notification/INotificationService.h"
#include "domain/users/ICurrentUserDataRepository.h"
#include "screens/challenges/InGameChallengeBoard.h"
#include "screens/match/CoinFlight.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/match/MatchSummaryViewModel.h"
#include "screens/match/TableStage.h"
#include "ui/core/QmlHost.h"
#include "ui/widgets/profile/ProfileWidgetView.h"
#include "ui/widgets/rewards/RewardAnimationService.h"

namespace Norvane::Games::Match {

using namespace Domain::Services::NotificationService;
using UI::Widgets::ParticlesType;
using UI::Widgets::ProfileWidgetView;
using UI::Widgets::RewardAnimationService;
using Time = Base::Milliseconds;

namespace {

constexpr Time lead{1000};
constexpr Time showDuration{200};
constexpr Time delayToShowEachElement{150};
constexpr Time delayForProfileUpdate{1000};
constexpr Time hideDuration{200};
constexpr int particles = 10;
constexpr int lastReportedLevel = 5;

}  // namespace

MatchSummaryView::~MatchSummaryView() { EndLife(); }

void MatchSummaryView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    scope_ = &scope;
    stage_ = scope.Resolve<TableStage>();
    clock_ = scope.Resolve<Base::Clock>();
    random_ = scope.Resolve<Base::Random>();
    audioService_ = scope.Resolve<UI::Audio::AudioService>();
    rewardAnimationService_ = scope.Resolve<RewardAnimationService>();
    userRepository_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    localizationService_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    notificationService_ = scope.Resolve<INotificationService>();
    levelUpBonusRepository_ = scope.Resolve<Domain::Bonuses::ILevelUpBonusRepository>();
    attributionService_ = scope.Resolve<Domain::Analytics::IAttributionService>();
    firebaseAnalyticsRepository_ = scope.Resolve<Domain::Analytics::IFirebaseAnalyticsRepository>();
    profileWidgetView_ = findChild<ProfileWidgetView*>();
    challengeBoard_ = findChild<UI::Challenges::InGameChallengeBoard*>();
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
    Own(data.isRematchAvailable.SkipLatestValueOnSubscribe().SafeSubscribe(
        [this](bool is) { OnRematchAvailable(is); }));
    autoLeave_ = data.autoLeaveTimer.SafeSubscribe([this](const QString& value) { OnAutoLeaveTimerUpdate(value); });
    Own(data.autoLeaveTimer.SafeSubscribe([this](const QString& value) { SetAutoLeaveTimer(value); }));
    Own(data.rematchingPlayers.ObserveAdd().SafeSubscribe([this, me](const auto& added) {
        if (added.value != me)
            OnPlayerRematched(added.value);
    }));
    Own(data.leavingPlayers.ObserveAdd().SafeSubscribe([this, me](const auto& added) {
        if (added.value != me)
            OnPlayerLeft(added.value);
    }));
    Own(data.bet.SafeSubscribe([this](int bet) { SetRematchPrice(localizationService_->GetLocalizedAmount(bet)); }));
    Own(userRepository_->Wallet().SafeSubscribe([this](const Domain::Profile::Wallet& wallet) {
        wallet_ = wallet;
        UpdateRematchButton();
    }));
}

void MatchSummaryView::OnPayload(const std::any& payload)
{
    payload_ = std::any_cast<MatchSummaryViewPayload>(payload);
}

void MatchSummaryView::Start()
{
    if (vm_)
        Run().Forget();
}

Base::Task<> MatchSummaryView::Run()
{
    vm_->Init(payload_);
    currentWallet_ = wallet_;
    co_await ReadNumbers();
    profileWidgetView_->Initialize();
    profileWidgetView_->SetLevel(myLevel_ - deltaLevel_);
    profileWidgetView_->SetExperience(xpBarProgressBeforeMatch_, totalXpBar_, 0, true);
    profileWidgetView_->SetBalance(std::clamp(currentWallet_.chips - gameChipsReward_, 0, currentWallet_.chips), true);
    SetCoinsReward(gameChipsReward_ > 0 ? localizationService_->GetLocalizedAmount(gameChipsReward_) : QString());
    SetXpReward(xpWonFromMatch_ > 0 ? localizationService_->GetLocalizedAmount(xpWonFromMatch_) : QString());
    SetIsXpBoosted(userRepository_->XpBoosterActive());
    co_await ShowEachElement();
    if (gameChipsReward_ > 0)
        CollectCoins();
    if (xpWonFromMatch_ > 0)
        CollectXp();
    else
        SetAreButtonsShown(true);
}

Base::Task<> MatchSummaryView::ReadNumbers()
{
    const auto profile = co_await userRepository_->Profile().AsTask();
    myLevel_ = profile.level;
    const auto* reward = payload_.rewards.Find(payload_.isWinner ? QStringLiteral("1") : QStringLiteral("2"));
    gameChipsReward_ = reward ? reward->amount : 0;
    if (!payload_.gameResult)
        co_return;
    const auto& summary = payload_.gameResult->gameSummary;
    const auto stats = summary.playerStats.Get(payload_.myId);
    xpWonFromMatch_ = summary.deltaXp.Get(payload_.myId);
    deltaLevel_ = summary.deltaLevel.Get(payload_.myId);
    currentXpBarProgress_ = stats.xp - stats.previousLevelAt;
    totalXpBar_ = stats.nextLevelAt - stats.previousLevelAt;
    xpBarProgressBeforeMatch_ = currentXpBarProgress_ - xpWonFromMatch_;
    if (deltaLevel_ > 0) {
        // The bar begins inside the level that the match began on.
        const int before = stats.xp - xpWonFromMatch_;
        xpBarProgressBeforeMatch_ = before - payload_.xp.previousLevelAt;
        totalXpBar_ = payload_.xp.nextLevelAt - payload_.xp.previousLevelAt;
        co_await ReadLevelUpRewards();
    }
}

/// A level without its rewards is still a new level.
Base::Task<> MatchSummaryView::ReadLevelUpRewards()
{
    try {
        const auto bonus = co_await vm_->ClaimLevelUpBonus();
        rewards_ = bonus.reward.rewardConfig.items;
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("no level-up reward: ") + error.Message());
    }
}

Base::Task<> MatchSummaryView::ShowEachElement()
{
    SetIsProfileShown(true);
    co_await clock_->Delay(lead + delayToShowEachElement);
    if (!coinsReward().isEmpty() || !xpReward().isEmpty()) {
        SetIsRewardsTextShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    if (!coinsReward().isEmpty()) {
        SetIsCoinsRewardShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    if (!xpReward().isEmpty()) {
        SetIsXpRewardShown(true);
        co_await clock_->Delay(showDuration + delayToShowEachElement);
    }
    challengeBoard_->Show(coinsReward().isEmpty() && xpReward().isEmpty());
    // A new level is celebrated first.
    if (deltaLevel_ == 0)
        SetAreButtonsShown(true);
    co_await clock_->Delay(delayForProfileUpdate);
}

void MatchSummaryView::CollectCoins()
{
    SetAreCoinsCollected(true);
    FlyCoins(*rewardAnimationService_, audioService_, findChild<QQuickItem*>(QStringLiteral("coinsReward")),
             *profileWidgetView_, currentWallet_.chips - gameChipsReward_, gameChipsReward_,
             [board = challengeBoard_] { board->EnableClaimButton(true); });
}

void MatchSummaryView::CollectXp()
{
    SetIsXpCollected(true);
    audioService_->PlayEffect(QStringLiteral("matchSummary_experienceEmitStart"));
    UI::Widgets::RewardAnimationSettings flight;
    flight.type = ParticlesType::XP;
    flight.startTransform = findChild<QQuickItem*>(QStringLiteral("xpReward"));
    flight.endTransform = findChild<QQuickItem*>(QStringLiteral("experience"));
    flight.maxPaticles = particles;
    flight.onCollisionCallback = [this, life = GetLife(), count = 0]() mutable {
        if (!life.expired())
            OnXpParticle(++count);
    };
    flight.onCompleteCallback = [this, life = GetLife()] {
        if (!life.expired())
            OnXpCollected();
    };
    rewardAnimationService_->ShowWithAnimation(flight);
}

void MatchSummaryView::OnXpParticle(int count)
{
    if (count == 1) {
        profileWidgetView_->ToggleExperienceParticles(true);
        audioService_->PlayEffect(QStringLiteral("matchSummary_experienceCollecting"));
    }
    const double exp = xpBarProgressBeforeMatch_ + count * xpWonFromMatch_ / static_cast<double>(particles);
    profileWidgetView_->SetExperience(std::min<double>(exp, totalXpBar_), totalXpBar_, 0, false);
}

void MatchSummaryView::OnXpCollected()
{
    const auto stats = payload_.gameResult->gameSummary.playerStats.Get(payload_.myId);
    profileWidgetView_->SetExperience(currentXpBarProgress_, stats.nextLevelAt - stats.previousLevelAt, deltaLevel_,
                                      false, [this, life = GetLife()] {
                                          if (life.expired())
                                              return;
                                          profileWidgetView_->ToggleExperienceParticles(false);
                                          if (deltaLevel_ > 0)
                                              ShowLevelUp();
                                          else
                                              challengeBoard_->EnableClaimButton(true);
                                      });
}

void MatchSummaryView::ShowLevelUp()
{
    rewardAnimationService_->HideAllParticles();
    vm_->HoldCountDown(true);
    levelUpAnimation_ =
        scope_->Resolve<UI::QmlHost>()->Create<LevelUpAnimation>(QStringLiteral("LevelUp"), *scope_, this);
    levelUpAnimation_->Own(levelUpAnimation_->OnAnimationClosed().SafeSubscribe([this] {
        vm_->HoldCountDown(false);
        UpdateProfile();
    }));
    userRepository_->Xp()
        .Take(1)
        .SafeSubscribe([this](const Domain::Profile::XP& xp) {
            levelUpAnimation_->PlayAnimation(currentWallet_, xp, rewards_);
            if (xp.level > lastReportedLevel)
                return;
            const QString event = QStringLiteral("level_%1").arg(xp.level);
            attributionService_->SendEvent(event);
            firebaseAnalyticsRepository_->SendEvent(event);
        })
        .Dispose();
}

void MatchSummaryView::UpdateProfile()
{
    profileWidgetView_->SetBalance(wallet_.chips, false);
    userRepository_->Xp()
        .Take(1)
        .SafeSubscribe([this](const Domain::Profile::XP& xp) {
            profileWidgetView_->SetLevel(xp.level);
            profileWidgetView_->SetExperience(xp.currentXp - xp.previousLevelAt, xp.nextLevelAt - xp.previousLevelAt, 0,
                                              true);
        })
        .Dispose();
    challengeBoard_->EnableClaimButton(true);
    SetAreButtonsShown(true);
}

// ---- the rematch

void MatchSummaryView::OnRematchAvailable(bool isAvailable)
{
    isRematchButtonClickable_ = isAvailable;
    if (isAvailable)
        SetHasRematch(true);
    if (isAvailable || !hasRematch())
        stage_->Table().seats.AnimateSeatsToMatchEndPosition(!isAvailable);
    UpdateRematchButton();
}

void MatchSummaryView::UpdateRematchButton()
{
    const bool isAffordable = wallet_.chips >= vm_->Data.bet.Value();
    SetIsRematchTooDear(!isAffordable);
    EnableRematchButton(isAffordable && isRematchButtonClickable_);
}

void MatchSummaryView::OnAutoLeaveTimerUpdate(const QString& value)
{
    bool isNumber = false;
    if (value.toShort(&isNumber) < 1 && isNumber && canContinue())
        OnContinueButtonClick();
}

Tessellar::PlayerSeat* MatchSummaryView::SeatOf(const QString& id) const { return stage_->Table().seats.SeatOf(id); }

void MatchSummaryView::OnPlayerRematched(const QString& id)
{
    Tessellar::PlayerSeat* seat = SeatOf(id);
    if (!seat)
        return;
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
    if (seat->data.bot)
        botRematchTimers_[id] = clock_->After(Time(random_->Next(500, 3500)), show);
    else
        show();
}

void MatchSummaryView::OnPlayerLeft(const QString& id)
{
    if (Tessellar::PlayerSeat* seat = SeatOf(id)) {
        seat->Avatar().ShowPhrase(
            localizationService_->GetLocalizedTextByKey(QStringLiteral("DOMINO/MATCH_END/OPPONENT_DECLINES_REMATCH")),
            false, true);
    }
    isRematchButtonClickable_ = false;
    UpdateRematchButton();
    EnableContinueButton(true);
    autoLeave_ =
        vm_->Data.autoLeaveTimer.SafeSubscribe([this](const QString& value) { OnAutoLeaveTimerUpdate(value); });
    botRematchTimers_.clear();
    for (Tessellar::PlayerSeat* seat : stage_->Table().seats.PlayerSeats())
        seat->Avatar().SetAcceptsRematch(false);
    profileWidgetView_->SetAcceptsRematch(false);
}

void MatchSummaryView::OnRematchButtonClick()
{
    isRematchButtonClickable_ = false;
    UpdateRematchButton();
    profileWidgetView_->SetAcceptsRematch(true);
    autoLeave_.Dispose();
    Rematch().Forget();
}

Base::Task<> MatchSummaryView::Rematch()
{
    std::exception_ptr failure;
    try {
        co_await vm_->Rematch();
        co_return;
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Domain::Generic::NotEnoughCoinsException&) {
        notificationService_->ShowToast(ToastType::NotEnoughCoins, ToastClass::Warning);
        OnPlayerLeft(payload_.myId);
    } catch (const Domain::GameSetup::StateMachine::NotImplementedInStateException&) {
        notificationService_->ShowToast(ToastType::Error, ToastClass::Error);
    } catch (...) {
        failure = std::current_exception();
        notificationService_->ShowToast(ToastType::Error, ToastClass::Error);
        isRematchButtonClickable_ = true;
        UpdateRematchButton();
    }
    profileWidgetView_->SetAcceptsRematch(false);
    if (failure)
        std::rethrow_exception(failure);
}

void MatchSummaryView::OnContinueButtonClick()
{
    EnableContinueButton(false);
    Continue().Forget();
}

Base::Task<> MatchSummaryView::Continue()
{
    try {
        co_await vm_->Continue();
        rewardAnimationService_->HideAllParticles();
    } catch (const Base::TaskAbandonedException&) {
        throw;
    } catch (const Base::Exception& error) {
        Base::Log::Error(QStringLiteral("the match's summary could not be left: ") + error.Message());
        notificationService_->ShowToast(ToastType::Error, ToastClass::Error);
    }
    EnableContinueButton(true);
}

}  // namespace Norvane::Games::Match
