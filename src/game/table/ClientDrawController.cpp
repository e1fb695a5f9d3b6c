#include "game/table/ClientDrawController.h"

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr double riseSeconds = 0.4;
constexpr double toHandSeconds = 0.25;
constexpr float overHand = 2.4f;

}  // namespace

ClientDrawController::ClientDrawController(Boneyard& boneyard, PlayerSeatManager& seats,
                                           std::shared_ptr<Motion> motion,
                                           std::shared_ptr<UI::Audio::AudioService> audio)
    : boneyard_(boneyard), seats_(seats), motion_(std::move(motion)), audio_(std::move(audio))
{
}

void ClientDrawController::OnTileDrawRequest(const std::vector<QString>& tilesToDraw, bool enableTiles)
{
    tilesToDraw_ = tilesToDraw;
    boneyard_.ShowOrHideBoneyard(true, enableTiles, false);
    boneyard_.canDraw = !tilesToDraw_.empty();
}

bool ClientDrawController::OnTileDraw(Tile* tile)
{
    if (tilesToDraw_.empty())
        return false;
    boneyard_.RemoveTile(tile);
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
    tilesToDraw_.erase(std::remove(tilesToDraw_.begin(), tilesToDraw_.end(), tileId), tilesToDraw_.end());
    const bool isLast = tilesToDraw_.empty();
    if (isLast)
        boneyard_.canDraw = false;

    const QVector3D from = tile->WorldPosition();
    const float size = tile->WorldScale();
    seats_.MyTiles().AddTile(tile, true);
    tile->SetEnable(false, isLast);
    if (instant) {
        if (isLast)
            boneyard_.ShowOrHideBoneyard(false, false, true);
        co_return;
    }
    // It turns over on its way and comes down into the gap that the others have made.
    const QVector3D place = tile->position;
    tile->position = place + QVector3D(0, 0, overHand);
    Base::Sequence flight = motion_->NewSequence();
    flight.Append(motion_->FlyFrom(*tile, from, FaceDown(), size, riseSeconds));
    if (isLast)
        flight.AppendCallback([this] { boneyard_.ShowOrHideBoneyard(false, false, false); });
    flight.Append(motion_->Move(*tile, place, toHandSeconds));
    co_await AsyncWaitForCompletion(flight);
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_mine"));
}

Base::Task<> ClientDrawController::DrawFor(PlayerSeat* seat, bool instant)
{
    Tile* tile = boneyard_.DrawRandomTile();
    if (!tile)
        co_return;
    const QVector3D from = boneyard_.WidgetPoint().WorldPosition();
    seat->Hand().AddTile(tile, true);
    if (instant)
        co_return;
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_enemy"));
    co_await AsyncWaitForCompletion(motion_->FlyFrom(*tile, from, FaceDown(), 0.1f, toHandSeconds));
}

}  // namespace Norvane::Games::Tessellar
