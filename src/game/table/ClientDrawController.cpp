/*
 * Takes tiles out of the boneyard, puts them into a hand at once and animates them from where they
 * were. tilesToDraw_ holds the ids that the local player has yet to draw: a request fills it, and
 * DrawTileToMyHand removes each id as its tile gets it. When the list runs empty, drawing is
 * switched off and the pile closes. Other players' tiles stay without an id and leave from the
 * pile's widget.
 */
#include "game/table/ClientDrawController.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double riseSeconds = 0.4;
constexpr double toHandSeconds = 0.25;
constexpr float overHand = 2.4f;

}  // namespace

ClientDrawController::ClientDrawController(Boneyard& boneyard, PlayerSeatManager& seats, std::shared_ptr<Motion> motion,
                                           std::shared_ptr<UI::Audio::AudioService> audio)
    : boneyard_(boneyard), seats_(seats), motion_(std::move(motion)), audio_(std::move(audio))
{
}

// The new list replaces the old one. A tile that the hand already holds under one of these ids
// goes back into the pile first, so that no id is in the hand twice after the next tap.
void ClientDrawController::OnTileDrawRequest(const std::vector<QString>& tilesToDraw, bool enableTiles)
{
    tilesToDraw_ = tilesToDraw;
    for (const QString& id : tilesToDraw) {
        if (!seats_.MyTiles().Holds(id))
            continue;
        // He took it too late, and must take it once more.
        Tile* taken = seats_.MyTiles().RemoveTileInstantly(id);
        // Back in the pile it must be nameless again: whichever tile is tapped next gets the id.
        taken->id.clear();
        taken->SetEnable(false, true);
        boneyard_.AddTile(taken, true);
    }
    boneyard_.ShowOrHideBoneyard(true, enableTiles, false);
    boneyard_.canDraw = !tilesToDraw_.empty();
}

bool ClientDrawController::OnTileDraw(Tile* tile)
{
    // The caller tells the server of a draw only on true, so a tap with nothing left to draw sends
    // nothing.
    if (tilesToDraw_.empty())
        return false;
    boneyard_.RemoveTile(tile);
    // The id is passed by value, because the coroutine erases that very entry from tilesToDraw_.
    DrawTileToMyHand(tile, tilesToDraw_.front(), false).Forget();
    return true;
}

Base::Task<> ClientDrawController::DrawForMe(QString tileId, bool instant)
{
    if (Tile* tile = boneyard_.DrawRandomTile())
        return DrawTileToMyHand(tile, tileId, instant);
    return Base::CompletedTask();
}

Base::Task<> ClientDrawController::DrawTileToMyHand(Tile* tile, QString tileId, bool instant)
{
    tile->id = tileId;
    // Removed wherever it stands, as a draw told by the server need not be the first in the list.
    // An id that is not listed changes nothing.
    tilesToDraw_.erase(std::remove(tilesToDraw_.begin(), tilesToDraw_.end(), tileId), tilesToDraw_.end());
    const bool isLast = tilesToDraw_.empty();
    if (isLast)
        boneyard_.canDraw = false;

    struct Stand {
        Tile* tile;
        QVector3D position;
        QQuaternion rotation;
        float scale;
    };
    std::vector<Stand> before;
    // Noted before AddTile, which moves the held tiles to make room; the flights below start from
    // these stands.
    for (Tile* held : seats_.MyTiles().Tiles())
        before.push_back({held, held->WorldPosition(), held->WorldRotation(), held->WorldScale()});
    const QVector3D from = tile->WorldPosition();
    const float size = tile->WorldScale();
    seats_.MyTiles().AddTile(tile, true);
    tile->SetEnable(false, isLast);
    if (instant) {
        if (isLast)
            boneyard_.ShowOrHideBoneyard(false, false, true);
        co_return;
    }
    // The others make room, those too that are still on their way from the last taps.
    for (const Stand& stood : before)
        motion_->FlyFrom(*stood.tile, stood.position, stood.rotation, stood.scale, toHandSeconds);
    // It turns over on its way and comes down into the gap.
    const QVector3D place = tile->position;
    // The rise aims 2.4 above the gap, and the last move then lowers the tile into it. Together
    // they last 0.4 + 0.25 = 0.65 seconds.
    tile->position = place + QVector3D(0, 0, overHand);
    Base::Sequence flight = motion_->NewSequence(*tile);
    flight.Append(motion_->FlyFrom(*tile, from, FaceDown(), size, riseSeconds));
    flight.Append(motion_->Move(*tile, place, toHandSeconds));
    // Not a part of the flight, which ends early when the player takes the tile.
    if (isLast) {
        Base::Sequence closing = motion_->NewSequence();
        closing.AppendInterval(riseSeconds);
        // A new request may have filled the list during the 0.4 seconds of waiting. Then the pile
        // must stay open, so the list is looked at again.
        closing.AppendCallback([this] {
            if (tilesToDraw_.empty())
                boneyard_.ShowOrHideBoneyard(false, false, false);
        });
    }
    co_await AsyncWaitForCompletion(flight);
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_mine"));
}

Base::Task<> ClientDrawController::DrawFor(PlayerSeat* seat, bool instant)
{
    // With an empty pile this gives null, and the draw ends without sound or motion.
    Tile* tile = boneyard_.DrawRandomTile();
    if (!tile)
        co_return;
    const QVector3D from = boneyard_.WidgetPoint().WorldPosition();
    seat->Hand().AddTile(tile, true);
    if (instant)
        co_return;
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_enemy"));
    // The tile starts at a tenth of its size at the widget and grows on its way to the hand.
    co_await AsyncWaitForCompletion(motion_->FlyFrom(*tile, from, FaceDown(), 0.1f, toHandSeconds));
}

}  // namespace Norvane::Games::Tessellar
