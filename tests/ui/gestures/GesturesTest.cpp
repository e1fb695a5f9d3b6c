/*
 * Plays pointer and touch events into a stage and collects what GesturesService makes of them: a
 * swipe with its direction and ends, or a plain lift of the finger. One test tells the two apart
 * by how the finger moved just before it left, and one adds a second finger. Another checks that
 * positions are compared in the units of the scene and not in pixels of the window.
 */
#include "ui/gestures/GesturesService.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Gestures {
namespace {

TEST(GesturesTest, OnlyAFingerThatStillMovesHasSwiped)
{
    Widgets::Stage stage;
    GesturesService gestures(stage.host);
    QStringList seen;
    const auto swipes = gestures.OnSwipe().SafeSubscribe([&](const Swipe& swipe) {
        // The type's number picks the name, so the list has to follow the order of SwipeType.
        seen << QStringList({QStringLiteral("null"), QStringLiteral("up"), QStringLiteral("down"),
                             QStringLiteral("left"), QStringLiteral("right")})[static_cast<int>(swipe.type)];
    });
    const auto others = gestures.OnNonSwipePointerUp().SafeSubscribe([&] { seen << QStringLiteral("none"); });

    struct Case {
        const char* gesture;
        std::vector<QPointF> moves;  ///< the last one is where the finger leaves
    };
    // Moves are offsets from the start. Six last steps of 1 after a way of 900 are no swipe, but
    // one step of 1 after steps of 10 still is, while lifting without a further step is not. On
    // the exact diagonal up wins; at 50 to 45 the longer side, left, does.
    for (const auto& [gesture, moves] :
         std::vector<Case>{{"none", {{0, 0}}},
                           {"none", {{100, 0}, {200, 0}, {300, 0}, {300, 0}}},
                           {"right", {{10, 0}, {20, 0}, {30, 0}, {40, 0}, {41, 0}}},
                           {"none", {{10, 0}, {20, 0}, {30, 0}, {40, 0}, {40, 0}}},
                           {"none", {{0, 500}, {0, 900}, {0, 901}, {0, 902}, {0, 903}, {0, 904}, {0, 905}, {0, 906}}},
                           {"up", {{10, -10}, {20, -20}, {30, -30}, {40, -40}, {50, -50}}},
                           {"left", {{-10, -9}, {-20, -18}, {-30, -27}, {-40, -36}, {-50, -45}}},
                           {"down", {{0, 10}, {0, 20}, {0, 30}, {0, 40}, {0, 50}}}}) {
        seen.clear();
        const QPointF start(500, 950);
        stage.Press(start);
        for (std::size_t i = 0; i + 1 < moves.size(); ++i)
            stage.Move(start + moves[i]);
        stage.Release(start + moves.back());
        EXPECT_EQ(seen, QStringList(QString::fromLatin1(gesture))) << moves.back().x() << ' ' << moves.back().y();
    }
}

/// Keeps from the window what no real screen has sent.
struct Swallower : QObject {
    bool eventFilter(QObject*, QEvent*) override { return true; }
};

TEST(GesturesTest, ASecondFingerChangesNothing)
{
    Widgets::Stage stage;
    Swallower behindTheService;
    // Qt asks the filter installed last first, so this one, installed before the service is made,
    // comes after any the service adds.
    stage.window.installEventFilter(&behindTheService);
    GesturesService gestures(stage.host);
    std::vector<Swipe> seen;
    const auto swipes = gestures.OnSwipe().SafeSubscribe([&](const Swipe& swipe) { seen.push_back(swipe); });
    const QPointingDevice screen(QStringLiteral("screen"), 1, QInputDevice::DeviceType::TouchScreen,
                                 QPointingDevice::PointerType::Finger, QInputDevice::Capability::Position, 5, 0);
    const auto touch = [&](QEvent::Type type, const QList<QEventPoint>& points) {
        QTouchEvent event(type, &screen, Qt::NoModifier, points);
        QCoreApplication::sendEvent(&stage.window, &event);
    };
    const auto at = [](int id, QEventPoint::State state, double x) {
        return QEventPoint(id, state, {x, 500}, {x, 500});
    };
    touch(QEvent::TouchBegin, {at(1, QEventPoint::Pressed, 100)});
    touch(QEvent::TouchUpdate, {at(1, QEventPoint::Updated, 120), at(2, QEventPoint::Pressed, 900)});
    // The second finger comes first in the list and moves to the left, from 760 to 720, so the
    // service has to follow the id and not the place.
    for (const double x : {140.0, 160.0, 180.0})
        touch(QEvent::TouchUpdate, {at(2, QEventPoint::Updated, 900 - x), at(1, QEventPoint::Updated, x)});
    touch(QEvent::TouchUpdate, {at(2, QEventPoint::Updated, 20), at(1, QEventPoint::Released, 200)});
    // The second finger leaves last and must not add a swipe of its own.
    touch(QEvent::TouchEnd, {at(2, QEventPoint::Released, 10)});
    ASSERT_EQ(seen.size(), 1);
    EXPECT_EQ(seen[0].type, SwipeType::Right);
    EXPECT_EQ(seen[0].startPosition, QPointF(100, 500));
    EXPECT_EQ(seen[0].endPosition, QPointF(200, 500));
}

TEST(GesturesTest, KnowsWhereASwipeBegan)
{
    Widgets::Stage stage;
    stage.window.resize(540, 960);  // half a pixel a unit
    QQuickItem panel(stage.host->Root().LayerItem(Layer::Screens));
    panel.setPosition({500, 500});
    panel.setSize({100, 100});
    GesturesService gestures(stage.host);
    bool isInside = false;
    const auto ends = gestures.OnNonSwipePointerUp().SafeSubscribe(
        [&](const NonSwipePointerUp& end) { isInside = end.DidSwipeBeginInRect(panel); });
    // Pixel 275 is unit 550, inside the panel from 500 to 600; pixel 550 is unit 1100 and outside,
    // though the bare number would fit.
    for (const auto& [at, inside] : {std::pair{QPointF(275, 275), true}, {QPointF(550, 550), false}}) {
        stage.Press(at);
        stage.Release(at);
        EXPECT_EQ(isInside, inside);
    }
    panel.setParentItem(nullptr);
}

}  // namespace
}  // namespace Norvane::UI::Gestures
