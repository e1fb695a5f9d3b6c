/*
 * Shows a cashback that fills over time and lets three counted taps claim it. News from the
 * repository and the end of the timer both go through ShowCashback(), which stores the value in
 * cashback_, derives a state from it and the server time, and picks the next moment to count down
 * to. Tap() counts the hits and starts ClaimCashback() at the third. While that runs, isBreaking_
 * can hold back ShowState(), so that news of an empty bank does not mend the broken one.
 */
#include "screens/bonuses/CashbackView.h"

#include "base/injection/Scope.h"
#include "base/time/Within.h"
#include "domain/analytics/IBrazeService.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/notifications/ITooltipNotificationService.h"
#include "domain/utils/TimeService.h"
#include "screens/bonuses/Claims.h"
#include "ui/audio/AudioService.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using Domain::Bonuses::Cashback;

namespace {

constexpr int hitsToBreak = 3;
constexpr Base::Milliseconds untilNextTap{550};
constexpr Base::Milliseconds betweenSnores{3000};

QString Percentage(const QString& multiplier)
{
    return QString::number(qRound64(multiplier.toDouble() * 1000) / 10.0, 'g', 6);
}

}  // namespace

void CashbackView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    audio_ = scope.Resolve<Audio::AudioService>();
    repository_ = scope.Resolve<Domain::Bonuses::ICashbackRepository>();
    claim_ = scope.Resolve<Domain::Bonuses::ClaimCashbackUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    onboarding_ = scope.Resolve<Domain::PersistentData::OnboardingPersistentRepository>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    SetIsArabic(localization_->IsArabicLocale());
    SetIsTutorialShown(!onboarding_->Data().IsCashbackTutorialDone.Value());
    if (!isTutorialShown())
        scope.Resolve<Domain::Analytics::IBrazeService>()->SendEvent(QStringLiteral("CashbackOpened")).Forget();
    scope.Resolve<Domain::Notifications::ITooltipNotificationService>()->ConsumeNotification(
        Domain::Notifications::TooltipNotificationType::CASHBACK(), false);
}

void CashbackView::Start()
{
    SetIsLoading(true);  // until it is known
    Own(repository_->GetDesync().SafeSubscribe([this](bool isStale) { SetIsLoading(isStale); }));
    Own(timer()->OnCompleted().SafeSubscribe([this] {
        timer()->HideTimer();
        // The state depends on the clock as well as on the data, so the same cashback can look
        // different now. It is passed as a copy because ShowCashback() overwrites cashback_ while
        // it still reads its parameter.
        ShowCashback(Cashback(cashback_));
        AskWhenDue();
    }));
    Own(repository_->GetCashback().SafeSubscribe([this](const Cashback& cashback) { ShowCashback(cashback); }));
    AskWhenDue();
}

void CashbackView::AskWhenDue()
{
    const qint64 now = time_->GetServerTimeS();
    if (repository_->GetDesync().Latest().value_or(false) || cashback_.IsExpired(now) || cashback_.IsConsumable(now))
        repository_->RequestCashback().Forget();
}

CashbackState CashbackView::StateOf(const Cashback& cashback) const
{
    const qint64 now = time_->GetServerTimeS();
    // The order decides where several conditions hold: an unexpired decay hides all the others,
    // and an empty bank on cooldown counts as Empty, not as Cooldown.
    if (!cashback.IsDecayExpired(now))
        return CashbackState::Early;
    if (cashback.IsEmpty())
        return CashbackState::Empty;
    if (cashback.IsOnCooldown(now))
        return CashbackState::Cooldown;
    return cashback.IsFull() ? CashbackState::Full : CashbackState::Accumulating;
}

void CashbackView::ShowCashback(const Cashback& cashback)
{
    cashback_ = cashback;
    const qint64 now = time_->GetServerTimeS();
    SetIsProgressShown(!cashback.IsOnCooldown(now));
    SetProgressText(localization_->GetLocalizedAmount(cashback.accumulatedAmount) + QStringLiteral(" / ") +
                    localization_->GetLocalizedAmount(cashback.maxAccumulatedAmount));
    SetProgress(cashback.maxAccumulatedAmount > 0
                    ? std::clamp(cashback.accumulatedAmount / double(cashback.maxAccumulatedAmount), 0.0, 1.0)
                    : 0);
    SetPercentage(Percentage(cashback.multiplier));
    SetIsClaimable(cashback.isReady);
    const CashbackState state = StateOf(cashback);
    // A bank that is not ready and is filling again ends the breaking early. Empty and Cooldown do
    // not, since they may be the result of the claim that is still running.
    if (!cashback.isReady && state != CashbackState::Empty && state != CashbackState::Cooldown)
        isBreaking_ = false;
    if (!isBreaking_)
        ShowState(state);
    CountDown();
}

void CashbackView::ShowState(CashbackState state)
{
    static const std::map<CashbackState, QString> descriptions = {
        {CashbackState::Empty, QStringLiteral("PIGGY_BANK/LABEL_EMPTY")},
        {CashbackState::Accumulating, QStringLiteral("PIGGY_BANK/LABEL")},
        {CashbackState::Full, QStringLiteral("PIGGY_BANK/LABEL_FULL")},
        {CashbackState::Early, QStringLiteral("PIGGY_BANK/LABEL_EARLY")},
        {CashbackState::Cooldown, QStringLiteral("PIGGY_BANK/LABEL_SLEEP")}};
    state_ = state;
    // Only a broken bank is made whole here. One or two hits survive a refresh, so news between
    // two taps does not cost the player his progress.
    if (hits() >= hitsToBreak)
        SetHits(0);
    SetDescription(descriptions.at(state));
    SetIsAsleep(state == CashbackState::Cooldown);
    SetIsFull(state == CashbackState::Full || state == CashbackState::Early);
    if (!isAsleep()) {
        snoring_.Dispose();
    } else if (!snoring_) {
        // The first snore comes at once, the next ones every 3000 ms. Testing snoring_ keeps a
        // repeated Cooldown from starting a second timer.
        PlayHit("sleeping_state");
        snoring_ = time_->GetClock()->Every(betweenSnores, [this] { PlayHit("sleeping_state"); });
    }
}

void CashbackView::CountDown()
{
    const qint64 soon = time_->GetServerTimeS() + Cashback::tolerance;
    // The first moment in this order that is not before soon wins, not the earliest: with soon at
    // 1000 and moments of 0, 5000 and 3000, the timer gets 5000. It relies on SetIsClaimable()
    // having been called before, as a claimable bank shows no timer.
    for (const qint64 end :
         {cashback_.timeToNextBonus, cashback_.tierLevelChangeAt, cashback_.purchaseCooldownStartsAt}) {
        if (end >= soon && !isClaimable()) {
            timer()->StartTimerFromLong(end, true);
            return;
        }
    }
    timer()->HideTimer();
}

void CashbackView::PlayHit(const char* hit)
{
    audio_->PlayEffect((isArabic() ? QStringLiteral("arabicCashback_") : QStringLiteral("piggyBank_")) +
                       QLatin1String(hit));
}

void CashbackView::Tap()
{
    if (!isClaimable() || runner_->IsUnderWay<Domain::Bonuses::ClaimCashbackUseCase>()) {
        // A bank that sleeps or is already broken takes the tap in silence.
        if (state_ != CashbackState::Cooldown && hits() < hitsToBreak) {
            PlayHit("empty_hit");
            Q_EMIT knocked();
        }
        return;
    }
    const Base::Milliseconds now = time_->GetClock()->Now();
    // Keeps hits() below 3, and so within sounds, and spaces the blows: after one at 1000 ms, a
    // tap at 1549 is ignored and one at 1550 counts.
    if (hits() >= hitsToBreak || now < readyForTapAt_)
        return;
    readyForTapAt_ = now + untilNextTap;
    static constexpr const char* sounds[] = {"first_hit", "second_hit", "third_hit"};
    PlayHit(sounds[hits()]);
    SetHits(hits() + 1);
    if (hits() == hitsToBreak)
        ClaimCashback().Forget();
}

Base::Task<> CashbackView::ClaimCashback()
{
    isBreaking_ = true;
    const Base::Finally end(*this, [this] { isBreaking_ = false; });
    const auto claim = runner_->Run(claim_);
    // The limit of 10000 ms applies to this wait, not to the claim itself, which is awaited again
    // below without a limit to get the amount.
    const auto answer = Base::Within(time_->GetClock(), patience, claim);
    co_await OrToast(answer);
    int amount = 0;
    try {
        amount = co_await claim;        // it may still be on its way
    } catch (const Base::Exception&) {  // whole again, as it stands now
        // Has to come before ShowCashback(), which would otherwise skip ShowState() for a bank
        // that is still ready and leave it with three hits. The Finally above would clear the flag
        // too late.
        isBreaking_ = false;
        ShowCashback(Cashback(cashback_));
        co_return;
    }
    Widgets::RewardAnimationSettings flight;
    flight.startTransform = money();
    flight.endTransform = myBalance()->GetBalanceAmountTextPos();
    flight.renderLayer = Layer::HigherModals;
    flight.gravityStrength = 3;
    flight.hasPad = true;
    flight.rewardAmount = amount;
    rewards_->ShowWithAnimation(flight);
}

void CashbackView::FinishTutorial()
{
    onboarding_->Data().IsCashbackTutorialDone = true;
    SetIsTutorialShown(false);
}

void CashbackView::Leave()
{
    snoring_.Dispose();
    rewards_->HideAllParticles();
}

}  // namespace Norvane::UI::Bonuses

#include "moc_CashbackView.cpp"
