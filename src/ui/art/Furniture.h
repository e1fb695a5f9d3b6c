#pragma once

#include <QRectF>
#include <QStringList>

class QPainter;

/// The parts of every screen: buttons, frames, scrolls, rooms.
namespace Norvane::UI::Art {

using Arguments = QStringList;

void PaintButton(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);  // COLOUR/STATE
void PaintPanel(QPainter& painter, const QRectF& area, const Arguments& arguments,
                double unit);  // [AARRGGBB[/AARRGGBB]]
void PaintSheet(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);
void PaintRoll(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);
void PaintPlate(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);  // small dark wood
void PaintDisc(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);   // COLOUR/STATE
void PaintRope(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);
void PaintRoom(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);     // NAME
void PaintLetters(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);  // SIZE/TEXT
void PaintGroove(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);   // for bars

/// A vector picture of the assets: ASPECT/NAME, where the first is a Qt::AspectRatioMode.
void PaintPicture(QPainter& painter, const QRectF& area, const Arguments& arguments, double unit);

}  // namespace Norvane::UI::Art
