#pragma once

#include "game/presentation/PlayerSeatManager.h"
#include "game/table/Boneyard.h"

namespace Norvane::Games::Tessellar {

/// Moves tiles from the pile into hands. The server has already named the tiles that the player will draw; each tap on
/// the pile takes the next of them.
class ClientDrawController : public Base::Owner {
public:
    ClientDrawController(Boneyard& boneyard, PlayerSeatManager& seats, std::shared_ptr<Motion> motion,
                         std::shared_ptr<UI::Audio::AudioService> audio);
    ~ClientDrawController() { EndLife(); }

    void OnTileDrawRequest(const std::vector<QString>& tilesToDraw, bool enableTiles);
    /// The player has tapped that tile of the pile. False when there is nothing to draw.
    bool OnTileDraw(Tile* tile);
    /// The server says that the player has drawn this tile, and his hand does not hold it yet: a bot drew for him, or
    /// the table was laid anew in between.
    Base::Task<> DrawForMe(QString tileId, bool instant);
    /// Another player drew. Ends when the tile is in his hand.
    Base::Task<> DrawFor(PlayerSeat* seat, bool instant);
    void Reset() { tilesToDraw_.clear(); }

private:
    Base::Task<> DrawTileToMyHand(Tile* tile, QString tileId, bool instant);

    Boneyard& boneyard_;
    PlayerSeatManager& seats_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::vector<QString> tilesToDraw_;
};

}  // namespace Norvane::Games::Tessellar
