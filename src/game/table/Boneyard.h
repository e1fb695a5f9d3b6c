#pragma once

#include "base/random/Random.h"
#include "game/scene/CameraStackSystem.h"
#include "game/scene/Motion.h"
#include "game/table/TilesPool.h"
#include "ui/audio/AudioService.h"
#include "ui/core/Value.h"

namespace Norvane::Games::Tessellar {

/// The face-down pile to draw from: a small count at the edge of the table, and two rows of tiles to pick from when the
/// player must draw. Which tile he gets is the server's business.
class Boneyard : public QObject, public Base::Owner {
    Q_OBJECT
    NORVANE_VALUE(int, tilesLeft, SetTilesLeft)
    /// The small count; hidden in games without drawing.
    NORVANE_VALUE(bool, hasWidget, SetHasWidget)
    NORVANE_VALUE(bool, isOpen, SetIsOpen)

public:
    Boneyard(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool,
             std::shared_ptr<Motion> motion, std::shared_ptr<UI::Audio::AudioService> audio,
             std::shared_ptr<Base::Random> random);
    ~Boneyard() override { EndLife(); }

    /// False for the whole match when nobody draws.
    bool canBeShown = true;
    /// Taps draw; cleared with the last tile that the player has to take.
    bool canDraw = false;

    const std::vector<Tile*>& Tiles() const { return tiles_; }
    /// The tile joins the pile, flying to the count at the edge unless told otherwise.
    Base::Sequence AddTile(Tile* tile, bool skipAnimation);
    Tile* DrawRandomTile();
    void RemoveTile(Tile* tile);

    void ShowOrHideBoneyard(bool show, bool enableTiles, bool skipAnimation);
    void SetEnableTiles(bool enable);

    /// Where tiles of other players come from.
    Node& WidgetPoint() { return widgetPoint_; }
    void PlaceOnCanvas();
    /// All tiles back to the pool, and the pile closed.
    void Reset();

private:
    void ArrangeTiles();
    void Join(Tile* tile);
    void Slide(bool show, bool instant);

    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<TilesPool> pool_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    std::shared_ptr<Base::Random> random_;
    std::vector<Tile*> tiles_;
    Node container_;
    Node widgetPoint_;
};

}  // namespace Norvane::Games::Tessellar
