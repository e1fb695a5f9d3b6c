/*
 * Turns the configured matchmaking pools into the home's boards, one for a tier that has both a
 * left and a right match, with the training board in front. Generate also saves the current level
 * and, after a rise in level or when no board is saved, chooses the one to show. The training
 * pools are made here and written into the configuration, where a lookup by id finds them.
 */
#include "screens/home/GameBoardGenerator.h"

#include "base/json/Serialization.h"
#include "base/log/Log.h"
#include "domain/config/IConfigRepository.h"
#include "domain/config/PlayersConfig.h"
#include "domain/users/ICurrentUserDataRepository.h"

#include <algorithm>

namespace Norvane::UI::Home {

namespace {

using Base::EnumUtils::EnumToString;
using Domain::Config::PlayersConfig;
using Domain::Config::SettingsField;
using Domain::Config::SettingsFieldOption;
using Domain::GameSetup::Room::RoomType;

// The training pool is built with these ids and GamePointsByMode searches for the first, so both
// must use the same text.
const QString gamePoints = QStringLiteral("game.gamePoints");
const QString gameMode = QStringLiteral("game.mode");
const QString playersCount = QStringLiteral("players.count");

QString Mark(GameTileType side) { return side == GameTileType::LEFT ? QStringLiteral("bo1") : QStringLiteral("bo3"); }

/// The tier that a search in the pool is made for.
QString TierOf(const DynamicPoolSettingsConfig& pool) { return pool.id.section(QLatin1Char(':'), 1, 1); }

/// The first of the pools that the side can offer.
const DynamicPoolSettingsConfig* FindSide(const std::vector<DynamicPoolSettingsConfig>& pools, GameTileType side)
{
    const auto found = std::find_if(pools.begin(), pools.end(), [side](const DynamicPoolSettingsConfig& pool) {
        return pool.id.contains(Mark(side)) && !GamePointsByMode(pool).empty();
    });
    // Points into the caller's vector and is good as long as that is neither changed nor
    // destroyed.
    return found == pools.end() ? nullptr : &*found;
}

template <class... Values>
SettingsField Choice(const QString& id, const Values&... values)
{
    SettingsField field;
    field.id = id;
    (field.options.push_back({Base::ToJson(values), {}}), ...);
    return field;
}

SettingsFieldOption Linked(const Base::JsonValue& value, const QString& id, const Base::JsonValue& linkedTo)
{
    return {value, {id, linkedTo}};
}

DynamicPoolSettingsConfig MakeSinglePlayerPool(GameTileType side)
{
    const QString tier = EnumToString(PresetIds::Singleplayer);
    const bool isShort = side == GameTileType::LEFT;
    DynamicPoolSettingsConfig pool;
    // AddSinglePlayerPool recognises the pool by this id, so it must come out the same on each
    // call.
    pool.id = tier + QLatin1Char('-') + Mark(side);
    pool.active = true;
    pool.matchmakingAlgorithm = tier;
    pool.clientUpdatesInterval = 5000;
    pool.mandatoryWaitTime = 2000;
    pool.matchmakingInterval = 2000;
    pool.autofillInterval = 10000;
    pool.sessionTimeout = 60000;
    pool.roomSettings.presetId = tier;
    pool.roomSettings.trackingId = QStringLiteral("training");
    pool.roomSettings.type = RoomType::SinglePlayer;
    pool.roomSettings.players.count = 2;
    auto& game = pool.roomSettings.game;
    game.name = QStringLiteral("pellworth");
    game.mode = QStringLiteral("block");
    game.players.count = 2;
    game.matchPoints = 1;
    game.gamePoints = 25;

    SettingsField points;
    points.id = gamePoints;
    // Ties a score to a mode. For the left side GamePointsByMode reads back draw 35, block 35 and
    // all_fives 50. Has to run before points is copied into customSettings.
    const auto wins = [&points](int value, const char* mode) {
        points.options.push_back(Linked(Base::ToJson(value), gameMode, Base::ToJson(QString::fromLatin1(mode))));
    };
    wins(isShort ? 35 : 100, "draw");
    wins(isShort ? 35 : 100, "block");
    wins(isShort ? 50 : 150, "all_fives");
    SettingsField teams;
    teams.id = QStringLiteral("game.players");
    for (const int count : {2, 4}) {
        PlayersConfig players;
        players.count = count;
        // Two teams either way: 2 players make 1 per team, 4 make 2.
        players.perTeam = count / 2;
        teams.options.push_back(Linked(Base::ToJson(players), playersCount, Base::ToJson(count)));
    }
    pool.customSettings = {
        Choice(gameMode, QStringLiteral("block"), QStringLiteral("draw"), QStringLiteral("all_fives")), points,
        Choice(QStringLiteral("game.tilesToDeal"), 5, 7), Choice(playersCount, 2, 4), teams};
    return pool;
}

}  // namespace

std::map<QString, int> GamePointsByMode(const DynamicPoolSettingsConfig& pool)
{
    std::map<QString, int> points;
    for (const SettingsField& field : pool.customSettings) {
        if (field.id != gamePoints)
            continue;
        for (const SettingsFieldOption& option : field.options) {
            // Options of another type are passed over, so the conversions get what they expect.
            // emplace keeps the first score of a mode: 35 and then 50 for draw leaves 35.
            if (option.value.Get().is_number_integer() && option.linkedTo.value.Get().is_string())
                points.emplace(Base::FromJson<QString>(option.linkedTo.value), Base::FromJson<int>(option.value));
        }
        break;
    }
    return points;
}

int BoardPools::MinimumLevel() const
{
    // The board opens with the easier of its matches: levels 5 and 8 give 5.
    return std::min(left.roomSettings.requirements.minLevel, right.roomSettings.requirements.minLevel);
}

GameBoardGenerator::GameBoardGenerator(std::shared_ptr<Domain::Config::IConfigRepository> configRepository,
                                       std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                                       std::shared_ptr<Domain::Users::ICurrentUserDataRepository> user)
    : configRepository_(std::move(configRepository)), home_(std::move(home)), user_(std::move(user))
{
}

const std::vector<DynamicPoolSettingsConfig>& GameBoardGenerator::Pools() const
{
    return configRepository_->Content().matchmaking.pellworth.dynamicPools;
}

int GameBoardGenerator::Level() const
{
    const auto xp = user_->Xp().Latest();
    return xp ? xp->level : 0;
}

std::vector<BoardPools> GameBoardGenerator::Generate()
{
    auto& stored = home_->Data();
    const int level = Level();
    const int levelBefore = stored.UserLevel.Value();
    std::vector<BoardPools> boards = OnlineBoards();
    stored.UserLevel = level;
    // A saved level of 0 does not count as a rise: from 3 to 5 the highest open board comes to the
    // front, from 0 to 5 the choice stays unless it is -1.
    if ((level > levelBefore && levelBefore != 0) || stored.BackboardIndex.Value() == -1)
        stored.BackboardIndex = Highest(boards);
    // Put in after Highest has run, so training is not picked there as the board in front.
    boards.insert(boards.begin(), TrainingBoard());
    return boards;
}

int GameBoardGenerator::GetHighestIndex() const { return Highest(OnlineBoards()); }

int GameBoardGenerator::Highest(const std::vector<BoardPools>& boards) const
{
    // The boards come in rising tier order, so the last open one is the highest. With none open it
    // stays -1, which Generate takes as no choice yet.
    int highest = -1;
    for (const BoardPools& board : boards) {
        if (board.MinimumLevel() <= Level())
            highest = board.index;
    }
    return highest;
}

std::vector<BoardPools> GameBoardGenerator::OnlineBoards() const
{
    std::vector<BoardPools> boards;
    // Index 0 is the training board. A tier without a full pair leaves a gap, so an index is not a
    // position in the result.
    for (int index = 1; index < static_cast<int>(boardTiers.size()); ++index) {
        if (auto board = OnlineBoard(index))
            boards.push_back(std::move(*board));
    }
    return boards;
}

std::optional<BoardPools> GameBoardGenerator::OnlineBoard(int index) const
{
    const PresetIds tier = boardTiers.at(static_cast<std::size_t>(index));
    const QString name = EnumToString(tier);
    std::vector<DynamicPoolSettingsConfig> pools;
    for (const DynamicPoolSettingsConfig& pool : Pools()) {
        if (!pool.active || !pool.id.contains(name))
            continue;
        // contains also matches the name elsewhere in the id; the tier is the second part between
        // colons, b in a:b:c.
        if (TierOf(pool) == name)
            pools.push_back(pool);
        else
            Base::Log::Warning(QStringLiteral("the pool %1 names no tier").arg(pool.id));
    }
    // A tier without pools is left out silently; half a pair is logged.
    if (pools.empty())
        return std::nullopt;
    const auto* left = FindSide(pools, GameTileType::LEFT);
    const auto* right = FindSide(pools, GameTileType::RIGHT);
    if (!left || !right) {
        Base::Log::Warning(QStringLiteral("the pools of the tier %1 are not complete").arg(name));
        return std::nullopt;
    }
    // Copies both, since the pointers lead into the local pools.
    return BoardPools{tier, index, *left, *right};
}

/// A server that offers training has one pool for it, which names neither side: both are the game's own then.
BoardPools GameBoardGenerator::TrainingBoard()
{
    // Left goes first: pools A, B become L, A, B and then L, R, A, B.
    DynamicPoolSettingsConfig left = AddSinglePlayerPool(GameTileType::LEFT);
    DynamicPoolSettingsConfig right = AddSinglePlayerPool(GameTileType::RIGHT);
    return {PresetIds::Singleplayer, 0, std::move(left), std::move(right)};
}

/// Whoever looks a pool up by its id finds this one too.
DynamicPoolSettingsConfig GameBoardGenerator::AddSinglePlayerPool(GameTileType side)
{
    DynamicPoolSettingsConfig pool = MakeSinglePlayerPool(side);
    // A copy: Pools() gives a const reference, and the list is changed below.
    std::vector<DynamicPoolSettingsConfig> pools = Pools();
    const bool isThere =
        std::any_of(pools.begin(), pools.end(), [&pool](const auto& other) { return other.id == pool.id; });
    // Generate may run again; the pool is then there already and is not added twice.
    if (!isThere) {
        const auto place = std::min<std::size_t>(side == GameTileType::LEFT ? 0 : 1, pools.size());
        pools.insert(pools.begin() + static_cast<std::ptrdiff_t>(place), pool);
        configRepository_->SetDynamicPools(std::move(pools));
    }
    return pool;
}

}  // namespace Norvane::UI::Home
