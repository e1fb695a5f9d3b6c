/*
 * Checks how an avatar loads its picture and follows a player's profile. PictureShelf plays the
 * part of the download: each picture name has a subject, and a test answers a request by sending
 * an image or an error to it. The shelf also counts pictures on loan, which shows whether the
 * avatar gives back what it no longer needs. Profiles come either as plain values or as a stream
 * that a later SetData replaces.
 */
#include "base/exceptions/ConnectionExceptions.h"
#include "base/reactive/Subject.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "ui/widgets/Stage.h"
#include "ui/widgets/avatar/Avatar.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Widgets {
namespace {

QString Q(const char* text) { return QString::fromLatin1(text); }

struct AvatarTest : testing::Test {
    static Avatar::SimpleProfile Player(const char* id, const char* name, const char* picture)
    {
        return {Q(id), {Q(name), {}}, {}, 5, Q(picture), false, {}};
    }
    static QImage Picture(Qt::GlobalColor color)
    {
        QImage picture(8, 8, QImage::Format_ARGB32_Premultiplied);
        picture.fill(color);
        return picture;
    }
    // Samples the middle of the 8 by 8 picture.
    QColor Shown() const { return avatar->avatarImage().pixelColor(4, 4); }

    // Must stay first: the shelf and the avatar are both made from the stage.
    Stage stage;
    std::shared_ptr<PictureShelf> shelf = stage.scope.Resolve<PictureShelf>();
    OthersProfileAvatar* avatar = stage.host->Create<OthersProfileAvatar>(Q("OthersAvatar"), stage.scope,
                                                                          stage.host->Root().LayerItem(Layer::Screens));
};

TEST_F(AvatarTest, ADownloadedPictureFadesInAndACachedOneIsThere)
{
    avatar->SetData(Player("1", "Ann", "red"), true);
    stage.Pass(200);
    EXPECT_TRUE(avatar->imageLoader()->isVisible());
    shelf->pictures[Q("red")].OnNext(Picture(Qt::red));
    stage.Pass(64);
    // The fade is under way 64 ms after the picture arrives and complete by 144. The loader is
    // still allowed to be visible until 244 ms.
    EXPECT_GT(avatar->avatarImageAlpha(), 0);
    EXPECT_LT(avatar->avatarImageAlpha(), 1);
    stage.Pass(80);
    EXPECT_EQ(avatar->avatarImageAlpha(), 1);
    EXPECT_EQ(avatar->defaultAvatarImageAlpha(), 0);
    stage.Pass(100);
    EXPECT_FALSE(avatar->imageLoader()->isVisible());

    // Green is still loading when red, which is already there, takes its place without a fade. The
    // late green must not replace it, and only red may remain on loan.
    avatar->SetAvatarImage(Q("green"), false);
    avatar->SetAvatarImage(Q("red"), true);
    EXPECT_EQ(avatar->avatarImageAlpha(), 1);
    shelf->pictures[Q("green")].OnNext(Picture(Qt::green));
    EXPECT_EQ(Shown(), QColor(Qt::red));
    EXPECT_EQ(shelf->onLoan, 1);

    avatar->SetAvatarImage(Q("broken"), false);
    shelf->pictures[Q("broken")].OnError(std::make_exception_ptr(Base::Exception(Q("no picture"))));
    stage.Pass(200);
    EXPECT_EQ(avatar->defaultAvatarImageAlpha(), 1);
    // Clears the member as well, so the fixture holds no dangling pointer. Deleting the avatar
    // must return its last loan.
    delete std::exchange(avatar, nullptr);
    EXPECT_EQ(shelf->onLoan, 0);
}

TEST_F(AvatarTest, AsksAgainWhenTheLineWasDown)
{
    // A generic parameter keeps the exact exception type, which make_exception_ptr would otherwise
    // cut down to a base class. The failed subject is erased before time passes, so the repeated
    // request gets a fresh one within 10100 ms.
    const auto fail = [this](const auto& error) {
        shelf->pictures[Q("red")].OnError(std::make_exception_ptr(error));
        shelf->pictures.erase(Q("red"));
        stage.Pass(10100);
    };
    avatar->SetAvatarImage(Q("red"), false);
    fail(Base::ConnectionException(Q("no answer")));
    EXPECT_EQ(shelf->onLoan, 1);
    shelf->pictures[Q("red")].OnNext(Picture(Qt::red));
    stage.Pass(200);
    EXPECT_EQ(avatar->avatarImageAlpha(), 1);
}

TEST_F(AvatarTest, AReusedRowShowsNothingOfTheLastPlayer)
{
    const Base::Subject<Avatar::SimpleProfile> first;
    const Base::Subject<Avatar::SimpleProfile> second;
    avatar->SetData(first);
    Avatar::SimpleProfile vip = Player("1", "Ann", "red");
    vip.vip = {Q("1"), stage.clock->DeviceTimeMs() / 1000};
    first.OnNext(vip);
    EXPECT_TRUE(avatar->isVip());
    // An empty name and an empty vip mean no news here, so the earlier values must stay.
    vip.username = {};
    vip.vip = {};
    first.OnNext(vip);  // a partial update
    EXPECT_TRUE(avatar->isVip());
    EXPECT_EQ(avatar->username(), u"Ann");

    avatar->SetData(second);
    second.OnNext(Player("2", "", "red"));
    // The first stream is still alive, but the row now belongs to the second. An empty name from
    // the new player must clear Ann, unlike in a partial update.
    first.OnNext(Player("1", "Ann", "red"));
    EXPECT_EQ(avatar->username(), u"");
    EXPECT_FALSE(avatar->isVip());

    // An error on the stream must leave the last profile standing, here level 5 from Player.
    second.OnError(std::make_exception_ptr(Domain::Authentication::Exceptions::MyProfileBlockedException()));
    EXPECT_EQ(avatar->level(), u"5");
}

TEST_F(AvatarTest, TellsWhoIsPlaying)
{
    Avatar::SimpleProfile player = Player("1", "Ann", "red");
    player.playState.emplace();
    avatar->SetData(player);
    EXPECT_EQ(avatar->status(), u"offline");
    player.online = true;
    avatar->SetData(player);
    EXPECT_EQ(avatar->status(), u"online");
    player.online = false;
    // A room counts as playing even though online is false, so the room is what decides in this
    // case.
    player.playState->currentRoomId = Q("room");
    avatar->SetData(player);
    EXPECT_EQ(avatar->status(), u"inGame");
}

}  // namespace
}  // namespace Norvane::UI::Widgets
