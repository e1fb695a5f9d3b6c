/*
 * Drives sheets, confirmations and toasts through a NotificationService and checks their answers,
 * taps, sizes and order. Notices is the stage with that service on it; time moves only when a test
 * calls Wait, and touches go to places looked up by a button's words. The cases lean on awkward
 * moments, such as a tap while a popup opens or folds, a handler that fails, or a toast withdrawn
 * before its turn. Popups are judged by what can be seen on the stage and by callbacks counted in
 * local variables.
 */
#include "domain/challenges/FakeChallengesRepository.h"
#include "ui/popups/NotificationService.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/buttons/ButtonExt.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Popups {

namespace {

using namespace Domain::Services::NotificationService;

// The service is built by hand from the scope and host of the base, which exist before it and
// outlive it. Several of its dependencies are null here.
struct Notices : Widgets::Stage {
    Notices()
        : service(scope, host, scope.Resolve<Domain::Localization::ILocalizationService>(), nullptr, nullptr, nullptr,
                  nullptr, std::make_shared<WaysOut>())
    {
    }

    template <class T>
    T* Shown()
    {
        // Popups that are hidden or fully transparent do not count, and the last match wins. Null
        // means that none can be seen, which the tests use as proof of closing.
        T* shown = nullptr;
        for (T* item : host->Root().findChildren<T*>())
            if (item->isVisible() && item->opacity() > 0)
                shown = item;
        return shown;
    }
    void Wait(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }

    NotificationService service;
};

/// Of a button by its words, in the window.
QPointF PlaceOf(const QQuickItem& item, const QString& label)
{
    // Depth first, and the first match ends the search. A null point means not found, so callers
    // get no other sign that a label is wrong.
    if (qobject_cast<const Widgets::ButtonExt*>(&item) && item.property("text") == label)
        return item.mapToScene(item.boundingRect().center());
    for (const QQuickItem* child : item.childItems())
        if (const QPointF place = PlaceOf(*child, label); !place.isNull())
            return place;
    return {};
}

/// The popup closes all the same.
Base::Task<> Refuse(bool atOnce)
{
    struct Later {
        static Base::Task<> Refuse()
        {
            throw Base::Exception(QStringLiteral("refused"));
            // Never reached, but it makes the function a coroutine: the throw ends up in the
            // returned task. Without it the exception would go straight to the caller, as it does
            // in the atOnce case.
            co_return;
        }
    };
    if (atOnce)
        throw Base::Exception(QStringLiteral("refused at once"));
    return Later::Refuse();
}

}  // namespace

TEST(Popups, AConfirmationIsAnsweredOnce)
{
    struct Case {
        const char* by;
        std::function<void(Notices&, SheetPopup&)> act;
        // Null where the case does not fix the answer. Those answers are gathered in byButtons and
        // compared only as a whole.
        const char* answer;
    };
    const std::vector<Case> cases = {
        {"first button", [](Notices&, SheetPopup& popup) { popup.ClickButton(0); }, nullptr},
        {"second button", [](Notices&, SheetPopup& popup) { popup.ClickButton(1); }, nullptr},
        {"a tap beside it", [](Notices&, SheetPopup& popup) { popup.OnDisablerClicked(); }, "no"},
        {"its service", [](Notices& notices, SheetPopup&) { notices.service.HideConfirmation(); }, "no"},
    };
    QStringList byButtons;
    // The ASSERT macros return from this lambda only, so it has to return void, and a failed case
    // does not keep the next ones from running.
    const auto check = [&byButtons](const Case& one, bool failsAtOnce) {
        Notices notices;
        QStringList answers;
        const auto say = [&answers, failsAtOnce](const char* answer) {
            return [&answers, answer, failsAtOnce] {
                answers << QString::fromLatin1(answer);
                return Refuse(failsAtOnce);
            };
        };
        notices.service.ShowConfirmation({ConfirmationType::QuitApp, say("yes"), say("no")});
        notices.Wait(100);
        // After 100 ms the sheet is still opening and may not be visible yet. A tap beside it must
        // be ignored now; otherwise it would answer "no" and nothing would be left to act on at
        // 1000 ms.
        if (auto* opening = notices.Shown<SheetPopup>())
            opening->OnDisablerClicked();  // the second tap of a quick pair
        notices.Wait(900);
        auto* popup = notices.Shown<SheetPopup>();
        ASSERT_TRUE(popup) << one.by;
        one.act(notices, *popup);
        // Repeated with no time in between, while the popup is still closing. The handler must not
        // run again, even when its first run failed.
        one.act(notices, *popup);
        notices.Wait(1000);
        ASSERT_EQ(answers.size(), 1) << one.by;
        if (one.answer)
            EXPECT_EQ(answers.front(), QLatin1String(one.answer)) << one.by;
        else
            byButtons << answers.front();
        EXPECT_FALSE(notices.service.CurrentConfirmationPopup()) << one.by;
        EXPECT_FALSE(notices.Shown<SheetPopup>()) << one.by;
    };
    for (const Case& one : cases) {
        check(one, false);
        check(one, true);
    }
    byButtons.sort();
    // Two button cases, each with two ways of failing, give four answers. Sorted, they show two of
    // each without saying which button stands for yes.
    EXPECT_EQ(byButtons.join(u' '), u"no no yes yes");
}

TEST(Popups, ARollUpTakesNoMoreTaps)
{
    Notices notices;
    Widgets::ButtonExt behind;
    // Lies under the popup and fills the screen, so any tap that the closing sheet lets through
    // would be counted.
    notices.Put(behind, *notices.host->Root().LayerItem(Layer::Screens), {0, 0, 1080, 1920});
    int taps = 0;
    QObject::connect(&behind, &Widgets::ButtonExt::clicked, [&taps] { ++taps; });
    for (const bool saysNo : {false, true}) {
        int bought = 0;
        notices.service.ShowPurchaseNameChangePopup({}, QStringLiteral("€ 4.99"), [&bought] { ++bought; });
        for (int i = 0; i < 2; ++i) {
            notices.LayOut(notices.host->Root());
            notices.Wait(1000);
        }
        // Both places are read after layout and opening, and before the first tap, since the
        // buttons move once the sheet rolls up.
        const QPointF no = PlaceOf(*notices.Shown<SheetPopup>(), QStringLiteral("No"));
        const QPointF yes = PlaceOf(*notices.Shown<SheetPopup>(), QStringLiteral("€ 4.99"));
        if (saysNo)
            notices.TapByTouch(no);
        // Without a no, the first tap buys and the two after it, 40 ms apart, must do nothing.
        // After a no, all three must do nothing.
        for (int i = 0; i < 3; ++i) {
            notices.TapByTouch(yes);
            notices.Wait(40);
        }
        EXPECT_EQ(bought, saysNo ? 0 : 1);
        notices.Wait(1000);
        EXPECT_FALSE(notices.Shown<SheetPopup>());
    }
    EXPECT_EQ(taps, 0);
}

TEST(Popups, AScrollGrowsWithItsContentAndOpensAgainWhileItFolds)
{
    Notices notices;
    auto& scroll = *notices.host->Create<SheetPopup>(QStringLiteral("MessageScroll"), notices.scope,
                                                     notices.host->Root().LayerItem(Layer::Popups));
    int updates = 0;
    scroll.Own(scroll.OnUpdated().SafeSubscribe([&updates] { ++updates; }));
    scroll.SetMessage(QStringLiteral("One line"));
    notices.LayOut(scroll);
    scroll.Show();
    notices.Wait(1000);
    const double small = scroll.scrollSize();
    // Fully open, the scroll is as tall as its content. New text does not make it jump: the size
    // stays the same after layout, lies in between at 200 ms and has caught up by 500.
    EXPECT_EQ(small, scroll.contentHeight());
    scroll.SetQuestion(QStringLiteral("And another"));
    notices.LayOut(scroll);
    EXPECT_EQ(scroll.scrollSize(), small);
    notices.Wait(200);
    EXPECT_GT(scroll.scrollSize(), small);
    EXPECT_LT(scroll.scrollSize(), scroll.contentHeight());
    notices.Wait(300);
    EXPECT_EQ(scroll.scrollSize(), scroll.contentHeight());
    // Counts from before the first message, so only the growth of the open scroll may report an
    // update.
    EXPECT_EQ(updates, 1);

    // With folding the popup stays alive after a tap beside it. Show after 100 ms turns the fold
    // around and must win, while an undisturbed fold ends at 0.
    scroll.SetFoldInsteadOfHide(true);
    scroll.OnDisablerClicked();
    notices.Wait(100);
    scroll.Show();
    notices.Wait(1000);
    EXPECT_EQ(scroll.openness(), 1);
    scroll.OnDisablerClicked();
    notices.Wait(1000);
    EXPECT_EQ(scroll.openness(), 0);
}

TEST(Popups, TheNewestQuestionIsTheCurrentOne)
{
    Notices notices;
    const ConfirmationPtr first = notices.service.ShowConfirmation({ConfirmationType::QuitGame, {}, {}});
    const ConfirmationPtr second = notices.service.ShowConfirmation({ConfirmationType::Logout, {}, {}});
    notices.Wait(1000);
    // The older popup's end must not clear the pointer to the newer one.
    first->Hide();
    notices.Wait(1000);
    EXPECT_EQ(notices.service.CurrentConfirmationPopup(), second);
}

TEST(Popups, ToastsComeOneAfterTheOther)
{
    Notices notices;
    std::vector<PopupPtr> toasts;
    QStringList gone;
    for (const char* name : {"first", "withdrawn", "last"}) {
        toasts.push_back(notices.service.ShowToast(ToastType::Error, ToastClass::Info));
        // The service owns the subscriptions, so they outlast the loop. Each name is copied into
        // its callback, because the loop variable changes.
        notices.service.Own(
            toasts.back()->OnDestroyed().SafeSubscribe([&gone, name] { gone << QString::fromLatin1(name); }));
    }
    const auto onScreen = [&notices] {
        const auto all = notices.host->Root().findChildren<Toast*>();
        // An offset of 1100 or more counts as off screen, which leaves out toasts that still wait
        // for their turn.
        return std::count_if(all.begin(), all.end(), [](const Toast* toast) { return toast->offset() < 1100; });
    };
    notices.Wait(600);
    // At 600 ms the first toast is still up. The withdrawn one is gone at once and takes no time
    // from the queue: by 3700 ms the first has gone and the last is showing, by 6900 that has gone
    // too.
    toasts[1]->Hide();  // before its turn
    notices.Wait(600);
    EXPECT_EQ(gone.join(u' '), u"withdrawn");
    EXPECT_EQ(onScreen(), 1);
    notices.Wait(2500);
    EXPECT_EQ(gone.join(u' '), u"withdrawn first");
    EXPECT_EQ(onScreen(), 1);
    notices.Wait(3200);
    EXPECT_EQ(gone.join(u' '), u"withdrawn first last");
}

TEST(Popups, WaitingMilestonesKeepTheirNames)
{
    Notices notices;
    const auto achievements = std::make_shared<Domain::Challenges::FakeChallengesRepository>();
    notices.scope.BindInstance<Domain::Challenges::IChallengesRepository>(achievements);
    for (const char* id : {"sendGifts", "winGameDraw"}) {
        // The second round replaces the milestone while the first toast is still around. The toast
        // must have taken its text from sendGifts when it was asked for, or it would name the
        // other one.
        achievements->milestone.emplace().id = QString::fromUtf8(id);
        notices.service.ShowToast(ToastType::AchievementMilestone, ToastClass::Info);
    }
    notices.Wait(500);
    EXPECT_EQ(notices.host->Root().findChild<Toast*>()->message(), u"Reached: gifts");
}

}  // namespace Norvane::UI::Popups
