/*
 * Checks the queue that shows overlays one at a time, and the rate-us popup that is one of its
 * modals. Overlays sets up a small route table and starts on Main/Home; its actions either note
 * their name in a list or navigate to a modal. An action keeps its turn until it is hidden or its
 * popup ends, and only then does the next one start. RateUs builds on the same stage, opens its
 * popup by navigation and checks what is stored or sent when the player answers.
 */
#include "domain/services/overlay/OverlayAction.h"
#include "support/PopupServices.h"
#include "ui/popups/RateUsPopupView.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Popups {
namespace {

using Domain::Services::Overlay::OverlayAction;
using Navigation::Route;

struct Overlays : Widgets::Stage {
    Overlays()
    {
        const auto screen = [](const char* path, const char* view, bool isModal) {
            Route route;
            route.path = QString::fromUtf8(path);
            route.view = QString::fromUtf8(view);
            route.isModal = isModal;
            return route;
        };
        // The Missing route names a view that cannot be created here, while Unknown, used further
        // down, has no route at all. Both give the queue a popup that never opens.
        BindPopupServices(
            scope, {{QStringLiteral("MainScene"),
                     {screen("Main", "", false), screen("Main/Home", "", false), screen("Main/Domino", "", false),
                      screen("RateUsPopup", "RateUsPopup", true), screen("Missing", "NotThereYet", true)},
                     {}}});
        navigation = scope.Resolve<Navigation::NavigationService>();
        service = scope.Resolve<OverlayManagerService>();
        // The screen matters to the queue: on Main/Domino it drops its actions, so the tests begin
        // on another one.
        navigation->NavigateTo(QStringLiteral("MainScene:Main/Home")).Forget();
        Pass(1000);
    }

    std::shared_ptr<OverlayAction> Step(const char* name)
    {
        // The task is complete at once, yet that does not end the action. It holds its turn until
        // Hide or ClearCurrentAction, which lets a test decide when the next one comes.
        return std::make_shared<OverlayAction>([this, name] {
            shown << QString::fromUtf8(name);
            return Base::CompletedTask();
        });
    }
    std::shared_ptr<OverlayAction> Popup(const char* name)
    {
        const QString modal = QString::fromUtf8(name);
        // "*#" keeps the current screen and puts the modal over it. The modal's name also goes to
        // the action itself, which Step does without.
        return std::make_shared<OverlayAction>(
            [this, modal] { return navigation->NavigateTo(QStringLiteral("*#") + modal); }, modal);
    }

    std::shared_ptr<Navigation::NavigationService> navigation;
    std::shared_ptr<OverlayManagerService> service;
    QStringList shown;
};

}  // namespace

TEST(Overlays, TakeTurns)
{
    Overlays overlays;
    const auto first = overlays.Step("first");
    overlays.service->AddAction(first);
    overlays.service->AddAction(std::make_shared<OverlayAction>());  // shows nothing
    overlays.service->AddAction(overlays.Step("second"));
    overlays.service->AddAction(overlays.Step("third"));
    EXPECT_EQ(overlays.shown, QStringList{QStringLiteral("first")});
    first->Hide();
    // The second Hide comes when "second" already has its turn. If it counted again, "third" would
    // be shown and the size would be 3.
    first->Hide();
    EXPECT_EQ(overlays.shown.size(), 2);
    // The queue is emptied before the current action is cleared; in the other order "third" would
    // get its turn.
    overlays.service->ClearQueue();
    overlays.service->ClearCurrentAction();
    EXPECT_EQ(overlays.shown.size(), 2);
    overlays.service->AddAction(overlays.Step("after"));
    EXPECT_EQ(overlays.shown.size(), 3);
}

TEST(Overlays, EndWhereverTheirPopupsEnd)
{
    Overlays overlays;
    overlays.service->AddAction(overlays.Popup("RateUsPopup"));
    overlays.service->AddAction(overlays.Popup("Missing"));
    overlays.service->AddAction(overlays.Popup("Unknown"));
    overlays.service->AddAction(overlays.Step("last"));
    // The first popup is open and blocks the rest. Once it is left, the two that cannot open must
    // each give up their turn, or "last" would never be reached.
    overlays.Pass(1000);
    EXPECT_TRUE(overlays.navigation->IsModalActive(QStringLiteral("RateUsPopup")));
    EXPECT_TRUE(overlays.shown.isEmpty());
    overlays.navigation->GoBack().Forget();
    overlays.Pass(1000);
    EXPECT_EQ(overlays.shown, QStringList{QStringLiteral("last")});
}

TEST(Overlays, StayOutOfMatches)
{
    Overlays overlays;
    overlays.service->AddAction(overlays.Popup("RateUsPopup"));
    overlays.service->AddAction(overlays.Step("waited too long"));
    // Closing the modals ends the popup's turn while Main/Domino is the target, so the waiting
    // step must be dropped instead of shown.
    overlays.navigation->NavigateTo(QStringLiteral("MainScene:Main/Domino")).Forget();
    overlays.navigation->CloseAllModals();
    overlays.Pass(1000);
    const auto dropped = overlays.Step("ad");
    bool hasEnded = false;
    // Subscribed before the action is added, because a refused action ends within AddAction.
    // Whoever waits for its end must still hear of it.
    const Base::Disposable end = dropped->OnAfterHide().SafeSubscribe([] {}, {}, [&hasEnded] { hasEnded = true; });
    overlays.service->AddAction(dropped);
    EXPECT_TRUE(overlays.shown.isEmpty());
    EXPECT_TRUE(hasEnded);
}

// Opens the rate-us popup for each test. The application version is global to the process, so it
// is set before the popup opens and emptied again in the destructor. The view pointer comes from
// an unchecked cast and relies on the route above leading to a RateUsPopupView.
struct RateUs : Overlays {
    RateUs()
    {
        QCoreApplication::setApplicationVersion(QStringLiteral("2.14.3 (build 501)"));
        navigation->NavigateTo(QStringLiteral("*#RateUsPopup")).Forget();
        Pass(1000);
        view = static_cast<RateUsPopupView*>(navigation->CurrentModalController()->GetView());
    }
    ~RateUs() { QCoreApplication::setApplicationVersion({}); }
    bool IsOpen() const { return navigation->CurrentModalController() != nullptr; }

    // These initialisers run after the Overlays constructor and before the body of this one, so
    // the scope is already bound.
    std::shared_ptr<Outside> outside = scope.Resolve<Outside>();
    std::shared_ptr<Domain::PersistentData::RateUsPersistentRepository> store =
        scope.Resolve<Domain::PersistentData::RateUsPersistentRepository>();
    RateUsPopupView* view;
};

TEST(RateUs, LeavesThePlayerInPeaceForTwoDaysHoweverItEnds)
{
    const std::vector<std::pair<const char*, std::function<void(RateUs&)>>> ways = {
        {"yes", [](RateUs& popup) { popup.view->Yes(); }},
        {"no and away", [](RateUs& popup) { popup.view->No(), popup.view->Exit(); }},
        {"a letter", [](RateUs& popup) { popup.view->No(), popup.view->Submit(QString()); }},
        {"back", [](RateUs& popup) { popup.navigation->GoBack().Forget(); }},
    };
    for (const auto& [name, act] : ways) {
        RateUs popup;
        const qint64 now = popup.clock->DeviceTimeMs() / 1000;
        act(popup);
        EXPECT_FALSE(popup.IsOpen()) << name;
        // Two days are 172800 seconds on top of the device time in seconds. No time passes between
        // reading the clock and acting, so the sum must match exactly.
        EXPECT_EQ(popup.store->Data().RateUsTimeStamp.Value(), now + 2 * 24 * 60 * 60) << name;
        const bool isYes = name == std::string("yes");
        // Only a yes stores the version, and without its build part: "2.14.3 (build 501)" becomes
        // "2.14.3".
        EXPECT_EQ(popup.store->Data().LastReviewedVersion.Value(), isYes ? u"2.14.3" : u"") << name;
        popup.Pass(1000);
    }
}

TEST(RateUs, TakesNoTapsWhileItLeaves)
{
    // The round without leaving proves that the tap really hits the button; without it, zero
    // clicks would prove nothing.
    for (const bool isLeaving : {false, true}) {
        RateUs popup;
        const auto buttons = popup.view->findChildren<Widgets::ButtonExt*>();
        const auto no = std::find_if(buttons.begin(), buttons.end(),
                                     [](const auto* button) { return button->isVisible() && button->isOn(); });
        ASSERT_NE(no, buttons.end());
        int clicks = 0;
        QObject::connect(*no, &Widgets::ButtonExt::clicked, *no, [&clicks] { ++clicks; });
        // Taken before Exit, so that both rounds tap the same point even if the popup moves as it
        // leaves.
        const QPointF middle = (*no)->mapToScene((*no)->boundingRect().center());
        if (isLeaving)
            popup.view->Exit();
        popup.Tap(middle);
        EXPECT_EQ(clicks, isLeaving ? 0 : 1);
    }
}

TEST(RateUs, KeepsALetterThatCouldNotBeSent)
{
    RateUs popup;
    // Keeps the answer open, so the state between sending and failing can be seen: the buttons are
    // off while the letter is on its way.
    const Base::TaskCompletionSource<> desk;
    popup.outside->deskAnswer = desk.GetTask();
    popup.view->No();
    popup.view->Submit(QStringLiteral("More skulls"));
    EXPECT_FALSE(popup.view->areButtonsOn());
    desk.TrySetException(Domain::Core::Exceptions::DomainException(QStringLiteral("full")));
    EXPECT_TRUE(popup.IsOpen());
    EXPECT_TRUE(popup.view->areButtonsOn());
    // The next attempt succeeds at once and closes the popup. Both attempts are counted in asked,
    // the failed one included.
    popup.outside->deskAnswer = Base::CompletedTask();
    popup.view->Submit(QStringLiteral("More skulls"));
    EXPECT_FALSE(popup.IsOpen());
    EXPECT_EQ(popup.outside->asked.size(), 2);
}

}  // namespace Norvane::UI::Popups
