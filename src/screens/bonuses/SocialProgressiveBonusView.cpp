/*
 * Keeps the coin trail in step with the bonus repository and carries out claims. Updates of the
 * bonus or the membership go through Show, which stores the bonus in bonus_ and derives the values
 * on screen from it; while a cooldown runs, Tick counts it down each second and calls Show again
 * once it has passed. ClaimBonus runs the use case through the runner, and Fly then sends the
 * coins to the balance and offers reminders.
 */
#include "screens/bonuses/SocialProgressiveBonusView.h"

#include "base/injection/Scope.h"
#include "base/time/Within.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/bonuses/Claims.h"
#include "screens/bonuses/RemindersOffer.h"

namespace Norvane::UI::Bonuses {

using Domain::Bonuses::ClaimSocialProgressiveBonusUseCase;
using Domain::Bonuses::SocialProgressiveBonus;
using namespace Domain::Services::NotificationService;

namespace {
constexpr Base::Milliseconds longestAdvert{60000};
}

void SocialProgressiveBonusView::Construct(Base::Scope& scope)
{
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    vipUtil_ = scope.Resolve<Domain::Utils::VipUtil>();
    membership_ = scope.Resolve<Domain::Membership::IMembershipRepository>();
    ads_ = scope.Resolve<Domain::Ads::IAdsClient>();
    adsRepository_ = scope.Resolve<Domain::Ads::IAdsRepository>();
    claim_ = scope.Resolve<ClaimSocialProgressiveBonusUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    notifications_ = scope.Resolve<INotificationService>();
    loader_ = scope.Resolve<Widgets::GlobalLoaderService>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
    reminders_ = scope.Resolve<RemindersOffer>();

    const auto bonus = scope.Resolve<Domain::Bonuses::ISocialProgressiveBonusRepository>()->GetSocialProgressiveBonus();
    Own(bonus.SafeSubscribe([this](const SocialProgressiveBonus& now) {
        SetIsLoaded(true);
        Show(now);
    }));
    // Membership decides whether an advert may come, so a change redraws the last bonus. Show
    // assigns its argument to bonus_, hence the copy.
    Own(membership_->GetMembership().SafeSubscribe([this] { Show(SocialProgressiveBonus(bonus_)); }));
    // resetAt is watched apart, so the timer restarts only when the end itself changes, not at
    // each step of progress.
    Own(bonus.Select([](const SocialProgressiveBonus& now) { return now.resetAt; })
            .DistinctUntilChanged()
            .SafeSubscribe([this](qint64 end) { timer()->StartTimerFromLong(end, true); }));
}

void SocialProgressiveBonusView::Show(const SocialProgressiveBonus& bonus)
{
    bonus_ = bonus;
    const bool isClaimable = bonus.IsClaimable(time_->GetServerTimeS());
    QVariantList coins;
    for (const auto& reward : bonus.rewards) {
        // With currentProgress 2, steps 1 and 2 are claimed. Step 3 is ready if the bonus is
        // claimable now and later if not; step 4 is later in both cases.
        const QString state = reward.step <= bonus.currentProgress                      ? QStringLiteral("claimed")
                              : isClaimable && reward.step == bonus.currentProgress + 1 ? QStringLiteral("ready")
                                                                                        : QStringLiteral("later");
        coins << QVariantMap{{QStringLiteral("state"), state},
                             {QStringLiteral("amount"), localization_->GetLocalizedAmount(reward.GetAmount())}};
    }
    SetCoins(coins);
    SetRewardAmount(QString::number(bonus.GetCurrentReward().GetAmount()));
    SetHasAdvert(MayShowAdvert());
    SetButtonState(bonus.IsAllClaimed() ? QStringLiteral("done")
                   : isClaimable        ? QStringLiteral("claim")
                                        : QStringLiteral("wait"));
    // The old ticker goes first, so repeated calls do not leave two running. The direct Tick below
    // fills in the time at once instead of a second later.
    ticks_.Dispose();
    if (!isClaimable && !bonus.IsAllClaimed()) {
        ticks_ = time_->GetClock()->Every(Base::Milliseconds(1000), [this] { Tick(); });
        Tick();
    }
}

bool SocialProgressiveBonusView::MayShowAdvert() const
{
    const auto membership = membership_->GetMembership().Latest();
    const auto& placements = adsRepository_->GetDailyBonusPlacementIds();
    // The placement is named after the coin to come: with currentProgress 2 it is
    // progressiveBonus_3. A membership not yet known counts as not VIP.
    const QString placement = QStringLiteral("progressiveBonus_%1").arg(bonus_.currentProgress + 1);
    return ads_->IsInterstitialReady() && !(membership && vipUtil_->IsVip(*membership)) &&
           std::find(placements.begin(), placements.end(), placement) != placements.end();
}

void SocialProgressiveBonusView::Tick()
{
    const qint64 left = bonus_.cooldown - time_->GetServerTimeS();
    if (left < 0)
        Show(SocialProgressiveBonus(bonus_));
    else
        SetTimeLeft(ClockText(left));
}

Base::Task<> SocialProgressiveBonusView::ClaimBonus(QPointer<QQuickItem> coin)
{
    if (isBusy())
        co_return;
    if (runner_->IsUnderWay<ClaimSocialProgressiveBonusUseCase>()) {  // from when the panel was open before
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        co_return;
    }
    SetIsBusy(true);
    const Base::Finally end(*this, [this] { SetIsBusy(false); });
    // Taken before the wait, since an update during the claim can move bonus_ on to the next coin.
    const auto reward = bonus_.GetCurrentReward();
    const Domain::Bonuses::SocialProgressiveBonusCommand command{reward.step};
    const Base::Milliseconds limit = MayShowAdvert() ? longestAdvert + patience : patience;
    const auto claim = runner_->Run(claim_, command);
    try {
        const Base::Hold wait(*this, loader_->Show());
        const auto answer = Base::Within(time_->GetClock(), limit, claim);
        co_await answer;
    } catch (const Base::Exception&) {
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        // A claim that has ended by now is given up. One that has merely outlasted the limit goes
        // on and is awaited below without the loader; isBusy stays true meanwhile, and a late
        // success still flies the coins.
        if (claim.IsCompleted())
            co_return;
    }
    co_await claim;
    Fly(coin, reward.GetAmount());
}

void SocialProgressiveBonusView::Fly(QQuickItem* coin, int amount)
{
    Widgets::RewardAnimationSettings flight;
    flight.startTransform = coin;
    flight.endTransform = myBalance()->GetBalanceAmountTextPos();
    // The flight can outlast this view, so life is checked before reminders_ is touched.
    flight.onCompleteCallback = [this, life = GetLife()] {
        if (!life.expired())
            reminders_->Make();
    };
    flight.renderLayer = Layer::HigherModals;
    flight.hasPad = true;
    flight.rewardAmount = amount;
    rewards_->ShowWithAnimation(flight);
}

}  // namespace Norvane::UI::Bonuses

#include "moc_SocialProgressiveBonusView.cpp"
