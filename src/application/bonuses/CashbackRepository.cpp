/*
 * Keeps the piggy bank as the server last told of it, and claims it. What the player's data or a
 * fetch bring goes through ReadCashback into cashback_; a claim's answer goes through the same
 * Update and is published by hand. A publication clears isStale_, which a failed refresh sets, and
 * GetDesync joins that flag with the current bonus to tell whether the two sides may have drifted
 * apart.
 */
#include "application/bonuses/CashbackRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/Needed.h"

namespace Norvane::Application::Bonuses {

using Domain::Bonuses::Cashback;

namespace {

constexpr int maxRetry = 5;
constexpr Base::Milliseconds retryInterval{5000};

struct CashbackStepRewardDto {
    int chips = 0;
    NORVANE_RECORD(CashbackStepRewardDto, chips)
};

struct CashbackRewardDto {
    std::optional<CashbackStepRewardDto> current;
    NORVANE_RECORD(CashbackRewardDto, current)
};

struct CashbackRequirementsDto {
    // May be absent by itself and then counts as 0, whereas a record without the requirements
    // around it is refused.
    std::optional<qint64> timeToNextBonus;
    NORVANE_RECORD(CashbackRequirementsDto, timeToNextBonus)
};

struct CashbackTimersDto {
    qint64 decayNotificationAt = 0;
    qint64 purchaseCooldownStartsAt = 0;
    NORVANE_RECORD(CashbackTimersDto, decayNotificationAt, purchaseCooldownStartsAt)
};

struct CashbackCustomDto {
    int accumulatedAmount = 0;
    QString multiplier;
    qint64 tierLevelChangeAt = 0;
    qint64 nextBonusAt = 0;
    std::optional<CashbackTimersDto> timers;
    NORVANE_RECORD(CashbackCustomDto, accumulatedAmount, multiplier, tierLevelChangeAt, nextBonusAt, timers)
};

/// The whole state, and also what a claim answers.
struct CashbackDto {
    bool isReady = false;
    std::optional<bool> collected;
    std::optional<CashbackRewardDto> reward;
    std::optional<CashbackRequirementsDto> requirements;
    std::optional<CashbackCustomDto> custom;
    NORVANE_RECORD(CashbackDto, isReady, collected, reward, requirements, custom)
};

/// What a claim changes as well.
void Update(Cashback& cashback, const CashbackDto& dto)
{
    // Both parts are tried before the first assignment, so a record without them leaves the bonus
    // untouched. A missing reward or requirements throws later, when isReady and accumulatedAmount
    // are already copied.
    const CashbackCustomDto& custom = Needed(dto.custom, "custom");
    const CashbackTimersDto& timers = Needed(custom.timers, "timers");
    cashback.isReady = dto.isReady;
    cashback.accumulatedAmount = custom.accumulatedAmount;
    cashback.maxAccumulatedAmount = Needed(Needed(dto.reward, "reward").current, "current reward").chips;
    cashback.timeToNextBonus = Needed(dto.requirements, "requirements").timeToNextBonus.value_or(0);
    cashback.purchaseCooldownStartsAt = timers.purchaseCooldownStartsAt;
    cashback.tierLevelChangeAt = custom.tierLevelChangeAt;
}

Cashback ReadCashback(const Base::JsonValue& json)
{
    const auto dto = Base::FromJson<CashbackDto>(json);
    Cashback cashback;
    // Comes first because it throws when custom or timers are missing; the plain dereferences
    // below rely on that.
    Update(cashback, dto);
    cashback.nextBonusAt = dto.custom->nextBonusAt;
    cashback.decayNotificationAt = dto.custom->timers->decayNotificationAt;
    cashback.multiplier = dto.custom->multiplier;
    return cashback;
}

}  // namespace

CashbackRepository::CashbackRepository(std::shared_ptr<BonusesRepository> bonuses,
                                       std::shared_ptr<BestHttp::BestHttpRepository> repository,
                                       std::shared_ptr<Domain::Utils::TimeService> time)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      time_(std::move(time)),
      cashback_(bonuses_, &Domain::Bonuses::BonusDto::cashback, QStringLiteral("/bonus/cashback"), ReadCashback)
{
    Own(cashback_.Changes().SafeSubscribe([this] { isStale_ = false; }));
}

Base::Observable<bool> CashbackRepository::GetDesync()
{
    // The lambda holds its own copy of time_ instead of this. The server time is read when the
    // flag or the bonus emits, and a bonus that is ready never counts as out of step.
    return Base::CombineLatest(isStale_.AsObservable(), cashback_.Get()).Select([time = time_](const auto& now) {
        const auto& [isStale, cashback] = now;
        const qint64 seconds = time->GetServerTimeS();
        const bool isClosing = cashback.IsBetweenBonusTimestamps(seconds) && !cashback.IsOnCooldown(seconds);
        return !cashback.isReady && (isStale || isClosing);
    });
}

Base::Task<Cashback> CashbackRepository::ClaimCashback()
{
    const auto claim = repository_->Post<CashbackDto>(QStringLiteral("/bonus/cashback/claim"));
    const auto answer = co_await bonuses_->Settled(claim);
    // Read after the wait, so that news which came meanwhile is the base. The next bonus time, the
    // decay notification and the multiplier stay as they were, for Update does not set them.
    Cashback cashback = cashback_.Current().value_or(Cashback());
    try {
        Update(cashback, answer);
    } catch (const Base::JsonException& error) {  // it is broken all the same
        Base::Log::Warning(error.Message());
        cashback.accumulatedAmount = 0;
    }
    // Has to follow Update, which copies isReady from the answer.
    cashback.isReady = false;
    cashback_.Publish(cashback);
    co_return cashback;
}

Base::Task<> CashbackRepository::RequestCashback()
{
    return request_.Run([this] { return Request(); });
}

Base::Task<> CashbackRepository::Request()
{
    for (int attempt = 0; attempt < maxRetry; ++attempt) {
        // The pause before an attempt and the one after a failure add up: the attempts start about
        // 5, 15, 25, 35 and 45 seconds after the call, plus what the failed fetches took. After
        // the fifth failure the task ends without throwing.
        co_await time_->GetClock()->Delay(retryInterval);
        try {
            co_await cashback_.Fetch();
            co_return;
        } catch (const Base::Exception& error) {
            Base::Log::Warning(QStringLiteral("the piggy bank is out of date: ") + error.Message());
        }
        isStale_ = true;
        co_await time_->GetClock()->Delay(retryInterval);
    }
}

}  // namespace Norvane::Application::Bonuses
