#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/players/Levels.h"

namespace Norvane::Standin {

namespace {

Base::Json RewardOf(int level)
{
    int chips = 0;
    Base::Json items = Base::Json::array();
    for (const auto& item : level > 1 ? Levels::RewardsFor(level) : std::vector<Domain::Items::Item>()) {
        items.push_back({{"type", Base::WriteJson(item.type)},
                         {"amount", item.amount.value_or(0)},
                         {"lifetime", item.lifeTime.value_or(0)}});
        if (item.type == Domain::Items::ItemType::ChipPack)
            chips += *item.amount;
    }
    return {{"level", level}, {"rewardConfig", {{"chips", chips}, {"gems", 0}, {"items", items}}}};
}

/// The steps of experience, and the reward of each level.
class Experience : public Feature {
public:
    explicit Experience(Backend& backend)
    {
        backend.routes.Signed("GET", QStringLiteral("/bonus/xpTable"),
                              [](const Call&) { return HttpResponse(Base::ToJson(Levels::XpTable())); });
        backend.routes.Signed("POST", QStringLiteral("/bonus/level-up/claim"), [&backend](const Call& call) {
            Account& account = *call.account;
            const bool isNew = account.claimedLevel < account.xp.level;
            while (account.claimedLevel < account.xp.level) {
                for (const auto& item : Levels::RewardsFor(++account.claimedLevel))
                    backend.ledger.Give(account, item, QStringLiteral("level"));
            }
            return HttpResponse(Base::Json{{"collected", isNew}, {"reward", RewardOf(account.xp.level)}});
        });
        backend.userData.push_back([](const Account& account, Base::Json& data) {
            data["bonuses"]["levelUpReward"] = {{"lastClaimedReward", RewardOf(account.claimedLevel)}};
        });
    }
};

const RegisteredFeature<Experience> registered;

}  // namespace

}  // namespace Norvane::Standin
