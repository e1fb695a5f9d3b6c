/*
 * Keeps the registration calendar and moves it on between the server's answers. Every publication
 * runs SetAlarms, which arms one alarm for the end and one for the next reward; when an alarm goes
 * off, Change edits a copy and publishes it, which sets the alarms anew. A claim takes the same
 * way through Change.
 */
#include "application/bonuses/RegAdventBonusRepository.h"

#include "application/besthttp/BestHttpRepository.h"

namespace Norvane::Application::Bonuses {

using namespace Domain::Bonuses;

namespace {

/// How much later than the server the client lets the calendar end, in seconds.
constexpr qint64 expiryDelay = 5;

struct RegAdventBonusState {
    int daysCollected = 0;
    qint64 nextRewardAt = 0;
    NORVANE_RECORD(RegAdventBonusState, daysCollected, nextRewardAt)
};

struct RegAdventBonusCollectedReward {
    RegAdventBonusReward lastCollectedReward;
    std::optional<RegAdventBonusState> currentBonusState;
    NORVANE_RECORD(RegAdventBonusCollectedReward, lastCollectedReward, currentBonusState)
};

}  // namespace

RegAdventBonusRepository::RegAdventBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                                                   std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                                   std::shared_ptr<Domain::Utils::TimeService> time)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      time_(std::move(time)),
      expiry_(time_),
      nextReward_(time_),
      bonus_(bonuses_, &BonusDto::registrationAdventBonus, QStringLiteral("/bonus/registrationAdventBonus"),
             Base::FromJson<RegAdventBonus>)
{
    Own(bonus_.Changes().SafeSubscribe([this](const RegAdventBonus& bonus) { SetAlarms(bonus); }));
}

void RegAdventBonusRepository::SetAlarms(const RegAdventBonus& bonus)
{
    // Both stop first, or an alarm set for an earlier bonus could still change this one. An
    // expiresAt of 0 marks the calendar as over and arms nothing, which ends the circle.
    expiry_.Stop();
    nextReward_.Stop();
    if (!bonus.isActive || !bonus.model || bonus.model->expiresAt == 0)
        return;
    // With an expiresAt of 1000 this goes off at 1005, while IsBonusClaimable says no from 1000
    // on.
    expiry_.Set(bonus.model->expiresAt + expiryDelay,
                [this] { Change([](RegAdventBonusModel& model) { model.expiresAt = 0; }); });
    // Once the reward is ready or the last day is collected, there is no further day to wait for.
    if (!bonus.model->isReady && bonus.model->daysCollected < bonus.model->totalDays)
        nextReward_.Set(bonus.model->nextRewardAt,
                        [this] { Change([](RegAdventBonusModel& model) { model.isReady = true; }); });
}

void RegAdventBonusRepository::Change(const std::function<void(RegAdventBonusModel&)>& change)
{
    if (!bonus_.Current() || !bonus_.Current()->model)
        return;
    // A copy, because Current gives only a const reference and subscribers learn of a change
    // through Publish alone.
    RegAdventBonus bonus = *bonus_.Current();
    change(*bonus.model);
    bonus_.Publish(bonus);
}

Base::Observable<RegAdventBonus> RegAdventBonusRepository::GetRegAdventBonus(bool force)
{
    // Get below may want a fetch too; while this one is under way, KeptBonus lets both share it.
    if (force)
        bonus_.Fetch().Forget();
    return bonus_.Get();
}

bool RegAdventBonusRepository::IsBonusClaimable() const
{
    const auto& bonus = bonus_.Current();
    return bonus && bonus->model && bonus->model->isReady && time_->GetServerTimeS() < bonus->model->expiresAt;
}

Base::Task<RegAdventBonusReward> RegAdventBonusRepository::ClaimRegAdventBonus()
{
    const auto claim =
        repository_->Post<RegAdventBonusCollectedReward>(QStringLiteral("/bonus/registrationAdventBonus/claim"));
    const auto answer = co_await bonuses_->Settled(claim);
    // Without a state in the answer the calendar is fetched anew, but the reward is returned
    // without waiting for that.
    if (const auto& now = answer.currentBonusState)
        Change([&now](RegAdventBonusModel& model) {
            model.isReady = false;
            model.daysCollected = now->daysCollected;
            model.nextRewardAt = now->nextRewardAt;
        });
    else
        bonus_.Fetch().Forget();
    co_return answer.lastCollectedReward;
}

}  // namespace Norvane::Application::Bonuses
