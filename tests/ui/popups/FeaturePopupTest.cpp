/*
 * Opens feature and system popups through NotificationService and follows them in simulated time
 * until they are gone. Features binds the services to a stage; a test sets up what it needs there,
 * follows the popup it gets back and lets time run with Pass. Outcomes are read from the popup's
 * own state, from the count of destroyed signals and from the requests noted in Outside.
 */
#include "support/PopupServices.h"
#include "ui/popups/StampCardPopup.h"
#include "ui/popups/XpBoosterActivatedPopup.h"
#include "ui/widgets/Stage.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Popups {
namespace {

struct Features : Widgets::Stage {
    Features()
    {
        BindPopupServices(scope);
        outside = scope.Resolve<Outside>();
        service = scope.Resolve<NotificationService>();
    }

    /// Counts how often the popup says that it is gone.
    void Follow(const Domain::Services::NotificationService::PopupPtr& popup)
    {
        end = popup->OnDestroyed().SafeSubscribe([this] { ++gone; });
    }
    template <class Popup>
    Popup& Shown()
    {
        // The result of findChild is used unchecked, so the popup must already be in the tree.
        // With several of one type a caller cannot choose, which is why the language test looks up
        // the last one itself.
        return *host->Root().findChild<Popup*>();
    }

    std::shared_ptr<Outside> outside;
    std::shared_ptr<NotificationService> service;
    Base::Disposable end;
    int gone = 0;
};

int Stamped(const QQuickItem& popup)
{
    int count = 0;
    for (const auto* coin : popup.findChildren<Widgets::StampCoin*>())
        count += coin->isStamped() ? 1 : 0;
    return count;
}

}  // namespace

TEST(StampCard, ShowsTheNewStampAndGoes)
{
    Features features;
    // Five of six stamps: the card opens with four, and the fifth lands within 400 ms.
    features.outside->SetStamps(5, 6);
    features.Follow(features.service->ShowStampCardPopup());
    auto& popup = features.Shown<StampCardPopup>();
    EXPECT_EQ(Stamped(popup), 4);
    features.Pass(400);
    EXPECT_EQ(Stamped(popup), 5);
    EXPECT_FALSE(popup.isStampCardReady());
    // The card is not full, so this must neither ask for the store nor close the popup early. It
    // is still there at 2600 ms and gone by 3000.
    popup.ClaimInStore();
    features.Pass(2200);
    EXPECT_EQ(features.gone, 0);
    features.Pass(400);
    EXPECT_EQ(features.gone, 1);
    EXPECT_TRUE(features.outside->asked.isEmpty());
}

TEST(StampCard, AFullOneLeadsToTheStoreOnce)
{
    Features features;
    features.outside->SetStamps(6, 6);
    features.Follow(features.service->ShowStampCardPopup());
    auto& popup = features.Shown<StampCardPopup>();
    features.Pass(1000);
    EXPECT_TRUE(popup.isStampCardReady() && popup.canClaim());
    // Two claims and a hide in a row must add up to one store request and one end.
    popup.ClaimInStore();
    popup.ClaimInStore();
    popup.Hide();
    features.Pass(5000);
    EXPECT_EQ(features.gone, 1);
    EXPECT_EQ(features.outside->asked, QStringList{QStringLiteral("store")});
}

TEST(SystemPopups, SpeakTheLanguageThatWasChosenLast)
{
    Features features;
    const auto stored = features.scope.Resolve<Domain::PersistentData::LanguagePersistentRepository>();
    // An empty language and de both give the English title. All rounds share one Features, so a
    // changed language has to take effect with the next popup.
    for (const auto& [language, title] : {std::pair{"", "Something went wrong"},
                                          {"fr", "Quelque chose a mal tourné"},
                                          {"de", "Something went wrong"}}) {
        stored->Data().Language = QString::fromLatin1(language);
        features.service->ShowFatal();
        EXPECT_EQ(features.host->Root().findChildren<SheetPopup*>().last()->title(), QString::fromUtf8(title));
    }
}

TEST(SystemPopups, CloseWhateverFollowsTheirButtons)
{
    Features features;
    // The handler throws, and the popup must close nevertheless.
    features.Follow(features.service->ShowPrivacy([] { throw Base::Exception(QStringLiteral("not saved")); }, false));
    features.Pass(1000);
    features.Shown<SheetPopup>().ClickButton(2);
    features.Pass(1000);
    EXPECT_EQ(features.gone, 1);
}

TEST(SystemPopups, TheTermsInsistAndTheMaintenanceWarningDoesNot)
{
    for (const bool isWarning : {false, true}) {
        Features features;
        features.Follow(isWarning ? features.service->ShowMaintenance(0) : features.service->ShowPrivacy({}, false));
        features.Pass(1000);
        // A tap beside the sheet closes the maintenance warning but leaves the privacy terms open.
        features.Shown<SheetPopup>().OnDisablerClicked();
        features.Pass(1000);
        EXPECT_EQ(features.gone, isWarning ? 1 : 0);
    }
}

TEST(StampCard, WithoutACardNothingIsShown)
{
    Features features;
    // A popup is handed out even without a card, and its end still reaches a subscriber that comes
    // after the call.
    features.Follow(features.service->ShowStampCardPopup());
    features.Pass(1000);
    EXPECT_EQ(features.gone, 1);
}

TEST(XpBooster, ShowsItsPictureAndGoesByItselfOrByATap)
{
    // A preview that is not known, or an empty one, falls back to xp-booster-3.
    const std::vector<std::pair<const char*, const char*>> pictures = {
        {"shop/items/xp-booster-1", "boosters/xp-booster-1"},
        {"shop/items/unheard-of", "boosters/xp-booster-3"},
        {"", "boosters/xp-booster-3"},
    };
    for (const auto& [preview, picture] : pictures) {
        Features features;
        features.Follow(features.service->ShowXpBoosterActivatedPopup(QString::fromUtf8(preview)));
        auto& popup = features.Shown<XpBoosterActivatedPopup>();
        EXPECT_EQ(popup.boosterPicture(), QString::fromUtf8(picture));
        features.Pass(700);
        EXPECT_FALSE(popup.canSkip());
        features.Pass(100);
        EXPECT_TRUE(popup.canSkip());
        // Skipping is allowed somewhere between 700 and 800 ms. Rows with a preview then close by
        // Hide, the empty one by waiting; either way the popup is still there 450 ms later and
        // gone after 550.
        if (*preview)
            popup.Hide();
        else
            features.Pass(3000);
        features.Pass(450);
        EXPECT_EQ(features.gone, 0) << preview;
        features.Pass(100);
        EXPECT_EQ(features.gone, 1) << preview;
    }
}

}  // namespace Norvane::UI::Popups
