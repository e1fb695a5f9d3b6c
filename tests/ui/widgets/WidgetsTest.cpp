/*
 * Drives the widgets through taps, direct calls and a hand-moved clock, and checks what they tell,
 * where they stand and which sounds they play. Each test gets a fresh stage, so sounds, popups and
 * time do not carry over from one to the next. Animated widgets are checked after the clock has
 * passed a given time, often once in the middle and once at the end. Widgets made by the host sit
 * on one of its layers, while others are built on the stack and some of those are put on the
 * screen by hand.
 */
#include "base/log/Log.h"
#include "ui/navigation/View.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/accordion/AccordionMenu.h"
#include "ui/widgets/badge/Badge.h"
#include "ui/widgets/buttons/SelectableButton.h"
#include "ui/widgets/dropdown/DropdownButton.h"
#include "ui/widgets/layout/CenteredGridLayoutGroup.h"
#include "ui/widgets/layout/GridLayout.h"
#include "ui/widgets/layout/KeyboardDetectionUtil.h"
#include "ui/widgets/reportuser/ReportUserPopup.h"
#include "ui/widgets/scroll/ScrollRectEx.h"
#include "ui/widgets/tabs/TabSelector.h"
#include "ui/widgets/tooltip/TooltipService.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

QString Q(const char* text) { return QString::fromLatin1(text); }

struct WidgetsTest : testing::Test {
    Stage stage;
};

TEST_F(WidgetsTest, EveryLayoutLoadsWithoutAComplaint)
{
    QStringList complaints;
    // A layout with a faulty binding can load without throwing and only raise a warning, so the
    // warnings are gathered besides the check for exceptions.
    QObject::connect(&stage.host->Engine(), &QQmlEngine::warnings, [&](const QList<QQmlError>& errors) {
        for (const QQmlError& error : errors)
            complaints << error.toString();
    });
    for (const char* layout :
         {"AccordionSection", "AmountPad",       "ChipsPurse",    "ChoiceButton",   "CountBadge",    "CountDown",
          "Dropdown",         "HouseAvatar",     "InputField",    "LightAnimation", "LoaderRing",    "LoginButton",
          "MenuButton",       "NavigationTab",   "OthersAvatar",  "PlayerAvatar",   "ReportScroll",  "RewardFlight",
          "RoomCard",         "RopeAnimation",   "ShapedTitle",   "ShineAnimation", "SkippiesPurse", "ScrollArea",
          "TabStrip",         "ToggleAnimation", "TooltipBubble", "WaitingDomino",  "WaitingScreen"}) {
        EXPECT_NO_THROW(delete stage.host->Create(Q(layout), stage.scope, stage.host->Root().LayerItem(Layer::Screens)))
            << layout;
    }
    EXPECT_EQ(complaints, QStringList());
}

// ---- buttons

TEST_F(WidgetsTest, AButtonClicksOnceWhereItWasPressed)
{
    SelectableButton button;
    stage.Put(button, stage.host->Root(), {0, 0, 200, 100});
    QString told;
    QObject::connect(&button, &ButtonExt::clicked, [&told] { told += u'c'; });
    const auto selections = button.OnSelect().SafeSubscribe([&told] { told += u's'; });
    const QPointF inside(100, 50);
    const QPointF outside(300, 50);
    // Pressing inside and letting go outside is no click, nor is the reverse. Only the third pair
    // clicks, and the click is told before the selection, which gives "cs".
    for (const auto& [from, to] : {std::pair{inside, outside}, {outside, inside}, {inside, inside}}) {
        stage.Press(from);
        stage.Move(to);
        stage.Release(to);
        EXPECT_FALSE(button.isPressed());
    }
    EXPECT_EQ(told, u"cs");
    EXPECT_TRUE(button.isSelected());

    stage.Press(inside);
    // Disabling ends the press that is under way, so the release after it must not click.
    button.SetEnable(false);  // while it is held
    stage.Release(inside);
    EXPECT_FALSE(button.isPressed());
    stage.Tap(inside);
    EXPECT_EQ(told, u"cs");
    // Of all the gestures above only the one real click makes a sound.
    EXPECT_EQ(stage.device->played, QStringList{Q("button_click")});
    button.setParentItem(nullptr);
}

TEST_F(WidgetsTest, QuickTapsAllCount)
{
    ButtonExt button;
    stage.Put(button, stage.host->Root(), {0, 0, 200, 100});
    int clicks = 0;
    QObject::connect(&button, &ButtonExt::clicked, [&clicks] { ++clicks; });
    // Touch is used here because a second quick tap with the mouse may be taken for part of a
    // double click.
    for (int i = 0; i < 6; ++i)
        stage.TapByTouch({100, 50});
    EXPECT_EQ(clicks, 6);
    button.setParentItem(nullptr);
}

// ---- choosing

TEST_F(WidgetsTest, DropdownTellsOfAChoiceBeforeItCounts)
{
    Navigation::View screen;
    screen.Construct(stage.scope);
    DropdownMenu menu(&screen);
    menu.Init(Q("Choose"), {{Q("b"), Q("Bad words")}, {Q("a"), Q("Cheating")}});
    QStringList told;
    const auto changes = menu.OnOptionChange().SafeSubscribe(
        [&](const QString& key) { told << key + Q(" after ") + menu.GetSelectedOption(); });
    menu.ShowDropdown();
    menu.ChangeSelectedOption(Q("a"));
    menu.ShowDropdown();
    // Choosing the same option again closes the list but tells nobody. An unknown key, as below,
    // changes nothing either.
    menu.ChangeSelectedOption(Q("a"));
    EXPECT_FALSE(menu.isDropdownOpened());
    menu.SetSelectedOption(Q("nobody"));
    menu.SetSelectedOption(Q("b"));
    EXPECT_EQ(told, QStringList({Q("a after "), Q("b after a")}));
    EXPECT_EQ(menu.selectedOption(), u"Bad words");
    // Here "a" comes second, so the index does not follow the alphabetical order of the keys.
    EXPECT_EQ(menu.GetIndexOfSelectedOption(Q("a")), 1);
    EXPECT_EQ(menu.GetIndexOfSelectedOption(Q("c")), -1);

    menu.ShowDropdown();
    // Hiding the screen through its own method closes the list and keeps the choice. Making the
    // item invisible, further down, also clears the choice and brings the first caption back.
    screen.Hide();  // under another one
    EXPECT_FALSE(menu.isDropdownOpened());
    EXPECT_EQ(menu.GetSelectedOption(), u"b");
    screen.Show();

    menu.ShowDropdown();
    screen.setVisible(false);
    EXPECT_EQ(menu.GetSelectedOption(), u"");
    EXPECT_EQ(menu.selectedOption(), u"Choose");
    EXPECT_FALSE(menu.isDropdownOpened());
}

TEST_F(WidgetsTest, AnOpenDropdownCoversTheScreenAndClosesBesideIt)
{
    QQuickItem* screen = stage.host->Root().LayerItem(Layer::Screens);
    auto* menu = stage.host->Create<DropdownMenu>(Q("Dropdown"), stage.scope, screen);
    menu->setPosition({200, 300});
    menu->Init(Q("Choose"), {{Q("a"), Q("One")}, {Q("b"), Q("Two")}});
    ButtonExt behind(screen);
    behind.setSize({100, 100});
    int clicks = 0;
    QObject::connect(&behind, &ButtonExt::clicked, [&] { ++clicks; });

    stage.Tap({400, 350});
    stage.Tap({400, 350});
    EXPECT_TRUE(menu->isDropdownOpened()) << "a quick pair of taps counts as one";
    // Long enough for the next tap to count as a new one and not as part of the quick pair.
    stage.Pass(1000);
    // This point lies on the button behind, but an open list takes the tap to close itself. The
    // same tap at the end of the test, with the list closed, does reach the button.
    stage.Tap({50, 50});
    EXPECT_FALSE(menu->isDropdownOpened());
    EXPECT_EQ(clicks, 0);
    stage.Tap({400, 350});
    // The sum is 568, a height that falls on the second option.
    stage.Tap({400, 300 + 110 + 20 + 92 + 46});
    EXPECT_EQ(menu->GetSelectedOption(), u"b");
    stage.Tap({50, 50});
    EXPECT_EQ(clicks, 1);
    delete menu;
}

TEST_F(WidgetsTest, ALongDropdownStaysOnABroadScreen)
{
    stage.window.resize(1080, 1440);
    auto* menu =
        stage.host->Create<DropdownMenu>(Q("Dropdown"), stage.scope, stage.host->Root().LayerItem(Layer::Screens));
    DropdownMenu::Options options;
    // Makes twelve options, from "a" to "l", for a list that needs much room.
    for (char key = 'a'; key < 'm'; ++key)
        options[QString(QLatin1Char(key))] = Q("Option");
    menu->Init(Q("Choose"), options);
    const auto* list = menu->findChild<ScrollRectEx*>();
    // At 1300 only 140 are left below the menu's top, so a list more than 500 high cannot simply
    // hang down from there.
    for (const double y : {0, 600, 800, 1300}) {
        menu->setY(y);
        menu->ShowDropdown();
        // Scene coordinates are the window's own pixels, so the place can be held against the
        // window's height of 1440.
        const QRectF place = list->mapRectToScene(list->boundingRect());
        EXPECT_GE(place.top(), 0) << y;
        EXPECT_LE(place.bottom(), 1440) << y;
        EXPECT_GT(place.height(), 500) << y;
        menu->HideDropdown();
    }
    delete menu;
}

TEST_F(WidgetsTest, DropdownButtonSlidesItsButtonsInOneByOne)
{
    DropdownButton menu;
    menu.Construct(stage.scope);
    QQuickItem panel;
    std::array<ButtonExt, 4> buttons;
    for (ButtonExt& button : buttons)
        button.setParentItem(&panel);
    menu.SetPanel(&panel);
    menu.ShowOrHide();
    // The buttons start one after another: at 270 ms the first has arrived while the fourth still
    // waits at -400, and by 450 ms that one has arrived too.
    stage.Pass(270);
    EXPECT_EQ(buttons[0].x(), 0);
    EXPECT_EQ(buttons[3].x(), -400);
    stage.Pass(180);
    EXPECT_EQ(buttons[3].x(), 0);
    // A click on one of the panel's buttons closes the panel at once, with no time passing.
    buttons[3].Click();
    EXPECT_FALSE(menu.isPanelShown());

    menu.ShowOrHide();
    stage.Pass(50);
    // Turns the panel back while it is still opening. It stays shown until it has slid out, so the
    // flag changes only after some time.
    menu.ShowOrHide();
    EXPECT_TRUE(menu.isPanelShown());
    stage.Pass(200);
    EXPECT_FALSE(menu.isPanelShown());
    // The buttons were caught halfway the last time. Opening again must bring them to their first
    // places, not to where they were when turned back.
    menu.ShowOrHide();
    stage.Pass(500);
    EXPECT_EQ(buttons[3].x(), 0);  // where it stood at first
}

TEST_F(WidgetsTest, AccordionEndsAsItWasLastTold)
{
    AccordionMenu section;
    section.Construct(stage.scope);
    section.OnTileClick();
    stage.Pass(150);
    // The second click comes in the middle of opening. The section must turn round and end fully
    // closed, not finish opening first.
    section.OnTileClick();
    stage.Pass(400);
    EXPECT_EQ(section.openness(), 0);
    section.OnTileClick();
    stage.Pass(400);
    EXPECT_EQ(section.openness(), 1);
}

TEST_F(WidgetsTest, TabsMakeRoomForEachOther)
{
    TabSelector tabs;
    tabs.SetTabs({Q("BEGINNERS"), Q("ROOKIES"), Q("ADVANCED")});
    stage.Put(tabs, stage.host->Root(), {0, 0, 900, 100});
    std::vector<int> selected;
    const auto indices = tabs.InitialTabIndex().SafeSubscribe([&](int index) { selected.push_back(index); });
    tabs.Tap(0);
    tabs.Tap(1);
    // Three tabs share 900, so each gets 300. The offset is measured from the middle of the strip,
    // which makes it 0 for the second tab.
    EXPECT_EQ(tabs.knobWidth(), 300);
    EXPECT_EQ(tabs.knobOffset(), 0);
    // A tap during the knob's move is ignored. The same tap counts after 410 ms, so index 2 is
    // told once.
    tabs.Tap(2);  // the knob is still on its way
    stage.Pass(410);
    tabs.Tap(2);
    EXPECT_EQ(selected, (std::vector{0, 1, 2}));
    EXPECT_EQ(stage.device->played.size(), 2);

    // Two tabs are left with 450 each. The selected one now has its middle at 675, which is 225
    // from the strip's middle at 450.
    tabs.DisableTab(1);
    EXPECT_EQ(tabs.knobWidth(), 450);
    EXPECT_EQ(tabs.knobOffset(), 225);
    // A disabled tab cannot be selected, so the selection stays at 2.
    tabs.SelectTab(1);
    EXPECT_EQ(tabs.selectedTab(), 2);
    // Disabling the selected tab moves the selection to the one that remains, and a strip with a
    // single tab left is hidden.
    tabs.DisableTab(2);
    EXPECT_EQ(selected.back(), 0);
    EXPECT_EQ(stage.device->played.size(), 2);  // nobody has tapped
    EXPECT_FALSE(tabs.isVisible());
    tabs.setParentItem(nullptr);
}

TEST_F(WidgetsTest, BadgeCountsToNinetyNine)
{
    Badge badge;
    badge.Show({});
    EXPECT_FALSE(badge.isVisible());
    // Numbers above 99 are cut to "99+", and a message that is no number is shown as it stands.
    for (const auto& [message, text] : {std::pair{"99", "99"}, {"100", "99+"}, {"!", "!"}, {"", "!"}}) {
        badge.Show(Q(message));
        EXPECT_EQ(badge.badgeText(), Q(text));
    }
}

TEST_F(WidgetsTest, ReportsOnlyForAReason)
{
    auto* popup = stage.host->Create<ReportUserPopup>(Q("ReportScroll"), stage.scope,
                                                      stage.host->Root().LayerItem(Layer::Modals));
    int reports = 0;
    const auto reported = popup->OnReport().SafeSubscribe([&] { ++reports; });
    popup->dropdownMenu()->Init(Q("Choose"), {{Q("CHEATING"), Q("Cheating")}});
    popup->Show();
    stage.Pass(700);
    EXPECT_EQ(popup->contentOpacity(), 1);
    // No reason is chosen yet, so this call must not count as a report.
    popup->Report();
    popup->dropdownMenu()->SetSelectedOption(Q("CHEATING"));
    popup->Report();
    EXPECT_EQ(reports, 1);

    popup->OnDisablerClicked();
    // The popup is already closing. A second click must not disturb that, and the report after it
    // must not count.
    popup->OnDisablerClicked();
    popup->Report();
    stage.Pass(700);
    EXPECT_FALSE(popup->isVisible());
    // Five calls were made on the popup since it was shown, and only two of them sounded.
    EXPECT_EQ(stage.device->played.size(), 2);
    popup->Show();
    // Showing the popup again starts it without a reason, so the earlier choice cannot be reported
    // twice.
    EXPECT_FALSE(popup->canReport());
    EXPECT_EQ(popup->dropdownMenu()->GetSelectedOption(), u"");
    EXPECT_EQ(reports, 1);
}

// ---- tooltips

TEST_F(WidgetsTest, OneTooltipAtATime)
{
    TooltipService tooltips(stage.scope, stage.host);
    const QQuickItem* layer = stage.host->Root().LayerItem(Layer::HigherModals);
    // Nothing is shown yet, and hiding must bear that.
    tooltips.Hide();
    tooltips.Show({100, 900}, QString(36, u'x'));
    // New tooltips are added as the last child of the layer, so the last item is the one just
    // shown.
    auto* first = qobject_cast<Tooltip*>(layer->childItems().last());
    EXPECT_FALSE(first->isWidthLimited());
    stage.Pass(20);
    tooltips.Show({100, 900}, QString(37, u'x'), Q("Title"));
    auto* second = qobject_cast<Tooltip*>(layer->childItems().last());
    EXPECT_TRUE(second->isWidthLimited());
    stage.Pass(200);
    // Only the second is left after the change, so the pointer to the first must not be used from
    // here on.
    EXPECT_EQ(layer->childItems().size(), 1);
    EXPECT_EQ(second->bubbleScale(), 1);

    stage.Tap({800, 300});
    // The tap elsewhere has already sent the tooltip away, so this call comes on top of a closing
    // one.
    tooltips.Hide();
    stage.Pass(200);
    EXPECT_TRUE(layer->childItems().isEmpty());
}

// ---- layouts

TEST_F(WidgetsTest, GridKeepsItsGapsAndLaysOutOnceAFrame)
{
    GridLayout grid;
    grid.SetSpacing({20, 10});
    stage.Put(grid, stage.host->Root(), {0, 0, 400, 0});
    int rebuilds = 0;
    const auto rebuilt = grid.OnRebuildComplete().SafeSubscribe([&] { ++rebuilds; });
    std::array<QQuickItem, 3> cells;
    grid.AddChild(&cells[0]);
    grid.AddChild(&cells[1]);
    // Place 7 leaves a gap after the first two. With three columns it is row 2, column 1, counted
    // from 0.
    grid.AddChild(&cells[2], 7);
    stage.Pass(20);
    // Three additions within one frame lead to a single rebuild.
    EXPECT_EQ(rebuilds, 1);
    // Cells are 100 wide with gaps of 20, so three take 340 of the 400 and a fourth would need
    // 460. The 60 left over are split into margins of 30.
    EXPECT_EQ(grid.Columns(), 3);
    EXPECT_EQ(grid.Rows(), 3);
    // Three rows of 100 and two gaps of 10. The rows are counted up to the highest place taken,
    // empty places included.
    EXPECT_EQ(grid.height(), 320);
    EXPECT_EQ(cells[2].position(), QPointF(30 + 120, 220));
    // Row 1 runs from 110 to 210, so its lower edge already belongs to row 2.
    EXPECT_EQ(grid.WhichRowIsThisY(210), 2);
    grid.RemoveChild(&cells[0]);
    stage.Pass(20);
    // The cell keeps place 1 after its neighbour is gone, at 30 + 120.
    EXPECT_EQ(cells[1].x(), 150);
    grid.setWidth(10);  // too narrow for one
    stage.Pass(20);
    // There is at least one column even when no cell fits.
    EXPECT_EQ(grid.Columns(), 1);
    grid.setParentItem(nullptr);
}

TEST_F(WidgetsTest, CentredGridCentresItsLastLine)
{
    struct Case {
        Qt::Corner corner;
        Qt::Orientation axis;
        QPointF first;
        QPointF last;
    };
    // Seven cells of 100, three in a line, in 500 x 500.
    const Case cases[] = {
        {Qt::TopLeftCorner, Qt::Horizontal, {100, 100}, {200, 300}},
        {Qt::BottomRightCorner, Qt::Horizontal, {300, 300}, {200, 100}},
        {Qt::TopLeftCorner, Qt::Vertical, {100, 100}, {300, 200}},
    };
    std::array<QQuickItem, 8> cells;
    CenteredGridLayoutGroup grid;
    grid.setSize({500, 500});
    grid.SetChildAlignment(Qt::AlignCenter);
    for (QQuickItem& cell : cells)
        cell.setParentItem(&grid);
    // A hidden cell takes no place, which leaves seven of the eight. Three lines of three fill 300
    // of the 500, so the block starts at 100, and the single cell of the last line stands in the
    // middle at 200.
    cells[3].setVisible(false);
    for (const Case& layout : cases) {
        grid.SetStartCorner(layout.corner);
        grid.SetStartAxis(layout.axis);
        // The grid is used for all the cases, so both counts are set each time. Otherwise the
        // vertical case would keep the three columns of the one before.
        grid.SetFixedColumns(layout.axis == Qt::Horizontal ? 3 : 0);
        grid.SetFixedRows(layout.axis == Qt::Vertical ? 3 : 0);
        grid.Rebuild();
        EXPECT_EQ(cells[0].position(), layout.first);
        EXPECT_EQ(cells[7].position(), layout.last);
    }
}

TEST_F(WidgetsTest, PanelRisesOnceTheKeyboardStands)
{
    KeyboardDetectionUtil panel;
    panel.Construct(stage.scope);
    // Each new height within the wait starts it again, so the panel does not move while the
    // keyboard is still growing.
    for (const double height : {200.0, 500.0, 900.0}) {
        panel.OnKeyboardHeight(height);
        stage.Pass(200);
        EXPECT_EQ(panel.lift(), 0);
    }
    stage.Pass(300);
    // The lift is 500 although the last height told was 900, so it is not simply the keyboard's
    // height.
    EXPECT_EQ(panel.lift(), 500);
    panel.OnKeyboardHeight(0);
    stage.Pass(500);
    EXPECT_EQ(panel.lift(), 0);
}

}  // namespace
}  // namespace Norvane::UI::Widgets
