// Other players, friends and photos, with the neighbours who live in the stand-in.

#include "app/LobbyEvening.h"
#include "domain/authentication/exceptions/AuthenticationExceptions.h"
#include "domain/gallery/IGalleryRepository.h"
#include "domain/notifications/INotificationsRepository.h"
#include "domain/profile/EditUsernameUseCase.h"
#include "domain/profile/UpdateAvatarUseCase.h"
#include "domain/social/blocklist/IBlockListRepository.h"
#include "domain/social/friends/IFriendsRepository.h"
#include "domain/users/IUsersDataRepository.h"
#include "screens/chat/GlobalChatListView.h"
#include "screens/chat/GlobalChatTile.h"
#include "screens/gallery/GalleryView.h"
#include "screens/profile/OthersProfileView.h"
#include "screens/profile/ProfilePlaces.h"
#include "standin/players/Bonds.h"
#include "ui/widgets/tooltip/TooltipService.h"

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

// Builds a data URI from a picture made in memory: the 16 by 12 image goes through a buffer into a
// byte array as JPEG, then into base64. Base64 is plain ASCII, so nothing is lost in fromLatin1.
QString PhotoText()
{
    QImage image(16, 12, QImage::Format_RGB32);
    image.fill(Qt::red);
    QByteArray jpeg;
    QBuffer buffer(&jpeg);
    // The buffer must be open for writing before the image is saved, since QImage writes only to a
    // device that is open.
    buffer.open(QIODevice::WriteOnly);
    // The format has to be named here, because a buffer has no file name from whose ending QImage
    // could tell it.
    image.save(&buffer, "JPEG");
    return QStringLiteral("data:image/jpeg;base64,") + QString::fromLatin1(jpeg.toBase64());
}

}  // namespace

// The neighbour's chips are changed directly in the backend, without the game being told. What the
// game reports then shows whether it has asked the server or has used the copy it holds.
TEST(People, AreKeptForAQuarterOfAnHour)
{
    LobbyEvening evening;
    Account& neighbour = evening.Neighbour();
    const auto users = evening.game.Get<IUsersDataRepository>();
    const auto chipsNow = [&] { return evening.Await(users->GetUserDataById(neighbour.id)).wallet.chips; };
    neighbour.wallet.chips = 1;
    EXPECT_EQ(chipsNow(), 1);
    std::vector<int> told;
    // The vector is declared before the subscription and so outlives it, which the capture by
    // reference needs.
    const auto following = users->GetUserDataByIdObservable(neighbour.id).SafeSubscribe([&told](const auto& data) {
        told.push_back(data.wallet.chips);
    });
    neighbour.wallet.chips = 2;
    // Fourteen minutes lie within the quarter of an hour, so the old 1 is still given although the
    // server has 2. Two minutes more make sixteen, and the next request brings the 2.
    evening.game.clock->Advance(14min);
    EXPECT_EQ(chipsNow(), 1);
    evening.game.clock->Advance(2min);
    EXPECT_EQ(chipsNow(), 2);

    // A refresh that fails concerns only who has asked for it.
    evening.Refuse(QStringLiteral("GET /users/") + neighbour.id, 503);
    // This call goes to the server although the copy with 2 is still fresh, and so it meets the
    // refusal. If the failure also ended the observable, the 3 fetched below would not get into
    // the list.
    EXPECT_THROW(evening.Await(users->GetNonCachedUserDataById(neighbour.id)), Base::ApplicationException);
    neighbour.wallet.chips = 3;
    evening.Await(users->GetNonCachedUserDataById(neighbour.id));
    // The 1 was held when the subscription began, the 2 came with the request after sixteen
    // minutes, the 3 with the second forced refresh. The read at fourteen minutes fetched nothing
    // and so adds nothing.
    EXPECT_EQ(told, (std::vector<int>{1, 2, 3}));
}

// The game remembers that it was turned away and goes on throwing without a new request. Blocking
// and unblocking the neighbour through the game's own block list makes it drop that memory.
TEST(People, WhoHaveBlockedThePlayerAreNotAskedAgainUntilHeIsForgotten)
{
    LobbyEvening evening;
    Account& neighbour = evening.Neighbour();
    const Standin::Bonds bonds(evening.backend.accounts);
    bonds.Block(neighbour, *evening.account, 1);
    const auto users = evening.game.Get<IUsersDataRepository>();
    EXPECT_THROW(evening.Await(users->GetUserDataById(neighbour.id)), MyProfileBlockedException);
    bonds.Unblock(neighbour, evening.account->id);
    // The server would answer by now. The same exception as before shows that the game relies on
    // the refusal it holds.
    EXPECT_THROW(evening.Await(users->GetUserDataById(neighbour.id)), MyProfileBlockedException);
    const auto blockList = evening.game.Get<IBlockListRepository>();
    // Both steps go through the game's repository and not through the bonds, because it is the
    // game's own memory that has to change.
    evening.Await(blockList->BlockUser(neighbour.id));
    evening.Await(blockList->UnblockUser(neighbour.id));
    EXPECT_EQ(evening.Await(users->GetUserDataById(neighbour.id)).profile.id, neighbour.id);
}

TEST(People, AnswerFriendRequestsAndStayUnfriendedAndBlocked)
{
    LobbyEvening evening;
    const auto friends = evening.game.Get<IFriendsRepository>();
    for (int i = 0; i < 6; ++i)
        evening.Await(friends->InviteFriend(evening.Neighbour(i).id));
    // The neighbours answer in the evening's time. After these three minutes no request may be
    // left pending, which is checked in the bonds below.
    evening.Wait(3min);
    const auto list = evening.Await(friends->GetFriendsList());
    // Two friends are needed further down, one to unfriend and one to block, so a shorter list
    // ends the test here.
    ASSERT_GE(list.size(), 2U);
    const Standin::Bonds bonds(evening.backend.accounts);
    EXPECT_TRUE(bonds.With(*evening.account, FriendRequestStatus::Pending).empty());

    // The list that is asked for before the friendship ends comes after it.
    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to GET /social/friends/inGame/list");
    // It is the answer that is late, not the request: the list is made while both are still
    // friends and is out of date when it arrives three seconds later.
    late.ms = 3000;
    evening.backend.trouble.Add(late);
    // This is left unawaited on purpose: the unfriending and the blocking have to be over before
    // the answer comes, or the late list would contradict nothing.
    const auto loading = friends->GetFriendsList();
    evening.Await(friends->Unfriend(list[0].ToSimpleProfile()));
    evening.Await(evening.game.Get<IBlockListRepository>()->BlockUser(list[1].id));
    evening.Await(loading);
    // One friend is gone by unfriending and one by blocking, so five would have become three. The
    // late list still has both of them and must not bring them back.
    EXPECT_EQ(friends->Friends().Latest()->size(), list.size() - 2);
}

TEST(People, AreFriendsAsLongAsTheServerSaysSo)
{
    LobbyEvening evening;
    Account& neighbour = evening.Neighbour();
    const Standin::Bonds bonds(evening.backend.accounts);
    bonds.Set(*evening.account, neighbour, {neighbour.id, FriendRequestStatus::Accepted});
    const auto friends = evening.game.Get<IFriendsRepository>();
    // Reads what the repository holds, without a request. There must be a list already, so
    // GetFriendsList is awaited before the first call.
    const auto isListed = [&] {
        const auto list = friends->Friends().Latest().value();
        return std::any_of(list.begin(), list.end(), [&](const auto& card) { return card.id == neighbour.id; });
    };
    evening.Await(friends->GetFriendsList());
    ASSERT_TRUE(isListed());
    bonds.Set(*evening.account, neighbour, {});  // he has ended it, and nobody has said so
    const UI::Profile::NavigateToProfileData payload{neighbour.id};
    auto* profile = evening.Open<UI::Profile::OthersProfileView>(UI::Profile::Places::othersProfile, payload);
    ASSERT_TRUE(profile);
    evening.Wait(2s);
    // The loaded profile knows of no friendship, so it offers an invitation. The friends list, for
    // which nobody has asked again, must lose the neighbour by the same news.
    EXPECT_EQ(profile->friendSection()->face(), u"invite");
    EXPECT_FALSE(isListed());

    // He accepts while his profile is on its way.
    bonds.Set(*evening.account, neighbour, {evening.account->id, FriendRequestStatus::Pending});
    evening.game.Navigation().CloseAllModals(true);
    Standin::TroubleRule late;
    late.what = QStringLiteral("answer to GET /users/") + neighbour.id;
    late.ms = 2000;
    evening.backend.trouble.Add(late);
    profile = evening.Open<UI::Profile::OthersProfileView>(UI::Profile::Places::othersProfile, payload);
    ASSERT_TRUE(profile);
    // An empty face means that the bond is not known yet. The user's answer is held back for two
    // seconds, and until then neither the invitation nor the friend may be shown.
    EXPECT_EQ(profile->friendSection()->face(), u"");
    bonds.Set(*evening.account, neighbour, {evening.account->id, FriendRequestStatus::Accepted});
    // The late answer still speaks of a pending request, while this notification tells of the
    // acceptance. Whichever comes last, the friendship has to stand.
    evening.backend.inbox.Notify(*evening.account, QStringLiteral("FriendRequestAccepted"), &neighbour, {},
                                 evening.backend.NowSeconds());
    evening.Wait(3s);
    EXPECT_EQ(profile->friendSection()->face(), u"friend");
    EXPECT_TRUE(isListed());
}

TEST(People, WhoHaveComeWhileTheLineWasCutAreThereAsSoonAsTheServerAnswers)
{
    LobbyEvening evening;
    const auto friends = evening.game.Get<IFriendsRepository>();
    const auto inbox = evening.game.Get<Domain::Notifications::INotificationsRepository>();
    evening.Await(friends->GetFriendsList());
    // The evening may begin with friends and unread notifications of its own, so the test compares
    // with these two numbers and not with fixed ones.
    const std::size_t friendsBefore = friends->Friends().Latest()->size();
    const int unreadBefore = inbox->UnreadNotificationsCount().Latest().value();

    Standin::TroubleRule silence;
    // With the socket message swallowed, only a reload after the connection has come back can tell
    // the game of the new friend.
    silence.kind = Standin::TroubleRule::Kind::Drop;
    silence.what = QStringLiteral("notification-v2");
    evening.backend.trouble.Add(silence);
    Account& neighbour = evening.Neighbour();
    Standin::Bonds(evening.backend.accounts)
        .Set(*evening.account, neighbour, {evening.account->id, FriendRequestStatus::Accepted});
    evening.backend.inbox.Notify(*evening.account, QStringLiteral("FriendRequestAccepted"), &neighbour, {},
                                 evening.backend.NowSeconds());
    // Both lists are refused with a 503 when the game asks for them. The test itself asks for
    // nothing after the cut, so the game has to try again on its own within the twenty seconds.
    for (const char* answer : {"GET /social/friends/inGame/list", "GET /notifications*"})
        evening.Refuse(QString::fromLatin1(answer), 503);
    evening.backend.sockets.Cut(evening.account->id);
    evening.Wait(20s);
    EXPECT_EQ(friends->Friends().Latest()->size(), friendsBefore + 1);
    EXPECT_EQ(inbox->UnreadNotificationsCount().Latest(), unreadBefore + 1);
}

// A clear refusal brings the old picture back. A lost answer must not, because the server may have
// taken the change already; the later parts mix uploads with other news about the profile.
TEST(People, KeepTheirOldPictureOrNameOnlyWhenTheNewOneIsRefused)
{
    LobbyEvening evening;
    const auto user = evening.game.Get<ICurrentUserDataRepository>();
    const QString avatar = user->Profile().Latest()->avatar;
    evening.Refuse(QStringLiteral("POST /users/profile/update/avatar"), 400);
    const Domain::Profile::UpdateAvatarCommand refused{PhotoText()};
    const auto updating = evening.game.Get<Domain::Profile::UpdateAvatarUseCase>()->Execute(refused);
    // No time has been played since Execute, so the server cannot have answered yet. What is shown
    // here is the game's own anticipation.
    EXPECT_NE(user->Profile().Latest()->avatar, avatar) << "it is shown at once";
    // Waits only for the end, whatever it is. Await would pass an exception on and leave the test
    // before the old picture could be checked.
    EXPECT_TRUE(evening.game.PlayUntil([&] { return updating.IsCompleted(); }, 1min));
    EXPECT_EQ(user->Profile().Latest()->avatar, avatar);

    Standin::TroubleRule lost;
    lost.what = QStringLiteral("answer to POST /users/profile/update/avatar");
    lost.kind = Standin::TroubleRule::Kind::Drop;
    evening.backend.trouble.Add(lost);
    // The command is the same one as above in spite of its name; this time the server takes the
    // photo and only its answer is lost. Await must end without an exception.
    evening.Await(evening.game.Get<Domain::Profile::UpdateAvatarUseCase>()->Execute(refused));
    EXPECT_NE(user->Profile().Latest()->avatar, avatar) << "the server has it";

    // He chooses a photo before he hears of the upload.
    evening.backend.trouble.Add(lost);
    // The repository is called directly here, without the use case, so that the fault of the
    // unanswered upload can be seen in the task.
    const auto unanswered = user->UpdateAvatar(PhotoText());
    evening.Wait(1s);
    // The account is changed and the change announced while the upload is still open. When the
    // upload then fails, the game must stay with the announced picture, going back neither to the
    // old one nor to the uploaded one.
    evening.account->profile.avatar = QStringLiteral("gallery/chosen.jpg");
    evening.backend.profileChanges.OnNext(evening.account);
    ASSERT_TRUE(evening.Ends(unanswered));
    EXPECT_TRUE(unanswered.IsFaulted());
    EXPECT_EQ(user->Profile().Latest()->avatar, evening.account->profile.avatar);

    // His data come with the old one meanwhile, or had been asked for before.
    for (const char* late : {"POST /users/profile/update/avatar", "answer to GET /users/me"}) {
        SCOPED_TRACE(late);
        // Each round begins with the old picture on both sides: it is set in the backend and then
        // fetched into the game.
        evening.account->profile.avatar = avatar;
        evening.Await(user->FetchAllUserData());
        // In the first round the upload waits, so the fetch is answered before it, with the old
        // picture. In the second the fetch's answer waits and arrives after the upload. Neither
        // may replace the new picture.
        evening.backend.trouble.Add({.what = QString::fromLatin1(late), .ms = 3000});
        const auto uploading = user->UpdateAvatar(PhotoText());
        const auto fetching = user->FetchAllUserData();
        evening.Wait(1s);
        EXPECT_NE(user->Profile().Latest()->avatar, avatar) << "it is on its way";
        evening.Await(uploading);
        evening.Await(fetching);
        EXPECT_NE(user->Profile().Latest()->avatar, avatar);
    }

    lost.what = QStringLiteral("answer to POST /users/profile/update");
    evening.backend.trouble.Add(lost);
    const Domain::Profile::EditUsernameCommand rename{QStringLiteral("Captain Flint")};
    const auto renaming = evening.game.Get<Domain::Profile::EditUsernameUseCase>()->Execute(rename);
    ASSERT_TRUE(evening.game.PlayUntil([&] { return renaming.IsCompleted(); }, 5min));
    // Although the answer was dropped, the renaming must end without a fault and leave the new
    // name in the profile.
    EXPECT_FALSE(renaming.IsFaulted());
    EXPECT_EQ(user->Profile().Latest()->username.currentUsername, u"Captain Flint");
}

TEST(People, CanBeLikedAndBlockedOnTheirProfile)
{
    LobbyEvening evening;
    Account& neighbour = evening.Neighbour();
    const int likes = neighbour.stats.likes;
    // Opens the profile and gives it three seconds. The result is null when the view is not there
    // any more after that time, which the last check relies on.
    const auto open = [&] {
        const UI::Profile::NavigateToProfileData payload{neighbour.id};
        evening.game.Navigation().GoTo(UI::Profile::Places::othersProfile, payload).Forget();
        evening.Wait(3s);
        return evening.Modal<UI::Profile::OthersProfileView>();
    };
    auto* profile = open();
    ASSERT_TRUE(profile && profile->isLoaded());
    // Two taps at once and one after a second must make a single like, both in the backend and on
    // the screen: from 10 likes it goes to 11, not to 13.
    profile->LikeAccount();
    profile->LikeAccount();
    evening.Wait(1s);
    profile->LikeAccount();
    EXPECT_EQ(neighbour.stats.likes, likes + 1);
    EXPECT_EQ(profile->likes(), QString::number(likes + 1));

    profile->ShowBlockUserPopup();
    evening.SayYes();
    EXPECT_FALSE(evening.Modal<UI::Profile::OthersProfileView>());
    EXPECT_FALSE(open()) << "it closes by itself";
}

TEST(People, LeaveNothingOverTheNextScreen)
{
    LobbyEvening evening;
    evening.account->xp.level = 20;
    Account& neighbour = evening.Neighbour();
    neighbour.xp.level = 20;
    // The levels were raised only in the backend, so the game has to fetch the player's data
    // before it knows of his.
    evening.Await(evening.game.Get<ICurrentUserDataRepository>()->FetchAllUserData());
    const UI::Profile::NavigateToProfileData payload{neighbour.id};
    auto* profile = evening.Open<UI::Profile::OthersProfileView>(UI::Profile::Places::othersProfile, payload);
    ASSERT_TRUE(profile);
    evening.Wait(2s);
    profile->CompleteDuelTutorial();
    evening.Show(QStringLiteral("like-hint"));
    profile->profileDuel()->Begin();
    ASSERT_TRUE(profile->profileDuel()->isBetPickerOpen());
    // The profile stays open below the new popup, so its pointer can still be asked. Only the bet
    // picker has to give way.
    evening.game.Navigation().GoTo(UI::Lobby::Places::vipPopup, {}).Forget();
    evening.Wait(1s);
    EXPECT_FALSE(profile->profileDuel()->isBetPickerOpen()) << "the offer would lie below";
    evening.game.Navigation().CloseAllModals(true);

    evening.game.Navigation().GoTo(UI::Lobby::Places::chats).Forget();
    evening.Wait(3s);
    auto* topics = evening.Find<UI::Chat::GlobalChatListView>();
    auto* topic = evening.Find<UI::Chat::GlobalChatTile>();
    ASSERT_TRUE(topics && topic);
    topics->channelDropdownMenu()->ShowDropdown();
    evening.game.Get<UI::Widgets::TooltipService>()->Show({500, 500}, QStringLiteral("what this is"));
    topic->DeleteConversation();
    // The sheet and the tooltip must really be there before everything is closed, or the checks
    // after it would prove nothing.
    ASSERT_TRUE(evening.game.Sheet() && evening.Find<UI::Widgets::Tooltip>());
    evening.game.Navigation().CloseAllModals();
    evening.Wait(1s);
    EXPECT_FALSE(evening.game.Sheet());
    EXPECT_FALSE(evening.Find<UI::Widgets::Tooltip>());
    // Looks into the layer itself, so whatever is left in it counts, not only the sheet and the
    // tooltip looked for above.
    EXPECT_TRUE(
        evening.game.scope.Resolve<UI::QmlHost>()->Root().LayerItem(UI::Layer::HigherModals)->childItems().isEmpty());
}

TEST(People, PageThroughTheirPhotosWhileThoseVanish)
{
    LobbyEvening evening;
    const auto gallery = evening.game.Get<IGalleryRepository>();
    // Four photos are enough for the three rounds of the loop and the single deletion after it,
    // which has to leave the gallery empty.
    for (int i = 0; i < 4; ++i)
        evening.Await(gallery->UploadImage(PhotoText()));
    const UI::Gallery::GalleryViewPayload payload{*gallery->OwnImages().Latest(), evening.account->id, true, 1};
    evening.game.Navigation().GoTo(UI::Gallery::Places::gallery, payload).Forget();
    evening.Wait(1s);
    auto* view = evening.Modal<UI::Gallery::GalleryView>();
    ASSERT_TRUE(view);
    EXPECT_EQ(view->current(), 1);
    // In the middle, at the end, at the beginning: the next one takes the place, or else the last.
    for (const auto& [chosen, after] : {std::pair(1, 1), {2, 1}, {0, 0}}) {
        // The list shrinks with each round. Of four photos, number 1 goes and its successor moves
        // up to 1. Of three, number 2 is the last, so the view steps back to 1. Of two, number 0
        // goes and the other becomes 0.
        SCOPED_TRACE(chosen);
        view->GoToIndex(chosen);
        evening.Wait(1s);
        // The id has to be taken before the deletion, since afterwards another photo may stand at
        // this index, or none.
        const QString doomed = gallery->OwnImages().Latest()->at(static_cast<std::size_t>(chosen))->id;
        view->DeleteImage();
        evening.SayYes();
        EXPECT_EQ(view->current(), after);
        EXPECT_DOUBLE_EQ(view->position(), after);
        const auto left = gallery->OwnImages().Latest().value();
        for (const auto& image : left)
            EXPECT_NE(image->id, doomed);
    }
    // Only one photo is left now. Its deletion closes the view, so the pointer must not be used
    // after this.
    view->DeleteImage();
    evening.SayYes();
    EXPECT_FALSE(evening.Modal<UI::Gallery::GalleryView>()) << "nothing is left to see";
}

}  // namespace Norvane::App
