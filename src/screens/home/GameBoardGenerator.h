#pragma once

#include "domain/config/Config.h"
#include "domain/persistentdata/HomePersistentRepository.h"

#include <array>

namespace Norvane::Domain::Config {
class IConfigRepository;
}
namespace Norvane::Domain::Users {
class ICurrentUserDataRepository;
}

namespace Norvane::UI::Home {

using Domain::Config::DynamicPoolSettingsConfig;
using Domain::PersistentData::GameTileType;
using Domain::PersistentData::PresetIds;

/// The tiers of play in the order of their boards. A tier's place in this list is its board's index, whichever boards
/// there are.
inline constexpr std::array boardTiers{PresetIds::Singleplayer, PresetIds::Beginners, PresetIds::Rookies,
                                       PresetIds::Advanced};

/// What one board offers: a tier's short match and its long one.
struct BoardPools {
    PresetIds tier = PresetIds::Singleplayer;
    int index = 0;
    DynamicPoolSettingsConfig left;
    DynamicPoolSettingsConfig right;

    /// The level that opens the board.
    int MinimumLevel() const;
};

/// What wins a match of the pool, by game mode.
std::map<QString, int> GamePointsByMode(const DynamicPoolSettingsConfig& pool);

/// Finds out from the server's configuration which boards the home screen has, and which of them the player should find
/// in front.
class GameBoardGenerator {
public:
    GameBoardGenerator(std::shared_ptr<Domain::Config::IConfigRepository> configRepository,
                       std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                       std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user);

    /// The boards in the order of their tiers; a tier whose pools are not complete has none. After a rise of the
    /// player's level the highest board that he may play is in front.
    std::vector<BoardPools> Generate();

    /// The index of the highest online board that the player may play; -1 when there is none.
    int GetHighestIndex() const;

    int Level() const;

private:
    int Highest(const std::vector<BoardPools>& boards) const;
    std::vector<BoardPools> OnlineBoards() const;
    std::optional<BoardPools> OnlineBoard(int index) const;
    BoardPools TrainingBoard();
    DynamicPoolSettingsConfig AddSinglePlayerPool(GameTileType side);
    const std::vector<DynamicPoolSettingsConfig>& Pools() const;

    std::shared_ptr<Domain::Config::IConfigRepository> configRepository_;
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user_;
};

}  // namespace Norvane::UI::Home
