#pragma once

#include "base/injection/Scope.h"
#include "domain/persistentdata/UserPersistentRepository.h"
#include "domain/profile/XP.h"

#include <map>

namespace Norvane::Domain::Config {
class IConfigRepository;
}

namespace Norvane::Domain::PersistentData {

/// The two room tiles of a board.
enum class GameTileType { LEFT, RIGHT };
NORVANE_ENUM(GameTileType, {GameTileType::LEFT, "LEFT"}, {GameTileType::RIGHT, "RIGHT"})

/// The kinds of boards and rooms. The online boards are named like the tiers of their pools.
enum class PresetIds { Singleplayer, Beginners, Rookies, Advanced, TournamentRoom, Duel };
NORVANE_ENUM(PresetIds, {PresetIds::Singleplayer, "Singleplayer", "singlePlayer"},
             {PresetIds::Beginners, "Beginners", "beginners"}, {PresetIds::Rookies, "Rookies", "rookies"},
             {PresetIds::Advanced, "Advanced", "advanced"},
             {PresetIds::TournamentRoom, "TournamentRoom", "tournamentRoom"}, {PresetIds::Duel, "Duel", "default"})

struct HomePersistentData : IPersistentData<HomePersistentData> {
    static constexpr auto FileName = "HomeData.json";
    Base::ReactiveProperty<QString> GameMode{QStringLiteral("draw")};
    Base::ReactiveProperty<int> BackboardIndex{-1};  ///< the last board's place among the tiers
    Base::ReactiveProperty<int> PlayerCount{4};      ///< 2 for solo, 4 for partners
    Base::ReactiveProperty<std::map<QString, GameTileType>> SelectedGameTileInBoards;  ///< by tier
    Base::ReactiveProperty<int> UserLevel;  ///< when the home screen built its boards
    Base::ReactiveProperty<bool> ShowNewUnlockedGameBoardAnimation;
    Base::ReactiveProperty<bool> IsCurrentlyPlayingGameBoardAnimation;
    NORVANE_RECORD_OF(IPersistentData, HomePersistentData, GameMode, BackboardIndex, PlayerCount,
                      SelectedGameTileInBoards, UserLevel, ShowNewUnlockedGameBoardAnimation,
                      IsCurrentlyPlayingGameBoardAnimation)

    /// Who changes the number of players saves the store himself.
    static constexpr bool IsAutoSaved(std::string_view name) { return name != "PlayerCount"; }
};

/// What the player has chosen on the home screen. Watches his level, and remembers when it has unlocked a board.
class HomePersistentRepository : public UserPersistentRepository<HomePersistentData>, public Base::IDisposable {
public:
    HomePersistentRepository(std::shared_ptr<ISaveSystem> saveSystem,
                             std::shared_ptr<Users::ICurrentUserDataRepository> currentUser,
                             std::shared_ptr<Config::IConfigRepository> configRepository);

    void Dispose() override { xpSubscription_.Dispose(); }

    /// On the board in front: its left tile.
    bool IsQuickGameChosen() const;

    const std::vector<QString> GameModes{QStringLiteral("draw"), QStringLiteral("block"), QStringLiteral("all_fives")};

    QString PoolId;  ///< of the match that the boards offer; not stored

private:
    void SetInitialBoardsMinLevels(int initialLevel);
    void OnXpChanged(const Profile::XP& xp);

    std::shared_ptr<Config::IConfigRepository> configRepository_;
    std::vector<int> boardsMinLevels_;  ///< ascending
    QString player_;                    ///< whose level was seen last
    int previousLevel_ = 0;
    Base::Disposable xpSubscription_;
};

}  // namespace Norvane::Domain::PersistentData
