#pragma once

#include <QColor>
#include <QObject>

/// One value of the theme: a constant for C++ under its name, and a property for the layouts.
#define NORVANE_THEME(Type, name, ...)             \
    Q_PROPERTY(Type name READ name CONSTANT FINAL) \
public:                                            \
    static Type name() { return Type(__VA_ARGS__); }

namespace Norvane::UI {

/// How the whole game looks: a domino house of dark wood, parchment, rope and brass. Lengths are canvas units, times
/// are seconds.
class Theme : public QObject {
    Q_OBJECT

    // Materials
    NORVANE_THEME(QColor, ink, 0x3b, 0x22, 0x10)  // on parchment and ivory
    NORVANE_THEME(QColor, fadedInk, 0x7a, 0x55, 0x33)
    NORVANE_THEME(QColor, chalk, 0xff, 0xf4, 0xdc)  // on wood and on coloured faces
    NORVANE_THEME(QColor, parchment, 0xf3, 0xe1, 0xb8)
    NORVANE_THEME(QColor, wood, 0x5a, 0x35, 0x1c)
    NORVANE_THEME(QColor, darkWood, 0x33, 0x1c, 0x0e)
    NORVANE_THEME(QColor, brass, 0xe3, 0xac, 0x45)
    NORVANE_THEME(QColor, ivory, 0xfb, 0xf3, 0xe0)
    NORVANE_THEME(QColor, shade, 0, 0, 0, 150)  // over what is behind a popup

    // Meaning
    NORVANE_THEME(QColor, good, 0x3f, 0x8f, 0x3a)
    NORVANE_THEME(QColor, warning, 0xe0, 0x9a, 0x1c)
    NORVANE_THEME(QColor, danger, 0xb8, 0x33, 0x23)
    NORVANE_THEME(QColor, calm, 0x2e, 0x6f, 0x95)
    NORVANE_THEME(QColor, us, 0x2f, 0x7f, 0xb8)  // my team
    NORVANE_THEME(QColor, them, 0xc6, 0x4a, 0x2c)

    // Type
    NORVANE_THEME(QString, titleFont, QStringLiteral("Reggae One"))
    NORVANE_THEME(QString, textFont, QStringLiteral("Averia Serif GWF"))
    NORVANE_THEME(QString, arabicFont, QStringLiteral("Lemonada"))
    NORVANE_THEME(double, hugeText, 96)
    NORVANE_THEME(double, titleText, 64)
    NORVANE_THEME(double, headText, 50)
    NORVANE_THEME(double, bodyText, 40)
    NORVANE_THEME(double, smallText, 32)

    // Space
    NORVANE_THEME(double, gap, 24)
    NORVANE_THEME(double, margin, 48)
    NORVANE_THEME(double, touch, 110)  // the least a thumb can hit
    NORVANE_THEME(double, lobbyHead, 184)  // the lobby's bars, between which its tabs lie
    NORVANE_THEME(double, lobbyFoot, 201)
    NORVANE_THEME(double, tabRise, 25)  // of the selected tab, above its bar

    // Time
    NORVANE_THEME(double, quick, 0.15)
    NORVANE_THEME(double, roll, 0.4)  // a scroll opens or closes
};

}  // namespace Norvane::UI
