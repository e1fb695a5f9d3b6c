#pragma once

#include "game/presentation/PlayerSeatManager.h"
#include "game/table/Boneyard.h"
#include "game/table/Layout.h"

namespace Norvane::Games::Tessellar {

/// Shows a deal: all free tiles are strewn over the table and shuffled, fly to the hands, and the rest makes the pile.
class ClientDealController : public Base::Owner {
public:
    ClientDealController(std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
                         std::shared_ptr<UI::Audio::AudioService> audio, std::shared_ptr<Base::Random> random);
    ~ClientDealController() { EndLife(); }

    /// Ends when the tiles lie still.
    Base::Task<> CreateDealLayout(bool skipAnimation);
    /// Ends when every hand and the pile are filled and the camera looks at the board.
    Base::Task<> StartDeal(PlayerSeatManager& seats, std::vector<QString> myTileIds, Boneyard& boneyard, Layout& layout,
                           bool skipAnimation);
    /// The tiles still on the table go back to the pool.
    void Reset();

private:
    QVector3D RandomFreePoint() const;
    Tile* TakeNearest(const QVector3D& anchor);
    Base::Sequence DealToMe(PlayerSeat& seat, const std::vector<QString>& ids);
    Base::Sequence DealTo(PlayerSeat& seat, std::size_t count);

    std::shared_ptr<TilesPool> pool_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Base::Random> random_;
    Node table_;
    std::vector<Tile*> tiles_;
    Base::Sequence dealing_;
};

}  // namespace Norvane::Games::Tessellar
