/*
 * Follows one finger from down to up and turns it into a drag or a tap. finger_ tells which finger
 * counts and selected_ which tile is picked up; the three flags tell whether the touch began on
 * that tile, has become a drag, or finds the tile raised by an earlier tap. Hover and
 * MoveAtTappedEnd choose among the tile's offered moves by distance on the canvas. Each touch
 * sequence ends in Choose, in ResetHand, or with the tile raised and waiting for the next tap.
 */
#include "game/table/ClientTilePlayController.h"

#include "game/table/Picking.h"

#include <cmath>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double endTouchDistance = 180;  // canvas units
constexpr double aboveFinger = 200;       // a lifted tile floats over it
constexpr double onItsPlace = 130;        // from where it would lie
constexpr Base::Milliseconds hold{100};

double Distance(const QPointF& a, const QPointF& b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

}  // namespace

ClientTilePlayController::ClientTilePlayController(Layout& layout, PlayerSeatManager& seats, GameUI& gameUI,
                                                   TilePlacement& placement, std::shared_ptr<CameraStackSystem> cameras,
                                                   std::shared_ptr<Motion> motion,
                                                   std::shared_ptr<UI::Audio::AudioService> audio)
    : layout_(layout),
      seats_(seats),
      gameUI_(gameUI),
      placement_(placement),
      cameras_(std::move(cameras)),
      motion_(std::move(motion)),
      audio_(std::move(audio))
{
}

// Null when the board has no branch in that direction, so callers have to check.
Tile* ClientTilePlayController::EndTile(const Move& move) const
{
    const LayoutBranch* branch = layout_.Branch(move.direction);
    return branch ? branch->GetLastJointTile() : nullptr;
}

void ClientTilePlayController::OnFingerDown(int finger, const QPointF& at)
{
    if (finger_ != noFinger)
        return;
    finger_ = finger;
    downAt_ = at;
    Tile* tile = TileUnderFinger(*cameras_, seats_.MyTiles().Tiles(), at);
    // A tile without moves counts as no tile, and the touch may then mean an open end that lies
    // beneath it.
    if (tile && (!tile->moves || tile->moves->empty()))
        tile = nullptr;
    // On its way back from where the finger has lifted it, it may lie over an open end.
    if (tile && tile == selected_ && isRaised_ && !seats_.MyTiles().IsOnHeldUpTile(*tile, at))
        tile = nullptr;
    isOnTile_ = tile != nullptr;
    if (!tile) {
        // Noted now, because OnFingerUp goes by the end that the finger came down on. Without a
        // selected tile there is no move to look for.
        downEnd_ = selected_ ? MoveAtTappedEnd(at) : std::nullopt;
        return;
    }
    // Touching the selected tile again keeps it selected: a drag may follow, while a mere tap puts
    // a raised tile back.
    if (tile == selected_)
        return;
    if (selected_)
        ResetHand();
    // ResetHand has cleared both, so they are set once more for the new tile.
    finger_ = finger;
    isOnTile_ = true;
    Select(tile);
    if (onTileTouched)
        onTileTouched();
}

// Needs a tile with moves, which OnFingerDown has checked. The running animations are stopped
// first, as they would pull against the finger.
void ClientTilePlayController::Select(Tile* tile)
{
    seats_.MyTiles().StopActiveTilesAnimation();
    motion_->Kill(*tile);
    selected_ = tile;
    tile->isSelected = tile->castsShadow = true;
    audio_->PlayEffect(QStringLiteral("tile_hand_pickup"));
    for (const Move& move : *tile->moves)
        if (LayoutBranch* branch = layout_.Branch(move.direction))
            branch->ShowAvailableEffect();
    if (!layout_.Lead())
        layout_.ShowLeadPlaceholderEffect(false, tile->IsDouble());
    ShowScores();
    // Repeated each frame, since the ends move on the canvas whenever the view does. ShowScores
    // reads selected_ unchecked, so Clear must end this before it drops the tile.
    scoresFollowing_ = motion_->GetClock().EachFrame([this](double) { ShowScores(); });
    // After 100 ms the resting tile rises above the finger. isDragging_ stays false, so letting go
    // is still a tap.
    holdTimer_ = motion_->GetClock().After(hold, [this] { Follow(downAt_); });
}

void ClientTilePlayController::ShowScores()
{
    QVariantList scores;
    // With fewer than four branches an empty list is sent, so no scores appear.
    if (layout_.Branches().size() == 4)
        for (const Move& move : *selected_->moves) {
            const QPointF at = placement_.PositionForScore(move, *selected_);
            scores.append(QVariantMap{{QStringLiteral("x"), at.x()},
                                      {QStringLiteral("y"), at.y()},
                                      {QStringLiteral("score"), move.score},
                                      {QStringLiteral("counts"), Scores(move.score)}});
        }
    gameUI_.SetBranchScores(scores);
}

void ClientTilePlayController::Follow(const QPointF& at)
{
    if (!selected_)
        return;
    motion_->Kill(*selected_);
    const float height = cameras_->higher3DCanvas.WorldPosition().y() + 1;
    const QVector3D world = cameras_->ToWorld(at - QPointF(0, aboveFinger), height);
    const QVector3D place = selected_->Parent()->ToLocal(world);
    // A dragged tile must stick to the finger, so it jumps there. When only held, it glides up in
    // 0.1 seconds.
    if (isDragging_)
        selected_->position = place;
    else
        motion_->Move(*selected_, place, 0.1);
    selected_->rotation = {};
}

void ClientTilePlayController::OnFingerMove(int finger, const QPointF& at)
{
    if (finger != finger_ || !selected_ || !isOnTile_)
        return;
    // Small trembling is passed over until the finger has left the range of a tap. From then on it
    // stays a drag, even if the finger returns.
    if (!isDragging_) {
        if (IsTap(downAt_, at))
            return;
        isDragging_ = true;
        // Otherwise the timer could still fire and pull the tile back to where the finger came
        // down.
        holdTimer_.Dispose();
    }
    Follow(at);
    Hover(at);
}

void ClientTilePlayController::Hover(const QPointF& at)
{
    hovered_.reset();
    const bool inside = cameras_->Dropzone().contains(at);
    const QPointF tileAt = at - QPointF(0, aboveFinger);
    // Outside, only a tile that lies where it fits is meant for the board, and not for its place in the hand.
    double best = inside ? 100000 : std::min(onItsPlace, Distance(at, downAt_));
    // Only a distance below the starting limit wins. Outside the drop zone, 90 units from where
    // the finger came down, the limit is 90: an end 100 away does not count, one 80 away does.
    // Once the finger is more than 130 away, the limit stays 130.
    for (const Move& move : *selected_->moves) {
        if (!layout_.Branch(move.direction))
            continue;
        // Some lead the finger to the end, others lay the tile that floats above it in its place.
        const QPointF place = cameras_->ToCanvas(layout_.PlaceOfNext(*selected_, move.direction));
        double distance = std::min(Distance(at, place), Distance(tileAt, place));
        if (const Tile* end = EndTile(move))
            distance = std::min(distance, Distance(at, cameras_->ToCanvas(end->SidePoint(move.direction))));
        if (distance < best) {
            best = distance;
            hovered_ = move;
        }
    }
    // Without a first tile there are no ends to light up, so the placeholder shows whether letting
    // go would play.
    if (!layout_.Lead()) {
        layout_.ShowLeadPlaceholderEffect(hovered_.has_value(), selected_->IsDouble());
        return;
    }
    // All ends are set back before the chosen one is lit. Two moves may share an end tile, and the
    // other order would put its light out again.
    for (const Move& move : *selected_->moves)
        if (Tile* end = EndTile(move))
            end->glow = Tile::Glow::Available;
    if (hovered_)
        EndTile(*hovered_)->glow = Tile::Glow::Selected;
}

// Needs a selected tile. Gives nothing when no end lies within 180 units.
std::optional<Move> ClientTilePlayController::MoveAtTappedEnd(const QPointF& at) const
{
    const auto distanceTo = [&](const Tile& tile) {
        double nearest = 100000;
        for (Direction side : {Direction::West, Direction::North, Direction::East, Direction::South})
            nearest = std::min(nearest, Distance(at, cameras_->ToCanvas(tile.SidePoint(side))));
        return nearest;
    };
    std::optional<Move> found;
    double best = endTouchDistance;
    for (const Move& move : *selected_->moves) {
        // Dividing by 1000 makes the side a mere tie-break. If the nearest side is 40 units away
        // and two moves join at sides 40 and 120 away, they get 40.04 and 40.12, and the first
        // wins.
        const Tile* end = layout_.Lead() ? EndTile(move) : &layout_.leadPlaceholder;
        // Two moves may join the same tile: the side of the tile decides.
        const double distance =
            !end ? 100000
                 : distanceTo(*end) +
                       (layout_.Lead() ? Distance(at, cameras_->ToCanvas(end->SidePoint(move.direction))) / 1000 : 0);
        if (distance < best) {  // a round's first tile lies the same in every direction: the first one counts
            best = distance;
            found = move;
        }
    }
    return found;
}

void ClientTilePlayController::OnFingerUp(int finger, const QPointF& at)
{
    if (finger != finger_)
        return;
    // Freed on every path, so that a raised tile can wait while the next touch is accepted.
    finger_ = noFinger;
    holdTimer_.Dispose();
    if (!selected_)
        return;
    if (isDragging_) {
        // The finger may have gone on since the last move event, so the end is sought again where
        // it leaves.
        Hover(at);
        hovered_ ? Choose(*hovered_) : ResetHand();
        return;
    }
    if (!isOnTile_) {
        // Where the finger came down counts: it trembles, and the view may move below it.
        if (downEnd_ && (IsTap(downAt_, at) || MoveAtTappedEnd(at) == downEnd_))
            Choose(*downEnd_);
        else
            ResetHand();
        return;
    }
    // A second tap on the raised tile puts it back.
    if (isRaised_) {
        ResetHand();
        return;
    }
    isRaised_ = true;
    seats_.MyTiles().OnSelectedTile(selected_->id);
}

void ClientTilePlayController::OnFingerCancelled(int finger)
{
    if (finger != finger_)
        return;
    ResetHand();
}

// The move comes by value, as the callers pass hovered_ or downEnd_, which Clear resets. Clear
// runs before the callback, so the receiver finds nothing selected any more.
void ClientTilePlayController::Choose(Move move)
{
    Tile* tile = selected_;
    Clear();
    onTilePlaced(tile, move);
}

void ClientTilePlayController::Clear()
{
    holdTimer_.Dispose();
    // Stopped before the scores are emptied and selected_ is dropped; another frame would show
    // them again and read a null tile.
    scoresFollowing_.Dispose();
    for (const auto& [towards, branch] : layout_.Branches())
        branch->HideAvailableEffect();
    layout_.StopLeadPlaceholderEffect();
    gameUI_.SetBranchScores({});
    if (selected_)
        selected_->isSelected = false;
    selected_ = nullptr;
    finger_ = noFinger;
    hovered_.reset();
    downEnd_.reset();
    isOnTile_ = isDragging_ = isRaised_ = false;
}

void ClientTilePlayController::ResetHand()
{
    // Remembered before Clear drops the tile. Without a selection the hand is left alone, so
    // calling this twice does no harm.
    const bool wasSelected = selected_ != nullptr;
    Clear();
    if (wasSelected) {
        seats_.MyTiles().OnDeselectedTile();
        seats_.MyTiles().PlayActiveTilesAnimation();
    }
}

}  // namespace Norvane::Games::Tessellar
