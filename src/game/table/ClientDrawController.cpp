#include "game/table/ClientDrawController.h"

namespace Norvane::Games::Tessellar {

namespace {

constexpr double riseSeconds = 0.2;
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
    DrawTileToMyHand(tile, false, {}).Forget();
    return true;
}

void ClientDrawController::OnMyTileDrawNotification(const MessageTicket& ticket, bool instant)
{
    Tile* tile = tilesToDraw_.empty() ? nullptr : boneyard_.DrawRandomTile();
    if (!tile) {
        ticket.Complete();
        return;
    }
    DrawTileToMyHand(tile, instant, ticket).Forget();
}

Base::Task<> ClientDrawController::DrawTileToMyHand(Tile* tile, bool instant, MessageTicket ticket)
{
    tile->id = tilesToDraw_.front();
    tilesToDraw_.erase(tilesToDraw_.begin());
    const bool isLast = tilesToDraw_.empty();
    if (isLast)
        boneyard_.canDraw = false;

    const QVector3D from = tile->WorldPosition();
    const float size = tile->WorldScale();
    seats_.MyTiles().AddTile(tile, instant);
    tile->SetEnable(false, isLast);
    if (instant) {
        if (isLast)
            boneyard_.ShowOrHideBoneyard(false, false, true);
        ticket.Complete();
        co_return;
    }
    // The others move up by themselves; this one turns over on its way and comes down into the gap.
    seats_.MyTiles().ArrangeTiles(true);
    const QVector3D place = tile->position;
    tile->position = place + QVector3D(0, 0, overHand);
    Base::Sequence flight = motion_->NewSequence();
    flight.Append(motion_->FlyFrom(*tile, from, FaceDown(), size, riseSeconds * 2));
    if (isLast)
        flight.AppendCallback([this] { boneyard_.ShowOrHideBoneyard(false, false, false); });
    flight.Append(motion_->Move(*tile, place, toHandSeconds));
    co_await AsyncWaitForCompletion(flight);
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_mine"));
    ticket.Complete();
}

void ClientDrawController::OnTileDrawNotification(PlayerSeat& seat, const MessageTicket& ticket, bool instant)
{
    if (instant || boneyard_.Tiles().empty()) {
        if (Tile* tile = boneyard_.DrawRandomTile())
            seat.Hand().AddTile(tile, true);
        ticket.Complete();
        return;
    }
    DrawTileToOther(seat, ticket).Forget();
}

Base::Task<> ClientDrawController::DrawTileToOther(PlayerSeat& seat, MessageTicket ticket)
{
    Tile* tile = boneyard_.DrawRandomTile();
    const QVector3D from = boneyard_.WidgetPoint().WorldPosition();
    seat.Hand().AddTile(tile, true);
    audio_->PlayEffect(QStringLiteral("boneyard_tilePlacedInHand_enemy"));
    co_await AsyncWaitForCompletion(motion_->FlyFrom(*tile, from, FaceDown(), 0.1f, toHandSeconds));
    ticket.Complete();
}

}  // namespace Norvane::Games::Tessellar
