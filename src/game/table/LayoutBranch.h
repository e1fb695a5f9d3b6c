#pragma once

#include "game/scene/Motion.h"
#include "game/table/Joint.h"
#include "game/table/TilesPool.h"
#include "ui/audio/AudioService.h"

namespace Norvane::Games::Tessellar {

/// One arm of the line of play, from the lead outwards, and how it bends to stay on the screen: a snake in "draw" and
/// "block", a pinwheel in "all_fives" that widens as it grows. All places follow from the list of tiles alone.
class LayoutBranch : public Node {
public:
    LayoutBranch(Node* layout, Direction direction, bool isAllFives, float tilePositionOffset,
                 std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio);

    /// The lead; the joints stay.
    void SetInitialTile(Tile* lead);
    void AddTile(Tile* tile);

    /// The joints change hands when a spinner takes the lead; nothing moves.
    std::vector<Joint> TakeJoints() { return std::exchange(joints_, {}); }
    void SetJoints(std::vector<Joint> joints);
    void UpdateJointTiles();

    std::size_t JointCount() const { return joints_.size(); }
    /// The suit a tile must have to be played here; null before there is a lead.
    QChar OpenEndSuit() const { return openEndSuit_; }
    std::vector<QString> GetTileIds() const;
    bool ContainsTile(const QString& tileId) const;
    const std::vector<Joint>& GetJoints() const { return joints_; }
    /// The tile at the open end: the lead when there is no other.
    Tile* GetLastJointTile() const { return joints_.empty() ? firstTile_ : joints_.back().tile; }

    /// Where the tile would head if it were played here.
    Direction GetNextJointDirection(const Tile& tile) const;
    /// And where it would lie, in the branch.
    QVector3D PlaceOfNext(Tile& tile) const;

    /// "all_fives": widens the arm when it has come full circle.
    Base::Sequence UpdateBranchForAllFive(bool instant);
    Base::Sequence AnimateJointsForAllFive(bool instant);

    void ShowAvailableEffect();
    void HideAvailableEffect();

    /// Gives its tiles back.
    void Reset(TilesPool& pool);

private:
    static double GetTileWeight(const Tile& tile) { return tile.IsDouble() ? 0.5 : 1; }
    QChar SuitOf(const Tile& lead) const { return lead.id[direction_ == Direction::East ? 1 : 0]; }
    double StartingSegmentWeight() const { return isAllFives_ ? 2.5 : 2; }
    void UpdateOpenEnd();
    void UpdateJointsDirection();
    /// Gives every joint its heading, and says how many straight pieces that makes.
    int Bend(std::vector<Joint>& joints) const;

    Direction direction_;
    bool isAllFives_;
    float tilePositionOffset_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;

    Tile* firstTile_ = nullptr;
    QChar initialSuit_;
    QChar openEndSuit_;
    std::vector<Joint> joints_;

    double segmentWeight_;  ///< how long a straight piece may be, in tiles
    int segments_ = 0;
};

}  // namespace Norvane::Games::Tessellar
