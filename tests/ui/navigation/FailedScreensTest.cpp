/*
 * Checks what the player meets when a screen or modal cannot be built. FailingTestView throws
 * while it is constructed, and FailedScreens, made once from the scope, reacts to the failed
 * navigation. A failed modal leaves a toast, a failed screen leads home, and a sheet popup comes
 * when home fails too.
 */
#include "support/PopupServices.h"
#include "ui/popups/FailedScreens.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Popups {
namespace {

class FailingTestView : public Navigation::View {
    Q_OBJECT

public:
    void Construct(Base::Scope& scope) override
    {
        View::Construct(scope);
        // Nothing here binds this class, so resolving it throws out of Construct.
        scope.Resolve<FailingTestView>();  // a forgotten binding
    }
};

Navigation::Route Failing(const char* path, bool isModal = false)
{
    Navigation::Route route;
    route.path = QString::fromUtf8(path);
    route.view = QStringLiteral("FailingLayout");
    route.isModal = isModal;
    return route;
}

TEST(FailedScreens, NeverOpen)
{
    qmlRegisterType<FailingTestView>("Norvane", 1, 0, "FailingTestView");
    Widgets::Stage stage;
    Navigation::Route main;
    main.path = QStringLiteral("Main");
    Navigation::Route home;
    home.path = QStringLiteral("Main/Home");
    BindPopupServices(stage.scope, {{QStringLiteral("MainScene"),
                                     {main, home, Failing("Main/Shelf"), Failing("Main/Cellar"), Failing("Shop", true)},
                                     {}}});
    const auto navigation = stage.scope.Resolve<Navigation::NavigationService>();
    const auto waysOut = stage.scope.Resolve<WaysOut>();
    QString wayHome = QStringLiteral("MainScene:Main/Home");
    // Holds wayHome by reference, so the change further down turns home itself into a failing
    // screen.
    waysOut->GoHome = [&] { return navigation->NavigateTo(wayHome); };
    // Has to live to the end, as it is what answers the failures.
    const auto rescue = stage.scope.Instantiate<FailedScreens>();
    const auto go = [&](const char* path) {
        navigation->NavigateTo(QString::fromUtf8(path)).Forget();
        stage.Pass(1000);
    };

    go("MainScene:Main/Home");
    go("*#Shop");
    EXPECT_FALSE(navigation->CurrentModalController());
    EXPECT_TRUE(stage.host->Root().findChild<Toast*>());
    go("MainScene:Main/Shelf");
    EXPECT_EQ(navigation->CurrentViewController()->ControllerName(), u"Home");
    // Home could be reached, so the sheet is not needed yet.
    EXPECT_FALSE(stage.host->Root().findChild<SheetPopup*>());
    wayHome = QStringLiteral("MainScene:Main/Cellar");
    go("MainScene:Main/Shelf");
    EXPECT_TRUE(stage.host->Root().findChild<SheetPopup*>()) << "nothing is left but to begin anew";
}

}  // namespace
}  // namespace Norvane::UI::Popups

#include "FailedScreensTest.moc"
