/*
 * Answers which tile is chosen on the board in front, and follows the player's level to flag a
 * newly unlocked board. The first level seen for a player sets the baseline and collects the
 * levels at which boards open; each later one is compared with that list and with the level before
 * it.
 */
#include "domain/persistentdata/HomePersistentRepository.h"

#include "base/json/EnumUtils.h"
#include "domain/config/IConfigRepository.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>
#include <set>

namespace Norvane::Domain::PersistentData {

// xpSubscription_ is the last member, so the list, player_ and previousLevel_ already exist should
// the subscription deliver a level at once.
HomePersistentRepository::HomePersistentRepository(std::shared_ptr<ISaveSystem> saveSystem,
                                                   std::shared_ptr<Users::ICurrentUserDataRepository> currentUser,
                                                   std::shared_ptr<Config::IConfigRepository> configRepository)
    : UserPersistentRepository(std::move(saveSystem), currentUser),
      configRepository_(std::move(configRepository)),
      xpSubscription_(currentUser->Xp().SafeSubscribe([this](const Profile::XP& xp) { OnXpChanged(xp); }))
{
}

void HomePersistentRepository::SetInitialBoardsMinLevels(int initialLevel)
{
    previousLevel_ = initialLevel;
    // The set drops repeated levels and sorts the rest, as the binary search in OnXpChanged needs:
    // 5, 1, 5 become 1, 5.
    std::set<int> levels;
    for (const PresetIds tier : {PresetIds::Beginners, PresetIds::Rookies, PresetIds::Advanced}) {
        for (const auto& pool : configRepository_->Content().matchmaking.pellworth.dynamicPools) {
            if (pool.active && pool.id.contains(Base::EnumUtils::EnumToString(tier)))
                levels.insert(pool.roomSettings.requirements.minLevel);
        }
    }
    boardsMinLevels_.assign(levels.begin(), levels.end());
}

bool HomePersistentRepository::IsQuickGameChosen() const
{
    const auto board = static_cast<PresetIds>(Data().BackboardIndex.Value());
    const auto tiles = Data().SelectedGameTileInBoards.Value();
    // A board whose tile was never chosen has no entry and gives false.
    const auto tile = tiles.find(Base::EnumUtils::EnumToString(board));
    return tile != tiles.end() && tile->second == GameTileType::LEFT;
}

/// The first level is the one that the player comes with: it unlocks nothing.
void HomePersistentRepository::OnXpChanged(const Profile::XP& xp)
{
    if (std::exchange(player_, FilePathPrefix()) != FilePathPrefix())
        SetInitialBoardsMinLevels(xp.level);
    const bool isBoardLevel = std::binary_search(boardsMinLevels_.begin(), boardsMinLevels_.end(), xp.level);
    // With 5 in the list, going from 4 to 5 sets the flag; more points within level 5 do not, as
    // previousLevel_ is 5 by then.
    if (isBoardLevel && previousLevel_ < xp.level)
        Data().ShowNewUnlockedGameBoardAnimation.SetValueAndForceNotify(true);
    previousLevel_ = xp.level;
}

}  // namespace Norvane::Domain::PersistentData
