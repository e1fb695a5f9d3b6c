#pragma once

#include "base/time/ManualClock.h"
#include "game/table/Gameplay.h"
#include "support/Thumb.h"

#include <QPointer>

namespace Norvane::Games::Tessellar {

/// Plays what the table offers, as a player's finger would: drags a tile to an open end or taps both, taps the pile. It
/// takes a hand's time for that, on the table's clock, and trembles.
class Finger {
public:
    Finger(Gameplay& table, std::shared_ptr<Base::Random> random) : table_(&table), random_(std::move(random)) {}

    /// One try; false when there is nothing to do. `look` is called with the tile held over the board.
    bool Act(const std::function<void()>& look = {})
    {
        if (table_->boneyard.isOpen()) {
            if (!table_->boneyard.canDraw || table_->boneyard.Tiles().empty())
                return false;
            const std::vector<Tile*>& pile = table_->boneyard.Tiles();
            Tap(PlaceOf(*pile[static_cast<std::size_t>(random_->Next(static_cast<int>(pile.size())))]));
            return true;
        }
        std::vector<Tile*> playable;
        for (Tile* tile : table_->seats.MyTiles().Tiles())
            if (tile->collides && tile->moves && !tile->moves->empty())
                playable.push_back(tile);
        if (playable.empty())
            return false;
        Tile& tile = *playable[static_cast<std::size_t>(random_->Next(static_cast<int>(playable.size())))];
        const Move move = (*tile.moves)[static_cast<std::size_t>(random_->Next(static_cast<int>(tile.moves->size())))];
        if (!look && random_->Next(2) == 0) {
            Tap(PlaceOf(tile));
            if (table_)
                Tap(EndFor(move));
            return true;
        }
        Drag(PlaceOf(tile), EndFor(move), look);
        return true;
    }

private:
    QPointF PlaceOf(const Tile& tile) const { return table_->cameras->ToCanvas(tile.WorldPosition()); }
    QPointF EndFor(const Move& move) const
    {
        const LayoutBranch* branch = table_->layout.Branch(move.direction);
        const Tile* end = branch ? branch->GetLastJointTile() : nullptr;
        return end ? table_->cameras->ToCanvas(end->SidePoint(move.direction)) : table_->layout.Borders().center();
    }

    /// The table may go while the time does.
    bool Pass(Base::Milliseconds time)
    {
        static_cast<Base::ManualClock&>(table_->GetClock()).Advance(time);
        return !table_.isNull();
    }
    void Tap(const QPointF& at)
    {
        const QPointF trembling = at + QPointF(random_->Next(-8, 9), random_->Next(-8, 9));
        const Base::Milliseconds time = TapTime(*random_);
        table_->OnFingerDown(0, at);
        if (!Pass(time / 2))
            return;
        table_->OnFingerMove(0, trembling);
        if (Pass(time / 2))
            table_->OnFingerUp(0, trembling);
    }
    void Drag(const QPointF& from, const QPointF& to, const std::function<void()>& look)
    {
        constexpr int steps = 5;
        table_->OnFingerDown(0, from);
        for (int step = 1; step <= steps; ++step) {
            if (!Pass(Base::Milliseconds(40)))
                return;
            table_->OnFingerMove(0, from + (to - from) * step / steps);
        }
        if (look)
            look();
        table_->OnFingerUp(0, to);
    }

    QPointer<Gameplay> table_;
    std::shared_ptr<Base::Random> random_;
};

}  // namespace Norvane::Games::Tessellar
