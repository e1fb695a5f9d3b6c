// Other players, friends and photos, with the neighbours who live in the stand-in.

#include "app/Visit.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/profile/EditUsernameUseCase.h"
#include "domain/profile/UpdateAvatarUseCase.h"
#include "domain/social/blocklist/IBlockListRepository.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "screens/gallery/GalleryView.h"
#include "screens/profile/OthersProfileView.h"
#include "screens/profile/ProfilePlaces.h"
#include "standin/players/Bonds.h"

#include <gtest/gtest.h>

#include <QBuffer>

namespace Norvane::App {

using Domain::Authentication::Exceptions::MyProfileBlockedException;
using Domain::Gallery::IGalleryRepository;
using Domain::Profile::FriendRequestStatus;
using Domain::Social::BlockList::IBlockListRepository;
using Domain::Social::Friends::IFriendsRepository;
using Domain::Users::ICurrentUserDataRepository;
using Domain::Users::IUsersDataRepository;
using Standin::Account;

namespace {

QString PhotoText()
{
    QImage image(16, 12, QImage::Format_RGB32);
    image.fill(Qt::red);
    QByteArray jpeg;
    QBuffer buffer(&jpeg);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "JPEG");
    return QStringLiteral("data:image/jpeg;base64,") + QString::fromLatin1(jpeg.toBase64());
}

}  // namespace

TEST(People, AreKeptForAQuarterOfAnHour)
{
    Visit visit;
    Account& neighbour = visit.Neighbour();
    const auto users = visit.game.Get<IUsersDataRepository>();
    const auto chipsNow = [&] { return visit.Await(users->GetUserDataById(neighbour.id)).wallet.chips; };
    neighbour.wallet.chips = 1;
    EXPECT_EQ(chipsNow(), 1);
    std::vector<int> told;
    const auto following = users->GetUserDataByIdObservable(neighbour.id).SafeSubscribe([&told](const auto& data) {
        told.push_back(data.wallet.chips);
    });
    neighbour.wallet.chips = 2;
    visit.game.clock->Advance(14min);
    EXPECT_EQ(chipsNow(), 1);
    visit.game.clock->Advance(2min);
    EXPECT_EQ(chipsNow(), 2);

    // A refresh that fails concerns only who has asked for it.
    visit.Refuse(QStringLiteral("GET /users/") + neighbour.id, 503);
    EXPECT_THROW(visit.Await(users->GetNonCachedUserDataById(neighbour.id)), Base::ApplicationException);
    neighbour.wallet.chips = 3;
    visit.Await(users->GetNonCachedUserDataById(neighbour.id));
    EXPECT_EQ(told, (std::vector<int>{1, 2, 3}));
}

TEST(People, WhoHaveBlockedThePlayerAreNotAskedAgainUntilHeIsForgotten)
{
    Visit visit;
    Account& neighbour = visit.Neighbour();
    const Standin::Bonds bonds(visit.evening.backend.accounts);
    bonds.Block(neighbour, visit.me, 1);
    const auto users = visit.game.Get<IUsersDataRepository>();
    EXPECT_THROW(visit.Await(users->GetUserDataById(neighbour.id)), MyProfileBlockedException);
    bonds.Unblock(neighbour, visit.me.id);
    EXPECT_THROW(visit.Await(users->GetUserDataById(neighbour.id)), MyProfileBlockedException);
    const auto blockList = visit.game.Get<IBlockListRepository>();
    visit.Await(blockList->BlockUser(neighbour.id));
    visit.Await(blockList->UnblockUser(neighbour.id));
    EXPECT_EQ(visit.Await(users->GetUserDataById(neighbour.id)).profile.id, neighbour.id);
}

TEST(People, AnswerFriendRequestsAndStayUnfriendedAndBlocked)
{
    Visit visit;
    const auto friends = visit.game.Get<IFriendsRepository>();
    for (int i = 0; i < 6; ++i)
        visit.Await(friends->InviteFriend(visit.Neighbour(i).id));
    visit.game.PlayUntil([] { return false; }, 3min);
    const auto list = visit.Await(friends->GetFriendsList());
    ASSERT_GE(list.size(), 2U);
    const Standin::Bonds bonds(visit.evening.backend.accounts);
    EXPECT_TRUE(bonds.With(visit.me, FriendRequestStatus::Pending).empty());

    // The list that is asked for before the friendship ends comes after it.
    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to GET /social/friends/inGame/list");
    late.ms = 3000;
    visit.evening.backend.trouble.Add(late);
    const auto loading = friends->GetFriendsList();
    visit.Await(friends->Unfriend(list[0].ToSimpleProfile()));
    visit.Await(visit.game.Get<IBlockListRepository>()->BlockUser(list[1].id));
    visit.Await(loading);
    EXPECT_EQ(friends->Friends().Latest()->size(), list.size() - 2);
}

TEST(People, KeepTheirOldPictureWhenTheNewOneIsRefusedAndTheirNewNameWhenItsAnswerIsLost)
{
    Visit visit;
    const auto user = visit.game.Get<ICurrentUserDataRepository>();
    const QString avatar = user->Profile().Latest()->avatar;
    visit.Refuse(QStringLiteral("POST /users/profile/update/avatar"), 400);
    const Domain::Profile::UpdateAvatarCommand refused{PhotoText()};
    const auto updating = visit.game.Get<Domain::Profile::UpdateAvatarUseCase>()->Execute(refused);
    EXPECT_NE(user->Profile().Latest()->avatar, avatar) << "it is shown at once";
    EXPECT_TRUE(visit.game.PlayUntil([&] { return updating.IsCompleted(); }, 1min));
    EXPECT_EQ(user->Profile().Latest()->avatar, avatar);

    Standin::TroubleRule lost;
    lost.what = QStringLiteral("answer to POST /users/profile/update");
    lost.kind = Standin::TroubleRule::Kind::Drop;
    visit.evening.backend.trouble.Add(lost);
    const Domain::Profile::EditUsernameCommand rename{QStringLiteral("Captain Flint")};
    const auto renaming = visit.game.Get<Domain::Profile::EditUsernameUseCase>()->Execute(rename);
    ASSERT_TRUE(visit.game.PlayUntil([&] { return renaming.IsCompleted(); }, 5min));
    EXPECT_FALSE(renaming.IsFaulted());
    EXPECT_EQ(user->Profile().Latest()->username.currentUsername, u"Captain Flint");
}

TEST(People, CanBeLikedAndBlockedOnTheirProfile)
{
    Visit visit;
    Account& neighbour = visit.Neighbour();
    const int likes = neighbour.stats.likes;
    const auto open = [&] {
        const UI::Profile::NavigateToProfileData payload{neighbour.id};
        visit.game.Navigation().GoTo(UI::Profile::Places::othersProfile, payload).Forget();
        visit.game.PlayUntil([] { return false; }, 3s);
        return visit.Modal<UI::Profile::OthersProfileView>();
    };
    auto* profile = open();
    ASSERT_TRUE(profile && profile->isLoaded());
    profile->LikeAccount();
    profile->LikeAccount();
    visit.game.PlayUntil([] { return false; }, 1s);
    profile->LikeAccount();
    EXPECT_EQ(neighbour.stats.likes, likes + 1);
    EXPECT_EQ(profile->likes(), QString::number(likes + 1));

    profile->ShowBlockUserPopup();
    visit.SayYes();
    EXPECT_FALSE(visit.Modal<UI::Profile::OthersProfileView>());
    EXPECT_FALSE(open()) << "it closes by itself";
}

TEST(People, PageThroughTheirPhotosWhileThoseVanish)
{
    Visit visit;
    const auto gallery = visit.game.Get<IGalleryRepository>();
    for (int i = 0; i < 4; ++i)
        visit.Await(gallery->UploadImage(PhotoText()));
    const UI::Gallery::GalleryViewPayload payload{*gallery->OwnImages().Latest(), visit.me.id, true, 1};
    visit.game.Navigation().GoTo(UI::Gallery::Places::gallery, payload).Forget();
    visit.game.PlayUntil([] { return false; }, 1s);
    auto* view = visit.Modal<UI::Gallery::GalleryView>();
    ASSERT_TRUE(view);
    EXPECT_EQ(view->current(), 1);
    // In the middle, at the end, at the beginning: the next one takes the place, or else the last.
    for (const auto& [chosen, after] : {std::pair(1, 1), {2, 1}, {0, 0}}) {
        SCOPED_TRACE(chosen);
        view->GoToIndex(chosen);
        visit.game.PlayUntil([] { return false; }, 1s);
        const QString doomed = gallery->OwnImages().Latest()->at(static_cast<std::size_t>(chosen))->id;
        view->DeleteImage();
        visit.SayYes();
        EXPECT_EQ(view->current(), after);
        EXPECT_DOUBLE_EQ(view->position(), after);
        const auto left = gallery->OwnImages().Latest().value();
        for (const auto& image : left)
            EXPECT_NE(image->id, doomed);
    }
    view->DeleteImage();
    visit.SayYes();
    EXPECT_FALSE(visit.Modal<UI::Gallery::GalleryView>()) << "nothing is left to see";
}

}  // namespace Norvane::App
