/*
 * Shows another player's tiles as a small row of backs and turns them over when they are played or
 * the round ends. The container is rotated by seat, so the code lays each row along its local x
 * axis and `PlaceOf` only chooses direction and centring. Which tile is which is not known here:
 * `RemoveTile` and `ArrangeTilesForRoundEnd` write the real id into a tile just before its face is
 * turned up. `AddTile` and `ArrangeTiles` put the tiles back to face down and small.
 */
#include "game/presentation/OthersHand.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr float tilesDistance = 0.5f;
constexpr float tileScale = 0.35f;
constexpr double arrangeSeconds = 0.1;
constexpr double removeSeconds = 0.2;
constexpr double delayAfterTurn = 0.05;

constexpr float endRoundDistance = 0.7f;
constexpr float endRoundScale = 0.45f;
constexpr float inwards = -0.25f;  // larger tiles need more room beside the picture and the screen's edge
constexpr double flipSeconds = 0.1;
constexpr double delayBetweenFlips = 0.15;

}  // namespace

OthersHand::OthersHand(GameSeatEnum seat, std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
                       std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
                       std::shared_ptr<Base::Random> random)
    : seat_(seat),
      cameras_(std::move(cameras)),
      pool_(std::move(pool)),
      motion_(std::move(motion)),
      audio_(std::move(audio)),
      random_(std::move(random)),
      container_(&cameras_->higher3DCanvas)
{
    // The rows of both sides run down the screen.
    container_.rotation = Yaw(seat == GameSeatEnum::EAST ? 90 : seat == GameSeatEnum::WEST ? -90 : 0);
}

void OthersHand::PlaceOnCanvas(const QPointF& at) { container_.position = cameras_->OnCanvas(at); }

float OthersHand::PlaceOf(std::size_t index, float distance) const
{
    const float i = static_cast<float>(index);
    // With a distance of 0.5, three tiles lie at 0, 0.5 and 1 in the east, at -0.5, 0 and 0.5 in
    // the north, and at 0, -0.5 and -1 otherwise. At the sides the first tile thus stays put as
    // the row grows, while the north is centred anew.
    switch (seat_) {
    case GameSeatEnum::EAST: return distance * i;
    case GameSeatEnum::NORTH: return distance * (i - static_cast<float>(tiles_.size()) / 2 + 0.5f);
    default: return -distance * i;
    }
}

void OthersHand::AddTile(Tile* tile, bool instant)
{
    motion_->Kill(*tile);
    tile->SetParent(&container_);
    tile->plane = Tile::Plane::Lower3D;
    tile->position = {};
    tile->rotation = FaceDown();
    tile->scale = tileScale;
    tile->castsShadow = false;
    tile->SetEnable(false, true);
    tiles_.push_back(tile);
    ArrangeTiles(instant);
}

void OthersHand::ArrangeTiles(bool instant)
{
    for (std::size_t i = 0; i < tiles_.size(); ++i) {
        Tile& tile = *tiles_[i];
        const QVector3D place(PlaceOf(i, tilesDistance), 0, 0);
        // Position, size and rotation are about to be set, and an older motion would go on
        // changing them.
        motion_->Kill(tile);
        tile.rotation = FaceDown();
        if (instant) {
            tile.position = place;
            tile.scale = tileScale;
        } else {
            motion_->Move(tile, place, arrangeSeconds);
            motion_->Scale(tile, tileScale, arrangeSeconds);
        }
    }
}

Base::Task<Tile*> OthersHand::RemoveTile(QString id, bool removeLast)
{
    // An empty hand gives null at once, without sound or animation.
    if (tiles_.empty())
        co_return nullptr;
    // A lone tile is taken without asking for a random number, as the bound would be 0.
    const std::size_t index = removeLast || tiles_.size() == 1
                                  ? tiles_.size() - 1
                                  : static_cast<std::size_t>(random_->Next(static_cast<int>(tiles_.size()) - 1));
    Tile* removed = tiles_[index];
    tiles_.erase(tiles_.begin() + static_cast<std::ptrdiff_t>(index));
    motion_->Kill(*removed);
    // Set before the turn starts, so that the named face is the one that comes up.
    removed->id = id;
    removed->plane = Tile::Plane::Higher3D;
    audio_->PlayEffect(QStringLiteral("tile_flip_enemy"));

    // Rises for 0.2 s, turns face up for 0.2 s and rests 0.05 s. Only then do the others close the
    // gap; the removed tile has left the list, so arranging them does not pull it back.
    Base::Sequence turn = motion_->NewSequence();
    turn.Append(motion_->Move(*removed, removed->position + QVector3D(0, 1, 0), removeSeconds));
    turn.Append(motion_->Turn(*removed, {}, removeSeconds));
    turn.AppendInterval(delayAfterTurn);
    turn.AppendCallback([this] { ArrangeTiles(false); });
    // The caller gets the tile when the whole turn is over, about 0.45 s later, and can move it on
    // from there.
    co_await AsyncWaitForCompletion(turn);
    co_return removed;
}

void OthersHand::Clear()
{
    // The list is emptied before the first tile goes back to the pool, so the hand no longer holds
    // tiles that the pool has.
    for (Tile* tile : std::exchange(tiles_, {}))
        pool_->ReturnTile(tile);
}

Base::Sequence OthersHand::ArrangeTilesForRoundEnd(const std::vector<QString>& ids, bool skipAnimation)
{
    Base::Sequence sequence = motion_->NewSequence();
    for (std::size_t i = 0; i < tiles_.size(); ++i) {
        Tile& tile = *tiles_[i];
        motion_->Kill(tile);
        // With fewer ids than tiles, the remaining ones keep the id they had.
        if (i < ids.size())
            tile.id = ids[i];
        tile.plane = Tile::Plane::Higher3D;
        const QVector3D place(PlaceOf(i, endRoundDistance), 0, inwards);
        // Sets the final state directly; the sequence returned stays empty.
        if (skipAnimation) {
            tile.position = place;
            tile.rotation = {};
            tile.scale = endRoundScale;
            continue;
        }
        // The third tile starts at 0.3 s. A turn takes 0.2 s, longer than the 0.15 s between
        // starts, so neighbouring flips overlap.
        const double at = static_cast<double>(i) * delayBetweenFlips;
        Base::Tween move = motion_->Move(tile, place, flipSeconds);
        move.OnStart(
            [this] { audio_->PlayEffect(QStringLiteral("roundEnd_tileArrange_%1").arg(arrangeSound_++ % 7 + 1)); });
        sequence.Insert(at, move);
        sequence.Insert(at, motion_->Scale(tile, endRoundScale, flipSeconds));
        sequence.Insert(at, motion_->Turn(tile, {}, 2 * flipSeconds));
    }
    return sequence;
}

}  // namespace Norvane::Games::Tessellar
