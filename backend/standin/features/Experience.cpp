#include "base/json/Serialization.h"
#include "standin/Backend.h"
#include "standin/players/Levels.h"

namespace Norvane::Standin {

namespace {

Base::Json RewardOf(int level)
{
    const int chips = level > 1 ? Levels::ChipsFor(level) : 0;
    return {{"level", level},
            {"rewardConfig",
             {{"chips", chips},
              {"gems", 0},
              {"items", Base::Json::array({{{"type", "chipPack"}, {"amount", chips}, {"lifetime", 0}}})}}}};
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
            while (account.claimedLevel < account.xp.level)
                backend.ledger.AddChips(account, Levels::ChipsFor(++account.claimedLevel));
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
