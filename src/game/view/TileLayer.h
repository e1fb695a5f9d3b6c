#pragma once

#include "game/table/Gameplay.h"

#include <QQuickItem>

class QSGTexture;

namespace Norvane::Games::Tessellar {

/// Shows the table's tiles of one plane as the camera sees them. All tiles are ready-made pictures in one item, so that
/// a table full of moving tiles stays cheap.
class TileLayer : public QQuickItem {
    Q_OBJECT
    /// The tiles over the players: hands, the pile, and what is in the air.
    NORVANE_SETTING(bool, isHigher, SetIsHigher)

public:
    explicit TileLayer(QQuickItem* parent = nullptr);
    ~TileLayer() override;

    void Show(const Gameplay* table) { table_ = table; }
    /// Looks at the tiles; call it once a frame.
    void Follow();

private:
    /// One picture in its place.
    struct Sprite {
        QString picture;
        QTransform place;  ///< from lengths on the tile to the item
        QRectF area;       ///< on the tile
        double opacity = 1;
        bool operator==(const Sprite&) const = default;
    };

    void Add(const Tile& tile, std::vector<Sprite>& sprites) const;
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;
    void releaseResources() override;
    QImage Paint(const QString& picture) const;

    const Gameplay* table_ = nullptr;
    std::vector<Sprite> sprites_;
    std::map<QString, std::unique_ptr<QSGTexture>> textures_;
    double pixelsPerUnit_ = 0;
};

}  // namespace Norvane::Games::Tessellar
