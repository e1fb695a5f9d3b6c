/*
 * Declares the maker of search arguments for pool rooms and duels. It works on three objects
 * shared with the rest of the program: the home screen's data, the current match and the
 * configuration. The private helpers find the pool on which a search or a bet is based.
 */
#pragma once

#include "domain/config/Config.h"
#include "domain/gamesettings/IGameSettingsRepository.h"

#include <memory>

namespace Norvane::Domain::Config {
// Shared pointers can be declared with an incomplete type, so the full headers are needed only in
// the implementation.
class IConfigRepository;
}
namespace Norvane::Domain::GameSettings {
struct CurrentMatch;
}
namespace Norvane::Domain::PersistentData {
class HomePersistentRepository;
}

namespace Norvane::Application::GameSettings {

class GameSettingsRepository : public Domain::GameSettings::IGameSettingsRepository {
public:
    GameSettingsRepository(std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                           std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                           std::shared_ptr<Domain::Config::IConfigRepository> configRepository);

    std::optional<RoomSearchArgs> GenerateRoomSearchArgs(const GenerateRoomSearchArgsRequest& request) override;
    RoomSearchArgs GenerateDuelSearchArgs(Domain::GameSettings::GameModeEnum gameMode, int betAmount) override;
    int GetEntranceFee(const QString& poolId) const override;

private:
    const Domain::Config::GameConfig& Game() const;
    // The result points into the configuration and is null for an unknown id.
    const Domain::Config::DynamicPoolSettingsConfig* FindPool(const QString& poolId) const;
    /// The board's, or else the best that the player's level opens.
    const QString& ChosenPool() const;
    int TilesToDeal() const;

    // Const methods can write through this pointer too, as ChosenPool does.
    std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home_;
    // Each successful search overwrites the whole match.
    std::shared_ptr<Domain::GameSettings::CurrentMatch> match_;
    std::shared_ptr<Domain::Config::IConfigRepository> configRepository_;
};

}  // namespace Norvane::Application::GameSettings
