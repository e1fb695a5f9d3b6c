/*
 * Turns a running match into JSON text and back. Writing stores many values twice, with and
 * without an underscore, and adds derived ones. Reading takes the underscored keys of players,
 * arms and joints and works out the rest again. It first builds a new match from the saved game
 * info, which supplies configuration and seats, and then overlays the saved state on it. Both
 * directions spell out the key names separately, so a key that is read has to be changed in both
 * places.
 */
#include "game/rules/SavedMatch.h"

#include "base/json/Serialization.h"
#include "game/rules/RulesExceptions.h"

#include <algorithm>

namespace Norvane::Games::Tessellar::Vantrel {

using Base::Json;

namespace {

// Write puts this type into each document, and Read accepts no other.
constexpr const char* controllerOfTurn = "TilePlayController";

// A missing suit is written as empty text and SuitOf turns that back into noSuit, so -1 never
// appears in the document.
std::string SuitText(int suit) { return suit == noSuit ? std::string() : std::to_string(suit); }
int SuitOf(const Json& json)
{
    const auto text = json.get<std::string>();
    // One character is enough because suits run from 0 to 6: "4" gives '4' - '0' = 4.
    return text.empty() ? noSuit : text.front() - '0';
}

// ---- writing: every object carries its derived values beside its own

Json Write(Tile tile)
{
    return {{"id", tile.Id().toStdString()}, {"isDouble", tile.IsDouble()}, {"value", tile.Value()}};
}

// WriteAll calls Write on a type known only at instantiation. Argument-dependent lookup does not
// search the unnamed namespace, so these overloads have to be declared before the template.
Json Write(const Joint& joint);
Json Write(const Player& player);

template <class Items>
Json WriteAll(const Items& items)
{
    // Starting from an explicit array makes an empty list come out as [] and not as null.
    Json list = Json::array();
    for (const auto& item : items)
        list.push_back(Write(item));
    return list;
}

Json Write(const Joint& joint)
{
    // Subtracting the open suit from the sum of both gives the inner one, whichever way round the
    // tile lies: 64 joined at 4 is open at 6, and 6 + 4 - 6 = 4 makes the text "46".
    const std::string direction =
        SuitText(joint.tile.first + joint.tile.second - joint.openSuit) + SuitText(joint.openSuit);
    return {{"_direction", direction},
            {"_joinedSuit", SuitText(joint.joinedSuit)},
            {"_tile", Write(joint.tile)},
            {"direction", direction},
            {"tile", Write(joint.tile)}};
}

Json Write(const LayoutBranch& branch)
{
    return {{"_initialSuit", SuitText(branch.InitialSuit())}, {"_joints", WriteAll(branch.Joints())},
            {"_openEndSuit", SuitText(branch.OpenEndSuit())}, {"initialSuit", SuitText(branch.InitialSuit())},
            {"openEndSuit", SuitText(branch.OpenEndSuit())},  {"isEmpty", branch.IsEmpty()}};
}

Json Write(const Layout& layout, Mode mode)
{
    Json branches = Json::object();
    // Each arm is stored under the name of its direction, which ReadLayout converts back to the
    // enum value.
    for (const LayoutBranch& branch : layout.Branches())
        branches[Base::EnumUtils::EnumToString(branch.direction).toStdString()] = Write(branch);
    // Without a lead this is a JSON null, which ReadLayout takes as "no lead".
    const Json lead = layout.Lead() ? Write(*layout.Lead()) : Json();
    return {{"gameMode", Base::WriteJson(mode)},
            {"_branches", branches},
            {"_lead", lead},
            {"branches", branches},
            {"lead", lead},
            {"isEmpty", layout.IsEmpty()}};
}

Json Write(const Player& player)
{
    const Json tiles = {{"tiles", WriteAll(player.tiles)}, {"length", player.tiles.size()}};
    Json json = Json::object();
    // The first pass writes the underscored keys that Read uses, the second the plain ones.
    for (const char* prefix : {"_", ""}) {
        const std::string own = prefix;
        json[own + "id"] = player.id.toStdString();
        json[own + "teamId"] = player.teamId.toStdString();
        json[own + "active"] = true;
        json[own + "kicked"] = player.bot;
        json[own + "bot"] = player.bot;
        // This key does not follow the prefix pattern: the plain form is "isReplacedByBot", the
        // underscored one "_replacedByBot".
        json[own.empty() ? "isReplacedByBot" : "_replacedByBot"] = player.replacedByBot;
        json[own + "tiles"] = tiles;
        json[own + "blocked"] = player.blocked;
    }
    return json;
}

// ---- reading: only the objects' own values count

Tile ReadTile(const Json& json)
{
    const QString id = QString::fromStdString(json.at("id").get<std::string>());
    // The id is checked before the conversion, so a text that is no tile ends in an exception that
    // quotes it.
    if (!Tile::IsId(id))
        throw RulesException(QStringLiteral("\"%1\" is no tile").arg(id));
    return Tile::FromId(id);
}

std::vector<Tile> ReadTiles(const Json& json)
{
    std::vector<Tile> tiles;
    for (const Json& tile : json)
        tiles.push_back(ReadTile(tile));
    return tiles;
}

Layout ReadLayout(const Json& json, Mode mode)
{
    std::vector<LayoutBranch> branches;
    // The arms are created in the order in which the object yields its keys, and that order later
    // decides in which order moves are offered.
    for (const auto& [name, saved] : json.at("_branches").items()) {
        LayoutBranch branch(Base::EnumUtils::StringToEnum<Direction>(QString::fromStdString(name)));
        // The initial suit has to be in place before SetTiles, because the first tile joins it.
        // With initial suit 4, the tiles 64 and 63 give open ends 6 and 3 again, so the saved
        // joint suits need not be read.
        branch.SetInitialSuit(SuitOf(saved.at("_initialSuit")));
        std::vector<Tile> tiles;
        for (const Json& joint : saved.at("_joints"))
            tiles.push_back(ReadTile(joint.at("_tile")));
        branch.SetTiles(tiles);
        branches.push_back(branch);
    }
    const Json& lead = json.at("_lead");
    const std::optional<Tile> leadTile = lead.is_null() ? std::nullopt : std::optional(ReadTile(lead));
    // The lead and the arms are set directly and not replayed through PlaceTile, which could
    // rearrange the arms when it meets a double.
    return {mode == Mode::AllFives, leadTile, std::move(branches)};
}

}  // namespace

QByteArray SavedMatch::Write(const Domino& match, const QString& currentPlayerId)
{
    const Game& game = match.game_;
    const auto milliseconds = [](Base::Milliseconds time) { return time.count(); };
    // Built once, since the same list is written as "players" and as "allPlayers".
    const Json players = WriteAll(game.Players());
    Json teams = Json::array();
    for (const QString& team : game.TeamIds()) {
        // Groups the players by team, keeping seat order within each. Inside this class a plain
        // Write would find the member function, hence the qualified call to the helper.
        Json members = Json::array();
        for (const Player& player : game.Players()) {
            if (player.teamId == team)
                members.push_back(Vantrel::Write(player));
        }
        teams.push_back({{"id", team.toStdString()}, {"players", members}});
    }
    const GameConfig& config = game.Config();
    const Json gameScores = Base::WriteJson(game.teamGameScores);
    const Json matchScores = Base::WriteJson(game.teamMatchScores);
    // The tiles of the set are written in their current order, which fixes what will be drawn
    // next. currentState is stored as a number, so renumbering the enum would change the meaning
    // of saved matches. "startingPlayerIndex" and "timebank" are constants, and currentPlayerId
    // comes from the caller, not from currentPlayerIndex. Read uses neither that id nor the saved
    // "config", "teams" and "allPlayers".
    const Json document = {{"stateController",
                            {{"type", controllerOfTurn},
                             {"data",
                              {{"TILE_PLAY_NOTIFICATION_DELAY", milliseconds(match.delays.tilePlayNotification)},
                               {"GAME_END_DELAY", milliseconds(match.delays.gameEnd)},
                               {"MATCH_END_DELAY", milliseconds(match.delays.matchEnd)},
                               {"BOT_TILE_DRAW_DELAY", milliseconds(match.delays.botTileDraw)},
                               {"BOT_TILE_PLAY_DELAY", milliseconds(match.delays.botTilePlay)},
                               {"lastPlayableTiles", Base::WriteJson(match.lastPlayableTiles_)},
                               {"tilesToDraw", WriteAll(match.tilesToDraw_)}}}}},
                           {"gameInfo", Base::WriteJson(match.gameInfo_)},
                           {"game",
                            {{"currentState", static_cast<int>(game.currentState)},
                             {"dominoSet", {{"_tiles", WriteAll(game.dominoSet.Tiles())}}},
                             {"layout", Vantrel::Write(game.layout, config.mode)},
                             {"players", players},
                             {"teams", teams},
                             {"currentPlayerIndex", game.currentPlayerIndex},
                             {"startingPlayerIndex", 0},
                             {"tilesToDeal", config.tilesToDeal},
                             {"currentRound", game.currentRound},
                             {"totalGamePoints", game.totalGamePoints},
                             {"teamGameScores", gameScores},
                             {"teamMatchScores", matchScores},
                             {"config",
                              {{"teams", Base::WriteJson(config.teams)},
                               {"moveDirection", config.moveDirection.toStdString()},
                               {"gamePoints", config.gamePoints},
                               {"mode", Base::WriteJson(config.mode)},
                               {"tilesToDeal", config.tilesToDeal},
                               {"timebank", 0}}},
                             {"playerIdWhichStartedRound", game.playerIdWhichStartedRound.toStdString()},
                             {"allPlayers", players},
                             {"teamMatchScoresDict", matchScores},
                             {"teamGameScoresDict", gameScores}}},
                           {"currentPlayerId", currentPlayerId.toStdString()}};
    return Base::JsonText(document);
}

std::unique_ptr<Domino> SavedMatch::Read(const QByteArray& text, std::shared_ptr<Base::Clock> clock,
                                         std::shared_ptr<Base::Random> random)
{
    // Parsing happens outside the try block, so whatever it throws reaches the caller unchanged.
    const Base::JsonValue value = Base::ParseJson(text);
    try {
        const Json& document = value.Get();
        const Json& controller = document.at("stateController");
        // The type is checked before a match is built, so an unknown one fails before clock and
        // random are moved away.
        if (const auto type = controller.at("type").get<std::string>(); type != controllerOfTurn) {
            throw RulesException(QStringLiteral("Unknown implementation of IStateController: ") +
                                 QString::fromStdString(type));
        }
        // The new match must exist before the saved state is read: its configuration supplies the
        // mode for the layout, and its seats receive the saved hands.
        auto match = std::make_unique<Domino>(Base::FromJson<GameInfo>(document.at("gameInfo")), std::move(clock),
                                              std::move(random));
        const Json& turn = controller.at("data");
        // All five delays are required; a missing one makes at() throw, which the handler below
        // turns into a RulesException.
        const auto delay = [&turn](const char* name) { return Base::Milliseconds(turn.at(name).get<int>()); };
        match->delays.tilePlayNotification = delay("TILE_PLAY_NOTIFICATION_DELAY");
        match->delays.gameEnd = delay("GAME_END_DELAY");
        match->delays.matchEnd = delay("MATCH_END_DELAY");
        match->delays.botTileDraw = delay("BOT_TILE_DRAW_DELAY");
        match->delays.botTilePlay = delay("BOT_TILE_PLAY_DELAY");
        Base::ReadJson(turn.at("lastPlayableTiles"), match->lastPlayableTiles_);
        match->tilesToDraw_ = ReadTiles(turn.at("tilesToDraw"));

        const Json& saved = document.at("game");
        Game& game = match->game_;
        game.currentState = static_cast<State>(saved.at("currentState").get<int>());
        // Replaces the set of the new match with the saved tiles in their saved order, so the next
        // draw takes the same tile as before saving.
        game.dominoSet = DominoSet(ReadTiles(saved.at("dominoSet").at("_tiles")));
        // The mode comes from the rebuilt configuration, not from the "gameMode" that was saved
        // with the layout.
        game.layout = ReadLayout(saved.at("layout"), game.Config().mode);
        game.currentPlayerIndex = saved.at("currentPlayerIndex").get<int>();
        game.currentRound = saved.at("currentRound").get<int>();
        game.totalGamePoints = saved.at("totalGamePoints").get<int>();
        Base::ReadJson(saved.at("teamGameScores"), game.teamGameScores);
        Base::ReadJson(saved.at("teamMatchScores"), game.teamMatchScores);
        // Matches saved by earlier versions lack it.
        game.playerIdWhichStartedRound =
            QString::fromStdString(saved.value("playerIdWhichStartedRound", std::string()));
        const Json& players = saved.at("players");
        // GetCurrentPlayer indexes the seats without a check of its own, so the index is checked
        // here: with four seats only 0 to 3 pass. The equal count rules out a list with a seat too
        // few or too many.
        if (players.size() != game.Players().size() || game.currentPlayerIndex < 0 ||
            game.currentPlayerIndex >= static_cast<int>(players.size()))
            throw RulesException(QStringLiteral("the saved seats do not fit the match"));
        for (const Json& each : players) {
            // Players are matched by id, so the seat order of the rebuilt match stands whatever
            // the order in the list; an id that is not seated throws. Only the replacement flag,
            // the blocked flag and the hand are taken over, while team and bot flag stay as
            // rebuilt.
            Player& player = game.GetPlayerById(QString::fromStdString(each.at("_id").get<std::string>()));
            player.replacedByBot = each.at("_replacedByBot").get<bool>();
            player.blocked = each.at("_blocked").get<bool>();
            player.tiles = ReadTiles(each.at("_tiles").at("tiles"));
        }
        return match;
    } catch (const Json::exception& error) {
        // A missing key or a value of the wrong type surfaces as a RulesException with the JSON
        // library's message. The partly filled match is destroyed with its unique_ptr, so the
        // caller never receives it.
        throw RulesException(QString::fromUtf8(error.what()));
    }
}

}  // namespace Norvane::Games::Tessellar::Vantrel
