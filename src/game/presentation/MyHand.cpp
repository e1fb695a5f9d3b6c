/*
 * Lays out the local player's tiles, marks those that can be played and moves them. The tiles hang
 * under one container near the bottom of the canvas, and `PlaceOf` works out position and size
 * from a tile's index and the number held, so a change in the count shifts the whole row.
 * `EnableTiles` gives tiles their moves, and `Hop` reads these to choose which ones jump. Several
 * motions can act on one tile, so the code kills the running ones before it places a tile anew.
 */
#include "game/presentation/MyHand.h"

#include "game/table/Picking.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double fromBottom = 215;  // canvas units
constexpr float gapBetweenTiles = 0.05f;
constexpr float upperRow = 0.68f;  // of two: both stay below the buttons for talk and gifts
constexpr float lowerRow = -1.12f;
constexpr std::size_t tilesPerRow = 11;
constexpr std::size_t tilesAtFullSize = 7;

constexpr double arrangeSeconds = 0.1;
constexpr float hopHeight = 0.35f;
constexpr double hopSeconds = 0.2;
constexpr double delayBetweenHops = 0.07;
constexpr Base::Milliseconds pauseBetweenHops{3000};

constexpr float endRoundDistance = 0.7f;
constexpr float endRoundScale = 0.45f;
constexpr double endRoundFromBottom = 335;
constexpr double endRoundFromLowBottom = 110;  // on a low screen the round's score needs the room above
constexpr double lowCanvas = 1700;

// An id for each tile's hop lets `StopHops` end that motion alone and leave the tile's others
// running.
QString HopOf(const Tile& tile) { return QStringLiteral("activeTileId") + tile.id; }

}  // namespace

MyHand::MyHand(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
               std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio)
    : cameras_(std::move(cameras)),
      pool_(std::move(pool)),
      motion_(std::move(motion)),
      audio_(std::move(audio)),
      container_(&cameras_->higher3DCanvas)
{
    PlaceOnCanvas();
}

void MyHand::PlaceOnCanvas()
{
    const QSizeF canvas = cameras_->canvasSize;
    container_.position = cameras_->OnCanvas({canvas.width() / 2, canvas.height() - fromBottom});
}

MyHand::Place MyHand::PlaceOf(std::size_t index) const
{
    const std::size_t count = tiles_.size();
    // Up to 7 tiles keep full size. Eight shrink to 1 - 0.07 * 2 = 0.86, eleven to 0.65, and from
    // twelve on the lower limit of 0.59 holds.
    const float scale = count <= tilesAtFullSize
                            ? 1
                            : std::clamp(1 - 0.07f * static_cast<float>(count - tilesAtFullSize + 1), 0.59f, 1.0f);
    const bool inSecondRow = index >= tilesPerRow;
    // Of 14 tiles 11 lie in the upper row and 3 in the lower one. Index 12 is then place 1 of 3
    // and gets x = 0, the middle.
    const std::size_t inRow = inSecondRow ? count - tilesPerRow : std::min(count, tilesPerRow);
    const float place = static_cast<float>(inSecondRow ? index - tilesPerRow : index);
    const float step = gapBetweenTiles + scale * Tile::width;
    const float up = count <= tilesPerRow ? 0 : inSecondRow ? lowerRow : upperRow;
    return {{step * (place - static_cast<float>(inRow) / 2) + step / 2, 0, up}, scale};
}

void MyHand::ArrangeTiles(bool instant)
{
    for (std::size_t i = 0; i < tiles_.size(); ++i) {
        Tile& tile = *tiles_[i];
        const Place place = PlaceOf(i);
        // Also ends the endless sway of a tile that was held up. Killing leaves a tile as it
        // stands, so its rotation is reset by hand.
        motion_->Kill(tile);
        tile.rotation = {};
        tile.castsShadow = false;
        if (instant) {
            tile.position = place.position;
            tile.scale = place.scale;
        } else {
            motion_->Move(tile, place.position, arrangeSeconds);
            motion_->Scale(tile, place.scale, arrangeSeconds);
        }
    }
}

void MyHand::AddTile(Tile* tile, bool instant)
{
    motion_->Kill(*tile);
    tile->plane = Tile::Plane::Higher3D;
    // Bright, but not to be touched until `EnableTiles` allows it.
    tile->SetEnable(false, true);
    tile->tag = Tile::Tag::DraggableTile;
    tile->castsShadow = false;
    tile->SetParent(&container_);
    // Starts from the middle of the hand; unless `instant`, `ArrangeTiles` lets it slide from
    // there to its place.
    tile->position = {};
    tiles_.push_back(tile);
    ArrangeTiles(instant);
}

Tile* MyHand::Find(const QString& id) const
{
    const auto found = std::find_if(tiles_.begin(), tiles_.end(), [&](const Tile* tile) { return tile->id == id; });
    return found == tiles_.end() ? nullptr : *found;
}

Tile* MyHand::TakeOut(const QString& id)
{
    Tile* removed = Find(id);
    // For an unknown id `removed` is null and nothing is erased, as the list holds no nulls. The
    // rest of the hand is still darkened and its hops end.
    tiles_.erase(std::remove(tiles_.begin(), tiles_.end(), removed), tiles_.end());
    StopActiveTilesAnimation();
    for (Tile* tile : tiles_)
        tile->SetEnable(false, false);
    if (removed) {
        removed->tag = Tile::Tag::Untagged;
        removed->isSelected = false;
    }
    return removed;
}

Base::Task<Tile*> MyHand::RemoveTile(QString id, bool)
{
    // The local tiles are known by id, so the named one itself is taken and `removeLast` has no
    // part in it. Nothing is awaited here: the others may still be closing the gap when the caller
    // gets the tile.
    Tile* removed = TakeOut(id);
    ArrangeTiles(false);
    co_return removed;
}

Tile* MyHand::RemoveTileInstantly(const QString& id)
{
    Tile* removed = TakeOut(id);
    ArrangeTiles(true);
    return removed;
}

void MyHand::Clear()
{
    // Must come before the list is emptied, because `StopHops` finds the hops through `tiles_`.
    StopActiveTilesAnimation();
    for (Tile* tile : std::exchange(tiles_, {}))
        pool_->ReturnTile(tile);
}

void MyHand::SetTilesActive(bool visiblyActive, bool enableCollider)
{
    for (Tile* tile : tiles_)
        tile->SetEnable(enableCollider, visiblyActive);
}

void MyHand::EnableTiles(const std::vector<PlayableTile>& playableTiles, bool enableCollider)
{
    // Starts from a hand that is all dark, so a tile that the list leaves out cannot stay playable
    // from the last turn.
    SetTilesActive(false, false);
    for (const PlayableTile& playable : playableTiles) {
        Tile* tile = Find(playable.tileId);
        // Entries that name no tile of this hand, or that bring no moves, leave the tile dark.
        if (!tile || !GameDefs::IsTileId(tile->id) || playable.moves.empty())
            continue;
        tile->SetEnable(enableCollider, true);
        tile->moves = playable.moves;
    }
}

void MyHand::Show(bool instant)
{
    // Keeps the sound from playing again while the pad is up.
    if (isPadUp())
        return;
    audio_->PlayEffect(QStringLiteral("tiles_pad_show"));
    SetIsPadInstant(instant);
    SetIsPadUp(true);
}

void MyHand::Hide()
{
    SetIsPadInstant(false);
    SetIsPadUp(false);
}

void MyHand::PlayActiveTilesAnimation()
{
    hopTimer_ = motion_->GetClock().After(pauseBetweenHops, [this] { Hop(); });
}

void MyHand::StopHops()
{
    for (std::size_t i = 0; i < tiles_.size(); ++i)
        if (motion_->Engine().KillById(HopOf(*tiles_[i])) && !tiles_[i]->isSelected)
            tiles_[i]->position = PlaceOf(i).position;
}

void MyHand::StopActiveTilesAnimation()
{
    hopTimer_.Dispose();
    StopHops();
}

void MyHand::Hop()
{
    // Each hop starts from the tile's current position; a leftover one would make the row creep
    // upwards.
    StopHops();
    double delay = 0;
    for (Tile* tile : tiles_) {
        if (!tile->moves || tile->moves->empty() || tile->isSelected)
            continue;
        // Only the first tile of a round still has no delay, so the sound plays once however many
        // jump.
        if (delay == 0)
            audio_->PlayEffect(QStringLiteral("tile_inHand_jump"));
        // Six yoyo loops are three jumps up and down, 1.2 s in all, and end where they began. The
        // next tile follows 0.07 s later, which makes a wave.
        motion_->Move(*tile, tile->position + QVector3D(0, 0, hopHeight), hopSeconds)
            .SetLoops(6, Base::LoopType::Yoyo)
            .SetDelay(delay)
            .SetId(HopOf(*tile));
        delay += delayBetweenHops;
    }
    // `delay` is still 0 when no tile could hop; then the rounds end until
    // `PlayActiveTilesAnimation` is called again.
    if (delay > 0)
        hopTimer_ = motion_->GetClock().After(pauseBetweenHops, [this] { Hop(); });
}

/// From its place in the row: a finger that rested on it has lifted it already.
QVector3D MyHand::HeldUp(const Tile& tile) const
{
    // Expects a tile of this hand, since the place follows from its index.
    const auto index = std::find(tiles_.begin(), tiles_.end(), &tile) - tiles_.begin();
    return PlaceOf(static_cast<std::size_t>(index)).position + QVector3D(0, 0.5f, 0.9f);
}

bool MyHand::IsOnHeldUpTile(const Tile& tile, const QPointF& finger) const
{
    // The way on the canvas that the tile still has to rise. Taking it off the finger's position
    // tests the finger against the tile where it is now, as if it had already arrived.
    const QPointF stillToGo =
        cameras_->ToCanvas(container_.ToWorld(HeldUp(tile))) - cameras_->ToCanvas(tile.WorldPosition());
    return IsUnderFinger(*cameras_, tile, finger - stillToGo);
}

void MyHand::OnSelectedTile(const QString& tileId)
{
    Tile* selected = Find(tileId);
    if (!selected)
        return;
    Tile& tile = *selected;
    motion_->Kill(tile);
    motion_->Move(tile, HeldUp(tile), 0.2);
    // Leans to one side first, then sways between 2 and -2 without end. `ArrangeTiles` stops it
    // when the tile is put back.
    motion_->Turn(tile, Yaw(2), 0.35).OnComplete([this, &tile] {
        motion_->Turn(tile, Yaw(-2), 0.7, QEasingCurve::InOutSine).SetLoops(Base::endless, Base::LoopType::Yoyo);
    });
}

Base::Sequence MyHand::ArrangeTilesForRoundEnd(const std::vector<QString>&, bool skipAnimation)
{
    Base::Sequence sequence = motion_->NewSequence();
    // Before the tiles are moved, as stopping the hops can set positions back to the row.
    StopActiveTilesAnimation();
    SetTilesActive(true, false);
    audio_->PlayEffect(QStringLiteral("roundEnd_tileArrangeStart"));
    const QSizeF canvas = cameras_->canvasSize;
    const double up = canvas.height() < lowCanvas ? endRoundFromLowBottom : endRoundFromBottom;
    // Tile positions are relative to the container, so its own position is taken off.
    const QVector3D middle = cameras_->OnCanvas({canvas.width() / 2, canvas.height() - up}) - container_.position;
    for (std::size_t i = 0; i < tiles_.size(); ++i) {
        Tile& tile = *tiles_[i];
        motion_->Kill(tile);
        tile.rotation = {};
        // Centres the row: four tiles lie at -1.05, -0.35, 0.35 and 1.05.
        const float x = endRoundDistance * (static_cast<float>(i) - static_cast<float>(tiles_.size()) / 2 + 0.5f);
        const QVector3D place = middle + QVector3D(x, 0, 0);
        // The tiles are placed at once, and the sequence returned stays empty.
        if (skipAnimation) {
            tile.position = place;
            tile.scale = endRoundScale;
            continue;
        }
        Base::Tween move = motion_->Move(tile, place, 0.2);
        // The counter goes on from round to round, so the sounds run through 1 to 7 and begin
        // again.
        move.OnStart(
            [this] { audio_->PlayEffect(QStringLiteral("roundEnd_tileArrange_%1").arg(arrangeSound_++ % 7 + 1)); });
        sequence.Insert(0.1, move);
        sequence.Insert(0.1, motion_->Scale(tile, endRoundScale, 0.2));
    }
    return sequence;
}

}  // namespace Norvane::Games::Tessellar

#include "moc_MyHand.cpp"
