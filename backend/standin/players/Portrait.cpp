#include "standin/players/Portrait.h"

#include "base/random/Random.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QImage>
#include <QPainter>
#include <QPainterPath>
#include <QtEndian>

#include <array>

namespace Norvane::Standin {

namespace {

constexpr int size = 256;

struct Look {
    QColor skin;
    QColor hair;
    QColor shirt;
    QColor wall;
    int hairdo;
    int extra;
    bool beard;
};

template <std::size_t N>
QColor Pick(Base::Random& random, const std::array<QRgb, N>& colours)
{
    return QColor(colours[static_cast<std::size_t>(random.Next(static_cast<int>(N)))]);
}

Look LookOf(const QString& name)
{
    const QByteArray digest = QCryptographicHash::hash(name.toUtf8(), QCryptographicHash::Md5);
    Base::Random random(qFromLittleEndian<quint32>(digest.constData()));
    Look look;
    look.skin = Pick(random, std::array<QRgb, 6>{0xf6d2b0, 0xecbc94, 0xd9a074, 0xb97a50, 0x8d5a3a, 0x64402a});
    look.hair = Pick(random, std::array<QRgb, 7>{0x2a1d18, 0x4a2e1f, 0x7a4a25, 0xb8792f, 0xd9b25f, 0x9a3b22, 0xa9a49c});
    look.shirt =
        Pick(random, std::array<QRgb, 7>{0xa83a32, 0x2f6f73, 0x3d5a8f, 0xc98b2b, 0x5b7f3a, 0x6f4a7d, 0xe6dcc4});
    look.wall = Pick(random, std::array<QRgb, 6>{0x8fc3c9, 0xe9c48a, 0xb7cf95, 0xe0a58c, 0xa9b4d6, 0xd7c6a1});
    look.hairdo = random.Next(5);
    look.extra = random.Next(6);
    look.beard = random.Next(4) == 0;
    if (name.startsWith(u"f-")) {
        look.hairdo = 1 + look.hairdo % 3;
        look.beard = false;
    }
    return look;
}

void DrawBackHair(QPainter& painter, const Look& look)
{
    painter.setBrush(look.hair);
    if (look.hairdo == 1)
        painter.drawRoundedRect(QRectF(66, 76, 124, 128), 52, 52);
    else if (look.hairdo == 2)
        painter.drawEllipse(QPointF(128, 50), 26, 24);
    else if (look.hairdo == 3)
        painter.drawEllipse(QPointF(128, 100), 76, 70);
}

void DrawBody(QPainter& painter, const Look& look)
{
    painter.setBrush(look.shirt);
    painter.drawRoundedRect(QRectF(40, 196, 176, 120), 56, 56);
    painter.setBrush(look.skin.darker(112));
    painter.drawRoundedRect(QRectF(106, 160, 44, 56), 20, 20);
    painter.setBrush(look.skin);
    painter.drawEllipse(QPointF(74, 122), 11, 15);
    painter.drawEllipse(QPointF(182, 122), 11, 15);
    painter.drawRoundedRect(QRectF(76, 62, 104, 122), 50, 54);
}

void DrawFace(QPainter& painter, const Look& look)
{
    if (look.beard) {
        QPainterPath beard;
        beard.moveTo(78, 128);
        beard.cubicTo(84, 214, 172, 214, 178, 128);
        beard.cubicTo(166, 152, 152, 144, 128, 144);
        beard.cubicTo(104, 144, 90, 152, 78, 128);
        painter.setBrush(look.hair);
        painter.drawPath(beard);
    }
    for (const qreal x : {106.0, 150.0}) {
        painter.setBrush(Qt::white);
        painter.drawEllipse(QPointF(x, 116), 10, 9);
        painter.setBrush(QColor(0x2b2320));
        painter.drawEllipse(QPointF(x + 1, 117), 5.5, 6);
        painter.setBrush(Qt::white);
        painter.drawEllipse(QPointF(x + 3, 114.5), 1.8, 1.8);
    }
    painter.setPen(QPen(look.hair.darker(120), 5, Qt::SolidLine, Qt::RoundCap));
    painter.drawArc(QRectF(94, 98, 24, 14), 30 * 16, 120 * 16);
    painter.drawArc(QRectF(138, 98, 24, 14), 30 * 16, 120 * 16);
    painter.setPen(QPen(look.skin.darker(135), 4, Qt::SolidLine, Qt::RoundCap));
    painter.drawArc(QRectF(120, 122, 16, 16), 200 * 16, 140 * 16);
    painter.setPen(Qt::NoPen);
    QPainterPath smile;
    smile.moveTo(108, 152);
    smile.quadTo(128, 160, 148, 152);
    smile.quadTo(128, 178, 108, 152);
    painter.setBrush(QColor(0x8c2f2a));
    painter.drawPath(smile);
}

void DrawFrontHair(QPainter& painter, const Look& look)
{
    if (look.hairdo == 4)
        return;
    QPainterPath fringe;
    fringe.moveTo(72, 112);
    fringe.cubicTo(66, 40, 190, 40, 184, 112);
    fringe.cubicTo(176, 84, 160, 82, 138, 84);
    fringe.cubicTo(108, 86, 84, 86, 72, 112);
    painter.setBrush(look.hair);
    painter.drawPath(fringe);
}

void DrawExtra(QPainter& painter, const Look& look)
{
    if (look.extra == 0) {  // a headscarf
        QPainterPath scarf;
        scarf.moveTo(68, 96);
        scarf.cubicTo(70, 32, 186, 32, 188, 96);
        scarf.quadTo(128, 72, 68, 96);
        painter.setBrush(look.shirt);
        painter.drawPath(scarf);
        painter.setBrush(QColor(255, 255, 255, 170));
        for (const QPointF dot : {QPointF(100, 68), QPointF(128, 58), QPointF(156, 68)})
            painter.drawEllipse(dot, 5, 5);
    } else if (look.extra == 1) {  // glasses
        painter.setBrush(QColor(255, 255, 255, 50));
        painter.setPen(QPen(QColor(0x3b2b20), 4));
        painter.drawEllipse(QPointF(106, 117), 19, 17);
        painter.drawEllipse(QPointF(150, 117), 19, 17);
        painter.drawLine(QPointF(125, 115), QPointF(131, 115));
        painter.setPen(Qt::NoPen);
    } else if (look.extra == 2) {  // an earring
        painter.setBrush(QColor(0xe7b93c));
        painter.drawEllipse(QPointF(184, 142), 6, 6);
    }
}

}  // namespace

QByteArray DrawPortrait(const QString& name)
{
    const Look look = LookOf(name);
    QImage image(size, size, QImage::Format_RGB32);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    QLinearGradient wall(0, 0, 0, size);
    wall.setColorAt(0, look.wall.lighter(112));
    wall.setColorAt(1, look.wall.darker(118));
    painter.fillRect(image.rect(), wall);
    painter.setPen(Qt::NoPen);
    DrawBackHair(painter, look);
    DrawBody(painter, look);
    DrawFrontHair(painter, look);
    DrawFace(painter, look);
    DrawExtra(painter, look);
    painter.end();

    QByteArray png;
    QBuffer buffer(&png);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG");
    return png;
}

}  // namespace Norvane::Standin
