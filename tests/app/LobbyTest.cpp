/*
 * Looks at the lobby when nothing is asked of it: where its bubble hangs, and how little it draws.
 * The first test compares areas in scene coordinates on two window sizes. The second visits one
 * place after another, touches the screen once, lets the game play on and then counts the frames
 * that the window swaps.
 */
#include "app/LobbyEvening.h"
#include "screens/bonuses/FreeCoinsTileView.h"
#include "screens/lobby/LobbyPlaces.h"
#include "screens/notifications/TooltipNotification.h"

#include <QtTest/qtesttouch.h>
#include <gtest/gtest.h>

namespace Norvane::App {

TEST(Lobby, HangsItsBubblesBesideItsButtons)
{
    for (const QSize size : {QSize(540, 960), QSize(600, 800)}) {
        SCOPED_TRACE(size.height());
        LobbyEvening evening({}, Phone{.size = size});
        ASSERT_TRUE(evening.isAtHome);
        ASSERT_TRUE(evening.game.Reaches([&] { return evening.Find<UI::Notifications::TooltipNotification>(); }, 30s));
        evening.Wait(1s);
        // The two items have different parents, so their rectangles compare only in scene
        // coordinates. There y grows downwards, and the bubble has to begin at or below the row's
        // bottom edge.
        const auto area = [](const QQuickItem* item) { return item->mapRectToScene(item->boundingRect()); };
        // "Training" stands in one row with it.
        const QRectF row = area(evening.Find<UI::Bonuses::FreeCoinsTileView>());
        const auto* bubble = evening.Find<UI::Notifications::TooltipNotification>();
        // It pops up in real time, a little too large at first.
        EXPECT_TRUE(evening.game.Reaches([&] { return row.bottom() <= area(bubble).top(); }, 1s));
        evening.Show(QStringLiteral("bubble-%1").arg(size.height()));
    }
}

TEST(Lobby, RestsWhileNobodyTouchesIt)
{
    namespace Places = UI::Lobby::Places;
    LobbyEvening evening;
    ASSERT_TRUE(evening.isAtHome);
    QQuickWindow& window = evening.game.window;
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    // Ornaments move in the time of the device.
    const auto drawn = [&window] {
        int pictures = 0;
        const auto counting = QObject::connect(&window, &QQuickWindow::frameSwapped, [&pictures] { ++pictures; });
        QElapsedTimer time;
        time.start();
        while (time.elapsed() < 500)
            QCoreApplication::processEvents();
        // The handler writes to a local variable by reference, so it must be gone before the
        // function returns.
        QObject::disconnect(counting);
        return pictures;
    };
    const auto navigation = evening.game.Get<UI::Navigation::NavigationService>();
    for (const auto& path : {Places::home.Path(), Places::store.Path(), Places::bonuses.Path(), Places::cashback.Path(),
                             Places::challenges.Path(), Places::events.Path(), Places::leaderboards.Path()}) {
        SCOPED_TRACE(path.toStdString());
        navigation->NavigateTo(path).Forget();
        QTest::touchEvent(&window, screen.get()).press(0, {5, 500});
        QTest::touchEvent(&window, screen.get()).release(0, {5, 500});
        evening.Wait(25s);
        int pictures = drawn();
        // Up to ten more spells of half a second: counts of 30, 12 and 2 would end the loop at the
        // third. Something that moves without end uses up all the tries and fails below.
        for (int i = 0; i < 10 && pictures > 3; ++i)  // what has begun comes to its end
            pictures = drawn();
        // At 60 frames a second a running animation would give about 30 in this spell, so 3 leaves
        // room for single updates only.
        EXPECT_LE(pictures, 3);
        // The next place then starts without the modals of this one.
        navigation->CloseAllModals(true);
    }
}

}  // namespace Norvane::App
