/*
 * Registers two routes for signed-in players: one records a finished tutorial and pays chips the
 * first time, the other pays a further reward once. Both work on the account's list of completed
 * tutorials, and a claim is refused while that list is empty, so the client has to complete before
 * it claims.
 */
#include "standin/Backend.h"
#include "standin/players/Kept.h"

#include <algorithm>

namespace Norvane::Standin {

namespace {

constexpr int firstChips = 5000;
constexpr int rewardChips = 1000;
constexpr int rewardXp = 10;

/// Which tutorials a player has behind him, and the reward for the first.
class Tutorials : public Feature {
public:
    explicit Tutorials(Backend& backend) : isRewarded_(backend.accounts, QStringLiteral("tutorialRewardClaimed"))
    {
        backend.routes.Signed("POST", QStringLiteral("/tutorials/complete/{tutorial}"), [&backend](const Call& call) {
            auto& completed = call.account->completedTutorials;
            const QString tutorial = call[QStringLiteral("tutorial")];
            if (tutorial != u"firstTrainingTutorial")
                throw Refusal(QStringLiteral("notFound"), 404);
            // A repeated call finds the name in the list, pays nothing and still answers 200, so a
            // client may send it again.
            if (std::find(completed.begin(), completed.end(), tutorial) == completed.end()) {
                completed.push_back(tutorial);
                backend.ledger.AddChips(*call.account, firstChips);  // whether he has played or not
            }
            backend.accounts.SaveSoon();
            return HttpResponse();
        });
        // The handler reaches isRewarded_ through this, so the feature must live as long as the
        // route can be called.
        backend.routes.Signed("POST", QStringLiteral("/tutorials/claimReward"), [this, &backend](const Call& call) {
            Account& account = *call.account;
            if (account.completedTutorials.empty())
                throw Refusal(QStringLiteral("requirementNotMeet"));
            if (isRewarded_.Of(account))
                throw Refusal(QStringLiteral("alreadyProcessed"), 409);
            // This flag is what turns a second claim into the 409 above.
            isRewarded_.Keep(account, true);
            backend.ledger.AddChips(account, rewardChips);
            backend.ledger.AddXp(account, rewardXp);
            return HttpResponse();
        });
    }

private:
    const Kept<bool> isRewarded_;
};

const RegisteredFeature<Tutorials> registered;

}  // namespace

}  // namespace Norvane::Standin
