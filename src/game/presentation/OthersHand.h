#pragma once

#include "base/random/Random.h"
#include "game/presentation/IHand.h"
#include "game/scene/CameraStackSystem.h"
#include "game/scene/Motion.h"
#include "game/table/TilesPool.h"
#include "ui/audio/AudioService.h"

namespace Norvane::Games::Tessellar {

/// Another player's tiles: small and face down beside his picture. Nobody here knows them until they are played.
class OthersHand : public IHand, public Base::Owner {
public:
    OthersHand(GameSeatEnum seat, std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
               std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
               std::shared_ptr<Base::Random> random);
    ~OthersHand() override { EndLife(); }

    const std::vector<Tile*>& Tiles() const override { return tiles_; }
    void AddTile(Tile* tile, bool instant) override;
    Base::Task<Tile*> RemoveTile(QString id, bool removeLast) override;
    void Clear() override;
    void ArrangeTiles(bool instant) override;
    Base::Sequence ArrangeTilesForRoundEnd(const std::vector<QString>& ids, bool skipAnimation) override;

    /// On the canvas: where the first tile lies, or the middle of the row in the north.
    void PlaceOnCanvas(const QPointF& at);

private:
    float PlaceOf(std::size_t index, float distance) const;

    GameSeatEnum seat_;
    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<TilesPool> pool_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Base::Random> random_;
    Node container_;
    std::vector<Tile*> tiles_;
    std::size_t arrangeSound_ = 0;
};

}  // namespace Norvane::Games::Tessellar
