/*
 * Runs the video bonus from its button to the opened chest. The subscriptions store what they
 * bring and call Update, which redraws the boxes and takes the button from NextAction. Act starts
 * UnlockVideoBonus, which earns the prize by film, by skippies or again, and then
 * ShowClaimAnimation reveals it. While isUnlocking_ is set, Update does nothing, so the screen
 * holds still.
 */
#include "screens/bonuses/VideoBonusView.h"

#include "base/injection/Scope.h"
#include "domain/ads/RewardedVideoExceptions.h"
#include "domain/bonuses/SkippiesPayment.h"
#include "domain/localization/ILocalizationService.h"
#include "screens/bonuses/RemindersOffer.h"

#include <algorithm>

namespace Norvane::UI::Bonuses {

using Domain::Bonuses::VideoBonus;
using Domain::Bonuses::VideoBonusStep;
using namespace Domain::Services::NotificationService;

namespace {
constexpr Base::Milliseconds retryTimeout{30000};
}

void VideoBonusView::Construct(Base::Scope& scope)
{
    clock_ = scope.Resolve<Base::Clock>();
    reveal_ = scope.Instantiate<PrizeReveal>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    user_ = scope.Resolve<Domain::Users::ICurrentUserDataRepository>();
    ads_ = scope.Resolve<Domain::Ads::IAdsService>();
    prize_ = scope.Resolve<Domain::Bonuses::VideoBonusPrize>();
    notifications_ = scope.Resolve<INotificationService>();
    reminders_ = scope.Resolve<RemindersOffer>();

    const auto bonus = scope.Resolve<Domain::Bonuses::IVideoBonusRepository>()->GetVideoBonus();
    Own(ads_->GetRewardedVideoReadyObservable().SafeSubscribe([this](bool isReady) {
        isVideoReady_ = isReady;
        Update();
    }));
    Own(bonus.SafeSubscribe([this](const VideoBonus& now) {
        bonus_ = now;
        SetIsLoaded(true);
        Update();
    }));
    // The wallet matters because NextAction offers skippies only when the player can pay.
    Own(user_->Wallet().SafeSubscribe([this] { Update(); }));
    Own(prize_->IsBeingClaimed().SafeSubscribe([this](bool isBeingClaimed) {
        isBeingClaimed_ = isBeingClaimed;
        Update();
    }));
    Own(bonus.Select([](const VideoBonus& now) { return now.resetAt; })
            .DistinctUntilChanged()
            .SafeSubscribe([this](qint64 end) { timer()->StartTimerFromLong(end, true); }));
}

QString VideoBonusView::NextAction()
{
    const VideoBonusStep* next = bonus_.HasOpenStep() ? bonus_.GetCurrentVideoBonusStep() : nullptr;
    if (!next)
        return {};
    // The order is the priority: an earned chest comes before payment, and payment before a film.
    if (next->isClaimable)
        return QStringLiteral("open");
    if (Domain::Bonuses::CanPayWithSkippies(*user_, bonus_.skippiesCost))
        return QStringLiteral("skippies");
    // Checked before isVideoReady_, so retry stays until the player taps it, even if a film turns
    // up.
    if (hasGivenUp_)
        return QStringLiteral("retry");
    return isVideoReady_ ? QStringLiteral("film") : QStringLiteral("loading");
}

void VideoBonusView::Update()
{
    if (!isLoaded() || isUnlocking_)  // what the player has tapped stays what it was
        return;
    const VideoBonusStep* next = bonus_.HasOpenStep() ? bonus_.GetCurrentVideoBonusStep() : nullptr;
    QVariantList boxes;
    for (const VideoBonusStep& step : bonus_.steps) {
        const auto most = std::max_element(step.allRewards.begin(), step.allRewards.end());
        // A chest shows the highest amount it can hold, or the step's own reward when the list is
        // empty. isNext compares addresses, so next has to point into bonus_.steps.
        boxes << QVariantMap{{QStringLiteral("reward"),
                              localization_->GetLocalizedAmount(most == step.allRewards.end() ? step.reward : *most)},
                             {QStringLiteral("isClaimed"), step.isClaimed},
                             {QStringLiteral("isNext"), &step == next && !step.isClaimed}};
    }
    SetBoxes(boxes);
    SetSkippiesCost(bonus_.skippiesCost);
    SetAction(NextAction());
    SetIsBusy(isBeingClaimed_);
    if (action() != u"loading")
        waiting_.Dispose();
    else if (!waiting_)
        waiting_ = clock_->After(retryTimeout, [this] {
            hasGivenUp_ = true;
            Update();
        });
}

void VideoBonusView::Act()
{
    if (action() == u"retry") {
        hasGivenUp_ = false;
        // With hasGivenUp_ cleared, this brings back loading and a new wait, unless another action
        // is open by now.
        Update();
        ads_->LoadRewardedVideo();
    } else if (!isBusy() && !action().isEmpty() && action() != u"loading") {
        UnlockVideoBonus(action()).Forget();
    }
}

Base::Task<> VideoBonusView::UnlockVideoBonus(QString how)
{
    // The button may be older than the wallet, so the choice is worked out again before anything
    // is spent.
    if (how == u"skippies" && NextAction() != how) {  // they have been spent meanwhile
        Update();
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        co_return;
    }
    isUnlocking_ = true;
    SetIsBusy(true);
    const Base::Finally end(*this, [this] {
        // Cleared before Update, which would otherwise return at once. That call catches up on
        // whatever arrived during the unlocking and sets isBusy anew.
        isUnlocking_ = false;
        Update();
    });
    bool isEarned = true;
    if (how == u"film")
        isEarned = co_await Watch();
    else if (how == u"skippies")
        prize_->EarnBySkippies();
    else
        prize_->EarnAgain();
    if (isEarned)
        co_await ShowClaimAnimation();
}

Base::Task<bool> VideoBonusView::Watch()
{
    try {
        // Awaited inside the try, so that a failure of the film lands in the handlers below and
        // becomes false.
        co_return co_await prize_->EarnByFilm();
    } catch (const Domain::Ads::RewardedVideoNotReadyException&) {
        notifications_->ShowToast(ToastType::RewardedVideoNotReady, ToastClass::Warning);
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    }
    co_return false;
}

Base::Task<> VideoBonusView::ShowClaimAnimation()
{
    // Read afresh, because bonus_ is still replaced during a film although Update draws nothing.
    const VideoBonusStep* step = bonus_.GetCurrentVideoBonusStep();
    if (!step) {  // the server has taken all of them back during the film
        prize_->ClaimUnseen();
        co_return;
    }
    // Step indexes count from 1 and the make from 0, so step 1 gives make 0. The chests are filled
    // before the wait, as step points into bonus_ and an update can replace it.
    Chests chests{step->index - 1, step->reward, {}};
    for (const int reward : step->allRewards) {
        // Repeated amounts go in once, in their first order: 50, 100, 50 becomes 50, 100.
        if (std::find(chests.all.begin(), chests.all.end(), reward) == chests.all.end())
            chests.all.push_back(reward);
    }
    const auto reveal = reveal_->Show(std::move(chests), prize_, miniGameViewHolder(), myBalance());
    if (const bool isClaimed = co_await reveal; isClaimed)
        reminders_->Make();
}

}  // namespace Norvane::UI::Bonuses

#include "moc_VideoBonusView.cpp"
