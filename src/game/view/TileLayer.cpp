/*
 * Turns the table's tiles into flat sprites and draws them with the Qt Quick scene graph. Each
 * frame Follow gathers the tiles of this layer's plane, Add makes their sprites, and a repaint is
 * asked for only if the list has changed. updatePaintNode then fits one transform, opacity and
 * image node to each sprite and has Paint make the pictures that textures_ lacks. A sprite's
 * picture name is both the key of its texture and the order to Paint.
 */
#include "game/view/TileLayer.h"

#include "game/view/TilePainter.h"
#include "ui/core/Theme.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include <algorithm>

namespace Norvane::Games::Tessellar {

namespace {

constexpr float thickness = 0.16f;  // of a tile, as seen
const QRectF tileArea(-Tile::width / 2, -Tile::length / 2, Tile::width, Tile::length);

// Glows and shadows reach beyond the tile by the same room on each side.
QRectF WithMargin()
{
    const double room = Tile::width * TilePainter::margin;
    return tileArea.adjusted(-room, -room, room, room);
}

}  // namespace

TileLayer::TileLayer(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

TileLayer::~TileLayer() = default;

// Sprites are added from back to front: glow or shadow, side, face, flash.
void TileLayer::Add(const Tile& tile, std::vector<Sprite>& sprites) const
{
    const CameraStackSystem& cameras = *table_->cameras;
    const QVector3D at = tile.WorldPosition();
    const QQuaternion rotation = tile.WorldRotation();
    // A tile with settle at 1 is drawn at 94 percent of its size, and its side shows 0.08 instead
    // of 0.16; both grow back as settle falls to 0.
    const double size = cameras.Magnification(at.y()) * tile.WorldScale() * (1 - 0.06 * tile.settle);
    const QVector3D east = rotation.rotatedVector({1, 0, 0});
    const QVector3D north = rotation.rotatedVector({0, 0, 1});
    const bool isFaceUp = rotation.rotatedVector({0, 1, 0}).y() > 0;
    const QPointF centre = cameras.ToCanvas(at);
    // Pictures run down the screen, the table's z runs up.
    const auto place = [&](const QPointF& offset) {
        // The picture turns with the tile, but the offset is added along the screen's axes, so
        // side and shadow stay below the tile however it lies. If its north points along +x, the
        // bottom of the picture points to the left.
        return QTransform(east.x() * size, -east.z() * size, -north.x() * size, north.z() * size,
                          centre.x() + offset.x() * size, centre.y() + offset.y() * size);
    };

    // The placeholder is a glow alone, without side or face.
    if (&tile == &table_->layout.leadPlaceholder) {
        sprites.push_back(
            {tile.glow == Tile::Glow::Selected ? QStringLiteral("glow/selected") : QStringLiteral("glow/available"),
             place({}), WithMargin(), 1});
        return;
    }
    if (tile.glow != Tile::Glow::None)
        sprites.push_back(
            {tile.glow == Tile::Glow::Selected ? QStringLiteral("glow/selected") : QStringLiteral("glow/available"),
             place({}), WithMargin(), 1});
    else if (tile.castsShadow)
        sprites.push_back({QStringLiteral("shadow"), place({0.06, 0.14 + thickness}), WithMargin(), 1});
    sprites.push_back({QStringLiteral("side"), place({0, thickness * (1 - 0.5 * tile.settle)}), tileArea, 1});
    // A tile that lies face down gets the same empty id as an unknown one, so its face is not
    // given away.
    const QString face = isFaceUp && !tile.id.isEmpty() ? tile.id : QString();
    sprites.push_back({QStringLiteral("face/") + face + (tile.isActive ? QString() : QStringLiteral("/dark")),
                       place({}), tileArea, 1});
    if (tile.flash > 0)
        sprites.push_back({QStringLiteral("glow/flash"), place({}), WithMargin(), tile.flash});
}

void TileLayer::Follow()
{
    if (!table_ || !window())
        return;
    std::vector<const Tile*> tiles;
    for (const auto& tile : table_->tilesPool->All())
        if (tile->IsShown() && (tile->plane == Tile::Plane::Higher3D) == isHigher())
            tiles.push_back(tile.get());
    if (!isHigher() && table_->layout.leadPlaceholder.visible)
        tiles.push_back(&table_->layout.leadPlaceholder);
    // Selected tiles come last and so on top, the others by height. Equals keep the order of the
    // pool, or they could change places from frame to frame.
    std::stable_sort(tiles.begin(), tiles.end(), [](const Tile* a, const Tile* b) {
        return std::pair(a->isSelected, a->WorldPosition().y()) < std::pair(b->isSelected, b->WorldPosition().y());
    });
    std::vector<Sprite> sprites;
    for (const Tile* tile : tiles)
        Add(*tile, sprites);
    if (sprites == sprites_)
        return;
    sprites_ = std::move(sprites);
    update();
}

QImage TileLayer::Paint(const QString& picture) const
{
    const double length = Tile::length * CameraStackSystem::canvasUnitsPerLength * pixelsPerUnit_;
    // "face/" gives two parts and "face//dark" three, so the count tells a dark tile even when its
    // id is empty.
    const QStringList parts = picture.split(QLatin1Char('/'));
    if (parts[0] == u"face")
        return TilePainter::Face(parts[1], length, parts.size() < 3);
    if (parts[0] == u"side")
        return TilePainter::Side(length);
    if (parts[0] == u"shadow")
        return TilePainter::Shadow(length / 2);
    // What is neither face, side nor shadow is a glow; a second part other than "selected" or
    // "flash" gets the last colour.
    return TilePainter::Glow(length / 2, parts[1] == u"selected" ? QColor(0x6c, 0xff, 0x6a)
                                         : parts[1] == u"flash"  ? QColor(0xff, 0xff, 0xff)
                                                                 : QColor(0xff, 0xc8, 0x3d));
}

// Qt calls this while the GUI thread is blocked, so sprites_ can be read without a lock.
QSGNode* TileLayer::updatePaintNode(QSGNode* node, UpdatePaintNodeData*)
{
    // The device pixels in one unit of this item. Textures are painted for this scale, so a change
    // of it makes them all anew.
    const double pixels = mapRectToScene(QRectF(0, 0, 1, 1)).width() * window()->effectiveDevicePixelRatio();
    if (pixels != pixelsPerUnit_) {
        pixelsPerUnit_ = pixels;
        // The nodes go before the textures, because they point to them without owning them.
        delete node;
        node = nullptr;
        textures_.clear();
    }
    // No plain node: the software renderer would lose the item's own place there.
    if (!node)
        node = new QSGTransformNode;
    // A transform and a picture for each sprite, kept from frame to frame.
    while (node->childCount() > static_cast<int>(sprites_.size())) {
        QSGNode* last = node->lastChild();
        node->removeChildNode(last);
        delete last;
    }
    QSGNode* child = node->firstChild();
    for (const Sprite& sprite : sprites_) {
        // A new name makes an empty entry here, which is painted once and then shared by all
        // sprites of that name.
        auto& texture = textures_[sprite.picture];
        if (!texture)
            texture.reset(
                window()->createTextureFromImage(Paint(sprite.picture), QQuickWindow::TextureHasAlphaChannel));
        // Null once there are more sprites than nodes from the last frame; a new branch of nodes
        // is then built and hung at the end, which keeps the sprites' order.
        auto* transform = static_cast<QSGTransformNode*>(child);
        if (!transform) {
            transform = new QSGTransformNode;
            auto* opacity = new QSGOpacityNode;
            QSGImageNode* picture = window()->createImageNode();
            picture->setFiltering(QSGTexture::Linear);
            opacity->appendChildNode(picture);
            transform->appendChildNode(opacity);
        }
        auto* opacity = static_cast<QSGOpacityNode*>(transform->firstChild());
        auto* picture = static_cast<QSGImageNode*>(opacity->firstChild());
        picture->setTexture(texture.get());
        picture->setRect(sprite.area);
        opacity->setOpacity(sprite.opacity);
        transform->setMatrix(QMatrix4x4(sprite.place));
        // Only now: the renderer looks at a picture as soon as it hangs in the scene.
        if (child)
            child = child->nextSibling();
        else
            node->appendChildNode(transform);
    }
    return node;
}

void TileLayer::releaseResources() { textures_.clear(); }

}  // namespace Norvane::Games::Tessellar

#include "moc_TileLayer.cpp"
