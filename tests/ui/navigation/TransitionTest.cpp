/*
 * Runs transition tweens against a manual clock, so that values in the middle of an animation can
 * be read at exact times. A transition gets its properties first, then GetTween puts its motion on
 * the shared Tweens, and each Advance moves it on. The transitions are set up through their Qt
 * property names, as QML would do it.
 */
#include "base/time/ManualClock.h"
#include "ui/navigation/TransitionAnimations.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Navigation {

using namespace std::chrono_literals;

TEST(Transition, FadesSeveralItemsAtOnce)
{
    const auto clock = std::make_shared<Base::ManualClock>();
    Base::Tweens tweens(clock);
    QQuickItem first, second;
    // With no sprites the fade must still complete, and only once. Both items keep opacity 1 from
    // the first round, so the check on the second item holds there too.
    for (const int count : {2, 0}) {
        FadeInSprites fade;
        int ends = 0;
        const auto listening = fade.OnComplete().SafeSubscribe([&ends] { ++ends; });
        auto sprites = fade.property("sprites").value<QQmlListProperty<QQuickItem>>();
        for (QQuickItem* item : {&first, &second}) {
            if (count > 0)
                sprites.append(&sprites, item);
        }
        fade.GetTween(tweens);
        clock->Advance(200ms);
        if (count > 0) {
            EXPECT_GT(first.opacity(), 0);
            EXPECT_LT(first.opacity(), 1);
            EXPECT_EQ(second.opacity(), first.opacity());
        }
        clock->Advance(300ms);
        EXPECT_EQ(second.opacity(), 1);
        EXPECT_EQ(ends, 1);
    }
}

TEST(Transition, MovesAlongItsCurve)
{
    const auto clock = std::make_shared<Base::ManualClock>();
    Base::Tweens tweens(clock);
    for (const bool hasCurve : {false, true}) {
        QQuickItem item;
        DisappearToY leave;
        leave.setProperty("target", QVariant::fromValue(&item));
        leave.setProperty("destinationY", 100);
        if (hasCurve)
            leave.setProperty("easing", QEasingCurve(QEasingCurve::Linear));
        leave.GetTween(tweens);
        double farthest = 0;
        for (int frame = 0; frame < 40; ++frame) {
            clock->Advance(16ms);
            // The item ends at 100 either way, so an overshoot shows only in the largest y over
            // the 40 frames, 640 ms in all.
            farthest = std::max(farthest, item.y());
        }
        EXPECT_EQ(item.y(), 100);
        EXPECT_EQ(farthest > 100, !hasCurve) << "it overshoots";
    }
}

}  // namespace Norvane::UI::Navigation
