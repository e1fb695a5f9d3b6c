#include "base/json/Serialization.h"
#include "standin/Backend.h"

namespace Norvane::Standin {

namespace {

/// The states of all bonuses. None can be claimed today; each comes back tomorrow.
class Bonuses : public Feature {
public:
    explicit Bonuses(Backend& backend) : backend_(backend)
    {
        backend.userData.push_back([this](const Account&, Base::Json& data) {
            const Base::Json states = States();
            for (const auto& [name, state] : states.items())
                data["bonuses"][name] = state;
        });
        backend.routes.Signed("GET", QStringLiteral("/bonus/bonuses"), [this](const Call& call) {
            Base::Json data;
            for (const auto& write : backend_.userData)
                write(*call.account, data);
            return HttpResponse(Base::JsonValue(data["bonuses"]));
        });
    }

private:
    Base::Json States() const
    {
        constexpr qint64 day = 24 * 60 * 60;
        const qint64 tomorrow = (backend_.NowSeconds() / day + 1) * day;
        Base::Json states = states_.Get();
        states["socialProgressive"]["requirements"]["timeToNextBonus"] = tomorrow;
        states["socialProgressive"]["custom"]["nextBonusAt"] = tomorrow;
        states["progressiveRewardedVideos"]["timeInterval"] = tomorrow;
        states["cashback"]["custom"]["nextBonusAt"] = tomorrow;
        return states;
    }

    Backend& backend_;
    const Base::JsonValue states_ = Base::ParseJson(ReadData(QStringLiteral("bonuses.json")));
};

const RegisteredFeature<Bonuses> registered;

}  // namespace

}  // namespace Norvane::Standin
