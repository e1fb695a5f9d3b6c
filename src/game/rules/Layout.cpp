/*
 * Keeps the line of play, finds where a tile fits and counts the open ends. The lead gives the
 * arms their initial suits, and each added tile joins the open end before it. HasMove and
 * GetMovesForTile share one walk over the arms, so they agree on what is playable. Count serves
 * both the real score and the score that an offered move would bring.
 */
#include "game/rules/Layout.h"

#include "game/rules/RulesExceptions.h"

#include <algorithm>

namespace Norvane::Games::Tessellar::Vantrel {

// Each AddTile works out its joint from the open end before it, so the initial suit must be set
// before this is called.
void LayoutBranch::SetTiles(const std::vector<Tile>& tiles)
{
    joints_.clear();
    for (const Tile tile : tiles)
        AddTile(tile);
}

Layout::Layout(bool hasSpinner) : hasSpinner_(hasSpinner)
{
    if (hasSpinner) {
        for (const Direction direction : {Direction::East, Direction::North, Direction::South, Direction::West})
            branches_.emplace_back(direction);
    } else {
        for (const Direction direction : {Direction::East, Direction::West})
            branches_.emplace_back(direction);
    }
}

LayoutBranch& Layout::Branch(Direction direction)
{
    for (LayoutBranch& branch : branches_) {
        if (branch.direction == direction)
            return branch;
    }
    throw MissingOrInvalidDirectionException();
}

bool Layout::IsEmpty() const
{
    return !lead_ && std::all_of(branches_.begin(), branches_.end(), [](const LayoutBranch& branch) {
        return branch.IsEmpty() || branch.direction == Direction::North || branch.direction == Direction::South;
    });
}

int Layout::EmptyBranches() const
{
    return static_cast<int>(
        std::count_if(branches_.begin(), branches_.end(), [](const LayoutBranch& branch) { return branch.IsEmpty(); }));
}

/// The arms that take the tile, in the order in which moves are offered; `visit` stops the walk by returning true.
template <class Visit>
void Layout::ForEachPlace(Tile tile, Visit visit) const
{
    for (const LayoutBranch& branch : branches_) {
        if (!branch.IsEmpty() && tile.IsOfSuit(branch.OpenEndSuit()) && visit(branch))
            return;
    }
    // With four arms, more than two empty ones mean that East or West is still free.
    const int empty = EmptyBranches();
    if (empty == 0)
        return;
    // North and South open only once both East and West hold a tile.
    const bool isFirstPair = empty > 2 || branches_.size() == 2;
    for (const Direction direction :
         isFirstPair ? std::array{Direction::East, Direction::West} : std::array{Direction::North, Direction::South}) {
        for (const LayoutBranch& branch : branches_) {
            // An arm without an initial suit is closed. That keeps North and South shut while the
            // lead is not a double, even when East and West are both filled.
            if (branch.direction == direction && branch.IsEmpty() && branch.OpenEndSuit() != noSuit &&
                tile.IsOfSuit(branch.OpenEndSuit()) && visit(branch))
                return;
        }
    }
}

bool Layout::HasMove(Tile tile) const
{
    if (IsEmpty())
        return true;
    bool found = false;
    ForEachPlace(tile, [&found](const LayoutBranch&) { return found = true; });
    return found;
}

std::vector<Move> Layout::GetMovesForTile(Tile tile) const
{
    if (IsEmpty())
        return {{tile.Id(), Direction::East, tile.Value()}};
    std::vector<Move> moves;
    ForEachPlace(tile, [&](const LayoutBranch& branch) {
        // An empty arm starts at the lead, so the move names the lead as the tile it joins;
        // otherwise it names the outermost tile of the arm.
        const Tile joined = branch.IsEmpty() ? *lead_ : branch.Joints().back().tile;
        moves.push_back({joined.Id(), branch.direction, Count(&branch, tile)});
        return false;
    });
    return moves;
}

int Layout::Count(const LayoutBranch* extended, Tile tile) const
{
    if (!lead_)
        return 0;
    // An empty arm that is about to be extended no longer counts as empty. The double lead counts
    // only while at most one arm is filled: with lead 55, 53 in the East and 52 tried in the West,
    // empty is 3 - 1 = 2, so the sum is just 3 + 2 = 5.
    const int empty = EmptyBranches() - (extended && extended->IsEmpty() ? 1 : 0);
    int sum = lead_->IsDouble() && empty >= 3 ? lead_->Value() : 0;
    for (const LayoutBranch& branch : branches_) {
        if (&branch == extended)
            sum += tile.IsDouble() ? tile.Value() : Joint(tile, branch.OpenEndSuit()).openSuit;
        else if (!branch.IsEmpty())
            sum += branch.Joints().back().tile.IsDouble() ? branch.Joints().back().tile.Value() : branch.OpenEndSuit();
        else if (!lead_->IsDouble() && branch.OpenEndSuit() != noSuit)
            sum += branch.OpenEndSuit();
    }
    return sum;
}

void Layout::PlaceTile(Tile tile, Direction direction)
{
    LayoutBranch& branch = Branch(direction);
    if (!lead_) {
        // In spinner mode a lead that is no double also becomes the first joint of its arm, so
        // that a later double can move it like any other tile.
        SetLead(tile, direction);
        if (hasSpinner_ && !tile.IsDouble())
            branch.AddTile(tile);
    } else if (hasSpinner_ && !lead_->IsDouble() && tile.IsDouble()) {
        // The first double takes over as lead and is not stored as a joint of any arm.
        SetLead(tile, direction);
    } else {
        branch.AddTile(tile);
    }
}

void Layout::SetLead(Tile tile, Direction direction)
{
    lead_ = tile;
    if (!tile.IsDouble()) {
        Branch(Direction::West).SetInitialSuit(tile.first);
        // For lead 64 without a spinner, West opens with 6 and East with 4. With a spinner both
        // start at 6: the arm that receives the tile then shows 4, and the other one still waits
        // for a 6.
        Branch(Direction::East).SetInitialSuit(hasSpinner_ ? tile.first : tile.second);
        return;
    }
    for (LayoutBranch& branch : branches_)
        branch.SetInitialSuit(tile.first);
    LayoutBranch& source = Branch(direction);
    // If the double goes to an arm that holds nothing, the other arm already starts with the
    // double's suit and can stay as it is.
    if (source.IsEmpty() || direction == Direction::North || direction == Direction::South)
        return;
    // The tiles between the old lead and the double now lie on the other side of the double.
    LayoutBranch& opposite = Branch(direction == Direction::East ? Direction::West : Direction::East);
    // The source arm is read backwards, since its outermost tile now lies next to the double. With
    // 64 in the East and 63 in the West, playing 44 in the East leaves that arm empty and gives
    // the West 64, then 63: joined at 4, open at 6, then open at 3.
    std::vector<Tile> tiles;
    for (auto joint = source.Joints().rbegin(); joint != source.Joints().rend(); ++joint)
        tiles.push_back(joint->tile);
    for (const Joint& joint : opposite.Joints())
        tiles.push_back(joint.tile);
    source.SetTiles({});
    opposite.SetTiles(tiles);
}

}  // namespace Norvane::Games::Tessellar::Vantrel
