#pragma once

#include "game/table/Gameplay.h"

namespace Norvane::Games::Tessellar {

/// Plays what the table offers, as a player's finger would: drags a tile to an open end or taps both, taps the pile.
class Finger {
public:
    Finger(Gameplay& table, std::shared_ptr<Base::Random> random) : table_(table), random_(std::move(random)) {}

    /// One try; false when there is nothing to do. `look` is called with the tile held over the board.
    bool Act(const std::function<void()>& look = {})
    {
        if (table_.boneyard.isOpen()) {
            if (!table_.boneyard.canDraw || table_.boneyard.Tiles().empty())
                return false;
            const std::vector<Tile*>& pile = table_.boneyard.Tiles();
            Tap(PlaceOf(*pile[static_cast<std::size_t>(random_->Next(static_cast<int>(pile.size())))]));
            return true;
        }
        std::vector<Tile*> playable;
        for (Tile* tile : table_.seats.MyTiles().Tiles())
            if (tile->collides && tile->moves && !tile->moves->empty())
                playable.push_back(tile);
        if (playable.empty())
            return false;
        Tile& tile = *playable[static_cast<std::size_t>(random_->Next(static_cast<int>(playable.size())))];
        const Move move = (*tile.moves)[static_cast<std::size_t>(random_->Next(static_cast<int>(tile.moves->size())))];
        const LayoutBranch* branch = table_.layout.Branch(move.direction);
        const Tile* end = branch ? branch->GetLastJointTile() : nullptr;
        const QPointF from = PlaceOf(tile);
        const QPointF to =
            end ? table_.cameras->ToCanvas(end->SidePoint(move.direction)) : table_.layout.Borders().center();
        if (!look && random_->Next(2) == 0) {
            Tap(from);
            Tap(to);
            return true;
        }
        table_.OnFingerDown(0, from);
        table_.OnFingerMove(0, from + QPointF(0, -60));
        table_.OnFingerMove(0, to);
        if (look)
            look();
        table_.OnFingerUp(0, to);
        return true;
    }

private:
    QPointF PlaceOf(const Tile& tile) const { return table_.cameras->ToCanvas(tile.WorldPosition()); }
    void Tap(const QPointF& at)
    {
        table_.OnFingerDown(0, at);
        table_.OnFingerUp(0, at);
    }

    Gameplay& table_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Games::Tessellar
