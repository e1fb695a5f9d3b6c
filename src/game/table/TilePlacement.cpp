/*
 * Queues played tiles and puts them on the board one at a time, either at once or with an
 * animation. PlaceTile hands the task before to the new one, so a tile starts only when its
 * predecessor has ended or failed. A shown placement goes from an optional turn on the stage
 * through the flight to either a shake or a relayout of the arms. placing_ and relaying_ hold
 * these sequences for Reset to kill, and a coroutine compares its copy of course_ with the member
 * after a wait before it goes on.
 */
#include "game/table/TilePlacement.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr double flightSeconds = 0.25;
constexpr double toStageSeconds = 0.25;
constexpr double spinSeconds = 0.7;
constexpr double shakeSeconds = 0.08;
constexpr double restSeconds = 0.25;
constexpr float stageScale = 1.8f;
constexpr float scoreOffset = 2.4f;
constexpr float scoreOffsetOfDouble = 2;

}  // namespace

TilePlacement::TilePlacement(Layout& layout, GameUI& gameUI, std::shared_ptr<CameraStackSystem> cameras,
                             std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio)
    : layout_(layout),
      gameUI_(gameUI),
      cameras_(std::move(cameras)),
      motion_(std::move(motion)),
      audio_(std::move(audio))
{
}

// A score counts here only while the layout has exactly four branches; otherwise it is neither
// shown nor added.
bool TilePlacement::ScoresHere(const Move& move) const { return layout_.Branches().size() == 4 && Scores(move.score); }

QPointF TilePlacement::PositionForScore(const Move& move, const Tile& tile) const
{
    return cameras_->ToCanvas(PlaceForScore(move, tile));
}

// Has to be asked before the tile joins the board, as it starts from the branch's present end.
// Without such a branch or end tile the layout's own position is the answer.
QVector3D TilePlacement::PlaceForScore(const Move& move, const Tile& tile) const
{
    const LayoutBranch* branch = layout_.Branch(move.direction);
    const Tile* end = branch ? branch->GetLastJointTile() : nullptr;
    if (!end)
        return layout_.WorldPosition();
    const Direction heading = branch->GetNextJointDirection(tile);
    const bool vertical = heading == Direction::North || heading == Direction::South;
    // The offset is 2 beside a double and 2.4 elsewhere, but a double whose branch counts no
    // joints and heads north or south also gets 2.4. An end at x = 5 that heads west with 2.4
    // gives x = 2.6.
    const float d = end->IsDouble() && !(vertical && branch->JointCount() == 0) ? scoreOffsetOfDouble : scoreOffset;
    QVector3D at = end->WorldPosition();
    switch (heading) {
    case Direction::West: at -= QVector3D(d, 0, 0); break;
    case Direction::East: at += QVector3D(d, 0, 0); break;
    case Direction::North: at += QVector3D(0, 0, d); break;
    case Direction::South: at -= QVector3D(0, 0, d); break;
    }
    return at;
}

// The cameras are put at their goal only to project the place, then set back to where they were,
// so that the second call can move them there visibly.
QPointF TilePlacement::MoveViewWithTile(const QVector3D& place)
{
    const QVector3D side = cameras_->sidewaysCameraContainer.position;
    const QVector3D height = cameras_->zoomoutCameraContainer.position;
    layout_.UpdateCamerasPosition(true);
    const QPointF seenAt = cameras_->ToCanvas(place);
    cameras_->sidewaysCameraContainer.position = side;
    cameras_->zoomoutCameraContainer.position = height;
    layout_.UpdateCamerasPosition(false);
    return seenAt;
}

// The tile is put in its final place at once and then flown there from the pose saved here, so
// that pose must be read before PlaceTile changes it.
Base::Sequence TilePlacement::Flight(Tile* tile, const Move& move, bool myTeamPlaced, bool isLastTile)
{
    const QVector3D from = tile->WorldPosition();
    const QQuaternion turned = tile->WorldRotation();
    const float size = tile->WorldScale();
    tile->selectedMove = move;
    // This question, the snapshot of the board and the place for the score all concern the board
    // without the tile, so they come before layout_.PlaceTile.
    const bool isSpinner = !isLastTile && layout_.WouldBeSpinner(*tile);
    boardBefore_ = layout_.CurrentState();
    const QVector3D scorePlace = PlaceForScore(move, *tile);
    layout_.PlaceTile(tile, move.direction, isLastTile);
    // Those that hit the table shake the view first.
    const QPointF scoreAt = isSpinner || isLastTile ? cameras_->ToCanvas(scorePlace) : MoveViewWithTile(scorePlace);
    Base::Sequence flight = motion_->NewSequence();
    // Before the flight takes the spinner away again: the others find their places from its own.
    if (isSpinner)
        flight.Insert(0, layout_.AnimateJointsForSpinner(false));
    // Inserted at 0 like the spinner's joints, so the tile and the arms move together.
    flight.Insert(0, motion_->FlyFrom(*tile, from, turned, size, flightSeconds, QEasingCurve::InOutQuad));
    flight.AppendCallback([this, tile, scores = ScoresHere(move)] {
        audio_->PlayEffect(QStringLiteral("tile_layoutPlacing"));
        // The pressing into the table runs beside the sequence, not in it: a score that follows
        // does not wait for its 0.25 seconds.
        motion_->Engine()
            .FromTo<float>([tile](float pressed) { tile->settle = pressed; }, 1, 0, 0.25)
            .SetTarget(tile)
            .BindTo(motion_->Life());
        if (scores)
            layout_.PlayAllFivesScoreAnimation();
    });
    // Appended after the landing, so the points appear once the tile lies. The sequence, and with
    // it the wait in ShowPlacement, lasts until they have been shown.
    if (ScoresHere(move))
        flight.Append(gameUI_.PlayAllFivesScoreAnimation(myTeamPlaced, move.score, scoreAt));
    return flight;
}

Base::Sequence TilePlacement::ToStage(Tile* tile, bool isLastTile)
{
    // As in Flight, the old pose is saved first, because the lines below already give the tile its
    // pose on the stage.
    const QVector3D from = tile->WorldPosition();
    const QQuaternion turned = tile->WorldRotation();
    const float size = tile->WorldScale();
    tile->plane = Tile::Plane::Higher3D;
    tile->SetParent(&cameras_->higher3DCanvas);
    tile->position = cameras_->OnCanvas(layout_.Borders().center()) + QVector3D(0, 2, 0);
    tile->rotation = {};
    tile->scale = stageScale;
    Base::Sequence show = motion_->NewSequence();
    show.Append(motion_->FlyFrom(*tile, from, turned, size, toStageSeconds));
    // The view is dimmed for a spinner too, but its sound has already been played by
    // ShowPlacement; the sounds here belong to the last tile.
    show.AppendCallback([this, isLastTile] {
        gameUI_.SetIsDimmed(true);
        if (!isLastTile)
            return;
        audio_->PlayEffect(QStringLiteral("finalTile_glowShow"));
        audio_->PlayEffect(QStringLiteral("finalTile_spin"));
    });
    // Two half turns: a quaternion has no whole one.
    show.Append(motion_->Turn(*tile, Yaw(179.9f), spinSeconds / 2, QEasingCurve::InQuad));
    show.Append(motion_->Turn(*tile, Yaw(360), spinSeconds / 2, QEasingCurve::OutQuad));
    show.AppendCallback([this] { gameUI_.SetIsDimmed(false); });
    return show;
}

// Dips the camera by 1 and back in 0.16 seconds. The way back ends where the camera is when the
// sequence is built, so no other camera move may be running: ShowPlacement stops it beforehand,
// and Flight leaves the view alone for these tiles.
Base::Sequence TilePlacement::Shake()
{
    Node& camera = cameras_->sidewaysCameraContainer;
    const QVector3D at = camera.position;
    Base::Sequence shake = motion_->NewSequence();
    shake.Append(motion_->Move(camera, at - QVector3D(0, 1, 0), shakeSeconds));
    shake.Append(motion_->Move(camera, at, shakeSeconds));
    return shake;
}

Base::Task<> TilePlacement::PlaceTile(Tile* tile, const Move& move, bool myTeamPlaced, bool isLastTile, bool instant)
{
    // The task before moves into the new one, so the whole queue hangs on last_.
    last_ = PlaceAfter(std::move(last_), tile, move, myTeamPlaced, isLastTile, instant);
    return *last_;
}

// The move comes by value, because the coroutine can outlive the object that the caller passed by
// reference.
Base::Task<> TilePlacement::PlaceAfter(std::optional<Base::Task<>> previous, Tile* tile, Move move, bool myTeamPlaced,
                                       bool isLastTile, bool instant)
{
    const int course = course_;
    if (previous) {
        try {
            co_await *previous;
        } catch (const std::exception&) {
            // Its own caller hears of it.
        }
    }
    // A Reset during the wait has changed the number, and this tile is no longer wanted on the
    // board.
    if (course != course_)
        co_return;
    // Checked after the wait, against the board that the tile before has left, and before this
    // tile or the board is changed.
    if (!layout_.Branch(move.direction))
        throw InvalidDirectionException(QStringLiteral("Missing or invalid direction"));
    // The arms must lie still before another tile joins them.
    if (std::exchange(isRelaying_, false))
        relaying_.Complete(true);
    motion_->Kill(*tile);
    tile->SetActive(true);
    if (!instant) {
        co_await ShowPlacement(tile, move, myTeamPlaced, isLastTile);
        co_return;
    }
    // As in Flight, the spinner question and the snapshot come before the tile joins. The cameras
    // come last, once the arms have their new places.
    const bool isSpinner = !isLastTile && layout_.WouldBeSpinner(*tile);
    if (ScoresHere(move))
        gameUI_.AddScore(myTeamPlaced, move.score);
    tile->selectedMove = move;
    boardBefore_ = layout_.CurrentState();
    layout_.PlaceTile(tile, move.direction, isLastTile);
    if (isSpinner)
        layout_.AnimateJointsForSpinner(true);
    else
        layout_.UpdateLayout(true);
    layout_.UpdateCamerasPosition(true);
}

// Spinners and last tiles go to the stage, fly, hit and shake; other tiles only fly, and the arms
// are spread afterwards.
Base::Task<> TilePlacement::ShowPlacement(Tile* tile, Move move, bool myTeamPlaced, bool isLastTile)
{
    const int course = course_;
    const bool isSpinner = !isLastTile && layout_.WouldBeSpinner(*tile);
    if (isLastTile || isSpinner) {
        layout_.StopCameraMove();
        if (isSpinner) {
            audio_->PlayEffect(QStringLiteral("spinnerTile_spin"));
            gameUI_.ShowSpinnerText();
        }
        placing_ = ToStage(tile, isLastTile);
        co_await AsyncWaitForCompletion(placing_);
        // Reset can end the sequence while this waits; going on would put a forgotten tile on the
        // board.
        if (course != course_)
            co_return;
    }
    placing_ = Flight(tile, move, myTeamPlaced, isLastTile);
    co_await AsyncWaitForCompletion(placing_);
    if (course != course_)
        co_return;
    if (isLastTile || isSpinner) {
        audio_->PlayEffect(isLastTile ? QStringLiteral("finalTile_place") : QStringLiteral("spinnerTile_hit"));
        onImpact();
        // The shake and the rest take 0.41 seconds together. Only then does the view move to fit
        // the board, as Flight did not move it for these tiles.
        placing_ = Shake();
        placing_.AppendInterval(restSeconds);
        co_await AsyncWaitForCompletion(placing_);
        if (course != course_)
            co_return;
        layout_.UpdateCamerasPosition(false);
        co_return;
    }
    // Wider arms take their time; the next message need not wait for them.
    isRelaying_ = true;
    // Not awaited, so the task ends while the arms may still be moving. isRelaying_ tells
    // PlaceAfter to complete them before the next tile joins.
    relaying_ = layout_.UpdateLayout(false);
    // The duration is read before the callback is added. If nothing had to move it is 0, and the
    // camera move begun in Flight is enough.
    relaying_.AppendCallback([this, areWider = relaying_.Duration() > 0] {
        isRelaying_ = false;
        if (areWider)
            layout_.UpdateCamerasPosition(false);
    });
}

void TilePlacement::Reset()
{
    // Raised before the sequences are killed: a coroutine that wakes because of it finds, say, 4
    // where it had noted 3, and ends.
    ++course_;
    isRelaying_ = false;
    last_.reset();
    for (const Base::Sequence& running : {placing_, relaying_})
        if (running)
            running.Kill();
    // The callback that lifts the dimming may have been killed along with its sequence.
    gameUI_.SetIsDimmed(false);
}

}  // namespace Norvane::Games::Tessellar
