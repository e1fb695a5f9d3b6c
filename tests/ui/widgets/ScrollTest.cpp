/*
 * Presses, moves and releases are sent through the stage to nested scroll views and a carousel,
 * and the resulting offsets are compared. The main question is which item a gesture belongs to: a
 * drag goes to the view that scrolls its way, and a tap goes to a button unless it stops a glide.
 * Time matters as much as distance, since the speed of a drag decides how far things go after the
 * release.
 */
#include "ui/widgets/Stage.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/carousel/CarouselScrollRect.h"
#include "ui/widgets/carousel/CarouselSlot.h"
#include "ui/widgets/scroll/ScrollRectLightEx.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

/// A list that scrolls up and down, in a page that scrolls sideways, with a button in the list.
struct ScrollTest : testing::Test {
    // Both views start away from their ends, so a drag in either direction can move them. The page
    // can scroll by 2000 - 1000 = 1000 and the list by 2000 - 500 = 1500.
    ScrollTest()
    {
        page.SetHorizontal(true);
        page.SetVertical(false);
        page.SetContentWidth(2000);
        list.SetContentHeight(2000);
        stage.Put(page, stage.host->Root(), {0, 0, 1000, 1000});
        stage.Put(list, page, {0, 0, 500, 500});
        stage.Put(button, list, {0, 0, 500, 200});
        QObject::connect(&button, &ButtonExt::clicked, [this] { ++clicks; });
        page.SetOffset({500, 0});
        list.SetOffset({0, 500});
    }
    // Takes the items apart from the inside out while all of them still exist. They are members,
    // not owned by the stage, and the stage goes last.
    ~ScrollTest() override
    {
        button.setParentItem(nullptr);
        list.setParentItem(nullptr);
        page.setParentItem(nullptr);
    }

    Stage stage;
    ScrollRectEx page;
    ScrollRectEx list;
    ButtonExt button;
    int clicks = 0;
};

TEST_F(ScrollTest, EveryDragGoesToTheViewThatScrollsItsWay)
{
    struct Case {
        QPointF way;
        bool movesPage;
        bool movesList;
    };
    // The longer side of the way decides: 50 against 20 moves the page, 20 against 50 the list. At
    // 30 and 30 the inner list wins.
    const Case cases[] = {{{50, 20}, true, false}, {{-20, -50}, false, true}, {{30, 30}, false, true}};
    for (const QPointF& from : {QPointF(250, 100), QPointF(250, 400)}) {  // on the button, and beside it
        for (const Case& drag : cases) {
            page.SetOffset({500, 0});
            list.SetOffset({0, 500});
            stage.Press(from);
            stage.Move(from + drag.way);
            stage.Move(from + drag.way * 2);
            EXPECT_EQ(page.offset().x() != 500, drag.movesPage) << drag.way.x() << " from " << from.y();
            EXPECT_EQ(list.offset().y() != 500, drag.movesList) << drag.way.x() << " from " << from.y();
            stage.Release(from + drag.way * 2);
            // Lets the glide end, so that it can't shift the offsets set for the next case.
            stage.Pass(3000);
        }
    }
    // Half of the drags began on the button, and none of them may count as a click.
    EXPECT_EQ(clicks, 0);
    stage.Tap({250, 100});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollTest, TellsTheScreenOfItsDrags)
{
    QString told;
    QObject::connect(&list, &DragArea::dragBegan, [&told] { told += u'('; });
    QObject::connect(&list, &DragArea::dragged, [&told] { told += u'.'; });
    QObject::connect(&list, &DragArea::dragEnded, [&told] { told += u')'; });
    stage.Press({250, 400});
    stage.Move({250, 350});
    stage.Move({250, 300});
    stage.Release({250, 300});
    // Comes with no pause after the release, so the list is still moving. Catching it is reported
    // as a short drag of its own.
    stage.Tap({250, 100});
    EXPECT_EQ(told, u"(..)(.)");  // the tap has caught it gliding
}

TEST_F(ScrollTest, GlidesOnAndSpringsBack)
{
    stage.Press({250, 400});
    // Ten moves of 20 units every 16 ms give the list a speed of about 1250 units a second, which
    // it keeps up after the release.
    for (int y = 380; y >= 200; y -= 20) {
        stage.Pass(16);
        stage.Move({250, static_cast<double>(y)});
    }
    const double released = list.offset().y();
    stage.Release({250, 200});
    stage.Pass(200);
    EXPECT_GT(list.offset().y(), released + 50);

    stage.Tap({250, 100});  // catches it
    // The tap lands on a moving list, so it stops the list and does not reach the button.
    EXPECT_EQ(clicks, 0);
    const double caught = list.offset().y();
    stage.Pass(500);
    EXPECT_EQ(list.offset().y(), caught);

    // Position 1 is the top, offset 0, and position 0 the bottom, offset 2000 - 500 = 1500.
    list.SetVerticalNormalizedPosition(1);
    stage.Press({250, 100});
    stage.Move({250, 120});
    stage.Move({250, 420});
    // The finger goes 320 units beyond the top, but the list follows with resistance and stays
    // above -300. After the release it springs back to exactly 0.
    EXPECT_LT(list.offset().y(), -50);
    EXPECT_GT(list.offset().y(), -300);
    stage.Release({250, 420});
    stage.Pass(2000);
    EXPECT_EQ(list.offset().y(), 0);

    list.SetVerticalNormalizedPosition(0);
    EXPECT_EQ(list.offset().y(), 1500);
    list.SetContentHeight(600);
    // Shorter content leaves 600 - 500 = 100 to scroll, and the offset is brought into that range
    // at once.
    EXPECT_EQ(list.offset().y(), 100);
}

TEST(ScrollRectLightExTest, GlidesInWholeUnitsAndStops)
{
    Stage stage;
    ScrollRectLightEx list;
    list.SetContentHeight(2000);
    stage.Put(list, stage.host->Root(), {0, 0, 500, 500});
    list.SetOffset({0, 500});
    stage.Press({250, 300});
    stage.Move({250, 280});
    EXPECT_EQ(list.offset().y(), 520);
    stage.Release({250, 280});
    std::vector<double> places;
    const auto values = list.OnValueChanged().SafeSubscribe([&] { places.push_back(list.offset().y()); });
    stage.Pass(500);
    // The glide starts at 520 and its steps shrink by one, 4, 3, 2 and 1. The offset stays on
    // whole numbers and no change is reported after the last step.
    EXPECT_EQ(places, (std::vector<double>{524, 527, 529, 530}));
    list.setParentItem(nullptr);
}

// ---- carousel

struct CarouselTest : testing::Test {
    CarouselTest()
    {
        for (int i = 0; i < 5; ++i) {
            // The slots are stored backwards, index 0 in the last place, and added in that order
            // too. The carousel therefore has to go by the index and not by the order of its
            // children.
            slots[4 - i].SetIndex(i);
            stage.Put(slots[4 - i], carousel, {0, 0, 400, 600});
        }
        carousel.SetShouldHideSlots(true);
        carousel.SetStartIndex(1);
        carousel.SetStartInstantly(true);
        stage.Put(carousel, stage.host->Root(), {0, 0, 1080, 900});
    }
    ~CarouselTest() override { carousel.setParentItem(nullptr); }

    CarouselSlot& Slot(int index) { return slots[4 - index]; }
    // Distance of a slot's centre from the middle of the carousel: half of the slot's 400 is
    // added, half of the carousel's 1080 taken off. Zero means that the slot is centred.
    double Place(int index) { return Slot(index).x() + 200 - 540; }
    // Covers a tenth of the way, waits, then does the rest, so `milliseconds` sets how quick the
    // swipe is. The last pass lets the carousel come to rest.
    void Swipe(const QPointF& way, int milliseconds = 100)
    {
        const QPointF from(540, 400);
        stage.Press(from);
        stage.Move(from + way * 0.1);
        stage.Pass(milliseconds);
        stage.Move(from + way);
        stage.Release(from + way);
        stage.Pass(500);
    }

    Stage stage;
    std::array<CarouselSlot, 5> slots;
    CarouselScrollRect carousel;
};

TEST_F(CarouselTest, SwipesMoveByOneAndDragsEndAtTheNearest)
{
    struct Case {
        int start;
        QPointF way;
        int milliseconds;
        int end;
    };
    // A quick swipe of 180 turns by one, but the same way in 400 ms falls back to where it began.
    // At slots 0 and 4 there is nothing further to turn to. The long drag of 900 passes one slot
    // and ends at 3.
    const Case cases[] = {
        {1, {-180, 0}, 100, 2}, {1, {180, 0}, 100, 0}, {1, {-180, -60}, 100, 1},  // rather upwards
        {1, {-180, 0}, 400, 1}, {0, {180, 0}, 100, 0}, {4, {-180, 0}, 100, 4},   {1, {-900, 0}, 100, 3},
    };
    for (const Case& swipe : cases) {
        carousel.RotateToIndex(swipe.start, true);
        Swipe(swipe.way, swipe.milliseconds);
        EXPECT_EQ(carousel.currentSlotIndex(), swipe.end) << swipe.start << " by " << swipe.way.x();
        EXPECT_NEAR(Place(swipe.end), 0, 0.5);
        for (int i = 0; i < 5; ++i) {
            // At rest the current slot and its direct neighbours are visible, and the current one
            // alone can be played.
            EXPECT_EQ(Slot(i).isVisible(), std::abs(i - swipe.end) <= 1);
            EXPECT_EQ(Slot(i).canPlay(), i == swipe.end);
        }
    }
}

TEST_F(CarouselTest, PlayingARoomTurnsToTheSearchAndBack)
{
    Slot(1).OnRoomButtonClicked();
    Slot(1).OnRoomButtonClicked();
    // The neighbour disappears with the press, before any time passes. The ground follows later:
    // still 0 after 790 ms, full after 1190.
    EXPECT_FALSE(Slot(2).isVisible());
    stage.Pass(790);
    EXPECT_EQ(carousel.groundShown(), 0);
    stage.Pass(400);
    EXPECT_EQ(carousel.groundShown(), 1);
    EXPECT_EQ(Slot(1).turn(), 90);
    // Undoes the turn at once, with no animation to wait for.
    carousel.ResetSlots();
    EXPECT_EQ(carousel.groundShown(), 0);
    EXPECT_EQ(Slot(1).turn(), 0);
    EXPECT_TRUE(Slot(2).isVisible());
}

}  // namespace
}  // namespace Norvane::UI::Widgets
