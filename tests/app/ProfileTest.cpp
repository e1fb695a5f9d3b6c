// The player's own profile, on a line that loses and delays.

#include "app/LobbyEvening.h"
#include "domain/core/IUseCase.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/gallery/UploadPhotoUseCase.h"
#include "domain/membership/IMembershipRepository.h"
#include "domain/profile/UpdateSettingsCommand.h"
#include "screens/match/LevelUpAnimation.h"
#include "screens/profile/AchievementItem.h"
#include "screens/profile/EditUsernameView.h"
#include "screens/profile/MyProfileView.h"
#include "screens/profile/ProfilePlaces.h"
#include "support/OnePhoto.h"

#include <QtTest/qtesttouch.h>
#include <gtest/gtest.h>

namespace Norvane::App {

using Domain::Users::ICurrentUserDataRepository;
using Standin::TroubleRule;
using UI::Profile::MyProfileView;

namespace {

struct OwnProfile : testing::Test {
    // The time matters to the kinds that wait, so a Drop leaves it at 0. A rule has to be added
    // before the request or event that it is meant to hit.
    void Trouble(const char* what, TroubleRule::Kind kind, int ms = 0)
    {
        TroubleRule rule;
        rule.what = QString::fromLatin1(what);
        rule.kind = kind;
        rule.ms = ms;
        evening.backend.trouble.Add(rule);
    }
    // The two seconds let the sheet finish opening, so that callers find its items in place.
    // Callers check the pointer themselves.
    MyProfileView* Open()
    {
        const UI::Profile::NavigateToProfileData payload{evening.account->id};
        auto* profile = evening.Open<MyProfileView>(UI::Profile::Places::myProfile, payload);
        evening.Wait(2s);
        return profile;
    }
    /// One that brings a new level.
    void CollectAchievement(const MyProfileView& profile, const char* kind)
    {
        // When no item has this id, nothing is collected and nothing is reported here; it shows
        // only in the expectations that follow.
        for (auto* item : profile.findChildren<UI::Profile::AchievementItem*>()) {
            if (item->challengeId() == QLatin1String(kind))
                item->Collect();
        }
    }

    // It has to stand before evening: members are initialised in this order, and the install
    // function reads photos through this.
    std::shared_ptr<OnePhoto> photos = std::make_shared<OnePhoto>();
    LobbyEvening evening{
        {}, {.install = [this](Base::Scope& scope) { scope.BindInstance<Domain::Services::IPhotoPicker>(photos); }}};
    std::shared_ptr<ICurrentUserDataRepository> user = evening.game.Get<ICurrentUserDataRepository>();
};

}  // namespace

TEST_F(OwnProfile, RewardsANewLevelWhetherOrNotHeWaitsForIt)
{
    // Both achievements are earned before the profile is opened: the gifts are collected in the
    // first half of the test, the draws in the second.
    for (int deed = 0; deed < 5; ++deed) {
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::SendGift, 1, {}, {}});
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::WinGame, 1, QStringLiteral("draw"), {}});
    }
    // Each call compares with the level seen by the call before and then stores the present one.
    // With levels 1, 2 and 3 at the start and at the two calls, both give true; a second call in
    // the same half would give false.
    auto isRewarded = [this, level = evening.account->xp.level]() mutable {
        const int before = std::exchange(level, evening.account->xp.level);
        return level > before && evening.account->claimedLevel == level;
    };
    auto* profile = Open();
    ASSERT_TRUE(profile);
    CollectAchievement(*profile, "sendGifts");
    // He leaves half a second after collecting, and the reward has to be claimed without the view
    // that asked for it.
    evening.Wait(500ms);
    evening.game.PressEscape();
    evening.Wait(5s);
    EXPECT_FALSE(evening.Modal<MyProfileView>());
    EXPECT_FALSE(evening.Find<Games::Match::LevelUpAnimation>());
    EXPECT_TRUE(isRewarded());

    // The event comes six seconds late, so the look after four seconds must find no celebration
    // and the one after eight must find it.
    Trouble("xpUpdated", TroubleRule::Kind::Delay, 6000);
    profile = Open();
    CollectAchievement(*profile, "winGameDraw");
    evening.Wait(4s);
    EXPECT_FALSE(profile->isCelebrating());
    evening.Wait(4s);
    // It is sought in the whole game and not under the profile, just as in the first half, where
    // it must be missing.
    auto* celebration = evening.Find<Games::Match::LevelUpAnimation>();
    ASSERT_TRUE(celebration) << "the server has told of it late";
    EXPECT_EQ(celebration->level(), evening.account->xp.level);
    EXPECT_TRUE(isRewarded());
    evening.game.Navigation().CloseAllModals();  // a match has been found, for example
    evening.Wait(1s);
    EXPECT_FALSE(evening.Find<Games::Match::LevelUpAnimation>()) << "it would cover the table";
}

TEST_F(OwnProfile, HangsStraightAgainWhenARewardComesWhileHeHoldsIt)
{
    for (int gift = 0; gift < 5; ++gift)
        evening.backend.deeds.OnNext({*evening.account, Standin::Deed::Kind::SendGift, 1, {}, {}});
    auto* profile = Open();
    ASSERT_TRUE(profile);
    // Added only now, so that opening the profile is not slowed. The second of delay gives the
    // finger time to take hold before the reward arrives.
    Trouble("answer to POST /challenges/reward", TroubleRule::Kind::Delay, 1000);
    CollectAchievement(*profile, "sendGifts");
    auto& window = evening.game.window;
    auto* finger = QTest::createTouchDevice();
    const QPoint start(270, 500);
    // Without the automatic commit each touch is sent by its own commit, and false keeps Qt from
    // processing events there, so that time passes only in Wait.
    QTest::touchEvent(&window, finger, false).press(0, start).commit(false);
    // The finger goes up in steps, to y = 480, 460 and 440, and stays down.
    for (const int pulled : {20, 40, 60})
        QTest::touchEvent(&window, finger, false).move(0, start - QPoint(0, pulled)).commit(false);
    // Longer than the delay of 1000 ms, so the celebration begins while the sheet is still held.
    evening.Wait(1200ms);
    EXPECT_TRUE(profile->isCelebrating());
    EXPECT_LT(profile->sheet()->position(), 1);
    // Lifted where the last move ended, at y = 440, so the release adds no movement of its own.
    QTest::touchEvent(&window, finger, false).release(0, start - QPoint(0, 60)).commit(false);
    evening.Wait(1s);
    // At 1 the sheet hangs in its place. It must come back there by itself, though the celebration
    // began in the middle of the pull.
    EXPECT_DOUBLE_EQ(profile->sheet()->position(), 1);
}

TEST_F(OwnProfile, ClosesWhenTheGroundBesideItIsTapped)
{
    evening.game.window.resize(768, 1024);  // a tablet has some
    ASSERT_TRUE(Open());
    // The tap is 20 from the left edge of a window 768 wide, which is beside the sheet.
    ThumbOn(evening.game).Tap({20, 500});
    evening.Wait(1s);
    EXPECT_FALSE(evening.Modal<MyProfileView>());
}

TEST_F(OwnProfile, CountsEachNameChangerOnce)
{
    // Enough chips to buy a name changer in both rounds. They are put on the server's account, so
    // the client learns of them only by the fetch below.
    evening.account->wallet.chips += 1000000;
    evening.account->remainingUsernameChanges = 0;
    evening.Await(user->FetchAllUserData());
    // One round loses the message iapOk, the other adds a rule for "nothing"; both must end with
    // the same count.
    for (const char* lost : {"iapOk", "nothing"}) {
        SCOPED_TRACE(lost);
        // The round before has left one change. Without going back to 0 on the server and in the
        // client, the second round would end at 2.
        evening.account->remainingUsernameChanges = 0;
        evening.Await(user->FetchAllUserData());
        Trouble(lost, TroubleRule::Kind::Drop);
        auto* name = evening.Find<UI::Profile::EditUsernameView>(Open());
        ASSERT_TRUE(name && name->canRename());
        name->RenameUsername();
        // Renaming without a change left brings up a question first, and SayYes needs it on the
        // screen.
        evening.Wait(1s);
        evening.SayYes();
        evening.Wait(3s);
        // Server and client are both asked. A lost message must not leave the client at 0, and a
        // purchase learnt of in two ways must not make it 2.
        EXPECT_EQ(evening.account->remainingUsernameChanges, 1);
        EXPECT_EQ(user->RemainingUsernameChanges().Latest(), 1);
        evening.game.Navigation().CloseAllModals(true);
    }
}

TEST_F(OwnProfile, KeepsWhatWasChangedWhileAnOlderAnswerWasOnItsWay)
{
    // The command carries this one switch, named by a pointer to the member, and no other setting.
    const auto turnOff = [&] {
        Domain::Profile::UpdateSettingsCommand command;
        command.pushSwitches.push_back({&Domain::Profile::PushNotificationSettings::giftSent, false});
        const auto settings = evening.game.Get<Domain::Core::IUseCase<Domain::Profile::UpdateSettingsCommand>>();
        evening.Await(settings->Execute(command));
    };
    const auto give = [&](Domain::Items::ItemType type) {
        Domain::Items::Item item;
        item.type = type;
        item.lifeTime = 3600;
        evening.backend.ledger.Give(*evening.account, item, {});
    };
    // With the event dropped, the client has to learn of the membership from the answer to its own
    // request.
    const auto becomeVip = [&] {
        Trouble("updateStateV2", TroubleRule::Kind::Drop);
        give(Domain::Items::ItemType::Vip);
        evening.Await(evening.game.Get<Domain::Membership::IMembershipRepository>()->RequestMembership());
    };
    // Server and client are told separately, as no request is made here that would carry it from
    // one to the other.
    const auto link = [&] {
        evening.account->authentications.push_back(QStringLiteral("google"));
        user->AddMergedAccountProvider(QStringLiteral("google"));
    };
    // Every change is judged by the same question before and after it, so isKept has to be false
    // at first.
    struct Change {
        const char* what;
        std::function<void()> make;
        std::function<bool()> isKept;
    };
    const std::vector<Change> changes{
        {"a setting", turnOff, [&] { return !user->Settings().Latest()->pushNotificationsSettings->giftSent; }},
        {"a booster", [&] { give(Domain::Items::ItemType::Booster); }, [&] { return user->XpBoosterActive(); }},
        {"a membership", becomeVip, [&] { return user->Profile().Latest()->vip.GetExpireAt() > 0; }},
        {"a linked account", link, [&] { return !user->Authentications().Latest()->empty(); }},
    };
    for (const Change& change : changes) {
        SCOPED_TRACE(change.what);
        EXPECT_FALSE(change.isKept());
        // The answer is held back and not the request, so it was written before the change and
        // knows nothing of it.
        Trouble("answer to GET /users/me", TroubleRule::Kind::Delay, 5000);
        const auto fetching = user->FetchAllUserData();
        evening.Wait(500ms);
        change.make();
        evening.Wait(500ms);
        // About one second of the five has passed. Had the old answer landed already, the last
        // expectation would prove nothing.
        EXPECT_FALSE(fetching.IsCompleted());
        evening.Await(fetching);
        EXPECT_TRUE(change.isKept());
    }
}

TEST_F(OwnProfile, MissesNothingOfWhatWasWonWithoutALine)
{
    // The line is cut before the points are added, so no event can bring them and the client has
    // to ask.
    const auto cut = [&] {
        evening.backend.sockets.Cut({});
        evening.backend.ledger.AddXp(*evening.account, 20);
    };
    // His data are asked for as soon as the line is back.
    Trouble("answer to GET /users/me", TroubleRule::Kind::Delay, 10000);
    cut();
    // Shorter than the delay of ten seconds, so the second break comes before the first answer,
    // which lacks the second 20 points.
    evening.Wait(8s);
    cut();
    evening.Wait(20s);
    EXPECT_EQ(user->Xp().Latest()->currentXp, evening.account->xp.currentXp) << "it broke again meanwhile";

    // A refusal must not be taken for the end of the matter: the points have to arrive by a later
    // request.
    evening.Refuse(QStringLiteral("GET /users/me"), 400);
    cut();
    evening.Wait(20s);
    EXPECT_EQ(user->Xp().Latest()->currentXp, evening.account->xp.currentXp) << "the server has refused once";
}

TEST_F(OwnProfile, TakesAPhotoInAndOutThoughTheAnswersWereLost)
{
    photos->file = evening.folder.filePath(QStringLiteral("photo.jpg"));
    QImage image(40, 30, QImage::Format_RGB32);
    image.fill(Qt::red);
    auto* profile = Open();
    image.scaled(8, 8).save(photos->file);  // what a phone gives in place of one that is too large for it
    profile->UploadPhoto(false);
    EXPECT_TRUE(evening.game.Reaches(
        [&] { return evening.game.Toasts() == u"This photo is too big. The limit is 4 MB"; }, 1min));

    ASSERT_TRUE(image.save(photos->file));
    // The server has stored the photo, but the client does not hear of it. Whatever it does next,
    // exactly one photo may be in the gallery.
    Trouble("answer to POST /social/gallery/photo/upload", TroubleRule::Kind::Drop);
    profile->UploadPhoto(false);
    const auto gallery = evening.game.Get<Domain::Gallery::IGalleryRepository>();
    ASSERT_TRUE(evening.game.Reaches([&] { return gallery->OwnImages().Latest()->size() == 1; }, 2min));

    const QString id = gallery->OwnImages().Latest()->front()->id;
    Trouble("answer to DELETE /social/gallery/photo/*", TroubleRule::Kind::Drop);
    // The first attempt fails for the client although the server has carried it out. The second,
    // for a photo that is already gone, has to succeed.
    EXPECT_THROW(evening.Await(gallery->DeleteImage(id)), Base::ConnectionException);
    evening.Await(gallery->DeleteImage(id));
    EXPECT_TRUE(gallery->OwnImages().Latest()->empty());
}

TEST_F(OwnProfile, ShowsThePhotosThatTheServerHas)
{
    photos->file = evening.folder.filePath(QStringLiteral("photo.jpg"));
    QImage image(40, 30, QImage::Format_RGB32);
    image.fill(Qt::red);
    ASSERT_TRUE(image.save(photos->file));
    // Asked for anew at each use, because the game is started again below and a kept pointer would
    // belong to the earlier run.
    const auto gallery = [&] { return evening.game.Get<Domain::Gallery::IGalleryRepository>(); };
    const auto upload = [&] { return evening.game.Get<Domain::Gallery::UploadPhotoUseCase>()->Execute({}); };
    const auto load = [&] { evening.Await(gallery()->GetGallery(evening.account->id)); };
    // One line for each photo, in the order of the list, so a changed order or a moved avatar mark
    // is noticed as well as a missing photo.
    const auto shown = [&] {
        QStringList list;
        const auto album = gallery()->OwnImages().Latest().value();
        for (const auto& photo : album)
            list << photo->id + (photo->isAvatar ? QStringLiteral(" is his avatar") : QString());
        return list.join(u'\n').toStdString();
    };
    // This photo is on the server before the restart, so the new run begins with a gallery that it
    // has not loaded.
    evening.Await(upload());
    evening.game.Start();
    ASSERT_TRUE(evening.game.ComesTo(QStringLiteral("Home"), 1min));
    const std::pair<const char*, std::function<void()>> events[] = {
        {"one comes before the others are known", [&] { evening.Await(upload()); }},
        {"the list is quicker than the upload's answer",
         [&] {
             // The list is loaded after one second and already holds the photo; the answer four
             // seconds later must not add it again.
             Trouble("answer to POST /social/gallery/photo/upload", TroubleRule::Kind::Delay, 5000);
             const auto uploading = upload();
             evening.Wait(1s);
             load();
             evening.Await(uploading);
         }},
        {"one becomes his avatar while the list is loaded anew",
         [&] {
             // Here the request itself is late, so the list loaded after one second still has the
             // old avatar and must not win over the choice.
             Trouble("POST /social/gallery/photo/avatar/*", TroubleRule::Kind::Delay, 5000);
             const auto choosing = gallery()->SetImageAsAvatar(gallery()->OwnImages().Latest()->front()->id);
             evening.Wait(1s);
             load();
             evening.Await(choosing);
         }},
    };
    for (const auto& [name, happen] : events) {
        SCOPED_TRACE(name);
        happen();
        evening.Wait(1s);
        // Taken before the list is loaded again: what the client has pieced together itself must
        // equal what the server then sends.
        const std::string before = shown();
        load();
        EXPECT_EQ(before, shown());
    }
}

}  // namespace Norvane::App
