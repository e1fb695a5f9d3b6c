/*
 * Shows a calendar of gifts and claims the one that is ready. Each change in the repository
 * rebuilds all days through ShowCalendar(), which also leaves the screen once the bonus is over.
 * While ClaimReward() runs, isClaiming() suspends that exit, and the coroutine makes up for it at
 * its end. Claims go through the runner, so one that outlives the screen is noticed when the
 * calendar is opened again.
 */
#include "screens/bonuses/RegAdventBonusView.h"

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "base/time/Within.h"
#include "domain/communication/exceptions/CommunicationExceptions.h"
#include "domain/localization/ILocalizationService.h"
#include "domain/localization/LocalizationSchema.h"
#include "domain/utils/TimeService.h"
#include "screens/bonuses/Claims.h"
#include "screens/bonuses/GiftLooks.h"

namespace Norvane::UI::Bonuses {

using namespace Domain::Bonuses;
using Domain::Generic::Reward::ItemType;
using namespace Domain::Services::NotificationService;

namespace {

Gift GiftOf(const RegAdventBonusItem& item)
{
    // For things that run out, the amount of a Gift means seconds, so their lifetime takes its
    // place and item.amount is ignored.
    const bool runsOut = item.type == ItemType::Booster || item.type == ItemType::Vip;
    return {item.type, runsOut ? item.lifetime : std::optional<qint64>(item.amount), item.data.clientPreviewUrl};
}

}  // namespace

void RegAdventBonusView::Construct(Base::Scope& scope)
{
    View::Construct(scope);
    time_ = scope.Resolve<Domain::Utils::TimeService>();
    localization_ = scope.Resolve<Domain::Localization::ILocalizationService>();
    repository_ = scope.Resolve<IRegAdventBonusRepository>();
    claim_ = scope.Resolve<ClaimRegAdventBonusUseCase>();
    runner_ = scope.Resolve<Domain::Core::UseCaseRunner>();
    notifications_ = scope.Resolve<INotificationService>();
    overlays_ = scope.Resolve<Domain::Services::Overlay::IOverlayManagerService>();
    rewards_ = scope.Resolve<Widgets::RewardAnimationService>();
}

void RegAdventBonusView::Start()
{
    Own(repository_->GetRegAdventBonus(false).SafeSubscribe(
        [this](const RegAdventBonus& bonus) { ShowCalendar(bonus); }));
}

bool RegAdventBonusView::IsOver(const RegAdventBonus& bonus) const
{
    // The model is tested before it is read, and a false result therefore promises that there is
    // one; ShowCalendar() dereferences it on that ground. The second of expiresAt itself already
    // counts as over.
    return !bonus.isActive || !bonus.model || time_->GetServerTimeS() >= bonus.model->expiresAt;
}

void RegAdventBonusView::ShowCalendar(const RegAdventBonus& bonus)
{
    if (IsOver(bonus)) {
        if (!isClaiming())  // else its last gift is on the way
            Exit();
        return;
    }
    const RegAdventBonusModel& model = *bonus.model;
    // Stores the new count and compares it with the previous one, so that a day is marked as new
    // only when it was collected while the screen watched. From 2 to 3 marks place 2; without a
    // previous count, or without growth, it is -1.
    const auto before = std::exchange(daysCollected_, model.daysCollected);
    SetNewlyCollected(before && *before < model.daysCollected ? model.daysCollected - 1 : -1);
    QVariantList days;
    for (int place = 0; place < static_cast<int>(model.rewardConfig.size()); ++place)
        days << LooksOfDay(model, place);
    SetDays(days);
    timer()->StartTimerFromLong(model.expiresAt, true);
}

QVariantMap RegAdventBonusView::LooksOfDay(const RegAdventBonusModel& model, int place) const
{
    const RegAdventBonusReward& reward = model.rewardConfig[static_cast<std::size_t>(place)];
    QVariantList gifts;
    for (const RegAdventBonusItem& item : reward.items) {
        // A kind that LooksOf() does not know gives an empty map and is left out of the day.
        if (const QVariantMap looks = LooksOf(GiftOf(item), Giver::Calendar, *localization_); !looks.isEmpty())
            gifts << looks;
    }
    // Places count from 0, so the number of collected days is also the place of the next one. With
    // 2 collected, places 0 and 1 are "collected", place 2 is "ready" if the model says so, and
    // the rest are "later".
    const bool isReady = model.isReady && place == model.daysCollected;
    QString day = localization_->Localizations().TIMERS.DAY + QStringLiteral(" %1").arg(reward.day);
    // The text is never empty, since the number has been appended, so there is a first character
    // to change.
    day[0] = day[0].toUpper();
    return {{QStringLiteral("day"), day},
            {QStringLiteral("isHighlighted"), reward.isHighlighted},
            {QStringLiteral("gifts"), gifts},
            {QStringLiteral("state"), place < model.daysCollected ? QStringLiteral("collected")
                                      : isReady                   ? QStringLiteral("ready")
                                                                  : QStringLiteral("later")}};
}

Base::Task<> RegAdventBonusView::ClaimReward(QPointer<QQuickItem> box)
{
    if (isClaiming())
        co_return;
    if (runner_->IsUnderWay<ClaimRegAdventBonusUseCase>()) {  // from when the calendar was open before
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        co_return;
    }
    SetIsClaiming(true);
    const Base::Finally end(*this, [this] { SetIsClaiming(false); });
    // The runner gets the claim itself and not the limited wait, so giving up on the answer need
    // not end the claim.
    const auto claim = runner_->Run(claim_);
    try {
        const auto answer = Base::Within(time_->GetClock(), patience, claim);
        const RegAdventBonusReward reward = co_await answer;
        // The box may have gone during the wait. The gift is claimed all the same; only its
        // animation is dropped.
        if (box)
            Celebrate(reward, *box);
    } catch (const Domain::Communication::Exceptions::AlreadyProcessedException&) {
        // The calendar has been read anew by now.
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
    } catch (const Base::Exception& error) {
        Base::Log::Exception(error);
        notifications_->ShowToast(ToastType::Error, ToastClass::Error);
        Exit();
        co_return;
    }
    // Does the exit that ShowCalendar() held back during the claim: collecting the last gift can
    // end the bonus, and no further news need follow. It reads the latest value, not the one from
    // before the claim.
    if (const auto bonus = repository_->GetRegAdventBonus(false).Latest(); bonus && IsOver(*bonus))
        Exit();
}

void RegAdventBonusView::Celebrate(const RegAdventBonusReward& reward, QQuickItem& box)
{
    // A day can hold several gifts, and each gets its own effect. VIP days and other kinds have
    // none here, and a chip pack without an amount flies as 0.
    for (const RegAdventBonusItem& item : reward.items) {
        if (item.type == ItemType::Booster)
            notifications_->ShowXpBoosterActivatedPopup(item.data.clientPreviewUrl);
        else if (item.type == ItemType::ChipPack)
            rewards_->FlyToBalance(Widgets::ParticlesType::Coin, box, item.amount.value_or(0));
        else if (item.type == ItemType::SkippiesPack)
            rewards_->FlyToBalance(Widgets::ParticlesType::Skippies, box, 0);
    }
}

}  // namespace Norvane::UI::Bonuses

#include "moc_RegAdventBonusView.cpp"
