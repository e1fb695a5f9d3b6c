#pragma once

#include "base/exceptions/Exception.h"
#include "game/scene/CameraStackSystem.h"
#include "game/table/LayoutBranch.h"

namespace Norvane::Games::Tessellar {

using Domain::Domino::LayoutState;

class InvalidDirectionException : public Base::Exception {
public:
    using Exception::Exception;
};

/// The board: the lead, an arm of tiles for each open direction, and a camera that keeps the whole line between the
/// players. It judges nothing; the server's move says where a tile goes.
class Layout : public Node, public Base::Owner {
public:
    Layout(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
           std::shared_ptr<UI::Audio::AudioService> audio);

    /// How far the camera stands off before the deal and after it.
    static constexpr float zoomoutCameraStartingPosition = 36;
    static constexpr float zoominCameraPosition = 27;
    /// From the deal to the play.
    Base::Sequence MoveCameraToTable(double seconds);
    void LookAtEmptyTable();

    void CreateBranches(const std::vector<Direction>& directions, bool isAllFives, bool soloGame);

    /// Fails with an InvalidDirectionException, and changes nothing, when the board has no such branch.
    void PlaceTile(Tile* tile, Direction direction, bool isLastTile);
    bool WouldBeSpinner(const Tile& tile) const;
    /// Where that tile would lie in the world if it were played there. The board must have that branch.
    QVector3D PlaceOfNext(Tile& tile, Direction direction) const;

    Tile* Lead() const { return lead_; }
    const LayoutState& CurrentState() const { return state_; }
    bool ContainsTile(const QString& tileId) const;
    LayoutBranch* Branch(Direction direction) const;
    const std::vector<std::pair<Direction, std::unique_ptr<LayoutBranch>>>& Branches() const { return branches_; }

    /// Lays the whole board at once. A state without a lead is an empty board.
    void UpdateToState(const LayoutState& state);
    void Reset();

    /// A new spinner: lays the tiles of all arms anew from where it stands.
    Base::Sequence AnimateJointsForSpinner(bool instant);

    /// "all_fives": widens arms that have come full circle.
    Base::Sequence UpdateLayout(bool instant);
    void PlayAllFivesScoreAnimation();

    /// Moves the view so that every tile lies between the borders.
    void UpdateCamerasPosition(bool instant);
    void StopCameraMove();
    /// Where the line of play may lie on the screen.
    QRectF Borders() const;
    /// How far the player's picture reaches in from the side, with the buttons that stand beside it.
    double playersCorner = 225;

    /// The place of the first tile, shown while it is being chosen.
    Tile leadPlaceholder;
    void ShowLeadPlaceholderEffect(bool selected, bool isTileDouble);
    void StopLeadPlaceholderEffect() { leadPlaceholder.visible = false; }

private:
    void SetLead(Tile* tile, std::optional<Direction> direction);
    /// A spinner after other tiles stands at the end of the line where it is played.
    QVector3D PlaceOfSpinner(Direction direction) const;
    void SetDoubleLead(Tile* tile, Direction direction);
    void MoveJoints(LayoutBranch& destination, LayoutBranch& source);
    void AddToBranch(LayoutBranch& branch, Direction direction, Tile* tile);
    std::vector<const Tile*> Tiles() const;
    /// The part of the table that the tiles take up, seen from above.
    QRectF Extent() const;
    /// How high the camera must stand for tiles that take up so much of the table to lie within the borders.
    static float ZoomThatShows(const QRectF& extent, const QRectF& borders);
    /// The room that a line of play has on a low screen when it leaves the player's corner free.
    QRectF BesideThePlayer(const QRectF& extent) const;
    /// Where the camera stands to see that point in the middle of the borders.
    QVector3D Over(const QPointF& centre, float zoom) const;

    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<TilesPool> pool_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::vector<std::pair<Direction, std::unique_ptr<LayoutBranch>>> branches_;
    Tile* lead_ = nullptr;
    LayoutState state_;
    bool isAllFives_ = false;
    bool soloGame_ = true;
};

}  // namespace Norvane::Games::Tessellar
