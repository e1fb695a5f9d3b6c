/*
 * Decides when a player has played enough single-player games to be offered an online one. The
 * streak and the target lie in that player's own file, so both survive a restart and follow the
 * player who is signed in. The use is to increment after a game, ask whether the target is
 * reached, and then reset.
 */
#pragma once

#include "domain/persistentdata/UserPersistentRepository.h"

namespace Norvane::Base {
class Random;
}

namespace Norvane::Domain::PersistentData {

struct SinglePlayerStatisticsPersistentData : IPersistentData<SinglePlayerStatisticsPersistentData> {
    static constexpr auto FileName = "SinglePlayerStatistics.json";
    // Grows by one with each increment and has no upper limit here; it may run past the target.
    Base::ReactiveProperty<int> streakSinglePlayerGames;  ///< games played since the last reset
    Base::ReactiveProperty<int> promptTargetGames;  ///< after how many games to offer an online one; 0: not drawn yet
    NORVANE_RECORD_OF(IPersistentData, SinglePlayerStatisticsPersistentData, streakSinglePlayerGames, promptTargetGames)
};

class SinglePlayerStatisticsPersistantRepository
    : public UserPersistentRepository<SinglePlayerStatisticsPersistentData> {
public:
    SinglePlayerStatisticsPersistantRepository(std::shared_ptr<ISaveSystem> saveSystem,
                                               std::shared_ptr<Users::ICurrentUserDataRepository> currentUser,
                                               std::shared_ptr<Base::Random> random);

    void IncrementStreakSingleplayerGames();
    void ResetStreakSinglePlayerGames();
    /// Draws a new target.
    void ResetPromptTargetGames();
    bool IsPromptTargetReached() const;

private:
    // Shared with the caller and used only to draw targets.
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Domain::PersistentData
