/*
 * Two loading indicators are checked for when they appear and go, by starting waits of different
 * lengths and reading their opacity. The local one is shown and hidden directly; the global one
 * stays for as long as somebody holds a handle from `Show`. Both hold back short waits.
 */
#include "ui/widgets/Stage.h"
#include "ui/widgets/buttons/ButtonExt.h"
#include "ui/widgets/loaders/GlobalLoaderService.h"
#include "ui/widgets/loaders/LocalLoader.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

struct LoadersTest : testing::Test {
    Stage stage;
};

TEST_F(LoadersTest, ALocalLoaderNeverFlickers)
{
    LocalLoader loader;
    loader.Construct(stage.scope);
    // Shows twice and hides once, so calls to `Show` must not be counted. Hiding with `false` lets
    // the loader finish its fade, while `true` further down clears it at once.
    const auto wait = [&](int length) {
        loader.Show();
        loader.Show();
        stage.Pass(length);
        loader.Hide(false);
    };
    // A wait of 650 ms ends before the loader appears, and one of 750 ms is long enough. Once it
    // appears it stays a while: still full 500 ms after `Hide`, gone after 900.
    wait(650);
    stage.Pass(1000);
    EXPECT_EQ(loader.alpha(), 0);
    for (int cycle = 0; cycle < 2; ++cycle) {
        wait(750);
        stage.Pass(500);
        EXPECT_EQ(loader.alpha(), 1);
        stage.Pass(400);
        EXPECT_EQ(loader.alpha(), 0);
    }
    wait(750);
    stage.Pass(300);
    // Showing again 300 ms after `Hide` must cancel the pending hide, or the loader would fade in
    // the middle of the new wait.
    loader.Show();  // before it has gone
    stage.Pass(3000);
    EXPECT_EQ(loader.alpha(), 1);
    loader.Hide(true);
    EXPECT_EQ(loader.alpha(), 0);
}

TEST_F(LoadersTest, TheGlobalLoaderShowsOnlyLongWaits)
{
    GlobalLoaderService loaders(stage.scope, stage.host);
    const QQuickItem* layer = stage.host->Root().LayerItem(Layer::Popups);
    // Gives the opacity of the loader on the popup layer, or -1 when the layer has none. This
    // tells a loader that is present but still transparent from one that has been removed.
    const auto shown = [layer] {
        const auto* loader =
            layer->childItems().isEmpty() ? nullptr : qobject_cast<GlobalLoader*>(layer->childItems()[0]);
        return loader ? loader->alpha() : -1;
    };
    ButtonExt buy(stage.host->Root().LayerItem(Layer::Screens));
    buy.setSize({300, 300});
    int purchases = 0;
    Base::Disposable purchase;
    QObject::connect(&buy, &ButtonExt::clicked, [&] {
        ++purchases;
        purchase = loaders.Show();
    });
    stage.Tap({100, 100});
    stage.TapByTouch({100, 100});
    EXPECT_EQ(purchases, 1);
    stage.Pass(390);
    // The wait ends after 390 ms. The loader remains as a transparent item for some time, 0 at 600
    // ms, and is removed by 900.
    purchase.Dispose();
    stage.Pass(600);
    EXPECT_EQ(shown(), 0);
    stage.Pass(300);
    EXPECT_EQ(shown(), -1);

    Base::Disposable first = loaders.Show();
    stage.Pass(800);
    EXPECT_EQ(shown(), 1);
    first.Dispose();
    stage.Pass(600);
    // A new wait begins while the last loader may still be closing. Two handles are then open, and
    // giving back one of them must not close the loader they share.
    first = loaders.Show();
    Base::Disposable second = loaders.Show();
    first.Dispose();
    stage.Pass(2000);
    EXPECT_EQ(shown(), 1) << "somebody still waits";
    EXPECT_EQ(layer->childItems().size(), 1);
    second.Dispose();
    stage.Pass(2000);
    EXPECT_EQ(shown(), -1);
}

}  // namespace
}  // namespace Norvane::UI::Widgets
