/*
 * Opens a screen, a modal and a tooltip on a stage, then sends Escape to its window. Under the
 * loader nothing may go back. Once the loader is gone, one press hides the tooltip and closes the
 * modal together, and the screen beneath stays.
 */
#include "support/PopupServices.h"
#include "ui/navigation/BackButtonService.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Navigation {

TEST(BackButton, HidesATooltipAndGoesBack)
{
    Widgets::Stage stage;
    Route modal;
    modal.path = QStringLiteral("RateUsPopup");
    modal.view = modal.path;
    modal.isModal = true;
    Route main;
    main.path = QStringLiteral("Main");
    BindPopupServices(stage.scope, {{QStringLiteral("MainScene"), {main, modal}, {}}});
    const auto navigation = stage.scope.Resolve<NavigationService>();
    const auto tooltips = std::make_shared<Widgets::TooltipService>(stage.scope, stage.host);
    const auto notices = stage.scope.Resolve<Domain::Services::NotificationService::INotificationService>();
    const auto loader = std::make_shared<Widgets::GlobalLoaderService>(stage.scope, stage.host);
    const BackButtonService service(stage.host, tooltips, notices, navigation, loader);
    navigation->NavigateTo(QStringLiteral("MainScene:Main")).Forget();
    stage.Pass(1000);
    navigation->NavigateTo(QStringLiteral("*#RateUsPopup")).Forget();
    tooltips->Show({500, 500}, QStringLiteral("A double six."));
    stage.Pass(1000);
    // A QPointer turns null if the tooltip is deleted, so it cannot dangle.
    const QPointer<Widgets::Tooltip> tooltip = stage.host->Root().findChild<Widgets::Tooltip*>();
    ASSERT_TRUE(tooltip);

    {
        // The loader shows as long as this lives, so the end of the block takes it away.
        const Base::Disposable purchase = loader->Show();
        QKeyEvent press(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier);
        QCoreApplication::sendEvent(&stage.window, &press);
        EXPECT_TRUE(navigation->CurrentModalController()) << "nothing goes back under the loader";
    }
    // The second event is the repeat of a key held down; if it counted, it would go back once
    // more, from the screen itself.
    for (const bool isRepeated : {false, true}) {
        QKeyEvent press(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier, {}, isRepeated);
        QCoreApplication::sendEvent(&stage.window, &press);
    }
    EXPECT_TRUE(tooltip->isHiding());
    EXPECT_FALSE(navigation->CurrentModalController());
    EXPECT_TRUE(navigation->CurrentViewController()) << "one press, one step";
}

}  // namespace Norvane::UI::Navigation
