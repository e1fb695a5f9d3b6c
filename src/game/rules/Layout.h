#pragma once

#include "domain/domino/GameMessages.h"
#include "game/rules/Tile.h"

#include <optional>

namespace Norvane::Games::Tessellar::Vantrel {

using Domain::Domino::Direction;
using Domain::Domino::Move;
using Domain::Domino::PlayableTile;

constexpr int noSuit = -1;

/// A placed tile: which of its suits joins, and which is open.
struct Joint {
    Tile tile;
    int joinedSuit = noSuit;
    int openSuit = noSuit;

    Joint(Tile theTile, int joined)
        : tile(theTile), joinedSuit(joined), openSuit(theTile.first == joined ? theTile.second : theTile.first)
    {
    }
};

/// One arm of play, from the lead outwards.
class LayoutBranch {
public:
    explicit LayoutBranch(Direction theDirection) : direction(theDirection) {}

    bool IsEmpty() const { return joints_.empty(); }
    /// What a tile must show to be added; none while the arm is closed.
    int OpenEndSuit() const { return joints_.empty() ? initialSuit_ : joints_.back().openSuit; }
    int InitialSuit() const { return initialSuit_; }
    const std::vector<Joint>& Joints() const { return joints_; }

    void SetInitialSuit(int suit) { initialSuit_ = suit; }
    void AddTile(Tile tile) { joints_.emplace_back(tile, OpenEndSuit()); }
    void RemoveLastTile() { joints_.pop_back(); }
    /// Joins these tiles anew, in this order.
    void SetTiles(const std::vector<Tile>& tiles);

    Direction direction;

private:
    int initialSuit_ = noSuit;
    std::vector<Joint> joints_;
};

/// The line of play: a lead and up to four arms. In "all_fives" the lead becomes the spinner with the first double.
class Layout {
public:
    Layout() : Layout(false) {}
    explicit Layout(bool hasSpinner);
    Layout(bool hasSpinner, std::optional<Tile> lead, std::vector<LayoutBranch> branches)
        : hasSpinner_(hasSpinner), lead_(lead), branches_(std::move(branches))
    {
    }

    const std::optional<Tile>& Lead() const { return lead_; }
    const std::vector<LayoutBranch>& Branches() const { return branches_; }
    bool IsEmpty() const;

    bool HasMove(Tile tile) const;
    /// Where the tile can go: first the arms that hold tiles, then the empty ones.
    std::vector<Move> GetMovesForTile(Tile tile) const;
    void PlaceTile(Tile tile, Direction direction);
    /// The sum of the open ends, as "all_fives" counts it.
    int GetAllFivesScore() const { return Count(nullptr, {}); }

    /// For trials: puts a tile at an arm's end as it is, and takes it off again.
    void Append(Tile tile, Direction direction) { Branch(direction).AddTile(tile); }
    void RemoveLast(Direction direction) { Branch(direction).RemoveLastTile(); }

private:
    template <class Visit>
    void ForEachPlace(Tile tile, Visit visit) const;
    LayoutBranch& Branch(Direction direction);
    int EmptyBranches() const;
    void SetLead(Tile tile, Direction direction);
    /// The count as it would be with one more tile at the end of an arm.
    int Count(const LayoutBranch* extended, Tile tile) const;

    bool hasSpinner_;
    std::optional<Tile> lead_;
    std::vector<LayoutBranch> branches_;
};

}  // namespace Norvane::Games::Tessellar::Vantrel
