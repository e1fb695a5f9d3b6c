/*
 * Turns the player's choices on the home screen and the server's configuration into the arguments
 * of a room search, and writes the same values to the shared current match. A pool search answers
 * with nullopt when something is missing, while a duel search throws. Both finish their lookups
 * before they assign match_, so a search that fails in a lookup leaves the current match as it
 * was. The data in home_ can change earlier, because choosing a pool stores its id there.
 */
#include "application/gamesettings/GameSettingsRepository.h"

#include "base/json/Serialization.h"
#include "domain/config/IConfigRepository.h"
#include "domain/gamesettings/CurrentMatch.h"
#include "domain/persistentdata/HomePersistentRepository.h"

#include <algorithm>

namespace Norvane::Application::GameSettings {

using Base::EnumUtils::EnumToString;
using Domain::Config::CustomPool;
using Domain::Config::DynamicPoolSettingsConfig;
using Domain::Config::SettingsField;
using Domain::Config::SettingsFieldOption;
using Domain::PersistentData::GameTileType;
using Domain::PersistentData::PresetIds;

namespace {

const QString gamePoints = QStringLiteral("game.gamePoints");
const QString reward = QStringLiteral("transactions.reward");

// The position in this list is what GenerateRoomSearchArgs stores as BackboardIndex, from 0 for
// Singleplayer to 3 for Advanced, so a new order changes those numbers.
constexpr std::array tiers{PresetIds::Singleplayer, PresetIds::Beginners, PresetIds::Rookies, PresetIds::Advanced};

// Gives a pointer into the list itself, or null without a match. It is good only as long as the
// list lives unchanged, so never pass a temporary.
template <class List, class Predicate>
auto FindIn(const List& list, Predicate predicate) -> const typename List::value_type*
{
    const auto found = std::find_if(list.begin(), list.end(), predicate);
    return found == list.end() ? nullptr : &*found;
}

/// The setting's option for that value of the setting that it depends on.
const SettingsFieldOption* FindOption(const std::vector<SettingsField>& settings, const QString& id,
                                      const Base::JsonValue& linkedTo)
{
    // An unknown setting and a setting without a fitting option both give null. Values are
    // compared as JSON, which is why callers convert their mode or bet with Base::ToJson first.
    const auto* field = FindIn(settings, [&id](const SettingsField& setting) { return setting.id == id; });
    return field ? FindIn(field->options,
                          [&linkedTo](const SettingsFieldOption& option) { return option.linkedTo.value == linkedTo; })
                 : nullptr;
}

/// Points count only as a whole JSON number.
std::optional<int> PointsOf(const SettingsFieldOption* option)
{
    // Null is accepted, so the result of FindOption can go in unchecked. A value such as 2.5 or
    // the text "100" ends here and never reaches FromJson.
    if (!option || !option->value.Get().is_number_integer())
        return std::nullopt;
    return Base::FromJson<int>(option->value);
}

// Turns a failed lookup into an exception that names what is missing, and a successful one into a
// reference to the same object.
template <class T>
const T& Require(const T* found, const char* name)
{
    if (!found)
        throw Base::ApplicationException(QStringLiteral("the server's configuration lacks ") + QLatin1StringView(name));
    return *found;
}

}  // namespace

GameSettingsRepository::GameSettingsRepository(std::shared_ptr<Domain::PersistentData::HomePersistentRepository> home,
                                               std::shared_ptr<Domain::GameSettings::CurrentMatch> match,
                                               std::shared_ptr<Domain::Config::IConfigRepository> configRepository)
    : home_(std::move(home)), match_(std::move(match)), configRepository_(std::move(configRepository))
{
}

const Domain::Config::GameConfig& GameSettingsRepository::Game() const
{
    // Asks the configuration repository at each call and keeps no copy of its own.
    return configRepository_->Content().matchmaking.pellworth;
}

const DynamicPoolSettingsConfig* GameSettingsRepository::FindPool(const QString& poolId) const
{
    return FindIn(Game().dynamicPools, [&poolId](const DynamicPoolSettingsConfig& pool) { return pool.id == poolId; });
}

// Although const, this stores the pool it finds in home_, so later calls give the same one until
// PoolId is emptied.
const QString& GameSettingsRepository::ChosenPool() const
{
    if (!home_->PoolId.isEmpty())
        return home_->PoolId;
    // Tiers run from low to high and each hit overwrites the one before, so the last fitting pool
    // wins. With one active pool per tier and minimum levels of 1, 5 and 10, a player of level 7
    // ends up with the Rookies pool. If no pool fits, the id stays empty.
    for (const PresetIds tier : {PresetIds::Beginners, PresetIds::Rookies, PresetIds::Advanced}) {
        for (const DynamicPoolSettingsConfig& pool : Game().dynamicPools) {
            if (pool.active && pool.id.contains(EnumToString(tier)) &&
                home_->Data().UserLevel.Value() >= pool.roomSettings.requirements.minLevel)
                home_->PoolId = pool.id;
        }
    }
    return home_->PoolId;
}

int GameSettingsRepository::TilesToDeal() const
{
    // The whole "or" is the condition of the choice: block mode or two players give 7 tiles,
    // anything else gives 5.
    return home_->Data().GameMode.Value() == u"block" || home_->Data().PlayerCount.Value() == 2 ? 7 : 5;
}

std::optional<GameSettingsRepository::RoomSearchArgs> GameSettingsRepository::GenerateRoomSearchArgs(
    const GenerateRoomSearchArgsRequest& request)
{
    const QString poolId = ChosenPool();
    // The tier is the second part of the id between colons: "a:b:c" gives "b", and an id without a
    // colon gives an empty tier.
    const QString tier = poolId.section(QLatin1Char(':'), 1, 1);
    const auto tiles = home_->Data().SelectedGameTileInBoards.Value();
    // The chosen tile is kept per tier; without one for this tier there is no search.
    const auto tile = tiles.find(tier);
    if (tile == tiles.end())
        return std::nullopt;
    const auto place =
        std::find_if(tiers.begin(), tiers.end(), [&tier](PresetIds id) { return EnumToString(id) == tier; });
    // The distance from the start of the list is the index, and -1 stands for a tier that is not
    // in it. It stays set even if a later step gives up.
    home_->Data().BackboardIndex = place == tiers.end() ? -1 : static_cast<int>(place - tiers.begin());

    // Only a null mode falls back to the saved one; an empty text that is not null is used as
    // given.
    const QString mode = request.gameMode.isNull() ? home_->Data().GameMode.Value() : request.gameMode;
    const DynamicPoolSettingsConfig* pool = FindPool(poolId);
    if (!pool)
        return std::nullopt;
    // The points depend on the mode: the option taken is the one whose linkedTo equals it.
    const std::optional<int> points = PointsOf(FindOption(pool->customSettings, gamePoints, Base::ToJson(mode)));
    if (!points || !pool->roomSettings.transactions.placementRewards.Contains(QStringLiteral("1")))
        return std::nullopt;

    *match_ = {pool->roomSettings, {}};
    // The room starts from the pool's settings, and the lines below replace what the player chose.
    // The search arguments are then read from this room, so both carry the same values.
    auto& game = match_->room.game;
    game.mode = mode;
    game.tilesToDeal = TilesToDeal();
    game.players.count = match_->room.players.count = home_->Data().PlayerCount.Value();
    game.gamePoints = *points;
    // The second argument joins tier and tile: tier "b" gives "b:domino:bo1-1" for LEFT and
    // "b:domino:bo1-2" for any other tile.
    return RoomSearchArgs{poolId,
                          QStringLiteral("%1:domino:bo1-%2").arg(tier).arg(tile->second == GameTileType::LEFT ? 1 : 2),
                          CustomPool{{{QStringLiteral("game.mode"), Base::ToJson(game.mode)},
                                      {QStringLiteral("game.tilesToDeal"), Base::ToJson(game.tilesToDeal)},
                                      {QStringLiteral("players.count"), Base::ToJson(game.players.count)},
                                      {gamePoints, Base::ToJson(game.gamePoints)}}}};
}

// Builds on the duel preset instead of a pool. Whatever the configuration lacks is reported by an
// exception from Require.
GameSettingsRepository::RoomSearchArgs GameSettingsRepository::GenerateDuelSearchArgs(
    Domain::GameSettings::GameModeEnum gameMode, int betAmount)
{
    const QString mode = EnumToString(gameMode);
    const QString duel = EnumToString(PresetIds::Duel);
    const auto& preset = Require(
        FindIn(Game().presets, [&duel](const auto& settings) { return settings.presetId == duel; }), "the duel preset");
    const auto& settings = Game().customGames.customSettings;
    const std::optional<int> points = PointsOf(FindOption(settings, gamePoints, Base::ToJson(mode)));
    // Require works on pointers, so the optional is passed as one. Its result is not needed, only
    // the check that makes the later *points valid.
    Require(points ? &*points : nullptr, "the points of a duel");
    // A bet of 0 means the bet of the chosen pool, and only then must there be such a pool.
    const int bet = betAmount != 0
                        ? betAmount
                        : Require(FindPool(ChosenPool()), "a pool for the bet").roomSettings.transactions.bet;
    // The reward is found by the bet, so a bet that the configuration does not list throws here,
    // before match_ is touched.
    const int amount =
        Base::FromJson<int>(Require(FindOption(settings, reward, Base::ToJson(bet)), "a reward for the bet").value);

    *match_ = {preset, {}};
    match_->room.game.mode = mode;
    match_->room.game.gamePoints = *points;
    match_->room.transactions.bet = bet;
    match_->room.transactions.placementRewards[QStringLiteral("1")].amount = amount;
    // The pool id stays empty because the preset describes the room. Bet and reward go along as
    // custom settings, which a pool search does not send.
    return {QString(), preset.presetId,
            CustomPool{{{QStringLiteral("game.mode"), Base::ToJson(mode)},
                        {gamePoints, Base::ToJson(*points)},
                        {QStringLiteral("transactions.bet"), Base::ToJson(bet)},
                        {reward, Base::ToJson(amount)}}}};
}

int GameSettingsRepository::GetEntranceFee(const QString& poolId) const
{
    // An unknown pool costs 0, so the caller cannot tell it from one without a bet.
    const DynamicPoolSettingsConfig* pool = FindPool(poolId);
    return pool ? pool->roomSettings.transactions.bet : 0;
}

}  // namespace Norvane::Application::GameSettings
