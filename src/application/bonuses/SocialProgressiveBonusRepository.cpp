/*
 * Keeps the social progressive bonus, claims its steps and has it asked for again when its time is
 * over. Every published bonus hands its resetAt to renewal_, which sends the next request when
 * that time comes. A claim merges the answer into the current bonus and publishes the result, so
 * it moves the renewal as well.
 */
#include "application/bonuses/SocialProgressiveBonusRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/Advanced.h"
#include "application/bonuses/Needed.h"

namespace Norvane::Application::Bonuses {

using namespace Domain::Bonuses;

namespace {

struct SocialProgressiveBonusRewardDto {
    std::vector<SocialProgressiveBonusReward> all;
    NORVANE_RECORD(SocialProgressiveBonusRewardDto, all)
};

struct SocialProgressiveBonusRequirementsDto {
    std::optional<qint64> timeToNextBonus;
    NORVANE_RECORD(SocialProgressiveBonusRequirementsDto, timeToNextBonus)
};

struct SocialProgressiveBonusCustomDto {
    int maxProgressStep = 0;
    // Absent means step 0 when the whole state is read, but after a claim it means the step that
    // Advanced gives.
    std::optional<int> currentStep;
    qint64 nextBonusAt = 0;
    NORVANE_RECORD(SocialProgressiveBonusCustomDto, maxProgressStep, currentStep, nextBonusAt)
};

/// The whole state, and also what a claim answers.
struct SocialProgressiveBonusDto {
    std::optional<bool> collected;
    std::optional<SocialProgressiveBonusRewardDto> reward;
    std::optional<SocialProgressiveBonusRequirementsDto> requirements;
    std::optional<SocialProgressiveBonusCustomDto> custom;
    NORVANE_RECORD(SocialProgressiveBonusDto, collected, reward, requirements, custom)
};

SocialProgressiveBonus ReadSocialProgressiveBonus(const Base::JsonValue& json)
{
    const auto dto = Base::FromJson<SocialProgressiveBonusDto>(json);
    const auto& custom = Needed(dto.custom, "custom");
    // The values go by position, so their order has to match that of SocialProgressiveBonus.
    return {custom.currentStep.value_or(0), custom.maxProgressStep, custom.nextBonusAt,
            Needed(dto.requirements, "requirements").timeToNextBonus.value_or(0), Needed(dto.reward, "reward").all};
}

}  // namespace

SocialProgressiveBonusRepository::SocialProgressiveBonusRepository(
    std::shared_ptr<BonusesRepository> bonuses, std::shared_ptr<BestHttp::BestHttpRepository> repository,
    std::shared_ptr<Domain::Utils::TimeService> time)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      renewal_(std::move(time), [this] { RequestSocialProgressiveBonus().Forget(); }),
      bonus_(bonuses_, &BonusDto::socialProgressiveBonus, QStringLiteral("/bonus/social-progressive"),
             ReadSocialProgressiveBonus)
{
    Own(bonus_.Changes().SafeSubscribe([this](const SocialProgressiveBonus& bonus) { renewal_.At(bonus.resetAt); }));
}

Base::Observable<SocialProgressiveBonus> SocialProgressiveBonusRepository::GetSocialProgressiveBonus()
{
    // With a resetAt of 1000 and a server time of 1200 this asks at once; with a resetAt of 0 or
    // one still to come it does nothing.
    renewal_.Hurry();
    return bonus_.Get();
}

Base::Task<SocialProgressiveBonus> SocialProgressiveBonusRepository::ClaimSocialProgressiveBonus()
{
    co_await bonuses_->Connected();
    // Noted before the claim is sent, because news may change the current bonus during the wait;
    // Advanced gets the progress from both moments.
    const int before = bonus_.Current() ? bonus_.Current()->currentProgress : 0;
    const auto claim = repository_->Post<SocialProgressiveBonusDto>(QStringLiteral("/bonus/social-progressive/claim"));
    const auto answer = co_await bonuses_->Settled(claim);
    // The coin is his; what the answer leaves out stays as it was.
    SocialProgressiveBonus bonus = bonus_.Current().value_or(SocialProgressiveBonus());
    const int next = Advanced(before, bonus.currentProgress);
    bonus.currentProgress = answer.custom ? answer.custom->currentStep.value_or(next) : next;
    // A time of 0 would switch the renewal off, so the old one is kept.
    if (answer.custom && answer.custom->nextBonusAt > 0)
        bonus.resetAt = answer.custom->nextBonusAt;
    // Requirements without a time set the cooldown to 0, whereas an answer without requirements
    // leaves it as it was.
    if (answer.requirements)
        bonus.cooldown = answer.requirements->timeToNextBonus.value_or(0);
    // Reaches renewal_ too: an unchanged resetAt leaves its alarm alone, a new one sets it again.
    bonus_.Publish(bonus);
    co_return bonus;
}

}  // namespace Norvane::Application::Bonuses
