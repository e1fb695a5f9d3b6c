/*
 * Reads the admin bonus from JSON and claims it. The kept bonus is set up with the adminBonus
 * part, its own end point and ReadAdminBonus; a successful claim publishes it again as no longer
 * ready.
 */
#include "application/bonuses/AdminBonusRepository.h"

#include "application/besthttp/BestHttpRepository.h"
#include "application/bonuses/Needed.h"

namespace Norvane::Application::Bonuses {

using Domain::Bonuses::AdminBonus;

namespace {

struct AdminBonusRewardDto {
    std::optional<Domain::Bonuses::AdminBonusReward> current;
    NORVANE_RECORD(AdminBonusRewardDto, current)
};

struct AdminBonusDto {
    bool isActive = false;
    bool isReady = false;
    std::optional<AdminBonusRewardDto> reward;
    NORVANE_RECORD(AdminBonusDto, isActive, isReady, reward)
};

AdminBonus ReadAdminBonus(const Base::JsonValue& json)
{
    const auto dto = Base::FromJson<AdminBonusDto>(json);
    // An inactive bonus becomes the empty one without its reward being looked at; just an active
    // one has to bring a current reward.
    if (!dto.isActive)
        return {};
    return {true, dto.isReady, Needed(Needed(dto.reward, "reward").current, "current reward")};
}

}  // namespace

AdminBonusRepository::AdminBonusRepository(std::shared_ptr<BonusesRepository> bonuses,
                                           std::shared_ptr<BestHttp::BestHttpRepository> repository)
    : bonuses_(std::move(bonuses)),
      repository_(std::move(repository)),
      bonus_(bonuses_, &Domain::Bonuses::BonusDto::adminBonus, QStringLiteral("/bonus/admin-bonus"), ReadAdminBonus)
{
}

Base::Task<AdminBonus> AdminBonusRepository::ClaimAdminBonus()
{
    // Taken before the wait, since an update may replace the kept bonus meanwhile; the caller gets
    // what was on offer when claiming.
    const AdminBonus claimed = bonus_.Current().value_or(AdminBonus());
    const auto claim = repository_->Post<Base::JsonValue>(QStringLiteral("/bonus/admin-bonus/claim"));
    // A refusal rises from here, so the lines below run just for a successful claim.
    co_await bonuses_->Settled(claim);
    AdminBonus bonus = bonus_.Current().value_or(AdminBonus());  // it may be empty by now
    bonus.isReady = false;
    bonus_.Publish(bonus);
    co_return claimed;
}

}  // namespace Norvane::Application::Bonuses
