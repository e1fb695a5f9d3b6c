/*
 * Keeps the tiles of one arm as a list of joints and works out the suit at its open end, the
 * heading of each joint and its place. The first tile must be set before others are added, since
 * the first joint takes its suit and predecessor from it. Bend walks the list from the lead
 * outwards and turns where a straight piece grows too heavy; both the placing of joints and the
 * preview in PlaceOfNext rest on it. In "all_fives" the permitted weight follows the tile count,
 * and a change bends the whole list anew.
 */
#include "game/table/LayoutBranch.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double rearrangeSeconds = 0.2;
constexpr double delayBetweenTiles = 0.1;

bool IsVertical(Direction heading) { return heading == Direction::North || heading == Direction::South; }

/// Always to the left, so that the arms wind round the spinner in the same sense.
Direction NextDirectionForAllFives(Direction heading)
{
    switch (heading) {
    case Direction::West: return Direction::South;
    case Direction::North: return Direction::West;
    case Direction::East: return Direction::North;
    case Direction::South: return Direction::East;
    }
    return heading;
}

}  // namespace

// The starting segment weight depends on isAllFives_, so that field must stay declared before
// segmentWeight_.
LayoutBranch::LayoutBranch(Node* layout, Direction direction, bool isAllFives, float tilePositionOffset,
                           std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio)
    : Node(layout),
      direction_(direction),
      isAllFives_(isAllFives),
      tilePositionOffset_(tilePositionOffset),
      motion_(std::move(motion)),
      audio_(std::move(audio)),
      segmentWeight_(StartingSegmentWeight())
{
}

// The lead must not be null. The open end falls back to the lead's own suit even when joints
// exist, so with joints present SetJoints or UpdateJointTiles has to follow.
void LayoutBranch::SetInitialTile(Tile* lead)
{
    firstTile_ = lead;
    initialSuit_ = openEndSuit_ = SuitOf(*lead);
}

void LayoutBranch::UpdateOpenEnd() { openEndSuit_ = joints_.empty() ? initialSuit_ : joints_.back().OpenEnd(); }

void LayoutBranch::AddTile(Tile* tile)
{
    tile->JoinParent(this);
    Joint joint;
    joint.tile = tile;
    // The predecessor and the joined suit are read while the list still ends at the old joint;
    // after the push the tile would count as its own predecessor.
    joint.previousTile = GetLastJointTile();
    joint.joinedSuit = openEndSuit_;
    joint.UpdateFace();
    // A lead that is no double is also the first joint of its own branch; the end stays open as it was.
    if (joint.previousTile != tile)
        openEndSuit_ = joint.OpenEnd();
    joints_.push_back(joint);
    UpdateJointsDirection();
}

// Suits, predecessors and headings stay as the joints bring them; UpdateJointTiles derives them
// anew for this arm.
void LayoutBranch::SetJoints(std::vector<Joint> joints)
{
    joints_ = std::move(joints);
    for (const Joint& joint : joints_)
        joint.tile->JoinParent(this);
    UpdateOpenEnd();
}

// Runs from the lead outwards, because each joint takes its suit from the open end of the one
// before, which must be up to date by then. The headings are only reset to the arm's direction;
// the bends come back with the next UpdateJointsDirection.
void LayoutBranch::UpdateJointTiles()
{
    for (std::size_t i = 0; i < joints_.size(); ++i) {
        Joint& joint = joints_[i];
        joint.joinedSuit = i ? joints_[i - 1].OpenEnd() : initialSuit_;
        joint.previousTile = i ? joints_[i - 1].tile : firstTile_;
        joint.direction = joint.previousDirection = direction_;
        joint.UpdateFace();
    }
    UpdateOpenEnd();
}

std::vector<QString> LayoutBranch::GetTileIds() const
{
    std::vector<QString> ids;
    for (const Joint& joint : joints_)
        ids.push_back(joint.tile->id);
    return ids;
}

bool LayoutBranch::ContainsTile(const QString& tileId) const
{
    return std::any_of(joints_.begin(), joints_.end(), [&](const Joint& joint) { return joint.tile->id == tileId; });
}

// Depends on nothing but the tiles, the arm's direction and the segment weight, so the same list
// bends the same way each time. An empty list still counts as one piece.
int LayoutBranch::Bend(std::vector<Joint>& joints) const
{
    Direction heading = direction_;
    Direction lastSide = direction_;
    // A snake runs in rows joined by steps. Leaving a row, it remembers that row's side and steps
    // south for an east arm, otherwise north; leaving the step, it takes the opposite side. An
    // east arm thus goes east, south, west, south, east.
    const auto nextForDrawBlock = [&] {
        if (IsVertical(heading))
            return lastSide == Direction::West ? Direction::East : Direction::West;
        lastSide = heading;
        return direction_ == Direction::East ? Direction::South : Direction::North;
    };
    int segment = 1;
    int tilesInSegment = 0;
    double weight = 0;
    for (std::size_t i = 0; i < joints.size(); ++i) {
        Joint& joint = joints[i];
        const double own = GetTileWeight(*joint.tile);
        ++tilesInSegment;
        // With tiles of weight 1 and a segment weight of 2, a snake's first row holds 2 tiles, a
        // step 1 and each later row 3, as a fourth would make 4 against 3.5. An "all_fives" arm at
        // 2.5 holds 2 tiles in each of its first two pieces and 1 in each later one.
        double limit;
        if (isAllFives_)
            limit = segment <= 2 ? segmentWeight_ : segmentWeight_ - 1.5;
        else
            limit = segment == 1 ? segmentWeight_ : segment % 2 == 0 ? segmentWeight_ - 1 : 2 * segmentWeight_ - 0.5;

        joint.isCorner = i > 0 && weight + own > limit && (!isAllFives_ || limit < tilesInSegment);
        if (joint.isCorner) {
            heading = isAllFives_ ? NextDirectionForAllFives(heading) : nextForDrawBlock();
            ++segment;
            tilesInSegment = 1;
            // A double that opens a step down lies flat in it and gives it no height: the next row would cut into it.
            weight = !isAllFives_ && joint.tile->IsDouble() && IsVertical(heading) ? 0 : own;
        } else {
            weight += own;
        }
        joint.previousDirection = i ? joints[i - 1].direction : heading;
        joint.direction = heading;
    }
    return segment;
}

void LayoutBranch::UpdateJointsDirection()
{
    segments_ = Bend(joints_);
    for (const Joint& joint : joints_)
        joint.Place(firstTile_, tilePositionOffset_);
}

// Bends a copy of the list with the tile at its end, so neither the arm nor the tile's present
// place is altered by the bending.
QVector3D LayoutBranch::PlaceOfNext(Tile& tile) const
{
    std::vector<Joint> joints = joints_;
    Joint& next = joints.emplace_back();
    next.tile = &tile;
    next.previousTile = GetLastJointTile();
    Bend(joints);
    return next.Position(firstTile_, tilePositionOffset_);
}

Direction LayoutBranch::GetNextJointDirection(const Tile& tile) const
{
    Direction heading = direction_;
    int segment = 1, tilesInSegment = 0;
    double weight = 0;
    // The one extra pass, after the last joint, weighs the given tile, so its heading is found
    // without adding it.
    for (std::size_t i = 0; i <= joints_.size(); ++i) {
        const double own = GetTileWeight(i < joints_.size() ? *joints_[i].tile : tile);
        ++tilesInSegment;
        weight += own;
        const double limit = segment == 1 ? segmentWeight_ + 1 : segmentWeight_;
        if (i > 0 && limit < tilesInSegment && weight >= limit) {
            heading = NextDirectionForAllFives(heading);
            ++segment;
            tilesInSegment = 1;
            weight = own;
        }
    }
    return heading;
}

Base::Sequence LayoutBranch::UpdateBranchForAllFive(bool instant)
{
    // At once: the fourth piece heads for the other arms.
    if (segments_ >= 4)
        return AnimateJointsForAllFive(instant);
    return motion_->NewSequence();
}

Base::Sequence LayoutBranch::AnimateJointsForAllFive(bool instant)
{
    struct Place {
        QVector3D position;
        QQuaternion rotation;
    };
    // The places are noted first because UpdateJointsDirection puts the tiles straight at their
    // new ones.
    std::vector<Place> before;
    for (const Joint& joint : joints_)
        before.push_back({joint.tile->position, joint.tile->rotation});

    // Six tiles of weight 1 at 2.5 make four pieces. Then (6 + 4) * 0.25 + 1 gives 3.5, so three
    // fit in a piece and the same six need only two.
    const double wider =
        std::clamp((static_cast<double>(joints_.size()) + 4) * 0.25 + 1, StartingSegmentWeight(), 100.0);
    if (wider != segmentWeight_) {
        audio_->PlayEffect(QStringLiteral("layout_break_all5s"));
        segmentWeight_ = wider;
    }
    UpdateJointsDirection();

    Base::Sequence sequence = motion_->NewSequence();
    double at = 0;
    // Each tile is set back to its old place and moved from there, 0.1 s after the one before:
    // three tiles finish at 0.4 s. When instant, the tiles stay at their new places and the
    // sequence is empty.
    for (std::size_t i = 0; i < joints_.size() && !instant; ++i) {
        Tile& tile = *joints_[i].tile;
        const Place after{tile.position, tile.rotation};
        tile.position = before[i].position;
        tile.rotation = before[i].rotation;
        sequence.Insert(at, motion_->Move(tile, after.position, rearrangeSeconds));
        sequence.Insert(at, motion_->Turn(tile, after.rotation, rearrangeSeconds));
        at += delayBetweenTiles;
    }
    return sequence;
}

void LayoutBranch::ShowAvailableEffect()
{
    if (Tile* tile = GetLastJointTile())
        tile->glow = Tile::Glow::Available;
}

// Acts on the tile that is at the end now, so it must run before another tile is added, or the
// former end keeps its glow.
void LayoutBranch::HideAvailableEffect()
{
    if (Tile* tile = GetLastJointTile())
        tile->glow = Tile::Glow::None;
}

// Only joints go back to the pool. A first tile that is not also a joint is merely forgotten here
// and remains the caller's to return.
void LayoutBranch::Reset(TilesPool& pool)
{
    for (const Joint& joint : TakeJoints())
        pool.ReturnTile(joint.tile);
    firstTile_ = nullptr;
    initialSuit_ = openEndSuit_ = {};
    segments_ = 0;
    segmentWeight_ = StartingSegmentWeight();
}

}  // namespace Norvane::Games::Tessellar
