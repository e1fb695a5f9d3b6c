#include "base/json/Serialization.h"
#include "standin/Backend.h"

#include <algorithm>

namespace Norvane::Standin {

namespace {

constexpr int rewardChips = 1000;
constexpr int rewardXp = 10;

/// Which tutorials a player has behind him, and the reward for the first.
class Tutorials : public Feature {
public:
    explicit Tutorials(Backend& backend)
    {
        backend.routes.Signed("POST", QStringLiteral("/tutorials/complete/{tutorial}"), [&backend](const Call& call) {
            auto& completed = call.account->completedTutorials;
            const QString tutorial = call[QStringLiteral("tutorial")];
            if (tutorial != u"firstTrainingTutorial")
                throw Refusal(QStringLiteral("notFound"), 404);
            if (std::find(completed.begin(), completed.end(), tutorial) == completed.end())
                completed.push_back(tutorial);
            backend.accounts.SaveSoon();
            return HttpResponse();
        });
        backend.routes.Signed("POST", QStringLiteral("/tutorials/claimReward"), [&backend](const Call& call) {
            Account& account = *call.account;
            const QString claimed = QStringLiteral("tutorialRewardClaimed");
            if (account.completedTutorials.empty())
                throw Refusal(QStringLiteral("requirementNotMeet"));
            if (account.notes.Contains(claimed))
                throw Refusal(QStringLiteral("alreadyProcessed"), 409);
            account.notes[claimed] = Base::Json(true);
            backend.ledger.AddChips(account, rewardChips);
            backend.ledger.AddXp(account, rewardXp);
            return HttpResponse();
        });
    }
};

const RegisteredFeature<Tutorials> registered;

}  // namespace

}  // namespace Norvane::Standin
