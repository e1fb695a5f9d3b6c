/*
 * Claims the reward, strikes out the debt, and fetches the user's data if the wallet still shows
 * the same chips. A DomainException clears the debt as well; any other exception from the claim
 * leaves it standing, so that OwedTutorialReward can try again.
 */
#include "domain/tutorials/ClaimRewardTutorialUseCase.h"

#include "base/log/Log.h"
#include "domain/core/exceptions/DomainException.h"
#include "domain/persistentdata/TutorialPersistentRepository.h"
#include "domain/tutorials/ITutorialRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

namespace Norvane::Domain::Tutorials {

Base::Task<> ClaimRewardTutorialUseCase::Execute(ClaimRewardTutorialTutorialCommand)
{
    // Reads the latest wallet at each call; before one is known, a default Wallet stands in.
    const auto chips = [this] { return user_->Wallet().Latest().value_or(Profile::Wallet()).chips; };
    const int before = chips();
    try {
        co_await tutorials_->ClaimRewardTutorial();
    } catch (const Core::Exceptions::DomainException&) {
        debts_->Data().RewardOwedFor = QString();  // a refusal is an answer too
        throw;
    }
    debts_->Data().RewardOwedFor = QString();
    if (chips() != before)
        co_return;
    // The event that brings the chips is late, or lost.
    try {
        co_await user_->FetchAllUserData();
    } catch (const Base::ApplicationException& error) {
        // The claim has already succeeded by now, so this failure is only logged.
        Base::Log::Warning(QStringLiteral("the tutorial's reward cannot be seen yet: ") + error.Message());
    }
}

}  // namespace Norvane::Domain::Tutorials
