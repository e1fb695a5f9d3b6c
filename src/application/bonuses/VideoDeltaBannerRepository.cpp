#include "application/bonuses/VideoDeltaBannerRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/ClaimRequest.h"
#include "application/bonuses/Needed.h"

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

struct VideoDeltaBannerDto {
    bool isActive = false;
    int skippiesCost = 0;
    bool isReady = false;
    std::optional<VideoDeltaBannerRewardDto> reward;
    std::optional<VideoDeltaBannerRequirementsDto> requirements;
    NORVANE_RECORD(VideoDeltaBannerDto, isActive, skippiesCost, isReady, reward, requirements)
};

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
    if (!dto.isActive)
        return {false, dto.skippiesCost, dto.isReady};
    const auto& requirements = Needed(dto.requirements, "requirements");
    return {true,
            dto.skippiesCost,
            dto.isReady,
            Needed(dto.reward, "reward").chips,
            requirements.limit,
            requirements.timeToNextBonus};
}

}  // namespace

VideoDeltaBannerRepository::VideoDeltaBannerRepository(std::shared_ptr<BonusesRepository> bonuses,
                                                       std::shared_ptr<BestHttp::BestHttpRepository> repository)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      banner_(bonuses_, &Domain::Bonuses::BonusDto::videoDeltaBanner, QStringLiteral("/bonus/videoDeltaBanner"),
              ReadVideoDeltaBanner)
{
}

Base::Task<VideoDeltaBanner> VideoDeltaBannerRepository::ClaimVideoDeltaBanner(bool useSkippies)
{
    const QString reward = QStringLiteral("rewardedVideoDeltaBanner");
    co_await bonuses_->ConnectedFor(reward, useSkippies);
    const ClaimRequest request{useSkippies};
    const auto claim = repository_->PostRawData<VideoDeltaBannerUpdateDto>(
        QStringLiteral("/rewarded/video/claim/") + reward, {}, request);
    const auto answer = co_await bonuses_->Settled(claim);
    VideoDeltaBanner banner = banner_.Current().value_or(VideoDeltaBanner());
    banner.limit = answer.next.requirements.limit;
    banner_.Publish(banner);
    co_return banner;
}

}  // namespace Norvane::Application::Bonuses
