/*
 * Keeps the line of tiles on the table and the camera that has to show it. CreateBranches sets up
 * the directions first; after that PlaceTile makes a tile the lead, the spinner or the next one of
 * a branch, and notes the ids in state_. UpdateToState builds a table from such a state by the
 * same path. For the camera, Extent measures the tiles, Borders picks the part of the canvas they
 * may fill, and the two together give a height and a sideways place.
 */
#include "game/table/Layout.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr float tilePositionOffset = 0.1f;
constexpr float heightOnTable = 0.15f;
constexpr double cameraMoveSeconds = 0.5;
constexpr double longestCameraMoveSeconds = 0.8;
constexpr double cameraLengthsPerSecond = 8;

constexpr double sideBordersSolo = 60;
constexpr double sideBordersPartners = 140;
constexpr double topBorder = 520;
constexpr double bottomBorder = 580;
constexpr double leastHeight = 240;
constexpr double lowCanvas = 1700;
constexpr double air = 15;           // beside the player's corner, which glows when it is his turn
constexpr double pilesCorner = 165;  // opposite the player's
constexpr double raisedTile = 450;   // from the bottom to the top of a tile that is held up over the hand

}  // namespace

Layout::Layout(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
               std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio)
    : cameras_(std::move(cameras)), pool_(std::move(pool)), motion_(std::move(motion)), audio_(std::move(audio))
{
    leadPlaceholder.SetParent(this);
    leadPlaceholder.position = {0, heightOnTable, 0};
    leadPlaceholder.visible = false;
}

void Layout::CreateBranches(const std::vector<Direction>& directions, bool isAllFives, bool soloGame)
{
    // Has to come before the clear: the tiles go back to the pool through the old branches.
    Reset();
    branches_.clear();
    isAllFives_ = isAllFives;
    soloGame_ = soloGame;
    for (Direction direction : directions)
        branches_.emplace_back(direction, std::make_unique<LayoutBranch>(this, direction, isAllFives,
                                                                         tilePositionOffset, motion_, audio_));
}

LayoutBranch* Layout::Branch(Direction direction) const
{
    for (const auto& [towards, branch] : branches_)
        if (towards == direction)
            return branch.get();
    return nullptr;
}

bool Layout::WouldBeSpinner(const Tile& tile) const
{
    // Once a double is the lead this stays false until Reset, so a round has at most one spinner.
    return isAllFives_ && tile.IsDouble() && (!lead_ || !lead_->IsDouble());
}

void Layout::PlaceTile(Tile* tile, Direction direction, bool isLastTile)
{
    LayoutBranch* branch = Branch(direction);
    if (!branch)
        throw InvalidDirectionException(QStringLiteral("Missing or invalid direction"));
    // A tween still running on the tile would go on moving it after it has been placed.
    motion_->Kill(*tile);
    tile->collides = false;
    tile->castsShadow = true;
    tile->tag = Tile::Tag::TableTile;
    tile->plane = Tile::Plane::Lower3D;
    StopLeadPlaceholderEffect();

    // The first double becomes the spinner, save as the tile that ends the round.
    if (!isLastTile && WouldBeSpinner(*tile)) {
        SetDoubleLead(tile, direction);
        return;
    }
    if (!lead_) {
        SetLead(tile, {});
        // In All Fives a plain lead also becomes the first joint of its branch, so that MoveJoints
        // can carry it along once a spinner takes over as lead.
        if (!isAllFives_ || isLastTile)
            return;
    }
    AddToBranch(*branch, direction, tile);
}

void Layout::AddToBranch(LayoutBranch& branch, Direction direction, Tile* tile)
{
    branch.AddTile(tile);
    state_.branches[direction] = branch.GetTileIds();
}

QVector3D Layout::PlaceOfSpinner(Direction direction) const
{
    const bool east = direction == Direction::East;
    const LayoutBranch* near = Branch(east ? Direction::East : Direction::West);
    const LayoutBranch* far = Branch(east ? Direction::West : Direction::East);
    // The spinner goes to the outer end of its side. If that side has no joints, the row ends with
    // the first joint of the other side, where a plain lead may stand.
    const Tile* reference = near->JointCount()  ? near->GetLastJointTile()
                            : far->JointCount() ? far->GetJoints().front().tile
                                                : lead_;
    const float distance = tilePositionOffset + (Tile::length + Tile::width) / 2;
    return reference->position + QVector3D(east ? distance : -distance, 0, 0);
}

QVector3D Layout::PlaceOfNext(Tile& tile, Direction direction) const
{
    if (!lead_)
        return leadPlaceholder.WorldPosition();
    return ToWorld(WouldBeSpinner(tile) ? PlaceOfSpinner(direction) : Branch(direction)->PlaceOfNext(tile));
}

void Layout::SetLead(Tile* tile, std::optional<Direction> direction)
{
    // Worked out before lead_ changes, since PlaceOfSpinner may measure from the old lead.
    const QVector3D at = lead_ && direction ? PlaceOfSpinner(*direction) : QVector3D(0, heightOnTable, 0);
    tile->JoinParent(this);
    tile->position = at;
    tile->rotation = Yaw(tile->IsDouble() ? 0 : 90);
    tile->scale = 1;
    lead_ = tile;
    state_.lead = tile->id;
    for (const auto& [towards, branch] : branches_)
        branch->SetInitialTile(tile);
}

void Layout::SetDoubleLead(Tile* tile, Direction direction)
{
    SetLead(tile, direction);
    LayoutBranch& east = *Branch(Direction::East);
    LayoutBranch& west = *Branch(Direction::West);
    if (direction == Direction::East)
        MoveJoints(west, east);
    else if (direction == Direction::West)
        MoveJoints(east, west);
    for (const auto& [towards, branch] : branches_) {
        branch->UpdateJointTiles();
        state_.branches[towards] = branch->GetTileIds();
    }
}

// Turns two branches into one that starts at the new spinner. Say east holds L, A and west holds B
// when a double comes to the east end: east reversed gives A, L, then B follows, so west runs A,
// L, B outwards and east is empty.
void Layout::MoveJoints(LayoutBranch& destination, LayoutBranch& source)
{
    std::vector<Joint> joints = source.TakeJoints();
    std::reverse(joints.begin(), joints.end());
    for (const Joint& joint : destination.TakeJoints())
        joints.push_back(joint);
    source.SetJoints({});
    destination.SetJoints(std::move(joints));
}

bool Layout::ContainsTile(const QString& tileId) const
{
    return (lead_ && lead_->id == tileId) || std::any_of(branches_.begin(), branches_.end(), [&](const auto& entry) {
               return entry.second->ContainsTile(tileId);
           });
}

Base::Sequence Layout::UpdateLayout(bool instant)
{
    Base::Sequence sequence = motion_->NewSequence();
    if (isAllFives_)
        for (const auto& [towards, branch] : branches_)
            sequence.Insert(0, branch->UpdateBranchForAllFive(instant));
    return sequence;
}

Base::Sequence Layout::AnimateJointsForSpinner(bool instant)
{
    Base::Sequence sequence = motion_->NewSequence();
    for (const auto& [towards, branch] : branches_)
        sequence.Insert(0, branch->AnimateJointsForAllFive(instant));
    return sequence;
}

void Layout::PlayAllFivesScoreAnimation()
{
    const auto shine = [this](Tile* tile) {
        motion_->Engine()
            .FromTo<float>([tile](float value) { tile->flash = value; }, 1, 0, 0.7)
            .SetTarget(tile)
            .BindTo(motion_->Life());
    };
    // The open ends shine, as they make the score. A plain lead that is a joint of its branch is
    // found there; the lead shines by itself only while all branches are empty.
    bool onlyLead = true;
    for (const auto& [towards, branch] : branches_) {
        if (branch->JointCount()) {
            shine(branch->GetLastJointTile());
            onlyLead = false;
        }
    }
    if (onlyLead && lead_)
        shine(lead_);
}

std::vector<const Tile*> Layout::Tiles() const
{
    std::vector<const Tile*> tiles;
    if (lead_)
        tiles.push_back(lead_);
    // A plain lead in All Fives is met again as a joint and must not be listed twice.
    for (const auto& [towards, branch] : branches_)
        for (const Joint& joint : branch->GetJoints())
            if (joint.tile != lead_)
                tiles.push_back(joint.tile);
    return tiles;
}

QRectF Layout::Extent() const
{
    // Table x becomes the rectangle's x and table z its y. The null rectangle at the start adds
    // nothing to a union, so an empty table gives zero size at the origin.
    QRectF extent;
    for (const Tile* tile : Tiles()) {
        const QVector3D along = tile->rotation.rotatedVector({0, 0, 1});
        const bool liesEastWest = std::abs(along.x()) > 0.5f;
        const QSizeF size = liesEastWest ? QSizeF(Tile::length, Tile::width) : QSizeF(Tile::width, Tile::length);
        extent |= QRectF(tile->position.x() - size.width() / 2, tile->position.z() - size.height() / 2, size.width(),
                         size.height());
    }
    return extent;
}

QRectF Layout::Borders() const
{
    const QSizeF canvas = cameras_->canvasSize;
    const double side = soloGame_ ? sideBordersSolo : sideBordersPartners;
    double top = topBorder;
    double bottom = canvas.height() - bottomBorder;
    // On a low screen the borders would cross.
    if (bottom - top < leastHeight) {
        // At a canvas height of 1300 they stand at 520 and 720, only 200 apart; they become 500
        // and 740, with the same middle.
        top = std::max(0.0, (top + bottom - leastHeight) / 2);
        bottom = top + leastHeight;
    }
    const QRectF across(QPointF(side, top), QPointF(canvas.width() - side, bottom));
    // The room beside the player ends where a raised tile begins. It is tried only if that is no
    // higher than the usual bottom border, which holds from a canvas height of 1080, and only
    // below 1700.
    if (canvas.height() >= lowCanvas || canvas.height() - raisedTile < bottom)
        return across;
    const QRectF extent = Extent();
    const QRectF upright = BesideThePlayer(extent);
    return ZoomThatShows(extent, upright) < ZoomThatShows(extent, across) ? upright : across;
}

QRectF Layout::BesideThePlayer(const QRectF& extent) const
{
    const QSizeF canvas = cameras_->canvasSize;
    const QRectF room(QPointF(playersCorner + air, topBorder),
                      QPointF(canvas.width() - pilesCorner, canvas.height() - raisedTile));
    // As near to the middle of the screen as it can lie.
    const double magnification = CameraStackSystem::focalLength / (ZoomThatShows(extent, room) - heightOnTable);
    // Cutting the room to the line's own width keeps the zoom but moves the centre that Over aims
    // at. The cap also keeps the lower bound of the clamp below from passing the upper one.
    const double width = std::min(room.width(), extent.width() * magnification);
    const double left = std::clamp((canvas.width() - width) / 2, room.left(), room.right() - width);
    return {left, room.top(), width, room.height()};
}

float Layout::ZoomThatShows(const QRectF& extent, const QRectF& borders)
{
    // Canvas units per table length, by the tighter side: a line of 10 by 4 in borders of 800 by
    // 600 allows 80 and 150, so 80 counts. Sizes below 1 count as 1, which spares an empty table a
    // division by zero.
    const double magnification =
        std::min(borders.width() / std::max(1.0, extent.width()), borders.height() / std::max(1.0, extent.height()));
    return std::max(static_cast<float>(CameraStackSystem::focalLength / magnification) + heightOnTable,
                    zoominCameraPosition);
}

QVector3D Layout::Over(const QPointF& centre, float zoom) const
{
    const double lengthPerUnit = (zoom - heightOnTable) / CameraStackSystem::focalLength;
    const QSizeF canvas = cameras_->canvasSize;
    // Canvas y runs down, table z up the screen. At a canvas height of 2000 the usual borders run
    // from 520 to 1420, their middle 30 units above the canvas's, so the camera goes south by as
    // much and the line appears higher.
    const QPointF offCentre = (Borders().center() - QPointF(canvas.width(), canvas.height()) / 2) * lengthPerUnit;
    return {static_cast<float>(centre.x() - offCentre.x()), 0, static_cast<float>(centre.y() + offCentre.y())};
}

void Layout::LookAtEmptyTable()
{
    cameras_->sidewaysCameraContainer.position = Over({}, zoominCameraPosition);
    cameras_->zoomoutCameraContainer.position = {0, zoominCameraPosition, 0};
}

Base::Sequence Layout::MoveCameraToTable(double seconds)
{
    Base::Sequence sequence = motion_->NewSequence();
    sequence.Insert(0, motion_->Move(cameras_->sidewaysCameraContainer, Over({}, zoominCameraPosition), seconds));
    sequence.Insert(0, motion_->Move(cameras_->zoomoutCameraContainer, {0, zoominCameraPosition, 0}, seconds));
    return sequence;
}

void Layout::UpdateCamerasPosition(bool instant)
{
    // Stopped first, because the height reached so far is the floor for the new one. After Reset,
    // LookAtEmptyTable or MoveCameraToTable has to set the height, or the starting one would be
    // that floor.
    StopCameraMove();
    const QRectF extent = Extent();
    // The camera never comes nearer while a round lasts: the line only grows.
    const float zoom = std::max(cameras_->zoomoutCameraContainer.position.y(), ZoomThatShows(extent, Borders()));
    const QVector3D side = Over(extent.center(), zoom);
    if (instant) {
        cameras_->sidewaysCameraContainer.position = side;
        cameras_->zoomoutCameraContainer.position = {0, zoom, 0};
        return;
    }
    // Aside and up in the same time, so that no tile leaves the screen on the way.
    const double distance = zoom - cameras_->zoomoutCameraContainer.position.y();
    // A rise of 6 takes 0.75 seconds; up to 4 it is 0.5, and from 6.4 on 0.8.
    const double seconds = std::clamp(distance / cameraLengthsPerSecond, cameraMoveSeconds, longestCameraMoveSeconds);
    motion_->Move(cameras_->sidewaysCameraContainer, side, seconds, QEasingCurve::InOutQuad);
    motion_->Move(cameras_->zoomoutCameraContainer, {0, zoom, 0}, seconds, QEasingCurve::InOutQuad);
}

void Layout::StopCameraMove()
{
    motion_->Kill(cameras_->sidewaysCameraContainer);
    motion_->Kill(cameras_->zoomoutCameraContainer);
}

void Layout::ShowLeadPlaceholderEffect(bool selected, bool isTileDouble)
{
    leadPlaceholder.rotation = Yaw(isTileDouble ? 0 : 90);
    leadPlaceholder.glow = selected ? Tile::Glow::Selected : Tile::Glow::Available;
    leadPlaceholder.visible = true;
}

void Layout::UpdateToState(const LayoutState& state)
{
    // Clears state_ as well, so the state passed in must be a separate object.
    Reset();
    LookAtEmptyTable();
    if (!GameDefs::IsTileId(state.lead))
        return;
    // The lead comes first: with a double there, no later double can become the spinner.
    PlaceTile(pool_->GetTileById(state.lead, this), Direction::East, false);
    // Each id goes on the end of its branch, so the ids must run from the lead outwards.
    for (const auto& [direction, ids] : state.branches)
        for (const QString& id : ids)
            // A lead that is no spinner stands in its own branch, too.
            if (Branch(direction) && GameDefs::IsTileId(id) && !ContainsTile(id))
                PlaceTile(pool_->GetTileById(id, this), direction, false);
    if (isAllFives_)
        for (const auto& [towards, branch] : branches_)
            branch->UpdateBranchForAllFive(true);
    UpdateCamerasPosition(true);
}

void Layout::Reset()
{
    // A running move would overwrite the camera positions set below.
    StopCameraMove();
    StopLeadPlaceholderEffect();
    state_ = {};
    cameras_->sidewaysCameraContainer.position = Over({}, zoomoutCameraStartingPosition);
    cameras_->zoomoutCameraContainer.position = {0, zoomoutCameraStartingPosition, 0};
    for (const auto& [towards, branch] : branches_)
        branch->Reset(*pool_);
    pool_->ReturnTile(lead_);
    // With no lead, the next double can become the spinner again. The branches themselves stay for
    // the next round.
    lead_ = nullptr;
}

}  // namespace Norvane::Games::Tessellar
