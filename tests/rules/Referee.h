/*
 * Follows a match through the messages sent to its seats and works out for itself which hands,
 * open ends and scores they should lead to. Hear takes every message in the order sent: what is
 * private to a seat updates that seat's hand, and what all are told is judced once, from the first
 * seat's copy. Plays grow a line, or four arms around the first double in all_fives, and the end
 * of a round is checked against the hands and points gathered until then.
 */
#pragma once

#include "base/json/Serialization.h"
#include "domain/gamesetup/table/TableModel.h"

#include <algorithm>
#include <map>
#include <set>

namespace Norvane::Games::Tessellar {

/// Judges a match by what the seats were told, with a model of its own: chains of numbers grown from the first tile.
/// Collects complaints; a sound match has none.
class Referee {
public:
    explicit Referee(const Domain::GameSetup::Table::GameInfo& info) : info_(info) {}

    void Hear(const QString& seat, const Domain::Domino::ServerMessage& message)
    {
        using Type = Domain::Domino::ServerMessageType;
        using namespace Domain::Domino;
        // Each seat has its own count, starting at 1. The count does not catch up after a gap: if
        // 6 follows 4, then 6 and each later number are complained of.
        Expect(message.msgId == ++lastMessage_[seat], "a gap in the message numbers");
        const auto type = static_cast<Type>(message.type);
        if (type == Type::DEAL) {
            for (const QString& tile : Base::FromJson<DealData>(message.data).tiles) {
                // One set serves all seats, so a tile given to two different hands is found as
                // well.
                Expect(seen_.insert(tile).second, "a tile dealt twice");
                hands_[seat].insert(tile);
            }
        }
        if (type == Type::TILE_DRAW_NOTIFICATION) {
            const auto data = Base::FromJson<TileDrawNotificationData>(message.data);
            // Only the one who draws may see the tile; the others must get a null id.
            Expect(data.tileId.isNull() == (data.playerId != seat), "a drawn tile shown to the wrong seat");
            if (data.playerId == seat) {
                Expect(seen_.insert(data.tileId).second, "a tile drawn twice");
                hands_[seat].insert(data.tileId);
            }
        }
        if (type == Type::TILE_PLAY_REQUEST) {
            const auto data = Base::FromJson<TilePlayRequestData>(message.data);
            Expect(data.playableTiles.has_value() == (data.playerId == seat), "an offer shown to the wrong seat");
        }
        // Until MATCH_INIT names the first seat, every seat's messages pass. The checks above must
        // stay before this return, as they need each seat's own copy to know its hand.
        if (seat != firstSeat_ && !firstSeat_.isEmpty())
            return;  // what everybody hears is judged once
        switch (type) {
        case Type::MATCH_INIT: {
            const auto data = Base::FromJson<MatchInitData>(message.data);
            firstSeat_ = data.playerPositions.front().first;
            teams_ = data.playerTeams;
            break;
        }
        case Type::GAME_INIT: scores_.clear(); break;
        // Empties the hands, so the deals of a round must come after it.
        case Type::ROUND_INIT: StartRound(); break;
        case Type::BLOCKED: {
            const auto data = Base::FromJson<PlayerBlockedNotificationData>(message.data);
            for (const QString& tile : hands_[data.playerId])
                Expect(!FitsSomewhere(tile), "passed with a tile that fits");
            break;
        }
        case Type::TILE_PLAY_NOTIFICATION: Play(Base::FromJson<TilePlayNotificationData>(message.data)); break;
        case Type::ROUND_END: EndRound(Base::FromJson<RoundEndData>(message.data)); break;
        case Type::MATCH_END: hasEnded = true; break;
        default: break;
        }
    }

    bool hasEnded = false;
    std::map<std::string, int> complaints;

private:
    struct Chain {
        // The number that the next tile has to match; it has a meaning only when length is above
        // 0.
        int end;
        bool endsInDouble;
        int length;
    };

    void Expect(bool isSo, const char* complaint)
    {
        if (!isSo)
            ++complaints[complaint];
    }

    void StartRound()
    {
        seen_.clear();
        hands_.clear();
        line_.clear();
        // -1 means that no double has become the spinner yet. arms_ may keep old values, as it is
        // read only with a spinner and is reset when one is laid.
        spinner_ = -1;
    }

    bool IsAllFives() const { return info_.configuration.mode == u"all_fives"; }

    /// The ends that are open: two of a plain line, up to four once a spinner lies between two tiles.
    std::vector<std::pair<int, int>> OpenEnds() const  // suit, and what it counts
    {
        std::vector<std::pair<int, int>> ends;
        if (line_.empty())
            return ends;
        // Without a spinner the ends are those of the line, a double counting twice: 3-4, 4-4 has
        // 3 and 8, which makes 11.
        if (spinner_ < 0 || !IsAllFives()) {
            const auto count = [](int suit, const std::array<int, 2>& tile) {
                return tile[0] == tile[1] ? 2 * suit : suit;
            };
            // A lone double is open on two sides but is a single tile. For 6-6 one end carries the
            // whole 12 and the other 0, so the sum is not 24.
            if (line_.size() == 1 && line_.front()[0] == line_.front()[1])
                return {{line_.front()[0], 2 * line_.front()[0]}, {line_.front()[0], 0}};
            ends.emplace_back(line_.front()[0], count(line_.front()[0], line_.front()));
            ends.emplace_back(line_.back()[1], count(line_.back()[1], line_.back()));
            return ends;
        }
        int arms = 0;
        for (const Chain& arm : arms_)
            arms += arm.length > 0 ? 1 : 0;
        for (std::size_t i = 0; i < arms_.size(); ++i) {
            const Chain& arm = arms_[i];
            if (arm.length > 0)
                ends.emplace_back(arm.end, arm.endsInDouble ? 2 * arm.end : arm.end);
            else if (i < 2 || (arms_[0].length > 0 && arms_[1].length > 0))
                ends.emplace_back(spinner_, 0);
        }
        // The spinner itself counts until two arms have begun. Its suit of -1 matches no tile, so
        // this adds to the count without offering a place. A lone 5-5 counts 10; with 5-3 joined
        // it is 3 + 10 = 13.
        if (arms <= 1)
            ends.emplace_back(-1, 2 * spinner_);
        return ends;
    }

    bool FitsSomewhere(const QString& tile) const
    {
        // A tile id is read as two digits, one for each half, such as "34".
        const int a = tile[0].digitValue(), b = tile[1].digitValue();
        const auto ends = OpenEnds();
        return std::any_of(ends.begin(), ends.end(),
                           [a, b](const auto& end) { return end.first == a || end.first == b; });
    }

    int Count() const
    {
        int sum = 0;
        for (const auto& end : OpenEnds())
            sum += end.second;
        return sum;
    }

    void Play(const Domain::Domino::TilePlayNotificationData& play)
    {
        // Also takes the tile out of the hand, which EndRound later compares with what is left.
        Expect(hands_[play.playerId].erase(play.tileId) == 1, "played a tile that he does not hold");
        int a = play.tileId[0].digitValue(), b = play.tileId[1].digitValue();
        Expect(line_.empty() || FitsSomewhere(play.tileId), "played a tile that fits nowhere");
        using Domain::Domino::Direction;
        const Direction direction = play.move.direction;
        if (spinner_ >= 0 && IsAllFives()) {
            Chain& arm = arms_[direction == Direction::East    ? 0
                               : direction == Direction::West  ? 1
                               : direction == Direction::North ? 2
                                                               : 3];
            // An arm with no tile yet starts at the spinner's own number.
            const int joins = arm.length > 0 ? arm.end : spinner_;
            Expect(a == joins || b == joins, "joined to another suit");
            // The half that does not join becomes the new end: "46" on an arm ending in 4 leaves
            // 6.
            arm = {a == joins ? b : a, a == b, arm.length + 1};
            // With a spinner the line is no longer kept in order; from here on only its size
            // matters.
            line_.push_back({a, b});
        } else if (line_.empty()) {
            line_.push_back({a, b});
        } else if (direction == Direction::West) {
            // Turns the tile so that its right half touches the line. If the line begins with 3,
            // "35" is laid as 5-3 and the new left end is 5.
            if (b != line_.front()[0])
                std::swap(a, b);
            Expect(b == line_.front()[0], "joined to another suit");
            line_.insert(line_.begin(), {a, b});
        } else {
            if (a != line_.back()[1])
                std::swap(a, b);
            Expect(a == line_.back()[1], "joined to another suit");
            line_.push_back({a, b});
        }
        // Only the first double of a round in all_fives becomes the spinner; later ones are
        // ordinary tiles of an arm.
        if (IsAllFives() && spinner_ < 0 && a == b) {
            spinner_ = a;
            arms_ = {};
            // What lay on the table before now hangs on the side from which the double was joined.
            if (line_.size() > 1) {
                const bool atEast = direction != Direction::West;
                const auto& far = atEast ? line_.front() : line_.back();
                // With 2-4, 4-5 and then 5-5 joined in the east, the west arm ends in 2 and has
                // length 2. It cannot end in a double, since an earlier one would be the spinner
                // already.
                arms_[atEast ? 1 : 0] = {atEast ? far[0] : far[1], false, static_cast<int>(line_.size()) - 1};
            }
        }
        if (IsAllFives()) {
            // The score sent with the first tile is not compared, but its count still earns points
            // below: 5-5 brings 10.
            Expect(play.move.score == Count() || line_.size() == 1, "counted the open ends wrongly");
            if (Count() > 0 && Count() % 5 == 0)
                scores_[teams_.Get(play.playerId)] += Count();
        }
    }

    void EndRound(const Domain::Domino::RoundEndData& data)
    {
        std::map<QString, int> pips;
        QString out;
        for (const auto& [player, tiles] : data.playerTiles) {
            // The order of the tiles does not matter, only that they are the same.
            Expect(std::set<QString>(tiles.begin(), tiles.end()) == hands_[player],
                   "another hand at the end than held");
            for (const QString& tile : tiles)
                pips[teams_.Get(player)] += tile[0].digitValue() + tile[1].digitValue();
            if (tiles.empty())
                out = teams_.Get(player);
        }
        const QString one = QStringLiteral("team1");
        const QString two = QStringLiteral("team2");
        // The team of a player with no tiles left wins. If nobody is out, the lower sum of pips
        // wins, and equal sums leave the winner empty and the scores as they are.
        QString winner = out;
        if (out.isEmpty() && pips[one] != pips[two])
            winner = pips[one] < pips[two] ? one : two;
        Expect(data.roundEndScore.winnerTeamId == winner, "the wrong team won the round");
        if (!winner.isEmpty()) {
            int won = pips[winner == one ? two : one];
            // Rounds to the nearest five: 12 gives 14 / 5 * 5 = 10, and 13 gives 15.
            if (IsAllFives())
                won = (won + 2) / 5 * 5;
            scores_[winner] += won;
        }
        // These totals include what was earned during play in all_fives, so a miscounted play
        // shows up here too.
        for (const auto& [team, total] : data.roundEndScore.totalScore)
            Expect(total == scores_[team], "a wrong total");
    }

    const Domain::GameSetup::Table::GameInfo info_;
    QString firstSeat_;
    Base::OrderedMap<QString, QString> teams_;
    std::map<QString, int> lastMessage_;
    // Filled from each seat's own messages and emptied by the plays that all are told of.
    std::map<QString, std::set<QString>> hands_;
    std::set<QString> seen_;
    std::vector<std::array<int, 2>> line_;
    int spinner_ = -1;
    // In the order east, west, north, south, on which both Play and OpenEnds rely.
    std::array<Chain, 4> arms_{};
    std::map<QString, int> scores_;
};

}  // namespace Norvane::Games::Tessellar
