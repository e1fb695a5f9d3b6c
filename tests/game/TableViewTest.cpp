/*
 * Plays a match on the real TableView with simulated mouse input, then taps the button that
 * continues and plays a second one. The stage supplies the window, the services and the manual
 * clock, while a TroubledClient without trouble acts as the server. Each start adds a client to a
 * list, which keeps the clients alive and shows how many matches were begun.
 */
#include "game/TableFixture.h"
#include "game/view/RegisterTypes.h"
#include "game/view/TableView.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/buttons/ButtonExt.h"

#include <gtest/gtest.h>

namespace Norvane::Games::Tessellar {

/// With the real layout and a real mouse: a match is played, ended, and another one begun.
TEST(TableView, IsPlayedByTouch)
{
    RegisterTypes();
    UI::Widgets::Stage stage;
    const auto random = std::make_shared<Base::Random>(7);
    // Bound before the view is created, so that the table can share the seeded source with the
    // clients.
    stage.scope.BindInstance(random);
    auto* view = stage.host->Create<TableView>(QStringLiteral("Table"), stage.scope,
                                               stage.host->Root().LayerItem(UI::Layer::Screens));
    view->setSize(stage.host->Root().size());
    view->SetOffersContinue(true);
    Gameplay& table = view->Table();
    const QString me = QStringLiteral("me");
    const Vantrel::GameInfo info = Vantrel::MatchOf(QStringLiteral("block"), {{me}, {QStringLiteral("bot0")}}, 5);

    std::vector<std::shared_ptr<TroubledClient>> clients;
    const auto start = [&] {
        clients.push_back(std::make_shared<TroubledClient>(info, stage.clock, random, 0));
        table.StartGame(clients.back(), QStringLiteral("TRAINING"));
        clients.back()->server.StartGame();
    };
    // The view's signal runs the same function that starts the first match below, so a second
    // client can come only from the button.
    QObject::connect(view, &TableView::continued, view, start);
    start();

    const auto playByTouch = [&] {
        for (Tile* tile : table.seats.MyTiles().Tiles()) {
            if (!tile->moves || tile->moves->empty())
                continue;
            const Move move = tile->moves->front();
            const Tile* end = table.layout.Branch(move.direction)->GetLastJointTile();
            stage.Press(table.cameras->ToCanvas(tile->WorldPosition()));
            // The tile is dragged to the open side of the branch's last tile, or to the middle of
            // the layout while that branch has none.
            const QPointF to =
                end ? table.cameras->ToCanvas(end->SidePoint(move.direction)) : table.layout.Borders().center();
            stage.Pass(120);
            // Stops 60 above the target first, so that the table sees a drag with a stage in
            // between and not a jump.
            stage.Move(to - QPointF(0, 60));
            stage.Pass(120);
            stage.Move(to);
            stage.Release(to);
            return;
        }
    };
    const auto advanceUntil = [&](const std::function<bool()>& condition) {
        // At most 3000 steps of 400 ms, 20 minutes of play, besides the time the drags take; a
        // match that hangs fails instead of running on.
        for (int i = 0; i < 3000 && !condition(); ++i) {
            stage.clock->Advance(Base::Milliseconds(400));
            playByTouch();
        }
        return condition();
    };
    ASSERT_TRUE(advanceUntil([&] { return table.endings.canContinue(); }));

    UI::Widgets::ButtonExt* next = nullptr;
    for (auto* button : stage.host->Root().findChildren<UI::Widgets::ButtonExt*>())
        if (button->isVisible())
            next = button;
    ASSERT_TRUE(next);
    stage.Tap(next->mapToScene(QPointF(next->width() / 2, next->height() / 2)));
    ASSERT_EQ(clients.size(), 2u);
    EXPECT_FALSE(table.endings.isShown());
    EXPECT_TRUE(advanceUntil([&] { return table.layout.Lead() != nullptr; }));
    EXPECT_TRUE(advanceUntil([&] { return table.endings.canContinue(); }));
}

}  // namespace Norvane::Games::Tessellar
