/*
 * Counts single-player games in the player's record and compares the count with a randomly drawn
 * target. The streak and the target are reset separately, so a caller that starts a new round has
 * to call both resets.
 */
#include "domain/persistentdata/SinglePlayerStatisticsPersistantRepository.h"

#include "base/random/Random.h"

namespace Norvane::Domain::PersistentData {

namespace {
constexpr int lowestTarget = 5;
// Handed to Next as an exclusive bound, which makes the targets 5 to 11.
constexpr int aboveHighestTarget = 12;
}  // namespace

SinglePlayerStatisticsPersistantRepository::SinglePlayerStatisticsPersistantRepository(
    std::shared_ptr<ISaveSystem> saveSystem, std::shared_ptr<Users::ICurrentUserDataRepository> currentUser,
    std::shared_ptr<Base::Random> random)
    : UserPersistentRepository(std::move(saveSystem), std::move(currentUser)), random_(std::move(random))
{
}

void SinglePlayerStatisticsPersistantRepository::IncrementStreakSingleplayerGames()
{
    // Data() is asked each time, since a Load puts another record in place.
    Data().streakSinglePlayerGames = Data().streakSinglePlayerGames.Value() + 1;
}

void SinglePlayerStatisticsPersistantRepository::ResetStreakSinglePlayerGames() { Data().streakSinglePlayerGames = 0; }

void SinglePlayerStatisticsPersistantRepository::ResetPromptTargetGames()
{
    Data().promptTargetGames = random_->Next(lowestTarget, aboveHighestTarget);
}

bool SinglePlayerStatisticsPersistantRepository::IsPromptTargetReached() const
{
    // With a target of 7, a streak of 6 gives false and 7 gives true. A target of 0 counts as
    // reached even at streak 0, so draw one first.
    return Data().streakSinglePlayerGames.Value() >= Data().promptTargetGames.Value();
}

}  // namespace Norvane::Domain::PersistentData
