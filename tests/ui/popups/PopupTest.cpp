#include "domain/challenges/IChallengesRepository.h"
#include "ui/popups/NotificationService.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Popups
{

namespace
{

using namespace Domain::Services::NotificationService;

struct Notices : Widgets::Stage {
    Notices()
        : service(scope, host, scope.Resolve<Domain::Localization::ILocalizationService>(), nullptr, nullptr, nullptr,
                  nullptr, std::make_shared<WaysOut>())
    {
    }

    template <class T>
    T* Shown()
    {
        T* shown = nullptr;
        for (T* item : host->Root().findChildren<T*>())
            if (item->isVisible() && item->opacity() > 0)
                shown = item;
        return shown;
    }
    void Wait(int milliseconds) { clock->Advance(Base::Milliseconds(milliseconds)); }

    NotificationService service;
};

/// The popup closes all the same.
Base::Task<> Refuse()
{
    throw Base::Exception(QStringLiteral("refused"));
    co_return;
}

}  // namespace

TEST(Popups, AConfirmationIsAnsweredOnce)
{
    struct Case {
        const char* by;
        std::function<void(Notices&, SheetPopup&)> act;
        const char* answer;
    };
    const std::vector<Case> cases = {
        {"first button", [](Notices&, SheetPopup& popup) { popup.ClickButton(0); }, nullptr},
        {"second button", [](Notices&, SheetPopup& popup) { popup.ClickButton(1); }, nullptr},
        {"a tap beside it", [](Notices&, SheetPopup& popup) { popup.OnDisablerClicked(); }, "no"},
        {"its service", [](Notices& notices, SheetPopup&) { notices.service.HideConfirmation(); }, "no"},
    };
    QStringList byButtons;
    for (const Case& one : cases) {
        Notices notices;
        QStringList answers;
        const auto say = [&answers](const char* answer) {
            return [&answers, answer] {
                answers << QString::fromLatin1(answer);
                return Refuse();
            };
        };
        notices.service.ShowConfirmation({ConfirmationType::QuitApp, say("yes"), say("no")});
        notices.Wait(1000);
        auto* popup = notices.Shown<SheetPopup>();
        ASSERT_TRUE(popup) << one.by;
        one.act(notices, *popup);
        one.act(notices, *popup);
        notices.Wait(1000);
        ASSERT_EQ(answers.size(), 1) << one.by;
        if (one.answer)
            EXPECT_EQ(answers.front(), QLatin1String(one.answer)) << one.by;
        else
            byButtons << answers.front();
        EXPECT_FALSE(notices.service.CurrentConfirmationPopup()) << one.by;
    }
    byButtons.sort();
    EXPECT_EQ(byButtons, (QStringList{QStringLiteral("no"), QStringLiteral("yes")}));
}

TEST(Popups, ToastsComeOneAfterTheOther)
{
    Notices notices;
    int gone = 0;
    for (const ToastType type : {ToastType::Error, ToastType::Reconnect}) {
        const PopupPtr toast = notices.service.ShowToast(type, ToastClass::Info);
        notices.service.Own(toast->OnDestroyed().SafeSubscribe([&gone] { ++gone; }));
    }
    notices.Wait(600);
    EXPECT_EQ(gone, 0);
    for (int i = 0; i < 100 && gone < 1; ++i)
        notices.Wait(100);
    notices.Wait(600);
    EXPECT_EQ(gone, 1);
    ASSERT_TRUE(notices.Shown<Toast>());
    for (int i = 0; i < 100 && gone < 2; ++i)
        notices.Wait(100);
    EXPECT_EQ(gone, 2);
}

TEST(Popups, WaitingMilestonesKeepTheirNames)
{
    struct Achievements : Domain::Challenges::IChallengesRepository {
        std::optional<Domain::Challenges::Challenge> GetLatestMilestoneReachedAchievement() const override { return latest; }
        Domain::Challenges::Challenge latest;
    };
    Notices notices;
    const auto achievements = std::make_shared<Achievements>();
    notices.scope.BindInstance<Domain::Challenges::IChallengesRepository>(achievements);
    for (const char* id : {"sendGifts", "winGameDraw"}) {
        achievements->latest.id = QString::fromUtf8(id);
        notices.service.ShowToast(ToastType::AchievementMilestone, ToastClass::Info);
    }
    notices.Wait(500);
    EXPECT_EQ(notices.host->Root().findChild<Toast*>()->message(), u"Reached: gifts");
}

}  // namespace Norvane::UI::Popups
