/*
 * A list view is fed from a reactive collection through a model, and the test checks that it
 * builds items for about a screenful of rows, however many the collection holds. It then taps and
 * swipes through the stage, and at last edits the collection to see the rows follow. The
 * collection, the model and the list depend on each other in that order.
 */
#include "ui/widgets/Stage.h"
#include "ui/widgets/list/ListModel.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

struct Player {
    QString name;
    int level = 0;
    NORVANE_RECORD(Player, name, level)
};

TEST(List, ShowsTenThousandRowsWithAScreenful)
{
    Stage stage;
    Base::ReactiveCollection<Player> players;
    for (int i = 0; i < 10000; ++i)
        players.Add({QString::number(i), i});
    ListModel<Player> model(players);
    QQuickItem* list =
        stage.host->Create(QStringLiteral("TestList"), stage.scope, stage.host->Root().LayerItem(Layer::Screens));
    list->setProperty("model", QVariant::fromValue<QObject*>(&model));
    auto* view = list->childItems().constFirst();
    // Lays the scene out first, because rows are created and removed during layout, then collects
    // the names of the visible ones. Child items come in no promised row order, so callers look
    // for a name or sort.
    const auto shown = [&] {
        Stage::LayOut(stage.host->Root());
        QStringList names;
        for (const QQuickItem* row : view->property("contentItem").value<QQuickItem*>()->childItems()) {
            if (row->isVisible() && !row->objectName().isEmpty())
                names << row->objectName();
        }
        return names;
    };
    EXPECT_TRUE(shown().contains(QStringLiteral("0")));
    EXPECT_LT(shown().size(), 40);

    // Of a quick pair of taps the second one falls on a row that has slid there.
    for (const auto& [pause, taps] : {std::pair(0, 1), {100, 1}, {100, 1}, {400, 2}}) {
        stage.Pass(pause);
        stage.TapByTouch({500, 500});
        EXPECT_EQ(list->property("taps").toInt(), taps) << "after " << pause << " ms";
    }
    // No pause here: a tap 200 units away is counted at once, so the guard applies to the place as
    // well as the time.
    stage.TapByTouch({500, 700});
    EXPECT_EQ(list->property("taps").toInt(), 3) << "somewhere else";

    // Each swipe drags 800 units at 100 units per 10 ms and is then given two seconds to glide
    // out, so the list travels further than the finger.
    for (int swipe = 0; swipe < 30; ++swipe) {
        stage.Press({500, 900});
        for (int y = 900; y > 100; y -= 100) {
            stage.Move({500, static_cast<double>(y)});
            stage.Pass(10);
        }
        stage.Release({500, 100});
        stage.Pass(2000);
    }
    EXPECT_TRUE(shown().contains(QStringLiteral("1380")));
    EXPECT_LT(shown().size(), 40);

    // The steps give [7], [8, 7], [7, 8] and [9, 8], so each kind of change has to reach the view
    // for the result to match.
    players.Clear();
    players.Add({QStringLiteral("7"), 1});
    players.Insert(0, {QStringLiteral("8"), 1});
    players.Move(0, 1);
    players.Replace(0, {QStringLiteral("9"), 1});
    QStringList left = shown();
    left.sort();
    EXPECT_EQ(left, QStringList({QStringLiteral("8"), QStringLiteral("9")}));
    // The stage outlives the model, so the list is deleted here, while the model it shows still
    // exists.
    delete list;
}

}  // namespace
}  // namespace Norvane::UI::Widgets
