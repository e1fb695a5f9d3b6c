/*
 * Builds the game's setup from two data files. config.json is kept as it is and forms the base of
 * the answer to clients, while pools.json is read into a Plan, from which come the matchmaking
 * pools, the duel preset and the choices for custom games. All of this happens once in the
 * constructor; afterwards FindPool only looks things up. ForClients lays the derived parts over a
 * fresh copy of the base.
 */
#include "standin/Configuration.h"

#include "base/json/Serialization.h"
#include "standin/players/Levels.h"

#include <QFile>

#include <algorithm>

namespace Norvane::Standin {

using namespace Domain::Config;
using Domain::GameSetup::Room::RoomSettings;
using Domain::GameSetup::Room::RoomType;

namespace {

// For a match to one point; MakeRoom multiplies both by the match points, so a match to three
// brings 120 or 45.
constexpr int winnersXp = 40;
constexpr int losersXp = 15;

struct MatchPlan {
    int minLevel = 1;
    int bet = 0;
    int reward = 0;
    Base::OrderedMap<QString, int> points;  ///< that win a game, by mode
    NORVANE_RECORD(MatchPlan, minLevel, bet, reward, points)
};

// In the data the two matches are called short and long. These are C++ keywords and can't name
// members, so the names are mapped by hand here.
struct Tier {
    QString id;
    MatchPlan shortMatch;
    MatchPlan longMatch;
    template <class Visitor>
    static void VisitMembers(Visitor&& visit)
    {
        visit("id", &Tier::id);
        visit("short", &Tier::shortMatch);
        visit("long", &Tier::longMatch);
    }
};

struct DuelBet {
    int bet = 0;
    int reward = 0;
    bool vip = false;
    NORVANE_RECORD(DuelBet, bet, reward, vip)
};

struct DuelPlan {
    int minLevel = 1;
    Base::OrderedMap<QString, int> points;
    std::vector<DuelBet> bets;
    NORVANE_RECORD(DuelPlan, minLevel, points, bets)
};

struct Plan {
    std::vector<Tier> tiers;
    DuelPlan duel;
    NORVANE_RECORD(Plan, tiers, duel)
};

// An option can be tied to another field, the master, and to one value of it. Without a master
// both parts stay empty.
SettingsFieldOption Option(const Base::Json& value, const QString& masterId = {}, const Base::Json& masterValue = {})
{
    return {value, {masterId, masterValue}};
}

SettingsField ModeField()
{
    return {QStringLiteral("game.mode"), EFormat::Text, {}, {Option("draw"), Option("block"), Option("all_fives")}};
}

// Gives one option for each mode, tied to that mode. Points of 100 for draw and 150 for all_fives
// would give the options 100 under draw and 150 under all_fives.
SettingsField PointsField(const Base::OrderedMap<QString, int>& points)
{
    const QString mode = QStringLiteral("game.mode");
    SettingsField field{QStringLiteral("game.gamePoints"), EFormat::Points, mode, {}};
    for (const auto& [name, amount] : points)
        field.options.push_back(Option(amount, mode, name.toStdString()));
    return field;
}

// Shared by pools and the duel preset, so a change here reaches both. The caller sets the tracking
// id.
RoomSettings MakeRoom(const QString& presetId, RoomType type, int matchPoints, const MatchPlan& plan)
{
    RoomSettings room;
    room.presetId = presetId;
    room.type = type;
    room.rematch = true;
    room.botsRematch = true;
    room.transactions = {plan.bet, {{QStringLiteral("1"), {1, plan.reward}}}};
    room.players.count = 2;
    room.requirements.minLevel = plan.minLevel;
    room.game.name = QStringLiteral("pellworth");
    room.game.mode = QStringLiteral("draw");
    room.game.players = {2, 1, {}};
    room.game.xpTable = {{QStringLiteral("win"), winnersXp * matchPoints},
                         {QStringLiteral("loss"), losersXp * matchPoints}};
    room.game.matchPoints = matchPoints;
    // Takes the first entry whatever its mode, while the room is set to draw above, so the data
    // should list draw first. The check is needed because front() on an empty map is undefined.
    room.game.gamePoints = plan.points.empty() ? 0 : plan.points.front().second;
    room.game.tilesToDeal = 7;
    room.game.moveDirection = QStringLiteral("ccw");
    room.game.firstTileRule = QStringLiteral("any_tile");
    room.game.firstPlayerRule = QStringLiteral("highest_double");
    return room;
}

// For a tier "oak" and 3 match points the pool's id is domino:oak:bo3, the preset's oak:domino:bo3
// and the tracking id oak-bo3. Mind the different order of the first two; FindPool compares with
// the pool's id.
DynamicPoolSettingsConfig MakePool(const QString& tier, int matchPoints, const MatchPlan& plan)
{
    DynamicPoolSettingsConfig pool;
    pool.id = QStringLiteral("domino:%1:bo%2").arg(tier).arg(matchPoints);
    pool.active = true;
    pool.roomSettings =
        MakeRoom(QStringLiteral("%1:domino:bo%2").arg(tier).arg(matchPoints), RoomType::Matchmaking, matchPoints, plan);
    pool.roomSettings.trackingId = QStringLiteral("%1-bo%2").arg(tier).arg(matchPoints);
    pool.matchmakingAlgorithm = QStringLiteral("fifo");
    pool.sessionTimeout = 60000;
    pool.requirements.minLevel = plan.minLevel;
    pool.customSettings = {ModeField(),
                           PointsField(plan.points),
                           {QStringLiteral("game.tilesToDeal"), EFormat::Number, {}, {Option(5), Option(7)}},
                           {QStringLiteral("players.count"), EFormat::Number, {}, {Option(2), Option(4)}}};
    return pool;
}

// The bet is the master field, and rewards and the VIP flag are options tied to its values. The
// three lists are therefore filled together.
CustomGamesConfig MakeDuelChoices(const Plan& plan)
{
    const QString bet = QStringLiteral("transactions.bet");
    SettingsField bets{bet, EFormat::Chips, {}, {}};
    SettingsField rewards{QStringLiteral("transactions.reward"), EFormat::Chips, bet, {}};
    SettingsField vip{QStringLiteral("requirements.requiresVip"), EFormat::Boolean, bet, {}};
    const auto addReward = [&](int amount, int reward) {
        const auto has = [amount](const SettingsFieldOption& option) { return option.value == Base::Json(amount); };
        // Each bet may have only one reward, and the first one stays. If a duel offers 180 for a
        // bet of 100 and a tier 190 for the same bet, 180 holds, because the duel's own bets are
        // added first.
        if (std::any_of(bets.options.begin(), bets.options.end(), has))
            return;
        bets.options.push_back(Option(amount));
        rewards.options.push_back(Option(reward, bet, amount));
    };
    for (const DuelBet& choice : plan.duel.bets) {
        addReward(choice.bet, choice.reward);
        vip.options.push_back(Option(choice.vip, bet, choice.bet));
    }
    // A duel may also go for the stake of the pool that its host has played last.
    for (const Tier& tier : plan.tiers) {
        // Stakes that only the tiers have get a reward but no VIP option.
        addReward(tier.shortMatch.bet, tier.shortMatch.reward);
        addReward(tier.longMatch.bet, tier.longMatch.reward);
    }
    return {{ModeField(), PointsField(plan.duel.points), bets, rewards, vip}};
}

}  // namespace

// Reads from the resources built into the program. A file that can't be opened gives the same
// empty bytes as an empty one, so callers can't tell the two apart.
QByteArray ReadData(const QString& name)
{
    QFile file(QStringLiteral(":/standin/") + name);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// The data must name at least one game and at least one duel bet, as front() is taken of both
// lists. The base is declared first in the class and so is parsed before the game's id is read
// from it.
Configuration::Configuration() : rest_(Base::ParseJson(ReadData(QStringLiteral("config.json"))))
{
    gameId_ = Base::FromJson<GamesConfig>(rest_.Get()["content"]["games"]).list.front().id;
    const auto plan = Base::FromJsonText<Plan>(ReadData(QStringLiteral("pools.json")));
    for (const Tier& tier : plan.tiers) {
        // Two pools for each tier, in the order of the data: the short match goes to one point,
        // the long one to three.
        games_.dynamicPools.push_back(MakePool(tier.id, 1, tier.shortMatch));
        games_.dynamicPools.push_back(MakePool(tier.id, 3, tier.longMatch));
    }
    const DuelBet& first = plan.duel.bets.front();
    // The inner braces fill a MatchPlan in the order of its members. Duel() returns the front of
    // this list, so it must never be empty.
    games_.presets = {MakeRoom(QStringLiteral("default"), RoomType::Custom, 1,
                               {plan.duel.minLevel, first.bet, first.reward, plan.duel.points})};
    games_.presets.front().trackingId = QStringLiteral("duel");
    games_.customGames = MakeDuelChoices(plan);
}

// The pointer leads into this object's own list. It stays valid as long as the configuration
// lives, since the list does not change after construction.
const DynamicPoolSettingsConfig* Configuration::FindPool(const QString& id) const
{
    const auto pool = std::find_if(games_.dynamicPools.begin(), games_.dynamicPools.end(),
                                   [&id](const auto& candidate) { return candidate.id == id && candidate.active; });
    return pool == games_.dynamicPools.end() ? nullptr : &*pool;
}

Base::JsonValue Configuration::ForClients(const QString& address) const
{
    // A copy, so that the address of one call does not stay in the base for the next.
    Base::Json answer = rest_.Get();
    answer["content"]["matchmaking"]["pellworth"] = Base::WriteJson(games_);
    answer["core"]["cdn"]["url"] = (address + QStringLiteral("/content")).toStdString();
    answer["core"]["tracking"]["deltadna"]["events"]["url"] = (address + QStringLiteral("/collect")).toStdString();
    Base::Json rewards = Base::Json::array();
    // Starts at 2, as these are rewards for rising to a level and 1 is the lowest.
    for (int level = 2; level <= Levels::highest; ++level) {
        rewards.push_back({{"level", level}, {"items", Base::WriteJson(Levels::RewardsFor(level))}});
    }
    answer["transactions"]["bonus"]["levelUp"] = rewards;
    return answer;
}

}  // namespace Norvane::Standin
