/*
 * Supplies the offer that banners make for watching a film. GetVideoDeltaBanner starts Look when
 * no answer is held yet, and Look either fetches the banner or publishes an empty one marked as a
 * guess. A claim changes the limit of the held banner and publishes it.
 */
#include "application/bonuses/VideoDeltaBannerRepository.h"

#include "application/bonuses/Needed.h"
#include "base/json/Serialization.h"

namespace Norvane::Application::Bonuses {

using Domain::Bonuses::VideoDeltaBanner;

namespace {

struct VideoDeltaBannerRewardDto {
    int chips = 0;
    NORVANE_RECORD(VideoDeltaBannerRewardDto, chips)
};

struct VideoDeltaBannerRequirementsDto {
    qint64 timeToNextBonus = 0;
    int limit = 0;
    NORVANE_RECORD(VideoDeltaBannerRequirementsDto, timeToNextBonus, limit)
};

// Reward and requirements are optional because an inactive banner is read without them.
struct VideoDeltaBannerDto {
    bool isActive = false;
    int skippiesCost = 0;
    bool isReady = false;
    std::optional<VideoDeltaBannerRewardDto> reward;
    std::optional<VideoDeltaBannerRequirementsDto> requirements;
    NORVANE_RECORD(VideoDeltaBannerDto, isActive, skippiesCost, isReady, reward, requirements)
};

// The answer to a claim nests its requirements under next.
struct VideoDeltaBannerNextDto {
    VideoDeltaBannerRequirementsDto requirements;
    NORVANE_RECORD(VideoDeltaBannerNextDto, requirements)
};

struct VideoDeltaBannerUpdateDto {
    VideoDeltaBannerNextDto next;
    NORVANE_RECORD(VideoDeltaBannerUpdateDto, next)
};

VideoDeltaBanner ReadVideoDeltaBanner(const Base::JsonValue& json)
{
    const auto dto = Base::FromJson<VideoDeltaBannerDto>(json);
    // Leaves before reward and requirements are asked for; the remaining fields keep their
    // defaults.
    if (!dto.isActive)
        return {false, dto.skippiesCost, dto.isReady};
    const auto& requirements = Needed(dto.requirements, "requirements");
    // Filled by position: the limit goes before timeToNextBonus, although the DTO has them the
    // other way round.
    return {true,
            dto.skippiesCost,
            dto.isReady,
            Needed(dto.reward, "reward").chips,
            requirements.limit,
            requirements.timeToNextBonus};
}

}  // namespace

VideoDeltaBannerRepository::VideoDeltaBannerRepository(std::shared_ptr<BonusesRepository> bonuses)
    : bonuses_(std::move(bonuses)),
      banner_(bonuses_, &Domain::Bonuses::BonusDto::videoDeltaBanner, QStringLiteral("/bonus/videoDeltaBanner"),
              ReadVideoDeltaBanner)
{
}

Base::Observable<VideoDeltaBanner> VideoDeltaBannerRepository::GetVideoDeltaBanner()
{
    // Nothing is fetched before the bonuses are known. After that, a missing or guessed banner is
    // asked for on each call, while a fetched one is simply handed out.
    if (bonuses_->IsKnown() && (!banner_.Current() || isGuessed_))
        Look().Forget();
    return banner_.Get();
}

/// Campaigns wait for the answer: what nobody can tell of is not on offer, until somebody asks again.
Base::Task<> VideoDeltaBannerRepository::Look()
{
    try {
        co_await banner_.Fetch();
        isGuessed_ = false;
        co_return;
    } catch (const Base::Exception& error) {
        Base::Log::Warning(QStringLiteral("what banners offer for a film is unknown: ") + error.Message());
    }
    // A failure does not replace what is held. If that is an earlier guess, isGuessed_ is still
    // set and the next call asks again.
    if (banner_.Current())
        co_return;
    // The empty banner lets waiting subscribers go on, and the flag keeps it from passing for an
    // answer.
    isGuessed_ = true;
    banner_.Publish({});
}

Base::Task<VideoDeltaBanner> VideoDeltaBannerRepository::ClaimVideoDeltaBanner(bool useSkippies)
{
    const auto claim = bonuses_->ClaimForFilm(QStringLiteral("rewardedVideoDeltaBanner"), useSkippies);
    const auto answer = Base::FromJson<VideoDeltaBannerUpdateDto>(co_await claim);
    // Taken after the wait, so the new limit is put on the latest banner and its other fields
    // stay.
    VideoDeltaBanner banner = banner_.Current().value_or(VideoDeltaBanner());
    banner.limit = answer.next.requirements.limit;
    banner_.Publish(banner);
    co_return banner;
}

}  // namespace Norvane::Application::Bonuses
