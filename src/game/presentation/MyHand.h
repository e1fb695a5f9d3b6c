#pragma once

#include "game/presentation/IHand.h"
#include "game/scene/CameraStackSystem.h"
#include "game/scene/Motion.h"
#include "game/table/TilesPool.h"
#include "ui/audio/AudioService.h"
#include "ui/core/Value.h"

namespace Norvane::Games::Tessellar {

/// The local player's tiles, face up under his thumb. Those that can be played are bright and hop from time to time.
class MyHand : public QObject, public IHand, public Base::Owner {
    Q_OBJECT
    /// The stand under the tiles.
    NORVANE_VALUE(bool, isPadUp, SetIsPadUp)
    NORVANE_VALUE(bool, isPadInstant, SetIsPadInstant)  ///< it does not travel there

public:
    MyHand(std::shared_ptr<CameraStackSystem> cameras, std::shared_ptr<TilesPool> pool, std::shared_ptr<Motion> motion,
           std::shared_ptr<UI::Audio::AudioService> audio);
    ~MyHand() override { EndLife(); }

    const std::vector<Tile*>& Tiles() const override { return tiles_; }
    bool Holds(const QString& id) const { return Find(id) != nullptr; }
    void AddTile(Tile* tile, bool instant) override;
    Base::Task<Tile*> RemoveTile(QString id, bool removeLast) override;
    Tile* RemoveTileInstantly(const QString& id);
    void Clear() override;
    void ArrangeTiles(bool instant) override;
    Base::Sequence ArrangeTilesForRoundEnd(const std::vector<QString>& ids, bool skipAnimation) override;

    /// Exactly these can be played; the others are darkened and out of reach.
    void EnableTiles(const std::vector<PlayableTile>& playableTiles, bool enableCollider);
    void SetTilesActive(bool visiblyActive, bool enableCollider);

    void Show(bool instant);
    void Hide();

    void PlayActiveTilesAnimation();
    void StopActiveTilesAnimation();

    /// Holds a tapped tile up over the hand until it is played or put back.
    void OnSelectedTile(const QString& tileId);
    /// Whether the finger is where a tapped tile is held up, also while that one is still on its way there.
    bool IsOnHeldUpTile(const Tile& tile, const QPointF& finger) const;
    void OnDeselectedTile() { ArrangeTiles(false); }

    /// The hand follows the screen's size.
    void PlaceOnCanvas();

private:
    struct Place {
        QVector3D position;
        float scale;
    };
    Place PlaceOf(std::size_t index) const;
    QVector3D HeldUp(const Tile& tile) const;
    Tile* Find(const QString& id) const;
    Tile* TakeOut(const QString& id);
    void Hop();
    void StopHops();

    std::shared_ptr<CameraStackSystem> cameras_;
    std::shared_ptr<TilesPool> pool_;
    std::shared_ptr<Motion> motion_;
    std::shared_ptr<UI::Audio::AudioService> audio_;
    Node container_;
    std::vector<Tile*> tiles_;
    Base::Disposable hopTimer_;
    std::size_t arrangeSound_ = 0;
};

}  // namespace Norvane::Games::Tessellar
