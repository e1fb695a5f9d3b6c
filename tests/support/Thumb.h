#pragma once

#include "base/random/Random.h"
#include "base/time/Clock.h"

#include <QtTest/qtesttouch.h>
#include <QWindow>

namespace Norvane {

/// How long people rest a finger on what they tap.
inline Base::Milliseconds TapTime(Base::Random& random) { return Base::Milliseconds(random.Next(60, 401)); }

/// A thumb on a window's glass, as people have it: it takes its time, and trembles meanwhile.
class Thumb {
public:
    using Pass = std::function<void(Base::Milliseconds)>;

    /// `pass` lets the time go on.
    Thumb(QWindow& window, Pass pass) : window_(window), pass_(std::move(pass)) {}

    void Tap(const QPoint& at) { Tap(at, TapTime(random_)); }
    void Tap(const QPoint& at, Base::Milliseconds time)
    {
        const QPoint trembling = at + QPoint(random_.Next(-1, 2), random_.Next(-1, 2));
        Touch().press(0, at).commit(false);
        pass_(time / 2);
        Touch().move(0, trembling).commit(false);
        pass_(time - time / 2);
        Touch().release(0, trembling).commit(false);
    }
    void Drag(const QPoint& from, const QPoint& to)
    {
        constexpr int steps = 6;
        Touch().press(0, from).commit(false);
        for (int step = 1; step <= steps; ++step) {
            pass_(Base::Milliseconds(40));
            Touch().move(0, from + (to - from) * step / steps).commit(false);
        }
        pass_(Base::Milliseconds(40));
        Touch().release(0, to).commit(false);
    }
    void Rest(Base::Milliseconds time) { pass_(time); }

    QPointingDevice* const screen = QTest::createTouchDevice();

private:
    QTest::QTouchEventSequence Touch() { return QTest::touchEvent(&window_, screen, false); }

    QWindow& window_;
    Pass pass_;
    Base::Random random_{1};
};

}  // namespace Norvane
