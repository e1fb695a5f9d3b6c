/*
 * Keeps the pile of tiles and slides it in and out of view. tiles_ says what belongs to the pile,
 * container_ carries the laid-out rows and widgetPoint_ marks the count, into which added tiles
 * fly. AddTile and RemoveTile keep tilesLeft in step with tiles_, and ShowOrHideBoneyard decides
 * on state and sound before Slide moves the container. Tiles are borrowed: Reset hands those still
 * here back to the pool.
 */
#include "game/table/Boneyard.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr float tileScale = 0.88f;
constexpr float columnDistance = 1.38f;
constexpr float rowDistance = 2.62f;
constexpr std::size_t columns = 7;
constexpr double slideSeconds = 0.4;
constexpr double intoWidgetSeconds = 0.3;
constexpr float offScreen = 12;

constexpr double aboveBottom = 1008;  // canvas units to the middle of the upper row

}  // namespace

// The nodes take their canvas from cameras_, since the parameter has been moved from by then.
// cameras_ must therefore stay declared before them in the class.
Boneyard::Boneyard(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
                   std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
                   std::shared_ptr<Base::Random> random)
    : cameras_(std::move(cameras)),
      pool_(std::move(pool)),
      motion_(std::move(motion)),
      audio_(std::move(audio)),
      random_(std::move(random)),
      container_(&cameras_->higher3DCanvas),
      widgetPoint_(&cameras_->higher3DCanvas)
{
    container_.visible = false;
    PlaceOnCanvas();
}

void Boneyard::PlaceOnCanvas()
{
    const QSizeF canvas = cameras_->canvasSize;
    const QVector3D open = cameras_->OnCanvas({canvas.width() / 2, canvas.height() - aboveBottom});
    // A closed pile is parked 12 units to the side, where a later slide begins.
    container_.position = open + QVector3D(isOpen() ? 0 : offScreen, 0, 0);
    widgetPoint_.position = cameras_->OnCanvas({canvas.width() - 70, canvas.height() - 480});
}

void Boneyard::ArrangeTiles()
{
    for (std::size_t i = 0; i < tiles_.size(); ++i) {
        Tile& tile = *tiles_[i];
        // Everything past the first seven goes into the second row, which grows to the right.
        // Index 9 is row 1, column 2, so x = 1.38 * (2 - 3) = -1.38 and z = -2.62; index 14 is
        // column 7 at x = 5.52.
        const std::size_t row = std::min<std::size_t>(i / columns, 1);
        const float column = static_cast<float>(i - row * columns);
        tile.position = {columnDistance * (column - (columns - 1) / 2.0f), 0, -rowDistance * static_cast<float>(row)};
        tile.rotation = FaceDown();
        tile.scale = tileScale;
    }
    SetTilesLeft(static_cast<int>(tiles_.size()));
}

// Puts the tile into the container and lays out the whole pile anew, which also restores the full
// tile scale after a flight has shrunk it.
void Boneyard::Join(Tile* tile)
{
    tile->SetParent(&container_);
    tile->plane = Tile::Plane::Higher3D;
    tile->tag = Tile::Tag::BoneyardTile;
    ArrangeTiles();
}

Base::Sequence Boneyard::AddTile(Tile* tile, bool skipAnimation)
{
    motion_->Kill(*tile);
    Base::Sequence sequence = motion_->NewSequence(*tile);
    tile->castsShadow = false;
    // It belongs to the pile from now on, so that it cannot get lost on its way there.
    tiles_.push_back(tile);
    if (skipAnimation) {
        Join(tile);
        // Nothing is left to play, but the caller gets a sequence in either case.
        return sequence;
    }
    // Counted at take-off; Join follows only when the flight ends.
    SetTilesLeft(static_cast<int>(tiles_.size()));
    tile->JoinParent(&widgetPoint_);
    // Moving, shrinking and turning all start at 0 and run together; the callback comes when they
    // are over.
    sequence.Insert(0, motion_->Move(*tile, {}, intoWidgetSeconds));
    sequence.Insert(0, motion_->Scale(*tile, 0.05f, intoWidgetSeconds));
    sequence.Insert(0, motion_->Turn(*tile, FaceDown(), intoWidgetSeconds));
    sequence.InsertCallback(intoWidgetSeconds, [this, tile] { Join(tile); });
    return sequence;
}

// The other tiles stay where they are and leave a gap, which the next Join closes.
void Boneyard::RemoveTile(Tile* tile)
{
    tile->tag = Tile::Tag::Untagged;
    tiles_.erase(std::remove(tiles_.begin(), tiles_.end(), tile), tiles_.end());
    SetTilesLeft(static_cast<int>(tiles_.size()));
}

// Null when the pile is empty. The tile returned no longer belongs to the pile, so Reset will not
// give it back.
Tile* Boneyard::DrawRandomTile()
{
    if (tiles_.empty())
        return nullptr;
    Tile* tile = tiles_[static_cast<std::size_t>(random_->Next(std::max(1, static_cast<int>(tiles_.size()) - 1)))];
    // The tile may still be flying in from AddTile.
    motion_->Kill(*tile);
    RemoveTile(tile);
    return tile;
}

void Boneyard::SetEnableTiles(bool enable)
{
    for (Tile* tile : tiles_)
        tile->collides = enable;
}

void Boneyard::ShowOrHideBoneyard(bool show, bool enableTiles, bool skipAnimation)
{
    if (!canBeShown)
        return;
    // Set before the check for an unchanged state, so a call on an open pile can still switch
    // drawing and touch on or off.
    canDraw = show;
    SetEnableTiles(enableTiles);
    if (show == isOpen())
        return;
    // Must come before Slide, because its instant branch places the container by isOpen().
    SetIsOpen(show);
    if (!skipAnimation)
        audio_->PlayEffect(show ? QStringLiteral("boneyard_openning") : QStringLiteral("boneyard_closing"));
    Slide(show, skipAnimation);
}

void Boneyard::Slide(bool show, bool instant)
{
    // Ends an earlier slide, whose completion would otherwise set the visibility for the opposite
    // direction.
    motion_->Kill(container_);
    if (instant) {
        container_.visible = show;
        PlaceOnCanvas();
        return;
    }
    const QSizeF canvas = cameras_->canvasSize;
    const QVector3D open = cameras_->OnCanvas({canvas.width() / 2, canvas.height() - aboveBottom});
    // Visible during the whole slide, also when closing; the completion hides it afterwards.
    container_.visible = true;
    motion_->Move(container_, open + QVector3D(show ? 0 : offScreen, 0, 0), slideSeconds).OnComplete([this, show] {
        container_.visible = show;
    });
}

void Boneyard::Reset()
{
    // Closes at once and without sound, while the tiles are still here to have their collision
    // switched off.
    if (isOpen())
        ShowOrHideBoneyard(false, false, true);
    canDraw = false;
    // tiles_ is emptied before the first tile goes back, so the pile holds no pointer to a tile
    // that the pool has again.
    for (Tile* tile : std::exchange(tiles_, {}))
        pool_->ReturnTile(tile);
    SetTilesLeft(0);
}

}  // namespace Norvane::Games::Tessellar

#include "moc_Boneyard.cpp"
