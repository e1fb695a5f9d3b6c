/*
 * Paints a holiday picture from nothing but a name and returns it as JPEG bytes. DrawScenery
 * hashes the name into a 32-bit seed, which fixes the light, the picture's form and the draws of
 * chance. A Scene then picks one of five motifs and paints it from back to front straight onto the
 * QPainter: sky or table first, the nearest things last. All draws come from one generator in
 * sequence, so a draw that is added, dropped or moved changes what is painted after it, and the
 * name's picture with it.
 */
#include "standin/players/Scenery.h"

#include "base/random/Random.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QImage>
#include <QPainter>
#include <QPainterPath>
#include <QtEndian>

#include <array>
#include <cmath>

namespace Norvane::Standin {

namespace {

// The longer side in pixels: 1200 by 900 becomes 240 by 180.
constexpr qreal thumbnailSide = 240;

/// The light of an hour: the sky from above to the horizon, and what it does to the land.
struct Light {
    QColor top;
    QColor horizon;
    QColor sun;
    QColor land;
};

// The seed modulo four picks the row. The second and third have a land whose value (its strongest
// channel) is below 100, 79 and 58, and the painting code takes that as a dark hour.
const std::array<Light, 4> lights{{{QColor(0x2f7fbf), QColor(0xcfe9ef), QColor(0xfff4c2), QColor(0x5f8f4a)},
                                   {QColor(0x3a2f5f), QColor(0xf29a5c), QColor(0xffd98a), QColor(0x4a3a4f)},
                                   {QColor(0x0e1a3a), QColor(0x31517f), QColor(0xf4f1dc), QColor(0x16263a)},
                                   {QColor(0x7fb6d6), QColor(0xf7d9c4), QColor(0xfff0d8), QColor(0x6f8f6a)}}};

/// Paints one photograph; all lengths are shares of its height.
class Scene {
public:
    // The width is kept in heights, so a picture of 1200 by 900 is 1.333 wide and 1 high.
    Scene(QPainter& painter, const QSizeF& size, quint32 seed)
        : painter_(painter), width_(size.width() / size.height()), random_(seed), light_(lights[seed % lights.size()])
    {
        // One factor for both axes keeps circles round, and lets the same numbers serve a
        // thumbnail and a full picture.
        painter_.scale(size.height(), size.height());
        // Shapes are painted without an outline. A method that sets a pen has to put this back,
        // since the next ones count on it.
        painter_.setPen(Qt::NoPen);
    }

    void Paint()
    {
        switch (random_.Next(5)) {
        case 0: PaintBeach(); break;
        case 1: PaintMountains(); break;
        case 2: PaintStreet(); break;
        case 3: PaintTable(); break;
        default: PaintBoat(); break;
        }
    }

private:
    // Maps a draw onto the range: 0.5 between 0.1 and 0.32 gives 0.21.
    qreal Between(qreal from, qreal to) { return from + (to - from) * random_.NextDouble(); }

    // Covers the whole picture, not just the part above the horizon. Below it the gradient goes on
    // in its last colour, so no pixel stays unpainted where the land leaves a gap.
    void PaintSky(qreal horizon)
    {
        QLinearGradient sky(0, 0, 0, horizon);
        sky.setColorAt(0, light_.top);
        sky.setColorAt(1, light_.horizon);
        painter_.fillRect(QRectF(0, 0, width_, 1), sky);
        const QPointF sun(Between(0.15, 0.85) * width_, Between(0.1, 0.32));
        QRadialGradient glow(sun, 0.3);
        // The sun's own colour without opacity, so that the glow fades into the sky and leaves it
        // unchanged beyond 0.3.
        QColor far = light_.sun;
        far.setAlpha(0);
        glow.setColorAt(0, light_.sun);
        glow.setColorAt(1, far);
        // Cut off at the horizon: the glow of a sun at 0.32 would reach down to 0.62, past the
        // beach's horizon at 0.55.
        painter_.fillRect(QRectF(0, 0, width_, horizon), glow);
        Fill(light_.sun);
        painter_.drawEllipse(sun, 0.06, 0.06);
        Fill(QColor(255, 255, 255, 110));
        for (int i = random_.Next(2, 5); i > 0; --i) {
            const QPointF cloud(Between(0, width_), Between(0.06, 0.35));
            // Three ellipses, each 0.14 wide, overlap into one cloud about 0.27 wide.
            for (const qreal puff : {-0.06, 0.0, 0.07})
                painter_.drawEllipse(cloud + QPointF(puff, 0.01 * puff), 0.07, 0.025);
        }
    }

    // Paints over whatever stands between the two heights, so things on the horizon, such as the
    // island, have to be painted before it.
    void PaintSea(qreal from, qreal to)
    {
        QLinearGradient sea(0, from, 0, to);
        // The sky upside down and darker: the horizon's colour far out, the upper sky's close by.
        sea.setColorAt(0, light_.horizon.darker(125));
        sea.setColorAt(1, light_.top.darker(115));
        painter_.fillRect(QRectF(0, from, width_, to - from), sea);
        Fill(QColor(255, 255, 255, 60));
        for (int i = 0; i < 26; ++i) {
            // One draw sets both place and length, so that waves grow towards the viewer. In a sea
            // from 0.5 to 0.78, a depth of 0.5 gives a stroke at 0.64 that is 0.12 long.
            const qreal depth = random_.NextDouble();
            painter_.drawRect(QRectF(Between(-0.1, width_), from + depth * (to - from), 0.04 + 0.16 * depth, 0.004));
        }
    }

    void PaintBeach()
    {
        PaintSky(0.55);
        // Begins above the sky's horizon and ends below the upper edge of the sand, so that no
        // strip of sky shows on either side.
        PaintSea(0.5, 0.78);
        QPainterPath sand(QPointF(0, 1));
        sand.lineTo(0, 0.74);
        sand.cubicTo(width_ * 0.3, 0.68, width_ * 0.7, 0.82, width_, 0.72);
        sand.lineTo(width_, 1);
        Fill(light_.sun.darker(118));
        painter_.drawPath(sand);
        PaintPalm(Between(0.1, 0.3) * width_);
        const QPointF parasol(Between(0.55, 0.8) * width_, 0.74);
        painter_.setPen(QPen(QColor(0xefe3c8), 0.012));
        painter_.drawLine(parasol, parasol + QPointF(0.02, 0.16));
        painter_.setPen(Qt::NoPen);
        for (int stripe = 0; stripe < 6; ++stripe) {
            Fill(stripe % 2 ? QColor(0xf4ead2) : QColor(0xc9402f));
            // Angles are in sixteenths of a degree, counted from the right. Six slices of 30
            // degrees make the upper half of the ellipse; stripe 2 begins at 960, which is 60
            // degrees.
            painter_.drawPie(QRectF(parasol - QPointF(0.13, 0.07), QSizeF(0.26, 0.17)), stripe * 30 * 16, 30 * 16);
        }
    }

    void PaintPalm(qreal x)
    {
        QPainterPath trunk(QPointF(x, 0.95));
        trunk.cubicTo(x + 0.02, 0.7, x + 0.1, 0.5, x + 0.12, 0.3);
        painter_.setPen(QPen(QColor(0x6b4a2c), 0.03, Qt::SolidLine, Qt::RoundCap));
        // The trunk is an open line. With the brush left from the sand, the area between its curve
        // and the straight line from end to end would be filled too.
        painter_.setBrush(Qt::NoBrush);
        painter_.drawPath(trunk);
        painter_.setPen(Qt::NoPen);
        // A factor of 100 leaves the colour as it is; 170 darkens the leaves in a dark hour.
        Fill(QColor(0x2f6b3a).darker(light_.land.value() < 100 ? 170 : 100));
        for (int leaf = 0; leaf < 7; ++leaf) {
            painter_.save();
            painter_.translate(x + 0.12, 0.3);
            // Seven leaves from -200 to 22 degrees, fanned over the top of the trunk, with the
            // outermost ones drooping on both sides.
            painter_.rotate(-200 + leaf * 37);
            QPainterPath path(QPointF(0, 0));
            path.quadTo(0.12, -0.06, 0.26, 0.03);
            path.quadTo(0.12, 0, 0, 0);
            painter_.drawPath(path);
            painter_.restore();
        }
    }

    void PaintMountains()
    {
        PaintSky(0.7);
        for (int ridge = 0; ridge < 4; ++ridge) {
            // The ridges lie at 0.42, 0.55, 0.68 and 0.81 and are painted from far to near, each
            // over the foot of the one behind. Peaks rise up to 0.13 above the first line, but
            // only 0.052 above the last.
            const qreal height = 0.42 + 0.13 * ridge;
            QPainterPath path(QPointF(0, 1));
            path.lineTo(0, height);
            for (qreal x = 0; x < width_ + 0.1; x += Between(0.08, 0.2))
                path.lineTo(x, height + Between(-0.13, 0.06) * (1 - 0.2 * ridge));
            path.lineTo(width_ + 0.2, 1);
            // From 0 at the farthest ridge to 1 at the nearest: the colour goes from the horizon's
            // to the land's, as haze makes it look.
            const qreal near = ridge / 3.0;
            Fill(QColor::fromRgbF(
                static_cast<float>(light_.horizon.redF() * (1 - near) + light_.land.redF() * near) * 0.85f,
                static_cast<float>(light_.horizon.greenF() * (1 - near) + light_.land.greenF() * near) * 0.85f,
                static_cast<float>(light_.horizon.blueF() * (1 - near) + light_.land.blueF() * near) * 0.85f));
            painter_.drawPath(path);
        }
        Fill(light_.land.darker(170));
        for (int tree = 0; tree < 16; ++tree) {
            const QPointF foot(Between(0, width_), Between(0.86, 1.02));
            const qreal height = Between(0.09, 0.2);
            painter_.drawPolygon(QPolygonF({foot + QPointF(-height / 4, 0), foot + QPointF(height / 4, 0),
                                            foot + QPointF(0, -height)}));
        }
    }

    void PaintStreet()
    {
        PaintSky(0.8);
        // Begins left of the picture, so that the first house is cut by the edge.
        qreal x = -0.05;
        while (x < width_) {
            const qreal breadth = Between(0.16, 0.3);
            const qreal top = Between(0.28, 0.5);
            const std::array<QRgb, 5> walls{0xd9835a, 0xe8c06a, 0x7fb0a8, 0xc96f72, 0xe9dcc0};
            const QColor wall = QColor(walls[static_cast<std::size_t>(random_.Next(5))]).darker(light_.land.value() < 100 ? 190 : 105);
            Fill(wall);
            painter_.drawRect(QRectF(x, top, breadth, 1));
            Fill(wall.darker(150));
            painter_.drawRect(QRectF(x - 0.01, top - 0.025, breadth + 0.02, 0.03));
            // The last row begins above 0.74 and ends above 0.815, clear of the street at 0.84.
            for (qreal y = top + 0.06; y < 0.74; y += 0.13) {
                // The limit keeps a strip of wall to the right of the last window. A house 0.2
                // wide has room for two, at 0.035 and 0.11.
                for (qreal window = x + 0.035; window < x + breadth - 0.05; window += 0.075) {
                    Fill(random_.Next(3) ? QColor(0xffdf8f) : QColor(0x3a4a5a));
                    painter_.drawRoundedRect(QRectF(window, y, 0.045, 0.075), 0.02, 0.02);
                }
            }
            x += breadth;
        }
        Fill(QColor(0x5b524c));
        painter_.drawRect(QRectF(0, 0.84, width_, 0.2));
        for (int lamp = 0; lamp < 12; ++lamp) {
            const qreal at = (lamp + 0.5) / 12;
            // The lamps hang on a sagging line: about 0.216 down at the ends and close to 0.32 in
            // the middle.
            Fill(QColor(0xffe9a8));
            painter_.drawEllipse(QPointF(at * width_, 0.2 + 0.12 * std::sin(at * M_PI)), 0.012, 0.012);
        }
    }

    void PaintTable()
    {
        QLinearGradient wood(0, 0, width_, 1);
        wood.setColorAt(0, QColor(0x9a6236));
        wood.setColorAt(1, QColor(0x5f3a1e));
        painter_.fillRect(QRectF(0, 0, width_, 1), wood);
        Fill(QColor(0, 0, 0, 40));
        for (qreal y = 0.16; y < 1; y += 0.17)
            painter_.drawRect(QRectF(0, y, width_, 0.006));
        QPointF at(0.16, Between(0.3, 0.6));
        // The place ends the loop, not the counter. A picture 1.333 wide takes four tiles, at
        // 0.16, 0.45, 0.74 and 1.03; one 0.75 wide takes two.
        for (int tile = 0; at.x() < width_ - 0.1; ++tile) {
            painter_.save();
            painter_.translate(at);
            painter_.rotate(Between(-9, 9));
            PaintTile();
            painter_.restore();
            at += QPointF(0.29, Between(-0.08, 0.08));
        }
        Fill(QColor(0xf4ead2));  // a cup of coffee
        const QPointF cup(width_ - 0.2, 0.84);
        painter_.drawEllipse(cup, 0.15, 0.15);
        Fill(QColor(0x3b2317));
        painter_.drawEllipse(cup, 0.11, 0.11);
    }

    // Paints around the origin; the caller moves and turns the painter first.
    void PaintTile()
    {
        const QRectF tile(-0.13, -0.065, 0.26, 0.13);
        Fill(QColor(0, 0, 0, 70));
        painter_.drawRoundedRect(tile.translated(0.008, 0.012), 0.02, 0.02);
        Fill(QColor(0xf7efdc));
        painter_.drawRoundedRect(tile, 0.02, 0.02);
        Fill(QColor(0x2b2320));
        painter_.drawRect(QRectF(-0.002, -0.045, 0.004, 0.09));
        for (const qreal middle : {-0.065, 0.065}) {
            const int pips = random_.Next(7);
            for (int i = 0; i < pips; ++i) {
                // Several pips stand evenly on a circle, a single one in the middle. For a blank
                // half the loop does not run, so nothing is divided by zero.
                const qreal angle = 2 * M_PI * i / pips;
                const qreal reach = pips == 1 ? 0 : 0.034;
                painter_.drawEllipse(QPointF(middle + reach * std::cos(angle), reach * std::sin(angle)), 0.01, 0.01);
            }
        }
    }

    void PaintBoat()
    {
        PaintSky(0.6);
        Fill(light_.land.darker(130));
        painter_.drawEllipse(QPointF(Between(0.1, 0.9) * width_, 0.6), 0.4, 0.08);
        // Hides the lower part of the island, of which only the strip from 0.52 to 0.58 stays in
        // sight.
        PaintSea(0.58, 1);
        const QPointF boat(Between(0.3, 0.65) * width_, 0.76);
        Fill(QColor(0xf6f0e0));
        painter_.drawPolygon(QPolygonF({boat + QPointF(0.01, -0.42), boat + QPointF(0.01, -0.05),
                                        boat + QPointF(0.22, -0.05)}));
        Fill(QColor(0xc9402f));
        painter_.drawPolygon(QPolygonF({boat + QPointF(-0.01, -0.36), boat + QPointF(-0.01, -0.05),
                                        boat + QPointF(-0.14, -0.05)}));
        QPainterPath hull(boat + QPointF(-0.2, -0.03));
        hull.lineTo(boat + QPointF(0.27, -0.03));
        hull.quadTo(boat + QPointF(0.2, 0.09), boat + QPointF(0.1, 0.09));
        hull.lineTo(boat + QPointF(-0.12, 0.09));
        Fill(QColor(0x5f3a1e));
        painter_.drawPath(hull);
    }

    void Fill(const QColor& colour) { painter_.setBrush(colour); }

    QPainter& painter_;
    qreal width_;
    Base::Random random_;
    // Refers into the table of lights, which outlives any scene.
    const Light& light_;
};

}  // namespace

QByteArray DrawScenery(const QString& name, bool isThumbnail)
{
    // Serves only to spread names over the seeds. Unlike qHash, whose seed may differ from run to
    // run, it gives the same bytes each time.
    const QByteArray digest = QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Md5);
    // The first four bytes, read in a fixed order, so that the seed does not depend on the
    // machine.
    const auto seed = qFromLittleEndian<quint32>(digest.constData());
    static constexpr std::array<QSize, 4> forms{{{1200, 900}, {900, 1200}, {1000, 1000}, {1280, 720}}};
    // The light takes the remainder by four, so the form goes by the quotient and does not depend
    // on it. Seed 27 gives light 3 and, as 27 / 4 is 6, form 2: 1000 by 1000.
    QSizeF size = forms[seed / lights.size() % forms.size()];
    if (isThumbnail)
        size.scale(thumbnailSide, thumbnailSide, Qt::KeepAspectRatio);
    // The image starts with undefined pixels; the sky or the table top, painted first, covers them
    // all.
    QImage image(size.toSize(), QImage::Format_RGB32);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    Scene(painter, image.size(), seed).Paint();
    painter.end();

    QByteArray jpeg;
    QBuffer buffer(&jpeg);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "JPEG", 88);
    return jpeg;
}

}  // namespace Norvane::Standin
